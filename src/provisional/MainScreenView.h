#pragma once

#include <map>

#include "model/ComplexityType.h"
#include "ui/activities/ActivityType.h"
#include "ui/activities/SelfControlledActivity.h"
#include "ui/kit/buttons/BaseButton.h"

namespace data {
class ILevelInfosManager;
}
namespace engine {
class Label;
}
namespace ui {
class IScreensManager;
}

namespace meta {

// The way into the levels, until the main screen has all the rest. It bears the name of that screen, so that
// others can open it already.
class MainScreenView final : public ui::SelfControlledScreen {
public:
    static constexpr ui::ScreenMetaData MetaData{.LaunchMode = ui::ScreenLaunchMode::PopTo};

    static void Fields(auto& f) {
        SelfControlledScreen::Fields(f);
        f("_continueButton", &MainScreenView::_continueButton);
        f("_bottomText", &MainScreenView::_bottomText);
        f("_newGameButtons", &MainScreenView::_newGameButtons);
        f.Inject(&MainScreenView::Construct);
    }
    void Construct(ui::IScreensManager& screensManager, data::ILevelInfosManager& levelInfosManager) {
        _screensManager = &screensManager;
        _levelInfosManager = &levelInfosManager;
    }

    void OnCreated() override;
    void OnWillShow() override;
    bool Back() override { return true; }

private:
    engine::Ref<ui::BaseButton> _continueButton;
    engine::Ref<engine::Label> _bottomText;
    std::map<model::ComplexityType, engine::Ref<ui::BaseButton>> _newGameButtons;
    ui::IScreensManager* _screensManager = nullptr;
    data::ILevelInfosManager* _levelInfosManager = nullptr;
};

}  // namespace meta
