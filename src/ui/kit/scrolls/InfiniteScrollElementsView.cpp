/*
 * Shows a long list with a fixed set of rows that are moved and refilled as the content scrolls.
 * `ReInit` takes the elements, makes the rows once, sizes the content and redraws; after that each
 * change of position leads to `UpdateView`. The rows hold plain pointers into `_elements`, which
 * owns what they show.
 */
#include "ui/kit/scrolls/InfiniteScrollElementsView.h"

#include <algorithm>

#include "engine/ui/controls/ScrollView.h"

namespace ui {

using namespace engine;

void ElementBaseView::ReInit(const IElement* element, bool isInit) {
    // A null element still gets through while the row is switched on, because `WhenDisabled`
    // clears `Element` without switching the row itself off.
    if (!isInit && element == Element && (element || !GetNode().IsActiveInItself())) return;
    GetNode().SetActive(element != nullptr);
    Element = element;
    if (element) UpdateStateState();
}

Node& InfiniteScrollElementsView::Content() const {
    return *_scrollRect->Content();
}

void InfiniteScrollElementsView::ReInit(std::vector<std::shared_ptr<const IElement>> elements) {
    _elements = std::move(elements);
    CreateElements();
    ChangeContentHeight();
    // The redraw is forced, since a new element may have the address of a freed one and would pass
    // for already drawn.
    UpdateView(true);
}

void InfiniteScrollElementsView::ScrollTo(int index) {
    const float step = _scrollSetting.Step();
    const float view = _scrollRect->Viewport().Size().y;
    const float end = std::max(Content().Size().y - view, 0.0F);
    // With a step of 100 and a view of 500, element 10 gives 1000 - 200 = 800, which leaves 200
    // above its row.
    const float middle = step * static_cast<float>(index) - (view - step) / 2;
    Content().SetAnchoredPosition({0, std::clamp(middle, 0.0F, end)});
    UpdateView(false);
}

void InfiniteScrollElementsView::CreateElements() {
    // Returning here also keeps the subscription below from being made twice.
    if (!_elementViews.empty()) return;
    const auto inSight = static_cast<int>(_scrollRect->Viewport().Size().y / _scrollSetting.Step());
    const int count = _scrollSetting._addAdditionalElements + inSight;
    for (int i = 0; i < count; ++i) {
        ElementBaseView& view = _row.Create(*_container, &Content());
        view.GetNode().SetActive(false);
        view.GetNode().SetName(std::to_string(i));
        _elementViews.emplace_back(&view);
    }
    _scrollRect->PositionChanged.Subscribe(this, [this](Vector2) { UpdateView(false); });
}

void InfiniteScrollElementsView::ChangeContentHeight() {
    const auto count = static_cast<float>(_elements.size());
    // There is one gap fewer than elements, and none in an empty list.
    const float gaps = _scrollSetting._spacingBetweenElement * std::max(count - 1, 0.0F);
    const float height = _scrollSetting._heightDefaultElement * count + gaps;
    Content().SetSize(Axis::Vertical, height);
    const bool scrolls = _scrollRect->Viewport().Size().y < height;
    _scrollRect->SetEnabled(scrolls);
    if (!scrolls) Content().SetAnchoredPosition({});
}

// Element i is always shown by row i modulo the number of rows, so one row moves to the other end at a time.
void InfiniteScrollElementsView::UpdateView(bool isInit) {
    const float step = _scrollSetting.Step();
    const int count = static_cast<int>(_elements.size());
    const int views = static_cast<int>(_elementViews.size());
    int first = static_cast<int>(Content().AnchoredPosition().y / step);
    // Half of the extra rows go above the view: at offset 730 with 3 extra, 7 - 1 makes 6 the
    // first. The outer limit of 0 also covers an empty list, where `count - 1` is -1.
    first = std::max(std::min(first - _scrollSetting._addAdditionalElements / 2, count - 1), 0);
    for (int index = first; index < first + views; ++index) {
        ElementBaseView& view = *_elementViews[static_cast<std::size_t>(index % views)];
        view.GetNode().SetAnchoredPosition({0, -step * static_cast<float>(index)});
        view.ReInit(index < count ? _elements[static_cast<std::size_t>(index)].get() : nullptr, isInit);
    }
}

}  // namespace ui
