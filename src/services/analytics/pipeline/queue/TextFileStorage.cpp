/*
 * Keeps lines in a file that is rewritten as a whole for an edit: Change reads it, splits it into
 * views, lets the caller's function alter the list, writes the result to the temporary path and
 * swaps it in. Reads and changes hold the same mutex, so a reader does not meet a swap halfway.
 * Failed reads are logged and thrown on, so that the caller can turn to the backup, whereas failed
 * changes are logged and reported by the return value, if there is one.
 */
#include "services/analytics/pipeline/queue/TextFileStorage.h"

#include <algorithm>
#include <cerrno>
#include <filesystem>
#include <limits>
#include <ranges>

#include "engine/base/Log.h"
#include "engine/data/Files.h"
#include "services/analytics/pipeline/IInternalLogger.h"

namespace bi {

using namespace engine;

namespace {

constexpr std::int64_t NoBudget = std::numeric_limits<std::int64_t>::max();

// A last line without its line feed counts, too.
std::vector<std::string_view> LinesOf(std::string_view content) {
    // The views point into the content, which must outlive them.
    std::vector<std::string_view> lines;
    while (!content.empty()) {
        lines.push_back(content.substr(0, content.find('\n')));
        // The last line may have no line feed to skip, so the step is cut to what is left: "a\nb"
        // gives "a" and "b".
        content.remove_prefix(std::min(lines.back().size() + 1, content.size()));
    }
    return lines;
}

}  // namespace

Lines TextFileStorage::StreamReadLines(int readFromLine, std::int64_t budget) {
    return Read(_paths.file, readFromLine, budget);
}

std::vector<std::string> TextFileStorage::StreamReadAllLines() {
    return Read(_paths.file, 0, NoBudget).lines;
}

Lines TextFileStorage::StreamReadLinesBackup(int readFromLine, std::int64_t budget) {
    return Read(_paths.backup, readFromLine, budget);
}

std::vector<std::string> TextFileStorage::StreamReadAllLinesBackup() {
    return Read(_paths.backup, 0, NoBudget).lines;
}

Lines TextFileStorage::Read(const std::string& path, int readFromLine, std::int64_t budget) {
    const std::lock_guard lock(_guard);
    std::optional<std::string> content;
    try {
        content = ReadFile(path);
    } catch (const FileError& error) {
        _logger.LogException(error);
        throw;
    }
    // A missing file is an error here, not an empty list, so that callers try the backup.
    if (!content) throw FileError(path, ENOENT);

    const std::vector<std::string_view> all = LinesOf(*content);
    auto next = all.begin() + std::clamp<std::ptrdiff_t>(readFromLine, 0, std::ssize(all));
    std::vector<std::string> lines;
    // The size is tested before a line is added. With a budget of 10 and lines of 8 bytes, two are
    // read; even a negative budget lets one through.
    for (std::int64_t size = 0; next != all.end() && (lines.empty() || size <= budget); ++next) {
        size += GetSizeInBytes(lines.emplace_back(*next));
    }
    return {std::move(lines), next == all.end()};
}

// The line must not contain a line feed, or the next read would split it in two.
bool TextFileStorage::StreamAddLineAndSave(const std::string& line) {
    return Change([&](auto& lines) { lines.push_back(line); });
}

Deletion TextFileStorage::StreamDeleteLines(int linesCount) {
    bool isFileEmpty = false;
    const bool isChanged = Change([&](auto& lines) {
        lines.erase(lines.begin(),
                    lines.begin() + std::clamp<std::ptrdiff_t>(linesCount, 0, std::ssize(lines)));
        isFileEmpty = lines.empty();
    });
    // The edit may have emptied the list although the disk then refused the change, so failure is
    // checked first.
    if (!isChanged) return Deletion::Failed;
    return isFileEmpty ? Deletion::Emptied : Deletion::Done;
}

void TextFileStorage::StreamDeleteLine(const std::string& line) {
    Change([&](auto& lines) { std::erase(lines, line); });
}

bool TextFileStorage::Change(const std::function<void(std::vector<std::string_view>& lines)>& edit) {
    const std::lock_guard lock(_guard);
    try {
        // A missing file counts as empty, which lets an added line create it anew.
        const std::string before = ReadFile(_paths.file).value_or("");
        std::vector<std::string_view> lines = LinesOf(before);
        edit(lines);
        std::string after;
        for (const std::string_view line : lines) after.append(line) += '\n';
        DeleteFile(_paths.backup);
        // A run that was killed may have left a temporary copy, and AppendFile would add to it.
        // The main file stays untouched until the swap.
        DeleteFile(_paths.temp);
        AppendFile(_paths.temp, after);
        ReplaceFile(_paths.temp, _paths.file, _paths.backup);
        return true;
    } catch (const FileError& error) {
        _logger.LogException(error);
        return false;
    }
}

void TextFileStorage::StreamDeleteAllLines() {
    const std::lock_guard lock(_guard);
    try {
        DeleteFile(_paths.file);
        AppendFile(_paths.file, "");
    } catch (const FileError& error) {
        _logger.LogException(error);
    }
}

void TextFileStorage::TryCreateFiles() {
    const std::lock_guard lock(_guard);
    if (FileExists(_paths.file)) return;
    try {
        AppendFile(_paths.file, "");
        AppendFile(_paths.temp, "");
    } catch (const FileError& error) {
        LogException(error, "a file of lines cannot be made");
    }
}

std::optional<std::int64_t> TextFileStorage::Length() const {
    std::error_code error;
    const std::uintmax_t length = std::filesystem::file_size(_paths.file, error);
    return error ? std::nullopt : std::optional(static_cast<std::int64_t>(length));
}

}  // namespace bi
