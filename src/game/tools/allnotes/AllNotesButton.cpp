/*
 * Switches the button between two looks: a price badge before payment (`UpdateCount`) and an
 * on/off switch after it (`SetActive`).
 */
#include "game/tools/allnotes/AllNotesButton.h"

#include "engine/scene/Node.h"
#include "ui/themes/StyleSwitch.h"

namespace game {

void AllNotesButton::UpdateCount(int count, ResourceType type) {
    ResourceButton::UpdateCount(count, type);
    // Replaces the style the base class chose: a shown count of 0 from the common stock gets
    // `SomeLeft` instead of `NoneLeft`.
    UpdateStyle(true, type);
    SetUsed(false);
}

void AllNotesButton::SetActive(bool isOn) {
    TextBackground().GetNode().SetActive(false);
    SetAdsViewVisible(false);
    SetUsed(isOn);
}

void AllNotesButton::SetUsed(bool isUsed) {
    // Set first, since both theme methods choose by it.
    _isUsed = isUsed;
    _statusMark->SetActive(isUsed);
    _ground->SetStyle(isUsed ? 1 : 0);
    AnimatePressed(false, 0.1);
}

const ui::ThemePlace& AllNotesButton::DefaultTheme() const {
    return _isUsed ? ResourceButton::PressedTheme() : ResourceButton::DefaultTheme();
}
const ui::ThemePlace& AllNotesButton::PressedTheme() const {
    return _isUsed ? ResourceButton::DefaultTheme() : ResourceButton::PressedTheme();
}

}  // namespace game
