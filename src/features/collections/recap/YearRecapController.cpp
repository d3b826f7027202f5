/*
 * Keeps the stored recap year in step with the clock, has a snapshot saved after a change of year
 * and decides whether the recap is offered. Loading, each passed day and a cloud sync all lead to
 * `UpdateData`, and the screen later gets its numbers through `GetCalculator`.
 */
#include "features/collections/recap/YearRecapController.h"

#include <utility>

#include "core/session/ISessionInfo.h"
#include "core/time/TimeProvider.h"
#include "features/collections/recap/YearRecapStorage.h"
#include "features/collections/recap/screen/YearRecapScreen.h"
#include "features/collections/recap/years/YearRecapDataCalculator.h"
#include "features/collections/recap/years/YearRecapDataProvider.h"
#include "ui/activities/IScreensManager.h"

namespace recap {
namespace {

// The recap year changes on 1 July: June 2025 still gives 2024, while July 2025 gives 2025.
int RecapYearAt(engine::DateTime time) {
    constexpr int July = 7;
    return time.Month() < July ? time.Year() - 1 : time.Year();
}

}  // namespace

YearRecapController::YearRecapController(ui::IScreensManager& screens, core::ITimeProvider& time,
                                         YearRecapDataProvider& years, core::ISessionInfo& session,
                                         data::IConfigProvider<YearRecapSettings>& settings,
                                         data::IDatabase& database)
    : _screens(screens),
      _time(time),
      _years(years),
      _session(session),
      _settings(settings),
      _storage(database.Get<YearRecapStorage>()) {}

void YearRecapController::OnAppLoaded() {
    // This must come before the first `UpdateData`, which compares the year of this date with the
    // present one.
    _lastCheck = _session.LastSessionTime();
    UpdateData();
    _time.DayPassed.Subscribe(this, &YearRecapController::UpdateData);
}

void YearRecapController::UpdateData() {
    UpdateRecapYear();
    TrySaveSnapshot();
}

void YearRecapController::UpdateRecapYear() {
    const int year = RecapYearAt(_time.Now());
    // The comparison needs the old year, so the flag is cleared before the new one is stored.
    if (year != _storage.RecapYear) _storage.IsShown.SetValue(false);
    _storage.RecapYear.SetValue(year);
}

void YearRecapController::TrySaveSnapshot() {
    const engine::DateTime now = _time.Now();
    const int year = now.Year();
    const bool isFirstCheck = _storage.IsFirstCheck;
    _storage.IsFirstCheck.SetValue(false);
    // The date moves on at every check, so a change of year is noticed once. From 31 December 2024
    // to 1 January 2025 the snapshot of 2024 is due; on 2 January both years are 2025 and nothing
    // is.
    const int yearOfLastCheck = std::exchange(_lastCheck, now).Year();

    // At a first check the present state stands for last year only while that year is still looked back on.
    const bool isDue = isFirstCheck ? _session.FirstSessionTime().Year() != year && RecapYearAt(now) != year
                                    : yearOfLastCheck < year;
    // For a player who began in 2023, a first check in March 2025 saves 2024, but one in August
    // does not, as the recap year is then 2025 itself.
    if (isDue) _years.SaveSnapshot(year - 1);
}

bool YearRecapController::IsShown() const {
    return _storage.IsShown;
}

bool YearRecapController::IsAvailable() const {
    const YearRecapSettings& settings = _settings.Get();
    const int year = _storage.RecapYear;
    // The end of the year must lie within the calendar.
    if (!settings.Enabled || year < 0 || year >= 9999) return false;
    const engine::DateTime end(year + 1, 1, 1);
    // Days after the recap year do not count. Whoever began on 15 December 2024 has 17 days by 1
    // January 2025, so a minimum of 30 is never met for 2024.
    return (std::min(end, _time.Now()) - _session.FirstSessionTime()).Days() >= settings.MinDays;
}

void YearRecapController::Show() {
    if (!IsAvailable() || IsShown()) return;
    // Setting the flag first makes a further call in the same recap year return above.
    _storage.IsShown.SetValue(true);
    _screens.Open<YearRecapScreen>();
}

std::shared_ptr<const YearRecapDataCalculator> YearRecapController::GetCalculator() {
    const int year = _storage.RecapYear;
    // A year that still runs has a snapshot only if the clock was ahead for a while.
    std::optional<data::Snapshot> current;
    if (_time.Now().Year() > year) current = _years.GetSnapshot(year);
    // Without a stored snapshot the present state takes its place, as it does for a year that
    // still runs.
    if (!current) current = _years.TakeSnapshot();
    return std::make_shared<YearRecapDataCalculator>(_years.SnapshotAggregator(), std::move(current),
                                                     _years.GetSnapshot(year - 1), year);
}

}  // namespace recap
