#include "ui/kit/scrolls/HorizontalScrollView.h"

#include <algorithm>

#include "engine/tween/Motions.h"
#include "engine/ui/controls/ScrollView.h"

namespace ui {
namespace {

using namespace engine;

// How far the content must be dragged to leave its page.
constexpr float Border = 50;
constexpr double SlideDuration = 0.3;

}  // namespace

void HorizontalScrollView::WhenCreated() {
    _scrollRect->IgnoreWheel();  // it would come to rest between two pages
    FitPages();
}

void HorizontalScrollView::WhenResized() {
    FitPages();
    MoveToItem(CurrentIndex, true);
}

void HorizontalScrollView::FitPages() {
    Width = std::max(_scrollRect->GetNode().Size().x, 0.01F);
    Height = std::max(_scrollRect->GetNode().Size().y, 0.01F);
}

void HorizontalScrollView::OnEndDrag(const PointerData&) {
    if (!IsSliding()) MoveToItem(GetCurrentIndex(), false);
}

int HorizontalScrollView::GetCurrentIndex() const {
    const float way = -_scrollRect->Content()->AnchoredPosition().x - PlaceOf(CurrentIndex);
    return Neighbour(way < -Border ? -1 : way > Border ? 1 : 0);
}

int HorizontalScrollView::Neighbour(int step) const {
    return std::max(std::min(CurrentIndex + step, MaxElement() - 1), 0);
}

void HorizontalScrollView::MoveToItem(int index, bool isMoment) {
    CurrentIndex = index;
    // A slide that is cut short does not reach its end, where it would switch the dragging on again.
    if (IsSliding()) _scrollRect->SetEnabled(true);
    _slide.Kill();
    _slide = MoveContentScrollView(*_scrollRect, -PlaceOf(index), isMoment);
}

Tween HorizontalScrollView::MoveContentScrollView(ScrollView& scrollRect, float x, bool isMoment) {
    Node& content = *scrollRect.Content();
    if (isMoment) {
        scrollRect.SetEnabled(true);  // a slide that was cut short has left it off
        content.SetAnchoredPosition({x, content.AnchoredPosition().y});
        return {};
    }
    scrollRect.SetEnabled(false);
    return MoveXTo(content, x, SlideDuration).SetEase(Ease::InOutQuad).OnComplete(&scrollRect, [&scrollRect] {
        scrollRect.SetEnabled(true);
    });
}

}  // namespace ui
