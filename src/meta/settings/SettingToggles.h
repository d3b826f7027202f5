#pragma once

#include "data/storage/SettingsStorage.h"
#include "meta/settings/SettingsEvents.h"
#include "ui/kit/inputs/Toggle.h"

namespace core {
class FeaturesActivationSettings;
}
namespace data {
template <class T>
class IConfigProvider;
}
namespace result {
class LevelStatisticsSettings;
}
namespace statistics {
class IStatisticsManager;
}

namespace meta {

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
// Switches whether the keys show how many of each digit are left.
class VisibleNumbersToggle final
    : public SettingToggle<&data::SettingsStorage::ShowNumbersCount, ChangeVisibleNumbersEvent> {};

// Switches the message that tells a winner which part of all players he has beaten. The switch is hidden
// until that message is available.
class LevelsStatisticsToggle final : public ui::Toggle {
public:
    static void Fields(auto& f) {
        Toggle::Fields(f);
        f.Inject(&LevelsStatisticsToggle::Construct);
    }
    void Construct(data::IDatabase& database, analytics::AnalyticEvents& events,
                   data::IConfigProvider<result::LevelStatisticsSettings>& settings,
                   data::IConfigProvider<core::FeaturesActivationSettings>& activation,
                   statistics::IStatisticsManager& statistics);

    void ReInit();
    // Returns whether the message is available to the player, not whether the switch is on.
    bool IsEnabled() const;

private:
    data::IDatabase* _database = nullptr;
    data::IConfigProvider<result::LevelStatisticsSettings>* _settings = nullptr;
    data::IConfigProvider<core::FeaturesActivationSettings>* _activation = nullptr;
    statistics::IStatisticsManager* _statistics = nullptr;
};

}  // namespace meta
