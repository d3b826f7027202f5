/*
 * Runs the player's own profile through its section controllers. OnWillShow first lets the
 * sections set themselves up, most of them subscribing under the visit's owner, and then fills
 * them through UpdateData, which a cloud sync repeats while a screen is set. OnWillHide undoes
 * what that owner does not cover: the sync listener and the screen reference.
 */
#include "meta/profile/ProfileScreenController.h"

#include "features/collections/achievements/ProfileAchievementTutorialController.h"
#include "meta/history/LevelsHistoryButtons.h"
#include "meta/profile/ProfileAchievementView.h"
#include "meta/profile/ProfileSectionControllers.h"
#include "meta/profile/ProfileSectionViews.h"
#include "social/cloud/IRemoteStorageSyncEvent.h"
#include "ui/kit/buttons/BaseButton.h"

namespace meta {

void ProfileScreenController::OnWillShow(ProfileScreenView& screen,
                                         const std::shared_ptr<social::RemoteUser>& /*user*/,
                                         engine::Owner* visit) {
    _screen = &screen;
    _signIn.Init(*screen.SignIn, visit);
    _statistics.Init(*screen.Statistics, visit);
    _trophies.Init(*screen.Trophies);
    _data.Init(*screen.DataView, visit);
    // The controller for friends works on the same screen object, so the shared controls are set
    // each time instead of keeping their last state.
    screen.DeleteFriend->GetNode().SetActive(false);
    screen.Navigation->SetNavigationPanelEnabled(true);
    screen.Navigation->SettingsButton->GetNode().SetActive(true);
    screen.Navigation->BackButton->GetNode().SetActive(false);
    _achievements.Init(*screen.Achievement, visit);
    UpdateData(screen);

    // The tutorial points at the showcase, which is the last section.
    if (_tutorial.IsDue()) screen.ScrollToEnd();
    // Added last, once the sections hold data; OnWillHide must remove it again.
    _syncEvent.AddListener(*this);
}

// The tutorial lifts copies of the slots, so these must have come to rest.
void ProfileScreenController::OnShown() {
    if (!_screen || !_tutorial.IsDue()) return;
    _screen->ScrollToEnd();
    _tutorial.Init(_screen->Achievement->Achievements);
}

void ProfileScreenController::OnWillHide() {
    _syncEvent.RemoveListener(*this);
    // With no screen set, a late sync or OnShown returns without touching the view.
    _screen = nullptr;
}

void ProfileScreenController::OnRemoteStorageSynced() {
    if (_screen) UpdateData(*_screen);
}

void ProfileScreenController::UpdateData(ProfileScreenView& screen) {
    _signIn.UpdateData(*screen.SignIn);
    _statistics.UpdateData(*screen.Statistics);
    _trophies.UpdateData(*screen.Trophies);
    _data.UpdateData(*screen.DataView);
    _achievements.UpdateData(*screen.Achievement);
    _levelHistory.UpdateData(*screen.LevelsHistory);
}

}  // namespace meta
