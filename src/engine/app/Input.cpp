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

    if (!_isMultiTouch) std::erase_if(_touches, [](const TouchEvent& touch) { return touch.finger != 0; });
    _wentDown = false;
    for (const TouchEvent& touch : _touches) Follow(touch);
    _escapeWentDown = std::ranges::find(_keys, Key::Escape, &KeyPress::key) != _keys.end();
}

void Input::Follow(const TouchEvent& touch) {
    if (touch.finger != 0) return;
    if (touch.kind == TouchEvent::Kind::Down) _wentDown = _isHeld = true;
    if (touch.kind == TouchEvent::Kind::Up) _isHeld = false;
}

}  // namespace engine
