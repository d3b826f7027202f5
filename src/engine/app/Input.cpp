/*
 * Gathers input between frames and swaps it in at the input step, so that it stays the same until
 * the next one.
 */
#include "engine/app/Input.h"

#include <algorithm>

#include "engine/async/FrameLoop.h"

namespace engine {

Input::Input(FrameLoop& loop) {
    loop.At(FrameStep::Input).Subscribe(this, &Input::BeginFrame);
}

void Input::BeginFrame() {
    _touches.swap(_nextTouches);
    _nextTouches.clear();
    _keys.swap(_nextKeys);
    _nextKeys.clear();

    // The other fingers go before the search below, so they do not count in `WentDown` either.
    if (!_isMultiTouch) std::erase_if(_touches, [](const TouchEvent& touch) { return touch.finger != 0; });
    _wentDown = std::ranges::find(_touches, TouchEvent::Kind::Down, &TouchEvent::kind) != _touches.end();
    _escapeWentDown = std::ranges::find(_keys, Key::Escape, &KeyPress::key) != _keys.end();
}

}  // namespace engine
