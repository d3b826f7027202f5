#pragma once

#include "core/lifecycle/AppListeners.h"
#include "engine/async/Task.h"
#include "game/level/GameServices.h"

namespace ads {
class IAdsManager;
}
namespace core {
class ILifecycleController;
}
namespace data {
class IDatabase;
}

namespace game {

// Saves the level in play, so that whatever happens to the game the player goes on where he was. It saves
// when the level starts, soon after each change, now and then for the clock, and before anything covers the
// game.
class AutoSaveRoutine final : public ILevelRoutine,
                              public core::IAppPauseListener,
                              public core::IAppQuitListener,
                              public engine::Owner {
public:
    AutoSaveRoutine(ads::IAdsManager& adsManager, core::ILifecycleController& lifecycle,
                    data::IDatabase& database)
        : _adsManager(adsManager), _lifecycle(lifecycle), _database(database) {}
    ~AutoSaveRoutine() override;

    void Enable(GameContext& context) override;
    void Disable(GameContext& context) override;
    void OnAppPause(bool isPaused) override;
    void OnAppQuit() override;

private:
    void Save();
    double SinceSave() const;
    engine::Task<> SaveClock();
    engine::Task<> SaveChange();
    engine::Task<> SaveWithFrame();

    ads::IAdsManager& _adsManager;
    core::ILifecycleController& _lifecycle;
    data::IDatabase& _database;
    GameContext* _gameContext = nullptr;
    // This owner holds the subscriptions and tasks while the routine is enabled.
    engine::Owned<engine::Owner> _stay;
    double _savedAt = 0;
    bool _isChanged = false;
};

}  // namespace game
