#pragma once

#include "ui/kit/buttons/BaseButton.h"

namespace ui {
class IDialogsManager;
}

namespace meta {

// Lets the player choose theme and size of the digits, beside the button.
class OpenSettingsDialog final : public ui::BaseButton {
public:
    static void Fields(auto& f) {
        BaseButton::Fields(f);
        f("_pointRectTransform", &OpenSettingsDialog::_pointRectTransform);
        f.Inject(&OpenSettingsDialog::_dialogsManager);
    }

    void OnClick() override;

private:
    engine::Ref<engine::Node> _pointRectTransform;
    ui::IDialogsManager* _dialogsManager = nullptr;
};

}  // namespace meta
