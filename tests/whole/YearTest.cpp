/*
 * Lets a hurried player live through 60 days with a fixed plan of puzzles, then checks his diary
 * for faults, for the dialogs he has to meet and for a dot that comes back.
 */
#include <gtest/gtest.h>
#include <map>

#include "robot/year/Year.h"

namespace robot::year {
namespace {

// The short form of `robot 'year daily'`: some long evenings in November, and one look in January.
TEST(AYear, AHurriedPlayerMeetsEachFeatureInNineDaysAndKeepsAllHeHasWon) {
    // Days map to numbers of puzzles. Day 5 yields 0, while day 3 is not in the map and yields
    // nullopt. With 17 November as day 1, day 60 is 15 January.
    const std::map<int, int> puzzles = {{1, 10}, {2, 3}, {4, 5}, {5, 0}, {6, 9}, {8, 0}, {9, 0}, {60, 0}};
    const auto calendar = [&](int day, double) {
        return puzzles.contains(day) ? std::optional(puzzles.at(day)) : std::nullopt;
    };
    Year year({.firstDay = {2025, 11, 17}, .puzzlesOn = calendar, .isHurried = true, .allMetBy = 9}, 1);
    const Diary& diary = year.Live(60);

    EXPECT_EQ(diary.Faults(), std::vector<std::string>());
    for (const char* shown : {"StageStartedDialog", "StageCompletedDialog", "CompetitionRewardDialog",
                              "BattleEndRewardDialog", "StreakRecoverDialog", "YearRecapScreen"}) {
        EXPECT_TRUE(diary.FirstMeeting(shown)) << shown << " is not met";
    }
    EXPECT_GT(diary.CountOf("dots: profile_new"), 1) << "a dot comes, goes and comes again";
    if (HasFailure()) std::puts(diary.Text().c_str());
}

}  // namespace
}  // namespace robot::year
