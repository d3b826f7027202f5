#pragma once

#include <string>

#include "data/settings/BaseDataRemoteConfig.h"
#include "model/ComplexityType.h"
#include "ui/themes/ThemePlace.h"

namespace core {
class FeaturesActivationSettings;
class IRandomManager;
}  // namespace core
namespace data {
class IDatabase;
}
namespace statistics {
class IStatisticsManager;
}
namespace ui {
class ILocalization;
class IThemesManager;
}  // namespace ui

namespace result {

class LevelStatisticsSettings;
class LevelStatisticsStorage;

// Decides whether a winner is told which part of all players he has beaten, and in which words.
class ILevelStatisticsController {
public:
    virtual ~ILevelStatisticsController() = default;
    // The answer may be random, so ask only once for each result.
    virtual bool CanShow() = 0;
    // Records that the player sees the message.
    virtual void Show() = 0;
    virtual std::string GetMessage(model::ComplexityType difficulty) = 0;
};

class LevelStatisticsController final : public ILevelStatisticsController {
public:
    // `themePlace` gives the colour of the percentage.
    LevelStatisticsController(ui::ThemePlace themePlace, core::IRandomManager& random,
                              statistics::IStatisticsManager& statistics,
                              data::IConfigProvider<LevelStatisticsSettings>& settings,
                              data::IConfigProvider<core::FeaturesActivationSettings>& activation,
                              data::IDatabase& database, ui::IThemesManager& themes,
                              ui::ILocalization& localization);

    bool CanShow() override;
    void Show() override;
    std::string GetMessage(model::ComplexityType difficulty) override;

private:
    bool IsAvailableByLevels() const;

    ui::ThemePlace _themePlace;
    core::IRandomManager& _random;
    statistics::IStatisticsManager& _statistics;
    data::IConfigProvider<LevelStatisticsSettings>& _settings;
    data::IConfigProvider<core::FeaturesActivationSettings>& _activation;
    LevelStatisticsStorage& _storage;
    ui::IThemesManager& _themes;
    ui::ILocalization& _localization;
};

}  // namespace result
