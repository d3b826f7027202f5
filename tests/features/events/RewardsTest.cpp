/*
 * Checks how a table of rewards is read from JSON, where a key is a place or a range of places and
 * its value is a bundle. One test follows a valid table through to the bundles, the other goes
 * through broken tables and compares the exact message of the exception.
 */
#include <gtest/gtest.h>

#include "engine/data/json/Json.h"
#include "engine/data/json/JsonNode.h"
#include "features/events/rewards/RewardsParser.h"

namespace events {
namespace {

constexpr auto FromEvent = analytics::SourceTypes::Event;

RewardTable TableOf(std::string_view json) {
    return RewardsParser::ParseTable(engine::JsonNode::Parse(json), FromEvent, "race");
}

TEST(Rewards, ATableGivesEachPlaceItsBundle) {
    // The second range is written backwards and with spaces, yet is read as 2 - 3. Coins leave no
    // entry in the bundle, and neither do amounts of zero or below.
    constexpr const char* Text =
        R"({"1": {"booster_points": 30, "coins": 5, "booster_all_notes": 1, "hint": 3},
            "3 - 2": {"hint": 0, "bonus_live": 1, "booster_points": -5}, "4-10": {}})";
    const RewardTable table = TableOf(Text);
    EXPECT_EQ(table.RewardedPlaces(), 10);
    EXPECT_EQ(*table.GetRewards(1),
              (RewardsBundle{{CurrencyRewardConfig{"hint", 3, FromEvent, "race"},
                              CurrencyRewardConfig{"booster_all_notes", 1, FromEvent, "race"},
                              BoosterRewardConfig{30}}}));
    EXPECT_EQ(*table.GetRewards(3),
              (RewardsBundle{{CurrencyRewardConfig{"bonus_live", 1, FromEvent, "race"}}}));
    // An empty bundle still counts as a place in the table, so the pointer can be followed; place
    // 11 lies outside it.
    EXPECT_EQ(*table.GetRewards(10), RewardsBundle());
    EXPECT_FALSE(table.IsRewarded(11));
    EXPECT_EQ(table.Rewards[1].first.DebugMessage(), "2 - 3");
    // Both kinds of parsed JSON must lead to the same table.
    EXPECT_EQ(RewardsParser::ParseTable(engine::Json::Parse(Text), FromEvent, "race"), table);
    EXPECT_EQ(TableOf("{}").RewardedPlaces(), 0);
}

TEST(Rewards, PlacesMustAscendFromOneWithoutAGap) {
    // Each range must begin one past the end of the one before, starting from 1: after "1-3" the
    // target is 4, so "3-4" is refused. After 2147483647 the target no longer fits into 32 bits
    // and has to be counted in a wider type.
    for (const auto& [json, message] :
         {std::pair(R"({"1": {}, "3": {}})", "3 is not equal to target value: 2"),
          {R"({"2": {}})", "2 is not equal to target value: 1"},
          {R"({"1-3": {}, "3-4": {}})", "3-4 is not equal to target value: 4"},
          {R"({"1-2147483647": {}, "5": {}})", "5 is not equal to target value: 2147483648"},
          {R"({"first": {}})", "\"first\" is no place"},
          {R"({"1-": {}})", "\"\" is no place"}}) {
        try {
            TableOf(json);
            // Reached only if the table was accepted, which is an error here.
            ADD_FAILURE() << json;
        } catch (const std::exception& error) {
            EXPECT_STREQ(error.what(), message);
        }
    }
}

}  // namespace
}  // namespace events
