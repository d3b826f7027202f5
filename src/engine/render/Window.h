#pragma once

#include <memory>
#include <string>

#include "engine/base/Geometry.h"

namespace engine {

class Frame;
struct Picture;
class Screen;

struct WindowOptions {
    std::string title;
    std::string icon;  // a PNG file
    // The window gets smaller, in the same shape, on a display that has no room for this size. If it is left
    // at the usual one, a fine display shows it larger.
    int width = 540;
    int height = 960;
    // Draws without a display, into memory only.
    bool isHidden = false;
};

// The window, its OpenGL context and the frame that is drawn in it. The frame is a buffer of our own, so it
// has stencil bits everywhere and can be read back.
class Window {
public:
    // Keeps `screen` told of the window's size.
    Window(const WindowOptions& options, Screen& screen);
    ~Window();
    Window(const Window&) = delete;
    Window& operator=(const Window&) = delete;

    // Follows a change of the size by the player; call it once a frame, before anything asks for the size.
    void Update();
    // Sets the size by code, since no player can drag the edges of a hidden window.
    void Resize(int width, int height);
    Vector2 PixelSize() const;
    // Brings the window back to the front, also when it was minimised.
    void Raise();

    const Frame& GetFrame() const;
    // Shows the frame. Waits for the display; a hidden window returns at once, so its loop must sleep.
    void Present();
    // Presents the last frame again after the window was covered, since a still picture is not redrawn by
    // itself.
    void PresentAgain();
    // Returns the frame as it was drawn last.
    Picture Capture() const;

private:
    struct State;

    Screen& _screen;
    std::unique_ptr<State> _state;
};

}  // namespace engine
