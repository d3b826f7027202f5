#pragma once

#include "features/collections/achievements/IAchievementsManager.h"
#include "ui/cheats/CheatsBuilder.h"

namespace core {
class ITimeProvider;
}
namespace engine {
class TextInput;
}

namespace achievements {

// Lets a tester put any achievement at a stage, or complete it.
class AchievementsCheats final : public cheats::CheatsBuilder {
public:
    AchievementsCheats(IAchievementsManager& manager, const core::ITimeProvider& timeProvider)
        : _manager(manager), _timeProvider(timeProvider) {}

    int Order() const override { return 10; }
    std::string Tab() const override { return cheats::CheatTabsConstants::Events; }
    void Build(cheats::ICheatsGroupBuilder& builder) override;

private:
    // A number that can be edited, and its upper end.
    struct Fraction {
        engine::Ref<engine::TextInput> current;
        engine::Ref<engine::TextInput> total;
    };

    Fraction AddFraction(cheats::ICheatsGroupBuilder& builder, std::string_view label);
    void UpdateAchievement(const std::string& id);
    void Apply();
    void Complete();
    void Report(const AchievementPtr& achievement);

    IAchievementsManager& _manager;
    const core::ITimeProvider& _timeProvider;
    std::string _id;
    Fraction _stage;
    Fraction _progress;
};

}  // namespace achievements
