#pragma once

#include <memory>
#include <vector>

#include "engine/scene/ViewPool.h"
#include "ui/kit/base/BaseUIBehaviour.h"

namespace engine {
class ScrollView;
}

namespace ui {

// What a row of a list can show.
class IElement {
public:
    virtual ~IElement() = default;
};

// A row that shows one element after the other while the list scrolls.
class ElementBaseView : public BaseUIBehaviour {
public:
    // Does nothing if the element is the same as before, unless `isInit` is set.
    void ReInit(const IElement* element, bool isInit);

protected:
    const IElement* Element = nullptr;
    // Draws the element.
    virtual void UpdateStateState() = 0;

    void WhenDisabled() override { Element = nullptr; }
};

// A long list of rows of one height that makes do with the few rows in sight.
class InfiniteScrollElementsView : public BaseUIBehaviour {
public:
    struct ScrollSetting {
        float _heightDefaultElement = 0;
        float _spacingBetweenElement = 0;
        // The number of rows beyond those that fill the view, since parts of rows may show at both ends.
        int _addAdditionalElements = 3;

        static void Fields(auto& f) {
            f("_heightDefaultElement", &ScrollSetting::_heightDefaultElement);
            f("_spacingBetweenElement", &ScrollSetting::_spacingBetweenElement);
            f("_addAdditionalElements", &ScrollSetting::_addAdditionalElements);
        }
        float Step() const { return _heightDefaultElement + _spacingBetweenElement; }
    };

    static void Fields(auto& f) {
        BaseUIBehaviour::Fields(f);
        f("_row", &InfiniteScrollElementsView::_row);
        f("_scrollRect", &InfiniteScrollElementsView::_scrollRect);
        f("_scrollSetting", &InfiniteScrollElementsView::_scrollSetting);
        f.Inject(&InfiniteScrollElementsView::_container);
    }

    void ReInit(std::vector<std::shared_ptr<const IElement>> elements);
    // Puts an element in the middle, as far as the ends of the list allow.
    void ScrollTo(int index);

private:
    void CreateElements();
    void ChangeContentHeight();
    void UpdateView(bool isInit);
    engine::Node& Content() const;

    engine::TemplateOf<ElementBaseView> _row;
    engine::Ref<engine::ScrollView> _scrollRect;
    ScrollSetting _scrollSetting;

    engine::Container* _container = nullptr;
    std::vector<engine::Ref<ElementBaseView>> _elementViews;
    std::vector<std::shared_ptr<const IElement>> _elements;
};

}  // namespace ui
