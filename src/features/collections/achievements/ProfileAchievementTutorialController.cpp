/*
 * Opens the showcase tutorial when it is due and remembers that in the storage. Init checks IsDue
 * itself, so it can be called at every visit.
 */
#include "features/collections/achievements/ProfileAchievementTutorialController.h"

#include "features/collections/achievements/IAchievementsManager.h"
#include "features/collections/achievements/saving/AchievementsStorage.h"
#include "features/collections/achievements/screens/AchievementsTutorialDialog.h"
#include "features/collections/achievements/views/AchievementView.h"
#include "ui/activities/IDialogsManager.h"

namespace achievements {

ProfileAchievementTutorialController::ProfileAchievementTutorialController(
    ui::IDialogsManager& dialogsManager, data::IDatabase& database, const IAchievementsManager& manager)
    : _dialogsManager(dialogsManager), _storage(database.Get<AchievementsStorage>()), _manager(manager) {}

bool ProfileAchievementTutorialController::IsDue() const {
    // CompletedCount counts stages, so the first stage of a longer achievement is enough.
    return !_storage.TutorialShown && _manager.CompletedCount() >= 1;
}

void ProfileAchievementTutorialController::Init(const std::vector<engine::Ref<AchievementView>>& showcase) {
    if (!IsDue()) return;
    AchievementsTutorialDialogSettings settings;
    // The bubble points at the second slot; at throws if the showcase has fewer than two.
    settings.BubbleRectTransform = &showcase.at(1)->GetNode();
    settings.AchievementsViews = showcase;
    for (const auto& view : showcase) settings.HighlightedObjects.emplace_back(&view->GetNode());
    _dialogsManager.Open<AchievementsTutorialDialog>(std::move(settings));
    // Set on opening and not on closing, so the tutorial does not return if the player leaves the
    // game while it is open.
    _storage.TutorialShown.SetValue(true);
}

}  // namespace achievements
