#pragma once

#include "engine/tween/Tween.h"
#include "engine/ui/PointerHandlers.h"
#include "ui/kit/base/BaseUIBehaviour.h"

namespace engine {
class ScrollView;
}

namespace ui {

// Pages side by side, of which one is in sight. After a drag it comes to rest on the page before, the same or
// the next one, however far the drag went. It belongs on the node of the scroll view that holds the pages.
class HorizontalScrollView : public BaseUIBehaviour,
                             public engine::IBeginDragHandler,
                             public engine::IDragHandler,
                             public engine::IEndDragHandler {
public:
    static void Fields(auto& f) {
        BaseUIBehaviour::Fields(f);
        f("_scrollRect", &HorizontalScrollView::_scrollRect);
    }

    // The page in sight.
    int CurrentIndex = 0;
    engine::ScrollView* ScrollRect() const { return _scrollRect.Get(); }
    // Returns the number of pages.
    virtual int MaxElement() const = 0;

    void OnBeginDrag(const engine::PointerData&) override {}
    void OnDrag(const engine::PointerData&) override {}
    void OnEndDrag(const engine::PointerData& pointer) override;

    virtual void MoveToItem(int index, bool isMoment);

    // Moves the content of a scroll view that the player cannot drag meanwhile.
    static engine::Tween MoveContentScrollView(engine::ScrollView& scrollRect, float x, bool isMoment);

protected:
    void WhenCreated() override;
    // The page in sight stays there when the window changes.
    void WhenResized() override;
    virtual void FitPages();
    // Returns where in the content the page begins.
    virtual float PlaceOf(int index) const { return Width * static_cast<float>(index); }
    // Returns the page before (-1) or after (1) the one in sight, or that one if there is none.
    virtual int Neighbour(int step) const;

    // The width of one page.
    float Width = 0;
    float Height = 0;

    // Returns the page to which the content was dragged.
    int GetCurrentIndex() const;
    // Returns true while the content slides to a page. The player cannot drag it meanwhile.
    bool IsSliding() const { return _slide.IsActive(); }

private:
    engine::Ref<engine::ScrollView> _scrollRect;
    engine::Tween _slide;
};

}  // namespace ui
