#pragma once

#include <cstdint>
#include <memory>
#include <string>
#include <vector>

#include "engine/base/Geometry.h"
#include "engine/render/text/RichText.h"
#include "engine/render/text/TextStyles.h"

namespace engine {

class FontFace;
class Sprite;

// A text turned into glyphs and set in lines. The glyphs are found once for a text; after that it can be set
// in any size and width without looking at fonts again.
class TextLayout {
public:
    void SetText(RichText text, const TextStyle& style);
    const RichText& Text() const { return _text; }

    // A glyph or an inline picture.
    struct Letter {
        const FontFace* face = nullptr;  // null for pictures and line breaks
        std::uint32_t glyph = 0;
        std::uint32_t start = 0;    // its character, in the text
        std::uint32_t stretch = 0;  // of the text
        float scale = 1;            // of this stretch, relative to the text's size
        float advance = 0;          // `advance` and the offset are in em
        Vector2 offset;
        bool isSpace = false;
        bool isLineBreak = false;
        // Where its pen is, from the upper left corner of the first line; y up.
        Vector2 pen = {};
    };
    struct Line {
        std::uint32_t first;
        std::uint32_t end;
        float width;  // in em, without the spaces at its end
    };

    // `Endless` is the width without a limit, at which lines break only where the text has line breaks.
    static constexpr float Endless = 1e9f;
    // `Full` lines take all the words that fit. `Even` spreads the words over the same number of lines, so
    // that no word is left alone.
    enum class Filling { Full, Even };
    void Set(float size, float width, Filling filling = Filling::Full);
    // Returns the largest size between the two at which the text stays inside the room.
    float SizeThatFits(Vector2 room, float smallest, float largest, bool wraps);

    const std::vector<Letter>& Letters() const { return _letters; }
    const std::vector<Line>& Lines() const { return _lines; }
    float Size() const { return _size; }
    float LineHeight() const { return _lineHeight * _size; }
    Vector2 Extent() const { return {_width, LineHeight() * static_cast<float>(_lines.size())}; }
    // Returns true if a line had to end where the language allows no break.
    bool BreaksAWord() const;
    // Returns the width of the widest part that cannot be broken, in em.
    float WidestPiece();
    const FontFace& MainFace() const { return *_mainFace; }
    const std::shared_ptr<const Sprite>& SpriteOf(const Letter& letter) const;

    // Inline pictures are squares of this height or stretched to their own shape, their middle being that of
    // the capital letters.
    static constexpr float SpriteHeight = 1.2f;
    static constexpr float CapHeight = 0.72f;

private:
    enum class Break : std::uint8_t { None, Allowed };

    void ShapeStretch(std::uint32_t stretch, std::size_t start, std::size_t end);
    void ShapeRun(std::uint32_t stretch, const FontFace& face, std::size_t start, std::size_t end);
    void AddSprite(std::uint32_t stretch, std::size_t start);
    void FindBreaks();
    // Returns where to break a line that begins with `first` and is too long at `letter`, or `first` if it
    // cannot be broken.
    std::uint32_t BreakBefore(std::uint32_t letter, std::uint32_t first);
    std::uint32_t EndOfLine(std::uint32_t first, float width);
    float WidthOf(std::uint32_t first, std::uint32_t end) const;
    // Breaks the text into lines for this width in em, and returns the width of the widest one.
    float BreakLines(float width);
    // Narrows the lines for as long as their number does not grow. Takes and gives the width of the widest
    // one.
    float EvenOutLines(float widest);

    RichText _text;
    TextStyle _style;
    const FontFace* _mainFace = nullptr;
    std::vector<Letter> _letters;
    std::vector<Line> _lines;
    std::vector<Break> _breaks;  // before each byte of the text; found at the first line that is too long
    std::vector<std::shared_ptr<const Sprite>> _sprites;  // by stretch
    float _lineHeight = 0;                                // in em
    float _tracking = 0;
    float _size = 0;
    float _width = 0;
};

}  // namespace engine
