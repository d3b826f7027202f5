/*
 * Turns a press of the back key into one step back, unless input is blocked.
 */
#include "core/device/HardwareBackButton.h"

#include "engine/app/Input.h"
#include "ui/activities/IDialogsManager.h"
#include "ui/activities/IInputBlock.h"
#include "ui/activities/IScreensManager.h"

namespace core {

bool HardwareBackButton::Clicked() const {
    return !_inputBlock.IsEnable() && _input.EscapeWentDown();
}

void HardwareBackButton::Tick() {
    // The dialogs are asked first, and the screen goes back only if they return false, so one
    // press never does both.
    if (Clicked() && !_dialogsManager.Back()) _screensManager.Back();
}

}  // namespace core
