/*
 * Follows competitions through their whole life without any screens: what the source proposes on a
 * given day, how points and places are counted, how a result is claimed, and what a reload or a
 * cloud save leaves. The stage supplies the services and the running events, and the tests move
 * its clock by day and hour. Two kinds alternate in March 2025, "space_race" from Tuesday the 11th
 * and "race" from Saturday the 15th. Proposals come from a source created afresh in a scope of its
 * own, so they don't disturb the events that the stage is running.
 */
#include "core/eventmachine/EventMachineStorage.h"
#include "core/eventmachine/EventMachineSync.h"
#include "core/eventmachine/EventRunnerFactory.h"
#include "core/session/ISessionInfo.h"
#include "data/FixedConfig.h"
#include "data/snapshot/IRemoteStorageSyncListener.h"
#include "data/storage/GenericStorage.h"
#include "features/collections/achievements/AchievementsLoader.h"
#include "features/collections/achievements/IAchievementsManager.h"
#include "features/events/competitions/CompetitionEventSource.h"
#include "features/events/competitions/CompetitionStage.h"
#include "features/events/competitions/CompetitionsSettings.h"
#include "features/events/competitions/CompetitiveController.h"
#include "features/events/competitions/record/CompetitionTrophies.h"
#include "features/events/difficulty/IEventsDifficultyService.h"
#include "features/events/rewards/RewardsBundle.h"
#include "game/play/ICasualtyStateProvider.h"

namespace events {

using core::EventMachineStorage;
using core::IEventMachine;
using core::IEventMachineRunner;

namespace {

using engine::DateTime;

// The settings are a copy of the stage's own. A change to them reaches only objects created in a
// scope where the copy is bound; the stage's services go on with theirs.
struct CompetitionFlow : CompetitionStage {
    CompetitionFlow() { settings.settings = Get<data::IConfigProvider<CompetitionsSettings>>().Get(); }

    // Returns what a source with these settings would propose now: "race 15-17".
    std::string Proposal() {
        // A child scope finds everything else in the stage's services but gives the source the
        // edited settings. The new source has no memory of earlier calls, so a proposal depends on
        // the clock, the settings and what is stored.
        engine::Container scope(&services);
        scope.BindInstance(settings).As<data::IConfigProvider<CompetitionsSettings>>();
        const core::EventList events =
            scope.Create<CompetitionEventSource>()->GetEvents(Get<IEventMachine>());
        if (events.empty()) return "";
        // Only the first event is described, by the days of its start and end; the month is left
        // out. The cast throws if the event is no competition.
        const auto& event = dynamic_cast<const CompetitionEvent&>(*events.front());
        return fmt::format("{} {}-{}", event.Name(), event.StartTime().Day(), event.EndTime().Day());
    }
    // The clock stays stopped at this moment, so a later Proposal() uses it, too. The seconds may
    // be negative: day 14, hour 0, second -1 is the last second of the 13th.
    std::string ProposalOn(int day, int hour = 9, int second = 0) {
        engine::StopClocks(DateTime(InMarch(day, hour)).AddSeconds(second).ToUtc().Ticks());
        return Proposal();
    }
    std::string Counts(CompetitionType type = CompetitionType::SpaceRace) {
        const auto& counts = Get<ICompetitionStatistics>();
        return fmt::format("{} started, {} completed, cups {} {} {}", counts.StartedCountFor(type),
                           counts.CompletedCountFor(type), counts.FirstPlacesFor(type),
                           counts.SecondPlacesFor(type), counts.ThirdPlacesFor(type));
    }

    data::FixedConfig<CompetitionsSettings> settings;
};

TEST_F(CompetitionFlow, TheFirstOneBeginsTodayAndLaterOnesAreAnnouncedADayAhead) {
    // Competitions and events have a flag each, and a proposal needs both.
    Stored().IsUnlocked.SetValue(true);
    EXPECT_EQ(Proposal(), "") << "events are not open yet";
    Stored<EventsStorage>().Unlocked.SetValue(true);
    // While no first event has started, the competition begins on the current day and not on its
    // own weekday.
    EXPECT_EQ(ProposalOn(13), "space_race 13-15");
    EXPECT_EQ(ProposalOn(14), "race 14-16");
    // Begun at midnight, eight hours are over by nine, the hour that ProposalOn takes by default.
    // The old duration is kept to be put back for the checks below.
    const auto usual = std::exchange(settings.settings.Duration, 8);
    EXPECT_EQ(ProposalOn(14), "") << "its eight hours are over at nine";
    settings.settings.Duration = usual;

    // From here on the weekdays count. The space race of the 11th to 13th is proposed from
    // midnight of the 10th until it ends, and the next one appears at midnight of the 14th;
    // between them there is nothing.
    Stored<EventsStorage>().TutorialEventStarted.SetValue(true);
    EXPECT_EQ(ProposalOn(10, 0), "space_race 11-13");
    EXPECT_EQ(ProposalOn(12, 23), "space_race 11-13");
    EXPECT_EQ(ProposalOn(14, 0, -1), "");
    EXPECT_EQ(ProposalOn(14, 0), "race 15-17");
    EXPECT_EQ(ProposalOn(16), "race 15-17");

    // Now both kinds begin on Saturday the 15th, with the clock still standing on the 16th.
    settings.settings.CompetitionsMap[CompetitionType::SpaceRace].StartDay = engine::DayOfWeek::Saturday;
    EXPECT_EQ(Proposal(), "space_race 15-17") << "the later one in the list wins";
    // A space race that began on the 13th ends on the 15th, just where the next would begin. That
    // is too close for the same kind, so the paper race gets its turn; once it is disabled,
    // nothing is left.
    RecordPlaces(services, CompetitionType::SpaceRace, {1}, DateTime(2025, 3, 13));
    EXPECT_EQ(Proposal(), "race 15-17") << "the same type keeps a day away from the first";
    settings.settings.CompetitionsMap[CompetitionType::PaperRace].Enabled = false;
    EXPECT_EQ(Proposal(), "");
}

TEST_F(CompetitionFlow, AWindowThatWasPlayedDoesNotOpenAgain) {
    SkipFirstEvent(services);
    Stored().IsUnlocked.SetValue(true);
    // Both kinds get a record, so neither counts as new to the player. The date given is the start
    // of the competition.
    RecordPlaces(services, CompetitionType::PaperRace, {1}, DateTime(2025, 3, 1));
    RecordPlaces(services, CompetitionType::SpaceRace, {1}, DateTime(2025, 3, 11));
    EXPECT_EQ(ProposalOn(12, 23), "") << "the clock goes back by an hour";
    // With seven days the window of the 11th would last until the 18th and so be open again on the
    // 13th. Its record has to keep it shut.
    settings.settings.Duration = 7 * 24;
    EXPECT_EQ(ProposalOn(13), "") << "competitions get longer";
    EXPECT_EQ(ProposalOn(14), "race 15-22");
    RecordPlaces(services, CompetitionType::PaperRace, {1}, DateTime(2025, 3, 15));
    EXPECT_EQ(ProposalOn(16), "");
    EXPECT_EQ(ProposalOn(17), "space_race 18-25");
    // A start at 11:00 on the 17th is 13 hours before midnight of the 18th. Such a difference
    // comes from a change of time zone, so the record still has to cover the window of the 18th.
    RecordPlaces(services, CompetitionType::SpaceRace, {1}, DateTime(2025, 3, 17, 11));
    EXPECT_EQ(ProposalOn(19), "") << "it was announced before a flight west";
}

TEST_F(CompetitionFlow, TheSettingGivesTheSwitchForShiftsOnlyItsFirstValue) {
    data::FixedConfig<CompetitionDifficultySettings> difficulty;
    CompetitiveStorageInitializer initializer(Get<data::IDatabase>(), difficulty);
    // The order matters: the first pass stores false, and the second shows that a setting turned
    // on later does not overwrite it.
    for (const bool isOnInTheSetting : {false, true}) {
        difficulty.settings.ShiftsAccountForDuration = isOnInTheSetting;
        initializer.OnAppLoaded();
        EXPECT_FALSE(Stored().ShiftsAccountForLevelDuration);
    }
}

TEST_F(CompetitionFlow, FirstPlacePaysOnceAndMakesTheNextOneHarder) {
    auto& achievements = Get<achievements::IAchievementsManager>();
    // The achievements are loaded before the competition opens, so that its result can complete
    // them.
    services.Create<achievements::AchievementsLoader>()->OnAppLoaded();
    std::string earned;
    engine::Owner listener;
    achievements.Completed.Subscribe(&listener,
                                     [&](const auto& achievement) { earned += achievement->Id + " "; });
    OpenCompetitions(services);
    EXPECT_EQ(Counts(), "1 started, 0 completed, cups 0 0 0");
    // The object behind ICompetitive also names the state for casualties; the cast throws if it
    // stops doing so.
    EXPECT_EQ(dynamic_cast<game::ICasualtyStateProvider&>(Get<ICompetitive>()).GetCasualtyState(),
              "space_race");
    AddPoints(services, 2100);
    // Midnight of the 13th is the very end, so the 500 points that follow must not be added to the
    // 2100.
    GoTo(13, 0);
    AddPoints(services, 500);
    EXPECT_EQ(Current()->Competitors().front()->EarnedPoints(), 2100) << "the time is over";
    EXPECT_EQ(Event()->CompletionPlace(), 1);

    const std::string final = Standings(Current().get());
    // The clock goes back into the competition and the state is loaded again; the result must stay
    // as it was fixed.
    GoTo(11, 1);
    Reload();
    EXPECT_TRUE(Current()->IsCompleted()) << "a clock that is set back opens nothing";
    EXPECT_EQ(Standings(Current().get()), final);

    GoTo(14, 12);
    const int hints = Stored<data::GenericStorage>().Hints;
    // Set by hand, so that the claim can be seen to clear it.
    Stored().IsCompetitionOpened.SetValue(true);
    Runner().ClaimReward();
    // Loading again after the claim would show a second payment as six hints instead of three.
    Reload();
    GoTo(14, 13);
    EXPECT_EQ(Stored<data::GenericStorage>().Hints, hints + 3);
    EXPECT_EQ(Counts(), "1 started, 1 completed, cups 1 0 0");
    // The win raises the modifier from its default 1.5 by one step of 0.25.
    EXPECT_EQ(Get<IEventsDifficultyService>().GetModifier(), 1.75F);
    EXPECT_THAT(earned, testing::HasSubstr("space_race"));
    EXPECT_THAT(earned, testing::Not(testing::HasSubstr("paper_race")));
    EXPECT_FALSE(Stored().IsCompetitionOpened);
    EXPECT_EQ(Current(), nullptr);
    ASSERT_NE(Get<ICompetitive>().NextCompetition(), nullptr);
    EXPECT_EQ(Get<ICompetitive>().NextCompetition()->Type, CompetitionType::PaperRace);
}

TEST_F(CompetitionFlow, APlaceWithoutACupIsRecordedAndMakesTheNextOneEasier) {
    OpenCompetitions(services);
    // No points were added, so the player ends in the fifth place. It has no prize, hence the null
    // result, but it is still recorded and lowers the modifier from 1.5 to 1.
    GoTo(13);
    EXPECT_EQ(Runner().ClaimReward(), nullptr);
    EXPECT_EQ(Counts(), "1 started, 1 completed, cups 0 0 0");
    EXPECT_EQ(Get<CompetitionsHistory>().First()->Place(), 5);
    EXPECT_TRUE(Get<CompetitionTrophyProvider>().GetTrophies().empty());
    EXPECT_EQ(Get<IEventsDifficultyService>().GetModifier(), 1.0F);
}

TEST_F(CompetitionFlow, ADayAwayGivesTheSamePointsAsADayWithTheGameOpen) {
    OpenCompetitions(services);
    AddPoints(services, 100);
    Get<IEventMachine>().Save();
    // The state is taken before the hours pass, to be replayed later under the same final clock.
    const std::string morning = Get<EventMachineStorage>().GetState();
    const auto points = [&] {
        std::vector<int> all;
        for (const auto& one : Current()->Competitors()) all.push_back(one->EarnedPoints());
        return all;
    };
    // Visits each hour from 9:00 on the 11th to 15:00 on the 12th, so the rivals get their points
    // in many small portions.
    for (int hour = 0; hour <= 30; ++hour) GoTo(11, 9, hour * 3600);
    const std::vector<int> watched = points();

    // The running events are ended before the state is exchanged, and Reset then builds them from
    // it. The clock still stands at the last hour, so the rivals catch up on thirty hours at once
    // and must reach the same points.
    Get<IEventMachineRunner>().Dispose();
    Get<EventMachineStorage>().SetState(morning);
    Get<IEventMachineRunner>().Reset();
    EXPECT_EQ(points(), watched);
}

TEST_F(CompetitionFlow, OneThatPassesUnseenOrUnopenedLeavesNothing) {
    // On the day before the start the event is only being prepared. The jump to the 13th passes
    // over the whole competition, and the next is not announced before the 14th.
    GoTo(10);
    OpenCompetitions(services);
    ASSERT_EQ(Event()->State(), core::EventState::Preparation);
    GoTo(13);
    EXPECT_EQ(Event(), nullptr);
    EXPECT_EQ(Get<ICompetitive>().NextCompetition(), nullptr);

    settings.settings.StartWhenOpened = true;
    engine::Container scope(&services);
    scope.BindInstance(settings).As<data::IConfigProvider<CompetitionsSettings>>();
    // Registers the runner with the scope, so that the competition of the 15th sees
    // StartWhenOpened, which the stage's own settings do not get from here.
    Get<core::IEventRunnerFactory>().RegisterRunner<CompetitionEvent, CompetitionEventRunner>(scope);
    GoTo(15);
    EXPECT_FALSE(Current()->IsStarted());
    // Points do not start a competition that the player has not opened, so at its end there is
    // nothing to count or record.
    AddPoints(services, 2000);
    GoTo(17, 0);
    EXPECT_EQ(Current(), nullptr);
    EXPECT_EQ(Get<ICompetitionStatistics>().StartedCount(), 0);
    EXPECT_TRUE(Get<CompetitionsHistory>().GetSaves().empty());
    // The runner was registered with a scope that dies at the end of this test, before the stage
    // does. The events have to end while it still exists.
    Get<IEventMachineRunner>().Dispose();
}

TEST_F(CompetitionFlow, TheRecordThatVersion17WroteTooEarlyIsTakenBack) {
    // A session that is an update from whichever version the test names. The other answers are
    // fixed, and VersionInfo throws to show that nobody needs it.
    struct Update final : core::ISessionInfo {
        bool IsFirstSession() const override { return false; }
        bool IsFirstSessionAfterUpdate() const override { return true; }
        core::IVersionInfo& VersionInfo() const override { throw std::logic_error("not needed"); }
        std::int64_t SessionsCount() const override { return 2; }
        std::int64_t DaysInGame() const override { return 2; }
        DateTime LastSessionTime() const override { return {}; }
        DateTime FirstSessionTime() const override { return {}; }
        bool IsUpdateFrom(const std::string& version, int) const override { return version == from; }
        bool IsUpdateFromBefore(const std::string&, int) const override { return false; }
        std::string from;
    } session;
    engine::Container scope(&services);
    scope.BindInstance(session).As<core::ISessionInfo>();
    OpenCompetitions(services);
    GoTo(13);
    // The record goes only when both things hold, an update from 1.7 and the fifth place; another
    // place or another version leaves it alone.
    for (const auto& [from, place, left] : {std::tuple("1.7", 5, 0U), {"1.7", 4, 1U}, {"1.8", 5, 1U}}) {
        session.from = from;
        Get<CompetitionsHistory>().SetSaves({});
        // The record bears the start time of the current event, as if its result had been written
        // already. The saves are emptied first, so each round begins with just this one.
        RecordPlaces(services, CompetitionType::SpaceRace, {place}, Event()->StartTime());
        static_cast<ICompetitionEventListener&>(*scope.Create<CompetitiveController>()).Initialized(Event());
        EXPECT_EQ(Get<CompetitionsHistory>().GetSaves().size(), left) << from << " " << place;
    }
}

TEST_F(CompetitionFlow, ACloudSaveReplacesTheCompetitionAndTheCounts) {
    // Imitates a cloud sync: the same listener is told before the stored events are replaced and
    // again afterwards, when it has to build the events from the new state.
    const auto sync = [&](const std::string& events) {
        const auto listener = services.Create<core::EventMachineSyncEvent>();
        listener->OnWillSync();
        Get<EventMachineStorage>().SetState(events);
        listener->OnRemoteStorageSynced();
    };
    const engine::LogCapture log;
    // The reports are counted in the log, so logging must be on before the first count.
    Stored<data::GenericStorage>().IsLoggerEnable.SetValue(true);
    const auto reports = [&] {
        return std::ranges::count_if(log.Lines(), [](const engine::LogLine& line) {
            return line.text.contains("Name race_start_number");
        });
    };
    // Five results in a row, the first from 4 January: two first places, one second and no third.
    // The first competition ended two days after its start, which is the 6 January expected below.
    RecordPlaces(services, CompetitionType::PaperRace, {1, 4, 2, 5, 1}, DateTime(2025, 1, 4));
    OpenCompetitions(services);
    Get<IEventMachine>().Save();
    const std::string running = Get<EventMachineStorage>().GetState();

    Stored().IsCompetitionOpened.SetValue(true);
    // Opening has already produced reports, so only the growth is compared.
    const auto reported = reports();
    // The very same state comes back. The competition and its counts must survive without being
    // counted twice, while the mark that it was opened is cleared.
    sync(running);
    EXPECT_EQ(reports(), reported + 1);
    EXPECT_EQ(Counts(CompetitionType::PaperRace), "5 started, 5 completed, cups 2 1 0");
    EXPECT_EQ(Counts(), "1 started, 0 completed, cups 0 0 0");
    EXPECT_TRUE(Stored().IsCompetitionStartedShown && Stored().IsHowToPlayShown &&
                !Stored().IsCompetitionOpened);
    EXPECT_EQ(Stored<EventsStorage>().TutorialEventEndTime.Value(), DateTime(2025, 1, 6));

    GoTo(13);
    sync("");
    EXPECT_EQ(reports(), reported + 2);
    EXPECT_EQ(Current(), nullptr) << "the one of this device is gone";
    EXPECT_EQ(Counts(), "0 started, 0 completed, cups 0 0 0");
    EXPECT_FALSE(Stored().IsCompetitionStartedShown);
}

}  // namespace

}  // namespace events
