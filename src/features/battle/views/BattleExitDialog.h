#pragma once

#include <functional>
#include <string>

#include "ui/activities/WithData.h"
#include "ui/localization/LocalizedString.h"

namespace analytics {
class AnalyticEvents;
}

namespace core {
class IAudioManager;
}

namespace engine {
class Label;
}

namespace ui {
class BaseButton;
class IThemesManager;
}  // namespace ui

namespace battle {

// The data of the dialogs in which a battle can be given up.
struct BattleLeaveSettings final : ui::DialogData {
    std::function<void()> Exit;
};

// Asks whether the player really wants to leave the battle and lose it.
class BattleExitDialog final : public ui::DialogWith<BattleLeaveSettings> {
public:
    static void Fields(auto& f) {
        SelfControlledDialog::Fields(f);
        f("_exitButton", &BattleExitDialog::_exitButton);
        f("_message", &BattleExitDialog::_message);
        f("_text", &BattleExitDialog::_text);
        f("_highlight", &BattleExitDialog::_highlight);
        f.Inject(&BattleExitDialog::_audio, &BattleExitDialog::_analytics, &BattleExitDialog::_themes);
    }

    void OnWillShow() override;

private:
    void OnExitClicked();

    engine::Ref<ui::BaseButton> _exitButton;
    engine::Ref<engine::Label> _message;
    ui::LocalizedString _text;
    std::string _highlight;  // the colour of the words between {0} and {1}
    core::IAudioManager* _audio = nullptr;
    analytics::AnalyticEvents* _analytics = nullptr;
    ui::IThemesManager* _themes = nullptr;
};

}  // namespace battle
