/*
 * Checks what happens to settings whose numbers or addresses are out of bounds: some are repaired
 * to a limit or a default, others make the call throw. The validation helpers are tested on their
 * own first, then the settings classes by parsing JSON text and reading the result. Each test
 * makes its own objects, so their order does not matter.
 */
#include <gtest/gtest.h>

#include "data/settings/DifficultySettings.h"
#include "data/settings/LivesSettings.h"
#include "data/settings/Validation.h"
#include "meta/analytics/LevelRangeAdRevenueSettings.h"

namespace data {
namespace {

TEST(Validation, HoldsValuesWithinTheirBounds) {
    using namespace Validation;
    // Equal bounds hold nothing, not even the bound itself, while bounds in the wrong order still
    // work: 5 lies between 10 and 1.
    EXPECT_FALSE(IsInRange(5, 5, 5));
    EXPECT_TRUE(IsInRange(5, 10, 1));
    // The last argument is the fallback and is returned as it is, even though 1 lies outside the
    // bounds too.
    EXPECT_EQ(ValidateRange(7, 3, 3, 1), 1);
    EXPECT_EQ(ValidateLowerBound(-1, 0, 4), 4);
    EXPECT_EQ(ValidateUpperBound(9, 9, 4), 9);
    EXPECT_THROW(ValidateRangeOrThrow(0, 1, 2, "count"), std::out_of_range);
    EXPECT_EQ(ValidateURL("https://a.example/b"), "https://a.example/b");
    EXPECT_THROW(ValidateURL("ftp://a.example/b"), std::invalid_argument);
}

TEST(LivesSettings, AllowOneToFiveMistakes) {
    LivesSettings lives;
    lives.Parse(R"({"default_max_lives":0,"override":{"Hard":3,"master":7,"other":2}})");
    using enum model::ComplexityType;
    // Easy has no override, so it gets the default of 0 raised to 1. Master's 7 is cut to 5, and
    // the unknown name "other" does no harm.
    EXPECT_EQ(lives[Easy], 1);
    EXPECT_EQ(lives[Hard], 3);
    EXPECT_EQ(lives[Master], 5);
    lives.Parse(R"({"default_max_lives":9})");
    // A second Parse forgets the earlier override: Hard is no longer 3 but the new default of 9,
    // cut to 5.
    EXPECT_EQ(lives[Hard], 5);
}

TEST(DifficultySettings, NeedAllPointsAndRepairBadNumbers) {
    using enum model::ComplexityType;
    using Requirements = DifficultySettings::Requirements;
    using data::SkillLevel;
    DifficultySettings settings;
    settings.Parse(R"({"points_per_level":{"easy":1,"medium":0,"hard":3,"expert":4,"master":5},
        "unlock_requirements":{"novice":{"hard":{"easy":2,"hard":9},"master":{"easy":5,"expert":0}}}})");
    EXPECT_EQ(settings.GetPointsPerDifficulty(Medium), 100);
    EXPECT_EQ(settings.GetPointsPerDifficulty(Master), 5);
    // Hard cannot require itself, so its count of 9 is dropped and only Easy remains.
    EXPECT_EQ(settings.GetUnlockRequirements(SkillLevel::Novice, Hard), (Requirements{{Easy, 2}}));
    EXPECT_EQ(settings.GetUnlockRequirements(SkillLevel::Novice, Master), (Requirements{{Expert, 15}}));
    EXPECT_EQ(settings.GetUnlockRequirements(SkillLevel::Expert, Master), Requirements());
    for (const char* text :
         {"{}", R"({"points_per_level":{"easy":1}})",
          R"({"points_per_level":{"easy":1,"medium":1,"hard":1,"expert":1,"master":1}})"}) {
        EXPECT_THROW(settings.Parse(text), std::invalid_argument) << text;
    }
}

TEST(LevelRangeAdRevenueSettings, RefuseARangeBelowOne) {
    meta::LevelRangeAdRevenueSettings settings;
    settings.Parse(R"({"enabled":true,"range_start":1})");
    EXPECT_TRUE(settings.enabled);
    EXPECT_THROW(settings.Parse(R"({"range_start":0})"), std::out_of_range);
    // A missing start is refused like 0, and the 1 parsed earlier does not fill in for it.
    EXPECT_THROW(settings.Parse("{}"), std::out_of_range);
}

}  // namespace
}  // namespace data
