#pragma once

#include <string>
#include <vector>

#include "engine/base/Geometry.h"
#include "engine/base/Owner.h"

namespace engine {

class FrameLoop;

// Something a finger did, or the mouse with its left button down. Each has the lowest number that was free
// when it went down. Positions are pixels of the `Screen` from its lower left corner.
struct TouchEvent {
    // A finger is lost when the window hears no more of it, as when the player leaves the game while it is
    // down. Nothing may come of that touch.
    enum class Kind { Down, Move, Up, Lost, Scroll };

    Kind kind = Kind::Down;
    int finger = 0;
    Vector2 position;
    Vector2 scroll = {};  // steps of the mouse wheel, up and to the right
};

enum class Key {
    Text,
    Escape,
    Enter,
    Backspace,
    Delete,
    Left,
    Right,
    Home,
    End,
    SelectAll,
    Copy,
    Cut,
    Paste,
    F9  // for developers
};

struct KeyPress {
    Key key = Key::Text;
    std::string text = {};  // what was typed, when the key is `Text`
    bool isShiftHeld = false;
    bool isUnfinished = false;  // an input method still works on the text; the next one takes its place
};

// What fingers and keys did since the last frame. It holds for the whole frame.
class Input final : public Owner {
public:
    explicit Input(FrameLoop& loop);

    // Returns this frame's touches in the order in which they happened.
    const std::vector<TouchEvent>& Touches() const { return _touches; }
    const std::vector<KeyPress>& Keys() const { return _keys; }

    // Returns true if any finger went down.
    bool WentDown() const { return _wentDown; }

    // Escape stands for the phone's back key.
    bool EscapeWentDown() const { return _escapeWentDown; }
    // Consumes the key, so that nothing else sees it in this frame. A text field that handled it calls this.
    void UseEscape() { _escapeWentDown = false; }

    // Whether fingers other than the first one are reported.
    void SetMultiTouch(bool isOn) { _isMultiTouch = isOn; }

    // The window or a test queues input for the next frame with these.
    void Add(const TouchEvent& touch) { _nextTouches.push_back(touch); }
    void Add(KeyPress key) { _nextKeys.push_back(std::move(key)); }

private:
    void BeginFrame();

    std::vector<TouchEvent> _touches;
    std::vector<KeyPress> _keys;
    std::vector<TouchEvent> _nextTouches;
    std::vector<KeyPress> _nextKeys;
    bool _wentDown = false;
    bool _escapeWentDown = false;
    bool _isMultiTouch = true;
};

}  // namespace engine
