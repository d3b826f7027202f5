/*
 * Lays out a text and answers questions about it. ReadText turns the string and its style into
 * letters when they are marked, Arrange then sets size and wrapping for the label's rectangle, and
 * BuildMesh makes the mesh from that. All of them share one layout, which PreferredSize sets
 * differently while measuring. Whatever needs the text as drawn must therefore call Arrange first.
 */
#include "engine/ui/Label.h"

#include "engine/render/text/Fonts.h"
#include "engine/scene/Node.h"

namespace engine {

void Label::SetText(std::string_view text) {
    if (text == _text) return;
    _text = text;
    MarkText();
}

// For changes that can alter the size of the text; alignment and gradient mark the mesh alone.
void Label::MarkText() {
    _isTextMarked = true;
    MarkMesh();
    if (IsActive()) Layout::Mark(GetNode());
}

void Label::SetFontSizes(float smallest, float largest) {
    if (smallest == _smallest && largest == _size) return;
    _smallest = smallest;
    _size = largest;
    // The text is read again, not just arranged, because ReadText converts the line height with
    // the largest size.
    MarkText();
}

float Label::LargestFontSize() const {
    return _size > 0 ? _size : TextStyles::Shared().Find(_style).size;
}

float Label::FontSize() {
    Arrange();
    return _layout.Size();
}

// Works on a copy of the style, so the label's own settings stay with it. A line height of 30 on a
// label of size 40 becomes 15 for a style of size 20, the same ratio.
void Label::ReadText() {
    if (!_isTextMarked) return;
    _isTextMarked = false;
    TextStyle style = TextStyles::Shared().Find(_style);
    if (!_font.empty()) style.font = TextStyles::Shared().FontFor(_font);
    // A line height set on the label is meant for its own font size, so it scales with the text.
    if (_line > 0) style.line = _line * style.size / LargestFontSize();
    // The label can add equal digits but not take away those of the style.
    style.hasEqualDigits |= _hasEqualDigits;
    _layout.SetText(_hasTags ? RichText::WithTags(_text) : RichText::Plain(_text), style);
}

// ReadText has to come first, since fitting measures the letters it sets. The layout is set on
// each call, because measuring may have left another width or size in it.
TextPlace Label::Arrange() {
    ReadText();
    const Rect room = GetNode().LocalRect();
    const float largest = LargestFontSize();
    const float size =
        ShrinksToFit() ? _layout.SizeThatFits(room.Size(), _smallest, largest, _wraps) : largest;
    const bool isCentered = _horizontal == HorizontalAlignment::Center;
    _layout.Set(size, _wraps ? room.width : TextLayout::Endless,
                isCentered ? TextLayout::Filling::Even : TextLayout::Filling::Full);
    return {.room = room,
            .horizontal = _horizontal,
            .vertical = _vertical,
            .color = GetColor(),
            .gradient = _gradient,
            .pixelsPerUnit = PixelsPerUnit() > 0 ? PixelsPerUnit() : 1};
}

void Label::BuildMesh(Mesh& mesh) {
    _letters.clear();
    AddText(mesh, _layout, Arrange(), _letters);
}

// Measures at the largest size, even if the label shrinks to fit when drawn.
Vector2 Label::PreferredSize(float width) {
    ReadText();
    _layout.Set(LargestFontSize(), _wraps ? width : TextLayout::Endless);
    return _layout.Extent();
}

Rect Label::Bounds() {
    const TextPlace place = Arrange();
    const FontFace& face = _layout.MainFace();
    const float size = _layout.Size();
    // Starts inside out, so that the first line replaces both corners.
    Vector2 min{1e9f, 1e9f}, max{-1e9f, -1e9f};
    for (std::size_t i = 0; i < _layout.Lines().size(); ++i) {
        const Vector2 start = StartOfLine(_layout, place, i);
        // Line starts lie on the baseline; descent, ascent and width are for size 1. A width of
        // 3.5 at size 20 reaches 70 units.
        min = {std::min(min.x, start.x), std::min(min.y, start.y + face.Descent() * size)};
        max = {std::max(max.x, start.x + _layout.Lines()[i].width * size),
               std::max(max.y, start.y + face.Ascent() * size)};
    }
    return Rect::FromCorners(min, max);
}

const TextLayout& Label::Setting() {
    Arrange();
    return _layout;
}

int Label::CharacterCount() {
    ReadText();
    return _layout.Text().characterCount;
}

std::string Label::LinkAt(Vector2 worldPoint) {
    const TextPlace place = Arrange();
    const Vector2 point = GetNode().ToLocal(worldPoint);
    for (std::size_t i = 0; i < _layout.Lines().size(); ++i) {
        const TextLayout::Line& line = _layout.Lines()[i];
        const Rect area = [&] {
            const Vector2 start = StartOfLine(_layout, place, i);
            const float height = _layout.LineHeight();
            // The line's band is centred on half the height of the capitals above the baseline, as
            // in CaretAt.
            return Rect{start.x, start.y + TextLayout::CapHeight * _layout.Size() / 2 - height / 2,
                        line.width * _layout.Size(), height};
        }();
        if (!area.Contains(point)) continue;
        for (std::uint32_t k = line.first; k < line.end; ++k) {
            const TextLayout::Letter& letter = _layout.Letters()[k];
            const float left = area.x + letter.pen.x;
            // The pen is already in label units, whereas the advance must be multiplied by the
            // size.
            if (point.x < left || point.x >= left + letter.advance * letter.scale * _layout.Size()) continue;
            const int link = _layout.Text().stretches[letter.stretch].look.link;
            return link < 0 ? std::string() : _layout.Text().links[static_cast<std::size_t>(link)];
        }
    }
    return {};
}

std::size_t Label::PlaceAt(Vector2 worldPoint) {
    const Vector2 start = StartOfLine(_layout, Arrange(), 0);
    const float x = GetNode().ToLocal(worldPoint).x - start.x;
    for (const TextLayout::Letter& letter : _layout.Letters()) {
        if (x < letter.pen.x + letter.advance * letter.scale * _layout.Size() / 2) return letter.start;
    }
    return _layout.Text().text.size();
}

Rect Label::CaretAt(std::size_t place) {
    const Vector2 start = StartOfLine(_layout, Arrange(), 0);
    float x = 0;
    for (const TextLayout::Letter& letter : _layout.Letters()) {
        // Leaves x at the right edge of the last letter before the place; place 0 keeps it at the
        // line's start.
        if (letter.start >= place) break;
        x = letter.pen.x + letter.advance * letter.scale * _layout.Size();
    }
    const float height = _layout.LineHeight();
    return {start.x + x, start.y + (TextLayout::CapHeight * _layout.Size() - height) / 2, 0, height};
}

// The horizontal axis must be measured and applied first, because the height depends on the width
// the node then has.
void Label::MeasureLayout(Axis axis) {
    if (axis == Axis::Horizontal) {
        ReadText();
        // A wrapping text can narrow down to its widest unbreakable piece; without wrapping it
        // needs its full width.
        const float widest = _wraps ? _layout.WidestPiece() * LargestFontSize() : PreferredSize().x;
        _width = {.min = widest, .preferred = PreferredSize().x};
    } else {
        const float height = PreferredSize(GetNode().Size().x).y;
        _height = {.min = height, .preferred = height};
    }
}

// Returns what MeasureLayout stored last, so that must have run for this axis.
LayoutSize Label::GetLayoutSize(Axis axis) const {
    return axis == Axis::Horizontal ? _width : _height;
}

}  // namespace engine
