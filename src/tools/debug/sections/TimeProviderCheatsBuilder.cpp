/*
 * Edits the start time of the adjustable clock. Typed parts stay in six controls until they are
 * applied, which joins them into one date and stores it. The stored value's change event then
 * writes the parts and the weekday back into the widgets. That subscription and the running
 * display of the time belong to one owner, which Disable destroys.
 */
#include "tools/debug/sections/TimeProviderCheatsBuilder.h"

#include <algorithm>

#include "core/time/CustomTimeProvider.h"
#include "data/statistics/StatisticsStorage.h"
#include "engine/async/Waits.h"
#include "ui/cheats/CheatWidgets.h"
#include "ui/kit/inputs/InputField.h"

namespace cheats {

using engine::DateTime;

TimeProviderCheatsBuilder::TimeProviderCheatsBuilder(core::ITimeProvider& clock, data::IDatabase& database)
    : _clock(clock),
      _storage(database.Get<core::TimeProviderStorage>()),
      _statistics(database.Get<statistics::StatisticsStorage>()) {}

void TimeProviderCheatsBuilder::Build(ICheatsGroupBuilder& builder) {
    // With any other clock the section stays empty, and Disable then resets an optional that holds
    // nothing.
    if (!dynamic_cast<core::CustomTimeProvider*>(&_clock)) return;
    const GroupScope group = Group(builder, "Настройки времени");
    AddToggle(builder, "Использовать настройки", _storage.Enabled);
    {
        const GroupScope row = Row(builder);
        AddControl(builder, "Д", _day);
        AddControl(builder, "М", _month);
        AddControl(builder, "Г", _year);
    }
    {
        const GroupScope row = Row(builder);
        AddControl(builder, "Ч", _hour);
        AddControl(builder, "М", _minute);
        AddControl(builder, "С", _second);
    }
    _dayOfWeek = &AddValueRow(builder, "День недели:");
    Label& currentTime = AddValueRow(builder, "Текущее время:");
    const GroupScope row = Row(builder);
    AddButton(builder, "Применить", "", [this] { ApplyTime(); });
    AddButton(builder, "Сбросить", "", [this] { _storage.StartTime.SetValue(DateTime::Now()); });

    // Changed reports only later changes, so the first fill is done by hand. It must come after
    // all controls and the weekday label exist, since it writes to each of them.
    OnStartTimeChanged(_storage.StartTime);
    // Emplacing destroys an owner left from an earlier Build before it makes the new one.
    engine::Owner& shown = _shown.emplace(*this);
    _storage.StartTime.Changed.Subscribe(&shown,
                                         [this](DateTime, DateTime time) { OnStartTimeChanged(time); });
    shown.Start(ShowCurrentTime(&currentTime));
}

void TimeProviderCheatsBuilder::AddControl(ICheatsGroupBuilder& builder, std::string_view label,
                                           Control& control) {
    // The field is kept so that Show can later replace its text.
    control.field = &AddInputField(builder, label, control.value, 0);
}

Label& TimeProviderCheatsBuilder::AddValueRow(ICheatsGroupBuilder& builder, std::string_view label) {
    const GroupScope row = Row(builder);
    builder.AddLabel(*this, label);
    Label& value = builder.AddLabel(*this, "");
    value.SetAlignment(engine::HorizontalAlignment::Right);
    return value;
}

// Updates the number and the text together; the text is set without notice so that it does not
// come back as typed input.
void TimeProviderCheatsBuilder::Control::Show(int number) {
    value.SetValue(number);
    field->Input().SetTextWithoutNotice(std::to_string(number));
}

void TimeProviderCheatsBuilder::OnStartTimeChanged(DateTime time) {
    _day.Show(time.Day());
    _month.Show(time.Month());
    _year.Show(time.Year());
    _hour.Show(time.Hour());
    _minute.Show(time.Minute());
    _second.Show(time.Second());
    _dayOfWeek->SetText(engine::EnumExtensions<engine::DayOfWeek>::ToString(time.DayOfWeek()));
}

void TimeProviderCheatsBuilder::ApplyTime() {
    const auto within = [](const Control& control, int min, int max) {
        return std::clamp(control.value.Value(), min, max);
    };
    // Year and month are limited first because the last valid day depends on them: 31.2.2023
    // becomes 28.2.2023, and month 13 becomes 12.
    const int year = within(_year, 1, 9999);
    const int month = within(_month, 1, 12);
    try {
        const DateTime time(year, month, within(_day, 1, DateTime::DaysInMonth(year, month)),
                            within(_hour, 0, 23), within(_minute, 0, 59), within(_second, 0, 59));
        _storage.StartTime.SetValue(time);
        // The player cannot have begun in the future.
        if (_statistics.FirstSession.Value() > time) _statistics.FirstSession.SetValue(time);
    } catch (const std::exception& error) {
        engine::LogException(error, "setting the clock");
        // Falls back on the present moment, so that a failure does not leave a half-applied time
        // in force.
        _storage.StartTime.SetValue(DateTime::Now());
    }
}

// The label is taken by value, so the coroutine holds its own reference across frames. The loop
// ends once the label is gone, or earlier when the owner that started it is destroyed.
engine::Task<> TimeProviderCheatsBuilder::ShowCurrentTime(engine::Ref<Label> label) {
    while (label) {
        label->SetText(_clock.Now().ToText("dd.MM.yyyy HH:mm:ss"));
        co_await engine::NextFrame();
    }
}

}  // namespace cheats
