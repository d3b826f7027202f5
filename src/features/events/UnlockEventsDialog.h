#pragma once

#include <string>

#include "ui/tutorial/HandTutorialDialog.h"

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
class IDialogsManager;
}

namespace events {

struct UnlockEventsDialogSettings final : ui::InitHandTutorialSettings {
    std::string EventName;
    std::string TutorialName;  // if a press has another name in the analytics
    std::string Message;
};

// Points at the button of something new on the main screen. The player presses it, or taps beside it.
class UnlockEventsDialog final : public ui::DialogWith<UnlockEventsDialogSettings, ui::HandTutorialDialog> {
public:
    static void Fields(auto& f) {
        HandTutorialDialog::Fields(f);
        f("_background", &UnlockEventsDialog::_background);
        f("_card", &UnlockEventsDialog::_card);
        f("_text", &UnlockEventsDialog::_text);
        f("_gap", &UnlockEventsDialog::_gap);
        f.Inject(&UnlockEventsDialog::_analytics, &UnlockEventsDialog::_dialogsManager,
                 &UnlockEventsDialog::_audioManager);
    }

    void OnWillShow() override;
    void OnWillHide() override;

private:
    void OnData() override;
    engine::Task<> Enable() override;
    void ScrollToButton();
    void PlaceCard(const engine::Node& button);
    void OnClicked();

    engine::Ref<ui::BaseButton> _background;
    engine::Ref<engine::Node> _card;
    engine::Ref<engine::Label> _text;
    float _gap = 0;  // between the button and the card
    analytics::AnalyticEvents* _analytics = nullptr;
    ui::IDialogsManager* _dialogsManager = nullptr;
    core::IAudioManager* _audioManager = nullptr;

    bool _clicked = false;
};

}  // namespace events
