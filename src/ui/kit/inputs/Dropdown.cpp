/*
 * Lets the base list handle a click or submit first, then plays the sound set for it through the
 * injected audio manager.
 */
#include "ui/kit/inputs/Dropdown.h"

#include "core/audio/IAudioManager.h"

namespace ui {

void Dropdown::OnPointerClick(const engine::PointerData& pointer) {
    DropDown::OnPointerClick(pointer);
    _audioManager->PlaySound(_clickSound);
}

void Dropdown::OnSubmit() {
    DropDown::OnSubmit();
    _audioManager->PlaySound(_submitSound);
}

void Dropdown::Clear() {
    ClearOptions();
    ValueChanged.Clear();
}

}  // namespace ui
