#pragma once

#include <memory>

#include "meta/history/LevelsHistoryData.h"

namespace data {
class ILevelInfosManager;
}
namespace statistics {
class IStatisticsManager;
}

namespace meta {

// A row of the list: the heading of a day, or a level.
class LevelsHistoryScrollBaseModel {
public:
    virtual ~LevelsHistoryScrollBaseModel() = default;
};

using LevelsHistoryRow = std::shared_ptr<LevelsHistoryScrollBaseModel>;

class LevelsHistoryTitleModel final : public LevelsHistoryScrollBaseModel {
public:
    explicit LevelsHistoryTitleModel(std::int64_t date) : Date(date) {}

    const std::int64_t Date;  // a global day; negative for the undated entries
};

class LevelsHistoryViewModel final : public LevelsHistoryScrollBaseModel {
public:
    // A row that is given no level fetches it when it is first needed.
    LevelsHistoryViewModel(LevelsHistoryData entry, data::ILevelInfosManager& levels,
                           std::shared_ptr<model::LevelInfo> level)
        : _entry(std::move(entry)), _levels(levels), _level(std::move(level)) {}

    // Returns the level, or null if it cannot be loaded. It is fetched only once.
    const std::shared_ptr<model::LevelInfo>& Level();
    // This does not fetch the level, so that a long list can be searched quickly.
    bool Holds(const model::LevelInfo& level) const { return _level.get() == &level; }

private:
    LevelsHistoryData _entry;
    data::ILevelInfosManager& _levels;
    std::shared_ptr<model::LevelInfo> _level;
    bool _isRequested = false;
};

// Puts the entries under their days, the latest first. Within a day the favourite difficulty leads.
class LevelsHistoryDataModelBuilder final {
public:
    LevelsHistoryDataModelBuilder(data::ILevelInfosManager& levels,
                                  statistics::IStatisticsManager& statistics)
        : _levels(levels), _statistics(statistics) {}

    // `current` is a level that was just won, or null. It has left the history and gets a last row.
    std::vector<LevelsHistoryRow> Build(const LevelsHistoryList& history,
                                        const std::shared_ptr<model::LevelInfo>& current) const;

private:
    data::ILevelInfosManager& _levels;
    statistics::IStatisticsManager& _statistics;
};

}  // namespace meta
