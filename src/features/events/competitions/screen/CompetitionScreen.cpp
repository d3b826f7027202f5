/*
 * Runs the screen of one competition: showing it picks the buttons, sets up the tracks and
 * subscribes to events for as long as it is shown. The handlers ask Competition() afresh, since
 * the current competition can end or change meanwhile. AnimateCompetition moves the tracks and,
 * after a completed competition, goes on to ClaimOrLeave. The claim button and Back reach the same
 * TryClaimReward, which opens the result dialog or reports that there is none to show.
 */
#include "features/events/competitions/screen/CompetitionScreen.h"

#include "core/audio/IAudioManager.h"
#include "core/eventmachine/IEventMachine.h"
#include "core/time/TimerView.h"
#include "data/levels/ILevelInfosManager.h"
#include "engine/app/Application.h"
#include "engine/ui/Layout.h"
#include "features/events/EventsStorage.h"
#include "features/events/competitions/CompetitionEventRunner.h"
#include "features/events/competitions/CompetitionServices.h"
#include "features/events/competitions/CompetitiveStorage.h"
#include "features/events/competitions/dialogs/CompetitionResultDialogs.h"
#include "features/events/competitions/dialogs/CompetitionRewardInfoDialog.h"
#include "features/events/competitions/dialogs/HowToPlayCompetitionDialog.h"
#include "features/events/competitions/record/CompetitionAnalytics.h"
#include "features/events/competitions/screen/CompetitionView.h"
#include "game/result/ButtonController.h"
#include "social/profile/IProfile.h"
#include "ui/activities/IDialogsManager.h"
#include "ui/activities/IInputBlock.h"
#include "ui/activities/IScreensManager.h"
#include "ui/themes/StyleSwitch.h"

namespace events {

// A competition of another type counts as none here, so this screen neither shows nor claims it.
std::shared_ptr<ICompetition> CompetitionScreen::Competition() const {
    auto competition = _competitive->CurrentCompetition();
    return competition && competition->Type() == Type() ? competition : nullptr;
}

void CompetitionScreen::OnWillShow() {
    _animate = true;
    MarkAsSeen();
    const auto competition = Competition();
    _status->SetTimer(competition ? competition->Timer() : nullptr);
    // The buttons come before the tracks: they settle the height of the footer, and SetCompetition
    // then places the markers in the lanes that are left.
    UpdateButtons();
    _competitionView->SetCompetition(competition);
    // The null given to the view has hidden the tracks by now. Leaving here also means that
    // nothing is subscribed.
    if (!competition) {
        _screensManager->Back();
        return;
    }
    _competitive->StartCompetition();
    UpdateMessage(*competition);

    _claimButton->OnClickEvent.Subscribe(Showing(), [this] { ClaimOrLeave(); });
    _competitionView->MedalClicked.Subscribe(Showing(), [this](Medal& medal) { OnMedalClicked(medal); });
    _competitive->Completed.Subscribe(Showing(), [this] { OnCompetitionCompleted(); });
    _application->Paused.Subscribe(Showing(), [this](bool isPaused) {
        if (!isPaused) CatchUp();
    });
}

void CompetitionScreen::OnWillHide() {
    _status->RemoveTimer();
    if (Data().ButtonController) Data().ButtonController->Clear();
}

// A player who has seen this screen needs no message that leads to it.
void CompetitionScreen::MarkAsSeen() {
    auto& storage = _database->Get<CompetitiveStorage>();
    _database->Get<EventsStorage>().IsTutorialShown.SetValue(true);
    storage.IsCompetitionSoonShown.SetValue(true);
    storage.IsCompetitionStartedShown.SetValue(true);
    storage.IsCompetitionOpened.SetValue(true);
}

void CompetitionScreen::UpdateMessage(const ICompetition& competition) {
    _messageView->SetState(!competition.IsCompleted(), competition.GetPlaceFor(_profile->ID()));
}

void CompetitionScreen::UpdateButtons() {
    const auto& custom = Data().ButtonController;
    const auto competition = Competition();
    // A custom button shuts out the others. Without one, a completed competition offers the claim
    // and otherwise play is offered: a new game in either case, and continuing only when there is
    // a current level. The message fills the place of the missing continue button, and it also
    // goes with the claim.
    const bool offersClaim = !custom && competition && competition->IsCompleted();
    const bool offersPlay = !custom && !offersClaim;
    const bool hasLevel = _levelInfosManager->CurrentLevelInfo() != nullptr;

    _customButton->GetNode().SetActive(custom != nullptr);
    _claimButton->GetNode().SetActive(offersClaim);
    _continueButton->SetActive(offersPlay && hasLevel);
    _newGameButton->GetNode().SetActive(offersPlay);
    _newGameButton->SetStyle(hasLevel ? 0 : 1);
    _messageView->GetNode().SetActive(offersClaim || (offersPlay && !hasLevel));
    // The lanes get the height that the footer leaves, and the markers are placed by it.
    engine::Layout::Rebuild(GetNode());
    if (!custom) return;
    // This method runs on showing and again at completion, so the controller lets go of the button
    // before it gets it once more.
    custom->Clear();
    custom->Init(*_customButton, *_customButtonText);
}

// Time has passed since the screen was built, and medals and rows may have changed with the points.
void CompetitionScreen::CatchUp() {
    // After the end of a competition has been played, _animate is false, so a return from the
    // background does not reset the tracks or play it again.
    if (!_animate || !Competition()) return;
    _competitionView->SetCompetition(Competition());
    Showing()->Start(AnimateCompetition());
}

engine::Task<> CompetitionScreen::AnimateCompetition() {
    const auto competition = Competition();
    if (!_animate || !competition) co_return;
    // The coroutine holds this until it returns, so input stays blocked through both waits and
    // while the result opens.
    const ui::InputBlockScope blocked(*_inputBlock);
    const bool isCompleted = competition->IsCompleted();
    // This is set before the first wait, so a second call made during it returns at once if the
    // competition is completed.
    _animate = !isCompleted;
    const TracksTiming timing = _competitionView->AnimateCompetition();
    UpdateMessage(*competition);
    co_await engine::Delay(timing.Delay);
    if (!isCompleted) co_return;

    // With a delay of 1 and a duration of 3 the rest is 2: the sound plays after 1 and the result
    // comes after 3. If the delay is the longer one, the rest is 0 and there is no sound.
    const double rest = std::max(timing.Duration - timing.Delay, 0.0);
    if (rest > 0) _audioManager->PlaySound(core::SoundType::SfxCompetitionFinish);
    co_await engine::Delay(rest);
    ClaimOrLeave();
}

void CompetitionScreen::OnCompetitionCompleted() {
    if (IsResultOpen()) return;  // The next competition has ended under the result of this one.
    _dialogsManager->Clear();
    // The claim button and the message can change the height of the footer, so this precedes
    // CatchUp, which places the markers anew.
    UpdateButtons();
    CatchUp();
}

// The on-screen back button calls this, too.
bool CompetitionScreen::Back() {
    TryClaimReward();
    // The controller is held in a local, so the answer does not depend on what the click does to
    // the screen's data.
    const auto custom = Data().ButtonController;
    if (custom) custom->Click();
    return custom != nullptr;
}

// A result that is open stays open, and one not yet taken is opened. Only when neither applies
// does the screen go back.
void CompetitionScreen::ClaimOrLeave() {
    if (!IsResultOpen() && !TryClaimReward()) _screensManager->Back();
}

bool CompetitionScreen::IsResultOpen() const {
    return _dialogsManager->IsOpened<CompetitionRewardDialog>() ||
           _dialogsManager->IsOpened<CompetitionFailedDialog>();
}

// Returns whether a dialog shows the result now.
bool CompetitionScreen::TryClaimReward() {
    const auto competition = Competition();
    auto* runner = _eventMachine->TryGetRunner<CompetitionEventRunner>();
    if (!competition || !competition->IsCompleted() || !runner) return false;
    runner->Update();  // The clock may have passed the end since the machine last looked.
    if (runner->IsFinished()) return false;

    _dialogsManager->Clear();
    // Holding the event keeps its place readable after ClaimReward, whatever the runner does with
    // it then.
    const auto event = runner->SharedEvent();
    // Null means that there is no reward, and the player gets the dialog for a failed competition
    // with his place.
    if (const RewardsBundle* reward = runner->ClaimReward()) {
        _dialogsManager->Open<CompetitionRewardDialog>(
            CompetitionPrize(Type(), event->CompletionPlace(), *reward));
    } else {
        _dialogsManager->Open<CompetitionFailedDialog>(
            CompetitionFailedDialog::Settings(event->CompletionPlace()));
    }
    return true;
}

void CompetitionScreen::OnMedalClicked(Medal& medal) {
    const auto competition = Competition();
    const RewardsBundle* reward =
        competition ? _competitive->Rewards().GetRewardForPlace(*competition, medal.Place()) : nullptr;
    auto* open = dynamic_cast<CompetitionRewardInfoDialog*>(_dialogsManager->Current());
    // A medal without a reward does nothing, and neither does a second click on the medal whose
    // dialog is open.
    if (!reward || (open && open->Place() == medal.Place())) return;

    const auto settings =
        std::make_shared<CompetitionRewardInfoDialog::Settings>(Type(), medal.Place(), *reward);
    settings->Medal = &medal.GetNode();
    // If the dialog for place 1 is open and medal 2 is clicked, the same dialog gets the new data
    // instead of a second one opening.
    open ? open->OnNewData(settings) : _dialogsManager->Open<CompetitionRewardInfoDialog>(settings);
    _analytics->MedalClicked(medal.Place());
}

// Any type of competition will do here, unlike on the screen, which accepts only its own. Without
// a current one the click does nothing.
void CompetitionInfoButton::OnClick() {
    using Dialog = HowToPlayCompetitionDialog;
    if (const auto competition = _competitive->CurrentCompetition())
        _dialogsManager->Open<Dialog>(Dialog::Settings(competition->Type()));
}

}  // namespace events
