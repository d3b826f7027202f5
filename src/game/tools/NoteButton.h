#pragma once

#include "game/tools/ToolButton.h"

namespace ui {
class StyleSwitch;
}

namespace game {

// Switches notes mode, in which digits are entered as notes. It keeps its pressed colour while that is on.
class NoteButton final : public ToolButton {
public:
    static void Fields(auto& f) {
        ToolButton::Fields(f);
        f("_disableSoundType", &NoteButton::_disableSoundType);
        f("_statusMark", &NoteButton::_statusMark);
        f("_statusMarkSize", &NoteButton::_statusMarkSize);
        f("_ground", &NoteButton::_ground);
    }

    // Returns whether notes mode is on, and false if no level is in play.
    bool IsUsed() const;
    void SetUsed(bool isUsed);

    void OnGameInitialized(GameState& gameState) override;

    void OnClick() override;
    core::SoundType SoundType() const override;
    const ui::ThemePlace& DefaultTheme() const override;
    const ui::ThemePlace& PressedTheme() const override;

private:
    void UpdateStatusMark();

    core::SoundType _disableSoundType = core::SoundType::Ignore;
    engine::Ref<engine::Node> _statusMark;
    float _statusMarkSize = 0;
    engine::Ref<ui::StyleSwitch> _ground;  // style 1 while notes mode is on
};

}  // namespace game
