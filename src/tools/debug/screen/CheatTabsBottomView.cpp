/*
 * Keeps one button for each tab of the debug screen. The tabs service announces a new tab, which
 * adds a button; a tap on a button leads to SelectTab, which restyles all buttons, opens the tab
 * and scrolls the strip. Construct must subscribe before the first tab is created, as tabs are
 * announced just once.
 */
#include "tools/debug/screen/CheatTabsBottomView.h"

#include <algorithm>

#include "engine/ui/Label.h"
#include "engine/ui/controls/ScrollView.h"
#include "tools/debug/screen/CheatTabsService.h"
#include "ui/kit/scrolls/HorizontalScrollView.h"
#include "ui/themes/StyleSwitch.h"

namespace cheats {

void CheatTabHolderItemView::Init(int index, const std::string& name) {
    _index = index;
    _caption->SetText(name);
}

const std::string& CheatTabHolderItemView::TabName() const {
    // The caption doubles as the key for OpenTab, so it must stay equal to the tab's name.
    return _caption->GetText();
}

void CheatTabHolderItemView::UpdateState(bool isSelected) {
    IsActive = !isSelected;
    _style->SetStyle(isSelected ? 1 : 0);
}

void CheatTabsBottomView::Construct(ICheatTabsService& tabs, engine::Container& container) {
    _tabs = &tabs;
    _container = &container;
    tabs.OnTabCreated.Subscribe(this, &CheatTabsBottomView::AddItem);
}

void CheatTabsBottomView::WhenEnabled() {
    // Each time the strip is enabled it returns to the first tab.
    if (!_items.empty()) SelectTab(*_items.front());
}

void CheatTabsBottomView::AddItem(const std::string& name) {
    CheatTabHolderItemView& item = _itemTemplate.Create(*_container, _scrollView->Content());
    // The index is taken before the item is added, so it equals its place in _items, which
    // MoveToItem relies on.
    item.Init(static_cast<int>(_items.size()), name);
    item.OnTabSelected.Subscribe(this, &CheatTabsBottomView::SelectTab);
    _items.emplace_back(&item);
    if (_items.size() == 1) SelectTab(item);
}

void CheatTabsBottomView::SelectTab(CheatTabHolderItemView& item) {
    for (const auto& other : _items) other->UpdateState(other.Get() == &item);
    _tabs->OpenTab(item.TabName());
    MoveToItem(item.TabIndex());
}

// An item's position is that of its left edge.
void CheatTabsBottomView::MoveToItem(int index) {
    const engine::Node& item = _items.at(index)->GetNode();
    const float width = GetNode().Size().x;
    const float centred = item.AnchoredPosition().x + (item.Size().x - width) / 2;
    // With a view 400 wide and content of 1000, an item 100 wide at 500 gives 350; one at 0 gives
    // -150, raised to 0; one at 900 gives 750, cut to 600. The lower bound comes last, so content
    // narrower than the view stays at 0.
    const float x = std::max(std::min(centred, _scrollView->Content()->Size().x - width), 0.0F);
    // A slide still running would pull the content towards the former tab.
    _slide.Kill();
    _slide = ui::HorizontalScrollView::MoveContentScrollView(*_scrollView, -x, false);
}

}  // namespace cheats
