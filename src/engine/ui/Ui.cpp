/*
 * Builds the draw order, layout and pointer events over one screen, then subscribes to the frame
 * loop: touches go to the pointer events in its pointer step, and marked layouts are arranged in
 * its layout step.
 */
#include "engine/ui/Ui.h"

#include <stdexcept>

#include "engine/app/Input.h"
#include "engine/async/FrameLoop.h"
#include "engine/ui/DrawOrder.h"
#include "engine/ui/Layout.h"
#include "engine/ui/PointerEvents.h"

namespace engine {

namespace {

Ui* current = nullptr;

}  // namespace

Ui::Ui(Screen& screen, const Input& input)
    : _screen(screen),
      _input(input),
      _drawOrder(std::make_unique<DrawOrder>(screen)),
      _layout(std::make_unique<Layout>()),
      _pointerEvents(std::make_unique<PointerEvents>(screen)) {
    // A throw here skips the destructor, so `current` keeps the first interface.
    if (current) throw std::logic_error("there is an interface already");
    current = this;
    FrameLoop& loop = FrameLoop::Current();
    loop.At(FrameStep::Pointer).Subscribe(this, &Ui::HandleTouches);
    loop.At(FrameStep::Layout).Subscribe(this, [this] { _layout->ArrangeMarked(); });
}

Ui::~Ui() {
    EndLifetime();
    current = nullptr;
}

Ui& Ui::Current() {
    if (!current) throw std::logic_error("there is no interface");
    return *current;
}

void Ui::HandleTouches() {
    for (const TouchEvent& touch : _input.Touches()) _pointerEvents->Handle(touch);
}

}  // namespace engine
