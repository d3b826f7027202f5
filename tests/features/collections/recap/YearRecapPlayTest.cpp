/*
 * Plays the yearly recap in whole games driven by robots, from the snapshot taken at the turn of
 * the year to the pages on the screen and the copies in the cloud. Tests move the clock, change
 * the stored statistics and restart the game, then compare the stored years as text. A stored year
 * holds totals up to its end, so the figures of a year are the difference to the year before it.
 * The cloud tests let several devices share one cloud.
 */
#include <gmock/gmock.h>

#include "features/collections/recap/IYearRecapController.h"
#include "features/collections/recap/RecapSteps.h"
#include "features/collections/recap/YearRecapFigures.h"
#include "features/collections/recap/YearRecapStorage.h"
#include "robot/EventScreens.h"
#include "robot/walks/Steps.h"
#include "social/cloud/IRemoteStorage.h"
#include "social/cloud/SharedCloud.h"

namespace recap {
namespace {

using engine::DateTime;
using robot::Robot;
using robot::SetPoints;
using social::AwaitFirstScreen;
using social::SignInAndSync;

std::string IsOffered(app::Game& game) {
    return game.Services().Resolve<IYearRecapController>().IsAvailable() ? "yes" : "no";
}

// The figures are computed from the controller's calculator, which also decides which year is told
// about. The result can therefore belong to last year.
std::string PointsOfTheYear(app::Game& game) {
    const auto calculator = game.Services().Resolve<IYearRecapController>().GetCalculator();
    return std::to_string(GeneralFigures::Of(*calculator, DateTime::Now()).Points);
}

// Stores the current statistics under the given year, whatever the clock says. What is set before
// this call belongs to that year, and what is set after it to a later one.
template <int Year>
void EndYear(app::Game& game) {
    YearsOf(game).SaveSnapshot(Year);
}

void StartAgain(Robot& robot, const std::string& date = {}) {
    // The date is changed before the game is killed, so that the next start already sees it.
    if (!date.empty()) robot.Do("date " + date);
    robot.Kill();
    AwaitFirstScreen(robot);
    robot.Wait(0.5);
}

TEST(YearRecap, OpensOnceByItselfThenFromItsTileAndAgainInJuly) {
    Robot robot({.utcTicks = DateTime(2025, 11, 1, 10, 0, 0).Ticks()});
    robot::ReachMainScreen(robot);
    robot.Wait(1);
    EXPECT_FALSE(robot.Shows("year_recap"));
    robot.Ask([](app::Game& game) { robot::KeepEventsAway(game), PlayAYear(game); });
    // The two seconds end just before midnight, so no year may be stored yet. The next three lead
    // into 2026.
    robot.Do("date 2025-12-31T23:59:57; wait 2");
    EXPECT_EQ(robot.Ask(StoredYears), "");
    robot.Wait(3);
    // These points come after midnight. The stored year must keep 38240, which shows that it was
    // taken at the turn of the year and not at the restart.
    robot.Ask(SetPoints<42'336>);
    StartAgain(robot, "2026-01-02T10:00:00");
    EXPECT_EQ(robot.Ask(StoredYears), "2025=38240");

    // The escape key must not close the recap here, as the first page is still read afterwards.
    robot.Do("until recap_screen; wait 0.5; key escape; wait 0.5");
    EXPECT_EQ(robot.Text("hello/year"), "Your 2025");
    // The pattern allows a single line, so turning the page has to play exactly one sound.
    EXPECT_THAT(robot.Do("listen; drag 500,500 200,500; wait 0.5; heard"),
                testing::MatchesRegex("[0-9.]+ SfxStringIn\n"));
    // 30 days of November and 31 of December make the 61 days.
    EXPECT_EQ(robot.Text("general_figures"), "Days together in all 61 Puzzles solved 1 200 Points 38 240");
    robot.Do("tap recap_next; wait 0.5");
    EXPECT_EQ(robot.Text("style_figures"), "Favourite difficulty Hard Average time 01:02:05 Best time 04:56");
    robot.Do("tap recap_next; wait 0.5");
    EXPECT_EQ(robot.Text("accuracy_figures"), "Win rate 92% No mistakes 61 Most wins in a row 23");
    robot.Do(
        "tap recap_next; until quiet; wait 0.5; key escape; wait 0.5; drag 500,500 200,500; gone "
        "recap_screen");

    // The date stays the same, and the recap has been shown already. It must now wait for its
    // button.
    StartAgain(robot);
    robot.Wait(1);
    EXPECT_FALSE(robot.Shows("recap_screen"));
    robot.Ask(robot::CloseDialogs);
    robot.Do("tap recap_button; until hello");

    StartAgain(robot, "2026-07-01T00:00:01");
    robot.Do("until recap_screen; tap recap_next; wait 0.5");
    EXPECT_EQ(robot.Text("general/year"), "Your 2026");
    // The points of 2026 so far are 42336 - 38240 = 4096.
    EXPECT_EQ(robot.Text("general/right/value"), "4 096");
    robot.Do("tap recap_next; wait 0.5");
    EXPECT_EQ(robot.Text("style/year"), "Since your first day");
    robot.Do("tap recap_next; wait 0.5");
    EXPECT_EQ(robot.Text("accuracy/year"), "Since your first day");
}

TEST(YearRecap, ThePodiumCountsThePlacesOfThatYearInAllCompetitions) {
    using enum events::CompetitionType;
    Robot robot;
    robot::ReachMainScreen(robot);
    robot.Wait(1);
    // These two places are in the snapshot of 2024 and must not count for 2025.
    robot.Ask(FinishCompetitions<PaperRace, 1, 2>);
    robot.Ask(EndYear<2024>);
    robot.Ask(FinishCompetitions<PaperRace, 2, 5>);
    robot.Ask(FinishCompetitions<SpaceRace, 2, 3>);
    StartAgain(robot, "2025-07-01T10:00:00");
    // Four taps lead over the general, style and accuracy pages to the podium.
    for (int page = 0; page < 4; ++page) robot.Do("tap recap_next; wait 0.5");
    EXPECT_FALSE(robot.Shows("quiet"));
    // Of the places 2, 5, 2 and 3 the fifth has no step on the podium, which leaves two second
    // places and one third.
    EXPECT_EQ(robot.Text("places"), "2 2nd 0 1st 1 3rd");
    robot.Do("tap Done; gone recap_screen; until main_screen");

    // A second look in the same run begins at the first slide again.
    robot.Wait(1);
    robot.Ask(robot::CloseDialogs);
    robot.Do("tap recap_button; until recap_screen; wait 0.5");
    EXPECT_TRUE(robot.Shows("hello"));
}

TEST(YearRecap, IsOfferedToWhoHasHadTheGameLongEnough) {
    // The first player starts on December 1 at 15:00 and gets the offer thirty full days later,
    // even with minDays at 0. The second has just 26 days in 2025 and waits until July. The third
    // has no "enabled" in the settings, so there is no offer at all.
    const struct {
        DateTime first;
        const char* settings;
        std::vector<std::pair<const char*, const char*>> visits;
    } cases[] = {
        {{2025, 12, 1, 15},
         R"({"enabled": true, "minDays": 0})",
         {{"2025-12-31T14:58:00", "no"}, {"2025-12-31T15:02:00", "yes"}}},
        {{2025, 12, 5},
         R"({"enabled": true})",
         {{"2026-06-30T23:58:00", "no"}, {"2026-07-01T00:00:00", "yes"}}},
        {{2025, 2, 10}, R"({"minDays": 1})", {{"2025-08-01T10:00:00", "no"}}},
    };
    for (const auto& [first, settings, visits] : cases) {
        Robot robot({.utcTicks = first.Ticks(),
                     .remote = std::string(R"({"year_recap_settings": )") + settings + "}"});
        AwaitFirstScreen(robot);
        EXPECT_EQ(robot.Ask(StoredYears), "") << "a newcomer has no last year";
        for (const auto& [date, answer] : visits) {
            // The clock moves in the running game, so the answer has to change without a restart.
            robot.Do(std::string("date ") + date + "; wait 2");
            EXPECT_EQ(robot.Ask(IsOffered), answer) << date;
        }
    }
}

TEST(YearRecap, DamagedYearsAreLoggedAndAfterALongBreakOnlyLastYearIsStored) {
    Robot robot;
    AwaitFirstScreen(robot);
    robot.Ask([](app::Game& game) {
        // The comma makes the lambda return an empty text after the unreadable years are set.
        return robot::Stored<YearRecapStorage>(game).RecapData.SetValue("{]"), std::string();
    });
    robot.Do("quit");
    robot.ExpectComplaint("the years of the recap cannot be read");
    // The date is changed while the game is closed. It therefore finds on starting that years have
    // gone by, and stores just 2027.
    robot.Options().utcTicks = DateTime(2028, 9, 1).Ticks();
    robot.Do("start");
    AwaitFirstScreen(robot);
    EXPECT_EQ(robot.Ask(StoredYears), "2027=0");
}

// The first account has 500 points in the cloud, 100 of them from 2024.
class YearRecapCloud : public testing::Test {
protected:
    // The order gives the years their values: 2024 is stored at 100 points, and the later 500
    // belong to the running year. Signing in comes last, so that the upload holds both.
    YearRecapCloud() {
        AwaitFirstScreen(first);
        first.Ask(SetPoints<100>);
        first.Ask(EndYear<2024>);
        first.Ask(SetPoints<500>);
        years = "users/" + SignInAndSync(first) + "/year_recaps/";
    }
    // Returns -1 when the cloud has no such year, which is different from a year with 0 points.
    std::int64_t PointsInCloud(const std::string& year) const {
        const auto document = cloud.Document(years + year);
        if (!document) return -1;
        return *data::Snapshot(data::FromCloud(document->fields))
                    .TryReadNested<std::int64_t>("Statistics", "Points");
    }

    // The cloud is declared before the robot that gets a device from it, so it is built first and
    // destroyed last.
    social::SharedCloud cloud;
    Robot first{cloud.Device()};
    std::string years;
};

TEST_F(YearRecapCloud, ANewYearGoesUpAtOnceAndReturnsOnASecondDevice) {
    first.Do("date 2025-12-31T23:59:58; wait 4");
    ASSERT_EQ(PointsInCloud("2025"), 500);
    const auto fields = cloud.Document(years + "2025")->fields;
    for (const char* name : {"!Version", "!SaveTime", "Sessions"}) EXPECT_TRUE(fields.Find(name)) << name;
    // A document whose name is not a year lies among the years; the second device has to pass over
    // it.
    cloud.Store({years + "notes"});

    Robot second(cloud.Device({.utcTicks = DateTime(2026, 2, 1).Ticks()}));
    AwaitFirstScreen(second);
    // This year exists just on the second device, whose progress is the lesser one. The account's
    // years replace it, and it must not reach the cloud.
    second.Ask(EndYear<2020>);
    SignInAndSync(second);
    EXPECT_EQ(second.Ask(StoredYears), "2024=100 2025=500");
    EXPECT_EQ(second.Ask(IsOffered), "yes");
    EXPECT_EQ(PointsInCloud("2020"), -1);
}

TEST_F(YearRecapCloud, AClockThatWasAheadForAWhileSpoilsNoYear) {
    first.Do("date 2026-03-12T09:00:00; wait 3");
    // The clock runs ahead into 2026, so 2025 is stored too early, with 500 points.
    EXPECT_EQ(PointsInCloud("2025"), 500);
    first.Do("date 2025-03-12T09:00:00; wait 1");
    first.Ask(SetPoints<900>);
    StartAgain(first, "2025-12-20T10:00:00");
    // 900 points less the 100 of 2024 are 800. The early snapshot of 2025 must not serve as the
    // base while 2025 is still running.
    EXPECT_EQ(first.Ask(PointsOfTheYear), "800");
    first.Do("date 2026-01-05T09:00:00; wait 3");
    // The real turn of the year overwrites the early snapshot.
    EXPECT_EQ(PointsInCloud("2025"), 900);
    first.Ask(SetPoints<1000>);
    // In January the recap still tells about 2025, so the points won since then change nothing.
    EXPECT_EQ(first.Ask(PointsOfTheYear), "800");
}

TEST_F(YearRecapCloud, ANewYearStaysOnTheDeviceWhileTheAccountIsDeleted) {
    first.Ask([](app::Game& game) {
        // Uploads are stopped in the same step that stores the year, before it is stored, so that
        // it cannot slip out in between.
        game.Services().Resolve<social::IRemoteStorage>().AllowUploads(false);
        EndYear<2025>(game);
    });
    first.Wait(1);
    EXPECT_EQ(PointsInCloud("2025"), -1);

    // The deletion did not take place. That is certain only when the server cannot be at work any more.
    StartAgain(first);
    first.Wait(75);
    EXPECT_EQ(PointsInCloud("2025"), 500);
}

TEST_F(YearRecapCloud, TheYearsOfBetterProgressWin) {
    Robot second(cloud.Device());
    AwaitFirstScreen(second);
    second.Ask(SetPoints<900>);
    second.Ask(EndYear<2023>);
    SignInAndSync(second);
    // 900 points beat the 500 in the cloud, so this device keeps its own years and does not take
    // over 2024. The cloud gains 2023 and keeps its old document for 2024.
    EXPECT_EQ(second.Ask(StoredYears), "2023=900");
    EXPECT_EQ(std::pair(PointsInCloud("2023"), PointsInCloud("2024")), std::pair(900L, 100L));
}

TEST_F(YearRecapCloud, AFailedReadUploadsNothingAndIsMadeUpFor) {
    // Each of the two kinds of read fails once. The device cannot know then what the cloud holds,
    // so its own 2024 must not overwrite the 100 there.
    for (const std::string call : {"firestore.get", "firestore.query"}) {
        Robot second(cloud.Device({.answers = R"({")" + call + R"(": {"default": {"error": 14}}})"}));
        second.AllowComplaint("refused");
        AwaitFirstScreen(second);
        second.Ask(EndYear<2024>);
        SignInAndSync(second);
        EXPECT_EQ(PointsInCloud("2024"), 100) << call;
        // The answers are reset before the restart, and the new start fetches what the failed read
        // had missed.
        second.Options().answers = "{}";
        StartAgain(second);
        EXPECT_EQ(second.Ask(StoredYears), "2024=100") << call;
    }
}

TEST_F(YearRecapCloud, ACloudWithoutYearsMakesTheNextCheckAFirstOne) {
    data::Snapshot save = cloud.SaveOf(first.Ask(social::UserIdOf));
    save.WriteNested("Statistics", "FirstDay", DateTime(2023, 5, 5));
    // The save has 500 points and a first day in 2023, but the account has no years. In March the
    // next check stores 2024 from the save, while in September it stores nothing. In both cases
    // the device's own 2020 is dropped.
    for (const auto& [month, stored] : {std::pair(3, "2024=500"), {9, ""}}) {
        Robot second(cloud.Device({.utcTicks = DateTime(2025, month, 15).Ticks()}));
        const std::string user = SignInAndSync(second, month == 3 ? 2 : 3);
        second.Ask(EndYear<2020>);
        cloud.StoreSave(user, save);
        StartAgain(second);
        EXPECT_EQ(second.Ask(StoredYears), stored) << month;
    }
}

}  // namespace
}  // namespace recap
