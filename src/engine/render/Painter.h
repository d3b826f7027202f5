#pragma once

#include <cstdint>
#include <memory>

#include "engine/render/DrawList.h"

namespace engine {

class Window;

// Draws the frames of a window.
class Painter {
public:
    explicit Painter(Window& window);
    ~Painter();
    Painter(const Painter&) = delete;
    Painter& operator=(const Painter&) = delete;

    // Returns the list to fill for this frame.
    DrawList& Begin(const Color& background);
    // Draws the part of the list that has changed. Returns true when there is something new to present. What
    // has just moved is drawn smoothly and becomes sharp with the next frame, so a single picture is taken
    // when this returns false.
    bool End();

private:
    struct State;

    Window& _window;
    DrawList _next;
    DrawList _shown;
    std::shared_ptr<State> _state;
};

}  // namespace engine
