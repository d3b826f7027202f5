/*
 * Writes a text file when the process dies of a signal or an uncaught error. The constructor
 * prepares the path, and the handlers append the cause, the user id and the stack to that file
 * with plain system calls. Both handlers share one static record, whose flag lets only the first
 * cause through. Non-fatal reports go to numbered files beside it and leave that flag alone.
 */
#include "sdk/firebase/CrashReporter.h"

#include <array>
#include <chrono>
#include <csignal>
#include <cstdlib>
#include <cstring>
#include <exception>
#include <execinfo.h>
#include <fcntl.h>
#include <fmt/format.h>
#include <sys/stat.h>
#include <thread>
#include <unistd.h>

#include "engine/base/DateTime.h"

namespace sdk {

using namespace engine;

namespace {

// A signal handler may neither allocate nor lock, so all it needs lies ready here.
struct Report {
    std::array<char, 4096> path{};
    std::array<char, 256> userId{};
    bool isWritten = false;
    int nonFatalCount = 0;

    // The constructor calls this before it installs a handler, so the static is already
    // initialised when a signal arrives.
    static Report& Get() {
        static Report report;
        return report;
    }

    template <std::size_t Size>
    static void Set(std::array<char, Size>& target, const std::string& text) {
        // Leaves room for the closing zero: of a user id of 300 bytes, 255 are kept.
        const std::size_t length = std::min(text.size(), Size - 1);
        std::memcpy(target.data(), text.data(), length);
        target[length] = '\0';
    }

    void Write(const char* what) {
        // The path is empty before a reporter is constructed and after it is destroyed; then there
        // is nowhere to write.
        if (isWritten || path[0] == '\0') return;
        // Set before the writing, so that a failure inside WriteTo cannot start a second report.
        isWritten = true;
        WriteTo(path.data(), what);
    }

    void WriteTo(const char* target, const char* what) const {
        const int file = open(target, O_WRONLY | O_CREAT | O_APPEND, 0644);
        if (file < 0) return;
        for (const char* part : {what, "\nuser: ", userId.data(), "\n"}) {
            [[maybe_unused]] const ssize_t written = write(file, part, std::strlen(part));
        }
        std::array<void*, 64> frames{};
        // Writes straight to the descriptor, whereas backtrace_symbols would allocate its result.
        backtrace_symbols_fd(frames.data(), backtrace(frames.data(), static_cast<int>(frames.size())), file);
        close(file);
    }
};

void OnSignal(int signal) {
    Report::Get().Write(signal == SIGABRT   ? "abort"
                        : signal == SIGSEGV ? "access violation"
                                            : "fatal signal");
    // With the default action restored, the raised signal ends the process instead of coming back
    // here.
    std::signal(signal, SIG_DFL);
    std::raise(signal);
}

[[noreturn]] void OnUncaughtError() {
    try {
        // Rethrown only to get at its message; without a current exception the report says
        // "terminated".
        if (const auto error = std::current_exception()) std::rethrow_exception(error);
        Report::Get().Write("terminated");
    } catch (const std::exception& error) {
        Report::Get().Write(error.what());
    } catch (...) {
        Report::Get().Write("unknown error");
    }
    // This raises SIGABRT, but OnSignal finds isWritten set and adds no second cause.
    std::abort();
}

// Under the sanitizers the other signals are left to them, since they know more about the fault.
#ifdef SANITIZED
constexpr std::array Signals = {SIGABRT};
#else
constexpr std::array Signals = {SIGABRT, SIGSEGV, SIGBUS, SIGFPE, SIGILL};
#endif

// While this constructor runs, the derived part does not exist yet, so Run has no body to call and
// the runtime ends the program. The detour through Call keeps the pure call out of the constructor
// itself.
struct Unfinished {
    Unfinished() { Call(); }
    virtual ~Unfinished() = default;
    void Call() { Run(); }
    virtual void Run() = 0;
};
struct Finished : Unfinished {
    void Run() override {}
};

}  // namespace

CrashReporter::CrashReporter(Simulation& simulation, const RunFolder& folder) : _simulation(simulation) {
    const std::string crashes = folder.Logs() + "/crashes";
    mkdir(crashes.c_str(), 0755);  // if this fails, the game runs without reports
    // The name is formatted here because a handler may not allocate; it therefore bears the time
    // of the start, not of the crash.
    Report::Set(Report::Get().path,
                fmt::format("{}/{}.txt", crashes, DateTime::Now().ToText("yyyy-MM-dd_HH-mm-ss")));
    std::array<void*, 1> frame{};
    backtrace(frame.data(), 1);  // the first call allocates
    std::set_terminate(OnUncaughtError);
    for (const int signal : Signals) std::signal(signal, OnSignal);
}

CrashReporter::~CrashReporter() {
    std::set_terminate(nullptr);
    for (const int signal : Signals) std::signal(signal, SIG_DFL);
    // Cleared last, when the handlers no longer use it.
    Report::Get() = {};
}

void CrashReporter::SetUserId(const std::string& id) {
    _simulation.Record("crashlytics.setUserId", Json::Object{{"id", id}});
    Report::Set(Report::Get().userId, id);
}

void ReportNonFatal(const std::string& what) {
    Report& report = Report::Get();
    std::string path = report.path.data();
    if (path.empty()) return;
    // Puts a running number before the extension: "x.txt" leads to "x_1.txt", then "x_2.txt".
    path.insert(path.rfind('.'), fmt::format("_{}", ++report.nonFatalCount));
    report.WriteTo(path.c_str(), what.c_str());
}

void ForceCrash(ForcedCrash kind) {
    switch (kind) {
        case ForcedCrash::AccessViolation:
            std::signal(SIGSEGV, OnSignal);  // this crash is deliberate, so a sanitizer must not report it
            std::raise(SIGSEGV);
            break;
        case ForcedCrash::FatalError:
            std::terminate();
        case ForcedCrash::PureVirtualFunction:
            Finished();
            break;
        case ForcedCrash::Abort:
        case ForcedCrash::RuntimeAbort:
            break;
    }
    std::abort();
}

void FailFast(const std::string& message) {
    std::fprintf(stderr, "%s\n", message.c_str());
    Report::Get().Write(message.c_str());
    // Skips destructors and exit handlers and raises no signal, so the report has to be written
    // before.
    std::_Exit(1);
}

void StandStill(std::int64_t milliseconds) {
    ReportNonFatal(fmt::format("not responding for {} ms", milliseconds));
    std::this_thread::sleep_for(std::chrono::milliseconds(milliseconds));
}

}  // namespace sdk
