/*
 * Fills a list with a thousand texts, in which twelve rows follow each title. Whether an item is a
 * title follows from its index alone, so the texts, the choice of template, the reuse of holders
 * and the assumed sizes agree.
 */
#include "tools/gallery/GalleryList.h"

#include "engine/scene/Node.h"
#include "engine/ui/Label.h"

namespace ui {
namespace {

using namespace engine;

constexpr int ItemsBelowTitle = 12;

bool IsTitle(int itemIndex) {
    return itemIndex % (ItemsBelowTitle + 1) == 0;
}

struct Row final : ViewsHolder {
    Ref<Label> label;
    bool isTitle = false;

    void CollectViews() override { label = Root().FindDown<Label>(); }
};

}  // namespace

void GalleryList::WhenStarted() {
    Init();
    std::vector<std::string> items;
    for (int i = 0; i < 1000; ++i) {
        std::string text = (IsTitle(i) ? "Chapter " : "Row ") + std::to_string(i);
        // Indices 2, 7, 12 and so on get the long text, and some titles are among them: 52 is 4 *
        // 13, and 52 % 5 is 2.
        if (i % 5 == 2) text += " says a little more than the others do, so it needs a second line";
        items.push_back(std::move(text));
    }
    _data.ResetItems(std::move(items));
}

Owned<ViewsHolder> GalleryList::CreateViewsHolder(int itemIndex) {
    auto row = MakeHolder<Row>(CreateView(IsTitle(itemIndex) ? _title : ItemTemplate()));
    row->isTitle = IsTitle(itemIndex);
    return row;
}

void GalleryList::UpdateViewsHolder(ViewsHolder& holder) {
    static_cast<Row&>(holder).label->SetText(_data[holder.ItemIndex()]);
    MeasureLater(holder);
}

// A holder keeps the view of the template it was made from, so it can only serve items of the same
// kind.
bool GalleryList::CanReuse(const ViewsHolder& holder, int itemIndex) const {
    return static_cast<const Row&>(holder).isTitle == IsTitle(itemIndex);
}

float GalleryList::AssumedSize(int itemIndex) const {
    return (IsTitle(itemIndex) ? _title : ItemTemplate()).Model().Size().y;
}

}  // namespace ui
