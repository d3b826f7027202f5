/*
 * Shows one competitor on his lane and turns changes of his points into movements. SetCompetitor
 * stores him and draws his profile; SetPoints places the marker at once, and AnimatePoints moves
 * it and reports when it will arrive. Events of the marker and the medal are passed on to the
 * owner of the track. Construct has to run first, since drawing the profile reads the config it
 * stores.
 */
#include "features/events/competitions/screen/TrackView.h"

#include "social/profile/AvatarView.h"
#include "social/profile/ProfileConfig.h"
#include "ui/activities/IDialogsManager.h"
#include "ui/themes/StyleSwitch.h"

namespace social {
class ProfileDialog;
}

namespace events {

namespace {

constexpr double RunDuration = 1;
constexpr double FlightDuration = 1.5;
constexpr double FinalPointsDelay = 0.25;
constexpr double FinalPointsDuration = 0.25;

}  // namespace

// The button's handler keeps a reference to the dialogs manager, which must therefore outlive the
// subscription.
void TrackView::Construct(const social::ProfileConfig& profileConfig, ui::IDialogsManager& dialogsManager) {
    _profileConfig = &profileConfig;
    _competitorView->StartedMovement.Subscribe(this, [this] { StartedMovement.RaiseAll(*this); });
    _medal->MedalClicked.Subscribe(this, [this](Medal& medal) { MedalClicked.RaiseAll(medal); });
    // What the player saves in the profile dialog comes back through the profile's `Changed`.
    _changeProfileButton->OnClickEvent.Subscribe(
        this, [&dialogsManager] { dialogsManager.Open<social::ProfileDialog>(); });
}

void TrackView::SetCompetitor(std::shared_ptr<const ICompetitor> competitor, bool isPlayer) {
    _competitor = std::move(competitor);
    _isPlayer = isPlayer;
    _changeProfileButton->GetNode().SetActive(isPlayer);
    _style->SetStyle(isPlayer ? 1 : 0);
    _competitorView->SetIsPlayer(isPlayer);
    UpdateCompetitorView();
}

// Draws the profile again without touching the marker or the points, so it can run during a
// movement. Without a competitor the lane stays as it was.
void TrackView::UpdateCompetitorView() {
    if (!_competitor) return;
    const bool hasBadge = _competitor->HasBadge();
    _name->SetName(_competitor->Name(), _isPlayer);
    _avatar->SetAvatar(_profileConfig->GetAvatarById(_competitor->AvatarID()),
                       _profileConfig->GetSkinById(_competitor->SkinID()), _isPlayer);
    _frame->SetBorder(hasBadge ? _profileConfig->BadgeBorder : _profileConfig->DefaultBorder);
    _frame->SetBadge(hasBadge);
    _booster->SetActive(_competitor->Booster() && !hasBadge);
}

// This hides the final points, so for a finished competition SetPoints has to come afterwards.
void TrackView::SetPlace(int place) {
    _medal->SetPlace(place);
    _finalPoints->Hide();
}

void TrackView::SetPoints(int points, int maxPoints, bool isCompleted, int place) {
    _competitorView->Init(points, maxPoints);
    _finalPoints->Hide();
    if (!isCompleted) return;
    // Init has just put the marker at its points, and the flight without duration takes it from
    // there out of the lane.
    _competitorView->FlyAway(points, points, 0, 0);
    _finalPoints->Show(maxPoints, points, 0, 0, place);
}

double TrackView::AnimatePoints(int from, int to, int max, bool isCompleted, double delay, int place) {
    // Completion is checked before equal points, because at the end a marker flies off even if its
    // points did not change.
    if (isCompleted) {
        _competitorView->FlyAway(from, to, FlightDuration, delay);
        _finalPoints->Show(max, to, FinalPointsDuration, delay + FinalPointsDelay, place);
        // The final points come to rest 0.5 seconds after the delay, well before the flight ends
        // at 1.5, so the flight sets the end.
        return delay + FlightDuration;
    }
    if (from == to) return 0;
    _competitorView->AnimatePoints(from, to, max, RunDuration, delay, _isPlayer);
    return delay + RunDuration;
}

}  // namespace events
