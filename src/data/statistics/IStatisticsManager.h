#pragma once

#include <functional>

#include "engine/container/ComponentsContainer.h"

namespace statistics {

// One part of the player's statistics.
class IStatisticsProvider {
public:
    virtual ~IStatisticsProvider() = default;
};

// A provider of which there are several, each for its own keys.
template <class Key>
class IStatisticsProviderT : public IStatisticsProvider {
public:
    virtual bool CanHandle(const Key& /*key*/) const { return true; }
};

// A provider that sums others up. Asking for an interface that both it and its parts have gives the sum.
class IStatisticsAggregator : public IStatisticsProvider {};

// Statistics that belong to a sum of the same kind. They are bound under this too, and that is how the sum
// finds them:
//
//     container.Bind<DailyStatistics>().As<IStatisticsProvider, IAggregatedStatistics<ILevelStatistics>>();
template <class Statistics>
class IAggregatedStatistics : public Statistics {};

// The place where every feature asks for statistics: `statistics.Get<ILevelStatistics>()`.
class IStatisticsManager {
public:
    virtual ~IStatisticsManager() = default;

    // Returns the provider that answers for an interface, or null.
    template <class T>
    T* Get() {
        return static_cast<T*>(Find({&typeid(T), [](void* provider) -> void* {
                                         return dynamic_cast<T*>(static_cast<IStatisticsProvider*>(provider));
                                     }}));
    }
    // Returns the provider, among several of this type, that knows this key.
    template <class T, class Key>
    T* Get(const Key& key) {
        return static_cast<T*>(FindWhere([&key](IStatisticsProvider& provider) -> void* {
            const auto* keyed = dynamic_cast<const IStatisticsProviderT<Key>*>(&provider);
            return keyed && keyed->CanHandle(key) ? dynamic_cast<T*>(&provider) : nullptr;
        }));
    }

protected:
    using Match = std::function<void*(IStatisticsProvider& provider)>;
    virtual void* Find(engine::PartType type) = 0;
    virtual void* FindWhere(const Match& match) = 0;
};

}  // namespace statistics
