#pragma once

#include "game/tools/ResourceButton.h"

namespace game {

// Shows how the aid is paid for or, once it was, whether its notes are shown. It keeps its pressed colour
// while they are.
class AllNotesButton final : public ResourceButton {
public:
    static void Fields(auto& f) {
        ResourceButton::Fields(f);
        f("_statusMark", &AllNotesButton::_statusMark);
        f("_ground", &AllNotesButton::_ground);
    }

    void UpdateCount(int count, ResourceType type) override;
    void SetActive(bool isOn);

    const ui::ThemePlace& DefaultTheme() const override;
    const ui::ThemePlace& PressedTheme() const override;

private:
    void SetUsed(bool isUsed);

    engine::Ref<engine::Node> _statusMark;
    engine::Ref<ui::StyleSwitch> _ground;  // style 1 while the notes are shown
    bool _isUsed = false;
};

}  // namespace game
