#pragma once

#include <map>
#include <stdexcept>
#include <string>
#include <string_view>
#include <vector>

#include "engine/scene/Template.h"

namespace engine {

// Thrown for a faulty view or asset. The message has a line with file and line number for each error.
class TemplateError : public std::runtime_error {
public:
    using std::runtime_error::runtime_error;
};

// The views and configuration assets of the game. Each file is read at its first use and then kept.
class Library {
public:
    explicit Library(std::string folder = "assets");
    ~Library();
    Library(const Library&) = delete;
    Library& operator=(const Library&) = delete;

    // Returns the view in `views/NAME.xml`. Throws when there is none.
    Template GetTemplate(std::string_view name);

    // Returns the object in `PATH.xml`, for example "settings/TimeConfig". All who ask for it share it.
    template <class T>
    T& GetAsset(std::string_view path) {
        return dynamic_cast<T&>(FindAsset(path));
    }
    Owner& FindAsset(std::string_view path);

    // Reads everything and returns all that is wrong.
    std::vector<std::string> CheckAll();

private:
    friend struct TemplateFile;

    std::string _folder;
    std::map<std::string, std::shared_ptr<TemplateFile>, std::less<>> _templates;
    std::map<std::string, std::shared_ptr<Owner>, std::less<>> _assets;
};

}  // namespace engine
