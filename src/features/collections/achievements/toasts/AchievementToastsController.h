#pragma once

#include "core/lifecycle/AppListeners.h"
#include "engine/container/Container.h"
#include "features/collections/achievements/IAchievementsManager.h"

namespace data {
class IDatabase;
}
namespace ui {
class IToastsManager;
}

namespace achievements {

class AchievementsConfig;
class AchievementsStorage;
class IAchievementViewDataService;

// Shows a toast for each stage that is earned. Those that have not begun when the game ends come at its next
// start, so the registry must be loaded before `OnAppLoaded`.
class AchievementToastsController final : public engine::IInitializable,
                                          public core::IAppLoadedListener,
                                          public engine::Owner {
public:
    AchievementToastsController(ui::IToastsManager& toastsManager, IAchievementsManager& manager,
                                const IAchievementViewDataService& dataService,
                                const AchievementsConfig& config, data::IDatabase& database);

    void Initialize() override;
    void OnAppLoaded() override;

private:
    void OnAchievementCompleted(const AchievementPtr& achievement);
    void ShowAchievement(const AchievementPtr& achievement);
    void Forget(const std::string& id);
    void StoreQueue();

    ui::IToastsManager& _toastsManager;
    IAchievementsManager& _manager;
    const IAchievementViewDataService& _dataService;
    const AchievementsConfig& _config;
    AchievementsStorage& _storage;
    std::vector<std::string> _toastsToShow;
    bool _isLoaded = false;
};

}  // namespace achievements
