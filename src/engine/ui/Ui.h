#pragma once

#include <memory>

#include "engine/base/Owner.h"

namespace engine {

class DrawOrder;
class Input;
class Layout;
class PointerEvents;
class Screen;

// The interface layer of the running program: in each frame it dispatches the pointer events and runs the
// pending layouts. There is one at a time, and it outlives the world.
class Ui final : public Owner {
public:
    Ui(Screen& screen, const Input& input);
    ~Ui() override;
    static Ui& Current();

    Screen& GetScreen() { return _screen; }
    DrawOrder& GetDrawOrder() { return *_drawOrder; }
    Layout& GetLayout() { return *_layout; }

private:
    void HandleTouches();

    Screen& _screen;
    const Input& _input;
    std::unique_ptr<DrawOrder> _drawOrder;
    std::unique_ptr<Layout> _layout;
    std::unique_ptr<PointerEvents> _pointerEvents;
};

}  // namespace engine
