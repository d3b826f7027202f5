#pragma once

#include <string>

#include "core/audio/SoundType.h"
#include "engine/ui/controls/TextInput.h"
#include "ui/kit/base/BaseUIBehaviour.h"

namespace core {
class IAudioManager;
}

namespace ui {

// A line for the player to type into, with the game's sounds. What was typed stays when the on-screen
// keyboard is cancelled.
class InputField final : public engine::Component {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        f("_inputField", &InputField::_inputField);
        f("_selectSound", &InputField::_selectSound);
        f("_submitSound", &InputField::_submitSound);
        f("_disableResetOnEscForMobile", &InputField::_disableResetOnEscForMobile);
        f.Inject(&InputField::_audioManager);
    }

    // This is raised at the end of editing, however it ends.
    engine::Event<const std::string&> Submitted;
    engine::Event<const std::string&> ValueChanged;

    engine::TextInput& Input() const { return *_inputField; }
    // Makes the field editable again and removes all listeners.
    void Clear();

private:
    void WhenCreated() override;
    void WhenEnabled() override;
    void WhenDisabled() override;

    void KeepTrack(const std::string& text);
    void TakeBackLastChange();
    void OnSelect(const std::string& text);
    void OnValueChanged(const std::string& text) { ValueChanged.RaiseAll(text); }
    void OnEndEdit(const std::string&);

    engine::Ref<engine::TextInput> _inputField;
    core::SoundType _selectSound = core::SoundType::Ignore;
    core::SoundType _submitSound = core::SoundType::Ignore;
    bool _disableResetOnEscForMobile = true;
    core::IAudioManager* _audioManager = nullptr;

    bool _keepOldText = false;
    std::string _oldText;
    std::string _currentText;
};

}  // namespace ui
