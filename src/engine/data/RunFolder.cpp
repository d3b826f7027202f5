#include "engine/data/RunFolder.h"

#include <cstdlib>
#include <filesystem>

#include "engine/base/Log.h"
#include "engine/data/Files.h"

namespace engine {

RunFolder::RunFolder(std::string root) : _root(std::filesystem::absolute(root).lexically_normal().string()) {
    if (_root.size() > 1 && _root.back() == '/') _root.pop_back();
    try {
        for (const std::string& folder : {Logs(), Data(), Services(), Gallery(), Shared()})
            CreateFolder(folder);
    } catch (const FileError& error) {
        LogException(error, "the game runs without keeping anything there");
    }
}

void RunFolder::EmptyData() const {
    DeleteFolder(Data());
    CreateFolder(Data());
}

std::string RunFolder::UsersOwn() {
    const auto variable = [](const char* name) -> std::string {
        const char* value = std::getenv(name);
        return value ? value : "";
    };
    // The desktop's convention: a relative value does not count.
    if (const std::string home = variable("XDG_DATA_HOME"); home.starts_with('/')) return home + "/sudoku";
    return JoinPath({variable("HOME"), ".local/share/sudoku"});
}

}  // namespace engine
