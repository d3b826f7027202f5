/*
 * Decides whether the winner's percentage message appears, and builds its text. CanShow combines
 * the activation by finished levels, the stored switch and the configured probability. Show stores
 * that the message was seen, which turns later answers of CanShow from certain to random.
 * GetMessage draws a percentage for the difficulty and colours it from the theme.
 */
#include "meta/result/comparison/LevelStatisticsController.h"

#include "core/features/FeaturesActivationSettings.h"
#include "core/utils/RandomManager.h"
#include "data/statistics/ILevelStatistics.h"
#include "data/statistics/IStatisticsManager.h"
#include "engine/base/Color.h"
#include "meta/result/comparison/LevelStatisticsSettings.h"
#include "meta/result/comparison/LevelStatisticsStorage.h"
#include "ui/localization/ILocalization.h"
#include "ui/themes/IThemesManager.h"

namespace result {

LevelStatisticsController::LevelStatisticsController(
    ui::ThemePlace themePlace, core::IRandomManager& random, statistics::IStatisticsManager& statistics,
    data::IConfigProvider<LevelStatisticsSettings>& settings,
    data::IConfigProvider<core::FeaturesActivationSettings>& activation, data::IDatabase& database,
    ui::IThemesManager& themes, ui::ILocalization& localization)
    : _themePlace(std::move(themePlace)),
      _random(random),
      _statistics(statistics),
      _settings(settings),
      _activation(activation),
      _storage(database.Get<LevelStatisticsStorage>()),
      _themes(themes),
      _localization(localization) {}

bool LevelStatisticsController::CanShow() {
    // Enabled must be checked here, because the first showing below skips the probability: with 0
    // percent the message would otherwise still appear once.
    if (!IsAvailableByLevels() || !_storage.Enabled || !_settings.Get().Enabled()) return false;
    // With Probability 30, a draw of 0.2 gives 20 and shows the message, while 0.5 gives 50 and
    // does not.
    return !_storage.MechanicShown || _random.NextDouble() * 100 <= _settings.Get().Probability;
}

bool LevelStatisticsController::IsAvailableByLevels() const {
    return _activation.Get().IsListedAndOpen(
        "players_percent", _statistics.Get<statistics::ILevelStatistics>()->FinishedCount());
}

void LevelStatisticsController::Show() {
    _storage.MechanicShown.SetValue(true);
}

// Draws anew on each call, so two calls for one result may name different percentages.
std::string LevelStatisticsController::GetMessage(model::ComplexityType difficulty) {
    const auto [min, max] = _settings.Get().GetPercentsRange(difficulty);
    const std::string percent = _localization.GetFormatted("language.percent", {_random.Range(min, max)});
    // The tag gets the first six characters, which drops whatever ToHex puts after them.
    const std::string color = _themes.GetValue<engine::Color>(_themePlace.Place()).ToHex().substr(0, 6);
    return _localization.GetFormatted("final_screen.player_percent.message",
                                      {"<color=#" + color + ">", percent, "</color>"});
}

}  // namespace result
