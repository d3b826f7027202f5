/*
 * Runs an endless loop that waits, starts the animation on the visible icons, waits for the
 * longest one and stops them all. The loop and the subscription to the list share one owner, so
 * ending that owner ends both. The icons of the current round are kept in _sweep, which is also
 * how a newly bound view learns whether a round is going on.
 */
#include "features/collections/achievements/screens/AchievementScrollAnimator.h"

#include "features/collections/achievements/screens/AchievementsScroll.h"
#include "features/collections/achievements/views/AchievementIconViews.h"

namespace achievements {

void AchievementScrollAnimator::StartAnimation() {
    StopAnimation();
    engine::Owner& running = _running.emplace(*this);
    _scroll->ViewsHolderUpdated.Subscribe(&running,
                                          [this](AchievementView& view) { ViewsHolderUpdated(view); });
    running.Start(SweepForever());
}

void AchievementScrollAnimator::StopAnimation() {
    if (_running) _running->EndLifetime();
    ClearSweep();
}

engine::Task<> AchievementScrollAnimator::SweepForever() {
    while (true) {
        co_await engine::Delay(_delayBetweenAnimations);
        // With no icon ready this stays 0, and the loop goes straight on to its next delay.
        double longest = 0;
        for (int place = 0; place < _scroll->VisibleCount(); ++place) {
            auto* icon = _scroll->VisibleView(place).GetViewComponent<AchievementIconAnimation>();
            if (icon && icon->AnimationReady()) longest = std::max(longest, JoinSweep(*icon, 0));
        }
        co_await engine::Delay(longest);
        ClearSweep();
    }
}

double AchievementScrollAnimator::JoinSweep(AchievementIconAnimation& icon, float progress) {
    _sweep.emplace_back(&icon);
    // The interval counts towards the length: an animation of 1.5 seconds gives 2.5.
    return icon.Animate(progress).PrependInterval(StartAnimationInterval).Length();
}

void AchievementScrollAnimator::ClearSweep() {
    for (const auto& icon : std::exchange(_sweep, {})) {
        // The view may have been destroyed since its icon joined.
        if (icon) icon->StopAnimation();
    }
}

void AchievementScrollAnimator::ViewsHolderUpdated(AchievementView& view) {
    auto* icon = view.GetViewComponent<AchievementIconAnimation>();
    if (!icon) return;
    // A reused view may still be playing for its former item.
    icon->StopAnimation();
    // The icon starts at the progress of the first one in the round, so that they stay in step.
    // Between rounds _sweep is empty and the icon waits for the next one.
    if (icon->AnimationReady() && !_sweep.empty()) JoinSweep(*icon, _sweep.front()->Progress());
}

}  // namespace achievements
