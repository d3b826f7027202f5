/*
 * Asks a yes or no question about one friend and leaves the outcome to a callback in the data it
 * is opened with. The views and texts are bound by field name, the services by injection.
 */
#pragma once

#include <functional>
#include <memory>

#include "ui/activities/WithData.h"
#include "ui/localization/LocalizedString.h"
#include "ui/themes/ThemePlace.h"

namespace data {
class SnapshotConverter;
}
namespace engine {
class Label;
}
namespace ui {
class BaseButton;
class IDialogsManager;
class IThemesManager;
}  // namespace ui

namespace social {

class RemoteUser;

struct DeleteFriendDialogSettings final : ui::DialogData {
    // Runs on yes, before the dialog closes. May be empty.
    std::function<void()> DeleteFriendClicked;
    // Must not be null, as OnWillShow reads the profile through it without a check.
    std::shared_ptr<RemoteUser> Friend;
};

// Asks before a friendship is ended. The caller that opens the dialog ends the friendship.
class DeleteFriendDialog final : public ui::DialogWith<DeleteFriendDialogSettings> {
public:
    static void Fields(auto& f) {
        SelfControlledDialog::Fields(f);
        f("_text", &DeleteFriendDialog::_text);
        f("_yes", &DeleteFriendDialog::_yes);
        f("_no", &DeleteFriendDialog::_no);
        f("_messageFormat", &DeleteFriendDialog::_messageFormat);
        f("_nameColor", &DeleteFriendDialog::_nameColor);
        f.Inject(&DeleteFriendDialog::_themesManager, &DeleteFriendDialog::_dialogsManager,
                 &DeleteFriendDialog::_converter);
    }

    void OnWillShow() override;

private:
    engine::Ref<engine::Label> _text;
    engine::Ref<ui::BaseButton> _yes;
    engine::Ref<ui::BaseButton> _no;
    // Takes one argument, the name already wrapped in its colour tags.
    ui::LocalizedString _messageFormat;
    ui::ThemePlace _nameColor;
    const ui::IThemesManager* _themesManager = nullptr;
    ui::IDialogsManager* _dialogsManager = nullptr;
    const data::SnapshotConverter* _converter = nullptr;
};

}  // namespace social
