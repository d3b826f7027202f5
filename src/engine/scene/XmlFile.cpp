/*
 * Loads an XML file and collects the errors found while it is read. A file that is missing or
 * malformed throws from the constructor, while complaints pile up until `ThrowIfWrong` throws them
 * together. Whoever reads the file must therefore call that method at the end.
 */
#include "engine/scene/XmlFile.h"

#include <algorithm>

#include "engine/data/Files.h"
#include "engine/scene/Library.h"

namespace engine {

XmlFile::XmlFile(Library& library, std::string path) : library(library), _path(std::move(path)) {
    std::optional<std::string> text = ReadText(_path);
    if (!text) throw TemplateError("there is no file " + _path);
    // The text is kept beside the parsed document because line numbers are counted in it, here and
    // in `Complain`.
    _text = std::move(*text);
    const pugi::xml_parse_result result = _document.load_buffer(_text.data(), _text.size());
    if (result) return;
    const auto line = std::count(_text.begin(), _text.begin() + result.offset, '\n') + 1;
    throw TemplateError(_path + ":" + std::to_string(line) + ": " + result.description());
}

Written XmlFile::Root() {
    return {*this, _document.document_element().internal_object()};
}

void XmlFile::Complain(pugi::xml_node element, std::string_view what) {
    const auto line = std::count(_text.begin(), _text.begin() + element.offset_debug(), '\n') + 1;
    _errors.append(_errors.empty() ? "" : "\n").append(_path).append(":");
    _errors.append(std::to_string(line)).append(": ").append(what);
}

void XmlFile::ThrowIfWrong() const {
    if (!_errors.empty()) throw TemplateError(_errors);
}

}  // namespace engine
