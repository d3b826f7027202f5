/*
 * Feeds puzzle texts to the level factory, which works in two stages: a text becomes a definition,
 * and the definition becomes a level. Well-formed texts must come back unchanged, texts with
 * several spellings in one fixed form, and damaged ones as no definition with one logged
 * exception. Some texts pass the first stage and fail only in the second, so the last tests look
 * at the level itself.
 */
#include <gtest/gtest.h>

#include "engine/base/Log.h"
#include "engine/base/Text.h"
#include "model/LevelDefinition.h"
#include "model/LevelFactory.h"
#include "model/Levels.h"
#include "model/saving/SaveHelper.h"

namespace model {
namespace {

// Definitions are compared by their written text; "none" stands for a failed reading and so shows
// up in the message of a failed comparison.
std::string RewrittenDefinition(const std::string& text) {
    const auto definition = LevelFactory::DefinitionFromJson(text);
    return definition ? LevelFactory::DefinitionToJson(*definition) : "none";
}

TEST(LevelFactory, WritesPuzzlesBackAsTheyWere) {
    for (const char* name : {"nine", "six", "sixteen", "pattern", "two", "five"}) {
        const std::string text = LevelText(name);
        EXPECT_EQ(RewrittenDefinition(text), text);
        const auto level = MakeLevel(name);
        ASSERT_TRUE(level);
        EXPECT_TRUE(level->IsValid());
    }
}

TEST(LevelFactory, TidiesWhatCanBeWrittenInSeveralWays) {
    const std::string grid = R"("problem":"0000000000000000","solution":"1234341221434321")";
    const std::string first = R"({"index":1,"offset":"2x2",)" + grid + "}";
    const std::string second = R"({"index":2,"offset":"-2x2",)" + grid + "}";
    // Values that say nothing new disappear in writing: the 2 x 2 boxes of this grid of 16 cells,
    // null members, unfamiliar members and the pattern "Usual". Extra grids are sorted by index,
    // and "Asterix" is written as "Asterisk".
    const struct {
        std::string text;
        std::string expected;
    } cases[] = {
        {"{" + grid + R"(,"quadSize":" +2x2 ","pattern":"Diagonal","extra_grids":{},"more":1})",
         "{" + grid + "}"},
        {"{" + grid + R"(,"quadSize":null,"pattern":null,"extra_grids":null})", "{" + grid + "}"},
        {"{" + grid + R"(,"extra_grids":[)" + second + "," + first + "]}",
         "{" + grid + R"(,"extra_grids":[)" + first + "," + second + "]}"},
        {engine::Replace(LevelText("pattern"), "Asterisk", "Asterix"), LevelText("pattern")},
        {engine::Replace(LevelText("pattern"), "Asterisk", "Usual"),
         engine::Replace(LevelText("pattern"), R"("pattern":"Asterisk",)", "")},
    };
    for (const auto& [text, expected] : cases) EXPECT_EQ(RewrittenDefinition(text), expected);
}

TEST(LevelFactory, GivesNoneForDamagedPuzzles) {
    const std::string grid = R"("problem":"0000","solution":"1221")";
    // The members go in front of the grid's own, so each list has to end with a comma.
    const auto extra = [&](const std::string& members) {
        return "{" + grid + R"(,"extra_grids":[{)" + members + grid + "}]}";
    };
    // Several cases are wrong in one point only. Boxes of -2x-1 have the right product, 2, but not
    // the right signs; the symbol 3 is too large for a grid of side 2; an offset of 2147483647
    // leaves no room in an int for adding the grid's size; and a single extra grid must have index
    // 1, as 0 is the main grid.
    const std::string cases[] = {
        "",
        "{",
        "[]",
        "7",
        "{}",
        R"({"problem":"0000"})",
        R"({"problem":null,"solution":"1221"})",
        R"({"problem":"","solution":""})",
        R"({"problem":[],"solution":"1221"})",
        R"({"problem":"0003","solution":"1221"})",
        R"({"problem":"000x","solution":"1221"})",
        R"({"problem":")" + std::string(1024, '0') + R"(","solution":"1221"})",
        R"({"quadSize":"0x0",)" + grid + "}",
        R"({"quadSize":"-2x-1",)" + grid + "}",
        R"({"quadSize":"3x2",)" + grid + "}",
        R"({"quadSize":"2",)" + grid + "}",
        R"({"quadSize":"2xa",)" + grid + "}",
        R"({"quadSize":"99999999999x1",)" + grid + "}",
        extra(""),
        extra(R"("index":1,)"),
        extra(R"("index":1,"offset":"",)"),
        extra(R"("index":1,"offset":"11",)"),
        extra(R"("index":1,"offset":"2147483647x0",)"),
        extra(R"("index":1,"offset":"-2147483648x0",)"),
        extra(R"("offset":"1x1",)"),
        extra(R"("index":0,"offset":"1x1",)"),
        extra(R"("index":2,"offset":"1x1",)"),
        "{" + grid + R"(,"extra_grids":[7]})",
    };
    for (const std::string& text : cases) {
        // A new capture for each text makes the count its own: one exception, neither none nor
        // two.
        const engine::LogCapture log;
        EXPECT_EQ(LevelFactory::DefinitionFromJson(text), nullptr) << text;
        EXPECT_EQ(log.Count(engine::LogKind::Exception), 1) << text;
    }
}

TEST(LevelFactory, FindsPuzzlesWhoseSolutionDoesNotFit) {
    const engine::LogCapture log;
    const std::string shorter = R"({"problem":"0000000000000000","solution":"1221"})";
    EXPECT_TRUE(LevelFactory::DefinitionFromJson(shorter));
    EXPECT_FALSE(LevelFactory::FromJson(shorter, 0, ComplexityType::Easy));
    EXPECT_EQ(log.Count(engine::LogKind::Exception), 1);
    const std::string longer = R"({"solution":"0000000000000000","problem":"1221"})";
    // With the solution longer than the problem a level does come back, but an invalid one, so a
    // caller has to check for null and ask IsValid as well.
    EXPECT_FALSE(LevelFactory::FromJson(longer, 0, ComplexityType::Easy)->IsValid());
}

TEST(LevelFactory, LetsBoxesThatDoNotFitCrossTheEdge) {
    // Without its box shape a 6 x 6 grid gets boxes of 2 x 2.
    const std::string text =
        R"({"problem":")" + std::string(36, '0') + R"(","solution":")" + std::string(36, '1') + R"("})";
    const auto level = LevelFactory::FromJson(text, 0, ComplexityType::Easy);
    ASSERT_TRUE(level);
    // A box has 4 cells while a row has 6, and the solution consists of ones alone. IsValid does
    // not ask whether the solution obeys the rules of the puzzle.
    EXPECT_TRUE(level->IsValid());
    EXPECT_EQ(level->AllGrids()[0].QuadSize(), (Point{2, 2}));
}

}  // namespace
}  // namespace model
