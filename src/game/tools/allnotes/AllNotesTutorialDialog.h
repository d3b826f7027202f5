/*
 * Declares a tutorial dialog on top of the hand tutorial. The base class supplies the button and
 * the hand's part; this class adds a bubble, a background to press and the reports.
 */
#pragma once

#include "ui/tutorial/HandTutorialDialog.h"

namespace analytics {
class AnalyticEvents;
}
namespace core {
class IAudioManager;
}
namespace ui {
class IDialogsManager;
class TextBubble;
}  // namespace ui

namespace game {

// Points at the aid that writes all notes, once. The player may press it at once.
class AllNotesTutorialDialog final : public ui::HandTutorialDialog {
public:
    // The scene references are bound by name, after those of the base class, while the services
    // are injected without one.
    static void Fields(auto& f) {
        HandTutorialDialog::Fields(f);
        f("_background", &AllNotesTutorialDialog::_background);
        f("_bubble", &AllNotesTutorialDialog::_bubble);
        f.Inject(&AllNotesTutorialDialog::_dialogsManager, &AllNotesTutorialDialog::_analytics,
                 &AllNotesTutorialDialog::_audioManager);
    }

    void OnWillShow() override;
    void OnWillHide() override;

private:
    engine::Task<> Enable() override;
    void Leave(const char* answer);

    engine::Ref<ui::BaseButton> _background;
    engine::Ref<ui::TextBubble> _bubble;
    // The services are null until they are injected, which must happen before OnWillShow, as it
    // uses them unchecked.
    ui::IDialogsManager* _dialogsManager = nullptr;
    analytics::AnalyticEvents* _analytics = nullptr;
    core::IAudioManager* _audioManager = nullptr;
};

}  // namespace game
