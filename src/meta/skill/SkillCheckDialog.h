#pragma once

#include <functional>
#include <vector>

#include "data/settings/SkillLevel.h"
#include "ui/activities/SelfControlledActivity.h"

namespace ui {
class BaseButton;
}

namespace meta {

// Asks a new player how well he knows the game. Only an answer leads on.
class SkillCheckDialog final : public ui::SelfControlledDialog {
public:
    struct Settings final : ui::DialogData {
        std::function<void(data::SkillLevel level)> Selected;
    };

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

    void OnNewData(const ui::ActivityDataPtr& data) override;
    void OnWillShow() override;
    void OnWillHide() override;
    void OnHidden() override { _settings = nullptr; }
    bool Back() override { return true; }

private:
    std::vector<SkillButton> _skillButtons;
    std::shared_ptr<Settings> _settings;
};

}  // namespace meta
