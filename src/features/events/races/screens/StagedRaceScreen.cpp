/*
 * Runs the race screen as a loop: a pass stores the standings and moves the racers to them, a
 * finished stage opens a result dialog, and its confirmation leads to the next stage or back.
 * OnData must come first, as it sets the race, the storage and the task owner that the other
 * methods use without a check. Passes and subscriptions belong to the current showing, while a
 * change of stage belongs to _opening and may outlast it.
 */
#include "features/events/races/screens/StagedRaceScreen.h"

#include "data/levels/ILevelInfosManager.h"
#include "engine/base/Guarded.h"
#include "engine/base/Log.h"
#include "engine/data/json/JsonSerializer.h"
#include "features/events/races/screens/StagedRaceDialogs.h"
#include "features/events/races/screens/StagedRaceScreenView.h"
#include "features/events/races/screens/StagedRaceStageView.h"
#include "features/events/rewards/RewardsDispatcher.h"
#include "game/result/ButtonController.h"
#include "ui/activities/ActivityEvents.h"
#include "ui/activities/IDialogsManager.h"
#include "ui/activities/IInputBlock.h"
#include "ui/activities/IScreensManager.h"

namespace races {

namespace {

constexpr double PauseAfterTutorial = 0.2;
constexpr double PauseBeforeStageChange = 0.25;

// The stage must exist, because the methods below read CurrentStage without a check.
bool CanBeShown(const engine::Ref<StagedRaceEventRunner>& runner) {
    return runner && runner->Event().HasBegun() && runner->Event().CurrentStage;
}

}  // namespace

bool StagedRaceScreen::CanOpen(const ui::ActivityDataPtr& data) {
    if (!WithData::CanOpen(data)) return false;
    const auto* request = dynamic_cast<const StagedRaceScreenData*>(data.get());
    // Without data of this screen's own type, the data it already holds decides.
    return CanBeShown((request ? *request : Data()).EventRunner);
}

void StagedRaceScreen::OnData() {
    if (!CanBeShown(Data().EventRunner)) return;
    // Ends what still runs for the former race before its pointers are replaced.
    Clear();
    _opening.emplace(*this);
    _race = Data().EventRunner->SharedEvent();
    _storage = &Data().EventRunner->Kind().Storage();
    _customButton = Data().ButtonController;
    InitButtons();
    const std::optional<PointsRaceRoster> cached = ReadRosterCache();
    _view->Init(*_race, cached ? &*cached : nullptr);
}

// The rivals jump to their places, so that only the player's own progress is shown as a run.
void StagedRaceScreen::OnReturn() {
    InitButtons();
    PointsRaceRoster rivals(_race->CurrentStage->Racers());
    rivals.Remove(_race->CurrentStage->Player().ID());
    _view->Stage().SetPositions(rivals);
}

void StagedRaceScreen::Clear() {
    _opening.reset();
    // A stage change that was cut off can't reach its own last lines, so its flag is cleared here.
    _isChangingStage = false;
    if (const auto button = std::exchange(_customButton, nullptr)) button->Clear();
    if (_view) _view->Clear();
}

void StagedRaceScreen::InitButtons() {
    _view->InitButtons(_levels->CurrentLevelInfo() != nullptr, _customButton.get());
}

void StagedRaceScreen::OnWillShow() {
    // A pass that ended with the last showing while it waited left this set, and each new pass
    // would return at once.
    _animationRequested = false;
    SaveOpenFlags();
    _view->TutorialClicked().Subscribe(Showing(), [this] { ShowTutorial(); });
    _race->Completed.Subscribe(Showing(), [this] { ReplaceOutcome(); });
}

void StagedRaceScreen::OnShown() {
    // The explanation opens before the first pass, so the pass finds it open and waits. During a
    // change of stage nothing is followed here, since ChangeStage does that at its end.
    if (!_storage->IsHowToPlayShown) ShowTutorial();
    if (!_isChangingStage) FollowStage();
}

bool StagedRaceScreen::Back() {
    const auto button = _customButton;  // The click may close this screen.
    if (button) button->Click();
    return button != nullptr;
}

void StagedRaceScreen::SendOpenAnalytics() {
    _analytics->GetEvent<ui::ScreenEvent>().Open(_race->Name());
}

void StagedRaceScreen::SendCloseAnalytics() {
    _analytics->GetEvent<ui::ScreenEvent>().Close(_race->Name());
}

void StagedRaceScreen::SaveOpenFlags() {
    _storage->IsStageStartedShown.SetValue(true);
    _storage->IsOpened.SetValue(true);
}

void StagedRaceScreen::ShowTutorial() {
    _storage->IsHowToPlayShown.SetValue(true);
    _dialogs->Open<HowToPlayStagedRaceDialog>(RaceDialogData(_race->Name()));
}

void StagedRaceScreen::FollowStage() {
    // ChangeStage can finish after the showing has ended, and then there is nothing to start a
    // pass in.
    if (Showing()->HasEnded()) return;
    const auto animate = [this] { Showing()->Start(AnimationPass()); };
    animate();
    _race->CurrentStage->PointsChanged.Subscribe(Showing(), animate);
    _race->CurrentStage->Completed.Subscribe(Showing(), animate);
}

engine::Task<> StagedRaceScreen::AnimationPass() {
    // One waiting pass stands for all that are asked for meanwhile. It reads the standings after
    // the wait: if points rise from 20 to 30 and then 45 under the open explanation, a single run
    // goes to 45.
    if (_isChangingStage || std::exchange(_animationRequested, true)) co_return;
    if (_dialogs->IsOpened<HowToPlayStagedRaceDialog>()) {
        co_await _dialogs->WaitUntilClosed<HowToPlayStagedRaceDialog>();
        co_await engine::Delay(PauseAfterTutorial);
    }
    // Cleared before the run, so that points gained during it start a pass of their own.
    _animationRequested = false;
    {
        // Input is blocked for the run alone, as the player must be able to use the dialogs before
        // and after it.
        const ui::InputBlockScope blocked(*_inputBlock);
        co_await _view->Stage().AnimateToAsync(CacheCurrentRoster());
    }
    ShowOutcome();
}

void StagedRaceScreen::ShowOutcome() {
    // Several passes may end together.
    if (!Data().EventRunner || _dialogs->IsOpened<StageOutcomeDialog>()) return;
    const std::optional<StageFinishContext> outcome = Data().EventRunner->TryFinishStage();
    if (!outcome || !outcome->IsPending()) return;

    // Kept from before the confirmation, so ChangeStage can tell whether the race has moved on.
    const int stageIndex = _race->CurrentStageIndex;
    const auto confirm =
        engine::Guarded(this, [this, outcome, stageIndex] { OnOutcomeConfirmed(*outcome, stageIndex); });
    StageOutcomeDialogData data(_race->Name(), *outcome, stageIndex, confirm);
    // A trophy alone is enough for the dialog of a completed race. A race that ends with neither
    // prize nor trophy falls through to StageFailedDialog.
    if (outcome->EventCompleted && (outcome->Reward || outcome->Trophy != RaceTrophyType::None)) {
        _dialogs->Open<StagedRaceCompletedDialog>(std::move(data));
    } else if (outcome->Reward) {
        _dialogs->Open<StageCompletedDialog>(std::move(data));
    } else {
        _dialogs->Open<StageFailedDialog>(std::move(data));
    }
    // A prize that holds nothing gets no dialog, and the race must go on all the same.
    if (!_dialogs->IsOpened<StageOutcomeDialog>()) confirm();
}

// The result of a stage may still be open when the race ends. The result of the race then takes its place.
void StagedRaceScreen::ReplaceOutcome() {
    if (!_dialogs->IsOpened<StageOutcomeDialog>()) return;
    _dialogs->Close<StageOutcomeDialog>();
    ShowOutcome();
}

void StagedRaceScreen::OnOutcomeConfirmed(const StageFinishContext& outcome, int stageIndex) {
    if (_isChangingStage) return;
    // Read once before Confirm, which may change the answer. An outcome that is no longer pending
    // pays nothing and leads back.
    const bool isPending = outcome.IsPending();
    if (isPending && outcome.Reward) _rewards->Claim(&*outcome.Reward);
    outcome.Confirm();
    _dialogs->Close<StageOutcomeDialog>();

    if (isPending && _race->State() == core::EventState::Active) {
        _opening->Start(ChangeStage(stageIndex));
    } else {
        _screens->Back();
    }
}

engine::Task<> StagedRaceScreen::ChangeStage(int previousStageIndex) {
    const ui::InputBlockScope blocked(*_inputBlock);
    _isChangingStage = true;
    SaveOpenFlags();
    const PointsRaceRoster roster = CacheCurrentRoster();
    co_await engine::Delay(PauseBeforeStageChange);

    // If the index was 1 and still is, the stage restarts on the same track; if it is now 2, a new
    // track slides in.
    if (_race->CurrentStageIndex == previousStageIndex) {
        co_await _view->ResetStageAsync(_race, roster);
    } else {
        co_await _view->NewStageAsync(_race);
    }
    _isChangingStage = false;
    FollowStage();
}

std::optional<PointsRaceRoster> StagedRaceScreen::ReadRosterCache() const {
    const std::string text = _storage->RosterCache;
    if (text.empty()) return std::nullopt;
    try {
        return engine::JsonSerializer().Deserialize<PointsRaceRoster>(text);
    } catch (const engine::JsonError& error) {
        // Damaged text counts as no cache, so the racers start at zero and pop in.
        engine::LogException(error, "the last standings of " + _race->Name() + " are damaged");
        return std::nullopt;
    }
}

// The standings are stored before they are shown, so a game that ends meanwhile comes back with the right
// ones.
PointsRaceRoster StagedRaceScreen::CacheCurrentRoster() const {
    PointsRaceRoster roster(_race->CurrentStage->Racers());
    _storage->RosterCache.SetValue(engine::JsonSerializer().Serialize(roster));
    return roster;
}

}  // namespace races
