/*
 * Turns the history entries into the rows of the scroll list, with a heading before each new day.
 * Build sorts pointers to the entries and then makes one row for each, while the level behind a
 * row is loaded later, when Level is first called. A level that was just won is put in as an extra
 * item and keeps its own object, by which Holds can find it.
 */
#include "meta/history/screen/LevelsHistoryRows.h"

#include <algorithm>

#include "data/levels/ILevelInfosManager.h"
#include "data/statistics/ICoreLevelStatistics.h"
#include "game/level/LevelsHistoryComponent.h"
#include "model/LevelDefinition.h"

namespace meta {

const std::shared_ptr<model::LevelInfo>& LevelsHistoryViewModel::Level() {
    // A given level is returned at once. The flag is set by the first request, so a load that
    // failed is not tried again and stays null.
    if (_level || std::exchange(_isRequested, true)) return _level;
    _level = _levels.GetLevel(_entry.Difficulty, _entry.Index, _entry.Version);
    if (!_level) return _level;
    // A built-in level stands in for a download that is gone. It takes the entry's name, or its win would not
    // find the entry.
    _level->index = _entry.Index;
    _level->Definition()->version = _entry.Version;
    game::MarkAsHistoryLevel(*_level, _entry.PlayDay);
    return _level;
}

std::vector<LevelsHistoryRow> LevelsHistoryDataModelBuilder::Build(
    const LevelsHistoryList& history, const std::shared_ptr<model::LevelInfo>& current) const {
    std::vector<const LevelsHistoryData*> items;
    // Declared outside the block because the items point to it until the rows are built.
    LevelsHistoryData won;
    if (const auto* mark = current ? game::IsLevelHistory(*current) : nullptr) {
        won = LevelsHistoryData::Of(mark->Day, *current);
        items.push_back(&won);
    }
    for (const LevelsHistoryData& entry : history) items.push_back(&entry);

    const auto favorite = _statistics.Get<statistics::ICoreLevelStatistics>()->FavoriteDifficulty();
    const auto rank = [favorite](const LevelsHistoryData* item) {
        // The favourite gets 0 and the others their enum value plus 1, so they keep their order
        // behind it.
        return item->Difficulty == favorite ? 0 : static_cast<int>(item->Difficulty) + 1;
    };
    // Later days come first, and the negative day of undated entries puts them last. The sort is
    // stable, so entries of equal day and rank keep their order.
    std::ranges::stable_sort(items, [&](const LevelsHistoryData* a, const LevelsHistoryData* b) {
        return a->PlayDay != b->PlayDay ? a->PlayDay > b->PlayDay : rank(a) < rank(b);
    });

    std::vector<LevelsHistoryRow> rows;
    std::int64_t day = 0;
    for (const LevelsHistoryData* item : items) {
        // Days 9, 9 and 4 give a heading, two levels, a second heading and one level. This relies
        // on the sort having put equal days together.
        if (item->PlayDay != day) rows.push_back(std::make_shared<LevelsHistoryTitleModel>(item->PlayDay));
        day = item->PlayDay;
        rows.push_back(
            std::make_shared<LevelsHistoryViewModel>(*item, _levels, item == &won ? current : nullptr));
    }
    return rows;
}

}  // namespace meta
