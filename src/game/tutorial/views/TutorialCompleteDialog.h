/*
 * Declares the dialog that ends a lesson, together with the data it is opened with. The caller
 * supplies a stage config and two actions; OnData turns the config into pictures and texts, and
 * OnShown connects the buttons to the actions.
 */
#pragma once

#include <functional>

#include "game/tutorial/views/TutorialStagesConfig.h"
#include "ui/activities/WithData.h"

namespace engine {
class Image;
}  // namespace engine
namespace ui {
class BaseButton;
class IDialogsManager;
class LocalizedLabel;
}  // namespace ui

namespace game {

struct TutorialCompleteDialogSettings final : ui::DialogData {
    TutorialStageConfig StageConfig;
    // Both actions may be left empty. Whatever they capture must stay valid until the player
    // clicks.
    std::function<void()> ContinueButtonAction;
    std::function<void()> SkipButtonAction;
};

// Praises the player after a lesson and says how much of the way is done.
class TutorialCompleteDialog final : public ui::DialogWith<TutorialCompleteDialogSettings> {
public:
    static void Fields(auto& f) {
        SelfControlledDialog::Fields(f);
        f("_image", &TutorialCompleteDialog::_image);
        f("_title", &TutorialCompleteDialog::_title);
        f("_message", &TutorialCompleteDialog::_message);
        f("_continueButton", &TutorialCompleteDialog::_continueButton);
        f("_continueText", &TutorialCompleteDialog::_continueText);
        f("_skipButton", &TutorialCompleteDialog::_skipButton);
        f("_checkmark", &TutorialCompleteDialog::_checkmark);
        f("_percentage", &TutorialCompleteDialog::_percentage);
        f.Inject(&TutorialCompleteDialog::_dialogsManager);
    }

    void OnData() override;
    void OnShown() override;
    // Returns true without closing the dialog or running an action, so within this class only the
    // two buttons lead to Leave.
    bool Back() override { return true; }

private:
    void Leave(std::function<void()> action);

    engine::Ref<engine::Image> _image;
    engine::Ref<ui::LocalizedLabel> _title;
    engine::Ref<ui::LocalizedLabel> _message;
    engine::Ref<ui::BaseButton> _continueButton;
    engine::Ref<ui::LocalizedLabel> _continueText;
    engine::Ref<ui::BaseButton> _skipButton;
    engine::Ref<engine::Node> _checkmark;
    engine::Ref<ui::LocalizedLabel> _percentage;
    // Filled by injection rather than by the constructor, so it is null until then, and Leave uses
    // it without a test.
    ui::IDialogsManager* _dialogsManager = nullptr;
};

}  // namespace game
