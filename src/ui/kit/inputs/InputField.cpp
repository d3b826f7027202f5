/*
 * Passes the events of a text input on to its own listeners and plays sounds when it is selected
 * and when editing ends. Apart from that it remembers the last two texts, so that the change made
 * by a cancelled keyboard can be undone. The undo is subscribed once at creation, the other
 * handlers at each enabling.
 */
#include "ui/kit/inputs/InputField.h"

#include <utility>

#include "core/audio/IAudioManager.h"

namespace ui {

using namespace engine;

// A cancelled keyboard first gives back the text with which it began. That last change is taken back.
void InputField::WhenCreated() {
    if (!_disableResetOnEscForMobile) return;
    _currentText = _inputField->Text();
    // This subscribes before the handlers of `WhenEnabled`, so that listeners get the final text.
    _inputField->EndedEditing.Subscribe(this, [this](const std::string&) { TakeBackLastChange(); });
    _inputField->Changed.Subscribe(this, &InputField::KeepTrack);
    _inputField->KeyboardChanged.Subscribe(this, [this](KeyboardStatus status) {
        if (status == KeyboardStatus::Canceled) _keepOldText = true;
    });
}

void InputField::KeepTrack(const std::string& text) {
    // Typing "ab" over "a" and then cancelling back to "a" leaves "ab" in `_oldText`, which is the
    // text to restore.
    _oldText = std::exchange(_currentText, text);
}

void InputField::TakeBackLastChange() {
    // The flag is cleared even if nothing is restored, so one cancel affects one end of editing.
    if (!std::exchange(_keepOldText, false) || _oldText.empty()) return;
    // The copy keeps the argument intact if `SetText` raises `Changed` and `KeepTrack` overwrites
    // `_oldText`.
    _inputField->SetText(std::string(_oldText));
}

void InputField::WhenEnabled() {
    _inputField->Selected.Subscribe(this, &InputField::OnSelect);
    _inputField->Changed.Subscribe(this, &InputField::OnValueChanged);
    _inputField->EndedEditing.Subscribe(this, &InputField::OnEndEdit);
}

void InputField::WhenDisabled() {
    if (!_inputField) return;
    _inputField->Selected.Unsubscribe(this, &InputField::OnSelect);
    _inputField->Changed.Unsubscribe(this, &InputField::OnValueChanged);
    _inputField->EndedEditing.Unsubscribe(this, &InputField::OnEndEdit);
}

void InputField::OnSelect(const std::string& text) {
    // Both start equal, so a cancel before any change cannot bring back text from an earlier edit.
    _oldText = _currentText = text;
    _audioManager->PlaySound(_selectSound);
}

void InputField::OnEndEdit(const std::string&) {
    // The input is read again because `TakeBackLastChange` may have replaced the text that the
    // event carried.
    Submitted.RaiseAll(_inputField->Text());
    _audioManager->PlaySound(_submitSound);
}

void InputField::Clear() {
    _inputField->SetInteractable(true);
    Submitted.Clear();
    ValueChanged.Clear();
}

}  // namespace ui
