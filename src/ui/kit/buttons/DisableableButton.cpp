/*
 * Shows the enabled state as style 0 of a `StyleSwitch` and the disabled one as style 1.
 * `Validate` finds the switch and limits it to these two.
 */
#include "ui/kit/buttons/DisableableButton.h"

#include <stdexcept>

namespace ui {

void DisableableButton::SetEnabled(bool isEnabled) {
    _styleSwitch->SetStyle(isEnabled ? 0 : 1);
}

void DisableableButton::Validate() {
    _styleSwitch = GetNode().Find<StyleSwitch>();
    if (!_styleSwitch) throw std::runtime_error("a DisableableButton needs a StyleSwitch beside it");
    _styleSwitch->SetStylesCount(2);
    _styleSwitch->ClearExtraStyles();
}

}  // namespace ui
