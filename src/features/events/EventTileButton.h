#pragma once

#include "core/time/TimerView.h"
#include "ui/kit/buttons/BaseButton.h"
#include "ui/themes/StyleSwitch.h"

namespace events {

// The base of the tiles of events on the main screen, in the view events/Tile. A tile counts down to the
// start, then to the end, and then asks the player to see the result.
class EventTileButton : public ui::BaseButton {
public:
    static void Fields(auto& f) {
        BaseButton::Fields(f);
        f("_soonView", &EventTileButton::_soonView);
        f("_playView", &EventTileButton::_playView);
        f("_completedView", &EventTileButton::_completedView);
        f("_startTimerView", &EventTileButton::_startTimerView);
        f("_timerView", &EventTileButton::_timerView);
        f("_style", &EventTileButton::_style);
    }

protected:
    enum class Phase { Soon, Play, Completed };
    // The priority of the message that shows the result of an event.
    static constexpr int BeforeAllOthers = -2147483647;

    void Show(Phase phase);
    // These count down as long as the owner lives. Without a timer, or at its end, the event shows as
    // completed.
    void CountDownToStart(core::ITimer& timer, engine::Owner& owner);
    void CountDownToEnd(core::ITimer* timer, engine::Owner& owner);

    core::TimerView& StartTimerView() const { return *_startTimerView; }
    core::TimerView& EndTimerView() const { return *_timerView; }

private:
    void OnTimerUpdated(std::int64_t seconds);

    engine::Ref<engine::Node> _soonView;
    engine::Ref<engine::Node> _playView;
    engine::Ref<engine::Node> _completedView;
    engine::Ref<core::TimerView> _startTimerView;
    engine::Ref<core::TimerView> _timerView;
    engine::Ref<ui::StyleSwitch> _style;
};

}  // namespace events
