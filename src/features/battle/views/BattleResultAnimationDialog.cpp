/*
 * Fills the dialog for the winner and then plays the reveal. OnWillShow sets the pictures and
 * hides the avatar and the medal; Play fades them in and calls Completed at the end.
 */
#include "features/battle/views/BattleResultAnimationDialog.h"

#include "core/audio/IAudioManager.h"
#include "engine/particles/ParticleSystem.h"
#include "engine/scene/Node.h"
#include "engine/tween/Motions.h"
#include "engine/tween/Sequence.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Image.h"
#include "features/battle/IBattleOpponent.h"
#include "features/battle/views/BattleProfileView.h"
#include "ui/themes/StyleSwitch.h"

namespace battle {

void BattleResultAnimationDialog::OnWillShow() {
    const bool win = Data().Win;
    // Opponent holds the winner, who is the player just when win is true, so win can serve as
    // isPlayer.
    _profile->UpdateView(Data().Opponent->Profile(), win, Data().Opponent->HasBadge());
    _background->SetStyle(win ? 0 : 1);
    _ribbon->SetSprite(win ? _playerRibbon : _opponentRibbon);
    _avatarGroup->SetAlpha(0);
    _medal->SetAlpha(0);
}

engine::Task<> BattleResultAnimationDialog::Play() {
    _audio->PlaySound(Data().Win ? core::SoundType::SfxVsWin : core::SoundType::SfxVsLose);
    engine::Node& medal = _medal->GetNode();
    // The medal grows from 0.4 to 0.7 and settles from 0.7 to 1.0, while its fade runs from 0.4 to
    // 0.8.
    co_await engine::Sequence(Showing())
        .Append(ScaleTo(_avatarGroup->GetNode(), 1.0F, 0.4).From({0.25F, 0.25F}))
        .Join(FadeTo(*_avatarGroup, 1, 0.4))
        .InsertCallback(0.4, this, [this] { _particles->Play(); })
        .Insert(0.4, FadeTo(*_medal, 1, 0.4))
        .Insert(0.4, ScaleTo(medal, 1.2F, 0.3))
        .Insert(0.7, ScaleTo(medal, 1.0F, 0.3))
        .AppendInterval(_completionDelay);
    if (Data().Completed) Data().Completed();
}

}  // namespace battle
