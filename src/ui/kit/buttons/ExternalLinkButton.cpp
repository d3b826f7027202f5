/*
 * Hands the address from the template to the system on a tap.
 */
#include "ui/kit/buttons/ExternalLinkButton.h"

#include "sdk/system/SystemActions.h"

namespace ui {

void ExternalLinkButton::OnClick() {
    _system->OpenAddress(_url);
}

}  // namespace ui
