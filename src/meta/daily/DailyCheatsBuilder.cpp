/*
 * Builds the cheat group that completes a month of daily levels. The button reads the year and
 * month fields and hands them to CompleteMonth, which may first move the stored first session
 * back. It then goes through the days of that month, setting each one in DailyInfo and having the
 * manager update its level.
 */
#include "meta/daily/DailyCheatsBuilder.h"

#include <algorithm>

#include "data/levels/IDailyManager.h"
#include "data/statistics/StatisticsStorage.h"
#include "engine/base/Numbers.h"
#include "engine/ui/controls/TextInput.h"
#include "meta/daily/DailyInfo.h"
#include "ui/kit/inputs/InputField.h"

namespace daily {

using namespace engine;

DailyCheatsBuilder::DailyCheatsBuilder(data::IDatabase& database, data::IDailyManager& manager)
    : _statistics(database.Get<statistics::StatisticsStorage>()), _manager(manager) {}

void DailyCheatsBuilder::Build(cheats::ICheatsGroupBuilder& builder) {
    const cheats::GroupScope group = Group(builder, "Судоку дня");
    const DateTime first = _statistics.FirstSession;
    TextInput* yearField = nullptr;
    TextInput* monthField = nullptr;
    {
        const cheats::GroupScope row = Row(builder);
        yearField =
            &AddInputField(builder, "Год", std::to_string(first.Year()), ContentType::Integer).Input();
        monthField =
            &AddInputField(builder, "Месяц", std::to_string(first.Month()), ContentType::Integer).Input();
    }
    // The handler keeps plain pointers to both inputs, so they must live as long as the button can
    // be pressed. If either text is not a whole number, the press does nothing.
    AddButton(builder, "Применить", "Завершить месяц", [this, yearField, monthField] {
        const std::optional<int> year = ParseInt(yearField->Text());
        const std::optional<int> month = ParseInt(monthField->Text());
        if (year && month) CompleteMonth(*year, *month);
    });
}

// A year or month out of range is not an error: the month of the first session is completed
// instead.
void DailyCheatsBuilder::CompleteMonth(int year, int month) {
    DateTime date = _statistics.FirstSession;
    if (year >= 1 && year <= 9999 && month >= 1 && month <= 12) {
        // The day is cut to the length of the month, as not every month has it: a first session on
        // the 31st with February 2023 gives the 28th.
        date = DateTime(year, month, std::min(date.Day(), DateTime::DaysInMonth(year, month)));
        // The calendar begins with the first session, so that date is moved back to the month.
        if (date < _statistics.FirstSession) _statistics.FirstSession.SetValue(date);
    }
    const data::InfoMonth info = _manager.GetInfoMonth(date);
    for (std::int64_t day = info.StartDay; day <= info.LastAvailableDay(); ++day) {
        // The last available day is cleared even if it was won before, so that it remains to be
        // played.
        _manager.DailyInfo().SetCompleted(day, day != info.LastAvailableDay());
        _manager.UpdateLevelForDay(nullptr, day);
    }
}

}  // namespace daily
