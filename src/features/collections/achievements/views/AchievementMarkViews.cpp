/*
 * Shows, hides and shrinks the mark for news, with scale and alpha always changed together.
 * `UpdateView` and `AnimateNotification` first finish any running animation, so that it cannot go
 * on changing the state they set.
 */
#include "features/collections/achievements/views/AchievementMarkViews.h"

#include "engine/tween/Motions.h"
#include "engine/tween/Sequence.h"
#include "engine/tween/Tweens.h"
#include "engine/ui/CanvasGroup.h"

namespace achievements {

void AchievementNotificationAnimation::UpdateView(const AchievementViewModel& viewModel) {
    StopAnimation();  // it belonged to another achievement
    SetVisibility(viewModel.GetAchievement() && viewModel.GetAchievement()->IsDirty());
}

void AchievementNotificationAnimation::SetVisibility(bool isVisible) {
    GetNode().SetLocalScale(isVisible ? 1.0F : 0.0F);
    _canvasGroup->SetAlpha(isVisible ? 1 : 0);
}

void AchievementNotificationAnimation::AnimateNotification(double delay) {
    // This must come before the mark is shown: the old animation jumps to its end, where scale and
    // alpha are 0.
    StopAnimation();
    SetVisibility(true);
    // With an initial delay of 0.5 and a given delay of 1, the mark stays in full for 1.5 and then
    // shrinks and fades over `_duration`.
    engine::Sequence(this)
        .AppendInterval(_initialDelay + delay)
        .Append(engine::ScaleTo(GetNode(), 0.0F, _duration).SetEase(_ease))
        .Join(engine::FadeTo(*_canvasGroup, 0, _duration).SetEase(_ease));
}

void AchievementNotificationAnimation::StopAnimation() {
    engine::CompleteTweens(this);
}

}  // namespace achievements
