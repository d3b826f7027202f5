/*
 * A Template is a shared handle on a TemplateFile, which reads its tree at the first call of Model
 * and keeps it for later copies. An empty handle has an empty name and throws when its model is
 * needed.
 */
#include "engine/scene/Template.h"

#include "engine/scene/Library.h"
#include "engine/scene/TemplateFile.h"
#include "engine/scene/TemplateReader.h"
#include "engine/scene/TreeCopy.h"

namespace engine {

TemplateFile::~TemplateFile() {
    TemplateReader::Delete(model);
}

const Node& TemplateFile::Model() {
    if (model) return *model;
    // Reached when a view uses itself, directly or through others, while its model is still null.
    if (isBeingRead) throw TemplateError("the view '" + name + "' contains itself");
    struct Reading {
        bool& flag;
        explicit Reading(bool& isBeingRead) : flag(isBeingRead) { flag = true; }
        ~Reading() { flag = false; }
    };
    // Resets the flag even if Read throws, so a later call tries again.
    const Reading reading(isBeingRead);
    model = TemplateReader(library, path).Read();
    return *model;
}

const std::string& Template::Name() const {
    static const std::string none;
    return _file ? _file->name : none;
}

const Node& Template::Model() const {
    if (!_file) throw TemplateError("no view was given");
    return _file->Model();
}

Node& Template::Create(Container& container, Node* parent) const {
    return TreeCopy::MakeAlive(Model(), container, parent);
}

void Template::ThrowWrongRoot(std::string_view className) const {
    throw TemplateError("the root of the view '" + Name() + "' is no " + std::string(className));
}

}  // namespace engine
