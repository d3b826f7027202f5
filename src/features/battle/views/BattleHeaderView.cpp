/*
 * Keeps a side's card in step with its lives and progress. Changes arrive through subscriptions
 * and are drawn only while updates are allowed and a side is set. Allowing updates redraws the
 * card at once, so it catches up with what changed in the meantime.
 */
#include "features/battle/views/BattleHeaderView.h"

#include <utility>

#include "engine/scene/Node.h"
#include "engine/ui/Label.h"
#include "features/battle/IBattleOpponent.h"
#include "features/battle/views/BattleProfileView.h"
#include "game/booster/BoosterAppbarButton.h"
#include "game/header/LivesView.h"
#include "game/header/TimeView.h"
#include "model/LevelLivesComponent.h"

namespace battle {

void BattleOpponentView::SetOpponent(std::shared_ptr<IBattleOpponent> side, bool isPlayer) {
    // The old side must be unsubscribed before _side is replaced, or its changes would go on
    // redrawing this card.
    RemoveOpponent();
    _side = std::move(side);
    _profile->UpdateView(_side->Profile(), isPlayer, _side->HasBadge());
    _side->Lives().Changed.Subscribe(this, [this] { ShowLives(true); });
    _side->Progress().Changed.Subscribe(this, [this] { ShowProgress(); });
    // Draws the new side's first state, without animating its lives, even if the card was frozen
    // before.
    SetAllowUpdates(true);
}

void BattleOpponentView::RemoveOpponent() {
    if (!_side) return;
    _side->Lives().Changed.Unsubscribe(this);
    _side->Progress().Changed.Unsubscribe(this);
    _side = nullptr;
}

void BattleOpponentView::SetAllowUpdates(bool allow) {
    _allowUpdates = allow;
    ShowLives(false);
    ShowProgress();
}

void BattleOpponentView::ShowLives(bool animate) {
    if (_allowUpdates && _side) _lives->UpdateLives(&_side->Lives(), animate);
}

void BattleOpponentView::ShowProgress() {
    if (_allowUpdates && _side) SetProgress(_side->Progress().Percentage(), _side->Progress().Current());
}

void BattleOpponentView::SetProgress(float fraction, int number) {
    const engine::Vector2 track = _progressBar->Parent()->Size();
    // The bar is never shorter than the track is high. On a track of 200 by 20, a fraction of 0
    // gives a length of 20, 0.5 gives 110 and 1 gives 200.
    _progressBar->SetInset(_progressEdge, 0, track.y + (track.x - track.y) * fraction);
    _progressText->SetText(std::to_string(number));
}

std::vector<game::IGameScreenElement*> BattleHeaderView::SubElements() const {
    return {_timeView.Get(), _booster.Get()};
}

}  // namespace battle
