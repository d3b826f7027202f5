#pragma once

#include <memory>

#include "engine/base/Owner.h"
#include "ui/activities/ActivityData.h"
#include "ui/activities/ActivityType.h"

namespace ui {
class BaseButton;
class IScreensManager;
class LocalizedLabel;
}  // namespace ui

namespace game {

// What the button at the bottom of the result screen says and does. A screen that follows can show the same
// button with a copy.
class ButtonController : public engine::Owner {
public:
    void Init(ui::BaseButton& button, ui::LocalizedLabel& label);
    void Clear();
    // Performs the action. This also works when no button is attached.
    virtual void Click() = 0;
    virtual std::shared_ptr<ButtonController> Copy() const = 0;

protected:
    ButtonController(ui::IScreensManager& screensManager, const char* labelKey)
        : _screensManager(screensManager), _labelKey(labelKey) {}

    // Returns to the screen if it is open below.
    void Open(ui::ActivityType screen, std::shared_ptr<ui::ScreenData> data = {}) const;
    // Leads to the main screen if the screen refuses to open, as that of an event which is over.
    void OpenOrGoHome(ui::ActivityType screen, std::shared_ptr<ui::ScreenData> data = {}) const;
    void OpenMainScreen() const;
    ui::IScreensManager& ScreensManager() const { return _screensManager; }

private:
    ui::IScreensManager& _screensManager;
    const char* _labelKey;
    engine::Ref<ui::BaseButton> _button;
};

}  // namespace game
