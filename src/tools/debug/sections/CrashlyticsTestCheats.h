#pragma once

#include "engine/base/DateTime.h"
#include "ui/cheats/CheatsBuilder.h"

namespace cheats {

enum class TestExceptionType { NullReference, DivideByZero, ArgumentOutOfRange };
enum class TestCrashType {
    AccessViolation,
    FatalError,
    Abort,
    PureVirtualFunction,
    RuntimeAbort,
    EnvironmentFailFast
};

// Makes the game fail on purpose. Nothing is saved before.
class CrashlyticsTest {
public:
    [[noreturn]] static void Exception(TestExceptionType exceptionType);
    [[noreturn]] static void Crash(TestCrashType crashType);
    // Keeps the game from responding.
    static void Anr(engine::TimeSpan duration);
};

// Lets a tester see that each kind of failure leaves a report.
class CrashlyticsTestCheats final : public CheatsBuilder {
public:
    int Order() const override { return std::numeric_limits<int>::max(); }
    std::string Tab() const override { return CheatTabsConstants::Analytics; }
    void Build(ICheatsGroupBuilder& builder) override;

private:
    template <class Kind>
    void AddFailureRow(ICheatsGroupBuilder& builder, std::string_view text, Kind& chosen, void (*fail)(Kind));

    TestExceptionType _exceptionType{};
    TestCrashType _crashType{};
};

}  // namespace cheats
