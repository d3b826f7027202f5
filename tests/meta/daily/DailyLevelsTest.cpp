/*
 * Checks how daily puzzles are drawn, kept and downloaded. The tests on the stage ask the manager
 * and its helpers directly, so a draw, a stored text or a finished day affects the calls that
 * follow it in the same test. The tests of saved levels and of settings need no services and only
 * parse JSON. The last test runs the whole game against a prepared folder that stands for the web,
 * and its steps build on each other: later indices depend on the puzzles taken before.
 */
#include <fmt/format.h>

#include "data/statistics/ICoreLevelStatistics.h"
#include "engine/base/Log.h"
#include "engine/data/Files.h"
#include "engine/data/Resources.h"
#include "engine/data/json/Json.h"
#include "game/level/DailyLevelComponent.h"
#include "meta/daily/DailyStage.h"
#include "meta/daily/DailySteps.h"
#include "meta/daily/levels/DailyLevelsData.h"
#include "meta/daily/levels/DailyLevelsHelper.h"
#include "meta/daily/mode/DailyLevelComponentConverter.h"
#include "model/LevelDefinition.h"
#include "model/LevelFactory.h"
#include "model/LevelLivesComponent.h"

namespace daily {
namespace {

using DailyLevels = DailyStage;
using model::ComplexityType;
using model::PatternType;

std::string PatternOf(const model::LevelInfo& level) {
    return engine::Json::Parse(model::LevelFactory::DefinitionToJson(*level.Definition()))
        .Get<std::string>("pattern");
}

TEST_F(DailyLevels, EveryBuiltInLevelCanBePlayedAndHasItsPattern) {
    auto& levels = stage.Get<DailyLevelsData>();
    const auto& amounts = stage.Get<DailyLevelInfosConfig>().AmountLevelsMap;
    // An empty map would let the loops below pass without testing a single level.
    ASSERT_EQ(amounts.size(), 3);
    for (const auto& [difficulty, amount] : amounts) {
        for (const PatternType pattern : engine::EnumExtensions<PatternType>::EnumsArray()) {
            const LevelsGroup group{difficulty, BuiltInVersion, pattern};
            const std::string pack =
                fmt::format("Levels/Daily/{}/{}", group.DifficultyName(), group.PatternName());
            EXPECT_EQ(stage.Get<engine::Resources>().CountInPack(pack), amount) << pack;
            for (int index = 0; index < amount; ++index) {
                // Asking again for the same day does not repeat a level here: each call moves its
                // group on by one, so the indices come as 0, 1, 2 up to amount - 1. An earlier
                // draw from the same group would shift them.
                const auto level = levels.GetLevelInfo(difficulty, pattern, today);
                ASSERT_TRUE(level) << pack << index;
                EXPECT_EQ(level->index, index);
                EXPECT_EQ(PatternOf(*level), group.PatternName());
            }
        }
    }
}

TEST_F(DailyLevels, AUsedUpGroupNeverGivesALevelTwiceInARow) {
    auto& levels = stage.Get<DailyLevelsData>();
    std::set<int> drawn;
    // With five levels and 4 as the one to avoid, only 0 to 3 may come. So many draws make it
    // practically impossible for one of them to be missing by chance.
    for (int i = 0; i < 200; ++i) drawn.insert(levels.GetRandomIndex(5, 4, 5));
    EXPECT_EQ(drawn, (std::set{0, 1, 2, 3}));
    // A group of one has to repeat its level, and an empty group answers -1 instead of an index.
    EXPECT_EQ(levels.GetRandomIndex(1, 0, 1), 0);
    EXPECT_EQ(levels.GetRandomIndex(0, 0, 0), -1);
}

TEST_F(DailyLevels, NoPatternRepeatsEitherOfTheTwoBeforeIt) {
    std::vector<std::string> patterns;
    for (int i = 0; i < 300; ++i) {
        patterns.push_back(PatternOf(*manager.GetLevelInfoForDay(today)));
        // Null drops the puzzle kept for today, so the next round has to produce another.
        // Otherwise the day would hand out the same one again and the check would fail at i = 1.
        manager.UpdateLevelForDay(nullptr, today);
        for (int before = std::max(i - 2, 0); before < i; ++before)
            ASSERT_NE(patterns[before], patterns[i]) << i;
    }
    EXPECT_EQ(patterns[0], "Asterisk");
    EXPECT_EQ(std::set(patterns.begin(), patterns.end()).size(), 4);

    for (const char* damaged : {"noise;;", "0;1;2;3"}) {
        storage.PatternsHistory.SetValue(damaged);
        EXPECT_NO_THROW(stage.Get<DailyLevelsHelper>().GetPatternType());
    }
}

TEST_F(DailyLevels, TheDifficultyFollowsTheFavouriteAndRisesAfterAWeek) {
    std::int64_t day = today;
    // The day is captured by reference and goes back by one per puzzle, so the three calls below
    // cover 9, 8 and 8 days in a row and ask for no day twice.
    const auto next = [&](int count) {
        std::string initials;
        while (count-- > 0)
            initials += model::LowerName(manager.GetLevelInfoForDay(day--)->complexityType)[0];
        return initials;
    };
    auto& classic = *stage.Get<statistics::IStatisticsManager>().Get<statistics::ICoreLevelStatistics>();
    EXPECT_EQ(next(9), "mmmmmmmhh");
    classic.SetStats(ComplexityType::Hard, 5);
    EXPECT_EQ(next(8), "hhhhhhhe") << "another favourite begins a new run";
    // Master now leads by 6 to 5. Eight expert days without a change on the eighth show that the
    // rise ends there.
    classic.SetStats(ComplexityType::Master, 6);
    EXPECT_EQ(next(8), "eeeeeeee");
}

TEST_F(DailyLevels, ADayKeepsItsPuzzleAndAnUnreadableOneIsReplaced) {
    const auto level = manager.GetLevelInfoForDay(today);
    EXPECT_EQ(manager.GetLevelInfoForDay(today), level);
    EXPECT_EQ(model::HasLives(*level)->LivesLeft(), 3);

    DailyInfo& info = manager.DailyInfo();
    // The copied text was written for today, so the day read back below cannot come from the text
    // itself.
    info.SetData(today - 1, info.GetData(today));
    EXPECT_EQ(PatternOf(*manager.GetLevelInfoForDay(today - 1)), PatternOf(*level));
    EXPECT_EQ(game::GetDay(*manager.GetLevelInfoForDay(today - 1)), today - 1)
        << "the place of a text names its day";

    engine::LogCapture log;
    info.SetData(today - 2, "\x01noise{");
    ASSERT_TRUE(manager.GetLevelInfoForDay(today - 2));
    EXPECT_TRUE(info.GetData(today - 2).starts_with("{"));

    manager.SetDayCompleted(today, false);
    EXPECT_TRUE(info.HasData(today));
    manager.SetDayCompleted(today, true);
    EXPECT_FALSE(info.HasData(today));
}

TEST(DailySavedLevel, OnlyTextsOfDailyPuzzlesGiveADay) {
    // The version decides how a text is read. Version 1 needs a day that is not negative, version
    // 0 needs "pattern_type", and version -1 needs "patter_type" with a value other than "Usual".
    // An empty day means "not daily", which differs from the -1 that an old daily puzzle without a
    // day gets.
    const struct {
        int version;
        const char* json;
        std::optional<std::int64_t> day;
    } cases[] = {{1, R"({"day": 739000})", 739000},
                 {1, R"({"day": -1})", {}},
                 {1, "{}", {}},
                 {0, R"({"pattern_type": "Central", "day": 5})", 5},
                 {0, R"({"patter_type": "Central", "day": 5})", {}},
                 {-1, R"({"patter_type": "Diagonal"})", -1},
                 {-1, R"({"patter_type": "Usual", "day": 5})", {}}};
    for (const auto& [version, json, day] : cases) {
        model::LevelInfo level;
        DailyLevelComponentConverter().ReadJson(engine::Json::Parse(json), level, version);
        EXPECT_EQ(game::IsDaily(level) ? std::optional(game::GetDay(level)) : std::nullopt, day) << json;
    }
}

TEST(DailyDownloads, ASetNeedsACountAndAPlainVersion) {
    engine::LogCapture log;
    DailyLevelsSettings settings;
    // The version is the last part of the address and later names a folder on the device, so an
    // empty part, dots that lead upwards, spaces and query marks are refused.
    for (const char* url : {"", "https://x/", "https://x/..", "https://x/a b", "https://x/a?b"}) {
        settings.Parse(fmt::format(R"({{"daily_hard_url": "{}", "daily_hard_levels_count": 5}})", url));
        EXPECT_FALSE(settings.GetSettings(ComplexityType::Hard)) << url;
    }
    settings.Parse(R"({"daily_hard_url": "https://x/v1.2", "daily_hard_levels_count": 5,
                       "daily_expert_url": "https://x/3", "daily_expert_levels_count": 0})");
    ASSERT_EQ(settings.ComplexityItems.size(), 1);
    EXPECT_EQ(settings.GetSettings(ComplexityType::Hard)->version, "v1.2");
}

// Produces a puzzle of this pattern and tells its set and index.
template <PatternType Pattern>
std::string TakeLevel(app::Game& game) {
    // The pattern is a template argument because robot.Ask passes nothing but the game. A result
    // of "7/1" means level 1 of the downloaded set 7, while "0/0" is the first built-in level.
    const auto level =
        game.Services().Resolve<DailyLevelsData>().GetLevelInfo(ComplexityType::Medium, Pattern, 5);
    return fmt::format("{}/{}", level->Definition()->version, level->index);
}

std::string ProduceToday(app::Game& game) {
    return ManagerOf(game).GetLevelInfoForDay(ManagerOf(game).CurrentDay())->Definition()->version;
}

TEST(DailyDownloads, LevelsAreFetchedAheadAndTheBuiltInOnesStandIn) {
    const TempFolder folder;
    for (const char* pattern : {"asterisk", "central"})
        engine::CreateFolder(folder / "services/content/7/" + pattern);
    // Four files are offered although the settings count three, so the missing file 3 at the end
    // proves that the count sets the limit.
    for (int i = 0; i < 4; ++i) {
        engine::WriteFile(folder / fmt::format("services/content/7/asterisk/{}.json", i),
                          engine::Resources().Text(fmt::format("Levels/Daily/Hard/Asterisk/{}", i)).value());
    }
    engine::WriteFile(folder / "services/content/7/central/0.json", "<html>Please log in</html>");
    engine::WriteFile(folder / "services/http.json", R"({"https://content.example/": "content"})");
    const auto settings = [](const char* version) {
        return fmt::format(R"({{"levels_cache_count": 2, "daily_levels_settings":
            {{"daily_medium_url": "https://content.example/{}", "daily_medium_levels_count": 3}}}})",
                           version);
    };
    const auto has = [&](int index) {
        return engine::FileExists(folder / fmt::format("data/DailyLevels/Medium/7/Asterisk/{}.json", index));
    };

    robot::Robot robot({.folder = folder.Path(), .remote = settings("7")});
    robot.ExpectComplaint("this is no puzzle");
    robot.Do("until how_to_play_dialog; wait 3");
    EXPECT_TRUE(has(0) && has(1) && !has(2));
    EXPECT_EQ(robot.Ask(TakeLevel<PatternType::Central>), "0/0") << "a login page is no level";
    // A player's first daily pattern is Asterisk, so this takes index 0 of the downloaded set.
    // Keeping two levels ahead then calls for 1 and 2, and the next Asterisk is 1.
    EXPECT_EQ(robot.Ask(ProduceToday), "7");
    robot.Wait(3);
    EXPECT_TRUE(has(2)) << "each new puzzle fetches on";
    EXPECT_EQ(robot.Ask(TakeLevel<PatternType::Asterisk>), "7/1");
    robot.Do("restart; until main_screen; wait 3");
    EXPECT_FALSE(has(3)) << "the set ends with its count";

    // Nothing is served for version 8, so once set 7 is gone the built-in levels must fill in,
    // beginning at their own index 0.
    robot.Options().remote = settings("8");
    robot.Do("restart; until main_screen; wait 3");
    EXPECT_FALSE(has(0)) << "an old set is deleted";
    EXPECT_EQ(robot.Ask(TakeLevel<PatternType::Asterisk>), "0/0");
}

}  // namespace
}  // namespace daily
