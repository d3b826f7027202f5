#pragma once

#include <memory>
#include <string>

#include "engine/container/Container.h"
#include "engine/scene/Node.h"

namespace engine {

struct TemplateFile;

// A view of which any number can be made, written in `assets/views/`. Its file is read at the first use.
class Template {
public:
    Template() = default;

    // This is false if no template was given.
    explicit operator bool() const { return _file != nullptr; }
    // Returns the name under which the template is found, such as "rows/Row".
    const std::string& Name() const;

    // Makes the view and injects everything in it before anything of it becomes active. A view with
    // installers gets a scope of its own.
    Node& Create(Container& container, Node* parent = nullptr) const;

    // Returns the tree from which views are copied. Throws when something in the file is wrong.
    const Node& Model() const;

    friend bool operator==(const Template&, const Template&) = default;

protected:
    [[noreturn]] void ThrowWrongRoot(std::string_view className) const;

private:
    friend class Library;
    explicit Template(std::shared_ptr<TemplateFile> file) : _file(std::move(file)) {}

    std::shared_ptr<TemplateFile> _file;
};

// A template whose root has a component of this class.
template <class T>
class TemplateOf : public Template {
public:
    T& Create(Container& container, Node* parent = nullptr) const {
        Node& root = Template::Create(container, parent);
        if (T* component = root.Find<T>()) return *component;
        root.Destroy();
        ThrowWrongRoot(NameOf<T>());
    }
};

}  // namespace engine
