#pragma once

#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "engine/render/text/TextLayout.h"
#include "engine/render/text/TextMesh.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/Layout.h"

namespace engine {

// A text. Its look comes from a style of the style sheet; each part of the style can be set apart.
class Label : public Graphic, public ILayoutElement {
public:
    static void Fields(auto& f) {
        Graphic::Fields(f);
        f("text", &Label::_text);
        f("style", &Label::_style);
        f("font", &Label::_font);
        f("size", &Label::_size);
        f("smallest", &Label::_smallest);
        f("line", &Label::_line);
        f("align", &Label::_horizontal);
        f("vertical", &Label::_vertical);
        f("wraps", &Label::_wraps);
        f("hasTags", &Label::_hasTags);
        f("hasEqualDigits", &Label::_hasEqualDigits);
        f("gradient", &Label::_gradient);
    }

    const std::string& GetText() const { return _text; }
    void SetText(std::string_view text);
    // Switch tags off for names that players have chosen, so that the text is shown as it stands.
    void SetHasTags(bool hasTags) { SetOnText(_hasTags, hasTags); }

    // The name of a style in the style sheet.
    const std::string& Style() const { return _style; }
    void SetStyle(std::string_view style) { SetOnText(_style, std::string(style)); }
    void SetFont(std::string_view font) { SetOnText(_font, std::string(font)); }
    // A size of 0 means the style's size.
    void SetFontSize(float size) { SetOnText(_size, size); }
    // The size in which the text is shown; smaller than the one set when it had to shrink.
    float FontSize();

    // Between these two sizes the label takes the largest size that fits into its rectangle; with 0 as the
    // smallest it keeps the largest.
    void SetFontSizes(float smallest, float largest);
    float SmallestFontSize() const { return _smallest; }
    float LargestFontSize() const;
    bool ShrinksToFit() const { return _smallest > 0; }

    void SetAlignment(HorizontalAlignment alignment) { SetOnMesh(_horizontal, alignment); }
    void SetAlignment(VerticalAlignment alignment) { SetOnMesh(_vertical, alignment); }
    void SetWraps(bool wraps) { SetOnText(_wraps, wraps); }
    void SetGradient(const std::optional<VertexGradient>& gradient) { SetOnMesh(_gradient, gradient); }

    // Returns the size that the text needs when it is wrapped at this width. By default it breaks only at its
    // own line breaks.
    Vector2 PreferredSize(float width = TextLayout::Endless);
    // Returns the bounds of the drawn text in the label's space, without the free room of its lines.
    Rect Bounds();
    // Returns the layout of the letters and lines as they are drawn.
    const TextLayout& Setting();
    // Counts the characters as a reader sees them, without tags.
    int CharacterCount();
    // Returns the id of the link at this point, or an empty text.
    std::string LinkAt(Vector2 worldPoint);

    // A place lies between two letters and is a byte offset into the text without tags.
    std::size_t PlaceAt(Vector2 worldPoint);
    // Returns the caret as a rectangle of no width, as high as the text's line, in the label's space.
    Rect CaretAt(std::size_t place);

    // The letters that can be seen, for effects that move them one by one. A mesh effect on the label's node
    // is called whenever they were set anew.
    const std::vector<LetterQuad>& Letters() const { return _letters; }

    void MeasureLayout(Axis axis) override;
    LayoutSize GetLayoutSize(Axis axis) const override;

protected:
    void BuildMesh(Mesh& mesh) override;

private:
    template <class T>
    void SetOnMesh(T& field, const T& value) {
        if (field == value) return;
        field = value;
        MarkMesh();
    }
    template <class T>
    void SetOnText(T& field, const T& value) {
        if (field == value) return;
        field = value;
        MarkText();
    }
    void MarkText();
    void ReadText();
    // Lays the text out for the label's own rectangle.
    TextPlace Arrange();

    std::string _text;
    std::string _style;
    std::string _font;
    float _size = 0;
    float _smallest = 0;
    float _line = 0;
    HorizontalAlignment _horizontal = HorizontalAlignment::Left;
    VerticalAlignment _vertical = VerticalAlignment::Middle;
    bool _wraps = true;
    bool _hasTags = true;
    bool _hasEqualDigits = false;
    std::optional<VertexGradient> _gradient;

    bool _isTextMarked = true;
    TextLayout _layout;
    std::vector<LetterQuad> _letters;
    LayoutSize _width;
    LayoutSize _height;
};

}  // namespace engine
