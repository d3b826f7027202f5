#pragma once

#include "sdk/firebase/Crashlytics.h"
#include "sdk/simulation/Simulation.h"

namespace sdk {

// Writes a report into `logs/crashes` when an uncaught error or a fatal signal ends the game. There is one at
// a time, and it works from its construction on.
class CrashReporter final : public ICrashlytics {
public:
    CrashReporter(Simulation& simulation, const engine::RunFolder& folder);
    ~CrashReporter() override;
    CrashReporter(const CrashReporter&) = delete;
    CrashReporter& operator=(const CrashReporter&) = delete;

    void SetUserId(const std::string& id) override;

private:
    Simulation& _simulation;
};

// Writes a report of its own about a failure that the game survives.
void ReportNonFatal(const std::string& what);

// The ways in which a tester can end the game to see a report.
enum class ForcedCrash { AccessViolation, FatalError, Abort, PureVirtualFunction, RuntimeAbort };
[[noreturn]] void ForceCrash(ForcedCrash kind);
// Ends the process at once, with this message in the log and in the report.
[[noreturn]] void FailFast(const std::string& message);
// Keeps the main thread from answering. The report is written first, since a phone may end the game
// meanwhile.
void StandStill(std::int64_t milliseconds);

}  // namespace sdk
