/*
 * Tests the dialog that asks a player who has refused tracking to allow it after all. The first
 * test finds out after which levels it comes, with a refusing provider and fixed settings laid
 * over the services of a running game. The second takes the way through the settings of the device
 * and checks that the player's return is reported once, even if the game was killed meanwhile.
 */
#include <gtest/gtest.h>

#include "data/FixedConfig.h"
#include "engine/container/Container.h"
#include "robot/walks/Steps.h"
#include "services/analytics/LoggedReports.h"
#include "services/consent/ConsentPolicy.h"
#include "services/consent/reminder/AllowTrackingDialogRequest.h"

namespace consent {
namespace {

// The state in which the player himself has said no and the system's own question can no longer be
// shown.
struct RefusedTracking final : IATTProvider {
    std::string GetATTStatus() const override { return "denied"; }
    bool ATTDeniedByUser() const override { return true; }
    bool ATTDialogAvailable() const override { return false; }
    bool ATTGranted() const override { return false; }
    engine::Task<bool> RequestATT() override { return engine::Finished(false); }
};

// Tells after which of twenty levels a player who has refused is reminded.
template <int Cooldown>
std::string RemindedAfter(app::Game& game) {
    RefusedTracking tracking;
    data::FixedConfig<IdfaDialogSettings> config{R"({"enabled": true, "complete_levels_to_show_idfa": 10})"};
    config.settings.ShowIdfaLevelsCooldown = Cooldown;
    // The scope falls back on the game's services, so the two bindings below change the provider
    // and the settings for this one request and leave the game's own untouched.
    engine::Container scope(&game.Services());
    scope.BindInstance<IATTProvider>(tracking);
    scope.BindInstance<data::IConfigProvider<IdfaDialogSettings>>(config);
    const auto request = scope.Create<AllowTrackingDialogRequest>();
    // Both calls of this function run in the same game, and the second must not find the level at
    // which the first has shown the dialog.
    robot::Stored<IdfaAllowTrackingStorage>(game).LastShowLevel.DeleteValue();

    std::string levels;
    for (int finished = 1; finished <= 20; ++finished) {
        robot::Stored<statistics::StatisticsStorage>(game).LevelFinishedCount.Set({}, finished);
        // The game's own request must keep silent at each level; if it does not, the text returned
        // here matches no expectation.
        if (game.Services().Resolve<IIdfaAllowTrackingDialogRequest>().TryShowDialog()) return "granted, too";
        if (request->TryShowDialog()) levels += std::to_string(finished) + " ";
        robot::CloseDialogs(game);
    }
    return levels;
}

TEST(AllowTracking, RemindsOnlyThoseWhoRefusedAndNotTooOften) {
    robot::Robot robot;
    robot::LevelPlayer(robot).BeginFirstLevel();
    // With a cooldown of 5 the reminders come at 10, 10 + 5 and 15 + 5. With -1 the first one is
    // not repeated.
    EXPECT_EQ(robot.Ask(RemindedAfter<5>), "10 15 20 ");
    EXPECT_EQ(robot.Ask(RemindedAfter<-1>), "10 ");
}

TEST(AllowTracking, ReportsOnceThatThePlayerCameBackWithTrackingAllowed) {
    robot::Robot robot;
    robot::LevelPlayer(robot).BeginFirstLevel();
    analytics::LogReports(robot);
    const auto reports = [&] { return engine::Join(analytics::LoggedReports(robot, "idfa_dialog"), ""); };
    robot.Ask(robot::OpenDialog<"AllowTrackingDialog">);
    // The second hide and show must add no report.
    robot.Do("tap open_settings; hide; show; gone allow_tracking; hide; show");
    EXPECT_EQ(reports(), R"({"idfa_dialog":"settings_open"}{"idfa_dialog":"idfa_allowed"})");

    robot.Ask(robot::OpenDialog<"AllowTrackingDialog">);
    // Here the player comes back to a new run, which must still know that he had left for the
    // settings.
    robot.Do("tap open_settings; kill; wait 4");
    EXPECT_EQ(reports(), R"({"idfa_dialog":"idfa_allowed"})");
    robot.Do("kill; wait 4");
    EXPECT_EQ(reports(), "");
}

}  // namespace
}  // namespace consent
