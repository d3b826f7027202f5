/*
 * Checks the conversion between enum members and their names, in both directions. Members close to
 * zero are found without help, while a widely spread enum lists its own through MembersOf.
 */
#include <gtest/gtest.h>

#include "engine/base/EnumExtensions.h"

namespace far_away {
enum class Code { Ok, NoFill = 204, Broken = -5001 };
}
// The listing order does not matter: Broken comes first here but last in the results.
template <>
struct engine::MembersOf<far_away::Code>
    : engine::EnumMembers<far_away::Code::Broken, far_away::Code::Ok, far_away::Code::NoFill> {};

namespace engine {
namespace {

enum class Sound { Ignore = -1, Tap, Win = 5 };

TEST(EnumExtensions, ListsMembersAsUnsignedNumbersAndFindsThemByName) {
    using Sounds = EnumExtensions<Sound>;
    // Members are sorted as unsigned numbers, so -1 becomes the largest value and Ignore follows
    // Win.
    EXPECT_EQ(Sounds::EnumsArray(), (std::vector{Sound::Tap, Sound::Win, Sound::Ignore}));
    EXPECT_EQ(Sounds::ValuesArray(), (std::vector<std::string>{"Tap", "Win", "Ignore"}));
    EXPECT_EQ(Sounds::GetEnumType("Win"), Sound::Win);
    EXPECT_FALSE(Sounds::HasEnumType("win"));
    EXPECT_EQ(Sounds::GetEnumTypeLowerKey("win"), Sound::Win);
    EXPECT_FALSE(Sounds::HasEnumTypeLowerKey("Win"));
    EXPECT_THROW(Sounds::GetEnumType("Lose"), std::out_of_range);
    // 3 lies between Tap and Win but names no member, so it throws.
    EXPECT_THROW(Sounds::ToString(static_cast<Sound>(3)), std::out_of_range);
}

TEST(EnumExtensions, KnowsMembersFarApartOnceTheyAreListed) {
    using Codes = EnumExtensions<far_away::Code>;
    EXPECT_EQ(Codes::ValuesArray(), (std::vector<std::string>{"Ok", "NoFill", "Broken"}));
    EXPECT_EQ(Codes::ToString(far_away::Code::Broken), "Broken");
}

}  // namespace
}  // namespace engine
