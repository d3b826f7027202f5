#pragma once

#include "engine/async/Task.h"
#include "engine/base/Owner.h"
#include "game/level/GameServices.h"
#include "game/level/LevelStates.h"

namespace analytics {
class AnalyticEvents;
}

namespace data {
class IInternetManager;
class IOnlineRequirement;
}  // namespace data

namespace ui {
class IDialogsManager;
}

namespace battle {

// The device is offline. The rival plays on, and the player has half a minute to come back.
class ConnectionLostLevelState final : public core::IEnterStateT<game::GameContext&> {
public:
    ConnectionLostLevelState(data::IInternetManager& internet, data::IOnlineRequirement& onlineRequirement,
                             ui::IDialogsManager& dialogs, analytics::AnalyticEvents& analytics)
        : _internet(internet),
          _onlineRequirement(onlineRequirement),
          _dialogs(dialogs),
          _analytics(analytics) {}

    void Enter(game::GameContext& context) override;
    void Exit() override;

private:
    engine::Task<> Timeout(game::GameContext& context);
    void OnReachabilityChanged(game::GameContext& context);
    static void Leave(game::GameContext& context);

    data::IInternetManager& _internet;
    data::IOnlineRequirement& _onlineRequirement;
    ui::IDialogsManager& _dialogs;
    analytics::AnalyticEvents& _analytics;
    double _enteredAt = 0;  // in real time
    engine::Owned<engine::Owner> _stay;
};

// Switches from play to `ConnectionLostLevelState` when the device goes offline.
class ConnectionMonitorRoutine final : public game::ILevelRoutine {
public:
    explicit ConnectionMonitorRoutine(data::IInternetManager& internet) : _internet(internet) {}

    void Enable(game::GameContext& context) override;
    void Disable(game::GameContext&) override { _stay.reset(); }

private:
    engine::Task<> CheckSoon(game::GameContext& context);
    void Check(game::GameContext& context);

    data::IInternetManager& _internet;
    engine::Owned<engine::Owner> _stay;
};

}  // namespace battle
