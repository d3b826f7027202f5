/*
 * Flips the bound value at a click, raises `Toggled` with the value read back and then updates the
 * view, which shows "off" while nothing is bound.
 */
#include "ui/kit/inputs/Toggle.h"

namespace ui {

void Toggle::SetToggleData(data::IValueContainer<bool>* toggleData) {
    _toggleData = toggleData;
    if (IsActive()) UpdateState(false);
}

void Toggle::Clear() {
    SetToggleData(nullptr);
    _view->Clear();
    // Clearing the view removed this toggle's handler too.
    Listen();
}

void Toggle::WhenEnabled() {
    Listen();
    UpdateState(false);
}

void Toggle::WhenDisabled() {
    if (_view) _view->OnClickEvent.Unsubscribe(this);
}

void Toggle::Listen() {
    // A second subscription would flip the value twice per click and so leave it unchanged.
    _view->OnClickEvent.Unsubscribe(this);
    _view->OnClickEvent.Subscribe(this, &Toggle::Flip);
}

void Toggle::Flip() {
    if (!_toggleData) return;
    _toggleData->SetValue(!_toggleData->Value());
    Toggled.RaiseAll(_toggleData->Value());
    UpdateState(true);
}

void Toggle::UpdateState(bool animate) {
    _view->UpdateState(_toggleData && _toggleData->Value(), animate);
}

}  // namespace ui
