#pragma once

#include "game/play/DefeatDialogSettings.h"
#include "ui/activities/WithData.h"

namespace analytics {
class AnalyticEvents;
}
namespace core {
class IAudioManager;
}

namespace meta {

class DefeatDialogButtonController;

// Opens when no life is left. Only its buttons close it.
class DefeatDialog final : public ui::DialogWith<game::DefeatDialogSettings> {
public:
    static void Fields(auto& f) {
        SelfControlledDialog::Fields(f);
        f("_buttonController", &DefeatDialog::_buttonController);
        f.Inject(&DefeatDialog::_audioManager, &DefeatDialog::_analytics);
    }

    void OnWillShow() override;
    void OnWillHide() override;
    bool Back() override { return true; }

private:
    void SendOpenAnalytics() override;
    // The dialog's closing is reported when the warning dialog takes its place, not here.
    void SendCloseAnalytics() override {}

    engine::Ref<DefeatDialogButtonController> _buttonController;
    core::IAudioManager* _audioManager = nullptr;
    analytics::AnalyticEvents* _analytics = nullptr;
};

}  // namespace meta
