#pragma once

#include <string>

#include "engine/render/CanvasRenderer.h"
#include "engine/render/DrawList.h"
#include "engine/render/Painter.h"
#include "engine/render/Picture.h"
#include "engine/render/Screen.h"
#include "engine/render/Window.h"

namespace engine {

// A hidden window of a few pixels on which tests draw, white at first.
struct DrawingBoard {
    DrawingBoard(int width, int height)
        : window({.width = width, .height = height, .isHidden = true}, screen) {}

    // Draws until nothing moves any more.
    template <class Fill>
    Picture Draw(const Fill& fill) {
        do fill(painter.Begin(Color()));
        while (painter.End());
        return window.Capture();
    }

    Screen screen;
    Window window;
    Painter painter{window};
};

// Returns the colour of a pixel, counted from the lower left corner: "FF0000".
inline std::string ColorAt(const Picture& picture, int x, int y) {
    const std::uint8_t* pixel = picture.At(x, picture.height - 1 - y);
    return Color(Color32(pixel[0], pixel[1], pixel[2])).ToHex().substr(0, 6);
}

}  // namespace engine
