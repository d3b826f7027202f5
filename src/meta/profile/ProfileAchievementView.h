#pragma once

#include <optional>
#include <vector>

#include "engine/async/Task.h"
#include "engine/base/SubOwner.h"
#include "features/collections/achievements/views/AchievementView.h"

namespace ui {
class BaseButton;
}

namespace meta {

// The showcase of a player's favourite achievements. One band of light seems to pass over all its slots.
class ProfileAchievementView final : public engine::Component {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        f("SeeAllButton", &ProfileAchievementView::SeeAllButton);
        f("Achievements", &ProfileAchievementView::Achievements);
        f("_notification", &ProfileAchievementView::_notification);
        f("_delayBetweenLoops", &ProfileAchievementView::_delayBetweenLoops);
        f("_lineAngle", &ProfileAchievementView::_lineAngle);
        f("_lineLength", &ProfileAchievementView::_lineLength);
        f("_startInterval", &ProfileAchievementView::_startInterval);
    }

    engine::Ref<ui::BaseButton> SeeAllButton;
    std::vector<engine::Ref<achievements::AchievementView>> Achievements;  // at least two

    // Slots beyond the list are empty, and the mark for news goes.
    void SetData(const std::vector<achievements::AchievementPtr>& achievements);
    void SetNotificationActive(bool isActive) { _notification->SetActive(isActive); }
    void SetSlotsActive(bool isActive);

private:
    void WhenEnabled() override;
    void WhenDisabled() override;
    void StartAnimation();
    void StopAnimation();
    engine::Task<> ShineForever(std::vector<std::size_t> slots);
    float GetTimeOffset() const;

    engine::Ref<engine::Node> _notification;
    double _delayBetweenLoops = 0;
    float _lineAngle = 0;  // of the band, in degrees counter-clockwise from straight down
    float _lineLength = 0;
    double _startInterval = 1;
    std::optional<engine::SubOwner> _animation;
};

}  // namespace meta
