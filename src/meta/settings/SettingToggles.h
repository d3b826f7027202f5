#pragma once

#include "data/storage/SettingsStorage.h"
#include "meta/settings/SettingsEvents.h"
#include "ui/kit/inputs/Toggle.h"

namespace data {
template <class T>
class IConfigProvider;
}
namespace game {
class LevelStatisticsSettings;
}
namespace statistics {
class IStatisticsManager;
}

namespace meta {

class FeaturesActivationSettings;

// Switches one of the player's settings and reports that.
template <data::ValueData<bool> data::SettingsStorage::* Setting, class Event>
class SettingToggle : public ui::Toggle {
public:
    static void Fields(auto& f) {
        Toggle::Fields(f);
        f.Inject(&SettingToggle::Construct);
    }
    void Construct(data::IDatabase& database, analytics::AnalyticEvents& events) {
        SetToggleData(&(database.Get<data::SettingsStorage>().*Setting));
        Toggled.Subscribe(this, [&events](bool value) { events.GetEvent<Event>().Send(value); });
    }
};

class MusicToggle final : public SettingToggle<&data::SettingsStorage::Music, ChangeMusicEvent> {};
class SoundToggle final : public SettingToggle<&data::SettingsStorage::Sound, ChangeSoundEvent> {};
class VibrationToggle final : public SettingToggle<&data::SettingsStorage::Vibration, ChangeVibrationEvent> {
};
// How many of each digit are left, on the keys.
class VisibleNumbersToggle final
    : public SettingToggle<&data::SettingsStorage::ShowNumbersCount, ChangeVisibleNumbersEvent> {};

// Whether winners hear which part of all players they have beaten. There is no such switch before there is
// such a message.
class LevelsStatisticsToggle final : public ui::Toggle {
public:
    static void Fields(auto& f) {
        Toggle::Fields(f);
        f.Inject(&LevelsStatisticsToggle::Construct);
    }
    void Construct(data::IDatabase& database, analytics::AnalyticEvents& events,
                   data::IConfigProvider<game::LevelStatisticsSettings>& settings,
                   data::IConfigProvider<FeaturesActivationSettings>& activation,
                   statistics::IStatisticsManager& statistics);

    void ReInit();
    // That the message is open to the player, not the switch.
    bool IsEnabled() const;

private:
    data::IDatabase* _database = nullptr;
    data::IConfigProvider<game::LevelStatisticsSettings>* _settings = nullptr;
    data::IConfigProvider<FeaturesActivationSettings>* _activation = nullptr;
    statistics::IStatisticsManager* _statistics = nullptr;
};

}  // namespace meta
