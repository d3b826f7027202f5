#pragma once

#include "ui/activities/ActivityButtons.h"
#include "ui/kit/base/BaseUIBehaviour.h"

namespace data {
class ILevelInfosManager;
}
namespace engine {
class Label;
}
namespace ui {
class CommonGameConfig;
class ILocalization;
class StyleSwitch;
}  // namespace ui

namespace meta {

// "Continue" and "New game". Without a level to continue, the latter takes the place and the look of
// the main button.
class PlayGroupButtonsView final : public ui::BaseUIBehaviour {
public:
    static void Fields(auto& f) {
        BaseUIBehaviour::Fields(f);
        f("_continueButton", &PlayGroupButtonsView::_continueButton);
        f("_newGameButton", &PlayGroupButtonsView::_newGameButton);
        f("_newGameStyle", &PlayGroupButtonsView::_newGameStyle);
        f("_heightAlone", &PlayGroupButtonsView::_heightAlone);
        f("_heightBelowContinue", &PlayGroupButtonsView::_heightBelowContinue);
        f.Inject(&PlayGroupButtonsView::_levelInfosManager);
    }

    void UpdateState();

private:
    void WhenEnabled() override { UpdateState(); }

    engine::Ref<engine::Node> _continueButton;
    engine::Ref<engine::Node> _newGameButton;
    engine::Ref<ui::StyleSwitch> _newGameStyle;
    // These are heights of the "New game" button.
    float _heightAlone = 0;
    float _heightBelowContinue = 0;
    data::ILevelInfosManager* _levelInfosManager = nullptr;
};

// Leads back into the level in play and says which one it is.
class ContinueButton final : public ui::ChangeScreenButton {
public:
    static void Fields(auto& f) {
        ChangeScreenButton::Fields(f);
        f("_bottomText", &ContinueButton::_bottomText);
        f.Inject(&ContinueButton::_commonGameConfig, &ContinueButton::_levelInfosManager,
                 &ContinueButton::_localization);
    }

private:
    void WhenEnabled() override;
    std::string BottomText() const;

    engine::Ref<engine::Label> _bottomText;
    const ui::CommonGameConfig* _commonGameConfig = nullptr;
    data::ILevelInfosManager* _levelInfosManager = nullptr;
    ui::ILocalization* _localization = nullptr;
};

}  // namespace meta
