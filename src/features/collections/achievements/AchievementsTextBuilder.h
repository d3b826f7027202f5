#pragma once

#include <string>
#include <vector>

namespace ui {
class ILocalization;
}

namespace achievements {

class Achievement;
struct AchievementViewConfig;

// Words the goal of the achievements that it knows. A feature whose goal needs more than the next threshold
// binds one under this interface.
class IAchievementsTextBuilderHandler {
public:
    virtual ~IAchievementsTextBuilderHandler() = default;
    // Returns the empty text for the achievements of others.
    virtual std::string Handle(const Achievement& achievement, const AchievementViewConfig& config,
                               const ui::ILocalization& localization) const = 0;
};

// Puts the next threshold into the goal, if the achievement tracks its progress.
class AchievementsBuilderHandlerDescriptionDefault final : public IAchievementsTextBuilderHandler {
public:
    std::string Handle(const Achievement& achievement, const AchievementViewConfig& config,
                       const ui::ILocalization& localization) const override;
};

// Puts the name of the next rank into the goal.
class AchievementsBuilderHandlerDescriptionRank final : public IAchievementsTextBuilderHandler {
public:
    std::string Handle(const Achievement& achievement, const AchievementViewConfig& config,
                       const ui::ILocalization& localization) const override;
};

// Puts the name of a competition or a staged race into the goal, and then the next threshold.
class AchievementsBuilderHandlerDescriptionRace final : public IAchievementsTextBuilderHandler {
public:
    std::string Handle(const Achievement& achievement, const AchievementViewConfig& config,
                       const ui::ILocalization& localization) const override;
};

// Asks the handlers in their order for the goal of an achievement, and the default one last.
class AchievementsTextBuilder {
public:
    AchievementsTextBuilder(const ui::ILocalization& localization,
                            std::vector<IAchievementsTextBuilderHandler*> handlers)
        : _localization(localization), _handlers(std::move(handlers)) {}

    std::string Build(const Achievement& achievement, const AchievementViewConfig& config) const;

private:
    const ui::ILocalization& _localization;
    std::vector<IAchievementsTextBuilderHandler*> _handlers;
    AchievementsBuilderHandlerDescriptionDefault _defaultHandler;
};

}  // namespace achievements
