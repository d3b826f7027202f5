#pragma once

#include "ui/activities/ActivityType.h"
#include "ui/kit/buttons/BaseButton.h"

namespace ui {

class IDialogsManager;
class IScreensManager;
class ScreenData;

// Buttons that only lead somewhere else; they need no code of their own:
//
//     <use id="statistics" template="common/Button"><ChangeScreenButton _type="StatisticsScreenView"/></use>

// Opens a screen, or goes back to the one before.
class ChangeScreenButton : public BaseButton {
public:
    static void Fields(auto& f) {
        BaseButton::Fields(f);
        f("_back", &ChangeScreenButton::_back);
        f("_type", &ChangeScreenButton::_type);
        f("_openMode", &ChangeScreenButton::_openMode);
        f.Inject(&ChangeScreenButton::_screensManager);
    }

    void OnClick() override;

protected:
    virtual std::shared_ptr<ScreenData> GetData() { return {}; }

private:
    bool _back = false;
    ActivityKey _type;
    ScreenLaunchMode _openMode = ScreenLaunchMode::PushReference;
    IScreensManager* _screensManager = nullptr;
};

class OpenDialogButton : public BaseButton {
public:
    static void Fields(auto& f) {
        BaseButton::Fields(f);
        f("_typeDialog", &OpenDialogButton::_typeDialog);
        f.Inject(&OpenDialogButton::_dialogsManager);
    }

    void OnClick() override;

private:
    ActivityKey _typeDialog;
    IDialogsManager* _dialogsManager = nullptr;
};

// Closes the topmost dialog.
class CloseButtonDialog final : public BaseButton {
public:
    static void Fields(auto& f) {
        BaseButton::Fields(f);
        f.Inject(&CloseButtonDialog::_dialogsManager);
    }

    void OnClick() override;

private:
    IDialogsManager* _dialogsManager = nullptr;
};

}  // namespace ui
