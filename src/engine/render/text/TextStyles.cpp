/*
 * Reads the style sheet once, when it is first asked for, and then answers lookups by name from
 * three maps. Loading fails with an exception if the file cannot be read or has no default style,
 * so that `Find` can rely on that style as its fallback.
 */
#include "engine/render/text/TextStyles.h"

#include <pugixml.hpp>
#include <stdexcept>

#include "engine/base/Log.h"

namespace engine {
namespace {

constexpr const char* Sheet = "assets/text-styles.xml";
constexpr const char* DefaultStyle = "body";

}  // namespace

TextStyles& TextStyles::Shared() {
    // If the constructor throws, the object does not count as made, and the next call reads the
    // sheet again.
    static TextStyles styles;
    return styles;
}

TextStyles::TextStyles() {
    pugi::xml_document document;
    const pugi::xml_parse_result result = document.load_file(Sheet);
    if (!result) throw std::runtime_error(std::string(Sheet) + ": " + result.description());
    const pugi::xml_node root = document.document_element();
    for (const pugi::xml_node font : root.children("font")) {
        _fonts[font.attribute("name").value()] = font.attribute("face").value();
    }
    for (const pugi::xml_node picture : root.children("picture")) {
        _sprites[picture.attribute("name").value()] = picture.attribute("sprite").value();
    }
    for (const pugi::xml_node style : root.children("style")) {
        // A later style of the same name replaces an earlier one. Attributes left out read as 0,
        // false or empty, not as the defaults in `TextStyle`.
        _styles[style.attribute("name").value()] = {
            .font = style.attribute("font").value(),
            .size = style.attribute("size").as_float(),
            .line = style.attribute("line").as_float(),
            .tracking = style.attribute("tracking").as_float(),
            .hasEqualDigits = style.attribute("equalDigits").as_bool(),
        };
    }
    if (!_styles.contains(DefaultStyle)) {
        throw std::runtime_error(std::string(Sheet) + " has no style " + DefaultStyle);
    }
}

const TextStyle& TextStyles::Find(std::string_view name) {
    const auto found = _styles.find(name.empty() ? DefaultStyle : name);
    if (found != _styles.end()) return found->second;
    LogWarning("There is no text style " + std::string(name));
    // Storing the copy under the unknown name is what limits the warning to one. References given
    // out earlier stay valid, since a map does not move its entries.
    return _styles[std::string(name)] = _styles.at(DefaultStyle);
}

std::string TextStyles::SpriteFor(std::string_view name) const {
    const auto found = _sprites.find(name);
    return found == _sprites.end() ? std::string(name) : found->second;
}

std::string TextStyles::FontFor(std::string_view name) const {
    const auto found = _fonts.find(name);
    return found == _fonts.end() ? std::string(name) : found->second;
}

}  // namespace engine
