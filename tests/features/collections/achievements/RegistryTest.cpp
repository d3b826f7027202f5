/*
 * Tests the achievements manager over a storage in memory, and the serializer that makes its text.
 * The tests of the registry set a counter and look at stages, reports and writes; changes wait for
 * the next frame to be written, while Save writes at once. The tests of the text compare whole
 * JSON strings, so the order of components and fields matters there.
 */
#include <gtest/gtest.h>

#include "engine/base/Format.h"
#include "features/collections/achievements/AchievementEvents.h"
#include "features/collections/achievements/AchievementsStage.h"

namespace achievements {
namespace {

// Returns "stage progress/target".
std::string Standing(const Achievement& achievement) {
    const auto& progress = *achievement.GetComponent<ProgressAchievementState>();
    return engine::FormatText("{0} {1}/{2}",
                              {achievement.GetComponent<StagedAchievementState>()->CurrentStage,
                               progress.CurrentProgress, progress.MaxProgress});
}

TEST(AchievementsRegistry, StagesAreCaughtUpSilentlyReportedOnceAndNeverLowered) {
    AchievementsStage stage;
    stage.counter.value = 7;
    stage.manager.Init();
    // The thresholds are 5, 10, 25, 50 and 100. A count of 7 has passed the first, which gives
    // stage 1 with 10 as the next target. Catching up at Init sends no report but does leave the
    // achievement dirty.
    EXPECT_EQ(Standing(stage.Collector()), "1 7/10");
    EXPECT_EQ(stage.reports, 0);
    EXPECT_TRUE(stage.Collector().ClearDirty());

    // A falling count lowers the progress from 7 to 3, but the stage reached with 5 is kept and
    // nothing new is marked.
    stage.counter.Set(3);
    EXPECT_EQ(Standing(stage.Collector()), "1 3/10");
    EXPECT_FALSE(stage.Collector().IsDirty());

    stage.clock.now = stage.clock.now.AddDays(1);
    // 27 passes both 10 and 25, so the stage goes from 1 to 3 with a single report. The id for
    // analytics carries the stage that was reached.
    stage.counter.Set(27);
    EXPECT_EQ(Standing(stage.Collector()), "3 27/50");
    EXPECT_EQ(stage.reports, 1) << "two stages at once";
    EXPECT_TRUE(stage.Collector().IsDirty());
    EXPECT_EQ(stage.Collector().GetTimestamp(), stage.clock.now);
    EXPECT_EQ(GetAnalyticId(&stage.Collector()), "collector_3");

    // At the last threshold the target stays at 100, and the handler stops listening to the
    // counter.
    stage.counter.Set(100);
    EXPECT_EQ(Standing(stage.Collector()), "5 100/100");
    EXPECT_TRUE(stage.manager.IsAchievementCompleted("collector"));
    EXPECT_EQ(stage.reports, 2);
    EXPECT_FALSE(stage.counter.changed.HasSubscribers());
}

TEST(AchievementsRegistry, AllChangesOfAFrameAreOneWrite) {
    AchievementsStage stage;
    stage.manager.Init();
    // The values pass the thresholds 5 and 10 on their way, and even a new stage does not write
    // before the frame ends. The second frame finds no changes and writes nothing.
    for (int value = 1; value <= 12; ++value) stage.counter.Set(value);
    EXPECT_EQ(stage.storage.writes, 0);
    stage.loop.RunFrame(0.02);
    EXPECT_EQ(stage.storage.writes, 1);
    EXPECT_TRUE(stage.storage.text.contains(R"("CurrentProgress":12.0)"));
    stage.loop.RunFrame(0.02);
    EXPECT_EQ(stage.storage.writes, 1);
}

TEST(AchievementsRegistry, AnEmptyRegistryNeverOverwritesTheStoredOne) {
    AchievementsStage stage;
    // This save comes before Init and the frame below after Dispose, so neither may write. Dispose
    // must also end the listening to the counter.
    stage.manager.Save();
    stage.manager.Init();
    stage.manager.Dispose();
    stage.loop.RunFrame(0.02);
    EXPECT_EQ(stage.storage.writes, 0);
    EXPECT_FALSE(stage.counter.changed.HasSubscribers());
}

TEST(AchievementsRegistry, CountsStagesAndKeepsWhatNoHandlerClaims) {
    AchievementsStage stage;
    // Status 3 is a completed achievement and 2 one in progress; the last entry has no status at
    // all.
    stage.storage.text =
        R"({"Achievements":[{"Id":"safety","Status":3},{"Id":"collector","Status":2},{"Id":"later"}]})";
    stage.counter.value = 12;
    stage.manager.Init();
    EXPECT_EQ(stage.manager.GetAchievements().at(1)->Id, "collector");
    // Each stage counts as one. Completed are safety and two stages of the collector, as 12 has
    // passed 5 and 10. Unlocked are safety and the collector's five stages, and the entry without
    // a status brings the total to 7.
    EXPECT_EQ(stage.manager.CompletedCount(), 3);
    EXPECT_EQ(stage.manager.TotalUnlockedCount(), 6);
    EXPECT_EQ(stage.manager.TotalCount(), 7);
    EXPECT_EQ(GetAnalyticId(stage.manager.GetAchievement("safety").get()), "safety");

    // A handler may also be added after Init, and its achievement is then written with the next
    // frame. The entry that no handler claims is written back too instead of being dropped.
    AchievementsStage::Counter late({"late", {1}}, stage.clock);
    stage.manager.AddHandler(late);
    stage.loop.RunFrame(0.02);
    EXPECT_TRUE(stage.storage.Load().GetAchievement("later"));
    EXPECT_TRUE(stage.storage.Load().GetAchievement("late"));
}

// Each case gives a saved status and stages, and what becomes of them with five thresholds and a
// count of 7. Stage 6 of 7 is cut to 5 and completes the achievement. Stage 99 is cut to the two
// that were saved, and -1 starts from 0, from where the count leads to stage 1. A completed
// achievement remains so even if there are now more stages.
TEST(AchievementsRegistry, SavedStagesMeetTheThresholdsOfThisVersion) {
    const struct {
        int status;
        const char* staged;
        const char* standing;
        bool isCompleted;
    } cases[] = {
        {2, R"("Stages":[1,2,3,4,5],"TotalStages":5,"CurrentStage":5)", "5 0/100", true},
        {3, R"("Stages":[1,2],"TotalStages":2,"CurrentStage":2)", "2 7/25", true},
        {2, R"("Stages":[1,2,3,4,5,6,7],"TotalStages":7,"CurrentStage":6)", "5 0/100", true},
        {2, R"("Stages":[1,2],"TotalStages":2,"CurrentStage":99)", "2 7/25", false},
        {2, R"("Stages":[1,2],"TotalStages":-3,"CurrentStage":-1)", "1 7/10", false},
    };
    for (const auto& [status, staged, standing, isCompleted] : cases) {
        AchievementsStage stage;
        // The null entry and the null component have to be skipped without losing their neighbors.
        stage.storage.text = R"({"Achievements":[null,{"Id":"collector","Status":)" + std::to_string(status) +
                             R"(,"Components":[null,{"$Type":"staged",)" + staged + "}]}]}";
        stage.counter.value = 7;
        stage.manager.Init();
        EXPECT_EQ(Standing(stage.Collector()), standing) << staged;
        EXPECT_EQ(stage.Collector().IsCompleted(), isCompleted) << staged;
    }
}

TEST(AchievementsText, ANewAchievementIsWrittenLikeThis) {
    AchievementsStage stage;
    stage.manager.Init();
    // Being dirty is what appears in the text as the notification component at the end.
    stage.Collector().SetDirty();
    stage.manager.Save();
    EXPECT_EQ(stage.storage.text,
              R"({"Achievements":[{"Id":"collector","Status":2,"Components":[)"
              R"({"$Type":"staged","Stages":[5,10,25,50,100],"TotalStages":5,"CurrentStage":0},)"
              R"({"$Type":"timestamp","Timestamp":"0001-01-01T00:00:00"},)"
              R"({"$Type":"progress","MaxProgress":5.0,"CurrentProgress":0.0},{"$Type":"notification"}]}]})");
    EXPECT_EQ(stage.storage.serializer.Serialize(stage.storage.Load()), stage.storage.text);
}

// A kind known only to these tests. Fields gives the serializer the name and place of each value.
struct DayPoints final : IAchievementState {
    static void Fields(auto& f) { f("Points", &DayPoints::Points); }
    std::int64_t Points = 0;
};

// Returns the components as they are written after they were read, or the error.
std::string Rewritten(const AchievementsSerializer& serializer, const std::string& components) {
    // The wrapper is written back just as it was read, so it can be cut off by length: this start
    // in front and the four closing brackets behind.
    const std::string start = R"({"Achievements":[{"Id":"a","Status":1,"Components":[)";
    try {
        const std::string text = serializer.Serialize(*serializer.Deserialize(start + components + "]}]}"));
        return text.substr(start.size(), text.size() - start.size() - 4);
    } catch (const std::exception& error) {
        return error.what();
    }
}

TEST(AchievementsText, OlderKindsAreConvertedAndUnknownOnesRefused) {
    AchievementsSerializer serializer;
    serializer.RegisterStateType<DayPoints>("day");
    const std::string stamp = R"({"$Type":"timestamp","Timestamp":"2024-03-05T07:41:02.5Z"})";
    const std::string date = R"({"$Type":"date","Date":"2024-03-05T07:41:02.5Z"})";
    // An older kind becomes a timestamp, which is written after the empty component even if its
    // date came first, and replaces a timestamp without a value. The number is 2^53 + 1, which a
    // double cannot hold, so whole numbers must not pass through one. Fields that a kind does not
    // know are dropped.
    const std::pair<std::string, std::string> cases[] = {
        {R"({"$Type":"lastUpdate","Timestamp":"2024-03-05T07:41:02.5Z"})", stamp},
        {date + R"(,{"$Type":"empty"})", R"({"$Type":"empty"},)" + stamp},
        {R"({"$Type":"timestamp"},)" + date, stamp},
        {R"({"Points":9007199254740993,"Else":1,"$Type":"day"})",
         R"({"$Type":"day","Points":9007199254740993})"},
        {R"({"Points":1})", "Type property is missing."},
        {R"({"$Type":"x"})", "Unknown StateType: x"},
    };
    for (const auto& [read, written] : cases) EXPECT_EQ(Rewritten(serializer, read), written);
    // A null text gives no state, while an empty object gives a state without achievements.
    EXPECT_FALSE(serializer.Deserialize("null"));
    EXPECT_TRUE(serializer.Deserialize("{}")->Achievements.empty());
}

TEST(AchievementsText, AKindMayBeWrittenByHand) {
    // Write gets an object that already has the type and the fields and only adds to it; Read does
    // all the work itself. Half of 4 is read as 8 points, which the prepared object then contains.
    struct Doubling final : IAchievementStateConverter {
        void Write(const IAchievementState&, const engine::Json& prepared,
                   engine::JsonWriter& writer) const override {
            engine::Json object = prepared;
            object["ByHand"] = true;
            object.Write(writer);
        }
        std::shared_ptr<IAchievementState> Read(const engine::Json& object,
                                                const std::string&) const override {
            auto state = std::make_shared<DayPoints>();
            state->Points = 2 * object.Get<std::int64_t>("Half");
            return state;
        }
    };
    AchievementsSerializer serializer;
    serializer.RegisterStateType<DayPoints>("day");
    serializer.RegisterConverter<DayPoints>(std::make_shared<Doubling>());
    EXPECT_EQ(Rewritten(serializer, R"({"$Type":"day","Half":4})"),
              R"({"$Type":"day","Points":8,"ByHand":true})");
}

}  // namespace
}  // namespace achievements
