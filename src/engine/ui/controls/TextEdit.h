#pragma once

#include <cstddef>
#include <string>
#include <string_view>

namespace engine {

// A line of text while it is typed: caret, selection and what may stand in it. Places are bytes of the UTF-8
// text and always lie between two characters as the reader sees them.
class TextEdit {
public:
    enum class Content { Standard = 0, Integer = 1 };
    enum class Step { Left, Right, Home, End };

    const std::string& Text() const { return _text; }
    // Takes any text, cut to the limit; the caret goes behind it.
    void SetText(std::string_view text);
    void SetContent(Content content) { _content = content; }
    // Sets the most UTF-16 units that can be typed; 0 means no limit.
    void SetLimit(int units) { _limit = units; }

    // What was typed or pasted takes the place of the selection. Returns whether the text changed.
    bool Type(std::string_view typed, bool staysSelected = false);
    // Removes the selection or, without one, the character before the caret or behind it.
    bool EraseBack() { return Erase(Step::Left); }
    bool EraseAhead() { return Erase(Step::Right); }

    // With `select` the other end of the selection stays where it is.
    void Move(Step step, bool select);
    void PlaceCaret(std::size_t place, bool select);
    void SelectAll();

    std::size_t Caret() const { return _caret; }
    std::size_t SelectionStart() const { return _caret < _anchor ? _caret : _anchor; }
    std::size_t SelectionEnd() const { return _caret < _anchor ? _anchor : _caret; }
    bool HasSelection() const { return _caret != _anchor; }
    std::string_view Selected() const {
        return std::string_view(_text).substr(SelectionStart(), SelectionEnd() - SelectionStart());
    }

private:
    bool Erase(Step step);
    bool Replace(std::size_t start, std::size_t end, std::string_view with);
    std::string Allowed(std::string_view typed, std::size_t at) const;

    std::string _text;
    std::size_t _caret = 0;
    std::size_t _anchor = 0;
    Content _content = Content::Standard;
    int _limit = 0;
};

}  // namespace engine
