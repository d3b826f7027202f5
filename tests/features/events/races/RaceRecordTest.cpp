/*
 * Follows the record of finished races through history, statistics, cloud save and screens. Most
 * steps run inside the game and return a short text, so one comparison covers the number of races,
 * the trophies and their dates together. Climb and dive have the same services, one set for each
 * race type, and several checks make sure that a change to one leaves the other alone. The cloud
 * form of a finished race is its trophy number followed by day, month and year.
 */
#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include "data/snapshot/Snapshot.h"
#include "engine/scene/Library.h"
#include "engine/scene/World.h"
#include "features/collections/achievements/IAchievementsManager.h"
#include "features/events/races/RaceSteps.h"
#include "features/events/races/record/StagedRaceSyncListener.h"
#include "features/events/races/screens/StagedRaceTrophyViews.h"
#include "robot/walks/Steps.h"
#include "social/cloud/RoundTrip.h"
#include "tools/debug/DebugSteps.h"

namespace races {

namespace {

using testing::HasSubstr;

// The order is gold, silver, bronze, so 2/0/1 means two gold trophies and one bronze.
std::string AmountsOf(const IStagedRaceTrophyAmountProvider& provider) {
    using enum RaceTrophyType;
    return fmt::format("{}/{}/{}", provider.GetTrophiesCountByType(Gold),
                       provider.GetTrophiesCountByType(Silver), provider.GetTrophiesCountByType(Bronze));
}

// The number of finished races comes from the statistics, the trophies and dates from the
// provider. Showing both in one text reveals when the two disagree.
template <class Race>
std::string RecordOf(app::Game& game) {
    const auto& provider = Own<StagedRaceTrophyProvider, Race>(game);
    const auto& counts = Own<StagedRaceEventStatistics, Race>(game);
    std::string text = fmt::format("{} done, {}:", counts.CompletedCount(), AmountsOf(provider));
    for (const auto& trophy : provider.GetTypedTrophies()) text += trophy.ClaimDate().ToText(" yyyy-MM-dd");
    return text;
}

void FillRaces(app::Game& game) {
    WinEachTrophy<ClimbRace>(game);
    Own<StagedRaceTrophyProvider, ClimbRace>(game).GrantTrophy();
    // Five years of Fridays, starting with 3 January 2020. The remainder runs through 0 to 3, that
    // is no trophy, bronze, silver and gold, so each occurs 65 times among the 260 races.
    for (int week = 0; week < 5 * 52; ++week) {
        const engine::DateTime start = engine::DateTime(2020, 1, 3).AddDays(7 * week);
        const auto trophy = static_cast<RaceTrophyType>(week % 4);
        Own<StagedRaceEventStatistics, DiveRace>(game).Complete(trophy);
        Own<StagedRacesHistory, DiveRace>(game).SaveEvent({start, start.AddDays(2), trophy});
    }
    auto& machine = game.Services().Resolve<core::IEventMachine>();
    const engine::DateTime today = engine::DateTime::Today();
    // A race that still runs is added to the finished ones. The update must come before
    // FirstRunner, which throws when no race runs.
    machine.AddEvent(std::make_shared<DiveRace>(today, today.AddDays(2)));
    machine.Update();
    FirstRunner(game).Event().CurrentStage->AddPlayerPoints(30);
    // The points went straight to the stage, so the event is marked as changed here.
    FirstRunner(game).Event().SetDirty();
}

// Puts finished climbs and dives, the running race and the progress of the achievement into one
// string, so that a loss in any of them changes the text.
std::string DescribeRaces(app::Game& game) {
    const auto climber =
        game.Services().Resolve<achievements::IAchievementsManager>().GetAchievement("climb_race");
    return fmt::format("{}; {}; {}; {} of the way to the next stage", RecordOf<ClimbRace>(game),
                       RecordOf<DiveRace>(game), Standing(game), climber->GetProgressPercentage());
}

// Takes the two functions themselves, so filling and describing can each be run against a game of
// its own.
const social::RoundTripPart RacesPart("staged races", FillRaces, DescribeRaces);

data::Snapshot WithDives(data::SnapshotList dives) {
    return data::Snapshot().WriteNested("Progression", "DiveRace", std::move(dives));
}

TEST(RaceRecord, TheCloudKeepsTrophyAndDayAndABadEntryIsLeftOut) {
    robot::Robot robot;
    robot::LevelPlayer(robot).BeginFirstLevel();
    const auto exchange = [](app::Game& game) {
        auto& cloud = Own<StagedRaceSnapshotProvider, DiveRace>(game);
        // Writes into a fresh snapshot each time, so entries from an earlier call can't be
        // mistaken for new ones. A missing list is reported as nothing.
        const auto written = [&] {
            data::Snapshot snapshot;
            cloud.Write(snapshot, nullptr);
            const auto* dives = snapshot.TryReadNested<data::SnapshotList>("Progression", "DiveRace");
            if (!dives) return std::string("nothing; ");
            std::string text;
            for (const auto& dive : *dives) text += *dive.As<std::string>() + " ";
            return text + "; ";
        };
        const std::string log = written();
        // Only the first and the last entry are complete. The others lack parts, carry the first
        // day of the calendar, name 31 February, have no number for the trophy or are not text at
        // all.
        cloud.Read(WithDives({"3_01_02_2024", "3", "3_01_02", "0_01_01_0001", "3_31_02_2024", "x_01_02_2024",
                              true, "0_06_05_2024"}),
                   nullptr);
        // A snapshot without dives must leave the record as it is, and the text written afterwards
        // still holds both entries.
        cloud.Read({}, nullptr);
        return log + written();
    };
    robot.ExpectComplaint("an entry of DiveRace in the cloud save is left out");
    EXPECT_EQ(robot.Ask(exchange), "nothing; 3_01_02_2024 0_06_05_2024 ; ");
    EXPECT_EQ(robot.Complaints().size(), 1U) << "one line tells of the whole list";

    const auto visit = [](app::Game& game) {
        auto& dives = Own<RemoteUserStagedRaceTrophyAmountProvider, DiveRace>(game);
        auto& climbs = Own<RemoteUserStagedRaceTrophyAmountProvider, ClimbRace>(game);
        // Two entries with 3 and one with 1 give two gold and one bronze, and the entry with 0
        // adds to no count. The climbs read the same snapshot and must stay at zero.
        const data::Snapshot other =
            WithDives({"3_01_02_2024", "3_08_02_2024", "1_15_02_2024", "0_22_02_2024"});
        dives.Init(other);
        climbs.Init(other);
        const std::string sound = AmountsOf(dives) + " " + AmountsOf(climbs);
        // A second Init replaces the counts instead of adding to them, and the number 1.5 is
        // passed over. The earlier amounts had to be turned into text before this call.
        dives.Init(WithDives({"3_01_02_2024", 1.5}));
        return sound + " " + AmountsOf(dives);
    };
    EXPECT_EQ(robot.Ask(visit), "2/0/1 0/0/0 1/0/0");
}

TEST(RaceRecord, AfterASyncTheCountersFollowFromTheHistoryAndTheRunningRace) {
    robot::Robot robot;
    robot::ReachMainScreen(robot);
    robot.Do(ToFriday);
    robot.Ask(OpenEvents);
    const auto sync = [](app::Game& game) {
        Own<StagedRaceSnapshotProvider, DiveRace>(game).Read(WithDives({"3_01_02_2024", "3_08_02_2024"}),
                                                             nullptr);
        auto& storage = Own<StagedRaceKind, DiveRace>(game).Storage();
        // Both values are made to differ from what the running race implies, so the expected
        // result can only come from the listeners working them out again.
        storage.IsOpened.SetValue(true);
        storage.LastEventTime.DeleteValue();
        for (auto* listener : game.Services().ResolveAll<core::IEventMachineSyncListener>()) {
            // Announces the sync and its end to one listener before turning to the next.
            listener->OnWillSyncEventMachine();
            listener->OnEventMachineSynced();
        }
        return fmt::format("{} started, opened {}, seen {} {}, until {}; climb {}",
                           storage.StartedCount.Value(), storage.IsOpened.Value(),
                           storage.IsStageStartedShown.Value(), storage.IsHowToPlayShown.Value(),
                           storage.LastEventTime.Value().ToText("MM-dd"),
                           Own<StagedRaceKind>(game).Storage().IsHowToPlayShown.Value());
    };
    // Two dives from the history and the running one make 3 started. The race that began on Friday
    // the 21st lasts until the 23rd, and the climb's own flag stays unset.
    EXPECT_EQ(robot.Ask(sync), "3 started, opened false, seen true true, until 03-23; climb false");
    EXPECT_EQ(robot.Ask(RecordOf<DiveRace>), "2 done, 2/0/0: 2024-02-01 2024-02-08");
}

TEST(RaceRecord, ATestersGoldShowsOnTheProfilesButtonAndInTheTrophiesAfterARestart) {
    robot::Robot robot;
    robot::ReachMainScreen(robot);
    // The text breaks off after its first brace and can't be read as a history. The record then
    // starts empty, which is why a single gold trophy is all that shows later.
    robot.Ask([](app::Game& game) { Own<StagedRaceKind>(game).Storage().EventsHistory.SetValue("{cut"); });
    robot.ExpectComplaint("the history of climb_race is damaged");
    cheats::OpenDebugScreen(robot, "События");
    cheats::Press(robot, "climb_race row/None");
    robot.Do("wait 0.3; tap Gold; wait 0.3; tap 'climb_race row/Добавить'");
    // The restart makes the game load the record again, so the next line checks what was stored
    // and not what was in memory.
    robot.Do("until Mountaineer; restart; until main_screen; wait 1");
    EXPECT_EQ(robot.Ask(RecordOf<ClimbRace>), "1 done, 1/0/0: 2025-03-12");

    robot.Ask([](app::Game& game) {
        engine::Node* screen = nullptr;
        // Looks through all roots and keeps the first match, which becomes the parent of both
        // buttons.
        for (engine::Node* root : engine::World::Current().Roots())
            screen = screen ? screen : root->FindNode("main_screen");
        const auto add = [&](const char* view, const IStagedRaceTrophyAmountProvider& provider) {
            engine::Node& button =
                game.Services().Resolve<engine::Library>().GetTemplate(view).Create(game.Services(), screen);
            button.Find<StagedRaceTrophiesButton>()->Setup(provider);
        };
        add("events/races/ClimbTrophiesButton", Own<StagedRaceTrophyProvider>(game));
        add("events/races/DiveTrophiesButton", Own<StagedRaceTrophyProvider, DiveRace>(game));
    });
    robot.Wait(0.1);
    // No dive was ever won, so that button hides itself, while the climb's button shows its one
    // gold trophy.
    EXPECT_FALSE(robot.Shows("dive_race_trophies"));
    EXPECT_EQ(robot.Text("climb_race_trophies/gold"), "1");
    robot.Do("tap climb_race_trophies; until 'Mountain race'; until '12 March'");
}

}  // namespace

}  // namespace races
