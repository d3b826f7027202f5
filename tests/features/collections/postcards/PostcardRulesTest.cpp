/*
 * Checks the weekly postcards event from its settings through to its entries in the cloud save.
 * The plain tests put changed JSON members into PostcardsSettings and look at what is accepted,
 * refused or derived. The other tests share the PostcardRules fixture, which stops the clocks,
 * lets a source propose events, drives an event with a runner and reads the outcome from the
 * stage's storages. They move the clock first and then ask or update, since the results depend on
 * the current time. The functions at the end fill a game with postcards and describe it as text
 * for a round trip.
 */
#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include "core/ProjectStage.h"
#include "core/eventmachine/EventSerializersProvider.h"
#include "core/features/IFeaturesActivator.h"
#include "core/time/TimeProvider.h"
#include "core/time/TimerManager.h"
#include "data/FixedConfig.h"
#include "data/snapshot/Snapshot.h"
#include "engine/async/FrameLoop.h"
#include "engine/async/WorkerPool.h"
#include "engine/base/Clock.h"
#include "engine/data/http/HttpClient.h"
#include "features/collections/postcards/PostcardSteps.h"
#include "features/collections/postcards/PostcardsEventListener.h"
#include "features/collections/postcards/PostcardsEventRunner.h"
#include "features/collections/postcards/PostcardsEventSource.h"
#include "features/collections/postcards/PostcardsLoader.h"
#include "features/collections/postcards/record/PostcardsSnapshotProvider.h"
#include "features/collections/postcards/record/PostcardsSyncListener.h"
#include "features/events/NotedDifficulty.h"
#include "social/cloud/RoundTrip.h"

namespace postcards {

namespace {

using core::EventState;
using engine::DateTime;
using testing::ElementsAre;
using testing::HasSubstr;

// Returns valid settings, in which the given members replace those of the same name.
std::string SettingsWith(const std::map<std::string, std::string>& changes = {}) {
    // The changes go in first because insert() skips keys that are already present, so a default
    // never overwrites the caller's value.
    std::map<std::string, std::string> members = changes;
    members.insert({{"enabled", "true"},
                    {"start_week_day", "3"},
                    {"duration_hours", "72"},
                    {"default_points", "1000"},
                    {"tiles_points_percents", "[10, 10, 20, 60]"},
                    {"url", R"("https://content.example/postcards")"},
                    {"pictures_in_theme", "3"},
                    {"themes", R"(["lakes", "towns"])"}});
    std::vector<std::string> texts;
    // Values are written as raw JSON, so a caller must give a string value its own quotes, while
    // numbers and lists go in as they are.
    for (const auto& [name, value] : members) texts.push_back(fmt::format(R"("{}": {})", name, value));
    return "{" + engine::Join(texts, ",") + "}";
}

// Throws when a member is refused. Each call starts from the defaults again, so changes from an
// earlier call do not carry over.
PostcardsSettings Parsed(const std::map<std::string, std::string>& changes = {}) {
    return data::FixedConfig<PostcardsSettings>(SettingsWith(changes)).settings;
}

TEST(PostcardSettings, AnOddDayIsSaturdayAndUnusableTilesOrPicturesAreRefused) {
    using enum engine::DayOfWeek;
    for (const auto& [number, day] :
         {std::pair{"1", Monday}, {"7", Sunday}, {"0", Saturday}, {"8", Saturday}}) {
        EXPECT_EQ(Parsed({{"start_week_day", number}}).StartDay, day) << number;
    }
    // Rows isolate one reason where they can: [50, 50] adds up to 100 and fails by its count
    // alone, [40, 0, 30, 30] adds up to 100 and fails by the zero at index 1, and four times 40
    // gives 160.
    const std::array<const char*, 3> refused[] = {
        {"tiles_points_percents", "[]", "Invalid percents count"},
        {"tiles_points_percents", "[50, 50]", "Invalid percents count"},
        {"tiles_points_percents", "[40, 0, 30, 30]", "Invalid percent at 1"},
        {"tiles_points_percents", "[40, 40, 40, 40]", "not equal to 100"},
        {"url", R"("ftp://x.example")", "Invalid url ftp://x.example"},
        {"pictures_in_theme", "0", "Invalid pictures in theme count"},
        {"themes", "[]", "No themes provided"},
        {"themes", R"(["a", ""])", "Invalid theme"},
        {"themes", R"([".."])", "Invalid theme"},
    };
    for (const auto& [name, value, reason] : refused) {
        EXPECT_THAT([&] { Parsed({{name, value}}); },
                    testing::ThrowsMessage<std::exception>(HasSubstr(reason)))
            << value;
    }
}

TEST(PostcardSettings, TheThemesTakeTurnsAndEachStaysOnePartOfTheAddress) {
    std::vector<std::string> files;
    // Seven postcards go once round the six pairs of two themes and three pictures. The expected
    // number is (postcard / 2 + 1) % 3, so postcard 4 gives 3 % 3 = 0 and postcard 6 is back at
    // lakes_1.
    for (int postcard = 0; postcard < 7; ++postcard)
        files.push_back(engine::Split(PictureUrl(Parsed(), postcard), "/").back());
    EXPECT_THAT(files, ElementsAre("lakes_1.jpg", "towns_1.jpg", "lakes_2.jpg", "towns_2.jpg", "lakes_0.jpg",
                                   "towns_0.jpg", "lakes_1.jpg"));
    // The theme is both folder and file name. Its slash and question mark are escaped, so it can
    // neither climb out of the folder nor start a query, and the slash that ends the url is not
    // doubled.
    EXPECT_EQ(PictureUrl(Parsed({{"url", R"("https://x.example/")"}, {"themes", R"(["../a?b"])"}}), 0),
              "https://x.example/..%2Fa%3Fb/..%2Fa%3Fb_1.jpg");
}

TEST(PostcardSettings, TilesAskForMultiplesOfFive) {
    EXPECT_THAT(SplitIntoTiles(Parsed(), 1), ElementsAre(100, 100, 200, 600));
    // Shares are rounded down, not to the nearest five: 870 points give 87, 87, 174 and 522, which
    // become 85, 85, 170 and 520. The tiles then add up to 860 rather than 870.
    EXPECT_THAT(SplitIntoTiles(Parsed(), 0.87F), ElementsAre(85, 85, 170, 520));
    EXPECT_THAT(SplitIntoTiles(Parsed({{"default_points", "-500"}}), 1), ElementsAre(0, 0, 0, 0));
    // A tile is left as soon as its points are full, so the borders lie at 100, 200 and 400. At
    // 1000 and beyond the result stays on the last tile, index 3.
    for (const auto& [points, tile] : {std::pair{0, 0}, {99, 0}, {100, 1}, {200, 2}, {1000, 3}, {5000, 3}}) {
        EXPECT_EQ(LocateInTiles({100, 100, 200, 600}, points).Tile, tile) << points;
    }
}

// Answers yes for every feature, so that a missing proposal can only come from the dates, the
// history or the settings.
struct AllOpen final : core::IFeaturesActivator {
    bool IsActive(engine::TypeKey) override { return true; }
};

// March 2025 begins on a Saturday, so the 10th is a Monday.
struct PostcardRules : testing::Test {
    PostcardRules() { MoveTo({2025, 3, 12, 9}); }
    // Undoes the stop that MoveTo makes in the constructor, so that stopped clocks do not outlast
    // the test.
    ~PostcardRules() override { engine::ReleaseClocks(); }

    static void MoveTo(DateTime time) {
        // The ticks may be read back shifted by the local offset. If Now() shows 11:00 for a
        // wanted 9:00, the second step adds -7200 seconds.
        engine::StopClocks(time.Ticks());
        // This works in any time zone.
        engine::AdvanceStoppedClocks((time - DateTime::Now()).TotalSeconds());
    }
    template <class T>
    T& Stored() {
        return stage.Get<data::IDatabase>().Get<T>();
    }
    // Changes the player's total, not the event, so an event counts these points only if its
    // runner follows the statistic. Negative amounts lower the total.
    void AddPoints(int points) {
        auto& stored = Stored<statistics::StatisticsStorage>().Points;
        stored.SetValue(stored + points);
    }
    // The event has been through its first update on return. Later clock changes need another
    // Update() from the caller, who owns the runner; the event is shared with it.
    engine::Owned<PostcardsEventRunner> Run(std::shared_ptr<PostcardsEvent> event) {
        auto runner = engine::MakeOwned<PostcardsEventRunner>(
            std::move(event), loader, stage.Get<IPostcardsEventListener>(), difficulty,
            stage.Get<core::ITimerManager>(), stage.Get<core::ITimeProvider>(), config,
            stage.Get<data::IDatabase>());
        runner->Initialize();
        runner->Update();
        return runner;
    }
    // Spans 72 hours from midnight, as the default settings would have it, whatever the clock
    // says. Each call makes a new event.
    static std::shared_ptr<PostcardsEvent> Wednesday() {
        return std::make_shared<PostcardsEvent>(DateTime(2025, 3, 12), DateTime(2025, 3, 15));
    }
    // Gives the day of the month on which the first proposed event starts. The clock stays at the
    // given time afterwards.
    std::string StartProposedAt(DateTime now) {
        MoveTo(now);
        const core::EventList proposed = source.GetEvents(stage.Get<core::IEventMachine>());
        return proposed.empty() ? "none"
                                : dynamic_cast<PostcardsEvent&>(*proposed[0]).StartTime().ToText("dd");
    }

    // The order of these members matters: history, loader and source are built from the stage and
    // the config, so both must be constructed before them and destroyed after them.
    core::ProjectStage stage;
    data::FixedConfig<PostcardsSettings> config{SettingsWith()};
    AllOpen features;
    events::NotedDifficulty difficulty;
    PostcardsEventsHistory& history = stage.Get<PostcardsEventsHistory>();
    PostcardsLoader loader{stage.Get<data::WebFileLoader>(), config, stage.Get<data::IDatabase>()};
    PostcardsEventSource source{stage.Get<core::ITimeProvider>(), features, history, config,
                                stage.Get<data::IDatabase>()};
};

TEST_F(PostcardRules, OneEventAWeekIsAnnouncedADayAheadAndTheFirstBeginsAtOnce) {
    EXPECT_EQ(StartProposedAt({2025, 3, 16, 9}), "16");
    EXPECT_EQ(source.GetTutorialEventData()->Start, DateTime(2025, 3, 19));

    // From here on the weekly rule applies: an event is proposed from the midnight before its
    // Wednesday until its 72 hours end, at midnight on the 15th.
    Stored<events::EventsStorage>().TutorialEventStarted.SetValue(true);
    EXPECT_EQ(StartProposedAt({2025, 3, 10, 23}), "none");
    EXPECT_EQ(StartProposedAt({2025, 3, 11, 0, 30}), "12");
    EXPECT_EQ(StartProposedAt({2025, 3, 14, 23}), "12");
    EXPECT_EQ(StartProposedAt({2025, 3, 15}), "none");

    MoveTo({2025, 3, 13});
    history.SaveEvent(*Wednesday());
    EXPECT_EQ(StartProposedAt({2025, 3, 14}), "none") << "this week's was claimed";
    EXPECT_EQ(StartProposedAt({2025, 3, 19}), "19");

    config.settings = Parsed({{"start_week_day", "1"}});
    EXPECT_EQ(StartProposedAt({2025, 3, 23, 23}), "none") << "a Sunday does not look into the next week";
    // Parsed() brings back the default start day, so the 19th is a starting Wednesday again and
    // only the zero duration prevents a proposal.
    config.settings = Parsed({{"duration_hours", "0"}});
    EXPECT_EQ(StartProposedAt({2025, 3, 19, 1}), "none");
    EXPECT_FALSE(source.GetTutorialEventData());
}

TEST_F(PostcardRules, PointsCountWhileItRunsAndTheLastOneWinsAtOnce) {
    // Points earned before the runner exists must not count, or the event would be won 500 points
    // too early.
    AddPoints(500);
    const auto runner = Run(Wednesday());
    const PostcardsEvent& event = runner->Event();
    AddPoints(30);
    // The count stops at zero: 30 - 50 does not leave a debt of 20, so exactly 999 + 1 further
    // points win. The 70 after that no longer count.
    AddPoints(-50);
    EXPECT_EQ(event.CollectedPoints, 0);
    AddPoints(999);
    EXPECT_EQ(event.State(), EventState::Active);
    AddPoints(1);
    AddPoints(70);
    EXPECT_EQ(event.State(), EventState::Completed);
    EXPECT_EQ(event.CollectedPoints, 1000);
    EXPECT_EQ(difficulty.changes, "up");

    runner->ClaimReward();
    // Days are counted from 1 January of year 1, and a day has 864000000000 ticks. The completion
    // time divided by that is 739321.375, which is 9:00 on the start day.
    EXPECT_EQ(
        Stored<PostcardsStorage>().History.Value(),
        R"({"_saves":[{"_startDay":739321,"_endDay":739324,"_completionTime":638773668000000000,"_postcard":0,"_result":true}]})");
    // The end is the moment of completion, not the planned end on the 15th.
    EXPECT_EQ(history.PreviousEventEndTime(), DateTime(2025, 3, 12, 9));
}

TEST_F(PostcardRules, TheDifficultyFollowsTheShortfallUnlessNothingWasAsked) {
    difficulty.isAdaptive = true;
    // With 250 of 1000 points the change is 0.25 - 1 = -0.75. When nothing is asked there is no
    // shortfall to measure, so no change may be noted.
    for (const auto& [points, change] : {std::pair{"1000", "-0.75"}, {"0", ""}}) {
        config.settings = Parsed({{"default_points", points}});
        difficulty.changes.clear();
        // The round before left the clock on the 20th, when this event would already be over. The
        // points must also be added before the clock passes the 15th.
        MoveTo({2025, 3, 12, 9});
        const auto runner = Run(Wednesday());
        AddPoints(250);
        MoveTo({2025, 3, 20});
        stage.Wait(0.3);
        runner->Update();
        EXPECT_EQ(runner->Event().State(), EventState::Completed);
        EXPECT_EQ(difficulty.changes, change);
    }
}

TEST_F(PostcardRules, AMissedEventLeavesNoTraceAndAFullOneCompletesWhenLoaded) {
    MoveTo({2025, 3, 20});
    // The event ended on the 15th without ever being started, so the first update finishes it and
    // it does not enter the statistics.
    EXPECT_TRUE(Run(Wednesday())->IsFinished());
    EXPECT_EQ(stage.Get<PostcardsStatistics>().StartedCount(), 0);

    MoveTo({2025, 3, 13});
    const auto full = Wednesday();
    // One tile of 10 points, filled completely while the state is still Active. No further points
    // arrive, so the runner has to notice this by itself.
    full->SetData(10, {10}, 0);
    full->AddPoints(10);
    full->SetState(EventState::Active);
    EXPECT_EQ(Run(full)->Event().State(), EventState::Completed);
}

TEST_F(PostcardRules, AStoredEventThatNoScreenCouldShowIsUnreadable) {
    stage.services.Start();
    core::IEventSerializer& serializer = *stage.Get<core::IEventSerializersProvider>().Get("pictures");
    const auto event = Wednesday();
    // An event on which SetData() was never called must remain readable too.
    EXPECT_NO_THROW(serializer.Deserialize(serializer.Serialize(*event)));
    event->SetData(40, {10, 10, 10, 10}, 7);
    event->SetState(EventState::Active);
    const std::string text = serializer.Serialize(*event);
    EXPECT_THAT(
        text,
        HasSubstr(
            R"("CollectedPoints":0,"PostcardIndex":7,"PointsToCollect":40,"TilesPoints":[10,10,10,10])"));
    EXPECT_EQ(serializer.Serialize(*serializer.Deserialize(text)), text);
    // The last two lists still add up to 40, so a matching sum is not enough: one has three tiles
    // and the other a negative one.
    for (const char* tiles : {"null", "[]", "[10,10,20]", "[10,10,30,-10]"}) {
        EXPECT_THROW(serializer.Deserialize(engine::Replace(text, "[10,10,10,10]", tiles)),
                     std::invalid_argument)
            << tiles;
    }
    EXPECT_THROW(serializer.Deserialize(engine::Replace(text, ":7,", ":-7,")), std::invalid_argument);
}

TEST_F(PostcardRules, FromTheThirdEventOnThePictureAfterItIsFetchedToo) {
    std::vector<std::string> asked;
    // Each request is noted and answered with 404, so no picture arrives. The exact list below
    // also shows that a failed picture is not asked for twice.
    stage.Get<engine::HttpClient>().Answers().AddServer(
        "https://content.example/postcards/", [&](const engine::HttpRequest& request) {
            asked.push_back(engine::Split(request.address, "/").back());
            return engine::BookAnswer{.response = engine::BookAnswer::ResponseOf(404)};
        });
    for (int postcard = 0; postcard < 3; ++postcard) EXPECT_EQ(loader.LoadNext(), postcard);
    // Requests come from workers and frames in turn, so several rounds are needed before all have
    // been sent. Their order is not fixed.
    for (int frame = 0; frame < 5; ++frame) {
        engine::FrameLoop::Current().Workers().WaitUntilDone();
        stage.Wait(0.02);
    }
    EXPECT_THAT(asked,
                testing::UnorderedElementsAre("lakes_1.jpg", "towns_1.jpg", "lakes_2.jpg", "towns_2.jpg"));
}

data::Snapshot CloudWith(data::SnapshotList events) {
    data::Snapshot snapshot;
    snapshot.WriteNested("Progression", "Postcards", std::move(events));
    return snapshot;
}

TEST_F(PostcardRules, TheCloudsHistoryRebuildsTheCountersAndABadEntryIsLeftOut) {
    using Text = std::string;
    PostcardsSnapshotProvider provider(history);
    // An entry holds result, postcard, day, month and year. The third, dated in year 1, counts as
    // a trophy for the converter, but the history does not keep it.
    const auto cloud = CloudWith({Text("1_3_01_01_2024"), Text("0_4_08_01_2024"), Text("1_5_01_01_0001")});
    EXPECT_EQ(PostcardsTrophiesConverter().Convert(cloud).TrophiesCount, 2);
    for (const data::SnapshotValue& bad :
         data::SnapshotList{Text(), Text("1_x_01_01_2024"), Text("1_-1_01_01_2024"), Text("1_3_01_01_24"),
                            Text("1_3"), true}) {
        // A new capture for each entry, so that a message from an earlier round cannot satisfy the
        // check.
        const engine::LogCapture log;
        // The good entry beside the bad one must survive, which the date of 2025 shows. The next
        // read replaces it with the older list again.
        provider.Read(CloudWith({bad, Text("1_9_01_01_2025")}), nullptr);
        EXPECT_TRUE(log.Has("an entry of Postcards in the cloud save is left out"));
        EXPECT_EQ(history.PreviousEventEndTime(), DateTime(2025, 1, 1));
        provider.Read(cloud, nullptr);
        EXPECT_EQ(PostcardsTrophiesConverter().Convert(CloudWith({bad})).EventsCount, 1);
    }
    // A snapshot without postcards must leave the history as it is, as the entries written below
    // show.
    provider.Read(data::Snapshot(), nullptr);

    data::Snapshot written;
    provider.Write(written, nullptr);
    std::vector<Text> texts;
    for (const auto& event : *written.TryReadNested<data::SnapshotList>("Progression", "Postcards"))
        texts.push_back(*event.As<Text>());
    EXPECT_THAT(texts, ElementsAre("1_3_01_01_2024", "0_4_08_01_2024"));
    EXPECT_EQ(history.PreviousEventEndTime(), DateTime(2024, 1, 8));

    const auto running = Wednesday();
    running->SetState(EventState::Completed);
    auto& machine = stage.Get<core::IEventMachine>();
    machine.AddEvent(running);
    auto& counts = stage.Get<PostcardsStatistics>();
    PostcardsSyncListener(machine, counts, history, stage.Get<data::IDatabase>()).OnEventMachineSynced();
    EXPECT_EQ(counts.StartedCount(), 3);
    // The index follows the number of events, two in the history and one in the machine, and not
    // the last postcard number, which is 4.
    EXPECT_EQ(Stored<PostcardsStorage>().PostcardIndex.Value(), 3);
    EXPECT_TRUE(Stored<PostcardsStorage>().IsEventStartedShown);
    EXPECT_EQ(Stored<events::EventsStorage>().TutorialEventEndTime.Value(), DateTime(2024, 1, 1));

    PostcardsYearRecapSnapshotProvider recap(counts);
    recap.Write(written, nullptr);
    // Only the two events in the history count as completed, one of them won; the one still in the
    // machine is not included.
    EXPECT_EQ(recap.Convert(written).Completed, 2);
    EXPECT_EQ(recap.Convert(written).Wins, 1);
}

void FillPostcards(app::Game& game) {
    CollectPostcards(game.Services(), 5 * 52);
    // CollectPostcards() fills the history and the statistics but not this index. The won
    // postcards are 0 to 259, so the next is 260.
    robot::Stored<PostcardsStorage>(game).PostcardIndex.SetValue(5 * 52);
    auto& machine = game.Services().Resolve<core::IEventMachine>();
    machine.AddEvent(std::make_shared<PostcardsEvent>(DateTime::Today(), DateTime::Today().AddDays(2)));
    machine.Update();
}

std::string DescribePostcards(app::Game& game) {
    const auto& provider = game.Services().Resolve<PostcardsTrophyProvider>();
    std::string text =
        fmt::format("{}; next {}; {} won:", Standing(game),
                    robot::Stored<PostcardsStorage>(game).PostcardIndex.Value(), provider.GetTrophiesCount());
    // Lists every trophy with its number and claim day, so a lost, swapped or shifted one changes
    // the text. The time of day is left out.
    for (const auto& trophy : provider.GetTypedTrophies())
        text += fmt::format(" {} {}", trophy.Postcard(), trophy.ClaimDate().ToText("yyyy-MM-dd"));
    return text;
}

const social::RoundTripPart PostcardsPart("postcards", FillPostcards, DescribePostcards);

}  // namespace

}  // namespace postcards
