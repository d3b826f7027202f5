#pragma once

#include <exception>
#include <string>
#include <string_view>
#include <vector>

namespace engine {

enum class LogKind { Info, Warning, Error, Exception };

struct LogLine {
    LogKind kind;
    std::string text;
};

// Lines go to the error stream and, once a file is set, to that file. Any thread may write.
void LogInfo(std::string_view text);
void LogWarning(std::string_view text);
void LogError(std::string_view text);
// Writes type, message and inner errors. `where` says what went on without its result.
void LogException(const std::exception& error, std::string_view where = {});
void LogException(const std::exception_ptr& error, std::string_view where = {});

void SetLogFile(const std::string& path);

// Keeps the lines written while it lives, so that a test can read them. Captures nest: each sees all lines.
class LogCapture {
public:
    LogCapture();
    ~LogCapture();
    LogCapture(const LogCapture&) = delete;
    LogCapture& operator=(const LogCapture&) = delete;

    std::vector<LogLine> Lines() const;
    bool Has(std::string_view part) const;
    int Count(LogKind kind) const;

private:
    friend struct LogState;
    std::vector<LogLine> _lines;
};

}  // namespace engine
