#include "engine/data/RunFolder.h"

#include <cstdlib>
#include <filesystem>

#include "engine/base/Log.h"
#include "engine/data/Files.h"
#include "engine/data/SealedFolders.h"

namespace engine {

namespace {

// This file marks a data folder that the game itself created. A folder without it may hold somebody's files.
constexpr const char* OwnFolderMark = ".made-by-the-game";

}  // namespace

RunFolder::RunFolder(std::string root) : _root(std::filesystem::absolute(root).lexically_normal().string()) {
    if (_root.size() > 1 && _root.back() == '/') _root.pop_back();
    try {
        for (const std::string& folder : {Logs(), Data(), Services(), Gallery(), Shared()})
            CreateFolder(folder);
        std::error_code error;
        if (!std::filesystem::is_symlink(Data(), error) && std::filesystem::is_empty(Data(), error)) {
            AppendFile(JoinPath({Data(), OwnFolderMark}), "");
        }
    } catch (const FileError& error) {
        LogException(error, "the game runs without keeping anything there");
    }
}

void RunFolder::EmptyData() const {
    namespace fs = std::filesystem;
    SealFolder(Data());
    std::error_code error;
    if (fs::is_symlink(Data(), error) || !FileExists(JoinPath({Data(), OwnFolderMark}))) {
        return LogWarning(Data() + " was not made by the game, so it is not emptied");
    }
    std::vector<fs::path> entries;
    for (fs::directory_iterator entry(Data(), error); entry != fs::end(entry); entry.increment(error)) {
        if (entry->path().filename() != OwnFolderMark) entries.push_back(entry->path());
    }
    // This removes links without following them. What cannot be removed is skipped.
    for (const fs::path& entry : entries) fs::remove_all(entry, error);
}

std::string RunFolder::UsersOwn() {
    const auto variable = [](const char* name) -> std::string {
        const char* value = std::getenv(name);
        return value ? value : "";
    };
    // By the desktop's convention, a relative path in this variable is ignored.
    if (const std::string home = variable("XDG_DATA_HOME"); home.starts_with('/')) return home + "/sudoku";
    return JoinPath({variable("HOME"), ".local/share/sudoku"});
}

}  // namespace engine
