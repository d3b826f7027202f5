/*
 * Draws a trophy from its type and count. UpdateView derives both from a number of wins and passes
 * them to Show, which also decides whether the counter is active; AnimateShowCounter depends on
 * that, so it belongs after Show.
 */
#include "features/battle/trophies/BattleTrophyView.h"

#include "engine/scene/Node.h"
#include "engine/tween/Motions.h"
#include "engine/tween/Tweens.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Image.h"
#include "engine/ui/Label.h"
#include "features/battle/trophies/BattleTrophyStyleConfig.h"
#include "features/battle/week/BattleEvent.h"

namespace battle {

void BattleTrophyView::Show(BattleTrophyType trophy, int count) {
    // The lookup uses map::at, so a type without a configured style throws std::out_of_range.
    const BattleTrophyStyle& style = (*_styles)[trophy];
    _image->SetSprite(style.TrophySprite);
    if (_mask) _mask->SetSprite(style.TrophyMask);
    _counter->GetNode().SetActive(trophy == BattleTrophyType::Gold);
    _counterText->SetText(std::to_string(count));
}

void BattleTrophyView::UpdateView(int wins, const BattleEvent& event) {
    Show(event.GetTrophy(wins), event.GetWinsAboveMax(wins));
}

engine::Tween BattleTrophyView::AnimateShowCounter() {
    if (!_counter->IsActive()) return {};
    return FadeTo(*_counter, 1, 0.2).From(0);
}

void BattleTrophyView::WhenDisabled() {
    // Completes a running fade, so a view disabled halfway does not keep a half transparent count.
    if (_counter) engine::CompleteTweens(_counter.Get());
}

}  // namespace battle
