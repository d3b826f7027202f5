#pragma once

#include "engine/base/Owner.h"
#include "features/battle/IBattleOpponent.h"

namespace model {
class LevelCell;
class LevelInfo;
}  // namespace model

namespace battle {

// Follows the player's board.
class PlayerLevelProgress final : public ILevelProgress {
public:
    int Max() const override { return _max; }
    int Current() const override { return _current; }
    // Returns the cell that solved the level, or null.
    model::LevelCell* LastCell() const { return _lastCell; }

    void Enable(game::GameState& gameState);
    void Disable() { _listener.reset(); }

private:
    void OnBoardUpdated(const model::LevelInfo& level);
    void SetCurrent(int cells);

    int _max = 0;
    int _current = 0;
    model::LevelCell* _lastCell = nullptr;
    engine::Owned<engine::Owner> _listener;
};

// The player's side. Its lives are those of the level.
class BattlePlayer final : public IBattleOpponent {
public:
    // Throws for a level without lives.
    BattlePlayer(const social::IProfileData& profile, const model::LevelInfo& level);

    bool HasBadge() const override { return true; }
    const social::IProfileData& Profile() const override { return _profile; }
    ILevelProgress& Progress() override { return PlayerProgress; }
    model::LevelLivesComponent& Lives() override { return *_lives; }

    void Start(game::GameState& gameState) override { PlayerProgress.Enable(gameState); }
    void Stop(game::GameState&) override { PlayerProgress.Disable(); }

    PlayerLevelProgress PlayerProgress;

private:
    const social::IProfileData& _profile;
    model::LevelLivesComponent* _lives;
};

}  // namespace battle
