/*
 * Listens to the continue button while shown and sends it through Back, so both ways of leaving
 * pop to the default screen.
 */
#include "provisional/PlainFinalScreen.h"

#include "ui/activities/IScreensManager.h"
#include "ui/kit/buttons/BaseButton.h"

namespace game {

void FinalScreen::OnWillShow() {
    _continueButton->OnClickEvent.Subscribe(this, [this] { Back(); });
}
void FinalScreen::OnWillHide() {
    _continueButton->OnClickEvent.Unsubscribe(this);
}

bool FinalScreen::Back() {
    _screens->Open(_screens->DefaultScreenType(), {}, ui::ScreenOpenOptions::PopTo);
    return true;
}

}  // namespace game
