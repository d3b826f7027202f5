#pragma once

#include "game/level/IGameScreen.h"

namespace game {

class GameState;

// Takes the taps beside the cells, which clear the selection.
class IGameFieldButton : public virtual IGameScreenElement {
public:
    virtual void ReInit(GameState& gameState) = 0;
};

}  // namespace game
