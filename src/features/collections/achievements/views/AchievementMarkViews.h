#pragma once

#include "engine/tween/Ease.h"
#include "features/collections/achievements/views/AchievementView.h"

namespace engine {
class CanvasGroup;
}

namespace achievements {

// Switches some nodes on and off together.
class AchievementActiveObjectsView : public AchievementViewComponent {
public:
    static void Fields(auto& f) {
        AchievementViewComponent::Fields(f);
        f("_objects", &AchievementActiveObjectsView::_objects);
    }
    void UpdateView(const AchievementViewModel& viewModel) final {
        for (const auto& object : _objects) object->SetActive(AreShown(viewModel));
    }

private:
    virtual bool AreShown(const AchievementViewModel& viewModel) const = 0;

    std::vector<engine::Ref<engine::Node>> _objects;
};

// Shows its nodes in an empty slot or, without `_noAchievement`, in a filled one.
class AchievementNoAchievementActiveView final : public AchievementActiveObjectsView {
public:
    static void Fields(auto& f) {
        AchievementActiveObjectsView::Fields(f);
        f("_noAchievement", &AchievementNoAchievementActiveView::_noAchievement);
    }

private:
    bool AreShown(const AchievementViewModel& viewModel) const override {
        return !viewModel.GetAchievement() == _noAchievement;
    }

    bool _noAchievement = false;
};

// Shows its nodes while the achievement is news to the player.
class AchievementUpdateNotificationView final : public AchievementActiveObjectsView {
    bool AreShown(const AchievementViewModel& viewModel) const override {
        return viewModel.GetAchievement() && viewModel.GetAchievement()->IsDirty();
    }
};

// Shows its nodes on the item that the player has picked.
class AchievementSelectedView final : public AchievementActiveObjectsView {
    bool AreShown(const AchievementViewModel& viewModel) const override {
        return viewModel.HasComponent<AchievementSelectedComponent>();
    }
};

// Shows its node as a mark for news, which can shrink away once the player has seen it.
class AchievementNotificationAnimation final : public AchievementViewComponent {
public:
    static void Fields(auto& f) {
        AchievementViewComponent::Fields(f);
        f("_canvasGroup", &AchievementNotificationAnimation::_canvasGroup);
        f("_duration", &AchievementNotificationAnimation::_duration);
        f("_initialDelay", &AchievementNotificationAnimation::_initialDelay);
        f("_ease", &AchievementNotificationAnimation::_ease);
    }

    void UpdateView(const AchievementViewModel& viewModel) override;
    void SetVisibility(bool isVisible);
    // Shows the mark now and takes it away after its own delay and the given one.
    void AnimateNotification(double delay);
    // A running animation jumps to its end.
    void StopAnimation();

private:
    engine::Ref<engine::CanvasGroup> _canvasGroup;
    double _duration = 0.3;
    double _initialDelay = 0;
    engine::Ease _ease = engine::Ease::Linear;
};

}  // namespace achievements
