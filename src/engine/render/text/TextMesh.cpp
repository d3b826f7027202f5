/*
 * Turns a text that was set in lines into quads of a mesh. For each line the writer finds where
 * the pen starts, adds a quad for each letter or picture that has something to show, and then adds
 * the underlines. Positions are worked out and rounded in pixels, and divided by the scale only
 * when a quad is added, so `pixelsPerUnit` must not be 0. Letters and pictures are recorded in
 * `quads`, underlines are not.
 */
#include "engine/render/text/TextMesh.h"

#include "engine/render/Mesh.h"
#include "engine/render/Sprite.h"
#include "engine/render/text/Fonts.h"
#include "engine/render/text/TextLayout.h"

namespace engine {
namespace {

// Above this size, nobody sees a letter that stands half a pixel off, and each quarter would need a picture.
constexpr float LargestWithQuarters = 40;

// Builds the mesh in pixels and writes it in units, so that at rest each pixel of a letter's picture meets
// one pixel of the screen.
class Writer {
public:
    Writer(Mesh& mesh, const TextLayout& layout, const TextPlace& place, std::vector<LetterQuad>& quads)
        : _mesh(mesh), _layout(layout), _place(place), _quads(quads), _scale(place.pixelsPerUnit) {}

    void Write() {
        for (std::size_t line = 0; line < _layout.Lines().size(); ++line) {
            const Vector2 start = StartOfLine(_layout, _place, line);
            const TextLayout::Line& range = _layout.Lines()[line];
            for (std::uint32_t i = range.first; i < range.end; ++i) WriteLetter(i, start);
            WriteUnderlines(range, start);
        }
    }

private:
    // A stretch's own colour still fades with the place: alpha 0.5 in a place of alpha 0.5 gives
    // 0.25.
    Color ColorOf(const TextLook& look) const {
        if (!look.color) return _place.color;
        return look.color->WithAlpha(look.color->a * _place.color.a);
    }

    void WriteLetter(std::uint32_t index, Vector2 start) {
        const TextLayout::Letter& letter = _layout.Letters()[index];
        const TextLook& look = _layout.Text().stretches[letter.stretch].look;
        const float size = _layout.Size() * letter.scale;
        // Of the letter's pen only x is used, since `start.y` is already the baseline of this
        // line. The offset is in em, so it grows with the letter's own size.
        const Vector2 pen = (Vector2{start.x + letter.pen.x, start.y} + letter.offset * size) * _scale;
        const std::size_t before = _mesh.vertices.size();
        if (letter.face) {
            WriteGlyph(letter, pen, size * _scale, ColorOf(look));
        } else {
            WriteSprite(letter, look, pen, size * _scale);
        }
        // Line breaks, missing sprites and glyphs without a texture add no vertices. A record for
        // them would point at the next quad.
        if (_mesh.vertices.size() == before) return;
        _quads.push_back({index, static_cast<std::uint32_t>(before), start.y});
        if (_place.gradient && letter.face) Shade(before);
    }

    void WriteGlyph(const TextLayout::Letter& letter, Vector2 pen, float pixels, const Color& color) {
        // Rounds the pen to quarters of a pixel: 10.3 gives 41, which is pixel 10 and the picture
        // for one quarter. It also holds left of zero: -0.3 gives -1, which is pixel -1 and three
        // quarters.
        int quarters = static_cast<int>(std::floor(pen.x * 4 + 0.5f));
        // Rounds on to whole pixels, 41 to 40 and 42 to 44, so that large letters need only the
        // picture for quarter 0.
        if (pixels > LargestWithQuarters) quarters = (quarters + 2) & ~3;
        const FontFace::Glyph& glyph = letter.face->GlyphAt(letter.glyph, pixels, quarters & 3);
        if (!glyph.spot.texture) return;
        _mesh.Use({.texture = glyph.spot.texture});
        const Rect area{static_cast<float>((quarters >> 2) + glyph.left),
                        std::round(pen.y) + static_cast<float>(glyph.bottom), static_cast<float>(glyph.width),
                        static_cast<float>(glyph.height)};
        AddQuad(area, color, glyph.spot.area);
    }

    void WriteSprite(const TextLayout::Letter& letter, const TextLook& look, Vector2 pen, float pixels) {
        const auto& sprite = _layout.SpriteOf(letter);
        if (!sprite || letter.isLineBreak) return;
        const float height = std::max(1.0f, std::round(TextLayout::SpriteHeight * pixels));
        const float width = std::max(1.0f, std::round(letter.advance * pixels));
        const Fill fill = sprite->FillFor(static_cast<int>(width), static_cast<int>(height));
        _mesh.Use({.texture = fill.texture});
        // The last colour that applies wins, `spriteColor` before the text's colour, and each of
        // them fades with the place.
        Color color = Color().WithAlpha(_place.color.a);
        if (look.spriteTakesTextColor) color = ColorOf(look);
        if (look.spriteColor) color = look.spriteColor->WithAlpha(look.spriteColor->a * _place.color.a);
        AddQuad({std::round(pen.x), std::round(pen.y), width, height}, color, fill.area);
    }

    void WriteUnderlines(const TextLayout::Line& line, Vector2 start) {
        const auto& letters = _layout.Letters();
        // Each round takes one run of letters of the same stretch. The inner loop takes at least
        // one letter, and only it moves `i` on, even for runs that get no underline.
        for (std::uint32_t i = line.first; i < line.end;) {
            const TextLook& look = _layout.Text().stretches[letters[i].stretch].look;
            const std::uint32_t first = i;
            float end = letters[i].pen.x;
            for (; i < line.end && letters[i].stretch == letters[first].stretch; ++i) {
                end = letters[i].pen.x + letters[i].advance * letters[i].scale * _layout.Size();
                if (!letters[i].isSpace) continue;
                // Spaces at the end of a line are not seen, so neither is a line below them.
                if (end > line.width * _layout.Size()) end = letters[i].pen.x;
            }
            if (!look.isUnderlined || !letters[first].face) continue;
            const FontFace& face = *letters[first].face;
            const float pixels = _layout.Size() * letters[first].scale * _scale;
            const float thickness = std::max(1.0f, std::round(face.UnderlineThickness() * pixels));
            // Rounding the baseline first and the lower edge again keeps the line on whole pixel
            // rows. With baseline 50, position -0.1 and 24 pixels the middle is 47.6, and a
            // thickness of 1 begins at 47.
            const float middle = std::round(start.y * _scale) + face.UnderlinePosition() * pixels;
            const float left = std::round((start.x + letters[first].pen.x) * _scale);
            _mesh.Use({});
            AddQuad({left, std::round(middle - thickness / 2), std::round((start.x + end) * _scale) - left,
                     thickness},
                    ColorOf(look), {});
        }
    }

    void AddQuad(const Rect& pixels, const Color& color, const Rect& uv) {
        _mesh.AddQuad({pixels.x / _scale, pixels.y / _scale, pixels.width / _scale, pixels.height / _scale},
                      color, uv);
    }

    void Shade(std::size_t first) {
        const VertexGradient& gradient = *_place.gradient;
        // This must be the order of a quad's vertices in the mesh, which is not the order of the
        // fields in `VertexGradient`.
        const Color* corners[] = {&gradient.bottomLeft, &gradient.topLeft, &gradient.topRight,
                                  &gradient.bottomRight};
        for (std::size_t i = 0; i < 4; ++i) {
            Color32& color = _mesh.vertices[first + i].color;
            color = Color(color) * *corners[i];
        }
    }

    Mesh& _mesh;
    const TextLayout& _layout;
    const TextPlace& _place;
    std::vector<LetterQuad>& _quads;
    const float _scale;
};

}  // namespace

Vector2 StartOfLine(const TextLayout& layout, const TextPlace& place, std::size_t line) {
    const float width = layout.Lines()[line].width * layout.Size();
    const float left = place.horizontal == HorizontalAlignment::Left     ? 0
                       : place.horizontal == HorizontalAlignment::Center ? (place.room.width - width) / 2
                                                                         : place.room.width - width;
    const float lineHeight = layout.LineHeight();
    const float below = lineHeight * static_cast<float>(line);
    const float height = layout.Extent().y;
    // The descent is negative below the baseline, hence the sum: a line height of 34, size 24,
    // ascent 0.9 and descent -0.2 put the baseline (34 + 16.8) / 2 = 25.4 below the top of the
    // line.
    const FontFace& face = layout.MainFace();
    // Half of what the line has more than its letters stands above them.
    const float ascent = (lineHeight + (face.Ascent() + face.Descent()) * layout.Size()) / 2;
    float baseline = place.room.Top() - ascent;
    // A text higher than the room makes the difference negative, so it sticks out equally at both
    // ends here, and only at the top with `Bottom`.
    if (place.vertical == VerticalAlignment::Middle) baseline -= (place.room.height - height) / 2;
    if (place.vertical == VerticalAlignment::Bottom) baseline -= place.room.height - height;
    if (place.vertical == VerticalAlignment::Capitals) {
        // One line of size 24 gets its baseline 0.36 * 24 = 8.64 below the centre. Three lines of
        // height 30 start 30 higher, so that the middle one stands where a single line would.
        baseline = place.room.Center().y + (height - lineHeight - TextLayout::CapHeight * layout.Size()) / 2;
    }
    return {place.room.x + left, baseline - below};
}

// Appends to `mesh` and `quads` without clearing them. `firstVertex` therefore counts from the
// start of the mesh, not of this text.
void AddText(Mesh& mesh, const TextLayout& layout, const TextPlace& place, std::vector<LetterQuad>& quads) {
    mesh.snap = Snap::Whole;
    Writer(mesh, layout, place, quads).Write();
}

}  // namespace engine
