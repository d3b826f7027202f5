/*
 * Turns a rich text into letters with positions, arranged in lines. SetText splits each stretch
 * into runs of one face, shapes them and stores the letters in em; Set breaks them into lines for
 * a width and gives them pens in pixels. Since lengths in em do not depend on the size,
 * SizeThatFits can try many sizes without shaping again. SetText comes first, and Set after any
 * measuring, because measuring leaves its own trial lines behind.
 */
#include "engine/render/text/TextLayout.h"

#include <algorithm>
#include <hb.h>
#include <unicode/uchar.h>

#include "engine/render/Sprite.h"
#include "engine/render/text/Characters.h"
#include "engine/render/text/Fonts.h"
#include "engine/render/text/LineBreaks.h"

namespace engine {
namespace {

// Rounding must not push the last letter of a text into a room measured for it.
constexpr float Tolerance = 0.001f;

// Accents, joiners and the like belong to the character before them.
bool JoinsThePrevious(char32_t code) {
    return code == 0x200D || (U_GET_GC_MASK(static_cast<UChar32>(code)) & U_GC_M_MASK) != 0;
}

// Returns the face for a character of a text. `before` is the face of the previous character.
const FontFace& FaceAt(std::string_view text, std::size_t at, const Font& font, const FontFace* before) {
    const auto [code, next] = CharacterAt(text, at);
    // An accent stays in the face of its letter if that face has it, since letters of different
    // faces are shaped apart and could not be fitted together.
    if (before && JoinsThePrevious(code) && before->Has(code)) return *before;
    if (code != ' ') return font.FaceFor(code);
    // The space of the main face is too narrow beside the words of other scripts.
    if (before && before != &font.Main()) return *before;
    // A space between a word in the main face and an Arabic one takes the Arabic face; with
    // nothing after it the main face serves.
    const bool isLast = next == text.size() || text[next] == '\n';
    return isLast ? font.Main() : font.FaceFor(CharacterAt(text, next).code);
}

// Tracking would tear letters apart that hang together, or push them into each other.
float TrackingOf(const FontFace* face, float tracking) {
    return face && !face->JoinsLetters() ? tracking : 0;
}

// The language chooses among the forms of a letter: Turkish keeps the dot in "fi". Kanji are written the
// Japanese way unless the language is Chinese, so that 日本語 looks right in every list of languages.
hb_language_t LanguageFor(hb_script_t script) {
    const std::string& language = Fonts::Shared().Language();
    const bool isJapanese = script == HB_SCRIPT_HAN && !language.starts_with("zh");
    return hb_language_from_string(isJapanese ? "ja" : language.c_str(), -1);
}

}  // namespace

void TextLayout::SetText(RichText text, const TextStyle& style) {
    _text = std::move(text);
    _style = style;
    _mainFace = &Fonts::Shared().Find(style.font).Main();
    // Lengths are kept in em: a size of 40 with a line of 48 gives 1.2.
    _lineHeight = style.line / style.size;
    _tracking = style.tracking / style.size;
    _letters.clear();
    _lines.clear();
    // FindBreaks fills this again when it is next needed. Shaping and breaking read the language,
    // so a new language needs another SetText.
    _breaks.clear();
    _sprites.assign(_text.stretches.size(), nullptr);
    _size = 0;
    for (std::size_t i = 0; i < _text.stretches.size(); ++i) {
        const bool isLast = i + 1 == _text.stretches.size();
        ShapeStretch(static_cast<std::uint32_t>(i), _text.stretches[i].start,
                     isLast ? _text.text.size() : _text.stretches[i + 1].start);
    }
}

void TextLayout::ShapeStretch(std::uint32_t stretch, std::size_t start, std::size_t end) {
    const TextLook& look = _text.stretches[stretch].look;
    if (!look.sprite.empty()) return AddSprite(stretch, start);

    const TextStyles& styles = TextStyles::Shared();
    const Font& font = Fonts::Shared().Find(look.font.empty() ? _style.font : styles.FontFor(look.font));
    const FontFace* face = nullptr;
    std::size_t runStart = start;
    const auto endRun = [&](std::size_t at) {
        if (face && at > runStart) ShapeRun(stretch, *face, runStart, at);
        runStart = at;
    };
    for (std::size_t at = start; at < end;) {
        const auto [code, next] = CharacterAt(_text.text, at);
        if (code == '\n') {
            endRun(at);
            _letters.push_back(
                {.start = static_cast<std::uint32_t>(at), .stretch = stretch, .isLineBreak = true});
            runStart = next;
        } else {
            // The text is cut at the end of the stretch, so that a space there does not look into
            // the next one, which may have another font.
            const FontFace& needed = FaceAt(std::string_view(_text.text).substr(0, end), at, font, face);
            // The run so far belongs to the old face, so it is shaped before the face changes.
            if (&needed != face) endRun(at);
            face = &needed;
        }
        at = next;
    }
    endRun(end);
}

void TextLayout::ShapeRun(std::uint32_t stretch, const FontFace& face, std::size_t start, std::size_t end) {
    static hb_buffer_t* const buffer = hb_buffer_create();
    hb_buffer_clear_contents(buffer);
    // The whole text is passed with a range in it, so HarfBuzz sees the letters around the run,
    // and its clusters are byte offsets in the whole text.
    hb_buffer_add_utf8(buffer, _text.text.data(), static_cast<int>(_text.text.size()),
                       static_cast<unsigned>(start), static_cast<int>(end - start));
    hb_buffer_guess_segment_properties(buffer);
    // The language depends on the script, so this follows the guess and replaces the language
    // guessed with it.
    hb_buffer_set_language(buffer, LanguageFor(hb_buffer_get_script(buffer)));
    const float tracking = TrackingOf(&face, _tracking);
    const auto feature = [](const char(&name)[5], std::uint32_t value) {
        return hb_feature_t{HB_TAG(name[0], name[1], name[2], name[3]), value, 0, ~0u};
    };
    // Ligatures would stand closer together than the other letters.
    const hb_feature_t features[] = {feature("tnum", _style.hasEqualDigits ? 1 : 0),
                                     feature("liga", tracking == 0 ? 1 : 0)};
    hb_shape(face.Shaper(), buffer, features, 2);

    unsigned count = 0;
    const hb_glyph_info_t* infos = hb_buffer_get_glyph_infos(buffer, &count);
    const hb_glyph_position_t* positions = hb_buffer_get_glyph_positions(buffer, &count);
    const float em = face.UnitsPerEm();
    for (unsigned i = 0; i < count; ++i) {
        const char32_t code = CharacterAt(_text.text, infos[i].cluster).code;
        // One letter may come out as several glyphs of a cluster. Tracking follows only the last,
        // so they are not pulled apart.
        const bool endsCluster = i + 1 == count || infos[i + 1].cluster != infos[i].cluster;
        _letters.push_back({
            .face = &face,
            .glyph = infos[i].codepoint,
            .start = infos[i].cluster,
            .stretch = stretch,
            .scale = _text.stretches[stretch].look.size,
            .advance = positions[i].x_advance / em + (endsCluster ? tracking : 0),
            .offset = {positions[i].x_offset / em, positions[i].y_offset / em},
            .isSpace = u_isUWhiteSpace(static_cast<UChar32>(code)) != 0,
        });
    }
}

void TextLayout::AddSprite(std::uint32_t stretch, std::size_t start) {
    const TextLook& look = _text.stretches[stretch].look;
    const auto& sprite = _sprites[stretch] =
        Sprites::Shared().Find(TextStyles::Shared().SpriteFor(look.sprite));
    // A picture of 64 by 32 is twice as wide as it is high; an unknown one still gets a square of
    // room.
    const float shape = sprite && sprite->size.y > 0 ? sprite->size.x / sprite->size.y : 1;
    _letters.push_back({.start = static_cast<std::uint32_t>(start),
                        .stretch = stretch,
                        .scale = look.size,
                        .advance = SpriteHeight * shape,
                        .offset = {0, (CapHeight - SpriteHeight) / 2}});
}

const std::shared_ptr<const Sprite>& TextLayout::SpriteOf(const Letter& letter) const {
    return _sprites[letter.stretch];
}

void TextLayout::FindBreaks() {
    if (!_breaks.empty()) return;
    // There is one entry for each byte and one for the end, so the list is not empty even for an
    // empty text and the work is done once.
    _breaks.assign(_text.text.size() + 1, Break::None);
    for (const std::size_t at : FindLineBreaks(_text.text, Fonts::Shared().Language())) {
        _breaks[at] = Break::Allowed;
    }
    for (std::size_t i = 0; i < _text.stretches.size(); ++i) {
        if (!_text.stretches[i].look.staysTogether) continue;
        const bool continues = i > 0 && _text.stretches[i - 1].look.staysTogether;
        const std::size_t end =
            i + 1 < _text.stretches.size() ? _text.stretches[i + 1].start : _text.text.size();
        // A break before the first character stays allowed, unless the stretch before it stays
        // together too: the two then form one piece with a change of look inside.
        for (std::size_t at = _text.stretches[i].start + (continues ? 0 : 1); at < end; ++at) {
            _breaks[at] = Break::None;
        }
    }
}

// The result is in em. Spaces at the end and the tracking after the last letter do not count: two
// letters of 0.6, each with 0.1 of tracking, and a space give 1.1.
float TextLayout::WidthOf(std::uint32_t first, std::uint32_t end) const {
    float pen = 0, width = 0;
    for (std::uint32_t i = first; i < end; ++i) {
        const Letter& letter = _letters[i];
        pen += letter.advance * letter.scale;
        if (!letter.isSpace) width = pen - TrackingOf(letter.face, _tracking) * letter.scale;
    }
    return width;
}

// Finds the letter that begins the next line, going back from `letter`, which must lie after
// `first`. The nearest allowed break wins; then, outside a stretch that stays together, a place
// inside the word, and at last the overflowing letter itself. Returning `first` means that no
// break is possible. Glyphs with the same start are never parted.
std::uint32_t TextLayout::BreakBefore(std::uint32_t letter, std::uint32_t first) {
    FindBreaks();
    const auto startsCharacter = [&](std::uint32_t i) { return _letters[i].start != _letters[i - 1].start; };
    for (std::uint32_t i = letter; i > first; --i) {
        if (startsCharacter(i) && _breaks[_letters[i].start] == Break::Allowed) return i;
    }
    // A word that is too long for any line is broken, since nothing may be cut off.
    if (_text.stretches[_letters[letter].stretch].look.staysTogether) return first;
    for (std::uint32_t i = letter; i > first; --i) {
        if (startsCharacter(i) && CanBeginLine(std::string_view(_text.text).substr(_letters[i].start)))
            return i;
    }
    return startsCharacter(letter) ? letter : first;
}

std::uint32_t TextLayout::EndOfLine(std::uint32_t first, float width) {
    const auto count = static_cast<std::uint32_t>(_letters.size());
    float pen = 0;
    for (std::uint32_t i = first; i < count; ++i) {
        const Letter& letter = _letters[i];
        if (letter.isLineBreak) return i;
        pen += letter.advance * letter.scale;
        const float ink = pen - TrackingOf(letter.face, _tracking) * letter.scale;
        // Spaces may hang over the edge. The first letter is taken at any width, since otherwise
        // BreakLines would make no progress in a narrow room.
        if (letter.isSpace || ink <= width + Tolerance || i == first) continue;
        // Without a possible break the line grows past the width, and the next letter tries again.
        if (const std::uint32_t next = BreakBefore(i, first); next > first) return next;
    }
    return count;
}

// Takes and returns em. There is at least one line, even without letters, and a line break at the
// end of the text gives an empty last line. The line break itself belongs to no line.
float TextLayout::BreakLines(float width) {
    _lines.clear();
    const auto count = static_cast<std::uint32_t>(_letters.size());
    float widest = 0;
    for (std::uint32_t first = 0;;) {
        const std::uint32_t end = EndOfLine(first, width);
        _lines.push_back({first, end, WidthOf(first, end)});
        widest = std::max(widest, _lines.back().width);
        if (end == count) return widest;
        first = end + (_letters[end].isLineBreak ? 1 : 0);
    }
}

bool TextLayout::BreaksAWord() const {
    return std::ranges::any_of(_lines, [&](const Line& line) {
        if (line.end == _letters.size() || _letters[line.end].isLineBreak) return false;
        // Only BreakBefore can have ended such a line, so _breaks is already filled.
        return _breaks[_letters[line.end].start] != Break::Allowed;
    });
}

// Narrows the lines for as long as their number stays the same and no word is broken, so lines of
// 10 and 2 em may become about 7 and 5. It needs the lines that BreakLines has just made with this
// widest one.
float TextLayout::EvenOutLines(float widest) {
    const std::size_t count = _lines.size();
    if (count == 1 || BreaksAWord()) return widest;
    for (;;) {
        // EndOfLine lets Tolerance through, so twice as much is taken off: for a widest line of 10
        // the limit of 9.998 admits 9.999, and that line has to break earlier.
        const float narrower = BreakLines(widest - 2 * Tolerance);
        // The last attempt went too far, so the lines before it are made again.
        if (narrower >= widest || _lines.size() > count || BreaksAWord()) return BreakLines(widest);
        widest = narrower;
    }
}

void TextLayout::Set(float size, float width, Filling filling) {
    _size = size;
    const float widest = BreakLines(width / size);
    _width = (filling == Filling::Even ? EvenOutLines(widest) : widest) * size;
    float y = 0;
    for (const Line& line : _lines) {
        float x = 0;
        for (std::uint32_t i = line.first; i < line.end; ++i) {
            Letter& letter = _letters[i];
            // Pens are in pixels with y up: the first baseline is at 0 and the later ones are
            // below it.
            letter.pen = {x, y};
            x += letter.advance * letter.scale * size;
        }
        y -= LineHeight();
    }
}

// Tries the largest size first and then halves the range. A size that would break a word does not
// fit. The lines are left as the last trial made them, so Set has to follow.
float TextLayout::SizeThatFits(Vector2 room, float smallest, float largest, bool wraps) {
    const auto fits = [&](float size) {
        const float widest = BreakLines(wraps ? room.x / size : Endless);
        if (BreaksAWord()) return false;
        const float height = _lineHeight * size * static_cast<float>(_lines.size());
        // A single line is accepted even if it is higher than the room.
        return widest * size <= room.x + 0.01f && (height <= room.y + 0.01f || _lines.size() == 1);
    };
    if (largest <= smallest || fits(largest)) return largest;
    // Between 20 and 40, ten halvings leave a gap of 20 / 1024, about 0.02. The given smallest
    // size is not tried itself, so it is returned even if the text does not fit.
    for (int step = 0; step < 10; ++step) {
        const float middle = (smallest + largest) / 2;
        (fits(middle) ? smallest : largest) = middle;
    }
    return smallest;
}

// At almost no width the text breaks wherever BreakBefore finds a place, also inside words. What
// remains whole is a single character, a sprite or a stretch that stays together, and the widest
// of these is returned in em.
float TextLayout::WidestPiece() {
    return BreakLines(0.0001f);
}

}  // namespace engine
