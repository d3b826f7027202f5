/*
 * Keeps the strip's buttons in the order in which their events start, and moves the content
 * sideways. A change of events sorts the buttons at once and, a frame later, measures the content
 * and puts it at its left end. That measure, _startScrollPositionX, bounds the later moves. A drag
 * leaves its last direction in _direction, from which its end picks an index for MoveTo.
 * Initialize subscribes to the event machine, so Disable has to follow before the strip goes away.
 */
#include "features/events/MainScreenEventsScroll.h"

#include <algorithm>

#include "core/eventmachine/IEventMachine.h"
#include "engine/async/Waits.h"
#include "engine/base/Numbers.h"
#include "engine/tween/Motions.h"
#include "engine/tween/Tweens.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/LayoutElement.h"
#include "engine/ui/LayoutGroups.h"
#include "engine/ui/controls/ScrollView.h"
#include "features/events/MainScreenButton.h"

namespace events {
namespace {

using namespace engine;

constexpr double MoveDuration = 0.3;

std::vector<const core::ITimedEvent*> TimedEvents(const core::IReadOnlyEventsContainer& machine) {
    std::vector<const core::ITimedEvent*> timed;
    for (const core::IEvent* event : machine.GetAllEvents()) {
        if (const auto* timedEvent = dynamic_cast<const core::ITimedEvent*>(event)) {
            timed.push_back(timedEvent);
        }
    }
    // Stable, so events with the same start keep the machine's order.
    std::ranges::stable_sort(timed, {}, &core::ITimedEvent::StartTime);
    return timed;
}

}  // namespace

void MainScreenEventsScroll::Initialize() {
    _eventMachine->EventsChanged.Subscribe(this, &MainScreenEventsScroll::SortButtons);
    SortButtons();
}

void MainScreenEventsScroll::Disable() {
    _eventMachine->EventsChanged.Unsubscribe(this, &MainScreenEventsScroll::SortButtons);
}

bool MainScreenEventsScroll::Enabled() const {
    return _scrollRect->IsEnabled();
}

void MainScreenEventsScroll::WhenResized() {
    Start(ReInitStartPositionAsync());
}

std::vector<MainScreenButton*> MainScreenEventsScroll::Buttons() const {
    return _scrollRect->Content()->FindAllDown<MainScreenButton>();
}

void MainScreenEventsScroll::SortButtons() {
    const auto buttons = Buttons();
    const auto timedEvents = TimedEvents(*_eventMachine);
    // A snap still running would pull the content away from its new place. It has also switched
    // the scroll view off, which the next line settles anew.
    KillTweens(_scrollRect->Content());
    _scrollRect->SetEnabled(timedEvents.size() > 1);
    int place = _startSortIndex;
    for (const core::ITimedEvent* event : timedEvents) {
        const auto suitable = std::ranges::find_if(
            buttons, [&](const MainScreenButton* button) { return button->IsSuitableEvent(*event); });
        // An event without a button uses up no place: counting from 1, if the second of three
        // events has none, the first gets 1 and the third 2.
        if (suitable != buttons.end()) (*suitable)->GetNode().SetSiblingIndex(place++);
    }
    GiveUpRoomIfEmpty();
    Start(ReInitStartPositionAsync());
}

// A dialog that points at a button lifts it out of the strip and leaves a placeholder, which keeps the room.
void MainScreenEventsScroll::GiveUpRoomIfEmpty() {
    const bool isEmpty = std::ranges::none_of(_scrollRect->Content()->Children(), &Node::IsActiveInItself);
    if (auto* layout = GetNode().Find<LayoutElement>()) layout->SetIgnoresLayout(isEmpty);
    // Left out of the layout, the empty strip lies over its neighbours.
    GetCanvasGroup().SetBlocksHits(!isEmpty);
}

// This waits, since the buttons have their sizes only a frame later.
Task<> MainScreenEventsScroll::ReInitStartPositionAsync() {
    co_await NextFrame({.point = FramePoint::LateUpdate});
    ReInitStartPosition();
}

void MainScreenEventsScroll::ReInitStartPosition() {
    GiveUpRoomIfEmpty();  // A button may have come or gone a frame after its event.
    Node& content = *_scrollRect->Content();
    Layout::Rebuild(content);
    if (!Enabled()) {
        content.SetAnchoredPosition({});
        return;
    }
    // Content of 1000 in a viewport of 600 gives 200, so it can lie between -200 and 200; narrower
    // content gives 0.
    _startScrollPositionX = std::max(content.Size().x - _scrollRect->Viewport().Size().x, 0.0F) / 2;
    content.SetAnchoredPosition({_startScrollPositionX, content.AnchoredPosition().y});
}

void MainScreenEventsScroll::OnBeginDrag(const PointerData& pointer) {
    _startDragPosition = pointer.position.x;
}

void MainScreenEventsScroll::OnDrag(const PointerData& pointer) {
    if (!Enabled()) return;
    _direction = _startDragPosition >= pointer.position.x ? 1 : -1;
    // Follows the pointer, so the last step of a drag sets the direction, not its whole way.
    _startDragPosition = pointer.position.x;
}

void MainScreenEventsScroll::OnEndDrag(const PointerData&) {
    if (Enabled() && VisibleCount() > 0) MoveTo(ClosestBlockIndex(), true);
}

int MainScreenEventsScroll::ClosestBlockIndex() const {
    const float x = _scrollRect->Content()->AnchoredPosition().x;
    const float width = _scrollRect->Viewport().Size().x;
    // With x 100, direction 1, width 550 and buttons of 250, this is (100 + 500) / 250 * 0.5 =
    // 1.2. Of 3 visible buttons the index is then 3 - 1 = 2.
    const float position = (x * static_cast<float>(_direction) + width / 1.1F) / ButtonWidth() * 0.5F;
    const int count = VisibleCount();
    return _direction * (count - std::clamp(RoundToInt(position), 0, count));
}

void MainScreenEventsScroll::MoveTo(int index, bool isAnimated) {
    if (!Enabled() || VisibleCount() == 0) return;
    // Comes before the target, which reads _direction.
    _direction = CalculateDirection(index);
    const float target = CalculateTargetX(index);
    Node& content = *_scrollRect->Content();
    // This also ends a flick.
    _scrollRect->SetEnabled(false);
    if (isAnimated) {
        // Until the move is over, Enabled() is false, so drags and further calls of MoveTo are
        // ignored.
        MoveXTo(content, target, MoveDuration).OnComplete(this, [this] { _scrollRect->SetEnabled(true); });
        return;
    }
    content.SetAnchoredPosition({target, content.AnchoredPosition().y});
    _scrollRect->SetEnabled(true);
}

int MainScreenEventsScroll::CalculateDirection(int index) const {
    const float share = static_cast<float>(index) / static_cast<float>(VisibleCount()) - 1;
    return _scrollRect->NormalizedPosition(Axis::Horizontal) < std::clamp(share, 0.0F, 1.0F) ? -1 : 1;
}

float MainScreenEventsScroll::CalculateTargetX(int index) const {
    const float end = _startScrollPositionX;
    const float step =
        ButtonWidth() * 0.5F + static_cast<float>(_layoutGroup->GetPadding().left) + _layoutGroup->Spacing();
    // With end 200, direction 1 and step 150, index 1 gives 50, while index 3 gives -250 and is
    // held at -200.
    return std::clamp(end * static_cast<float>(_direction) - step * static_cast<float>(index), -end, end);
}

int MainScreenEventsScroll::VisibleCount() const {
    return static_cast<int>(std::ranges::count_if(Buttons(), &MainScreenButton::IsVisible));
}

float MainScreenEventsScroll::ButtonWidth() const {
    // Needs at least one button, so OnEndDrag and MoveTo check VisibleCount before they get here.
    return Buttons().front()->GetNode().Size().x;
}

}  // namespace events
