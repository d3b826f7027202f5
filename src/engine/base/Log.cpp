#include "engine/base/Log.h"

#include <algorithm>
#include <cstdio>
#include <cstdlib>
#include <cxxabi.h>
#include <fmt/format.h>
#include <mutex>
#include <typeinfo>

namespace engine {

struct LogState {
    std::mutex guard;
    std::FILE* file = nullptr;
    std::vector<LogCapture*> captures;

    static LogState& Get() {
        static LogState state;
        return state;
    }

    void Write(LogKind kind, std::string text) {
        static constexpr const char* Names[] = {"info", "warning", "error", "exception"};
        const std::lock_guard lock(guard);
        const std::string line = fmt::format("{}: {}\n", Names[static_cast<int>(kind)], text);
        if (captures.empty()) std::fwrite(line.data(), 1, line.size(), stderr);
        if (file) {
            std::fwrite(line.data(), 1, line.size(), file);
            std::fflush(file);
        }
        for (LogCapture* capture : captures) capture->_lines.push_back({kind, text});
    }
};

namespace {

std::string TypeName(const std::exception& error) {
    int status = 0;
    char* name = abi::__cxa_demangle(typeid(error).name(), nullptr, nullptr, &status);
    std::string result = name ? name : typeid(error).name();
    std::free(name);
    return result;
}

std::string Describe(const std::exception& error) {
    std::string text = fmt::format("{}: {}", TypeName(error), error.what());
    try {
        std::rethrow_if_nested(error);
    } catch (const std::exception& inner) {
        text += " <- " + Describe(inner);
    } catch (...) {
        text += " <- unknown error";
    }
    return text;
}

}  // namespace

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
    const std::string text = Describe(error);
    LogState::Get().Write(LogKind::Exception, where.empty() ? text : fmt::format("{} ({})", text, where));
}

void LogException(const std::exception_ptr& error, std::string_view where) {
    try {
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
    if (state.file) std::fclose(state.file);
    state.file = path.empty() ? nullptr : std::fopen(path.c_str(), "a");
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
    return _lines;
}

bool LogCapture::Has(std::string_view part) const {
    return std::ranges::any_of(Lines(), [&](const LogLine& line) { return line.text.contains(part); });
}

int LogCapture::Count(LogKind kind) const {
    return static_cast<int>(std::ranges::count(Lines(), kind, &LogLine::kind));
}

}  // namespace engine
