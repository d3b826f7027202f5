#pragma once

#include <vector>

#include "data/update/ForceUpdateSettings.h"
#include "ui/activities/ActivityType.h"
#include "ui/activities/WithData.h"
#include "ui/kit/buttons/BaseButton.h"
#include "ui/localization/LocalizedLabel.h"

namespace analytics {
class AnalyticEvents;
}
namespace sdk {
struct DeviceFacts;
class ISystemActions;
}  // namespace sdk
namespace ui {
class IDialogsManager;
}

namespace data {

struct ForceUpdateDialogSettings final : ui::DialogData {
    explicit ForceUpdateDialogSettings(ForceUpdateDialogType type) : Type(type) {}
    ForceUpdateDialogType Type;
};

// Leads to the game's page in the store. When the update is a must there is no other way out.
class ForceUpdateDialog final : public ui::DialogWith<ForceUpdateDialogSettings> {
public:
    // The dialog lies above everything, even the loading screen.
    static constexpr ui::DialogMetaData MetaData{.SortingOrder = 1000, .Layer = ui::UILayer::Overlay};

    // Opens the dialog unless it is open already.
    static void OpenDialog(ui::IDialogsManager& dialogsManager, ForceUpdateDialogType type);

    static void Fields(auto& f) {
        SelfControlledDialog::Fields(f);
        f("_title", &ForceUpdateDialog::_title);
        f("_message", &ForceUpdateDialog::_message);
        f("_updateButton", &ForceUpdateDialog::_updateButton);
        f("_laterButton", &ForceUpdateDialog::_laterButton);
        f("_closeButton", &ForceUpdateDialog::_closeButton);
        f("_closableView", &ForceUpdateDialog::_closableView);
        f.Inject(&ForceUpdateDialog::_analytics, &ForceUpdateDialog::_dialogsManager,
                 &ForceUpdateDialog::_system, &ForceUpdateDialog::_device);
    }

    void OnCreated() override;
    void OnWillShow() override;
    bool Back() override { return Data().Type == ForceUpdateDialogType::Hard; }

protected:
    void SendOpenAnalytics() override;
    void SendCloseAnalytics() override;

private:
    void OnUpdateClicked();
    void OnCloseClicked();

    engine::Ref<ui::LocalizedLabel> _title;
    engine::Ref<ui::LocalizedLabel> _message;
    engine::Ref<ui::BaseButton> _updateButton;
    engine::Ref<ui::BaseButton> _laterButton;
    engine::Ref<ui::BaseButton> _closeButton;
    // The nodes that are shown only if the update can wait.
    std::vector<engine::Ref<engine::Node>> _closableView;
    analytics::AnalyticEvents* _analytics = nullptr;
    ui::IDialogsManager* _dialogsManager = nullptr;
    sdk::ISystemActions* _system = nullptr;
    const sdk::DeviceFacts* _device = nullptr;
};

}  // namespace data
