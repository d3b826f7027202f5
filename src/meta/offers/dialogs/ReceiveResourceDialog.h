/*
 * Declares the dialog that shows a received amount and, after a tap, plays it into the counter.
 * Opening it fills the views from the settings, with the counter at the old amount; a tap starts
 * CollectResourceAsync, which awaits PlayReceiveAnimation and then closes the dialog. The amounts
 * come ready made in the settings, and the dialog only displays them.
 */
#pragma once

#include <vector>

#include "meta/offers/dialogs/ReceiveResourceDialogSettings.h"
#include "ui/activities/WithData.h"

namespace analytics {
class AnalyticEvents;
}
namespace core {
class IAudioManager;
}
namespace ui {
class BaseButton;
class IDialogsManager;
class IInputBlock;
}  // namespace ui

namespace meta {

class FlyAnimation;
class GameResourcesConfig;
class PlayerItemCounterView;
class ResourceDialogContentView;

// Shows what the player has received. A tap lets the icon fly to the counter of what he owns.
class ReceiveResourceDialog final : public ui::DialogWith<ReceiveResourceDialogSettings> {
public:
    static void Fields(auto& f) {
        SelfControlledDialog::Fields(f);
        f("_resources", &ReceiveResourceDialog::_resources);
        f("_contentView", &ReceiveResourceDialog::_contentView);
        f("_counterView", &ReceiveResourceDialog::_counterView);
        f("_continueButtons", &ReceiveResourceDialog::_continueButtons);
        f("_flyAnimation", &ReceiveResourceDialog::_flyAnimation);
        f.Inject(&ReceiveResourceDialog::_dialogsManager, &ReceiveResourceDialog::_audioManager,
                 &ReceiveResourceDialog::_inputBlock, &ReceiveResourceDialog::_events);
    }

    void OnWillShow() override;
    void OnWillHide() override;

private:
    void OnClickButton();
    // Reports the claim before the animation starts, so the report doesn't depend on the animation
    // reaching its end.
    engine::Task<> CollectResourceAsync();
    // Ends when the counter has reached the current amount.
    engine::Task<> PlayReceiveAnimation();

    engine::Ref<GameResourcesConfig> _resources;
    engine::Ref<ResourceDialogContentView> _contentView;
    engine::Ref<PlayerItemCounterView> _counterView;
    // A tap on any of them starts the same collection.
    std::vector<engine::Ref<ui::BaseButton>> _continueButtons;
    engine::Ref<FlyAnimation> _flyAnimation;

    ui::IDialogsManager* _dialogsManager = nullptr;
    core::IAudioManager* _audioManager = nullptr;
    ui::IInputBlock* _inputBlock = nullptr;
    analytics::AnalyticEvents* _events = nullptr;
};

}  // namespace meta
