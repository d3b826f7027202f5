/*
 * Hands out one puzzle per day, records which days are solved and watches the clock for a new day.
 * A puzzle is looked up in the memory cache, then in the text stored through DailyInfo, and is
 * generated only when both fail. Solving a day drops its puzzle and may earn the month's trophy.
 * OnAppLoaded starts it all: it unlocks the feature if due, rebuilds the counts from the stored
 * days and launches the endless day watcher.
 */
#include "meta/daily/DailyManager.h"

#include <algorithm>

#include "core/features/IFeaturesActivator.h"
#include "core/session/ISessionInfo.h"
#include "core/time/TimeProvider.h"
#include "data/statistics/ICoreLevelStatistics.h"
#include "engine/async/Waits.h"
#include "engine/base/DateTimeExtensions.h"
#include "game/level/DailyLevelComponent.h"
#include "meta/daily/DailyInfo.h"
#include "meta/daily/DailyLevelsFeatureActivator.h"
#include "meta/daily/DailyStorage.h"
#include "meta/daily/IDailyStatistics.h"
#include "meta/daily/levels/DailyLevelsHelper.h"
#include "meta/daily/rewards/DailyTrophiesProvider.h"
#include "model/saving/LevelSerializer.h"

namespace daily {

using namespace engine;
using data::InfoMonth;
using model::LevelInfo;

DailyManager::DailyManager(model::ILevelSerializer& serializer, data::IDatabase& database,
                           daily::DailyInfo& info, DailyLevelsHelper& levels, DailyTrophiesProvider& trophies,
                           statistics::IStatisticsManager& statistics, core::IFeaturesActivator& features,
                           core::ISessionInfo& session)
    : _serializer(serializer),
      _storage(database.Get<DailyStorage>()),
      _info(info),
      _levels(levels),
      _trophies(trophies),
      _statistics(statistics),
      _features(features),
      _session(session) {}

void DailyManager::OnAppLoaded() {
    // Each completed level may be the one that reaches the gate. The direct call that follows
    // covers levels won before this subscription.
    _statistics.Get<statistics::ILevelStatistics>()->LevelCompleted.Subscribe(this, &DailyManager::TryUnlock);
    TryUnlock();
    Recount();
    _trophies.ValidateTrophies();
    // Starting from the last session's day reports a change that happened while the app was
    // closed: with last day 100 and today 103, the first wait is already satisfied. The minimum
    // covers a clock that was set back: with last day 105 and today 103 it starts from 103, and no
    // change is reported.
    Start(CheckChangeDay(std::min(ToGlobalDay(_session.LastSessionTime()), CurrentDay())));
}

// Asking for the feature opens it when its turn has come.
void DailyManager::TryUnlock() {
    if (!_storage.IsUnlocked && _features.IsActive<DailyLevelsFeatureActivator>()) {
        _storage.IsUnlocked.SetValue(true);
    }
}

// The stored days are authoritative; the running counts of the statistics may have drifted from them.
void DailyManager::Recount() {
    int months = 0;
    std::int64_t finished = 0;
    std::int64_t active = 0;
    for (const InfoMonth& month : _info.AllMonths()) {
        months += month.IsCompleted();
        finished += month.Completed;
        for (std::int64_t day = month.StartDay; day <= month.LastDay(); ++day) {
            // A day is active when it has a stored puzzle but is not solved.
            active += !_info.GetCompleted(day) && _info.HasData(day);
        }
    }
    auto& statistics = *_statistics.Get<IDailyStatistics>();
    statistics.SetCompletedMonths(months);
    statistics.SetFinishedCount(finished);
    statistics.SetActiveCount(active);
}

// Loops for as long as the task lives. It wakes on a new day and also when the solved state of the
// known day flips, so listeners of ChangeDayEvent can be called twice with the same day.
Task<> DailyManager::CheckChangeDay(std::int64_t knownDay) {
    while (true) {
        const bool wasCompleted = IsCompleted(CurrentDay());
        co_await Until([&] { return CurrentDay() != knownDay || IsCompleted(knownDay) != wasCompleted; },
                       {.point = FramePoint::LastUpdate});
        const std::int64_t today = CurrentDay();
        // The exchange stores today and returns the previous day, so the visit mark is cleared
        // only when the date moved, not when today's puzzle was just solved.
        if (std::exchange(knownDay, today) != today) _storage.VisitedToday.SetValue(false);
        ChangeDayEvent.RaiseAll(today);
    }
}

std::int64_t DailyManager::CurrentDay() const {
    return ToGlobalDay(core::TimeProvider::Now());
}

std::int64_t DailyManager::FirstDay() const {
    return ToGlobalDay(_info.FirstDate());
}

std::shared_ptr<LevelInfo> DailyManager::GetLevelInfoForDay(std::int64_t day) {
    if (const auto cached = _cacheLevels.find(day); cached != _cacheLevels.end()) return cached->second;
    std::shared_ptr<LevelInfo> level = ReadLevel(day);
    if (!level) level = ProduceLevel(day);
    return _cacheLevels[day] = level;
}

std::shared_ptr<LevelInfo> DailyManager::ReadLevel(std::int64_t day) {
    std::shared_ptr<LevelInfo> level = _serializer.Deserialize(_info.GetData(day));
    // The day is set from the argument, so it holds whatever the stored text says.
    if (level) game::SetDay(*level, day);
    return level;
}

// The new puzzle takes the place of a text that could not be read.
std::shared_ptr<LevelInfo> DailyManager::ProduceLevel(std::int64_t day) {
    using enum model::ComplexityType;
    const auto favorite = _statistics.Get<statistics::ICoreLevelStatistics>()->FavoriteDifficulty();
    // A favorite below Medium is raised to Medium and one above Expert is lowered to Expert. This
    // relies on the order of the enum's values.
    std::shared_ptr<LevelInfo> level = _levels.GenerateLevelForDay(day, std::clamp(favorite, Medium, Expert));
    _info.SetData(day, _serializer.Serialize(level.get()));
    return level;
}

void DailyManager::UpdateLevelForDay(const std::shared_ptr<LevelInfo>& level, std::int64_t day) {
    if (level) {
        _info.SetData(day, _serializer.Serialize(level.get()));
        _cacheLevels[day] = level;
    } else {
        // A null level means forget the day: both the stored text and the cached object must go,
        // or GetLevelInfoForDay would bring the old puzzle back.
        _info.RemoveData(day);
        _cacheLevels.erase(day);
    }
}

void DailyManager::SetDayCompleted(std::int64_t day, bool isCompleted) {
    // The day must be stored first, because the month check below reads it back. Clearing a day
    // stops after this step and takes no trophy away.
    _info.SetCompleted(day, isCompleted);
    if (!isCompleted) return;
    UpdateLevelForDay(nullptr, day);
    if (GetInfoMonth(ToDateTimeFromGlobalDay(day)).IsCompleted()) _trophies.GrantTrophy(day);
}

bool DailyManager::IsCompleted(std::int64_t day) {
    return _info.GetCompleted(day);
}

InfoMonth DailyManager::GetInfoMonth(const DateTime& date) {
    return _info.GetMonth(date);
}

std::vector<InfoMonth> DailyManager::GetAllAvailableMonths() {
    return _info.AvailableMonths();
}

std::vector<std::vector<InfoMonth>> DailyManager::GetAllYears() {
    std::vector<std::vector<InfoMonth>> years;
    for (const InfoMonth& month : GetAllAvailableMonths()) {
        // A new year begins at each January, and the first month opens a group whatever it is:
        // November, December, January, February gives two groups of two. The months must come in
        // date order with no January left out.
        if (years.empty() || month.Month == 1) years.emplace_back();
        years.back().push_back(month);
    }
    return years;
}

}  // namespace daily
