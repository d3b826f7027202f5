/*
 * Copies the solved days of the calendar into a snapshot, restores them from one and compares the
 * two sides. Days travel as a list of date texts, and WonDaysIn is the one parser that restoring
 * and comparing share. Puzzles in progress are not written. Restoring makes the device's solved
 * days equal to the copy's, then rebuilds the trophies from them.
 */
#include "meta/daily/cloud/DailySnapshotProvider.h"

#include "core/features/IFeaturesActivator.h"
#include "data/levels/IDailyManager.h"
#include "data/snapshot/Snapshot.h"
#include "data/snapshot/SnapshotHistory.h"
#include "engine/base/DateTimeExtensions.h"
#include "engine/base/Log.h"
#include "meta/daily/DailyInfo.h"
#include "meta/daily/DailyStorage.h"
#include "meta/daily/rewards/DailyTrophiesProvider.h"

namespace daily {

using namespace engine;

// The type only names the feature in a template argument, so a declaration is enough.
class DailyLevelsFeatureActivator;

namespace {

constexpr const char* DaysSection = "Progression";
constexpr const char* DaysKey = "DailyLvls";

// The reader and the comparer must see the same days. A copy that counted for more than it restores would
// win again at every start.
std::optional<std::set<std::int64_t>> WonDaysIn(const data::Snapshot& snapshot) {
    const auto* list = snapshot.TryReadNested<data::SnapshotList>(DaysSection, DaysKey);
    // A missing list differs from an empty one: no value leaves the device as it is, while an
    // empty set clears all its solved days.
    if (!list) return std::nullopt;
    std::set<std::int64_t> days;
    bool hasSkipped = false;
    for (const data::SnapshotValue& entry : *list) {
        const auto* text = entry.As<std::string>();
        // An entry that is not text is skipped just like a text that does not parse. The set drops
        // repeated dates, so they cannot raise the count.
        if (const auto date = text ? DateTime::FromText(*text, data::SnapshotDayPattern) : std::nullopt) {
            days.insert(ToGlobalDay(*date));
        } else {
            hasSkipped = true;
        }
    }
    if (hasSkipped) LogError("daily puzzles of the snapshot that have no date are skipped");
    // A list without one good entry says nothing, so it takes no days from the device.
    if (hasSkipped && days.empty()) return std::nullopt;
    return days;
}

}  // namespace

std::vector<std::int64_t> DailySnapshot::CompletedMonths() const {
    if (!CompletedDays) return {};
    std::vector<std::int64_t> months;
    std::map<std::int64_t, int> wonInMonth;
    for (const std::int64_t day : *CompletedDays) {
        const DateTime date = ToDateTimeFromGlobalDay(day);
        const int length = DateTime::DaysInMonth(date.Year(), date.Month());
        // Days come in ascending order without repeats, so the count reaches the month's length
        // only on its last day. For a February of 28 days that is the 28th, and going back 28 - 1
        // days gives the 1st, which stands for the month.
        if (++wonInMonth[ToGlobalMonth(date)] == length) months.push_back(day - length + 1);
    }
    return months;
}

DailySnapshotProvider::DailySnapshotProvider(data::IDailyManager& manager, DailyTrophiesProvider& trophies,
                                             core::IFeaturesActivator& features, data::IDatabase& database)
    : _manager(manager), _trophies(trophies), _features(features), _storage(database.Get<DailyStorage>()) {}

void DailySnapshotProvider::Write(data::Snapshot& snapshot, const data::ISnapshotWriteOptions*) {
    // While the feature is closed no list is written, and a reader of such a snapshot changes
    // nothing.
    if (!_features.IsActive<DailyLevelsFeatureActivator>()) return;
    data::SnapshotList days;
    for (const std::int64_t day : _manager.DailyInfo().AllCompletedDays()) {
        days.emplace_back(ToDateTimeFromGlobalDay(day).ToText(data::SnapshotDayPattern));
    }
    snapshot.WriteNested(DaysSection, DaysKey, std::move(days));
}

DailySnapshot DailySnapshotProvider::Convert(const data::Snapshot& snapshot) const {
    return {WonDaysIn(snapshot)};
}

void DailySnapshotProvider::Read(const data::Snapshot& snapshot, const data::ISnapshotReadOptions*) {
    const DailySnapshot copy = Convert(snapshot);
    if (!copy.CompletedDays) return;

    DailyInfo& info = _manager.DailyInfo();
    for (const std::int64_t day : info.AllCompletedDays()) {
        // Days solved only on the device lose their mark; the two sides are not merged.
        if (!copy.CompletedDays->contains(day)) info.SetCompleted(day, false);
    }
    // Only a forced snapshot discards puzzles in progress on unsolved days. Otherwise they stay
    // and can be continued.
    if (snapshot.IsForced()) ForgetBegunLevels();
    for (const std::int64_t day : *copy.CompletedDays) {
        // Marks the day through DailyInfo and not through SetDayCompleted, which would grant
        // trophies along the way. The saved puzzle of a solved day is then dropped, as after a
        // normal win.
        info.SetCompleted(day, true);
        _manager.UpdateLevelForDay(nullptr, day);
    }
    // Medals come after all days, so that no month is completed by a day of the device that the copy lacks.
    _trophies.ClearTrophies();
    for (const std::int64_t month : copy.CompletedMonths()) _trophies.GrantTrophy(month);

    // A snapshot with a list of days comes from a player who had the feature open, so it is
    // unlocked here and its introductions are turned off.
    _storage.IsUnlocked.SetValue(true);
    _storage.IsTutorialShown.SetValue(true);
    _storage.ShowHowToPlay.SetValue(false);
}

void DailySnapshotProvider::ForgetBegunLevels() {
    for (const data::InfoMonth& month : _manager.DailyInfo().AllMonths()) {
        for (std::int64_t day = month.StartDay; day <= month.LastDay(); ++day) {
            // Going through the manager clears its cache as well as the stored text.
            if (_manager.DailyInfo().HasData(day)) _manager.UpdateLevelForDay(nullptr, day);
        }
    }
}

int DailySnapshotComparer::CompareTo(const data::Snapshot& snapshot) {
    const auto days = WonDaysIn(snapshot);
    if (!days) return 0;
    const std::size_t own = _info.AllCompletedDays().size();
    // Gives 1 when the snapshot has more solved days, -1 when it has fewer and 0 when equal: 12
    // against 10 gives 1 - 0. Only the numbers are compared, not which days they are. Comparing
    // instead of subtracting the sizes avoids wrapping below zero in an unsigned type.
    return (days->size() > own) - (days->size() < own);
}

}  // namespace daily
