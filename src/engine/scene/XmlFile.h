#pragma once

#include <map>
#include <pugixml.hpp>
#include <string>
#include <vector>

#include "engine/scene/Written.h"

namespace engine {

class Library;

// One file of views or assets while it is read. For source files only.
class XmlFile {
public:
    XmlFile(Library& library, std::string path);

    Written Root();
    void Complain(pugi::xml_node element, std::string_view what);
    // Throws all complaints as one `TemplateError`.
    void ThrowIfWrong() const;

    Library& library;
    // The nodes to which this file gave an id.
    std::map<std::string, Node*, std::less<>> nodes;

private:
    std::string _path;
    std::string _text;
    pugi::xml_document _document;
    std::string _errors;
};

}  // namespace engine
