/*
 * Checks how the events' difficulty modifier is first set, moved and kept in its bounds, and how
 * its settings are parsed. The fixture runs the service over the database and statistics of a
 * project stage, while the reports go to a local log. The config is a plain object, so a test can
 * change a limit under the running service.
 */
#include <cmath>
#include <gtest/gtest.h>

#include "core/ProjectStage.h"
#include "core/logging/ILoggerManager.h"
#include "data/FixedConfig.h"
#include "data/statistics/ICoreLevelStatistics.h"
#include "features/events/difficulty/EventsDifficultyService.h"
#include "services/analytics/AnalyticEvent.h"
#include "services/analytics/Reports.h"

namespace events {
namespace {

class EventsDifficultyTest : public testing::Test {
protected:
    // The body runs after all fields are built, so the reports are bound only once the service
    // exists.
    EventsDifficultyTest() { scope.BindInstance(reports).As<analytics::IAnalyticsManager>(); }
    // Without a stored value the next GetModifier chooses a starting value again.
    void Forget() { stage.Get<data::IDatabase>().Get<EventsDifficultyStorage>().Modifier.DeleteValue(); }

    core::ProjectStage stage;
    analytics::Reports reports;
    engine::Container scope;
    analytics::AnalyticEvents analytics{scope};
    data::FixedConfig<EventsDifficultySettings> config;
    EventsDifficultyService service{stage.Get<data::IDatabase>(), stage.Get<statistics::IStatisticsManager>(),
                                    config, stage.Get<core::ILoggerManager>(), analytics};
};

TEST_F(EventsDifficultyTest, TheModifierMovesWithinItsBounds) {
    EXPECT_EQ(service.GetModifier(), 1.5F);
    EXPECT_EQ(service.GetModifier(), 1.5F);
    // Two reads leave one line, because only the choice of the starting value is reported.
    EXPECT_EQ(std::ranges::count(reports.log, '\n'), 1);
    EXPECT_TRUE(reports.log.starts_with("player_modificator=") && reports.log.contains("1.5"));

    service.Increase();
    EXPECT_EQ(service.GetModifier(), 1.75F);
    // 1.75 + 7 is stored as 2, the upper bound. Lowering the bound to 1.8 cuts only what is read,
    // so the decrease gives 2 - 0.5 = 1.5 and not 1.3.
    service.Change(7);
    config.settings.MaxDifficultyModifier = 1.8F;
    EXPECT_EQ(service.GetModifier(), 1.8F);
    service.Decrease();
    EXPECT_EQ(service.GetModifier(), 1.5F) << "the step starts from the stored 2";
    service.Change(-7);
    EXPECT_EQ(service.GetModifier(), 1);
    // NaN fails every comparison, so limiting alone would not catch it; the modifier returns to
    // its default.
    service.Change(NAN);
    EXPECT_EQ(service.GetModifier(), 1.5F);
}

TEST_F(EventsDifficultyTest, APlayerMayStartWithTheValueOfTheFavouriteDifficulty) {
    config.settings.Parse(R"({"adaptive_modifier": true, "adaptive_values": {"easy": 1.1, "hard": 1.9}})");
    EXPECT_EQ(service.GetModifier(), 1.5F) << "without a win there is no favourite";
    // The first read has stored 1.5, which would hide the favourite difficulty from now on.
    Forget();
    stage.Get<statistics::IStatisticsManager>().Get<statistics::ICoreLevelStatistics>()->SetStats(
        model::ComplexityType::Hard, 3);
    EXPECT_EQ(service.GetModifier(), 1.9F);
}

TEST(EventsDifficultySettings, EachValueFallsBackByItself) {
    EventsDifficultySettings settings;
    // The minimum 5 lies above the maximum 2 and the decrease 3 is positive, so both keep their
    // defaults. The easy value 9 is out of bounds and takes the default parsed here, 1.2.
    settings.Parse(R"({"min_modifier": 5, "default_modifier": 1.2, "default_decrease": 3,
                       "adaptive_values": {"easy": 9}})");
    EXPECT_EQ(settings.MaxDifficultyModifier, 2);
    EXPECT_EQ(settings.MinDifficultyModifier, 1);
    EXPECT_EQ(settings.DefaultIncrease, 0);
    EXPECT_EQ(settings.DefaultDecrease, -0.5F);
    EXPECT_EQ(settings.AdaptiveDifficultyValues.at(model::ComplexityType::Easy), 1.2F);
}

}  // namespace
}  // namespace events
