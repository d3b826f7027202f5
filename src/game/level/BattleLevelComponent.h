#pragma once

#include <memory>
#include <string>

#include "data/storage/Currency.h"
#include "data/storage/CurrencyExtensions.h"
#include "game/level/GameModeLevelComponent.h"
#include "model/LevelInfo.h"

namespace battle {
class IBattleOpponent;
}

namespace game {

// Marks a level as a battle between the player and a rival.
class BattleLevelComponent final : public IGameModeLevelComponent, public data::ICurrencyAliasProvider {
public:
    std::string GetGameModeName() const override { return "battle"; }
    std::string GetSourceType() const override { return data::CurrencySource::Battle; }
    std::string GetSourceName() const override { return "offer_battle"; }
    std::string GetAlias(const std::string& currencyName) const override { return currencyName + "_battle"; }

    std::shared_ptr<battle::IBattleOpponent> Player;
    std::shared_ptr<battle::IBattleOpponent> Opponent;  // a stored battle may have none
};

// What decided a battle. The numbers are stored.
enum class BattleWinType { Speed, Mistakes, Leave, Disconnect, Surrender };

// How a battle ended; an undecided level has no such component.
class BattleResultLevelComponent final : public model::ILevelComponent {
public:
    bool Win = false;
    BattleWinType WinType = BattleWinType::Speed;
};

// These return the mark and the result, or null.
inline BattleLevelComponent* IsBattle(const model::LevelInfo& level) {
    return level.GetComponent<BattleLevelComponent>();
}
inline const BattleResultLevelComponent* HasBattleResult(const model::LevelInfo& level) {
    return level.GetComponent<BattleResultLevelComponent>();
}

void SetBattleResult(model::LevelInfo& level, bool win, BattleWinType winType);

// Returns "faster_than_enemy" and so on, and an empty text for a defeat of an unknown kind.
std::string GetBattleResultAnalytic(const BattleResultLevelComponent& result);

}  // namespace game
