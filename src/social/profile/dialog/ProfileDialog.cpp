/*
 * Fills the profile dialog from the stored profile, follows the player's edits and hands over the
 * result on saving. OnWillShow loads the name, builds the missing items and selects the stored
 * look. Typing goes through OnNameChanged, which keeps the text or takes it back, and the end of
 * editing through OnEditingEnded, which judges it. Both of them, like the selections, renew the
 * look of the save button. Save passes the name to the profile together with the chosen avatar and
 * skin.
 */
#include "social/profile/dialog/ProfileDialog.h"

#include <utility>

#include "core/audio/IAudioManager.h"
#include "engine/base/Text.h"
#include "social/cloud/IRemoteStorage.h"
#include "social/profile/IProfileFactory.h"
#include "social/profile/ProfileEvents.h"
#include "social/profile/dialog/NameErrorView.h"
#include "ui/activities/IDialogsManager.h"
#include "ui/kit/buttons/DisableableButton.h"
#include "ui/kit/inputs/InputField.h"

namespace social {

namespace {

// Removes leading spaces and turns two spaces into one.
std::string TidyWhileTyped(std::string_view text) {
    // In a text of blanks the search gives npos, which min cuts to the size, so the whole text
    // goes. A longer prefix would be undefined behaviour.
    text.remove_prefix(std::min(text.find_first_not_of(" \t"), text.size()));
    return engine::Replace(text, "  ", " ");
}

}  // namespace

void ProfileDialog::OnWillShow() {
    _currentName = _profile->Name();
    _isNameChanged = false;
    _isValidName = true;
    _nameField->Input().SetLimit(IProfile::MaxNameLength);
    // The text is set before ValueChanged is subscribed to, so that the stored name does not count
    // as an edit.
    _nameField->Input().SetText(_currentName);
    _errorView->Hide();

    _saveButton->OnClickEvent.Subscribe(Showing(), [this] { Save(); });
    _nameField->ValueChanged.Subscribe(Showing(), [this](const std::string& text) { OnNameChanged(text); });
    _nameField->Submitted.Subscribe(Showing(), [this](const std::string& text) { OnEditingEnded(text); });

    BuildItems(_skins, _config->Skins, &ProfileDialog::SelectSkin);
    BuildItems(_avatars, _config->Avatars, &ProfileDialog::SelectAvatar);
    SelectStoredLook();
}

template <class Item, class Entry>
void ProfileDialog::BuildItems(Selection<Item, Entry>& selection, const std::vector<Entry>& entries,
                               void (ProfileDialog::*select)(std::size_t)) {
    // Items stay from one showing to the next, so only entries without an item get one: with 8
    // items for 8 entries the loop does nothing.
    for (std::size_t i = selection.items.size(); i < entries.size(); ++i) {
        Item& item = selection.itemTemplate.Create(*_container, selection.parent.Get());
        item.GetNode().SetName(entries[i].ID);
        item.Init(entries[i]);
        // The index is captured by value and later picks the entry from the config, so items must
        // keep the order of the entries.
        item.ClickHandler = [this, select, i] {
            (this->*select)(i);
            _audio->PlaySound(_clickSound);
        };
        selection.items.push_back(&item);
    }
}

template <class Item, class Entry>
void ProfileDialog::Selection<Item, Entry>::Select(std::size_t index, const Entry& entry) {
    for (std::size_t i = 0; i < items.size(); ++i) items[i]->SetSelected(i == index);
    chosen = &entry;
}

void ProfileDialog::SelectStoredLook() {
    const Skin* skin = _config->FindSkin(_profile->SkinID());
    if (!skin) skin = &_config->GetSkinById(_factory->GetRandomSkin());
    const Avatar* avatar = _config->FindAvatar(_profile->AvatarID());
    // The pointer differences are used as indexes, so both pointers must lead into the vectors of
    // the config. An unknown avatar becomes the first one; if there are no avatars, at() throws.
    SelectAvatar(avatar ? avatar - _config->Avatars.data() : 0);
    SelectSkin(skin - _config->Skins.data());
}

void ProfileDialog::SelectAvatar(std::size_t index) {
    _avatars.Select(index, _config->Avatars.at(index));
    UpdateSaveButton();
}

void ProfileDialog::SelectSkin(std::size_t index) {
    _skins.Select(index, _config->Skins.at(index));
    // The avatars are shown in the chosen skin, so each of them follows a new choice.
    for (const auto& item : _avatars.items) item->SetSkin(*_skins.chosen);
    UpdateSaveButton();
}

void ProfileDialog::OnNameChanged(const std::string& text) {
    const std::string input = TidyWhileTyped(text);
    engine::TextInput& field = _nameField->Input();
    // The text has to be in the field before its width can be measured below.
    field.SetTextWithoutNotice(input);

    const bool isSpecial = _validator->ContainsSpecialCharacters(input);
    // A text that does not fit may only get shorter.
    const bool isTooWide = field.TextWidth() > field.AreaWidth() && !engine::Trim(_currentName).empty() &&
                           engine::Utf16Length(input) >= engine::Utf16Length(_currentName);
    if (isSpecial || isTooWide) {
        // If the accepted text has 10 UTF-16 units, a too wide input of 10 or 11 is taken back,
        // while one of 9 is kept.
        field.SetTextWithoutNotice(_currentName);
        if (isSpecial) ShowNameError(NameValidationResult::ForbiddenSymbols);
    } else {
        _currentName = input;
    }
    // The name is judged when the editing ends.
    _isNameChanged = true;
    _isValidName = true;
    UpdateSaveButton();
}

void ProfileDialog::OnEditingEnded(const std::string& text) {
    // A submission without typing since the last one is ignored, so the same name is not judged
    // and reported again.
    if (!std::exchange(_isNameChanged, false)) return;
    _currentName = engine::Trim(text);
    _nameField->Input().SetTextWithoutNotice(_currentName);
    const NameValidationResult result = _validator->ValidateName(_currentName);
    _isValidName = result == NameValidationResult::Valid;
    UpdateSaveButton();
    ShowNameError(result);
}

void ProfileDialog::ShowNameError(NameValidationResult result) {
    if (result == NameValidationResult::Valid) return;
    // While the same error is still showing, a repeat neither restarts the fades nor sends another
    // event.
    if (_errorView->Visible() && _errorView->Result() == result) return;
    const engine::Node& field = _nameField->GetNode();
    const engine::Rect area = field.LocalRect();
    // The point is in the middle of the width and at 0.8 of the height: with y = 0 and a height of
    // 100 it is at 80.
    _errorView->Show(result, field.ToWorld({area.Center().x, area.y + area.height * 0.8F}));
    _analytics->GetEvent<NameValidationEvent>().Send(result);
}

// The button only looks disabled: a tap on it tells the player once more what is wrong.
void ProfileDialog::UpdateSaveButton() {
    _saveButton->SetEnabled(_isValidName && IsValidAvatar() && IsValidSkin());
}

void ProfileDialog::Save() {
    const std::string name(engine::Trim(_currentName));
    // _isValidName is true while the player types, so it cannot stand in for this check.
    const NameValidationResult result = _validator->ValidateName(name);
    if (result != NameValidationResult::Valid) return ShowNameError(result);
    const bool isChanged = _profile->Choose(name, _avatars.chosen->ID, _skins.chosen->ID);
    _dialogs->Close<ProfileDialog>();
    // The remote storage is written only if Choose reports a change.
    if (isChanged) Start(_remoteStorage->Write());
}

}  // namespace social
