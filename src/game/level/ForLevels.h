#pragma once

#include "engine/container/Container.h"
#include "game/level/GameServices.h"

namespace game {

// Lets every level in the scope of a binding, or below it, call what is bound: as a service and by each of
// the listener interfaces that its class has. Interfaces under which others need it are added behind:
//
//     ForLevels(container.Bind<SelectionService>()).As<ISelectionService>();
template <class T>
engine::Binder<T> ForLevels(engine::Binder<T> binder) {
    const auto bind = [&]<class Interface>(std::type_identity<Interface>) {
        if constexpr (std::derived_from<T, Interface>) binder.template As<Interface>();
    };
    bind(std::type_identity<IGameService>());
    bind(std::type_identity<IGameInitializedListener>());
    bind(std::type_identity<IGameStartedListener>());
    bind(std::type_identity<IGameStoppedListener>());
    bind(std::type_identity<IGameCompletedListener>());
    return binder;
}

}  // namespace game
