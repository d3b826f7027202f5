/*
 * Checks that the result of a finished level can be stored as text and read back, also from older
 * layouts and from damaged text. The fixture connects a real preferences file in a temporary
 * folder with the storage, the database and the save source. Tests either save a result and look
 * at the stored text, or put a text into the storage and read it as a start of the game would. A
 * text that cannot be understood gives an empty pointer.
 */
#include <gtest/gtest.h>

#include "TempFolder.h"
#include "core/time/Timers.h"
#include "data/storage/DatabaseManager.h"
#include "data/storage/PreferencesStorage.h"
#include "engine/async/FrameLoop.h"
#include "engine/base/Log.h"
#include "engine/data/preferences/Preferences.h"
#include "game/booster/Booster.h"
#include "game/level/DailyLevelComponent.h"
#include "game/result/FinalDataSaveSource.h"
#include "game/result/FinalScreenData.h"
#include "game/result/FinalScreenStorage.h"
#include "model/Levels.h"

namespace game {
namespace {

using engine::DateTime;

class FinalScreenDataTest : public testing::Test {
protected:
    // Reads the result as the next start of the game would.
    std::shared_ptr<FinalScreenData> Read(const std::string& text) {
        // Writes past the save source straight into the storage, so the text can have a form that
        // Save would not produce.
        storage.Json.SetValue(text);
        return saved.GetCachedScreen().Data;
    }

    // The members build on one another: the preferences lie in the folder, and the later ones take
    // earlier ones by reference or pointer. Keep them in this order, which also destroys the users
    // before what they use.
    TempFolder folder;
    engine::FrameLoop loop;
    engine::Preferences preferences{folder / "prefs.db"};
    data::PreferencesStorage values{preferences};
    FinalScreenStorage storage{values};
    data::DatabaseManager database{engine::All<data::ISaveSource>{{&storage}}};
    FinalDataSaveSource saved{model::Serializer(), database};
};

TEST_F(FinalScreenDataTest, AResultSurvivesARestart) {
    const auto data = std::make_shared<FinalScreenData>();
    data->Level = model::MakeLevel("six");
    data->Level->time = 90;
    const DateTime end(2025, 3, 12, 10, 30);
    AddPointsReward(*data, 100, 200,
                    std::make_shared<Booster>(DateTime(), std::make_shared<core::ManualTimer>(end), 1));
    SetRecordTime(*data, 90, true);
    SetWinStreak(*data, 3);
    EnableLevelStatistics(*data);
    saved.Save(data);
    const std::string text = storage.Json;
    // Compares just the end of the text, because the serialized level stands before it. The names
    // and their order are the stored format, so a change here touches results that players already
    // have.
    EXPECT_TRUE(text.ends_with(
        R"("IsReturning":false,"Data":{"FinishStats":{},"LevelStats":{"RecordTime":90,"IsRecord":true},)"
        R"("WinStreak":{"WinStreak":3},"Points":{"StartPoints":100,"FinishPoints":200,"Booster":)"
        R"({"StartTime":"0001-01-01T00:00:00","EndTime":"2025-03-12T10:30:00","Level":1}}}})"))
        << text;

    const auto [screen, read] = saved.GetCachedScreen();
    ASSERT_TRUE(read);
    EXPECT_TRUE(read->AfterExit);
    EXPECT_EQ(read->Level->time, 90);
    EXPECT_EQ(HasPointsReward(*read)->FinishPoints, 200);
    // The booster was built on a manual timer, yet its end time survives the way through the text.
    EXPECT_EQ(HasPointsReward(*read)->Booster->Timer->EndTime(), end);
    EXPECT_TRUE(IsRecord(*read));
    EXPECT_EQ(GetWinStreak(*read), 3);
    EXPECT_TRUE(LevelStatisticsEnabled(*read));

    saved.ClearData();
    EXPECT_FALSE(saved.GetCachedScreen().Data);
    // A screen that is no level result must leave nothing in the storage, or the next start would
    // try to show it.
    saved.Save(std::make_shared<ui::ScreenData>());
    EXPECT_FALSE(storage.Json.HasValue());
}

TEST_F(FinalScreenDataTest, ResultsOfOlderReleasesAreUnderstood) {
    // This stored result has its parts beside the level.
    const std::string level = model::Serializer().Serialize(model::MakeLevel("six").get());
    // The first piece ends after "Level": so that the serialized level can be put in, and the
    // closing brace follows it.
    const auto middle =
        Read(R"({"AfterExit":false,"StartPoints":5,"FinishPoints":55,"Booster":null,"IsRecord":true,)"
             R"("RecordTime":77,"WinStreak":2,"Level":)" +
             level + "}");
    ASSERT_TRUE(middle);
    EXPECT_EQ(HasPointsReward(*middle)->FinishPoints, 55);
    EXPECT_FALSE(HasPointsReward(*middle)->Booster);
    EXPECT_TRUE(IsRecord(*middle));
    EXPECT_EQ(GetWinStreak(*middle), 2);
    EXPECT_TRUE(LevelStatisticsEnabled(*middle));

    // This stored result has no level.
    const auto oldest =
        Read(R"({"_startPoints":10,"_finishPoints":60,"_betterTime":88,"_isRecord":false,"_boosterLevel":2,)"
             R"("_levelTime":99,"_complexityType":2,"_boosterStartTime":638000000000000000,)"
             R"("_boosterEndTime":638000000600000000,"_day":738000})");
    ASSERT_TRUE(oldest);
    // The level is made up from loose values: the time 99, the difficulty 2, which becomes Hard,
    // and the day.
    EXPECT_EQ(oldest->Level->time, 99);
    EXPECT_EQ(oldest->Level->complexityType, model::ComplexityType::Hard);
    EXPECT_EQ(GetDay(*oldest->Level), 738000);
    EXPECT_EQ(HasPointsReward(*oldest)->Booster->Level, 2);
    // The end lies 600000000 ticks after the start and must come back exact to the tick.
    EXPECT_EQ(HasPointsReward(*oldest)->Booster->Timer->EndTime().Ticks(), 638000000600000000);
    EXPECT_FALSE(LevelStatisticsEnabled(*oldest));
}

TEST_F(FinalScreenDataTest, ADamagedResultIsNoResult) {
    const engine::LogCapture log;
    // Goes from text that is no JSON through values of the wrong type to numbers out of range. In
    // the last one the points are the two ends of the 64-bit range, so their difference of 2^64 -
    // 1 does not fit.
    for (const char* text :
         {"", "{", "[]", "null", R"({"Level":{"level":1}})", R"({"Level":null,"Data":{"Points":7}})",
          R"({"_complexityType":99})", R"({"_boosterEndTime":-5})",
          R"({"_startPoints":-9223372036854775808,"_finishPoints":9223372036854775807})"}) {
        EXPECT_FALSE(Read(text)) << text;
    }
    // A missing level alone is no damage. The similar text above is refused for its "Points",
    // which is a number instead of an object.
    EXPECT_TRUE(Read(R"({"Level":null,"Data":{}})"));
}

}  // namespace
}  // namespace game
