#pragma once

#include <memory>

#include "game/level/ElementsContainer.h"

namespace engine {
class Node;
}
namespace model {
class LevelInfo;
}

namespace game {

class HidingElement;

// The game screen as the level in play sees it.
class IGameScreen {
public:
    virtual ~IGameScreen() = default;
    // Returns true while the screen is fully on display.
    virtual bool IsVisible() const = 0;
    // Plays this level in place of the one on the screen.
    virtual void StartLevel(std::shared_ptr<model::LevelInfo> level) = 0;

    virtual engine::Node& View() = 0;
    // The strip below the board, and the row of tools.
    virtual HidingElement& UnderGrid() = 0;
    virtual HidingElement& ControlButtons() = 0;

    // A game mode puts its header, and its additions to the top buttons, under these nodes.
    virtual engine::Node& HeaderParent() = 0;
    virtual engine::Node& GameNavigationParent() = 0;

    virtual ElementsContainer& Elements() = 0;
    // Returns the element of this type, or null.
    template <class T>
    T* GetElement() {
        return Elements().GetElement<T>();
    }
};

}  // namespace game
