#pragma once

#include "ui/activities/WithData.h"
#include "ui/tutorial/TutorialDialog.h"

namespace ui {

class BaseButton;
class HandView;

struct InitHandTutorialSettings : InitTutorialSettings {
    engine::Ref<BaseButton> Button;
    bool PointDown = true;
};

// A tutorial dialog in which a hand points at the button that the player should press.
//
//     class UnlockDialog final : public ui::HandTutorialDialog { … };   // its texts and what a press does
//
// Its view stands on common/Pointer.
class HandTutorialDialog : public DialogWith<InitHandTutorialSettings, TutorialDialog> {
public:
    static void Fields(auto& f) {
        TutorialDialog::Fields(f);
        f("handView", &HandTutorialDialog::_handView);
    }

protected:
    engine::Task<> Enable() override;

    // Returns the button that the hand points at, or null.
    BaseButton* Button() const;

private:
    engine::Ref<HandView> _handView;
};

}  // namespace ui
