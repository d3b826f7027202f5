/*
 * Checks functions of the friends feature with fixed values: the codes of players, who has passed
 * whom, and where rows begin to slide.
 */
#include <gtest/gtest.h>

#include "social/friends/SocialIDGenerator.h"
#include "social/friends/news/Leaderboard.h"
#include "social/friends/screen/FriendsList.h"

namespace social {
namespace {

TEST(FriendRules, ACodeIsTwoDigitsAndTheNumberInLetters) {
    // 27 gives the digits 27 and, in base 26, 1 * 26 + 1, hence BB. 308'915'776 is 26 to the
    // sixth, the first number with a seventh letter.
    const std::pair<std::int64_t, const char*> codes[] = {
        {0, "00AAAAAA"}, {1, "01AAAAAB"}, {27, "27AAAABB"}, {100, "00AAAADW"}, {308'915'776, "76BAAAAAA"}};
    for (const auto& [value, code] : codes) {
        EXPECT_EQ(SocialIDGenerator::GeneratePlayerID(value), code);
        EXPECT_EQ(SocialIDGenerator::Decode(code + 2), value);
        EXPECT_TRUE(SocialIDGenerator::IsCode(code));
    }
    EXPECT_TRUE(SocialIDGenerator::IsCode(SocialIDGenerator::GeneratePlayerID(INT64_MAX)));
    for (const char* text :
         {"", "12ABCDE", "1ABCDEFG", "123ABCDEF", "12abcdef", "12ABCDEF;13ABCDEF", "12ABC/DEF"})
        EXPECT_FALSE(SocialIDGenerator::IsCode(text)) << text;
}

TEST(FriendRules, OnlyAKnownFriendWhoWasNotAheadHasPassedThePlayer) {
    const Leaderboard cached{500, {{"A", 900}, {"B", 400}, {"C", 300}}};
    // C alone rises from below 500 to above it: A was ahead before, D is new and B is just level.
    // C stood fourth, with the player counted in.
    const Leaderboard current{500, {{"D", 1000}, {"A", 900}, {"C", 700}, {"B", 500}}};
    EXPECT_EQ(GetAllChanged(cached, current), std::set<std::string>{"C"});
    EXPECT_EQ(GetPreviousPlacesFor(cached, current), (FriendPlaces{{"C", 4}}));
    EXPECT_TRUE(GetAllChanged(current, cached).empty());
    EXPECT_TRUE(GetAllChanged({}, current).empty());
}

TEST(FriendRules, RowsBeginWhereTheyStoodOrAtTheLowerEndOfTheView) {
    const std::vector<std::string> visible = {"A", "C", "", "B"};
    // Place 4 is index 3, and the other rows fill what is free in order. Below, places 40 and 30
    // lie under the view, so A and C end up last in that order, and X has no row.
    EXPECT_EQ(FriendsList::GetStartIndices({{"C", 4}}, visible, 0), (std::vector{0, 3, 1, 2}));
    EXPECT_EQ(FriendsList::GetStartIndices({{"A", 40}, {"C", 30}, {"X", 50}}, visible, 10),
              (std::vector{3, 2, 0, 1}));
}

}  // namespace
}  // namespace social
