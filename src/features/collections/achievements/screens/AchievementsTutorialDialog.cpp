/*
 * Shows a text bubble over a target and follows it while it moves, and closes the tutorial on a
 * tap on an achievement or on the close button. The task and the subscriptions belong to
 * Showing(), so they are tied to one showing of the dialog. Showing and closing are reported as a
 * pair under the same name.
 */
#include "features/collections/achievements/screens/AchievementsTutorialDialog.h"

#include "features/collections/achievements/AchievementEvents.h"
#include "features/collections/achievements/views/AchievementButtonComponent.h"
#include "services/analytics/TutorialEvent.h"
#include "ui/activities/IDialogsManager.h"
#include "ui/kit/base/RectTransformExtensions.h"
#include "ui/kit/bubbles/TextBubble.h"

namespace achievements {

void AchievementsTutorialDialog::OnWillShow() {
    TutorialDialog::OnWillShow();
    // The bubble stays hidden until the target's position is known. Otherwise it would appear in
    // the wrong place first.
    _bubble->GetNode().SetActive(false);
    Showing()->Start(KeepBubbleAtTarget());
}

// The dialog opens together with the profile, which is laid out after this frame and then still slides in.
engine::Task<> AchievementsTutorialDialog::KeepBubbleAtTarget() {
    // Empty at first, so the first point always differs and brings the bubble up.
    std::optional<engine::Vector2> shownAt;
    co_await engine::NextFrame();
    // The loop also ends when the target is gone.
    while (const engine::Node* target = Data().BubbleRectTransform.Get()) {
        const engine::Vector2 point = ui::RectTransformExtensions::GetWorldPosition(*target, {0.5F, 1});
        // Stores the new point and compares the old one with it. For a target at 300, 200 and 200
        // in three frames the bubble is placed twice, and then left alone.
        if (std::exchange(shownAt, point) != point) {
            _bubble->GetNode().SetActive(true);
            _bubble->ShowWorldSpace(_tutorialText.Value(), point, ui::Bubble::RelativePosition::Top);
        }
        co_await engine::NextFrame();
    }
}

void AchievementsTutorialDialog::OnShown() {
    const auto& event = _analyticEvents->GetEvent<TutorialAchievementsEvent>();
    for (const engine::Ref<AchievementView>& view : Data().AchievementsViews) {
        auto* button = view ? view->GetViewComponent<AchievementButtonComponent>() : nullptr;
        // A slot may be missing or have no button, and the others must still work.
        if (!button) continue;
        button->AchievementSelected.Subscribe(Showing(), [this, &event](AchievementButtonComponent&) {
            event.ClickAchievement();
            _dialogsManager->Close<AchievementsTutorialDialog>();
        });
    }
    _closeButton->OnClickEvent.Subscribe(Showing(), [this, &event] {
        event.Skip();
        _dialogsManager->Close<AchievementsTutorialDialog>();
    });
    const char* name = TutorialAchievementsEvent::Name;
    _analyticEvents->GetEvent<analytics::TutorialEvent>().Show(name, name);
}

// Reports the closing for a tap and for a skip alike, since both end in the dialog being hidden.
void AchievementsTutorialDialog::OnHidden() {
    TutorialDialog::OnHidden();
    const char* name = TutorialAchievementsEvent::Name;
    _analyticEvents->GetEvent<analytics::TutorialEvent>().Close(name, name);
}

}  // namespace achievements
