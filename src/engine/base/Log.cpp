/*
 * Sends each log line to the error stream, the log file and the living captures. The public
 * functions turn their input into a text and pass it to the one `LogState`, whose mutex guards the
 * file, the backlog and the list of captures. Captures enter and leave that list in their
 * constructor and destructor, and their lines are read under the same mutex.
 */
#include "engine/base/Log.h"

#include <algorithm>
#include <cstdio>
#include <cstdlib>
#include <fcntl.h>
#include <fmt/format.h>
#include <mutex>
#include <unistd.h>

#include "engine/base/ErrorText.h"

namespace engine {

struct LogState {
    std::mutex guard;
    int file = -1;
    std::string unwritten;  // waits for room on the disk
    std::vector<LogCapture*> captures;

    static LogState& Get() {
        static LogState state;
        return state;
    }

    void Write(LogKind kind, std::string text) {
        // Indexed by `LogKind`, so the order must match that enum.
        static constexpr const char* Names[] = {"info", "warning", "error", "exception"};
        const std::lock_guard lock(guard);
        const std::string line = fmt::format("{}: {}\n", Names[static_cast<int>(kind)], text);
        // While a capture lives, lines stay off the error stream; the file still gets them.
        if (captures.empty()) std::fwrite(line.data(), 1, line.size(), stderr);
        if (file >= 0) WriteToFile(line);
        for (LogCapture* capture : captures) capture->_lines.push_back({kind, text});
    }

    // The first lines are the ones worth keeping, since they tell that the disk is full.
    void WriteToFile(const std::string& line) {
        static constexpr std::size_t MostUnwritten = 100'000;
        // The limit is checked before adding, so a line is kept or dropped whole and the backlog
        // can exceed the limit by one line.
        if (unwritten.size() < MostUnwritten) unwritten += line;
        const ssize_t count = write(file, unwritten.data(), unwritten.size());
        // A short write leaves the rest for the next line's attempt; a failed one returns -1 and
        // leaves everything.
        if (count > 0) unwritten.erase(0, static_cast<std::size_t>(count));
    }
};

void LogInfo(std::string_view text) {
    LogState::Get().Write(LogKind::Info, std::string(text));
}
void LogWarning(std::string_view text) {
    LogState::Get().Write(LogKind::Warning, std::string(text));
}
void LogError(std::string_view text) {
    LogState::Get().Write(LogKind::Error, std::string(text));
}

void LogException(const std::exception& error, std::string_view where) {
    const std::string text = DescriptionOf(error);
    LogState::Get().Write(LogKind::Exception, where.empty() ? text : fmt::format("{} ({})", text, where));
}

void LogException(const std::exception_ptr& error, std::string_view where) {
    try {
        // Rethrowing is the way to learn the type behind the pointer, which must not be null.
        std::rethrow_exception(error);
    } catch (const std::exception& known) {
        LogException(known, where);
    } catch (...) {
        LogState::Get().Write(LogKind::Exception, fmt::format("unknown error ({})", where));
    }
}

void SetLogFile(const std::string& path) {
    LogState& state = LogState::Get();
    const std::lock_guard lock(state.guard);
    if (state.file >= 0) close(state.file);
    // -1 means no file, and a failed `open` returns it too, so file output is then simply off. The
    // backlog of the previous file is dropped, not carried over.
    state.file = path.empty() ? -1 : open(path.c_str(), O_WRONLY | O_CREAT | O_APPEND | O_CLOEXEC, 0644);
    state.unwritten.clear();
}

LogCapture::LogCapture() {
    LogState& state = LogState::Get();
    const std::lock_guard lock(state.guard);
    state.captures.push_back(this);
}

LogCapture::~LogCapture() {
    LogState& state = LogState::Get();
    const std::lock_guard lock(state.guard);
    std::erase(state.captures, this);
}

std::vector<LogLine> LogCapture::Lines() const {
    const std::lock_guard lock(LogState::Get().guard);
    // Returns a copy made under the lock, so `Has` and `Count` can search it while other threads
    // go on logging.
    return _lines;
}

bool LogCapture::Has(std::string_view part) const {
    return std::ranges::any_of(Lines(), [&](const LogLine& line) { return line.text.contains(part); });
}

int LogCapture::Count(LogKind kind) const {
    return static_cast<int>(std::ranges::count(Lines(), kind, &LogLine::kind));
}

}  // namespace engine
