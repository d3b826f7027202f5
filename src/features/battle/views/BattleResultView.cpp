/*
 * Chooses the battle variant of the final screen and fills it. The selector and Init both look for
 * the battle on the level in the screen's data; Init then reads who won and hands each side to its
 * own view, the opponent with the outcome turned round. With no battle or no result, Init hides
 * the node and leaves the rest untouched.
 */
#include "features/battle/views/BattleResultView.h"

#include <algorithm>

#include "engine/scene/Node.h"
#include "features/battle/IBattleOpponent.h"
#include "features/battle/views/BattleProfileView.h"
#include "game/result/FinalScreenData.h"
#include "ui/localization/LocalizedLabel.h"

namespace result {
class FinalScreen;
}

namespace battle {

std::optional<ui::ActivityVariant> BattleFinalScreenVariantSelector::TryGetVariant(
    ui::ActivityType type, const ui::ActivityDataPtr& data) {
    // Null data or data of another kind gives a null result, and the checks below then end in
    // nullopt.
    const auto* result = dynamic_cast<const game::FinalScreenData*>(data.get());
    const bool isBattle = result && result->Level && game::IsBattle(*result->Level);
    if (!isBattle || type != ui::ActivityType::Of<result::FinalScreen>()) return std::nullopt;
    return ui::ActivityVariant{type, "Battle"};
}

void BattleResultOpponentView::Set(const IBattleOpponent* side, bool isPlayer, bool win) {
    GetNode().SetActive(side != nullptr);
    if (!side) return;
    _profile->UpdateView(side->Profile(), isPlayer, side->HasBadge());
    _winMarker->SetActive(win);
    _picture->SetLocalScale(win ? 1 : _loserScale);
}

void BattleResultView::Init(const game::FinalScreenData& data) {
    const game::BattleLevelComponent* battle = data.Level ? game::IsBattle(*data.Level) : nullptr;
    // Runs only once battle is set, which also proves that data.Level can be dereferenced.
    const game::BattleResultLevelComponent* result = battle ? game::HasBattleResult(*data.Level) : nullptr;
    GetNode().SetActive(result != nullptr);
    if (!result) return;

    const bool win = result->Win;
    _title->SetKey((win ? _winText : _loseText).Key());
    _message->SetKey(GetResultMessageKey(win, result->WinType));
    _player->Set(battle->Player.get(), true, win);
    _opponent->Set(battle->Opponent.get(), false, !win);
    // Both lists are set each time, so a view that is used again drops the decor of the last
    // outcome.
    for (const auto& node : _winDecor) node->SetActive(win);
    for (const auto& node : _loseDecor) node->SetActive(!win);
}

std::string BattleResultView::GetResultMessageKey(bool win, game::BattleWinType type) const {
    const auto found = std::ranges::find(_resultMessages, type, &ResultMessage::WinType);
    if (found == _resultMessages.end()) return {};
    return (win ? found->WinMessage : found->LoseMessage).Key();
}

}  // namespace battle
