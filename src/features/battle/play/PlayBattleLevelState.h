/*
 * Declares the states that open a battle and play it. The init state extends the common one with
 * the setup of the bot. The play state is both a level state and an owner, so its check and its
 * subscriptions are tied to it; each side reports to its own method, and both methods meet in
 * `CompleteLevel`, which speaks from the player's point of view.
 */
#pragma once

#include "data/settings/BaseDataRemoteConfig.h"
#include "engine/async/Task.h"
#include "engine/base/Owner.h"
#include "game/level/BattleLevelComponent.h"
#include "game/level/LevelStates.h"
#include "game/play/InitLevelState.h"

namespace data {
class IDatabase;
}

namespace battle {

class BattleBotSettings;
class BattleOpponentsUIService;
class BattleSides;

// Prepares the bot before the level opens.
class InitBattleLevelState final : public game::InitLevelState {
public:
    InitBattleLevelState(game::ILevelEvent& levelEvent, game::IBoosterController& booster,
                         data::IConfigProvider<BattleBotSettings>& settings)
        : InitLevelState(levelEvent, booster), _settings(settings) {}

    void Enter(game::GameContext& context) override;

private:
    data::IConfigProvider<BattleBotSettings>& _settings;
};

// The race: the first side that finishes wins, and the first that has no life left loses.
class PlayBattleLevelState final : public game::IPlayLevelState, public engine::Owner {
public:
    PlayBattleLevelState(BattleSides& sides, BattleOpponentsUIService& cards, data::IDatabase& database)
        : _sides(sides), _cards(cards), _database(database) {}

    void Enter(game::GameContext& context) override;
    void Exit() override;

private:
    engine::Task<> CheckSides();
    void OnPlayerResult(bool win, game::BattleWinType type) { CompleteLevel(win, type); }
    // The rival's win is the player's defeat: (true, `Speed`) becomes (false, `Speed`).
    void OnOpponentResult(bool win, game::BattleWinType type) { CompleteLevel(!win, type); }
    void CompleteLevel(bool win, game::BattleWinType type);
    void ReportBonusLife(const model::LevelInfo& level) const;

    BattleSides& _sides;
    BattleOpponentsUIService& _cards;
    data::IDatabase& _database;
    // Set from `Enter` to `Exit` and null otherwise, which tells whether results still count.
    game::GameContext* _context = nullptr;
};

}  // namespace battle
