/*
 * Runs the battle screen from opening to payout. PrepareWeek() fetches the current event and hands
 * the old and new counts to the pipeline, Show() plays them, and ClaimReward() then ends a
 * completed week and opens the dialog for its result. When that dialog reports back,
 * UpdateScreen() either starts the same round with the next week or leaves the screen. The methods
 * share _event, and most of them do nothing while it is null.
 */
#include "features/battle/screen/BattleScreenView.h"

#include <utility>

#include "core/eventmachine/IEventMachine.h"
#include "core/time/TimerView.h"
#include "engine/base/Guarded.h"
#include "engine/container/Container.h"
#include "engine/ui/CanvasGroup.h"
#include "features/battle/BattleSettings.h"
#include "features/battle/BattleStorage.h"
#include "features/battle/screen/BattleEndDialogs.h"
#include "features/battle/screen/BattleRewardInfo.h"
#include "features/battle/screen/FindOpponentButtonController.h"
#include "features/battle/views/BattleProfileView.h"
#include "features/battle/week/BattleEventRunner.h"
#include "features/events/rewards/RewardsDispatcher.h"
#include "social/profile/IProfile.h"
#include "ui/activities/IDialogsManager.h"
#include "ui/activities/IInputBlock.h"
#include "ui/activities/IScreensManager.h"
#include "ui/kit/buttons/BaseButton.h"

namespace battle {

void BattleScreenInstaller::InstallBindings(engine::Container& container) {
    container.Bind<FindOpponentButtonController>();
}

void BattleScreenView::Construct(core::IEventMachine& machine, ui::IDialogsManager& dialogs,
                                 ui::IScreensManager& screens, events::IRewardsDispatcher& rewards,
                                 FindOpponentButtonController& findOpponent,
                                 data::IConfigProvider<BattleSettings>& settings, data::IDatabase& database,
                                 ui::IInputBlock& inputBlock, social::IProfile& profile) {
    _machine = &machine;
    _dialogs = &dialogs;
    _screens = &screens;
    _rewards = &rewards;
    _findOpponent = &findOpponent;
    _settings = &settings;
    _storage = &database.Get<BattleStorage>();
    _inputBlock = &inputBlock;
    _profile = &profile;
}

// Takes no account of the activity data, which is why UpdateScreen() can ask with null.
bool BattleScreenView::CanOpen(const ui::ActivityDataPtr&) {
    const auto week = _machine->TryGetEvent<BattleEvent>();
    return week && week->HasBegun();
}

void BattleScreenView::OnWillShow() {
    PrepareWeek();
    // Without an event nothing is subscribed, so the buttons stay without handlers.
    if (!_event) return;
    _startButton->OnClickEvent.Subscribe(Showing(), [this] { _findOpponent->StartBattle(*_content); });
    _rewardsButton->OnClickEvent.Subscribe(Showing(), [this] { RewardsClick(); });
    _profile->Changed.Subscribe(Showing(), [this] { UpdatePlayerProfile(); });
    UpdatePlayerProfile();
}

// The counts are stored as seen before they move, so an end of the game in between leaves them right.
void BattleScreenView::PrepareWeek() {
    _event = _machine->TryGetEvent<BattleEvent>();
    if (!_event) return;
    _storage->TutorialShown.SetValue(true);
    _storage->BattleScreenOpened.SetValue(true);
    _storage->BattleStartedMessageShown.SetValue(true);
    _timer->SetTimer(_event->Timer);

    // Has to be built before the two SetValue() calls below, which overwrite the old counts. With
    // 3 wins stored and 5 in the event, the pipeline gets 3 as previous and 5 as current, and the
    // next visit starts from 5.
    const BattleContext context{.Previous = {engine::ToInt(_storage->PreviousWonLevelsCount),
                                             engine::ToInt(_storage->PreviousLostLevelsCount)},
                                .Current = {_event->WinsCount, _event->LoseCount}};
    _storage->PreviousWonLevelsCount.SetValue(_event->WinsCount);
    _storage->PreviousLostLevelsCount.SetValue(_event->LoseCount);
    _pipeline->Prepare(context, _event);
}

// Goes around PrepareWeek(), so the stored counts stay as they are. Show() still runs in full,
// including its claim.
void BattleScreenView::TestView(const BattleContext& context) {
    if (!_event) return;
    _pipeline->Prepare(context, _event);
    Showing()->Start(Show());
}

engine::Task<> BattleScreenView::Show() {
    if (!_event) co_return;
    // Lives as long as the coroutine, so input stays blocked through the animation and the claim,
    // and is released also when the animation throws.
    const ui::InputBlockScope blocked(*_inputBlock);
    co_await _pipeline->PlayAnimation();
    ClaimReward();
}

// The end of the week and its prize reach the disk in the same frame, before the dialog shows either.
void BattleScreenView::ClaimReward() {
    auto* runner = _machine->TryGetRunner<BattleEventRunner>();
    // Pays only if the machine still runs the very event that this screen has shown and that event
    // is completed. A week still in progress, or another one that has taken its place, ends here.
    if (!runner || runner->SharedEvent() != _event || _event->State() != core::EventState::Completed) return;
    // The trophy and its rewards are looked up before End(), while the week is still the runner's.
    const BattleTrophyType trophy = _event->GetCurrentTrophy();
    const events::RewardsBundle* rewards = _settings->Get().GetRewards(trophy);
    runner->End();
    _rewards->Claim(rewards);

    const auto dialog = trophy == BattleTrophyType::None ? ui::ActivityType::Of<BattleLoseDialog>()
                                                         : ui::ActivityType::Of<BattleEndRewardDialog>();
    const auto settings = std::make_shared<BattleEndSettings>();
    settings->BattleEvent = _event;
    if (rewards) settings->Rewards = *rewards;
    // The dialog may call this later, so the part that uses the screen is bound to Showing(). The
    // manager and the dialog type are captured by value, and closing needs nothing from the
    // screen. The screen is brought up to date first, while the dialog still stands over it.
    settings->Claimed = [dialogs = _dialogs, dialog,
                         update = engine::Guarded(Showing(), [this] { UpdateScreen(); })] {
        update();
        dialogs->Close(dialog);
    };
    _dialogs->Open(dialog, settings, {});
}

// The next week takes the place of the one that was claimed. Without one there is nothing to do here.
void BattleScreenView::UpdateScreen() {
    if (!CanOpen(nullptr)) {
        _screens->Back();
        return;
    }
    // The subscriptions from OnWillShow() belong to the same showing and stay in force, so the
    // event and the animation are all that has to be renewed.
    PrepareWeek();
    Showing()->Start(Show());
}

void BattleScreenView::RewardsClick() {
    BattleRewardInfoSettings settings;
    // Copies the rewards, so the dialog keeps its own map.
    settings.Rewards = _settings->Get().Rewards;
    settings.Medal = &_rewardsButton->GetNode();
    _dialogs->Open<BattleRewardInfo>(std::move(settings));
}

void BattleScreenView::UpdatePlayerProfile() {
    _profileView->UpdateView(*_profile, true, true);
}

}  // namespace battle
