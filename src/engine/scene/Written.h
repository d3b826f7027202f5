#pragma once

#include <string_view>
#include <vector>

namespace pugi {
struct xml_attribute_struct;
struct xml_node_struct;
}  // namespace pugi

namespace engine {

class Node;
class Owner;
class Template;
class XmlFile;

// A value as somebody wrote it in a view or an asset: an attribute with its text or an element with what is
// inside.
class Written {
public:
    Written() = default;
    Written(XmlFile& file, pugi::xml_node_struct* element, pugi::xml_attribute_struct* attribute = nullptr)
        : _file(&file), _element(element), _attribute(attribute) {}

    // This is false if `Find` found nothing.
    explicit operator bool() const { return _file; }
    std::string_view Name() const;
    // Returns an attribute's text. For an element it is the attribute "value" or the text inside.
    std::string_view Text() const;

    // Returns the attribute or inner element of this name.
    Written Find(std::string_view name) const;
    std::vector<Written> Elements() const;
    // Splits the text into its words.
    std::vector<Written> Words() const;
    bool IsElement() const { return !_attribute && _word.empty(); }

    // Notes an error with file and line. Reading goes on, so that all errors of a file are seen together.
    void Complain(std::string_view what) const;
    // Complains about every attribute and inner element that is not among these names.
    void AllowOnly(const std::vector<std::string_view>& names) const;
    void AllowAttributes(const std::vector<std::string_view>& names) const;

    // These return what the text refers to, and note an error if there is no such thing.
    Node* ToNode() const;         // "#close" or "#ribbon/label", a node inside a template that is used
    Owner* ToAsset() const;       // "settings/TimeConfig"
    Template ToTemplate() const;  // "rows/Row"

private:
    XmlFile* _file = nullptr;
    pugi::xml_node_struct* _element = nullptr;
    pugi::xml_attribute_struct* _attribute = nullptr;
    std::string_view _word;
};

}  // namespace engine
