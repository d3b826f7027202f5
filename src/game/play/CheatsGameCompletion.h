#pragma once

#include "game/level/GameServices.h"

namespace data {
class IDatabase;
}

namespace game {

// Fills all cells but one when a level begins, for testers who have asked for that on the debug screen.
class CheatsGameCompletion final : public IGameStartedListener {
public:
    explicit CheatsGameCompletion(data::IDatabase& database) : _database(database) {}

    void OnGameStarted(GameState& gameState) override;

private:
    data::IDatabase& _database;
};

}  // namespace game
