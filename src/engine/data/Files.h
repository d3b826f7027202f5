#pragma once

#include <cstdint>
#include <optional>
#include <stdexcept>
#include <string>
#include <string_view>
#include <vector>

#include "engine/async/Task.h"

namespace engine {

// The file system refused. Says which path and why: "/x/prefs.db: No space left on device".
class FileError : public std::runtime_error {
public:
    FileError(const std::string& path, int code);
    int Code() const { return _code; }  // an errno value

private:
    int _code;
};

// A name from outside that would lead out of its folder.
class UnsafeNameError : public std::invalid_argument {
public:
    explicit UnsafeNameError(std::string_view name);
};

// "/" between the parts; empty ones are skipped, an absolute one discards all before it.
std::string JoinPath(std::initializer_list<std::string_view> parts);
// For names from outside: refuses those that are empty, ".", ".." or hold a separator.
std::string JoinName(std::string_view folder, std::string_view name);
// The same for a path of such names: "icons/star". An absolute one is refused, too.
std::string JoinInside(std::string_view folder, std::string_view path);

bool FileExists(const std::string& path);
bool FolderExists(const std::string& path);
std::int64_t FileLength(const std::string& path);

// None when there is no such file.
std::optional<std::string> ReadFile(const std::string& path);
// The same without the byte-order mark that some editors put in front.
std::optional<std::string> ReadText(const std::string& path);

// Written beside the target and moved there when complete, so a reader finds the old content or the new one.
void WriteFile(const std::string& path, std::string_view content);
// What a process that was killed in the middle of that has left anywhere below the folder.
void DeleteUnfinishedFiles(const std::string& folder);
void AppendFile(const std::string& path, std::string_view content);
void CopyFileOver(const std::string& from, const std::string& to);
// Moves a complete file into the place of another, whose content is kept as the backup. There is a file
// under `path` at every moment.
void ReplaceFile(const std::string& from, const std::string& path, const std::string& backup = {});
void DeleteFile(const std::string& path);  // a missing one is no error

// With all missing parents.
void CreateFolder(const std::string& path);
// The names in a folder, sorted; none when the folder is missing.
std::vector<std::string> ListFiles(const std::string& folder);
std::vector<std::string> ListFolders(const std::string& folder);
// Deletes all below, too. Links are removed, never followed.
void DeleteFolder(const std::string& path);

// Whole files, read and written in the background.
Task<std::optional<std::string>> ReadFileAsync(std::string path);
Task<std::optional<std::string>> ReadTextAsync(std::string path);
Task<> WriteFileAsync(std::string path, std::string content);

}  // namespace engine
