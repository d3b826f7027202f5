/*
 * Slides two pages at a time, side by side. A drag moves the current page and one neighbour
 * together; its end leads to `ChangePage`, which slides on from there, or to `SpringBack`, which
 * undoes the move. `PutAway` leaves hidden pages at x 0, and `ChangePage` reads that value as not
 * yet placed.
 */
#include "ui/kit/pages/PagesView.h"

#include <algorithm>
#include <cmath>
#include <utility>

#include "engine/scene/Node.h"
#include "engine/tween/Motions.h"
#include "engine/tween/Sequence.h"
#include "engine/tween/Tweens.h"
#include "engine/ui/Canvas.h"

namespace ui {

using namespace engine;

namespace {

void PlaceAt(Node& page, float x) {
    page.SetAnchoredPosition({x, page.AnchoredPosition().y});
}

}  // namespace

Node& PagesView::Page(int index) const {
    return *_pages.at(static_cast<std::size_t>(index));
}

float PagesView::Width() const {
    return GetNode().Size().x;
}

int PagesView::CyclePageIndex(int index) const {
    const int count = PagesCount();
    // The second modulo is for negative indices: with 3 pages, -1 % 3 is -1, and (-1 + 3) % 3
    // gives 2.
    return count == 0 ? 0 : ((index % count) + count) % count;
}

void PagesView::SetPages(std::vector<Ref<Node>> pages) {
    CompleteTweens(this);
    _pages = std::move(pages);
    SetPage(0);
}

void PagesView::SetPage(int index) {
    _pageIndex = index;
    for (int i = 0; i < PagesCount(); ++i) Page(i).SetActive(i == index);
    PageChanged.Raise();
}

void PagesView::PutAway(Node& page) {
    page.SetActive(false);
    PlaceAt(page, 0);
}

bool PagesView::ChangePage(int nextIndex, double duration) {
    const int count = PagesCount();
    if (count == 0) return false;
    if (!_cycle && nextIndex >= count) {
        Completed.Raise();
        return false;
    }
    if (!_cycle && nextIndex < 0) return false;

    CompleteTweens(this);
    const int target = CyclePageIndex(nextIndex);
    // The side follows from the index before it is wrapped. Going on from index 2 in a cycle of 3
    // asks for 3, so page 0 still comes in from the right.
    const float way = nextIndex > _pageIndex ? Width() : -Width();
    Node& from = Page(_pageIndex);
    Node& to = Page(target);
    if (&from != &to) {
        to.SetActive(true);
        // After a swipe the new page is partly in sight already and slides on from there.
        if (to.AnchoredPosition().x == 0) PlaceAt(to, way);
        Sequence(this)
            .Append(MoveXTo(from, -way, duration))
            .Join(MoveXTo(to, 0, duration))
            .OnComplete(this, [page = Ref<Node>(&from)] {
                if (page) PutAway(*page);
            });
    }
    // The index changes as the slide starts, so listeners of `PageChanged` already read the new
    // one.
    _pageIndex = target;
    PageChanged.Raise();
    return true;
}

PagesView::Swipe PagesView::SwipeOf(const PointerData& pointer) const {
    Canvas* canvas = GetNode().FindUp<Canvas>();
    const float scale = canvas ? canvas->Root().ScaleFactor() : 1;
    const float distance = (pointer.position.x - pointer.pressPosition.x) / scale;
    const int direction = distance > 0 ? -1 : 1;
    // The cap of one unit under the width keeps the neighbour off x 0. At a width of 800 it stops
    // at 1, so `ChangePage` does not start it from the edge again.
    const float movement = -std::min(Width() - 1, std::abs(distance)) * static_cast<float>(direction);
    return {direction, movement, CyclePageIndex(_pageIndex + direction)};
}

bool PagesView::IsAllowed(const Swipe& swipe) const {
    if (PagesCount() == 0) return false;
    return _cycle || (swipe.direction < 0 ? _pageIndex > 0 : !IsLastPage());
}

void PagesView::HideOtherSide(const Swipe& swipe) const {
    const int other = _pageIndex - swipe.direction;
    const int index = _cycle ? CyclePageIndex(other) : other;
    if (index < 0 || index >= PagesCount()) return;
    // With two cycling pages both sides are the same page, which must stay in sight: from page 0,
    // -1 and 1 both wrap to 1.
    if (index != swipe.neighbour && index != _pageIndex) PutAway(Page(index));
}

// Puts the pages back when the finger has turned round and moved on to a side where there is no page.
void PagesView::Settle() {
    // Without a swipe to undo, a slide in progress is left alone.
    if (!std::exchange(_isSwiped, false)) return;
    for (int i = 0; i < PagesCount(); ++i) {
        if (i != _pageIndex) PutAway(Page(i));
    }
    PlaceAt(Page(_pageIndex), 0);
}

void PagesView::OnDrag(const PointerData& pointer) {
    const Swipe swipe = SwipeOf(pointer);
    if (!IsAllowed(swipe)) return Settle();
    CompleteTweens(this);
    _isSwiped = true;
    HideOtherSide(swipe);
    Node& neighbour = Page(swipe.neighbour);
    neighbour.SetActive(true);
    PlaceAt(Page(_pageIndex), swipe.movement);
    // This keeps the edges together: at a width of 800 and a movement of -300 the next page stands
    // at 500.
    PlaceAt(neighbour, Width() * static_cast<float>(swipe.direction) + swipe.movement);
}

void PagesView::OnEndDrag(const PointerData& pointer) {
    const Swipe swipe = SwipeOf(pointer);
    const bool isFarEnough = std::abs(swipe.movement) >= Width() * _pageSwipeThreshold;
    if (!IsAllowed(swipe)) {
        Settle();
        // On the last page `NextPage` turns nothing and only raises `Completed`.
        if (_completesBySwipe && isFarEnough && swipe.direction > 0) NextPage();
        return;
    }
    _isSwiped = false;
    HideOtherSide(swipe);
    if (isFarEnough) {
        ChangePage(_pageIndex + swipe.direction);
    } else {
        SpringBack(swipe);
    }
}

// A shorter distance takes a shorter time.
void PagesView::SpringBack(const Swipe& swipe) {
    CompleteTweens(this);
    const float threshold = Width() * _pageSwipeThreshold;
    // Below the threshold the ratio stays under 1: with a threshold of 400, a movement of 100
    // takes a quarter of the full time. The test for 0 avoids a division by zero.
    const double duration = (threshold == 0 ? 1 : std::abs(swipe.movement) / threshold) * _pageChangeDuration;
    Node& page = Page(_pageIndex);
    Node& neighbour = Page(swipe.neighbour);
    page.SetActive(true);
    Sequence(this)
        .Append(MoveXTo(page, 0, duration))
        .Join(MoveXTo(neighbour, Width() * static_cast<float>(swipe.direction), duration))
        .OnComplete(this, [hidden = Ref<Node>(&neighbour)] {
            if (hidden) PutAway(*hidden);
        });
}

}  // namespace ui
