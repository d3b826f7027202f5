#pragma once

#include <cstdint>
#include <optional>
#include <stdexcept>
#include <string>
#include <string_view>
#include <vector>

#include "engine/async/Task.h"

namespace engine {

// Thrown when the file system refuses. The message says which path and why: "/x/prefs.db: No space left on
// device".
class FileError : public std::runtime_error {
public:
    FileError(const std::string& path, int code);
    int Code() const { return _code; }  // an errno value

private:
    int _code;
};

// Thrown for a name from outside that would lead out of its folder.
class UnsafeNameError : public std::invalid_argument {
public:
    explicit UnsafeNameError(std::string_view name);
};

// Joins the parts with "/". Empty parts are skipped, and an absolute one discards all before it.
std::string JoinPath(std::initializer_list<std::string_view> parts);
// Appends a name that comes from outside. Refuses one that is empty, "." or "..", or holds a separator.
std::string JoinName(std::string_view folder, std::string_view name);
// Like `JoinName`, for a path of such names: "icons/star". An absolute path is refused, too.
std::string JoinInside(std::string_view folder, std::string_view path);

bool FileExists(const std::string& path);
bool FolderExists(const std::string& path);
std::int64_t FileLength(const std::string& path);

// Returns nothing if the file does not exist.
std::optional<std::string> ReadFile(const std::string& path);
// Like `ReadFile`, but drops the byte-order mark that some editors put in front.
std::optional<std::string> ReadText(const std::string& path);

// The file is written beside the target and moved there when complete, so a reader finds the old content or
// the new one.
void WriteFile(const std::string& path, std::string_view content);
// Deletes the temporary files that a process killed during `WriteFile` has left anywhere below the folder.
void DeleteUnfinishedFiles(const std::string& folder);
void AppendFile(const std::string& path, std::string_view content);
void CopyFileOver(const std::string& from, const std::string& to);
// Moves a complete file into the place of another, whose content is kept as the backup. There is a file
// under `path` at every moment.
void ReplaceFile(const std::string& from, const std::string& path, const std::string& backup = {});
void DeleteFile(const std::string& path);  // a missing one is no error

// Also creates all missing parent folders.
void CreateFolder(const std::string& path);
// Returns the sorted names in a folder, or an empty list if the folder is missing.
std::vector<std::string> ListFiles(const std::string& folder);
std::vector<std::string> ListFolders(const std::string& folder);
// Deletes the folder with all its content. Links are removed, never followed.
void DeleteFolder(const std::string& path);

// These read and write whole files in the background.
Task<std::optional<std::string>> ReadFileAsync(std::string path);
Task<> WriteFileAsync(std::string path, std::string content);

}  // namespace engine
