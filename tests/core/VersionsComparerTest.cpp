/*
 * Compares pairs of versions from a table with the expected sign, then checks equality over a
 * limited number of parts.
 */
#include <gtest/gtest.h>

#include "core/VersionsComparer.h"

namespace core {
namespace {

TEST(VersionsComparer, ComparesPartsAsNumbers) {
    struct Case {
        const char* a;
        const char* b;
        int expected;
    };
    for (const auto& [a, b, expected] : std::vector<Case>{{"1.2.3", "1.2.3", 0},
                                                          {"1.2", "1.2.0", -1},
                                                          {"2", "1.9.9", 1},
                                                          {"1.10", "1.9", 1},
                                                          {"", "1.0", -1},
                                                          {"1.0", "", 1},
                                                          {"", "", 0},
                                                          {"2.x", "1.x", 1}}) {
        EXPECT_EQ(VersionsComparer::Compare(a, b), expected) << a << " and " << b;
    }
    // Here the first parts are equal, so "x" has to be read as a number and throws.
    EXPECT_THROW(VersionsComparer::Compare("1.x", "1.1"), std::invalid_argument);
    EXPECT_TRUE(VersionsComparer::IsSameVersion("1.4.29", "1.4.30", 2));
    EXPECT_FALSE(VersionsComparer::IsSameVersion("1.4.29", "1.4.30", 3));
    // A missing third part is not the same as any number.
    EXPECT_FALSE(VersionsComparer::IsSameVersion("1.4", "1.4.1", 3));
}

}  // namespace
}  // namespace core
