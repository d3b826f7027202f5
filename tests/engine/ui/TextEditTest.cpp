/*
 * Tests the editing of a single line of text apart from any field. Type and the erasing calls
 * return whether the text changed, a selection is replaced by what is typed, and characters that
 * the line may not hold are left out.
 */
#include <gtest/gtest.h>

#include "engine/ui/controls/TextEdit.h"

namespace engine {
namespace {

using Step = TextEdit::Step;

TEST(TextEdit, TypesReplacesAndErases) {
    TextEdit edit;
    edit.SetText("Mira");
    EXPECT_TRUE(edit.Type("m"));
    edit.Move(Step::Home, false);
    EXPECT_TRUE(edit.EraseAhead());
    EXPECT_FALSE(edit.EraseBack());
    EXPECT_EQ(edit.Text(), "iram");

    edit.Move(Step::Right, true);
    edit.Move(Step::Right, true);
    EXPECT_EQ(edit.Selected(), "ir");
    EXPECT_TRUE(edit.Type("E\n"));
    EXPECT_EQ(edit.Text(), "Eam");
    EXPECT_FALSE(edit.Type("\n"));
    edit.SelectAll();
    EXPECT_FALSE(edit.Type("Eam")) << "the same text again is no change";
    edit.SelectAll();
    edit.Move(Step::Left, false);
    EXPECT_EQ(edit.Caret(), 0U);
}

TEST(TextEdit, StepsOverWholeCharacters) {
    // A syllable of two signs, an accent of its own, a flag of two signs.
    for (const std::string character : {"नि", "e\u0301", "🇧🇷", "日"}) {
        TextEdit edit;
        edit.SetText("a" + character);
        edit.Move(Step::Left, false);
        EXPECT_EQ(edit.Caret(), 1U) << character;
        // The caret counts bytes: 日 takes bytes 1 to 3, so offset 2 lies inside it and the caret
        // goes back to its start.
        edit.PlaceCaret(2, false);
        EXPECT_EQ(edit.Caret(), 1U) << character;
        EXPECT_TRUE(edit.EraseAhead());
        EXPECT_EQ(edit.Text(), "a");
    }
}

TEST(TextEdit, KeepsToItsLimit) {
    TextEdit edit;
    edit.SetLimit(4);
    // The limit counts UTF-16 units: 1 + 1 + 2 fill it, so "cd" is dropped.
    EXPECT_TRUE(edit.Type("ab🙂cd"));
    EXPECT_EQ(edit.Text(), "ab🙂") << "it takes two units";
    EXPECT_FALSE(edit.Type("x"));
    edit.EraseBack();
    EXPECT_TRUE(edit.Type("x🙂"));
    EXPECT_EQ(edit.Text(), "abx") << "never half a character";
    edit.SelectAll();
    // The selected text is about to go, so its units must not count against the limit.
    EXPECT_TRUE(edit.Type("long"));
    EXPECT_EQ(edit.Text(), "long");
}

TEST(TextEdit, TakesOnlyIntegersWhereAsked) {
    TextEdit edit;
    edit.SetContent(TextEdit::Content::Integer);
    // A minus is kept only in front; the space, the letter and the last minus are dropped without
    // refusing the rest.
    EXPECT_TRUE(edit.Type("-1 2a3-"));
    EXPECT_EQ(edit.Text(), "-123");
    edit.Move(Step::Home, false);
    EXPECT_FALSE(edit.Type("-"));
    EXPECT_FALSE(edit.Type("x"));
}

}  // namespace
}  // namespace engine
