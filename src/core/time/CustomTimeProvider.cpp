/*
 * Supplies a clock that either passes on the system's time or runs on from a stored moment. A
 * change of that moment travels through the settings' event to the provider, which notes the real
 * time then, and `Now` adds the seconds since.
 */
#include "core/time/CustomTimeProvider.h"

#include <algorithm>

#include "engine/async/FrameLoop.h"
#include "engine/base/Clock.h"

namespace core {

using namespace engine;

TimeProviderStorage::TimeProviderStorage(data::IStorage& storage)
    : Enabled(storage, "time_provider_enabled_db"), StartTime(storage, "time_provider_start_time_db") {
    if (!StartTime.HasValue()) StartTime.SetValue(DateTime::Now());
}

CustomTimeProviderSettings::CustomTimeProviderSettings(data::IDatabase& database)
    : _storage(database.Get<TimeProviderStorage>()) {
    _storage.StartTime.Changed.Subscribe(this,
                                         [this](DateTime, DateTime now) { SeedTimeChanged.Raise(now); });
}

CustomTimeProvider::CustomTimeProvider(ISettings& settings)
    : TimeProviderBase(FrameLoop::Current().Exit().Token()), _settings(settings) {
    _settings.SeedTimeChanged.Subscribe(this, [this](DateTime) { _seedTime = RealTime(); });
    TimeProvider::SetProvider(this);
}

CustomTimeProvider::~CustomTimeProvider() {
    // From here on `TimeProvider::Now` falls back to the system's time instead of calling a
    // destroyed object.
    TimeProvider::SetProvider(nullptr);
}

DateTime CustomTimeProvider::Now() const {
    if (!_settings.Enabled()) return DateTime::Now();
    // At the end of the calendar the clock stands still.
    const DateTime seed = _settings.SeedTime();
    // With a seed of 12:00 set at second 100, second 160 reads 12:01.
    return seed +
           std::min(TimeSpan::FromSeconds(RealTime() - _seedTime), DateTime(DateTime::MaxTicks) - seed);
}

}  // namespace core
