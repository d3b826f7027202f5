#pragma once

#include <functional>

#include "ui/activities/IDialogsManager.h"
#include "ui/activities/UILayer.h"
#include "ui/activities/WithData.h"

namespace ui {
class BaseButton;
}

namespace consent {

class TermsOfUseDialogDescription;

// These options show the dialogs of the start above the loading screen.
inline const ui::DialogOpenOptions OverLoadingScreen{.SortingOrder = 1000, .Layer = ui::UILayer::Overlay};

struct TermsOfUseDialogSettings final : ui::DialogData {
    std::function<void()> Agreed;
};

// Asks the player to agree to the terms of use. There is no other way on.
class TermsOfUseDialog final : public ui::DialogWith<TermsOfUseDialogSettings> {
public:
    static void Fields(auto& f) {
        SelfControlledDialog::Fields(f);
        f("_agree", &TermsOfUseDialog::_agree);
        f("_description", &TermsOfUseDialog::_description);
        f.Inject(&TermsOfUseDialog::_dialogs);
    }

    void OnWillShow() override;
    bool Back() override { return true; }

private:
    void OnAgreeClicked();

    engine::Ref<ui::BaseButton> _agree;
    engine::Ref<TermsOfUseDialogDescription> _description;
    ui::IDialogsManager* _dialogs = nullptr;
};

}  // namespace consent
