/*
 * Asks for a skip when a touch begins while input is not blocked.
 */
#include "ui/toasts/ToastSkipPolicies.h"

#include "engine/app/Input.h"
#include "ui/activities/IInputBlock.h"

namespace ui {

bool ClickToastSkipPolicy::ShouldSkip() {
    return !_inputBlock->IsEnable() && _input->WentDown();
}

}  // namespace ui
