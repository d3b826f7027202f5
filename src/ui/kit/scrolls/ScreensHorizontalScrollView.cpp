/*
 * Passes each drag by hand to one scroll view, either the sideways one or that of the page under
 * the finger. The first `OnDrag` makes the choice and `_isInit` holds it until `OnEndDrag`, which
 * then lets the base class settle on a page. Indices count closed pages too, while `MaxElement`
 * counts open ones.
 */
#include "ui/kit/scrolls/ScreensHorizontalScrollView.h"

#include <algorithm>
#include <cmath>

#include "engine/tween/Motions.h"
#include "engine/tween/Tweens.h"
#include "engine/ui/controls/ScrollView.h"

namespace ui {
namespace {

using namespace engine;

bool IsOpen(const Ref<ScrollItemView>& page) {
    return page->GetNode().IsActiveInItself();
}

// A view that was pulled beyond its end would stay there once it is switched off.
void BringBack(ScrollView& view) {
    Node& content = *view.Content();
    const Vector2 pulled = content.AnchoredPosition();
    // The view is set to its limit only to read where the content would rest; then the pulled
    // position is restored and the slide starts from it.
    view.SetNormalizedPosition(Axis::Vertical,
                               std::clamp(view.NormalizedPosition(Axis::Vertical), 0.0F, 1.0F));
    const float rest = content.AnchoredPosition().y;
    if (rest == pulled.y) return;
    content.SetAnchoredPosition(pulled);
    MoveYTo(content, rest, 0.2);
}

}  // namespace

void PagesScrollView::FitPages() {
    HorizontalScrollView::FitPages();
    float x = 0;
    for (const Ref<ScrollItemView>& item : _items) {
        item->GetNode().SetSize({Width, Height});
        item->GetNode().SetAnchoredPosition({x, 0});
        // A closed page shares its place with the next open one: at a width of 800 with the middle
        // of three closed, they stand at 0, 800 and 800, and the content is 1600 wide.
        if (IsOpen(item)) x += Width;
    }
    ScrollRect()->Content()->SetSize({x, Height});
}

int PagesScrollView::MaxElement() const {
    return static_cast<int>(std::ranges::count_if(_items, IsOpen));
}

float PagesScrollView::PlaceOf(int index) const {
    return _items.at(static_cast<std::size_t>(index))->GetNode().AnchoredPosition().x;
}

int PagesScrollView::Neighbour(int step) const {
    // Closed pages are skipped: from 0 with page 1 closed, a step of 1 gives 2. A step of 0 must
    // not enter the loop, as `i` would never change.
    for (int i = CurrentIndex + step; step != 0 && i >= 0 && i < std::ssize(_items); i += step) {
        if (IsOpen(_items[static_cast<std::size_t>(i)])) return i;
    }
    return CurrentIndex;
}

void PagesScrollView::OnDrag(const PointerData& pointer) {
    if (!_isInit) {
        if (IsSliding()) return;
        _isInit = true;
        DisableAllScrolls();
        _choiceScrollRect = GetChoiceScrollRect(pointer);
        // A slide begun by `BringBack` would otherwise pull against the finger.
        KillTweens(_choiceScrollRect->Content());
        _choiceScrollRect->SetEnabled(true);
        _choiceScrollRect->OnBeginDrag(pointer);
    }
    _choiceScrollRect->OnDrag(pointer);
}

void PagesScrollView::OnEndDrag(const PointerData& pointer) {
    // A drag that was ignored during a slide has nothing to end.
    if (!std::exchange(_isInit, false)) return;
    _choiceScrollRect->OnEndDrag(pointer);
    // The sideways view is left out because the base class slides it to a page.
    if (_choiceScrollRect.Get() != ScrollRect()) BringBack(*_choiceScrollRect);
    DisableAllScrolls();
    HorizontalScrollView::OnEndDrag(pointer);
}

ScrollView* PagesScrollView::GetChoiceScrollRect(const PointerData& pointer) const {
    const Vector2 way = pointer.position - pointer.pressPosition;
    if (std::abs(way.x) > std::abs(way.y)) return ScrollRect();
    for (const Ref<ScrollItemView>& item : _items) {
        const auto corners = item->GetNode().WorldCorners();
        const float x = pointer.worldPosition.x;
        // The test for open pages matters, since a closed one can cover the same x.
        if (IsOpen(item) && corners[0].x <= x && x <= corners[3].x) return item->ScrollRect();
    }
    return ScrollRect();
}

void PagesScrollView::DisableAllScrolls() {
    for (const Ref<ScrollItemView>& item : _items) item->ScrollRect()->SetEnabled(false);
    ScrollRect()->SetEnabled(false);
}

void PagesScrollView::MoveToItem(int index, bool isMoment) {
    HorizontalScrollView::MoveToItem(index, isMoment);
    // This runs as the slide starts, not when it ends.
    OnMoveToItem(index, isMoment);
}

}  // namespace ui
