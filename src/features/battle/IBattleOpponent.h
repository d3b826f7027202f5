#pragma once

#include "engine/base/Event.h"

namespace game {
class GameState;
}

namespace model {
class LevelLivesComponent;
}

namespace social {
class IProfileData;
}

namespace battle {

// How many of the level's empty cells one side has filled.
class ILevelProgress {
public:
    virtual ~ILevelProgress() = default;

    engine::Event<> Changed;

    virtual int Max() const = 0;
    virtual int Current() const = 0;

    // Returns the filled share, from 0 to 1.
    float Percentage() const { return ShareOf(Max()); }
    bool IsCompleted() const { return Current() >= Max(); }

protected:
    float ShareOf(int whole) const {
        return whole == 0 ? 0 : static_cast<float>(Current()) / static_cast<float>(whole);
    }
};

// One side of a battle: the player or the rival.
class IBattleOpponent {
public:
    virtual ~IBattleOpponent() = default;

    // The player's own avatar wears a badge.
    virtual bool HasBadge() const = 0;
    virtual const social::IProfileData& Profile() const = 0;
    virtual ILevelProgress& Progress() = 0;
    virtual model::LevelLivesComponent& Lives() = 0;

    // A side plays between `Start` and `Stop`. Both get the player's board.
    virtual void Start(game::GameState& gameState) = 0;
    virtual void Stop(game::GameState& gameState) = 0;
};

}  // namespace battle
