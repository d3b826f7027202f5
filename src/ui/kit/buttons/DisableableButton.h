#pragma once

#include "ui/kit/buttons/BaseButton.h"
#include "ui/themes/StyleSwitch.h"

namespace ui {

// A button that can look disabled. Whether it takes taps is still decided by `IsActive` and `ValidateClick`.
class DisableableButton : public BaseButton, public engine::IValidated {
public:
    static void Fields(auto& f) {
        BaseButton::Fields(f);
        f("_styleSwitch", &DisableableButton::_styleSwitch);
    }

    // This hides `Component::SetEnabled`, which would stop the button from receiving taps.
    virtual void SetEnabled(bool isEnabled);

    void Validate() override;

private:
    engine::Ref<StyleSwitch> _styleSwitch;
};

}  // namespace ui
