/*
 * Runs the tutorial for the notes button. Opening it plays a sound, subscribes to the two ways out
 * and reports the show; the bubble follows once the base class has finished its own Enable. A
 * press on the button or on the background goes through Leave, which closes the dialog and reports
 * which of the two it was.
 */
#include "game/tools/allnotes/AllNotesTutorialDialog.h"

#include "core/audio/IAudioManager.h"
#include "services/analytics/TutorialEvent.h"
#include "ui/activities/IDialogsManager.h"
#include "ui/kit/bubbles/TextBubble.h"
#include "ui/kit/buttons/BaseButton.h"

namespace game {

using namespace engine;

namespace {

constexpr const char* Name = "tutorial_booster_all_notes";

class AllNotesTutorialEvent final : public analytics::AnalyticEvent {
public:
    explicit AllNotesTutorialEvent(analytics::IAnalyticsManager& manager) : AnalyticEvent(manager) {}

    void Send(const char* answer) const {
        Report(analytics::EventData("dialogs", analytics::AnalyticsType::AppMetric).Add(Name, answer));
    }
};

}  // namespace

void AllNotesTutorialDialog::OnWillShow() {
    HandTutorialDialog::OnWillShow();
    _audioManager->PlaySound(core::SoundType::SfxEventTutorial);
    // The button's own handler runs before this one.
    if (Button()) Button()->OnClickEvent.Subscribe(Showing(), [this] { Leave("click_booster"); });
    _background->OnClickEvent.Subscribe(Showing(), [this] { Leave("skip"); });
    _analytics->GetEvent<analytics::TutorialEvent>().Show(Name, Name);
}

Task<> AllNotesTutorialDialog::Enable() {
    co_await HandTutorialDialog::Enable();
    // The base class may have no button to point at; the dialog then stays up without a bubble.
    if (!Button()) co_return;
    _bubble->ShowAt(Button()->GetNode(), {0.5F, 1}, ui::Bubble::RelativePosition::Top);
}

void AllNotesTutorialDialog::Leave(const char* answer) {
    _dialogsManager->Close<AllNotesTutorialDialog>();
    _analytics->GetEvent<AllNotesTutorialEvent>().Send(answer);
}

void AllNotesTutorialDialog::OnWillHide() {
    HandTutorialDialog::OnWillHide();
    // This pairs with the Show report in OnWillShow and sits here, not in Leave, so that it does
    // not depend on the player's answer.
    _analytics->GetEvent<analytics::TutorialEvent>().Close(Name, Name);
}

}  // namespace game
