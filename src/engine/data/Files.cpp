/*
 * Reads, writes, replaces and lists files through POSIX calls and std::filesystem, and reports
 * failures as FileError. WriteFile fills a temporary file beside the target, flushes it and
 * renames it over the target, so a reader finds either the old content or the new. Writing,
 * copying, replacing and creating folders first take a WritePermit and return without an error if
 * it tests false; deleting takes none. Temporary names share one ending, by which
 * DeleteUnfinishedFiles finds what an interrupted run left behind.
 */
#include "engine/data/Files.h"

#include <algorithm>
#include <atomic>
#include <cerrno>
#include <cstring>
#include <fcntl.h>
#include <filesystem>
#include <ranges>
#include <sys/stat.h>
#include <unistd.h>

#include "engine/async/Background.h"
#include "engine/data/SealedFolders.h"

namespace engine {

namespace fs = std::filesystem;

namespace {

// Owns a file descriptor and closes it on every way out. It keeps a reference to the path, so the
// caller's string must outlive it.
class OpenFile {
public:
    // A failed open does not throw, so that ReadFile can tell a missing file from other errors.
    // The mode 0644 matters only with O_CREAT.
    OpenFile(const std::string& path, int flags)
        : _path(path), _file(open(path.c_str(), flags | O_CLOEXEC, 0644)) {}
    ~OpenFile() {
        if (IsOpen()) close(_file);
    }
    OpenFile(const OpenFile&) = delete;
    OpenFile& operator=(const OpenFile&) = delete;

    bool IsOpen() const { return _file >= 0; }
    // Call this before anything else can change errno, which still holds the reason from open.
    void MustBeOpen() const {
        if (!IsOpen()) throw FileError(_path, errno);
    }

    // The reported size is only a first guess, since the file may grow meanwhile. For 10 bytes the
    // buffer has 11: the first read can bring 10, and the next has room for one byte and returns
    // 0, the end. If the buffer does fill up, it doubles. The spare byte also keeps a reported
    // size of 0 from asking for zero bytes, which would look like the end.
    std::string ReadAll() const {
        struct stat facts{};
        if (fstat(_file, &facts) != 0) throw FileError(_path, errno);
        // One spare byte lets the read find the end of the file without growing the buffer.
        std::string content(static_cast<std::size_t>(facts.st_size) + 1, '\0');
        std::size_t length = 0;
        while (true) {
            const ssize_t count = read(_file, content.data() + length, content.size() - length);
            if (count < 0 && errno == EINTR) continue;
            if (count < 0) throw FileError(_path, errno);
            if (count == 0) break;
            length += static_cast<std::size_t>(count);
            if (length == content.size()) content.resize(2 * length);
        }
        content.resize(length);
        return content;
    }

    // A single write may take just a part of the content, so the loop goes on with the rest. EINTR
    // means that a signal came before anything was written.
    void Write(std::string_view content) const {
        while (!content.empty()) {
            const ssize_t count = write(_file, content.data(), content.size());
            if (count < 0 && errno == EINTR) continue;
            if (count < 0) throw FileError(_path, errno);
            content.remove_prefix(static_cast<std::size_t>(count));
        }
    }

    void Flush() const {
        if (fdatasync(_file) != 0) throw FileError(_path, errno);
    }

private:
    const std::string& _path;
    int _file;
};

void Check(const std::string& path, const std::error_code& error) {
    if (error) throw FileError(path, error.value());
}

// The leading dot makes this the whole extension of a temporary name, which DeleteUnfinishedFiles
// compares.
constexpr const char* Unfinished = ".unfinished";

// Gives names such as "save.json.4711-1.unfinished". The process id keeps two processes apart, the
// counter two threads. The name stays in the same folder because rename cannot cross file systems.
std::string NameBeside(const std::string& path) {
    // Two threads may write the same file at once.
    static std::atomic<unsigned> number = 0;
    return path + "." + std::to_string(getpid()) + "-" + std::to_string(++number) + Unfinished;
}

void Move(const std::string& from, const std::string& to) {
    if (rename(from.c_str(), to.c_str()) != 0) throw FileError(to, errno);
}

template <class Accept>
std::vector<std::string> List(const std::string& folder, const Accept& accept) {
    std::vector<std::string> names;
    std::error_code error;
    fs::directory_iterator entries(folder, error);
    // A folder that does not exist counts as empty; other errors throw.
    if (error == std::errc::no_such_file_or_directory) return names;
    Check(folder, error);
    for (; entries != fs::directory_iterator(); entries.increment(error)) {
        if (accept(*entries)) names.push_back(entries->path().filename().string());
    }
    // A failed increment turns the iterator into the end one, so the loop just stops and the error
    // shows up here.
    Check(folder, error);
    // The file system gives entries in no fixed order.
    std::ranges::sort(names);
    return names;
}

// Drops a UTF-8 byte order mark, so that parsers see the text from its first character. The null
// result for a missing file passes through.
std::optional<std::string> WithoutMark(std::optional<std::string> text) {
    if (text && text->starts_with("\xEF\xBB\xBF")) text->erase(0, 3);
    return text;
}

}  // namespace

FileError::FileError(const std::string& path, int code)
    : std::runtime_error(path + ": " + std::generic_category().message(code)), _code(code) {}

UnsafeNameError::UnsafeNameError(std::string_view name)
    : std::invalid_argument("not a plain file name: \"" + std::string(name) + "\"") {}

// Empty parts are skipped, and an absolute part discards what came before: "a", "", "b" gives
// "a/b", but "a", "/b" gives "/b".
std::string JoinPath(std::initializer_list<std::string_view> parts) {
    std::string path;
    for (const std::string_view part : parts) {
        if (part.empty()) continue;
        if (part.front() == '/') path.clear();
        if (!path.empty() && path.back() != '/') path += '/';
        path += part;
    }
    return path;
}

std::string JoinName(std::string_view folder, std::string_view name) {
    if (name.empty() || name == "." || name == ".." ||
        name.find_first_of(std::string_view("/\\\0", 3)) != std::string_view::npos) {
        throw UnsafeNameError(name);
    }
    return JoinPath({folder, name});
}

// Each piece goes through JoinName, so ".." throws instead of climbing out of the folder. Doubled
// and trailing slashes are harmless: "a//b/" adds "a" and then "b".
std::string JoinInside(std::string_view folder, std::string_view path) {
    if (path.empty() || path.front() == '/') throw UnsafeNameError(path);
    std::string inside(folder);
    for (const auto part : path | std::views::split('/')) {
        const std::string_view name(part);
        if (!name.empty()) inside = JoinName(inside, name);
    }
    return inside;
}

bool FileExists(const std::string& path) {
    std::error_code error;
    return fs::is_regular_file(path, error);
}

bool FolderExists(const std::string& path) {
    std::error_code error;
    return fs::is_directory(path, error);
}

std::int64_t FileLength(const std::string& path) {
    std::error_code error;
    const std::uintmax_t length = fs::file_size(path, error);
    // This must precede the cast, since on failure the length is only an error marker.
    Check(path, error);
    return static_cast<std::int64_t>(length);
}

std::optional<std::string> ReadFile(const std::string& path) {
    const OpenFile file(path, O_RDONLY);
    // ENOTDIR means that a parent in the path is a file, so the wanted file cannot exist either.
    // Other failures, such as denied access, throw.
    if (!file.IsOpen() && (errno == ENOENT || errno == ENOTDIR)) return std::nullopt;
    file.MustBeOpen();
    return file.ReadAll();
}

std::optional<std::string> ReadText(const std::string& path) {
    return WithoutMark(ReadFile(path));
}

void WriteFile(const std::string& path, std::string_view content) {
    const WritePermit permit(path);
    if (!permit) return;
    const std::string part = NameBeside(path);
    try {
        {
            const OpenFile file(part, O_WRONLY | O_CREAT | O_TRUNC);
            file.MustBeOpen();
            file.Write(content);
            file.Flush();
        }
        Move(part, path);
    } catch (const FileError& error) {
        unlink(part.c_str());
        // The error is thrown anew with the target's path, as the caller does not know the
        // temporary name.
        throw FileError(path, error.Code());
    }
}

// Run this while no write is under way in the folder: a writer whose temporary file vanishes fails
// at its rename. Errors while walking end the search quietly.
void DeleteUnfinishedFiles(const std::string& folder) {
    std::error_code error;
    for (fs::recursive_directory_iterator entries(folder, error); entries != fs::end(entries);
         entries.increment(error)) {
        if (entries->path().extension() == Unfinished) unlink(entries->path().c_str());
    }
}

// Content goes straight into the file, without a temporary copy or a flush, so a failure midway
// leaves what was already written.
void AppendFile(const std::string& path, std::string_view content) {
    const WritePermit permit(path);
    if (!permit) return;
    const OpenFile file(path, O_WRONLY | O_CREAT | O_APPEND);
    file.MustBeOpen();
    file.Write(content);
}

void CopyFileOver(const std::string& from, const std::string& to) {
    const WritePermit permit(to);
    if (!permit) return;
    std::error_code error;
    fs::copy_file(from, to, fs::copy_options::overwrite_existing, error);
    Check(from, error);
}

// The backup has to be in place before the last rename, which drops the old content from its name.
// An empty backup path means that none is kept.
void ReplaceFile(const std::string& from, const std::string& path, const std::string& backup) {
    const WritePermit permit(path);
    if (!permit) return;
    if (!backup.empty()) {
        // The backup is made as a hard link, since a move would leave no main file for a moment.
        const std::string link = NameBeside(backup);
        // A hard link cannot replace an existing name, so it gets a temporary one and is then
        // renamed over the old backup. ENOENT is let through, so a first save with no main file
        // yet still succeeds.
        if (::link(path.c_str(), link.c_str()) == 0) {
            Move(link, backup);
            // A rename does nothing if both names already mean the same file, so the link may still be there.
            unlink(link.c_str());
        } else if (errno != ENOENT) {
            throw FileError(backup, errno);
        }
    }
    Move(from, path);
}

// A file that is already gone counts as deleted.
void DeleteFile(const std::string& path) {
    if (unlink(path.c_str()) != 0 && errno != ENOENT && errno != ENOTDIR) throw FileError(path, errno);
}

void CreateFolder(const std::string& path) {
    const WritePermit permit(path);
    if (!permit) return;
    std::error_code error;
    fs::create_directories(path, error);
    Check(path, error);
}

std::vector<std::string> ListFiles(const std::string& folder) {
    return List(folder, [](const fs::directory_entry& entry) {
        std::error_code error;
        return entry.is_regular_file(error);
    });
}

std::vector<std::string> ListFolders(const std::string& folder) {
    return List(folder, [](const fs::directory_entry& entry) {
        std::error_code error;
        return entry.is_directory(error);
    });
}

void DeleteFolder(const std::string& path) {
    std::error_code error;
    fs::remove_all(path, error);
    Check(path, error);
}

// The path is taken by value and moved into the job, which may run after the caller's string is
// gone.
Task<std::optional<std::string>> ReadFileAsync(std::string path) {
    return InBackground([path = std::move(path)] { return ReadFile(path); });
}

Task<> WriteFileAsync(std::string path, std::string content) {
    return InBackground([path = std::move(path), content = std::move(content)] { WriteFile(path, content); });
}

}  // namespace engine
