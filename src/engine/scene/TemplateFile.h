#pragma once

#include <string>

namespace engine {

class Library;
class Node;

// The file behind a template and, once it was read, the model from which views are copied.
struct TemplateFile {
    TemplateFile(Library& library, std::string name, std::string path)
        : library(library), name(std::move(name)), path(std::move(path)) {}
    ~TemplateFile();
    TemplateFile(const TemplateFile&) = delete;
    TemplateFile& operator=(const TemplateFile&) = delete;

    const Node& Model();

    Library& library;
    std::string name;
    std::string path;
    Node* model = nullptr;
    bool isBeingRead = false;
};

}  // namespace engine
