/*
 * Fills a recycling list with headings and levels and takes rows out again, either shrinking or
 * later in the frame. SetItems hands the rows to _rows, and the list then asks for templates,
 * sizes, holders and content by index. Work that spans several frames holds on to the row itself
 * and looks its index up anew, as removals shift the indexes. A choice in a level view is passed
 * on through the list's own LevelSelected event.
 */
#include "meta/history/screen/LevelsHistoryScrollAdapter.h"

#include <algorithm>

#include "engine/async/Waits.h"
#include "engine/scene/Node.h"
#include "meta/history/screen/LevelsHistoryView.h"

namespace meta {

using engine::ViewsHolder;

// A holder has one of the two row views: a heading or a level.
class LevelsHistoryScrollAdapter::LevelsHistoryScrollViewHolder final : public ViewsHolder {
public:
    LevelsHistoryTitleView* Title = nullptr;
    LevelsHistoryView* Level = nullptr;

    // Needs CollectViews to have run, and a template that carries one of the two views: without a
    // title, Level is dereferenced unchecked.
    LevelsHistoryRowView& View() const { return Title ? static_cast<LevelsHistoryRowView&>(*Title) : *Level; }

    void CollectViews() override {
        Title = Root().Find<LevelsHistoryTitleView>();
        Level = Root().Find<LevelsHistoryView>();
    }
};

void LevelsHistoryScrollAdapter::SetItems(std::vector<LevelsHistoryRow> rows) {
    Init();
    // A collapse that went on could remove its row from the new list, if that holds the same row.
    _collapse.Kill();
    _rows.ResetItems(std::move(rows));
    if (ItemCount() > 0) ScrollTo(0, 0, 0.5F);
}

int LevelsHistoryScrollAdapter::FindLevelIndex(const model::LevelInfo& level) const {
    for (int index = 0; index < _rows.Count(); ++index) {
        if (const auto* row = LevelRowAt(index); row && row->Holds(level)) return index;
    }
    return -1;
}

int LevelsHistoryScrollAdapter::IndexOf(const LevelsHistoryRow& row) const {
    const auto found = std::ranges::find(_rows.Items(), row);
    return found == _rows.Items().end() ? -1 : static_cast<int>(found - _rows.Items().begin());
}

LevelsHistoryRow LevelsHistoryScrollAdapter::RowAt(int index) const {
    // The range check lets callers ask for neighbours beyond either end, as LonelyHeading does,
    // and get null.
    return index >= 0 && index < _rows.Count() ? _rows.Items()[static_cast<std::size_t>(index)] : nullptr;
}

LevelsHistoryViewModel* LevelsHistoryScrollAdapter::LevelRowAt(int index) const {
    return dynamic_cast<LevelsHistoryViewModel*>(RowAt(index).get());
}

LevelsHistoryRowView* LevelsHistoryScrollAdapter::ViewOf(const LevelsHistoryRow& row) const {
    const auto* holder = static_cast<LevelsHistoryScrollViewHolder*>(HolderOf(IndexOf(row)));
    return holder ? &holder->View() : nullptr;
}

LevelsHistoryRow LevelsHistoryScrollAdapter::LonelyHeading(const LevelsHistoryRow& row) const {
    const int index = IndexOf(row);
    // With heading, level, heading at 0, 1, 2, neither neighbour of row 1 is a level, so row 0 is
    // returned. With a second level at 2 the heading is still needed and the result is null. A row
    // that is not listed also gives null.
    return LevelRowAt(index - 1) || LevelRowAt(index + 1) ? nullptr : RowAt(index - 1);
}

engine::Tween LevelsHistoryScrollAdapter::RemoveItemAnimated(const LevelsHistoryRow& row, double duration) {
    // Finishing the earlier collapse runs its OnComplete, so its row is removed before _collapse
    // is overwritten.
    _collapse.Complete();
    const auto shrink = [this, row](float share) {
        // The index is looked up at each step because other rows may go meanwhile. The size always
        // starts from the template's: a height of 200 at a share of 0.25 gives 50.
        if (const int index = IndexOf(row); index >= 0) ResizeItem(index, AssumedSize(index) * share);
    };
    _collapse = engine::Animate(this, 1.0F, 0.0F, duration, shrink)
                    .SetEase(engine::Ease::Linear)
                    .OnComplete(this, [this, row] { Remove(row); });
    return _collapse;
}

// The list cannot change while it shows its items, so a row without a level goes later in the frame.
engine::Task<> LevelsHistoryScrollAdapter::RemoveItemAsync(LevelsHistoryRow row) {
    co_await engine::AtPoint(engine::FramePoint::LateUpdate);
    // The heading must be found before the row goes, since afterwards the row has no neighbours to
    // look at. If there is none, Remove gets null, finds no such row and does nothing.
    const LevelsHistoryRow heading = LonelyHeading(row);
    Remove(row);
    Remove(heading);
}

void LevelsHistoryScrollAdapter::Remove(const LevelsHistoryRow& row) {
    if (const int index = IndexOf(row); index >= 0) _rows.RemoveItems(index, 1);
}

const engine::Template& LevelsHistoryScrollAdapter::TemplateAt(int index) const {
    return LevelRowAt(index) ? ItemTemplate() : _titleTemplate;
}

float LevelsHistoryScrollAdapter::AssumedSize(int index) const {
    // Measures the template's model, so a size is known before a view exists.
    return TemplateAt(index).Model().Size().y;
}

engine::Owned<ViewsHolder> LevelsHistoryScrollAdapter::CreateViewsHolder(int index) {
    auto holder = MakeHolder<LevelsHistoryScrollViewHolder>(CreateView(TemplateAt(index)));
    // Subscribes once per holder, not once per row, so reuse does not add further subscriptions. A
    // heading has nothing to select.
    if (holder->Level) {
        holder->Level->LevelSelected.Subscribe(
            this, [this](const std::shared_ptr<model::LevelInfo>& level) { LevelSelected.Raise(level); });
    }
    return holder;
}

void LevelsHistoryScrollAdapter::UpdateViewsHolder(ViewsHolder& holder) {
    const auto& views = static_cast<LevelsHistoryScrollViewHolder&>(holder);
    const LevelsHistoryRow row = RowAt(holder.ItemIndex());
    // The unchecked casts rely on TemplateAt and CanReuse, which keep the kind of holder and the
    // kind of row the same.
    if (views.Title) return views.Title->Setup(static_cast<LevelsHistoryTitleModel&>(*row).Date);
    const auto& level = static_cast<LevelsHistoryViewModel&>(*row).Level();
    views.Level->Setup(level);
    if (!level) Start(RemoveItemAsync(row));
}

bool LevelsHistoryScrollAdapter::CanReuse(const ViewsHolder& holder, int index) const {
    // True if both are levels or neither is.
    return (static_cast<const LevelsHistoryScrollViewHolder&>(holder).Level != nullptr) ==
           (LevelRowAt(index) != nullptr);
}

void LevelsHistoryScrollAdapter::BeforeRecycle(ViewsHolder& holder) {
    static_cast<LevelsHistoryScrollViewHolder&>(holder).View().Recycle();
}

}  // namespace meta
