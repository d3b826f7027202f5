#pragma once

#include "engine/async/Task.h"
#include "engine/tween/Tween.h"
#include "engine/ui/controls/ListView.h"
#include "meta/history/screen/LevelsHistoryRows.h"

namespace meta {

class LevelsHistoryRowView;

// The list of headings and levels. Rows are named by their models, since their indexes change whenever a
// level turns out to be missing.
class LevelsHistoryScrollAdapter final : public engine::ListView {
public:
    static void Fields(auto& f) {
        ListView::Fields(f);
        f("_titleTemplate", &LevelsHistoryScrollAdapter::_titleTemplate);
    }

    engine::Event<std::shared_ptr<model::LevelInfo>> LevelSelected;

    void SetItems(std::vector<LevelsHistoryRow> rows);
    void Clear() { SetItems({}); }

    // These return -1 or null if there is no such row.
    int FindLevelIndex(const model::LevelInfo& level) const;
    int IndexOf(const LevelsHistoryRow& row) const;
    LevelsHistoryRow RowAt(int index) const;
    // Returns null for a row that is out of sight.
    LevelsHistoryRowView* ViewOf(const LevelsHistoryRow& row) const;
    // Returns the heading above a level that is the only one of its day, and else none.
    LevelsHistoryRow LonelyHeading(const LevelsHistoryRow& row) const;

    // Shrinks the row to nothing and removes it. A row that is still shrinking goes at once.
    engine::Tween RemoveItemAnimated(const LevelsHistoryRow& row, double duration);

private:
    class LevelsHistoryScrollViewHolder;

    engine::Owned<engine::ViewsHolder> CreateViewsHolder(int index) override;
    void UpdateViewsHolder(engine::ViewsHolder& holder) override;
    bool CanReuse(const engine::ViewsHolder& holder, int index) const override;
    void BeforeRecycle(engine::ViewsHolder& holder) override;
    float AssumedSize(int index) const override;

    LevelsHistoryViewModel* LevelRowAt(int index) const;
    const engine::Template& TemplateAt(int index) const;
    engine::Task<> RemoveItemAsync(LevelsHistoryRow row);
    void Remove(const LevelsHistoryRow& row);

    engine::Template _titleTemplate;
    engine::ListData<LevelsHistoryRow> _rows{*this};
    engine::Tween _collapse;
};

}  // namespace meta
