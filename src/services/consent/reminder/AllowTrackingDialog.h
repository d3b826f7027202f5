#pragma once

#include "engine/ui/Label.h"
#include "ui/activities/SelfControlledActivity.h"
#include "ui/localization/LocalizedString.h"
#include "ui/themes/ThemePlace.h"

namespace engine {
class Application;
}
namespace ui {
class BaseButton;
class IDialogsManager;
class IThemesManager;
}  // namespace ui

namespace consent {

class AllowTrackingDialogRequest;
class IdfaAnalytics;

// Tells which switch in the system's settings is meant, with its name in colour.
class AllowTrackingDescription final : public engine::Component {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        f("_text", &AllowTrackingDescription::_text);
        f("_highlight", &AllowTrackingDescription::_highlight);
        f("_format", &AllowTrackingDescription::_format);
        f.Inject(&AllowTrackingDescription::_themes);
    }

    void UpdateView();

private:
    engine::Ref<engine::Label> _text;
    ui::ThemePlace _highlight;
    ui::LocalizedString _format;  // {0} and {1} stand around the name
    ui::IThemesManager* _themes = nullptr;
};

// Leads to the system's settings, and closes itself when the player comes back with tracking allowed.
class AllowTrackingDialog final : public ui::SelfControlledDialog {
public:
    static void Fields(auto& f) {
        SelfControlledDialog::Fields(f);
        f("_description", &AllowTrackingDialog::_description);
        f("_settingsButton", &AllowTrackingDialog::_settingsButton);
        f("_closeButton", &AllowTrackingDialog::_closeButton);
        f.Inject(&AllowTrackingDialog::_request, &AllowTrackingDialog::_analytics,
                 &AllowTrackingDialog::_dialogs, &AllowTrackingDialog::_application);
    }

    void OnWillShow() override;

protected:
    void OnData() override { _description->UpdateView(); }

private:
    void OpenAppSettings();
    void CloseDialog();

    engine::Ref<AllowTrackingDescription> _description;
    engine::Ref<ui::BaseButton> _settingsButton;
    engine::Ref<ui::BaseButton> _closeButton;
    AllowTrackingDialogRequest* _request = nullptr;
    IdfaAnalytics* _analytics = nullptr;
    ui::IDialogsManager* _dialogs = nullptr;
    engine::Application* _application = nullptr;
};

}  // namespace consent
