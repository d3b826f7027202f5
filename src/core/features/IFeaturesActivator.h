#pragma once

#include "engine/container/Container.h"

namespace core {

// Knows which features are open to the player. Each is named by the class of its activator, for which a
// forward declaration is enough: `features.IsActive<battle::BattleFeatureActivator>()`.
class IFeaturesActivator {
public:
    virtual ~IFeaturesActivator() = default;
    template <class T>
    bool IsActive() {
        return IsActive(engine::KeyOf<T>());
    }

protected:
    virtual bool IsActive(engine::TypeKey feature) = 0;
};

}  // namespace core
