/*
 * Shows a message beside a button of the main screen and reports how the player leaves it. OnData
 * resets the press flag, OnWillShow brings the button into view and subscribes to it and to the
 * background, and either press closes the dialog. OnWillHide then reads the flag to tell a press
 * on the button from a tap beside it. Without a button, the steps that need one are skipped.
 */
#include "features/events/UnlockEventsDialog.h"

#include "core/audio/IAudioManager.h"
#include "engine/ui/Label.h"
#include "features/events/MainScreenButton.h"
#include "features/events/MainScreenEventsScroll.h"
#include "services/analytics/TutorialEvent.h"
#include "ui/activities/IDialogsManager.h"
#include "ui/kit/base/RectTransformExtensions.h"
#include "ui/kit/buttons/BaseButton.h"

namespace events {
namespace {

std::string TutorialOf(const std::string& eventName) {
    return "tutorial_" + eventName;
}

class GameEventTutorialEvent final : public analytics::AnalyticEvent {
public:
    explicit GameEventTutorialEvent(analytics::IAnalyticsManager& manager) : AnalyticEvent(manager) {}

    void Open(const std::string& eventName) const { Send(eventName, "open"); }
    void Close(const std::string& eventName) const { Send(eventName, "close"); }
    void Send(bool clicked, const std::string& name, const std::string& tutorial) const {
        // For an event named race, a press sends race, or the tutorial's name if there is one;
        // closing without a press sends okay.
        const std::string& pressed = tutorial.empty() ? name : tutorial;
        Send(name, clicked ? pressed : "okay");
    }

private:
    void Send(const std::string& eventName, const std::string& value) const {
        Report(analytics::EventData("dialogs", analytics::AnalyticsType::AppMetric)
                   .Add(TutorialOf(eventName), value));
    }
};

}  // namespace

void UnlockEventsDialog::OnData() {
    HandTutorialDialog::OnData();
    _clicked = false;
    _text->SetText(Data().Message);
}

void UnlockEventsDialog::OnWillShow() {
    _audioManager->PlaySound(core::SoundType::SfxEventTutorial);
    // Comes ahead of the base class and without animation, so the button has already moved when
    // the base class goes on.
    ScrollToButton();
    HandTutorialDialog::OnWillShow();
    if (Button()) Button()->OnClickEvent.Subscribe(Showing(), [this] { OnClicked(); });
    // Leaves _clicked false, so this way out is reported as okay.
    _background->OnClickEvent.Subscribe(Showing(), [this] { _dialogsManager->Close<UnlockEventsDialog>(); });

    const std::string tutorial = TutorialOf(Data().EventName);
    _analytics->GetEvent<GameEventTutorialEvent>().Open(Data().EventName);
    _analytics->GetEvent<analytics::TutorialEvent>().Show(tutorial, tutorial);
}

void UnlockEventsDialog::ScrollToButton() {
    const auto* button = Button() ? Button()->GetNode().FindUp<MainScreenButton>() : nullptr;
    if (!button || button->IsFullyVisibleOnScreen()) return;
    if (auto* strip = button->GetNode().FindUp<MainScreenEventsScroll>()) {
        strip->MoveTo(button->GetNode().SiblingIndex(), false);
    }
}

engine::Task<> UnlockEventsDialog::Enable() {
    co_await HandTutorialDialog::Enable();
    if (Button()) PlaceCard(Button()->GetNode());
}

// The card takes the side of the button that the hand leaves free.
void UnlockEventsDialog::PlaceCard(const engine::Node& button) {
    const bool isBelow = Data().PointDown;
    const float edge = ui::RectTransformExtensions::GetWorldPosition(button, {0.5F, isBelow ? 0.0F : 1.0F}).y;
    _card->SetPivot({0.5F, isBelow ? 1.0F : 0.0F});
    // With a gap of 20, a lower edge at 300 puts the card's top at 280, and an upper edge at 400
    // puts its bottom at 420.
    _card->SetPosition({_card->Position().x, isBelow ? edge - _gap : edge + _gap});
}

void UnlockEventsDialog::OnClicked() {
    // Set before Close, since OnWillHide reads it.
    _clicked = true;
    _dialogsManager->Close<UnlockEventsDialog>();
}

void UnlockEventsDialog::OnWillHide() {
    HandTutorialDialog::OnWillHide();
    const auto& event = _analytics->GetEvent<GameEventTutorialEvent>();
    event.Send(_clicked, Data().EventName, Data().TutorialName);
    event.Close(Data().EventName);
    const std::string tutorial = TutorialOf(Data().EventName);
    _analytics->GetEvent<analytics::TutorialEvent>().Close(tutorial, tutorial);
}

}  // namespace events
