/*
 * Checks that progress survives the way through the cloud to another device, even with gaps,
 * nonsense values, a change of player or a kill in the middle. The fixture fills every registered
 * part on a first device, signs in to upload it, and keeps descriptions from before and after. The
 * tests then describe the parts on other devices and compare them by index, which works because
 * the map of parts keeps them in order of name.
 */
#include <chrono>
#include <fmt/format.h>
#include <gtest/gtest.h>

#include "data/statistics/StatisticsStorage.h"
#include "data/storage/GenericStorage.h"
#include "engine/base/Random.h"
#include "engine/base/Text.h"
#include "robot/Survivor.h"
#include "sdk/simulation/Simulation.h"
#include "social/cloud/RoundTrip.h"
#include "social/cloud/SharedCloud.h"

namespace social {
namespace {

using robot::Robot;
using robot::Stored;

void FillClassicGame(app::Game& game) {
    auto& statistics = Stored<statistics::StatisticsStorage>(game);
    // Larger than 32 bits can hold (4,294,967,295 at most), so a narrowing on the way would show.
    statistics.Points.SetValue(5'000'000'000);
    // Half an hour before midnight, so a shift between time zones changes the hour and may change
    // the day in the description.
    statistics.FirstSession.SetValue(engine::DateTime(2020, 3, 12, 23, 30, 0));
    statistics.LevelStartedCount.Set(model::ComplexityType::Hard, 2100);
    statistics.LevelFinishedCount.Set(model::ComplexityType::Hard, 2000);
    statistics.BestLevelTime.Set(model::ComplexityType::Hard, 187);
    Stored<data::GenericStorage>(game).BonusLives.SetValue(41);
}

std::string DescribeClassicGame(app::Game& game) {
    auto& statistics = Stored<statistics::StatisticsStorage>(game);
    return fmt::format("{} points since {}, {} hard levels, the best in {}, {} lives",
                       statistics.Points.Value(), statistics.FirstSession.Value().ToText("yyyy-MM-dd HH:mm"),
                       statistics.LevelFinishedCount.Get(model::ComplexityType::Hard),
                       statistics.BestLevelTime.Get(model::ComplexityType::Hard),
                       Stored<data::GenericStorage>(game).BonusLives.Value());
}

// Its constructor registers the part before main runs, so no test has to mention it.
const RoundTripPart ClassicGamePart("classic game", FillClassicGame, DescribeClassicGame);

void FillAllParts(app::Game& game) {
    for (const auto& [name, part] : RoundTripPart::All()) part->fill(game);
}

std::vector<std::string> DescribeAllParts(Robot& robot) {
    // The answer comes back as one text, so each part ends with a separator that ordinary
    // descriptions do not contain. "a: 1" and "b: 2" give three pieces, the last one empty and
    // dropped below.
    const std::string all = robot.Ask([](app::Game& game) {
        std::string text;
        for (const auto& [name, part] : RoundTripPart::All())
            text += name + ": " + part->describe(game) + "\x1F";
        return text;
    });
    std::vector<std::string> parts;
    for (const auto& part : engine::Split(all, "\x1F")) {
        if (!part.empty()) parts.emplace_back(part);
    }
    return parts;
}

class CloudRoundTrip : public testing::Test {
protected:
    CloudRoundTrip() {
        // The order matters: describe the untouched game, fill it, and only then sign in, so that
        // the first sync has progress to upload. This device is gone before the test body begins.
        Robot first(cloud.Device());
        AwaitFirstScreen(first);
        empty = DescribeAllParts(first);
        first.Ask(FillAllParts);
        user = SignInAndSync(first);
        filled = DescribeAllParts(first);
    }
    void ExpectFilled(const std::vector<std::string>& parts, const char* when) {
        // at() throws if a part is missing, so a shorter list cannot pass.
        for (std::size_t i = 0; i < filled.size(); ++i) EXPECT_EQ(parts.at(i), filled[i]) << when;
    }

    SharedCloud cloud;
    std::string user;
    std::vector<std::string> empty;
    std::vector<std::string> filled;
};

TEST_F(CloudRoundTrip, BringsAllProgressToANewDevice) {
    // A part whose fill changes nothing would pass the comparisons below without proving anything.
    for (std::size_t i = 0; i < filled.size(); ++i) EXPECT_NE(filled[i], empty.at(i)) << "nothing was filled";
    Robot second(cloud.Device());
    SignInAndSync(second);
    ExpectFilled(DescribeAllParts(second), "after the sign-in");
    // A kill gives the game no chance to save on leaving, so the restored progress must already be
    // on disk.
    second.Kill();
    AwaitFirstScreen(second);
    ExpectFilled(DescribeAllParts(second), "after a restart");
}

TEST_F(CloudRoundTrip, AGapCostsNoMoreThanItself) {
    data::Snapshot save = cloud.SaveOf(user);
    auto& statistics = *save.Data->at("Statistics").As<data::SnapshotMap>();
    // Two kinds of gap: a whole difficulty is missing, and one field inside another. All described
    // values must still arrive.
    statistics.erase("Master");
    statistics.at("Easy").As<data::SnapshotMap>()->erase("AvgTime");
    cloud.StoreSave(user, save);
    Robot second(cloud.Device());
    second.ExpectComplaint("the device has filled a gap in the cloud save");
    SignInAndSync(second);
    ExpectFilled(DescribeAllParts(second), "after the sign-in");
}

TEST_F(CloudRoundTrip, LeavesNobodyWithTheProgressOfAnother) {
    std::vector<std::string> own;
    {
        // Shows what player 2 has on a device that nobody used before. The second device must show
        // the same after player 1 was there.
        Robot newcomer(cloud.Device());
        SignInAndSync(newcomer, 2);
        own = DescribeAllParts(newcomer);
    }
    Robot second(cloud.Device());
    SignInAndSync(second, 1);
    SignInAndSync(second, 2);
    const std::vector<std::string> found = DescribeAllParts(second);
    for (std::size_t i = 0; i < own.size(); ++i) {
        // The next event is announced to whoever plays on this device.
        if (!own[i].starts_with("postcards: none")) EXPECT_EQ(found.at(i), own[i]);
    }
}

TEST(CloudSaves, AWinIsSavedEvenIfThePlayerWasAwayDuringTheFirstSync) {
    const SharedCloud cloud;
    Robot robot(cloud.Device());
    const std::string user = SignInAndSync(robot);
    // The answers take effect with the restart. The download then needs 3 seconds, while the game
    // is hidden after 1 and stays away for 40, so the answer falls due during the absence.
    robot.Options().answers = R"({"firestore.get": {"next": [{"delay": 3}]}})";
    robot.Restart();
    robot.Do("wait 1; hide; wait 40; show");
    robot::Survivor(robot).ComeToBoard();
    robot.Do("fill; right; wait 5");
    // The points can only come from the win just played, so more than zero means that it was
    // uploaded after the interrupted sync.
    EXPECT_GT(*cloud.SaveOf(user).TryReadNested<std::int64_t>("Progression", "Points"), 0);
}

// Replaces every plain value below this one.
void Spoil(data::SnapshotValue& value,
           const std::function<data::SnapshotValue(const data::SnapshotValue&)>& spoil) {
    // Maps keep their keys and lists their length: {a: [1, 2]} becomes {a: [x, x]}. The game
    // therefore meets bad values in the places where it looks for good ones.
    if (auto* map = value.As<data::SnapshotMap>()) {
        for (auto& [name, member] : *map) Spoil(member, spoil);
    } else if (auto* list = value.As<data::SnapshotList>()) {
        for (auto& item : *list) Spoil(item, spoil);
    } else {
        value = spoil(value);
    }
}

TEST_F(CloudRoundTrip, TheGameOutlivesASaveFullOfNonsense) {
    using data::SnapshotValue;
    const auto extreme = [](std::int64_t number, const char* text) {
        return [=](const SnapshotValue& value) -> SnapshotValue {
            // Texts and timestamps keep their type. Everything else becomes the number, so a
            // boolean changes its type as well.
            if (value.As<std::string>()) return text;
            if (value.As<data::Timestamp>()) return data::Timestamp{engine::DateTime(2020, 1, 1).Ticks()};
            return number;
        };
    };
    // The first two push values to their limits; the third also breaks types, as it makes a
    // timestamp of every number and text.
    const std::function<SnapshotValue(const SnapshotValue&)> spoilers[] = {
        extreme(INT64_MAX, "{]"), extreme(INT64_MIN, "[null]"),
        [](const SnapshotValue&) -> SnapshotValue { return data::Timestamp{INT64_MAX}; }};
    const data::Snapshot sound = cloud.SaveOf(user);
    Robot robot(cloud.Device());
    robot.AllowAllComplaints();
    SignInAndSync(robot);
    for (const auto& spoiler : spoilers) {
        // A fresh copy for each round, or the spoilers would work on values already spoiled.
        SnapshotValue all = *sound.Data;
        Spoil(all, spoiler);
        // The flag is written after the spoiling, or it would be replaced like the rest.
        cloud.StoreSave(user, data::Snapshot(*all.As<data::SnapshotMap>()).Write("!ForceLoad", true));
        robot.Restart();
        AwaitFirstScreen(robot);
        robot.Wait(1);
    }
}

// Returns text because that is what Ask brings back from the game; the caller compares it with
// "0".
std::string CountDownloads(app::Game& game) {
    return std::to_string(game.Services().Resolve<sdk::Simulation>().CallsOf("firestore.get").size());
}

// `--gtest_repeat=25 --gtest_shuffle` makes a hundred kills of these.
TEST_F(CloudRoundTrip, AKillDuringASyncLeavesTheOldProgressOrTheNew) {
    const TempFolder folder;
    const data::Snapshot save = cloud.SaveOf(user);
    // With the cloud emptied, the newcomer signs in without getting any progress. Its folder is
    // the starting point of each round, and its description replaces the fixture's as the old
    // state.
    cloud.StoreSave(user, data::Snapshot());
    {
        Robot newcomer(cloud.Device({.folder = folder / "signed in"}));
        SignInAndSync(newcomer);
        empty = DescribeAllParts(newcomer);
        newcomer.Quit();
    }
    // Taken from the test framework's seed, so a failing run can be repeated with the same kills.
    engine::Random random(testing::UnitTest::GetInstance()->random_seed());
    // The first round is played to its end, to learn how long the frames of a sync take.
    std::optional<double> seconds;
    for (int round = 0; round <= 4; ++round) {
        cloud.StoreSave(user, save);
        // Each round starts from the same signed-in folder, whatever the last kill left behind.
        robot::CopyRunFolder(folder / "signed in", folder / "run");
        Robot robot(cloud.Device({.folder = folder / "run", .answers = "{}"}));
        // Goes frame by frame up to the first download, so that the measured time and the kill
        // both begin with the sync.
        for (int frame = 0; robot.Ask(CountDownloads) == "0"; ++frame) {
            ASSERT_LT(frame, 300) << "the game does not sync";
            robot.Do("step 1 0.1");
        }
        const auto begin = std::chrono::steady_clock::now();
        try {
            // The factor 1.5 lets some kills fall after the sync. If round 0 took 2 seconds, a
            // random value of 0.5 kills after 1.5 seconds, and 0.9 after 2.7.
            if (seconds) robot.KillAfter(random.Value() * *seconds * 1.5);
            robot.Do("step 8");
            if (!seconds) {
                seconds = std::chrono::duration<double>(std::chrono::steady_clock::now() - begin).count();
                // Round 0 is killed too, but only after its eight frames. The endless loop below
                // is left through the exception that reports the kill.
                robot.KillAfter(0);
            }
            while (true) robot.Do("step 1 0");
        } catch (const Robot::Killed&) {
        }
        // The cloud refuses downloads after the restart, so what is found comes from the disk and
        // not from a second sync.
        robot.Options().answers = R"({"firestore.get": {"default": {"error": 14}}})";
        robot.ExpectComplaint("The cloud refused the request");
        robot.Do("start");
        AwaitFirstScreen(robot);
        const std::vector<std::string> found = DescribeAllParts(robot);
        // Later rounds may show the old state or the complete new one; a mixture equals neither
        // and fails. Round 0 finished its sync and must show the new one.
        if (round == 0 || found != empty) ExpectFilled(found, "after a kill");
        RecordProperty("round" + std::to_string(round), found == empty ? "old" : "new");
        // A half-restored game must not have overwritten the save in the cloud.
        EXPECT_EQ(*cloud.SaveOf(user).TryReadNested<std::int64_t>("Progression", "Points"),
                  *save.TryReadNested<std::int64_t>("Progression", "Points"));
    }
}

}  // namespace
}  // namespace social
