/*
 * Records how a battle ended as a component of the level, and turns that record into the text for
 * analytics.
 */
#include "game/level/BattleLevelComponent.h"

namespace game {

void SetBattleResult(model::LevelInfo& level, bool win, BattleWinType winType) {
    auto* result = level.GetComponent<BattleResultLevelComponent>();
    // An existing result is overwritten, so a level decided twice keeps the later outcome.
    if (!result) result = &level.AddComponent(std::make_shared<BattleResultLevelComponent>());
    result->Win = win;
    result->WinType = winType;
}

std::string GetBattleResultAnalytic(const BattleResultLevelComponent& result) {
    switch (result.WinType) {
        case BattleWinType::Speed:
            return result.Win ? "faster_than_enemy" : "slower_than_enemy";
        case BattleWinType::Mistakes:
            return result.Win ? "enemy_max_mistakes" : "max_mistakes";
        case BattleWinType::Leave:
            return result.Win ? "win" : "leave";
        case BattleWinType::Disconnect:
            return result.Win ? "win" : "disconnect";
        case BattleWinType::Surrender:
            return result.Win ? "win" : "surrender";
    }
    // Only a number outside the enum gets here; a win is still reported as "win".
    return result.Win ? "win" : "";
}

}  // namespace game
