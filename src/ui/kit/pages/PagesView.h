#pragma once

#include <vector>

#include "engine/base/Event.h"
#include "engine/scene/Component.h"
#include "engine/ui/PointerHandlers.h"

namespace engine {
class Node;
}

namespace ui {

// Shows one of several pages, each as wide as the view. The player turns them with a swipe, code with
// `ChangePage`.
class PagesView : public engine::Component,
                  public engine::IBeginDragHandler,
                  public engine::IDragHandler,
                  public engine::IEndDragHandler {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        f("_pages", &PagesView::_pages);
        f("_pageSwipeThreshold", &PagesView::_pageSwipeThreshold);
        f("_pageChangeDuration", &PagesView::_pageChangeDuration);
        f("_cycle", &PagesView::_cycle);
        f("_completesBySwipe", &PagesView::_completesBySwipe);
    }

    engine::Event<> PageChanged;
    // This is raised when the player wants to go on from the last page.
    engine::Event<> Completed;

    const std::vector<engine::Ref<engine::Node>>& Pages() const { return _pages; }
    void SetPages(std::vector<engine::Ref<engine::Node>> pages);

    int PageIndex() const { return _pageIndex; }
    bool IsFirstPage() const { return _pageIndex == 0; }
    bool IsLastPage() const { return _pageIndex + 1 >= PagesCount(); }

    // Shows the page at once, without a slide.
    void SetPage(int index);
    // Slides to the page. Returns false if there is no such page to go to.
    bool ChangePage(int nextIndex) { return ChangePage(nextIndex, _pageChangeDuration); }
    bool ChangePage(int nextIndex, double duration);
    bool NextPage() { return ChangePage(_pageIndex + 1); }
    bool PreviousPage() { return ChangePage(_pageIndex - 1); }
    // Wraps an index that lies beyond either end back into the range of pages.
    int CyclePageIndex(int index) const;

    void OnBeginDrag(const engine::PointerData&) override {}
    void OnDrag(const engine::PointerData& pointer) override;
    void OnEndDrag(const engine::PointerData& pointer) override;

private:
    // Where a swipe has brought the pages.
    struct Swipe {
        int direction = 0;  // 1 towards the next page, -1 towards the previous one
        float movement = 0;
        int neighbour = 0;
    };

    void WhenEnabled() override { SetPage(0); }

    int PagesCount() const { return static_cast<int>(_pages.size()); }
    engine::Node& Page(int index) const;
    float Width() const;
    Swipe SwipeOf(const engine::PointerData& pointer) const;
    bool IsAllowed(const Swipe& swipe) const;
    void HideOtherSide(const Swipe& swipe) const;
    void SpringBack(const Swipe& swipe);
    void Settle();
    static void PutAway(engine::Node& page);

    std::vector<engine::Ref<engine::Node>> _pages;
    float _pageSwipeThreshold = 0.5F;  // the share of the width that turns a page
    float _pageChangeDuration = 0.3F;
    bool _cycle = false;
    bool _completesBySwipe = false;  // a swipe onwards from the last page raises `Completed`
    int _pageIndex = 0;
    bool _isSwiped = false;
};

}  // namespace ui
