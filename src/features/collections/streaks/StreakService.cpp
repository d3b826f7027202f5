#include "features/collections/streaks/StreakService.h"

#include <algorithm>
#include <cmath>

#include "core/features/IFeaturesActivator.h"
#include "core/time/TimeProvider.h"
#include "data/statistics/ILevelStatistics.h"
#include "data/statistics/IStatisticsManager.h"
#include "features/collections/streaks/StreaksFeatureActivator.h"
#include "features/collections/streaks/record/StreaksDataStorage.h"
#include "features/collections/streaks/record/StreaksStorage.h"

namespace streaks {

StreakService::StreakService(statistics::IStatisticsManager& statistics, core::IFeaturesActivator& features,
                             core::ITimeProvider& timeProvider, IStreaksDataStorage& history,
                             data::IDatabase& database)
    : _statistics(statistics),
      _features(features),
      _timeProvider(timeProvider),
      _history(history),
      _storage(database.Get<StreaksStorage>()) {}

void StreakService::OnAppLoaded() {
    _statistics.Get<statistics::ILevelStatistics>()->LevelCompleted.Subscribe(
        this, &StreakService::OnLevelCompleted);
    _timeProvider.DayPassed.Subscribe(this, &StreakService::CheckIfStreakWasMissed);
    if (Available()) CheckIfStreakWasMissed();
}

bool StreakService::Available() const {
    return _features.IsActive<StreaksFeatureActivator>();
}

std::optional<StreakData> StreakService::CurrentStreak() const {
    return _storage.HasActiveStreak ? LastStreak() : std::nullopt;
}

bool StreakService::IsRecord() const {
    return Streaks().size() > 1 && Record() > 0 && Record() < CurrentDays();
}

int StreakService::Record() const {
    return _storage.Record;
}

// The curve rises quickly from 30 and never reaches 100.
int StreakService::StreakPercentRank() const {
    const int days = CurrentDays();
    if (days <= 0) return 0;
    const float rest = 1 - static_cast<float>(std::min(days, 100)) / 100;
    return static_cast<int>(30 + 69.5F * std::clamp(1 - std::pow(rest, 10.0F), 0.0F, 1.0F));
}

const std::vector<StreakData>& StreakService::Streaks() const {
    return _history.Load();
}

std::optional<StreakData> StreakService::RecoverableStreak() const {
    return RecoverableOn(_timeProvider.Now());
}

// This is the last streak, or the one before it if the last began on this day. A last one that begins later
// comes from a clock that was ahead, and a join with it would add days that were never played.
std::optional<StreakData> StreakService::RecoverableOn(const engine::DateTime& day) const {
    auto streak = Streaks().rbegin();
    if (streak != Streaks().rend() && streak->StartDay() == day.Date()) ++streak;
    if (streak == Streaks().rend() || !streak->CanBeRestored(day)) return {};
    return *streak;
}

std::optional<StreakData> StreakService::LastStreak() const {
    if (Streaks().empty()) return {};
    return Streaks().back();
}

void StreakService::OnLevelCompleted() {
    if (Available()) RegisterTodayStreak();
}

void StreakService::RegisterTodayStreak() {
    const std::optional<StreakData> last = LastStreak();
    const engine::DateTime now = _timeProvider.Now();
    if (last && last->IsDayAccounted(now)) return;
    if (!last || last->IsBroken(now)) {
        _history.Add({now, now});
    } else {
        _history.UpdateLast({last->StartDay(), now});
    }
    _storage.HasActiveStreak.SetValue(true);
    StreakUpdated.Raise(StreakUpdateData{.CurrentStreak = LastStreak()});
}

void StreakService::CheckIfStreakWasMissed() {
    const std::optional<StreakData> last = LastStreak();
    if (!last || !last->IsBroken(_timeProvider.Now())) return;
    UpdateStreaksRecord(*last);
    _storage.HasActiveStreak.SetValue(false);
    StreakUpdated.Raise(StreakUpdateData());
}

void StreakService::UpdateStreaksRecord(const StreakData& streak) {
    if (Record() < streak.StreakDays()) _storage.Record.SetValue(streak.StreakDays());
}

// The answer to the offer may come after progress from the cloud, and then may restore nothing. A video that
// began before midnight and ended after it still counts, and bridges both days.
void StreakService::RecoverStreak() {
    const engine::DateTime now = _timeProvider.Now();
    const engine::DateTime yesterday = now.AddDays(-1);
    const auto streak = RecoverableOn(now).or_else([&] { return RecoverableOn(yesterday); });
    if (!streak) return;
    const StreakData last = Streaks().back();
    if (last != *streak) _history.Remove(last);
    _history.UpdateLast({streak->StartDay(), std::max(yesterday, last.EndDay())});
    _storage.HasActiveStreak.SetValue(true);
    StreakUpdated.Raise(StreakUpdateData{.CurrentStreak = LastStreak(), .IsRecovery = true});
}

}  // namespace streaks
