/*
 * Switches a tile between three views and feeds its two countdowns from timers. The end countdown
 * also drives the phase: with less than one second left, the tile turns to completed by itself.
 */
#include "features/events/EventTileButton.h"

#include "core/time/Timers.h"

namespace events {

void EventTileButton::Show(Phase phase) {
    _soonView->SetActive(phase == Phase::Soon);
    _playView->SetActive(phase == Phase::Play);
    _completedView->SetActive(phase == Phase::Completed);
    _style->SetStyle(phase == Phase::Completed ? 1 : 0);
}

void EventTileButton::CountDownToStart(core::ITimer& timer, engine::Owner& owner) {
    timer.AddCallbacks(&owner, [this](std::int64_t seconds) { _startTimerView->UpdateTime(seconds); });
}

void EventTileButton::CountDownToEnd(core::ITimer* timer, engine::Owner& owner) {
    // Minus one takes the path of a timer that has run out.
    if (!timer) return OnTimerUpdated(-1);
    timer->AddCallbacks(&owner, [this](std::int64_t seconds) { OnTimerUpdated(seconds); });
}

void EventTileButton::OnTimerUpdated(std::int64_t seconds) {
    _timerView->UpdateTime(seconds);
    if (seconds < 1) Show(Phase::Completed);
}

}  // namespace events
