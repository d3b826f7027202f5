/*
 * Turns a text with tags into plain UTF-8 and a list of stretches, each with its own look. Reader
 * goes through the source once: a known tag changes the list of open looks, and all else is
 * appended byte by byte under the innermost one. Each open entry holds a complete look, so
 * appending needs just the last entry, but closing a tag has to undo its share in the entries
 * opened after it. An opening tag that cannot be read stays visible as text.
 */
#include "engine/render/text/RichText.h"

#include <algorithm>
#include <charconv>
#include <map>

namespace engine {
namespace {

// This character stands for a picture in the text.
constexpr std::string_view ObjectCharacter = "\xEF\xBF\xBC";
// Templates put this character where a text must not be empty; it is never seen.
constexpr char Backspace = '\b';

std::string_view Unquoted(std::string_view value) {
    // A single quotation mark is both front and back, hence the check of the size. An unpaired one
    // stays in the value.
    if (value.size() >= 2 && value.front() == '"' && value.back() == '"')
        return value.substr(1, value.size() - 2);
    return value;
}

// The attributes after a tag's name; one without a value counts as "1".
std::map<std::string_view, std::string_view> ReadAttributes(std::string_view text) {
    std::map<std::string_view, std::string_view> attributes;
    while (true) {
        // With only spaces left the search gives npos, and removing more than the text holds is
        // undefined.
        text.remove_prefix(std::min(text.find_first_not_of(' '), text.size()));
        if (text.empty()) return attributes;
        const std::size_t nameEnd = std::min(text.find_first_of(" ="), text.size());
        const std::string_view name = text.substr(0, nameEnd);
        text.remove_prefix(nameEnd);
        if (!text.starts_with('=')) {
            attributes[name] = "1";
            continue;
        }
        text.remove_prefix(1);
        const bool isQuoted = text.starts_with('"');
        // A quoted value may contain spaces. For "Coin" with its quotes the search from 1 finds 5
        // and the end becomes 6, so that Unquoted sees both quotes.
        std::size_t end = text.find(isQuoted ? '"' : ' ', isQuoted ? 1 : 0);
        end = end == std::string_view::npos ? text.size() : end + (isQuoted ? 1 : 0);
        attributes[name] = Unquoted(text.substr(0, end));
        text.remove_prefix(end);
    }
}

class Reader {
public:
    explicit Reader(std::string_view source) : _rest(source), _open{{}} {}

    RichText Read() {
        while (!_rest.empty()) {
            // ReadTag consumes nothing when it fails, so the '<' of "a<b" is appended as text.
            if (_rest.front() == '<' && ReadTag()) continue;
            Append(_rest.substr(0, 1));
            _rest.remove_prefix(1);
        }
        return std::move(_result);
    }

    // The text must not be empty. It is one byte of the source or one whole character from a tag,
    // and its first byte decides the count: é is C3 A9, and only C3 counts.
    void Append(std::string_view text) {
        if (text.front() == Backspace || text.front() == '\r') return;
        const TextLook& look = _open.back().look;
        // A stretch begins only when text arrives under another look, so a pair of tags with
        // nothing between them leaves none.
        if (_result.stretches.empty() || _result.stretches.back().look != look) {
            _result.stretches.push_back({_result.text.size(), look});
        }
        _result.text += text;
        const bool continuesCharacter = (text.front() & 0xC0) == 0x80;
        if (!continuesCharacter) ++_result.characterCount;
    }

private:
    struct Open {
        std::string_view tag;
        TextLook look;
    };

    // Consumes the tag at the start of the remaining text. Returns false if it is not a known tag.
    bool ReadTag() {
        const std::size_t end = _rest.find('>');
        if (end == std::string_view::npos) return false;
        const std::string_view tag = _rest.substr(1, end - 1);
        if (!(tag.starts_with('/') ? Close(tag.substr(1)) : Begin(tag))) return false;
        _rest.remove_prefix(end + 1);
        return true;
    }

    bool Begin(std::string_view tag) {
        const std::size_t nameEnd = std::min(tag.find_first_of(" ="), tag.size());
        const std::string_view name = tag.substr(0, nameEnd);
        const std::string_view value = nameEnd < tag.size() && tag[nameEnd] == '='
                                           ? Unquoted(tag.substr(nameEnd + 1))
                                           : std::string_view();
        if (name == "br" && nameEnd == tag.size()) {
            Append("\n");
            return true;
        }
        if (name == "sprite") return AddSprite(ReadAttributes(tag.substr(nameEnd)));
        TextLook look = _open.back().look;
        // Change works on a copy, so a refused tag leaves the open looks as they were.
        if (!Change(look, name, value)) return false;
        _open.push_back({name, std::move(look)});
        return true;
    }

    bool Change(TextLook& look, std::string_view name, std::string_view value) {
        if (name == "color") {
            look.color = value.starts_with('#') ? Color::FromHex(value) : std::nullopt;
            return look.color.has_value();
        }
        if (name == "size") {
            // "80%" gives 0.8, while "80" without the sign is refused. The factor replaces an
            // outer one instead of multiplying it: 80% inside 50% is 0.8, not 0.4.
            const auto [end, error] = std::from_chars(value.data(), value.data() + value.size(), look.size);
            look.size /= 100;
            return error == std::errc() && std::string_view(end, value.data() + value.size()) == "%" &&
                   look.size > 0 && look.size <= 10;
        }
        if (name == "font") {
            look.font = value;
            return !value.empty();
        }
        if (name == "link") {
            // Each link tag gets its own entry, even for an id used before, so two neighbouring
            // links never share a look.
            look.link = static_cast<int>(_result.links.size());
            _result.links.emplace_back(value);
            return true;
        }
        if (name == "u") return look.isUnderlined = value.empty();
        if (name == "nobr") return look.staysTogether = value.empty();
        return false;
    }

    bool AddSprite(const std::map<std::string_view, std::string_view>& attributes) {
        const auto name = attributes.find("name");
        if (name == attributes.end()) return false;
        TextLook look = _open.back().look;
        look.sprite = name->second;
        if (const auto tint = attributes.find("tint"); tint != attributes.end()) {
            look.spriteTakesTextColor = tint->second == "1";
        }
        if (const auto color = attributes.find("color"); color != attributes.end()) {
            look.spriteColor = Color::FromHex(color->second);
        }
        // The sprite's look is open for one character only; the text after it has the earlier look
        // again.
        _open.push_back({"sprite", std::move(look)});
        Append(ObjectCharacter);
        _open.pop_back();
        return true;
    }

    // Tags may end in another order than they began in.
    bool Close(std::string_view name) {
        // The innermost tag of that name is closed. Entry 0 is the plain look, which must stay
        // because Append reads the last entry.
        for (std::size_t i = _open.size() - 1; i > 0; --i) {
            if (_open[i].tag != name) continue;
            TakeBack(i);
            return true;
        }
        // A known closing tag without a partner is swallowed; an unknown one stays as text.
        constexpr std::string_view known[] = {"color", "size", "font", "link", "u", "nobr"};
        return std::find(std::begin(known), std::end(known), name) != std::end(known);
    }

    // Entries opened later copied the value of this tag, so they get back the one from before it.
    // When color is closed inside a later u, the u entry stays underlined but returns to the outer
    // color.
    void TakeBack(std::size_t place) {
        const TextLook before = _open[place - 1].look;
        const std::string_view tag = _open[place].tag;
        for (std::size_t i = place + 1; i < _open.size() && _open[i].tag != tag; ++i) {
            TextLook& look = _open[i].look;
            if (tag == "color") look.color = before.color;
            if (tag == "size") look.size = before.size;
            if (tag == "font") look.font = before.font;
            if (tag == "link") look.link = before.link;
            if (tag == "u") look.isUnderlined = before.isUnderlined;
            if (tag == "nobr") look.staysTogether = before.staysTogether;
        }
        _open.erase(_open.begin() + static_cast<std::ptrdiff_t>(place));
    }

    std::string_view _rest;
    std::vector<Open> _open;
    RichText _result;
};

}  // namespace

// This must drop the same bytes as Append, because WithTags comes here for a text without '<'. An
// empty text has no stretches.
RichText RichText::Plain(std::string_view text) {
    RichText result;
    result.text.reserve(text.size());
    for (const char letter : text) {
        if (letter == Backspace || letter == '\r') continue;
        result.text += letter;
        if ((letter & 0xC0) != 0x80) ++result.characterCount;
    }
    if (!result.text.empty()) result.stretches.push_back({});
    return result;
}

RichText RichText::WithTags(std::string_view text) {
    return text.find('<') == std::string_view::npos ? Plain(text) : Reader(text).Read();
}

}  // namespace engine
