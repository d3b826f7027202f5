#pragma once

#include <optional>
#include <vector>

#include "engine/async/Task.h"
#include "engine/base/SubOwner.h"
#include "engine/scene/Component.h"

namespace achievements {

class AchievementIconAnimation;
class AchievementView;
class AchievementsScroll;

// Lets the icons in sight of a list shine together, again and again. An icon that is scrolled in joins them.
class AchievementScrollAnimator final : public engine::Component {
public:
    static constexpr double StartAnimationInterval = 1;  // seconds before each sweep

    static void Fields(auto& f) {
        Component::Fields(f);
        f("_scroll", &AchievementScrollAnimator::_scroll);
        f("_delayBetweenAnimations", &AchievementScrollAnimator::_delayBetweenAnimations);
    }

    void StartAnimation();
    void StopAnimation();

private:
    engine::Task<> SweepForever();
    // Returns the seconds until the icon's sweep is over.
    double JoinSweep(AchievementIconAnimation& icon, float progress);
    void ClearSweep();
    void ViewsHolderUpdated(AchievementView& view);

    engine::Ref<AchievementsScroll> _scroll;
    double _delayBetweenAnimations = 2;
    std::optional<engine::SubOwner> _running;
    std::vector<engine::Ref<AchievementIconAnimation>> _sweep;
};

}  // namespace achievements
