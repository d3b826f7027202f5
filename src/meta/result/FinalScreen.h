#pragma once

#include <memory>
#include <vector>

#include "core/audio/SoundType.h"
#include "game/result/FinalScreenData.h"
#include "ui/activities/ActivityType.h"
#include "ui/activities/WithData.h"
#include "ui/kit/animations/ComposedAnimations.h"

namespace ads {
class IAdsManager;
}
namespace core {
class IAudioManager;
}
namespace game {
class IFinalScreenElement;
}
namespace ui {
class IDialogsManager;
class IInputBlock;
class IScreensManager;
}  // namespace ui

namespace result {

class ButtonControllerFactory;
class FinalScreenPriorityAction;

// Celebrates a solved level. It only brings together what its view lists: the elements, which show one part
// of the result each, their animations in their order, and the actions, such as dialogs, that may follow
// them.
class FinalScreen final : public ui::ScreenWith<game::FinalScreenData> {
public:
    static constexpr ui::ScreenMetaData MetaData{.LaunchMode = ui::ScreenLaunchMode::PopTo};

    static void Fields(auto& f) {
        SelfControlledScreen::Fields(f);
        f("_groupAnimation", &FinalScreen::_groupAnimation);
        f("_wayOut", &FinalScreen::_wayOut);
        f("_comesBeforeWayOut", &FinalScreen::_comesBeforeWayOut);
        f("_elementsGameObjects", &FinalScreen::_elementsGameObjects);
        f("_variantElements", &FinalScreen::_variantElements);
        f("_sound", &FinalScreen::_sound);
        f("_continuationProviderGameObjects", &FinalScreen::_continuationProviderGameObjects);
        f("_actions", &FinalScreen::_actions);
        f("_confetti", &FinalScreen::_confetti);
        f.Inject(&FinalScreen::_inputBlock, &FinalScreen::_audioManager, &FinalScreen::_adsManager,
                 &FinalScreen::_screensManager, &FinalScreen::_dialogsManager,
                 &FinalScreen::_buttonControllerFactory);
    }

    void OnData() override;
    void OnReturn() override;
    void OnWillShow() override;
    void OnShown() override;
    void OnWillHide() override;
    void OnHidden() override;
    bool Back() override { return true; }

private:
    void ChooseButtons() const;
    engine::Task<> RunAnimation();
    engine::Task<> PerformActionsAfterReturn();
    engine::Task<> ShowWayOut();
    void PerformActions();

    ui::GroupAnimation _groupAnimation;
    engine::Ref<ui::BaseAnimation> _wayOut;        // brings the buttons; a part of the celebration
    engine::Ref<engine::Node> _comesBeforeWayOut;  // if this is shown, the buttons wait for its turn
    std::vector<engine::Ref<engine::Node>> _elementsGameObjects;
    std::vector<engine::Ref<engine::Node>> _variantElements;  // the elements that a game mode's view adds
    core::SoundType _sound = core::SoundType::PopUpFinal;
    std::vector<engine::Ref<engine::Node>> _continuationProviderGameObjects;
    std::vector<engine::Ref<FinalScreenPriorityAction>> _actions;
    engine::Ref<engine::Node> _confetti;  // bursts whenever it becomes active

    ui::IInputBlock* _inputBlock = nullptr;
    core::IAudioManager* _audioManager = nullptr;
    ads::IAdsManager* _adsManager = nullptr;
    ui::IScreensManager* _screensManager = nullptr;
    ui::IDialogsManager* _dialogsManager = nullptr;
    ButtonControllerFactory* _buttonControllerFactory = nullptr;

    bool _allowAnimations = false;  // there is a result that was not celebrated yet
    bool _areActionsDue = false;    // from the start of the celebration until the actions have had their turn
    std::vector<engine::Ref<game::IFinalScreenElement>> _elements;
};

}  // namespace result
