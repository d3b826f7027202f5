#pragma once

#include <vector>

#include "engine/async/Task.h"
#include "engine/ui/PointerHandlers.h"
#include "ui/kit/base/BaseUIBehaviour.h"

namespace core {
class IReadOnlyEventsContainer;
}
namespace engine {
class HorizontalLayout;
class ScrollView;
}  // namespace engine

namespace events {

class MainScreenButton;

// The buttons of the running events side by side, the oldest event first. It scrolls when there are several,
// and comes to rest at a button.
class MainScreenEventsScroll final : public ui::BaseUIBehaviour,
                                     public engine::IBeginDragHandler,
                                     public engine::IDragHandler,
                                     public engine::IEndDragHandler {
public:
    static void Fields(auto& f) {
        BaseUIBehaviour::Fields(f);
        f("_scrollRect", &MainScreenEventsScroll::_scrollRect);
        f("_layoutGroup", &MainScreenEventsScroll::_layoutGroup);
        f("_startSortIndex", &MainScreenEventsScroll::_startSortIndex);
        f.Inject(&MainScreenEventsScroll::_eventMachine);
    }

    // The main screen calls this.
    void Initialize();
    void Disable();
    // The strip takes room only while it shows a button.
    void GiveUpRoomIfEmpty();

    bool Enabled() const;

    // Brings the button with this place among its siblings into view.
    void MoveTo(int index, bool isAnimated);

    void OnBeginDrag(const engine::PointerData& pointer) override;
    void OnDrag(const engine::PointerData& pointer) override;
    void OnEndDrag(const engine::PointerData& pointer) override;

private:
    void WhenResized() override;
    // Returns all buttons of the strip, shown or not.
    std::vector<MainScreenButton*> Buttons() const;
    void SortButtons();
    engine::Task<> ReInitStartPositionAsync();
    void ReInitStartPosition();
    int ClosestBlockIndex() const;
    int CalculateDirection(int index) const;
    float CalculateTargetX(int index) const;
    int VisibleCount() const;
    float ButtonWidth() const;

    engine::Ref<engine::ScrollView> _scrollRect;
    engine::Ref<engine::HorizontalLayout> _layoutGroup;
    int _startSortIndex = 1;  // the place of the first event, behind buttons that never move
    core::IReadOnlyEventsContainer* _eventMachine = nullptr;

    float _startDragPosition = 0;
    float _startScrollPositionX = 0;  // of the content at its left end; the right end is as far from 0
    int _direction = 1;
};

}  // namespace events
