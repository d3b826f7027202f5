/*
 * Offers a tester deliberate errors, crashes and a freeze. Each failure row ties a drop-down to a
 * field of the section, and its button passes the value chosen at that moment to a plain function.
 * Errors go through a wrapper that reports them and then throws them on, whereas crashes go
 * straight to the crash call.
 */
#include "tools/debug/sections/CrashlyticsTestCheats.h"

#include <fmt/format.h>
#include <stdexcept>

#include "engine/base/EnumExtensions.h"
#include "sdk/firebase/CrashReporter.h"

namespace cheats {

namespace {

// The frame only logs an error that nobody catches, so the reporter is told on the way there.
void RaiseAndReport(TestExceptionType exceptionType) {
    try {
        // This call never returns normally, so the catch block below always runs.
        CrashlyticsTest::Exception(exceptionType);
    } catch (const std::exception& error) {
        sdk::ReportNonFatal(error.what());
        // A bare throw passes on the original object with its own type, not a copy cut down to
        // std::exception.
        throw;
    }
}

}  // namespace

void CrashlyticsTest::Exception(TestExceptionType exceptionType) {
    switch (exceptionType) {
        case TestExceptionType::NullReference:
            throw std::logic_error("Null Reference Exception test");
        case TestExceptionType::DivideByZero:
            throw std::domain_error("Divide by Zero Exception test");
        default:
            // ArgumentOutOfRange has no case of its own and lands here, giving the text
            // "exceptionType: 2".
            throw std::out_of_range(fmt::format("exceptionType: {}", static_cast<int>(exceptionType)));
    }
}

void CrashlyticsTest::Crash(TestCrashType crashType) {
    if (crashType == TestCrashType::EnvironmentFailFast) sdk::FailFast("Crash test");
    // The two enums are matched by name and not by number, so a crash type added here needs a
    // namesake in sdk::ForcedCrash.
    const std::string& name = engine::EnumExtensions<TestCrashType>::ToString(crashType);
    sdk::ForceCrash(engine::EnumExtensions<sdk::ForcedCrash>::GetEnumType(name));
}

void CrashlyticsTest::Anr(engine::TimeSpan duration) {
    // Ticks become milliseconds: the 15 seconds of the button below arrive as 15000.
    sdk::StandStill(duration.Ticks() / engine::TimeSpan::TicksPerMillisecond);
}

void CrashlyticsTestCheats::Build(ICheatsGroupBuilder& builder) {
    const GroupScope group = Group(builder, "Крэшлитика");
    AddFailureRow(builder, "Ошибка", _exceptionType, RaiseAndReport);
    AddFailureRow(builder, "Крэш", _crashType, CrashlyticsTest::Crash);
    const GroupScope row = Row(builder);
    AddButton(builder, "ANR", "Тестовый ANR",
              [] { CrashlyticsTest::Anr(engine::TimeSpan::FromSeconds(15)); });
}

template <class Kind>
void CrashlyticsTestCheats::AddFailureRow(ICheatsGroupBuilder& builder, std::string_view text, Kind& chosen,
                                          void (*fail)(Kind)) {
    const GroupScope row = Row(builder);
    // The index is cast straight to the enum, so its values must count up from 0 without gaps, in
    // the order of the list.
    AddDropdown(builder, engine::EnumExtensions<Kind>::ValuesArray(), static_cast<int>(chosen), "",
                [&chosen](int index) { chosen = static_cast<Kind>(index); });
    AddButton(builder, text, "", [&chosen, fail] { fail(chosen); });
}

}  // namespace cheats
