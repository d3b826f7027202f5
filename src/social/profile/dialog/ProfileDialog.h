/*
 * Ties a name field, two lists of pickable items and a save button into one dialog. The state of
 * an edit is the current name, its two flags and the chosen entry of each Selection, and the look
 * of the save button is worked out from them. The scene references and the injected pointers are
 * used without a check, so they must be set before OnWillShow.
 */
#pragma once

#include <string>
#include <vector>

#include "engine/scene/Template.h"
#include "social/profile/IProfileValidator.h"
#include "social/profile/dialog/Selectable.h"
#include "ui/activities/SelfControlledActivity.h"

namespace analytics {
class AnalyticEvents;
}
namespace ui {
class DisableableButton;
class IDialogsManager;
class InputField;
}  // namespace ui

namespace social {

class IProfileFactory;
class IRemoteStorage;
class NameErrorView;

// Lets the player choose a name, a face and its colours. Nothing is stored before he saves.
class ProfileDialog final : public ui::SelfControlledDialog {
public:
    static void Fields(auto& f) {
        SelfControlledDialog::Fields(f);
        f("_saveButton", &ProfileDialog::_saveButton);
        f("_nameField", &ProfileDialog::_nameField);
        f("_errorView", &ProfileDialog::_errorView);
        f("_skins", &ProfileDialog::_skins);
        f("_avatars", &ProfileDialog::_avatars);
        f("_clickSound", &ProfileDialog::_clickSound);
        f.Inject(&ProfileDialog::_container, &ProfileDialog::_profile, &ProfileDialog::_config,
                 &ProfileDialog::_dialogs, &ProfileDialog::_audio, &ProfileDialog::_factory,
                 &ProfileDialog::_validator, &ProfileDialog::_remoteStorage, &ProfileDialog::_analytics);
    }

    void OnWillShow() override;

private:
    // The items for one list of the `ProfileConfig`, and which of them is picked.
    template <class Item, class Entry>
    struct Selection {
        static void Fields(auto& f) {
            f("_parent", &Selection::parent);
            f("_template", &Selection::itemTemplate);
        }
        // Outlines the item at the index and clears the others. The entry must be the one at the
        // same index of the config list, and only its address is kept.
        void Select(std::size_t index, const Entry& entry);

        engine::Ref<engine::Node> parent;
        engine::TemplateOf<Item> itemTemplate;
        // Item i stands for entry i of the config list.
        std::vector<engine::Ref<Item>> items;
        // Points into the config, whose vectors must therefore not move their entries. Null until
        // the first Select.
        const Entry* chosen = nullptr;
    };

    // Can be called at each showing, as it goes on behind the items that are already there.
    template <class Item, class Entry>
    void BuildItems(Selection<Item, Entry>& selection, const std::vector<Entry>& entries,
                    void (ProfileDialog::*select)(std::size_t index));
    // Takes a random skin or the first avatar if the config does not know the stored id.
    void SelectStoredLook();
    void SelectAvatar(std::size_t index);
    // Also passes the skin on to every avatar item.
    void SelectSkin(std::size_t index);

    void OnNameChanged(const std::string& text);
    void OnEditingEnded(const std::string& text);
    void ShowNameError(NameValidationResult result);

    // Once true, this stays true, because Select replaces the chosen entry but does not clear it.
    bool IsValidAvatar() const { return _avatars.chosen != nullptr; }
    bool IsValidSkin() const { return _skins.chosen != nullptr; }
    void UpdateSaveButton();
    void Save();

    engine::Ref<ui::DisableableButton> _saveButton;
    engine::Ref<ui::InputField> _nameField;
    engine::Ref<NameErrorView> _errorView;
    Selection<SkinSelection, Skin> _skins;
    Selection<AvatarSelection, Avatar> _avatars;
    core::SoundType _clickSound = core::SoundType::Ignore;

    engine::Container* _container = nullptr;
    IProfile* _profile = nullptr;
    const ProfileConfig* _config = nullptr;
    ui::IDialogsManager* _dialogs = nullptr;
    core::IAudioManager* _audio = nullptr;
    IProfileFactory* _factory = nullptr;
    IProfileValidator* _validator = nullptr;
    IRemoteStorage* _remoteStorage = nullptr;
    analytics::AnalyticEvents* _analytics = nullptr;

    std::string _currentName;  // the last text that the field has accepted
    // Set by typing, even if the text was taken back, and cleared when the editing ends.
    bool _isNameChanged = false;
    // False only after an ended edit was refused; the next typing makes it true again.
    bool _isValidName = true;
};

}  // namespace social
