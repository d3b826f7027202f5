/*
 * Edits a UTF-8 line held as a string with two byte places, the caret and the anchor, whose span
 * is the selection. Typing and erasing both end in `Replace`, which swaps a span and drops the
 * selection behind the new text. ICU finds the borders between characters, so a step or a cut
 * never splits a letter from its marks. Typed text is filtered and then cut to the limit, whereas
 * `SetText` is only cut.
 */
#include "engine/ui/controls/TextEdit.h"

#include <algorithm>
#include <memory>
#include <unicode/brkiter.h>
#include <unicode/utext.h>
#include <unicode/utf8.h>

#include "engine/base/Text.h"

namespace engine {
namespace {

// Steps over whole characters as the reader sees them: letters with their marks, joined signs, flags.
class Characters {
public:
    explicit Characters(std::string_view text) : _text(text) {
        UErrorCode status = U_ZERO_ERROR;
        _iterator.reset(icu::BreakIterator::createCharacterInstance(icu::Locale::getRoot(), status));
        UText* source = utext_openUTF8(nullptr, text.data(), static_cast<std::int64_t>(text.size()), &status);
        if (_iterator) _iterator->setText(source, status);
        // The iterator keeps a shallow clone, so this one can be closed, but the text's bytes must
        // outlive the object.
        utext_close(source);
    }

    std::size_t Before(std::size_t place) {
        return place == 0 ? 0 : static_cast<std::size_t>(_iterator->preceding(static_cast<int>(place)));
    }
    std::size_t Behind(std::size_t place) {
        return place >= _text.size()
                   ? _text.size()
                   : static_cast<std::size_t>(_iterator->following(static_cast<int>(place)));
    }
    std::size_t AtOrBefore(std::size_t place) {
        // A place inside a UTF-8 sequence first goes back to its lead byte and then to the start
        // of the whole character. In an "e" followed by a two-byte accent, place 2 becomes 1 and
        // then 0.
        if (place >= _text.size()) return _text.size();
        while ((_text[place] & 0xC0) == 0x80) --place;
        return _iterator->isBoundary(static_cast<int>(place)) ? place : Before(place);
    }

private:
    std::unique_ptr<icu::BreakIterator> _iterator;
    std::string_view _text;
};

// Returns the start of the text that fits into so many UTF-16 units, cut between two characters.
std::string_view Fitting(std::string_view text, int units) {
    const auto length = static_cast<int>(text.size());
    int at = 0;
    while (at < length) {
        int next = at;
        UChar32 sign = 0;
        U8_NEXT(text.data(), next, length, sign);
        // Signs above 0xFFFF take a surrogate pair. With 2 units, an "a" followed by an emoji
        // leaves 1 and then -1, so only the "a" stays.
        units -= sign > 0xFFFF ? 2 : 1;
        if (units < 0) return text.substr(0, Characters(text).AtOrBefore(at));
        at = next;
    }
    return text;
}

}  // namespace

void TextEdit::SetText(std::string_view text) {
    _text = _limit > 0 ? Fitting(text, _limit) : text;
    _caret = _anchor = _text.size();
}

bool TextEdit::Type(std::string_view typed, bool staysSelected) {
    const std::size_t start = SelectionStart();
    std::string allowed = Allowed(typed, start);
    if (_limit > 0) {
        // The selection is about to go, so its units are free again: with a limit of 5, a full
        // text and 2 units selected, 2 more fit. A limit lowered later can leave the text too
        // long, hence the floor of 0.
        const int taken = Utf16Length(_text) - Utf16Length(Selected());
        allowed.resize(Fitting(allowed, std::max(0, _limit - taken)).size());
    }
    // Input that is refused altogether leaves the selection alone, while empty input goes on and
    // removes it.
    if (allowed.empty() && !typed.empty()) return false;
    const bool changes = Replace(start, SelectionEnd(), allowed);
    if (staysSelected) _anchor = start;
    return changes;
}

std::string TextEdit::Allowed(std::string_view typed, std::size_t at) const {
    std::string allowed;
    for (const char byte : typed) {
        const bool isDigit = byte >= '0' && byte <= '9';
        // A minus may only come first, and only if the text behind the selection has none: at the
        // front of "-5" it is refused unless the old minus is selected.
        const bool isSign =
            byte == '-' && at == 0 && allowed.empty() && !_text.substr(SelectionEnd()).starts_with('-');
        const bool isControl = static_cast<unsigned char>(byte) < 0x20 || byte == 0x7F;
        if (_content == Content::Integer ? isDigit || isSign : !isControl) allowed += byte;
    }
    return allowed;
}

bool TextEdit::Erase(Step step) {
    // At the edge of the text the selection stays empty, and `Replace` then reports no change.
    if (!HasSelection()) Move(step, true);
    return Replace(SelectionStart(), SelectionEnd(), {});
}

bool TextEdit::Replace(std::size_t start, std::size_t end, std::string_view with) {
    const bool changes = std::string_view(_text).substr(start, end - start) != with;
    if (changes) _text.replace(start, end - start, with);
    _caret = _anchor = start + with.size();
    return changes;
}

void TextEdit::Move(Step step, bool select) {
    // An arrow without `select` only collapses the selection to its side; Home and End go on to
    // the ends of the text.
    if (HasSelection() && !select && (step == Step::Left || step == Step::Right)) {
        _caret = _anchor = step == Step::Left ? SelectionStart() : SelectionEnd();
        return;
    }
    switch (step) {
        case Step::Left:
            _caret = Characters(_text).Before(_caret);
            break;
        case Step::Right:
            _caret = Characters(_text).Behind(_caret);
            break;
        case Step::Home:
            _caret = 0;
            break;
        case Step::End:
            _caret = _text.size();
            break;
    }
    if (!select) _anchor = _caret;
}

void TextEdit::PlaceCaret(std::size_t place, bool select) {
    _caret = Characters(_text).AtOrBefore(place);
    if (!select) _anchor = _caret;
}

void TextEdit::SelectAll() {
    _anchor = 0;
    _caret = _text.size();
}

}  // namespace engine
