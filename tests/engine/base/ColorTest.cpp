/*
 * Checks hex colour parsing and printing: six digits gain an alpha of FF, eight keep theirs, and
 * malformed texts give nothing.
 */
#include <gtest/gtest.h>

#include "engine/base/Color.h"

namespace engine {
namespace {

TEST(Color, ReadsAndWritesHex) {
    EXPECT_EQ(Color::FromHex("#0E7C6B")->ToHex(), "0E7C6BFF");
    EXPECT_EQ(Color::FromHex("3322118C")->ToHex(), "3322118C");
    for (const char* wrong : {"", "#12345", "#12345G", "#1234567", "+12345", "#-12345"}) {
        EXPECT_FALSE(Color::FromHex(wrong)) << wrong;
    }
}

}  // namespace
}  // namespace engine
