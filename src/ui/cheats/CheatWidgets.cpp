/*
 * Implements the pooled widgets of the debug screen: `Dispose` returns a widget to its pool and
 * then lets its class reset the control.
 */
#include "ui/cheats/CheatWidgets.h"

#include <utility>

#include "engine/base/Text.h"
#include "ui/kit/inputs/Dropdown.h"
#include "ui/kit/inputs/InputField.h"
#include "ui/kit/inputs/Toggle.h"

namespace cheats {

void CheatScreenWidget::SetLabel(std::string_view text) {
    _label->SetText(text);
    _label->GetNode().SetActive(NeedsLabel() || !engine::Trim(text).empty());
}

void CheatScreenWidget::Dispose() {
    // Moved out first, because `OnDespawned` clears the member, which must not destroy the
    // function while it runs. A second `Dispose` does not despawn again.
    if (const auto giveBack = std::exchange(_giveBack, nullptr)) giveBack();
    OnDisposed();
}

void Label::SetAlignment(engine::HorizontalAlignment alignment) {
    _alignment = alignment;
    _label->SetAlignment(alignment);
}

void LabeledToggle::OnDisposed() {
    Control().Clear();
    Control().Toggled.Clear();
}

void LabeledInputField::OnDisposed() {
    Control().Clear();
}

void LabeledDropdown::OnDisposed() {
    Control().Clear();
}

void LabeledButton::OnDisposed() {
    Control().Clear();
}

}  // namespace cheats
