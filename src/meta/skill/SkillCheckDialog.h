/*
 * Declares the dialog with the skill question and the data it is opened with. The buttons and
 * their levels are set up as pairs, and a click passes the level to Selected. The dialog stores
 * nothing and does not close itself on a click.
 */
#pragma once

#include <functional>
#include <vector>

#include "data/settings/SkillLevel.h"
#include "ui/activities/WithData.h"

namespace ui {
class BaseButton;
}

namespace meta {

struct SkillCheckDialogSettings final : ui::DialogData {
    std::function<void(data::SkillLevel level)> Selected;
};

// Asks a new player how well he knows the game. Only an answer leads on.
class SkillCheckDialog final : public ui::DialogWith<SkillCheckDialogSettings> {
public:
    struct SkillButton {
        engine::Ref<ui::BaseButton> Button;
        data::SkillLevel Level = data::SkillLevel::None;

        static void Fields(auto& f) {
            f("Button", &SkillButton::Button);
            f("Level", &SkillButton::Level);
        }
    };

    static void Fields(auto& f) {
        SelfControlledDialog::Fields(f);
        f("_skillButtons", &SkillCheckDialog::_skillButtons);
    }

    void OnWillShow() override;
    // Does nothing but return true, so going back never calls Selected.
    bool Back() override { return true; }

private:
    std::vector<SkillButton> _skillButtons;
};

}  // namespace meta
