/*
 * Ties an action to a button and gives subclasses ways to open the next screen. Init subscribes
 * Click and Clear unsubscribes it, and Click itself does not depend on either.
 */
#include "game/result/ButtonController.h"

#include "ui/activities/IActivity.h"
#include "ui/activities/IScreensManager.h"
#include "ui/kit/buttons/BaseButton.h"
#include "ui/localization/LocalizedLabel.h"

namespace meta {
class MainScreenView;
}

namespace game {

void ButtonController::Init(ui::BaseButton& button, ui::LocalizedLabel& label) {
    _button = &button;
    label.SetKey(_labelKey);
    button.OnClickEvent.Subscribe(this, &ButtonController::Click);
}

void ButtonController::Clear() {
    if (_button) _button->OnClickEvent.Unsubscribe(this);
    _button = nullptr;
}

void ButtonController::Open(ui::ActivityType screen, std::shared_ptr<ui::ScreenData> data) const {
    _screensManager.Open(screen, std::move(data), ui::ScreenOpenOptions::PopTo);
}

void ButtonController::OpenOrGoHome(ui::ActivityType screen, std::shared_ptr<ui::ScreenData> data) const {
    Open(screen, std::move(data));
    const ui::IScreen* current = _screensManager.CurrentScreen();
    // Open returns no result, so a refusal is recognised by the current screen not being of the
    // wanted type, or by there being none.
    if (!current || !screen.IsInstance(*current)) OpenMainScreen();
}

void ButtonController::OpenMainScreen() const {
    Open(ui::ActivityType::Of<meta::MainScreenView>());
}

}  // namespace game
