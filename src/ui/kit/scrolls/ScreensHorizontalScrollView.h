#pragma once

#include <concepts>
#include <vector>

#include "ui/kit/scrolls/HorizontalScrollView.h"

namespace ui {

// A page that scrolls up and down by itself.
class ScrollItemView : public BaseUIBehaviour {
public:
    static void Fields(auto& f) {
        BaseUIBehaviour::Fields(f);
        f("_scrollRect", &ScrollItemView::_scrollRect);
    }

    engine::ScrollView* ScrollRect() const { return _scrollRect.Get(); }

private:
    engine::Ref<engine::ScrollView> _scrollRect;
};

// Decides at the start of each drag who takes it: a drag across moves on to another page, any other one
// scrolls the page under the finger. Between drags all scroll views stand still.
class PagesScrollView : public HorizontalScrollView {
public:
    static void Fields(auto& f) {
        HorizontalScrollView::Fields(f);
        f("_items", &PagesScrollView::_items);
    }

    int MaxElement() const override;

    void OnDrag(const engine::PointerData& pointer) override;
    void OnEndDrag(const engine::PointerData& pointer) override;
    void MoveToItem(int index, bool isMoment) override;

protected:
    // This is called after each move to a page, also to the same one.
    virtual void OnMoveToItem(int index, bool isMoment) = 0;

    // Pages that are switched off take no room. Call this after a change of that.
    void FitPages() override;
    float PlaceOf(int index) const override;
    int Neighbour(int step) const override;
    void WhenEnabled() override { DisableAllScrolls(); }

    const std::vector<engine::Ref<ScrollItemView>>& Items() const { return _items; }

private:
    void DisableAllScrolls();
    engine::ScrollView* GetChoiceScrollRect(const engine::PointerData& pointer) const;

    std::vector<engine::Ref<ScrollItemView>> _items;
    bool _isInit = false;
    engine::Ref<engine::ScrollView> _choiceScrollRect;
};

// A `PagesScrollView` whose pages are all of one class.
template <std::derived_from<ScrollItemView> T>
class ScreensHorizontalScrollView : public PagesScrollView {
protected:
    T& Item(int index) const { return dynamic_cast<T&>(*Items().at(static_cast<std::size_t>(index))); }
};

}  // namespace ui
