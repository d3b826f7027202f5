#pragma once

#include "engine/container/Container.h"

namespace engine {
class Input;
}
namespace ui {
class IDialogsManager;
class IInputBlock;
class IScreensManager;
}  // namespace ui

namespace core {

class IHardwareBackButton {
public:
    virtual ~IHardwareBackButton() = default;
    // Returns true if the back key was pressed in this frame and input is not blocked.
    virtual bool Clicked() const = 0;
};

// The back key of the phone leads out of the topmost dialog or, without one, back from the screen.
class HardwareBackButton final : public IHardwareBackButton, public engine::ITickable {
public:
    HardwareBackButton(const engine::Input& input, ui::IInputBlock& inputBlock,
                       ui::IDialogsManager& dialogsManager, ui::IScreensManager& screensManager)
        : _input(input),
          _inputBlock(inputBlock),
          _dialogsManager(dialogsManager),
          _screensManager(screensManager) {}

    bool Clicked() const override;
    void Tick() override;

private:
    const engine::Input& _input;
    ui::IInputBlock& _inputBlock;
    ui::IDialogsManager& _dialogsManager;
    ui::IScreensManager& _screensManager;
};

}  // namespace core
