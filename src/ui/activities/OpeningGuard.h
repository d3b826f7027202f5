#pragma once

#include "engine/async/Waits.h"
#include "engine/scene/Component.h"
#include "ui/activities/IInputBlock.h"

namespace ui {

// Keeps taps from a dialog until the player can have seen it. Earlier ones were meant for what lay there
// before, such as a digit key or the button that has opened the dialog.
class OpeningGuard final : public engine::Component {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        f("_duration", &OpeningGuard::_duration);
        f.Inject(&OpeningGuard::_inputBlock);
    }

private:
    void WhenEnabled() override { Start(Block()); }
    engine::Task<> Block() {
        const InputBlockScope blocked(*_inputBlock);
        co_await engine::Delay(_duration);
    }

    float _duration = 0.8F;  // for a dialog that opens by itself
    IInputBlock* _inputBlock = nullptr;
};

}  // namespace ui
