/*
 * Drives the dialogs at the end of a battle week: sound and animation on showing, then a claim
 * button that hands control to the `Claimed` callback.
 */
#include "features/battle/screen/BattleEndDialogs.h"

#include "core/audio/IAudioManager.h"
#include "features/battle/trophies/BattleTrophyView.h"
#include "features/battle/week/BattleEvent.h"
#include "features/events/rewards/CompetitionRewardTrophyName.h"
#include "features/events/rewards/RewardViewContainer.h"
#include "features/events/rewards/TrophyAppearAnimation.h"
#include "ui/kit/buttons/BaseButton.h"

namespace battle {

void BattleEndDialog::OnWillShow() {
    _audio->PlaySound(_sound);
    _animation->Prepare();
    _claimButton->OnClickEvent.Subscribe(Showing(), [this] { ClaimReward(); });
}

void BattleEndDialog::OnShown() {
    _animation->Animate();
}

void BattleEndDialog::ClaimReward() {
    // Calling an empty `std::function` would throw.
    if (Data().Claimed) Data().Claimed();
}

void BattleEndRewardDialog::OnWillShow() {
    const BattleEvent& week = *Data().BattleEvent;
    _trophy->UpdateView(week.WinsCount, week);
    _trophyText->Setup(static_cast<int>(week.GetCurrentTrophy()));
    _rewards->SetRewards(Data().Rewards ? &*Data().Rewards : nullptr);
    // Called last, so that the trophy and the rewards are filled in before the animation is
    // prepared.
    BattleEndDialog::OnWillShow();
}

}  // namespace battle
