#pragma once

#include "engine/container/Container.h"
#include "features/collections/achievements/AchievementsConfig.h"
#include "features/collections/achievements/AchievementsTextBuilder.h"

namespace core {
class IDateTimeLocalize;
}

namespace achievements {

// The texts and pictures of an achievement as it stands now. A null pointer means an empty slot. An
// achievement that `AchievementsConfig` does not know looks like one, too: a newer version may have put it
// into the showcase of a friend or of a cloud save.
class IAchievementViewDataService {
public:
    virtual ~IAchievementViewDataService() = default;
    // With `next` it is the icon of the stage that the player works towards.
    virtual const AchievementIcon& GetViewIcon(const Achievement* achievement, bool next) const = 0;
    // Returns the day of the completion, or else the stage.
    virtual std::string GetViewStageText(const Achievement* achievement) const = 0;
    virtual std::string GetViewDescription(const Achievement* achievement) const = 0;
    virtual std::string GetViewCongratulationsText(const Achievement* achievement) const = 0;
    virtual std::string GetViewTitle(const Achievement* achievement) const = 0;
    virtual std::shared_ptr<const engine::Sprite> GetViewImageMask(const Achievement* achievement) const = 0;
    virtual AchievementStatisticViewType GetViewStatistics(const Achievement& achievement) const = 0;
};

class AchievementViewDataService final : public IAchievementViewDataService {
public:
    AchievementViewDataService(const ui::ILocalization& localization, const AchievementsConfig& config,
                               const core::IDateTimeLocalize& dates,
                               const engine::All<IAchievementsTextBuilderHandler>& textHandlers)
        : _localization(localization),
          _config(config),
          _dates(dates),
          _textBuilder(localization, textHandlers) {}

    const AchievementIcon& GetViewIcon(const Achievement* achievement, bool next) const override;
    std::string GetViewStageText(const Achievement* achievement) const override;
    std::string GetViewDescription(const Achievement* achievement) const override;
    std::string GetViewCongratulationsText(const Achievement* achievement) const override;
    std::string GetViewTitle(const Achievement* achievement) const override;
    std::shared_ptr<const engine::Sprite> GetViewImageMask(const Achievement* achievement) const override;
    AchievementStatisticViewType GetViewStatistics(const Achievement& achievement) const override;

private:
    const ui::ILocalization& _localization;
    const AchievementsConfig& _config;
    const core::IDateTimeLocalize& _dates;
    AchievementsTextBuilder _textBuilder;
};

}  // namespace achievements
