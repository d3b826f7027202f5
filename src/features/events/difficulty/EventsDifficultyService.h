/*
 * Declares the stored modifier and the service that works on it. The service keeps no number of
 * its own: it holds a reference to the field inside the storage, so each change lands there
 * directly. Increase and Decrease are fixed steps through Change, and AdaptiveChange only tells
 * callers which way to use.
 */
#pragma once

#include "data/storage/IDatabase.h"
#include "data/storage/ValueData.h"
#include "features/events/difficulty/EventsDifficultySettings.h"
#include "features/events/difficulty/IEventsDifficultyService.h"

namespace analytics {
class AnalyticEvents;
}
namespace core {
class ILoggerManager;
}
namespace statistics {
class IStatisticsManager;
}

namespace events {

class EventsDifficultyStorage final : public data::ISaveSource {
public:
    // Also takes over a value that was saved under the older key.
    explicit EventsDifficultyStorage(data::IStorage& storage);

    data::ValueData<float> Modifier;  // -1 until it is chosen
};

class EventsDifficultyService final : public IEventsDifficultyService {
public:
    EventsDifficultyService(data::IDatabase& database, statistics::IStatisticsManager& statistics,
                            data::IConfigProvider<EventsDifficultySettings>& settings,
                            core::ILoggerManager& logger, analytics::AnalyticEvents& analytics);

    bool AdaptiveChange() const override { return Settings().AdaptiveChange; }
    float GetModifier() override;
    void Increase() override { Change(Settings().DefaultIncrease); }
    void Decrease() override { Change(Settings().DefaultDecrease); }
    void Change(float delta) override;

private:
    // Asks the provider on each call instead of keeping a copy, so bounds and steps are the ones
    // it holds at that moment.
    const EventsDifficultySettings& Settings() const { return _settings.Get(); }
    float FirstModifier() const;
    float ClampDifficulty(float value) const;
    void Store(float value);

    // Belongs to the storage in the database, which must outlive the service.
    data::ValueData<float>& _modifier;
    statistics::IStatisticsManager& _statistics;
    data::IConfigProvider<EventsDifficultySettings>& _settings;
    core::ILoggerManager& _logger;
    analytics::AnalyticEvents& _analytics;
};

}  // namespace events
