#include "features/collections/streaks/StreakService.h"

#include <algorithm>
#include <cmath>

#include "core/time/TimeProvider.h"
#include "data/statistics/ILevelStatistics.h"
#include "data/statistics/IStatisticsManager.h"
#include "features/collections/streaks/StreaksFeatureActivator.h"
#include "features/collections/streaks/record/StreaksDataStorage.h"
#include "features/collections/streaks/record/StreaksStorage.h"
#include "meta/features/IFeaturesActivator.h"

namespace streaks {

StreakService::StreakService(statistics::IStatisticsManager& statistics, meta::IFeaturesActivator& features,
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

bool StreakService::CanRecoverStreak() const {
    const std::optional<StreakData> last = LastStreak();
    return last && last->CanBeRestored(_timeProvider.Now());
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

// The answer to the offer may come after a win or after progress from the cloud, and then restores nothing. A
// video that began before midnight and ended after it still counts, and bridges both days.
void StreakService::RecoverStreak() {
    const std::optional<StreakData> last = LastStreak();
    const engine::DateTime now = _timeProvider.Now();
    if (!last || !(last->CanBeRestored(now) || last->CanBeRestored(now.AddDays(-1)))) return;
    _storage.HasActiveStreak.SetValue(true);
    _history.UpdateLast({last->StartDay(), now.AddDays(-1)});
    StreakUpdated.Raise(StreakUpdateData{.CurrentStreak = LastStreak(), .IsRecovery = true});
}

}  // namespace streaks
