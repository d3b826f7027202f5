#pragma once

#include "engine/container/ComponentsContainer.h"

namespace game {

// A view that the level's code looks up by its class.
class IGameScreenElement {
public:
    virtual ~IGameScreenElement() = default;
};

// The game screen as the level in play sees it.
class IGameScreen {
public:
    virtual ~IGameScreen() = default;
    // True while it is fully on display.
    virtual bool IsVisible() const = 0;
    virtual engine::IComponentsContainer<IGameScreenElement>& Elements() = 0;

    // The element, or none.
    template <class T>
    T* GetElement() {
        return Elements().template GetComponent<T>();
    }
};

}  // namespace game
