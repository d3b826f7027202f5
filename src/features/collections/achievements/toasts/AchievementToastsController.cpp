/*
 * Keeps a queue of achievement ids in step with the storage, so that a toast which has not yet
 * begun survives a restart. `Initialize` reads the stored ids, `OnAppLoaded` passes them to the
 * toasts manager, and from then on each completion goes there at once. An id leaves the queue
 * through `Forget`, either when its toast reports that it is shown or when the id can no longer be
 * resolved.
 */
#include "features/collections/achievements/toasts/AchievementToastsController.h"

#include "engine/base/Guarded.h"
#include "features/collections/achievements/saving/AchievementsStorage.h"
#include "features/collections/achievements/toasts/AchievementsToastView.h"
#include "features/collections/achievements/views/AchievementViewDataService.h"
#include "ui/toasts/IToastsManager.h"

namespace achievements {

AchievementToastsController::AchievementToastsController(ui::IToastsManager& toastsManager,
                                                         IAchievementsManager& manager,
                                                         const IAchievementViewDataService& dataService,
                                                         const AchievementsConfig& config,
                                                         data::IDatabase& database)
    : _toastsManager(toastsManager),
      _manager(manager),
      _dataService(dataService),
      _config(config),
      _storage(database.Get<AchievementsStorage>()) {}

// A handler may report a stage while the registry loads. Its toast waits behind the stored ones.
void AchievementToastsController::Initialize() {
    // This comes before the subscription, because the assignment would wipe out an id that a
    // completion had already added.
    _toastsToShow = SplitIds(_storage.QueuedToasts.Value());
    _manager.Completed.Subscribe(this, &AchievementToastsController::OnAchievementCompleted);
}

void AchievementToastsController::OnAppLoaded() {
    _isLoaded = true;
    // The loop runs over a copy, since `Forget` erases from `_toastsToShow` on the way.
    for (const std::string& id : std::vector(_toastsToShow)) {
        const AchievementPtr achievement = _manager.GetAchievement(id);
        if (achievement && _config.Has(id)) {
            ShowAchievement(achievement);
        } else {
            Forget(id);
        }
    }
}

void AchievementToastsController::OnAchievementCompleted(const AchievementPtr& achievement) {
    _toastsToShow.push_back(achievement->Id);
    StoreQueue();
    // Before loading is done the id only waits in the queue. `OnAppLoaded` shows it later, so
    // showing it here too would give two toasts.
    if (_isLoaded) ShowAchievement(achievement);
}

void AchievementToastsController::ShowAchievement(const AchievementPtr& achievement) {
    // A stage short of completion gets the regular sound even if the achievement has a mask.
    const bool isRare = _dataService.GetViewImageMask(achievement.get()) && achievement->IsCompleted();
    _toastsManager.Enqueue(AchievementToastData::CreateToast(
        std::make_shared<AchievementViewModel>(achievement),
        isRare ? core::SoundType::SfxAchievementRare : core::SoundType::SfxAchievementRegular,
        engine::Guarded(this, [this, id = achievement->Id] { Forget(id); })));
}

void AchievementToastsController::Forget(const std::string& id) {
    // An id is queued once per earned stage, so only the first match goes: "a,b,a" becomes "b,a"
    // after `Forget("a")`.
    const auto first = std::ranges::find(_toastsToShow, id);
    if (first == _toastsToShow.end()) return;
    _toastsToShow.erase(first);
    StoreQueue();
}

void AchievementToastsController::StoreQueue() {
    if (_toastsToShow.empty()) {
        _storage.QueuedToasts.DeleteValue();
    } else {
        _storage.QueuedToasts.SetValue(engine::Join(_toastsToShow, ","));
    }
}

}  // namespace achievements
