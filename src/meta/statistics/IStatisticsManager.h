#pragma once

#include "engine/container/ComponentsContainer.h"

namespace statistics {

// Something the player's record consists of.
class IStatisticsProvider {
public:
    virtual ~IStatisticsProvider() = default;
};

// Where every feature asks for statistics: `statistics.Get<ILevelStatistics>()`.
class IStatisticsManager {
public:
    virtual ~IStatisticsManager() = default;

    // The provider that answers for an interface, or none.
    template <class T>
    T* Get() {
        return static_cast<T*>(Find({&typeid(T), [](void* provider) -> void* {
                                         return dynamic_cast<T*>(static_cast<IStatisticsProvider*>(provider));
                                     }}));
    }

protected:
    virtual void* Find(engine::PartType type) = 0;
};

}  // namespace statistics
