#pragma once

#include "engine/scene/Component.h"

namespace engine {
class Input;
}

namespace ui {

class IInputBlock;

// Says when the player has had enough of a toast.
class ToastSkipPolicy : public engine::Component {
public:
    virtual bool ShouldSkip() = 0;
};

// Skips the toast at the next touch, wherever it is.
class ClickToastSkipPolicy final : public ToastSkipPolicy {
public:
    static void Fields(auto& f) {
        ToastSkipPolicy::Fields(f);
        f.Inject(&ClickToastSkipPolicy::_input, &ClickToastSkipPolicy::_inputBlock);
    }

    bool ShouldSkip() override;

private:
    const engine::Input* _input = nullptr;
    IInputBlock* _inputBlock = nullptr;
};

}  // namespace ui
