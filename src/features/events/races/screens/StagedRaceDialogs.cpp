/*
 * Fills the dialogs of a race and reacts to their buttons. OnData puts the data into the views,
 * and OnWillShow, where a dialog has one, adds the sound, the motion and the button's handler.
 * Where a dialog depends on a runner or a prize, CanOpen tests for it and OnData then relies on
 * that. The outcome dialogs pass a click on to the callback in their data, while the start dialog
 * opens the race screen itself.
 */
#include "features/events/races/screens/StagedRaceDialogs.h"

#include "core/audio/IAudioManager.h"
#include "core/time/TimerView.h"
#include "engine/tween/Motions.h"
#include "engine/ui/Image.h"
#include "features/events/races/screens/StageLabels.h"
#include "features/events/races/screens/StagedRaceScreen.h"
#include "features/events/races/screens/StagedRaceViewSettings.h"
#include "features/events/rewards/CompetitionRewardTrophyName.h"
#include "features/events/rewards/RewardViewContainer.h"
#include "features/events/rewards/TrophyAppearAnimation.h"
#include "ui/activities/ActivityEvents.h"
#include "ui/activities/IDialogsManager.h"
#include "ui/activities/IScreensManager.h"
#include "ui/kit/buttons/BaseButton.h"
#include "ui/localization/LocalizedLabel.h"

namespace races {

const StagedRaceViewSettings& RaceDialog::Look() const {
    return _viewSettings->GetRaceConfig(Data().EventName);
}

void RaceDialog::SendOpenAnalytics() {
    _analytics->GetEvent<ui::DialogEvent>().Open(AnalyticsName());
}

void RaceDialog::SendCloseAnalytics() {
    _analytics->GetEvent<ui::DialogEvent>().Close(AnalyticsName());
}

void HowToPlayStagedRaceDialog::OnData() {
    _title->SetKey(Look().Title);
    // The help shows the first stage and the gold trophy, whatever stage the player has reached.
    _icon->SetSprite(Look().GetStageView(0).SmallIcon);
    _trophy->SetSprite(Look().GetTrophy(RaceTrophyType::Gold));
}

bool StageStartedDialog::CanOpen(const ui::ActivityDataPtr& data) {
    const auto* request = dynamic_cast<const StageStartedDialogData*>(data.get());
    // Data of another type makes the cast give null. The runner is tested too, because OnData
    // dereferences it.
    return WithData::CanOpen(data) && request && request->EventRunner;
}

void StageStartedDialog::OnData() {
    const StagedRaceEvent& race = Data().EventRunner->Event();
    _icon->SetSprite(Look().GetStageView(race.CurrentStageIndex).BigIcon);
    _labels->Show(race);
    // A race may have no timer, and then the countdown is hidden.
    _labels->Timer().GetNode().SetActive(race.Timer != nullptr);
}

void StageStartedDialog::OnWillShow() {
    Audio().PlaySound(core::SoundType::SfxPostcardsScreenRegular);
    _playButton->OnClickEvent.Subscribe(Showing(), [this] { OnPlayClicked(); });
}

void StageStartedDialog::OnPlayClicked() {
    // The runner is copied out first, because the dialog's data may go when the dialog closes.
    const engine::Ref<StagedRaceEventRunner> runner = Data().EventRunner;
    _dialogs->Close<StageStartedDialog>();
    // The runner may have gone while the dialog was open. Then the dialog just closes.
    if (runner) _screens->Open<StagedRaceScreen>(StagedRaceScreenData(*runner));
}

void StageOutcomeDialog::OnWillShow() {
    // The handler holds its own share of the data instead of going through the dialog, which the
    // callback closes.
    _button->OnClickEvent.Subscribe(Showing(), [data = SharedData()] { data->Claimed(); });
}

bool StageCompletedDialog::CanOpen(const ui::ActivityDataPtr& data) {
    const auto* request = dynamic_cast<const StageOutcomeDialogData*>(data.get());
    // OnData unwraps the reward without a test, so an outcome without one must be refused here.
    return StageOutcomeDialog::CanOpen(data) && request && request->Outcome.Reward &&
           !request->Outcome.Reward->Rewards.empty();
}

void StageCompletedDialog::OnData() {
    ShowStageNumber(*_title, Data().StageIndex);
    // Shelves from an earlier filling have to go, or the prizes would pile up.
    for (engine::Node* shelf : _rewardsParent->Children()) shelf->Destroy();

    engine::Node* shelf = nullptr;
    int placed = 0;
    for (const events::RewardConfig& reward : Data().Outcome.Reward.value().Rewards) {
        const auto* view = events::FindRewardTemplate(_rewardTemplates, NameOf(reward));
        // A reward without a template is left out and takes up no place on a shelf.
        if (!view) continue;
        // A new shelf starts whenever the count so far is a multiple of the shelf's size. With 2
        // per shelf, five prizes start shelves at counts 0, 2 and 4 and fill them with 2, 2 and 1.
        // The first prize starts one too, so shelf is set before its first use. A size below 1
        // counts as 1, which avoids a division by zero.
        if (placed++ % std::max(_rewardsPerShelf, 1) == 0)
            shelf = &_shelfTemplate.Create(*_instantiator, _rewardsParent.Get());
        view->Create(*_instantiator, shelf).SetupView(AmountOf(reward));
    }
}

void StageCompletedDialog::OnWillShow() {
    StageOutcomeDialog::OnWillShow();
    Audio().PlaySound(core::SoundType::SfxVsWin);
}

void StageFailedDialog::OnData() {
    const Localization& keys = EventFailed() ? _eventFailed : _stageFailed;
    ShowStageNumber(*_title, Data().StageIndex);
    _title->SetKey(keys.Title);
    _buttonLabel->SetKey(keys.Button);
    // The same test picks the texts, so a retry is offered only along with the texts for a lost
    // stage.
    _retryIcon->SetActive(!EventFailed());
}

void StageFailedDialog::OnWillShow() {
    StageOutcomeDialog::OnWillShow();
    Audio().PlaySound(core::SoundType::SfxVsEventLose);
    // The flag grows from nothing to full size and overshoots a little before it settles.
    engine::ScaleTo(*_flag, 1.0F, 0.45).From(engine::Vector2{}).SetEase(engine::Ease::OutBack);
}

void StagedRaceCompletedDialog::OnData() {
    const StageFinishContext& outcome = Data().Outcome;
    _trophyMask->SetSprite(Look().TrophyMask);
    _trophy->SetSprite(Look().GetTrophy(outcome.Trophy));
    // Prepare belongs to the filling; Animate follows in OnWillShow.
    _trophyAnimation->Prepare();
    _trophyName->Setup(std::to_underlying(outcome.Trophy));
    // The last stage may bring no prize. The dialog then passes null and still shows the trophy.
    _rewards->SetRewards(outcome.Reward ? &*outcome.Reward : nullptr);
}

void StagedRaceCompletedDialog::OnWillShow() {
    StageOutcomeDialog::OnWillShow();
    Audio().PlaySound(core::SoundType::SfxVsEventWin);
    _trophyAnimation->Animate();
}

}  // namespace races
