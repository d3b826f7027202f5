#pragma once

#include "core/time/TimeProvider.h"
#include "data/storage/IDatabase.h"
#include "data/storage/ValueData.h"

namespace core {

// The switch and the start of the clock that testers set.
class TimeProviderStorage final : public data::ISaveSource {
public:
    explicit TimeProviderStorage(data::IStorage& storage);

    data::ValueData<bool> Enabled;
    data::ValueData<engine::DateTime> StartTime;
};

// Shows the system's time or, for testers, a time that runs on from a chosen moment.
class CustomTimeProvider final : public TimeProviderBase {
public:
    class ISettings {
    public:
        virtual ~ISettings() = default;
        virtual bool Enabled() const = 0;
        virtual engine::DateTime SeedTime() const = 0;

        engine::Event<engine::DateTime> SeedTimeChanged;
    };

    explicit CustomTimeProvider(ISettings& settings);
    ~CustomTimeProvider() override;

    engine::DateTime Now() const override;

private:
    ISettings& _settings;
    double _seedTime = 0;  // when the seed was set, in seconds since the start of the program
};

class CustomTimeProviderSettings final : public CustomTimeProvider::ISettings, public engine::Owner {
public:
    explicit CustomTimeProviderSettings(data::IDatabase& database);
    bool Enabled() const override { return _storage.Enabled && _storage.StartTime.HasValue(); }
    engine::DateTime SeedTime() const override { return _storage.StartTime; }

private:
    TimeProviderStorage& _storage;
};

}  // namespace core
