#pragma once

#include "ui/kit/buttons/BaseButton.h"
#include "ui/themes/StyleSwitch.h"

namespace ui {

// A button that can look as if it were off. Taps are still up to `IsActive` and `ValidateClick`.
class DisableableButton : public BaseButton, public engine::IValidated {
public:
    static void Fields(auto& f) {
        BaseButton::Fields(f);
        f("_styleSwitch", &DisableableButton::_styleSwitch);
    }

    // Hides that of the component, which would make the button deaf.
    virtual void SetEnabled(bool isEnabled);

    void Validate() override;

private:
    engine::Ref<StyleSwitch> _styleSwitch;
};

}  // namespace ui
