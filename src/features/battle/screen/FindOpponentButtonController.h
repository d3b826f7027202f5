#pragma once

#include "data/settings/BaseDataRemoteConfig.h"
#include "engine/async/Task.h"
#include "engine/base/Owner.h"

namespace analytics {
class AnalyticEvents;
}

namespace data {
class IInternetManager;
}

namespace engine {
class CanvasGroup;
}

namespace social {
class IProfile;
}

namespace ui {
class IDialogsManager;
class IScreensManager;
class IToastsManager;
}  // namespace ui

namespace battle {

class BattleSettings;
class IBattleLevelsProvider;

// Starts a battle: draws the rival's fate, lets the player watch the search, and opens the level.
class FindOpponentButtonController final : public engine::Owner {
public:
    FindOpponentButtonController(IBattleLevelsProvider& levels, ui::IDialogsManager& dialogs,
                                 ui::IScreensManager& screens, ui::IToastsManager& toasts,
                                 data::IInternetManager& internet,
                                 data::IConfigProvider<BattleSettings>& settings, social::IProfile& profile,
                                 analytics::AnalyticEvents& analytics)
        : _levels(levels),
          _dialogs(dialogs),
          _screens(screens),
          _toasts(toasts),
          _internet(internet),
          _settings(settings),
          _profile(profile),
          _analytics(analytics) {}

    // Does nothing while a search goes on. The lobby stays hidden from the search to the battle.
    void StartBattle(engine::CanvasGroup& lobby);

private:
    engine::Task<> Find(engine::Ref<engine::CanvasGroup> lobby);
    engine::Task<> StartBattleAsync(engine::Ref<engine::CanvasGroup> lobby);

    IBattleLevelsProvider& _levels;
    ui::IDialogsManager& _dialogs;
    ui::IScreensManager& _screens;
    ui::IToastsManager& _toasts;
    data::IInternetManager& _internet;
    data::IConfigProvider<BattleSettings>& _settings;
    social::IProfile& _profile;
    analytics::AnalyticEvents& _analytics;
    bool _isFinding = false;
};

}  // namespace battle
