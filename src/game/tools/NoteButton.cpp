/*
 * Turns notes mode on and off and makes the button look and sound accordingly. The mode lives in
 * `GameState::IsNote`, not in the button, so all methods ask `IsUsed` afresh. `SetUsed` changes
 * only that state; the mark and ground follow when `UpdateStatusMark` is called.
 */
#include "game/tools/NoteButton.h"

#include "game/level/GameState.h"
#include "ui/themes/StyleSwitch.h"

namespace game {

using namespace engine;

bool NoteButton::IsUsed() const {
    return _gameState && _gameState->IsNote;
}
void NoteButton::SetUsed(bool isUsed) {
    if (_gameState) _gameState->IsNote.SetValue(isUsed);
}

void NoteButton::OnGameInitialized(GameState& gameState) {
    // The base class stores `_gameState`, so it must run first; otherwise `IsUsed` would give
    // false for a level already in notes mode.
    ToolButton::OnGameInitialized(gameState);
    UpdateStatusMark();
    OnThemeChanged();
}

void NoteButton::UpdateStatusMark() {
    _statusMark->SetActive(IsUsed());
    _statusMark->SetSize({_statusMarkSize, _statusMarkSize});
    _ground->SetStyle(IsUsed() ? 1 : 0);
}

void NoteButton::OnClick() {
    if (!_gameState) return;
    SetUsed(!IsUsed());
    UpdateStatusMark();
    // This replaces the release animation that has just begun, which would end in the wrong colour.
    AnimatePressed(false, 0.1);
}

core::SoundType NoteButton::SoundType() const {
    return IsUsed() ? SingleColorButton::SoundType() : _disableSoundType;
}
const ui::ThemePlace& NoteButton::DefaultTheme() const {
    return IsUsed() ? SingleColorButton::PressedTheme() : SingleColorButton::DefaultTheme();
}
const ui::ThemePlace& NoteButton::PressedTheme() const {
    return IsUsed() ? SingleColorButton::DefaultTheme() : SingleColorButton::PressedTheme();
}

}  // namespace game
