/*
 * Checks that a history kept as JSON in a text value gives up only its damaged entries and logs
 * the damage once. Each case reads the history, appends day 7 and compares the text before and
 * after.
 */
#include <gtest/gtest.h>

#include "data/storage/StoredHistory.h"

namespace data {
namespace {

struct PlayedDay {
    std::int64_t day = 0;

    static void Fields(auto& f) { f("_day", &PlayedDay::day); }
    // Decides which entries are kept: the case with day -1 loses that entry and keeps day 2.
    bool IsSound() const { return day >= 0; }
};

TEST(StoredHistory, WhatIsDamagedIsLeftOutAndLoggedOnce) {
    struct Case {
        const char* before;
        const char* after;
        int errors;
    };
    for (const Case& one :
         {Case{"{}", R"({"_saves":[{"_day":7}]})", 0},
          {R"({"_saves":[{"_day":1}]})", R"({"_saves":[{"_day":1},{"_day":7}]})", 0},
          {R"({"_saves":[{"_day":-1},{"_day":2}]})", R"({"_saves":[{"_day":2},{"_day":7}]})", 1},
          {R"({"_saves":[{"_da)", R"({"_saves":[{"_day":7}]})", 1}}) {
        const engine::LogCapture log;
        ValueContainer<std::string> text(one.before);
        StoredHistory<PlayedDay> history(text, "the history");
        history.GetSaves();
        // Reading alone must not rewrite the text, even if it is damaged; only Append does.
        EXPECT_EQ(text.Value(), one.before);
        history.Append({7});
        EXPECT_EQ(text.Value(), one.after);
        // A text that breaks off costs the whole history but still counts as one error, although
        // it was read before the append.
        EXPECT_EQ(log.Count(engine::LogKind::Error), one.errors);
    }
}

}  // namespace
}  // namespace data
