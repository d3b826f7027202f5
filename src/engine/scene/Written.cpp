/*
 * Gives typed access to a parsed pugixml tree through small handles that point into an `XmlFile`.
 * `Find`, `Elements` and `Words` make new handles from a handle, and the last three methods
 * resolve its text through the file's node ids or its library. A bad reference or an unknown name
 * is noted in the `XmlFile`, and the caller gets null or an empty template and goes on. The
 * handles own nothing, so they must not be used after their `XmlFile` has ended.
 */
#include "engine/scene/Written.h"

#include <algorithm>
#include <fmt/format.h>

#include "engine/base/Text.h"
#include "engine/scene/Library.h"
#include "engine/scene/Node.h"
#include "engine/scene/XmlFile.h"

namespace engine {

std::string_view Written::Name() const {
    return _attribute ? pugi::xml_attribute(_attribute).name() : pugi::xml_node(_element).name();
}

std::string_view Written::Text() const {
    // A handle made by `Words` stands for its one word, although it still points to the attribute
    // or element that holds the whole text.
    if (!_word.empty()) return _word;
    if (_attribute) return pugi::xml_attribute(_attribute).value();
    const pugi::xml_node element(_element);
    const pugi::xml_attribute value = element.attribute("value");
    // `<size value="3"/>` and `<size>3</size>` both give "3". If both forms are present, the
    // attribute wins, even an empty one.
    return value ? value.value() : element.text().get();
}

Written Written::Find(std::string_view name) const {
    // An empty handle passes this test too, but pugixml finds nothing in a null node, so calls of
    // `Find` can be chained without a check between them.
    if (!IsElement()) return {};
    const pugi::xml_node element(_element);
    for (const pugi::xml_attribute attribute : element.attributes()) {
        // Attributes are searched first and hide an inner element of the same name. The element is
        // kept along with the attribute because `Complain` takes the line from it.
        if (attribute.name() == name) return {*_file, _element, attribute.internal_object()};
    }
    for (const pugi::xml_node child : element.children()) {
        if (child.name() == name) return {*_file, child.internal_object()};
    }
    return {};
}

std::vector<Written> Written::Elements() const {
    std::vector<Written> elements;
    if (!IsElement()) {
        Complain("'" + std::string(Name()) + "' is written as an element with an inner one for each entry");
        return elements;
    }
    for (const pugi::xml_node child : pugi::xml_node(_element).children()) {
        // pugixml also lists text between the elements as children, which have no name and are no
        // entries.
        if (child.type() == pugi::node_element) elements.emplace_back(*_file, child.internal_object());
    }
    return elements;
}

std::vector<Written> Written::Words() const {
    std::vector<Written> words;
    const std::string_view text = Text();
    constexpr std::string_view spaces = " \t\r\n";
    for (std::size_t start = text.find_first_not_of(spaces); start != std::string_view::npos;) {
        // Behind the last word `find_first_of` returns npos, which `min` turns into the end of the
        // text. In "10 20" the words span 0 to 2 and 3 to 5, then the next search from 5 ends the
        // loop.
        const std::size_t end = std::min(text.find_first_of(spaces, start), text.size());
        // The copy keeps file, element and attribute, so a single word can still complain with its
        // line.
        words.push_back(*this);
        words.back()._word = text.substr(start, end - start);
        start = text.find_first_not_of(spaces, end);
    }
    return words;
}

void Written::Complain(std::string_view what) const {
    _file->Complain(pugi::xml_node(_element), what);
}

void Written::AllowAttributes(const std::vector<std::string_view>& names) const {
    for (const pugi::xml_attribute attribute : pugi::xml_node(_element).attributes()) {
        if (std::ranges::find(names, std::string_view(attribute.name())) != names.end()) continue;
        Complain("<" + std::string(Name()) + "> has no '" + attribute.name() + "'");
    }
}

void Written::AllowOnly(const std::vector<std::string_view>& names) const {
    AllowAttributes(names);
    for (const Written& inner : Elements()) {
        if (std::ranges::find(names, inner.Name()) != names.end()) continue;
        // The inner element complains, so the message carries its line and not that of the outer
        // one.
        inner.Complain("<" + std::string(Name()) + "> has no '" + std::string(inner.Name()) + "'");
    }
}

Node* Written::ToNode() const {
    std::string_view path = Text();
    if (!path.starts_with('#')) {
        Complain("'" + std::string(path) + "' is no reference to a node: write '#' and its id");
        return nullptr;
    }
    path.remove_prefix(1);
    const std::size_t slash = path.find('/');
    // "#ribbon/label" looks up the id "ribbon" here and "label" below that node next. Without a
    // slash, `substr` up to npos takes the whole path. Only ids already entered in `nodes` are
    // found.
    const auto found = _file->nodes.find(path.substr(0, slash));
    Node* node = found == _file->nodes.end() ? nullptr : found->second;
    if (node && slash != std::string_view::npos) node = node->FindNode(path.substr(slash + 1));
    if (node) return node;
    std::string fault = "there is no node '" + std::string(Text()) + "'";
    // A node that comes with another view is named behind one of this file.
    const auto outer =
        std::ranges::find_if(_file->nodes, [&](const auto& entry) { return entry.second->FindNode(path); });
    // If "#label" fails but the node with id "ribbon" has a "label" below it, the message suggests
    // "#ribbon/label". With several matches it is the first id in the map's sorted order.
    if (outer != _file->nodes.end()) fault += fmt::format(", but there is '#{}/{}'", outer->first, path);
    Complain(fault);
    return nullptr;
}

Owner* Written::ToAsset() const {
    try {
        return &_file->library.FindAsset(Text());
    } catch (const std::exception& error) {
        // The library reports a failure by throwing. It becomes a complaint here, so that one bad
        // reference does not stop the reading of the file.
        Complain(error.what());
        return nullptr;
    }
}

Template Written::ToTemplate() const {
    try {
        return _file->library.GetTemplate(Text());
    } catch (const std::exception& error) {
        Complain(error.what());
        return {};
    }
}

}  // namespace engine
