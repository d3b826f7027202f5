/*
 * Parses lists of dialogs per screen and checks that a dialog's place in its list is its priority,
 * with the largest int for a dialog or screen that is not listed.
 */
#include <gtest/gtest.h>
#include <limits>

#include "ui/messages/DialogsPrioritySettings.h"

namespace ui {
namespace {

TEST(DialogsPrioritySettings, WhatIsNotListedComesLast) {
    constexpr int Last = std::numeric_limits<int>::max();
    DialogsPrioritySettings settings;
    settings.Parse(R"({"game_screen": ["a", "b"], "final_screen": []})");
    EXPECT_EQ(settings.GetPriority("game_screen", "a"), 0);
    EXPECT_EQ(settings.GetPriority("game_screen", "b"), 1);
    EXPECT_EQ(settings.GetPriority("game_screen", "c"), Last);
    EXPECT_EQ(settings.GetPriority("final_screen", "a"), Last);
    EXPECT_EQ(settings.GetPriority("main_screen", "a"), Last);

    // The first list is valid and would move "b" to 0, but the second is not a list. The old
    // priorities have to stay whole, so "b" is still 1.
    EXPECT_ANY_THROW(settings.Parse(R"({"game_screen": ["b"], "main_screen": "a"})"));
    EXPECT_EQ(settings.GetPriority("game_screen", "b"), 1);
    // A successful parse replaces everything, including screens it does not mention.
    settings.Parse(R"({"main_screen": ["a"]})");
    EXPECT_EQ(settings.GetPriority("game_screen", "b"), Last);
}

}  // namespace
}  // namespace ui
