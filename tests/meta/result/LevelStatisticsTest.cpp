/*
 * Checks two sets of rules behind the final screen without opening it: the percentages a winner is
 * compared with, and the choice of a title.
 */
#include <gtest/gtest.h>
#include <set>

#include "engine/base/Fields.h"
#include "meta/result/comparison/LevelStatisticsSettings.h"
#include "meta/result/facts/TitleFinalScreenConfig.h"

namespace result {
namespace {

using enum model::ComplexityType;
using Range = LevelStatisticsSettings::PercentRange;

TEST(LevelStatistics, SettingsKeepToPercentages) {
    LevelStatisticsSettings settings;
    // A reversed pair is put in order, so 60 and 40 become 40 to 60. Other values that cannot be
    // used are replaced: a probability of 150 by 50, a minimum of 0 or a missing maximum by a
    // whole other range.
    settings.Parse(R"({"probability": 150, "easy": {"min": 60, "max": 40}, "medium": {"min": 0, "max": 50},)"
                   R"("hard": {"min": 20}})");
    EXPECT_EQ(settings.Probability, 50);
    EXPECT_EQ(settings.GetPercentsRange(Easy), (Range{40, 60}));
    EXPECT_EQ(settings.GetPercentsRange(Medium), (Range{41, 49}));
    EXPECT_EQ(settings.GetPercentsRange(Hard), (Range{51, 59}));
    EXPECT_EQ(settings.GetPercentsRange(Master), (Range{91, 97}));
    settings.Parse("{}");
    EXPECT_FALSE(settings.Enabled());
}

TEST(ResultTitles, EachComesOnceBeforeOneComesAgain) {
    TitleFinalScreenConfig config;
    // Fills the fields without naming them: one that can be indexed by a title type gets three
    // keys, any other becomes 3.
    engine::VisitFields(config, [](std::string_view, auto& member) {
        if constexpr (requires { member[TitleScreenFinalType::Usual]; }) {
            member[TitleScreenFinalType::Usual] = {"a", "b", "c"};
        } else {
            member = 3;
        }
    });
    std::vector<std::string> keys;
    for (int i = 0; i < 5; ++i) keys.push_back(config.GetKey(TitleScreenFinalType::Usual).value());
    // Five draws from three keys: the first three all differ, then the fourth and fifth repeat the
    // first and second.
    EXPECT_EQ(std::set<std::string>(keys.begin(), keys.begin() + 3).size(), 3);
    EXPECT_EQ(std::vector<std::string>(keys.begin() + 3, keys.end()),
              std::vector<std::string>(keys.begin(), keys.begin() + 2));
    EXPECT_FALSE(config.GetKey(TitleScreenFinalType::Streak));

    using enum TitleScreenFinalType;
    // A record comes before a streak. With the fields set to 3, six wins make a streak and seven
    // do not, and zero is no streak although 3 divides it.
    EXPECT_EQ(config.GetTitleScreenFinalType(true, 6), NewRecord);
    EXPECT_EQ(config.GetTitleScreenFinalType(false, 6), Streak);
    EXPECT_EQ(config.GetTitleScreenFinalType(false, 7), Usual);
    EXPECT_EQ(config.GetTitleScreenFinalType(false, 0), Usual);
}

}  // namespace
}  // namespace result
