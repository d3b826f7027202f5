/*
 * Chooses, changes and stores the modifier that scales the difficulty of the events. The first
 * read picks a starting value from the settings or from the player's favourite difficulty, and
 * later changes add a step to the stored number. Both ways of writing go through Store, which
 * clamps the value, saves it and reports it to analytics. Reading clamps once more without saving.
 */
#include "features/events/difficulty/EventsDifficultyService.h"

#include <cmath>

#include "core/logging/ILoggerManager.h"
#include "data/statistics/ICoreLevelStatistics.h"
#include "services/analytics/AnalyticEvent.h"

namespace events {
namespace {

constexpr int NoModifier = -1;

class PlayerModificatorUserProperty final : public analytics::AnalyticEvent {
public:
    explicit PlayerModificatorUserProperty(analytics::IAnalyticsManager& manager) : AnalyticEvent(manager) {}

    void Send(float value) const {
        Report(analytics::UserPropertyData("player_modificator", value, false,
                                           analytics::AnalyticsType::AppMetric));
    }
};

}  // namespace

EventsDifficultyStorage::EventsDifficultyStorage(data::IStorage& storage)
    : Modifier(storage, "events_difficulty_modifier", NoModifier) {
    constexpr const char* OldKey = "competition_difficulty_modifier_db";
    // An older save holds the modifier as an integer under another key. It is carried over as a
    // float, and the key is deleted so that the next start does not overwrite newer changes with
    // it.
    if (!storage.HasKey(OldKey)) return;
    Modifier.SetValue(static_cast<float>(storage.GetData<int>(OldKey, NoModifier)));
    storage.DeleteKey(OldKey);
}

EventsDifficultyService::EventsDifficultyService(data::IDatabase& database,
                                                 statistics::IStatisticsManager& statistics,
                                                 data::IConfigProvider<EventsDifficultySettings>& settings,
                                                 core::ILoggerManager& logger,
                                                 analytics::AnalyticEvents& analytics)
    : _modifier(database.Get<EventsDifficultyStorage>().Modifier),
      _statistics(statistics),
      _settings(settings),
      _logger(logger),
      _analytics(analytics) {}

float EventsDifficultyService::GetModifier() {
    if (!_modifier.HasValue()) Store(FirstModifier());
    // The bounds may be narrower now than when the value was stored. A stored 2.0 under a maximum
    // of 1.8 is returned as 1.8, while the storage keeps 2.0.
    return ClampDifficulty(_modifier);
}

float EventsDifficultyService::FirstModifier() const {
    const EventsDifficultySettings& settings = Settings();
    if (!settings.AdaptiveModifier) return settings.DefaultDifficultyModifier;
    const auto& levels = *_statistics.Get<statistics::ICoreLevelStatistics>();
    const model::ComplexityType favorite = levels.FavoriteDifficulty();
    const auto found = settings.AdaptiveDifficultyValues.find(favorite);
    // Without a finished level the favourite says nothing about the player, so the default is
    // taken. The check against the end must come before `found` is read below.
    const bool isKnown =
        levels.FinishedCount(favorite) != 0 && found != settings.AdaptiveDifficultyValues.end();
    return isKnown ? found->second : settings.DefaultDifficultyModifier;
}

void EventsDifficultyService::Change(float delta) {
    const float old = _modifier;
    Store(old + delta);
    // The log shows the stored result, so at a bound the sum does not add up: with a maximum of 2,
    // the line reads 1.75 + 0.5 = 2.
    if (const auto log = _logger.CreateLog()) {
        log->Append(engine::FormatText("Events difficulty changed: {0} + {1} = {2}",
                                       {old, delta, _modifier.Value()}))
            .Log();
    }
}

void EventsDifficultyService::Store(float value) {
    _modifier.SetValue(ClampDifficulty(value));
    _analytics.GetEvent<PlayerModificatorUserProperty>().Send(_modifier);
}

// A value that is no number would pass both bounds and stay for good.
float EventsDifficultyService::ClampDifficulty(float value) const {
    const EventsDifficultySettings& settings = Settings();
    // The replacement still passes through the bounds below.
    if (!std::isfinite(value)) value = settings.DefaultDifficultyModifier;
    if (value < settings.MinDifficultyModifier) return settings.MinDifficultyModifier;
    return std::min(value, settings.MaxDifficultyModifier);
}

}  // namespace events
