#pragma once

#include "engine/base/Event.h"
#include "features/collections/achievements/Achievement.h"

namespace achievements {

// Something that a view should know besides the achievement.
struct IAchievementViewModelComponent {
    virtual ~IAchievementViewModelComponent() = default;
};

// The player has picked this item of a list.
struct AchievementSelectedComponent final : IAchievementViewModelComponent {};

// What an `AchievementView` shows: one achievement, or none for an empty slot.
class AchievementViewModel final : public ComponentList<IAchievementViewModelComponent> {
public:
    using Ptr = std::shared_ptr<AchievementViewModel>;

    explicit AchievementViewModel(AchievementPtr achievement) : _achievement(std::move(achievement)) {}

    const AchievementPtr& GetAchievement() const { return _achievement; }

    // A list calls `ChangeAchievement` when its item is tapped.
    engine::Event<const AchievementPtr&> SelectedAchievementChanged;
    void ChangeAchievement() const { SelectedAchievementChanged.Raise(_achievement); }

    // This order puts what advanced last first, and goes by Id among equals.
    static bool Comparison(const Ptr& a, const Ptr& b);

private:
    AchievementPtr _achievement;
};

}  // namespace achievements
