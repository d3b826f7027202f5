#pragma once

#include <typeindex>
#include <unordered_map>
#include <vector>

#include "data/statistics/IStatisticsManager.h"
#include "engine/container/Container.h"

namespace statistics {

// Searches the aggregators first, then all other providers in the order in which they were bound.
class StatisticsManager final : public IStatisticsManager {
public:
    explicit StatisticsManager(const engine::All<IStatisticsProvider>& providers);

protected:
    void* Find(engine::PartType type) override;
    void* FindWhere(const Match& match) override;

private:
    std::vector<IStatisticsProvider*> _providers;
    std::unordered_map<std::type_index, void*> _found;
};

}  // namespace statistics
