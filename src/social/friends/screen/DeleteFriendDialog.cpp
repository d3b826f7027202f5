/*
 * Shows the friend's name inside the localized question, in the theme's colour. Both buttons are
 * subscribed anew for each showing.
 */
#include "social/friends/screen/DeleteFriendDialog.h"

#include "engine/base/Text.h"
#include "engine/ui/Label.h"
#include "social/friends/RemoteUser.h"
#include "ui/activities/IDialogsManager.h"
#include "ui/kit/buttons/BaseButton.h"
#include "ui/themes/ColorTags.h"

namespace social {

namespace {

// An empty pair of tags behind each "<" keeps it from beginning a tag itself.
std::string EscapeTags(std::string_view text) {
    return engine::Replace(text, "<", "<<u></u>");
}

}  // namespace

void DeleteFriendDialog::OnWillShow() {
    const ui::ColorTags color(*_themesManager, _nameColor.Place());
    // The name is escaped before the colour tags are put round it, as escaping afterwards would
    // break those tags too.
    const std::string name = EscapeTags(Data().Friend->Profile(*_converter).Name());
    _text->SetText(_messageFormat.GetFormatted({color.Open + name + color.Close}));

    _yes->OnClickEvent.Subscribe(Showing(), [this] {
        // The callback may be empty, and then this button just closes the dialog.
        if (Data().DeleteFriendClicked) Data().DeleteFriendClicked();
        _dialogsManager->Close<DeleteFriendDialog>();
    });
    _no->OnClickEvent.Subscribe(Showing(), [this] { _dialogsManager->Close<DeleteFriendDialog>(); });
}

}  // namespace social
