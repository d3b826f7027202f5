/*
 * Tests a text field on a staged screen, from the tap that selects it to whatever ends its
 * editing. InputStage subscribes to the events of the field and writes them into one log, so a
 * single string shows both which events came and in what order. Tapping {} hits the field in the
 * middle of the screen, and {0, 300} lies outside it.
 */
#include <gtest/gtest.h>

#include "engine/app/Clipboard.h"
#include "engine/ui/Label.h"
#include "engine/ui/ViewStage.h"
#include "engine/ui/controls/TextInput.h"

namespace engine {
namespace {

struct InputStage : ViewStage {
    Node& field = Make(R"(
        <node id="field" size="200 60">
          <Image/> <TextInput label="#text"/>
          <node id="area" size="160 60"><node id="text" size="160 60"><Label/></node></node>
        </node>)");
    // These members look up what `field` has built, so they have to be declared after it.
    Node& text = *field.FindNode("text");
    Label& label = *text.Find<Label>();
    TextInput& edit = *field.Find<TextInput>();
    std::string log;

    InputStage() {
        edit.Selected.Subscribe(&root, [&](const std::string&) { log += "selected "; });
        edit.Changed.Subscribe(&root, [&](const std::string& now) { log += now + " "; });
        edit.KeyboardChanged.Subscribe(&root, [&](KeyboardStatus status) {
            log += "keyboard" + std::to_string(static_cast<int>(status)) + " ";
        });
        edit.Submitted.Subscribe(&root, [&](const std::string&) { log += "submitted "; });
        edit.EndedEditing.Subscribe(&root, [&](const std::string& now) { log += "ended:" + now; });
    }
    // The log is a member here and dies before the destructor of the base clears the world, so the
    // clearing cannot be left to that one.
    ~InputStage() { world.Clear(); }  // the scene logs until it is destroyed
    void Press(Key key, std::string typed = {}) { Press({.key = key, .text = std::move(typed)}); }
    void Press(const KeyPress& press) {
        input.Add(press);
        Frame();
    }
    std::string TakeLog() { return std::exchange(log, {}); }
};

TEST(TextInput, TakesKeysBetweenATapAndItsEnd) {
    InputStage stage;
    // The field is not selected yet, so this key must leave no trace in the log checked below.
    stage.Press(Key::Text, "x");
    stage.Tap({});
    stage.Press(Key::Text, "<b>");
    stage.Press(Key::Backspace);
    EXPECT_EQ(stage.label.GetText(), "<b");
    stage.Press(Key::Enter);
    // The number after "keyboard" tells how editing ended: 1 by Enter, 2 by Escape, 3 because the
    // field lost its selection or was switched off.
    EXPECT_EQ(stage.TakeLog(), "selected <b> <b keyboard1 submitted ended:<b");
    stage.Press(Key::Text, "x");

    stage.Tap({});
    stage.Press(Key::Text, "c");
    stage.Tap({0, 300});
    EXPECT_EQ(stage.TakeLog(), "selected <bc keyboard3 ended:<bc");
    EXPECT_FALSE(stage.edit.IsEditing());
}

TEST(TextInput, KeepsWhatAnInputMethodHasNotFinished) {
    InputStage stage;
    stage.Tap({});
    // Each unfinished text replaces the one before it, and the finished one replaces the last of
    // them. The label shows unfinished text, but Changed waits until it is finished.
    for (const char* syllable : {"ㅎ", "하", "핫"}) stage.Press({.text = syllable, .isUnfinished = true});
    stage.Press(Key::Text, "하");
    stage.Press({.text = "세", .isUnfinished = true});
    EXPECT_EQ(stage.label.GetText(), "하세");
    EXPECT_EQ(stage.TakeLog(), "selected 하 ");
    stage.Tap({0, 300});
    // Leaving the field finishes the pending syllable, so Changed comes first and the end of
    // editing already carries it.
    EXPECT_EQ(stage.TakeLog(), "하세 keyboard3 ended:하세");
}

TEST(TextInput, EscapeCancelsAndBelongsToTheField) {
    for (const bool restores : {true, false}) {
        InputStage stage;
        stage.edit.SetRestoresOnEscape(restores);
        stage.edit.SetText("old");
        stage.edit.SetText("old");
        // Setting the same text a second time is not reported.
        EXPECT_EQ(stage.TakeLog(), "old ");
        stage.Tap({});
        stage.Press(Key::Text, "er");
        stage.Press(Key::Escape);
        // The field uses up the Escape that ends its editing, so nothing behind it sees that key.
        // The next Escape finds no editing and passes through.
        EXPECT_FALSE(stage.input.EscapeWentDown());
        EXPECT_EQ(stage.TakeLog(), restores ? "selected older old keyboard2 ended:old"
                                            : "selected older keyboard2 ended:older");
        stage.Press(Key::Escape);
        EXPECT_TRUE(stage.input.EscapeWentDown());
    }
}

TEST(TextInput, AHandlerMayRefuseAText) {
    InputStage stage;
    stage.edit.Changed.Subscribe(&stage.field, [&](const std::string& now) {
        // The handler sets the text from inside its own event. The five letters it keeps fit the
        // area, so a further Changed would not cut again.
        if (stage.edit.TextWidth() > stage.edit.AreaWidth()) stage.edit.SetText(now.substr(0, 5));
    });
    stage.Tap({});
    stage.Press(Key::Text, "short");
    stage.Press(Key::Text, " and then much too long");
    EXPECT_EQ(stage.label.GetText(), "short");
}

TEST(TextInput, SlidesALongTextAndCopies) {
    InputStage stage;
    stage.Tap({});
    stage.Press(Key::Text, "a text that is much longer than its field");
    const float atEnd = stage.text.AnchoredPosition().x;
    EXPECT_LT(atEnd, -100);
    stage.Press(Key::Home);
    EXPECT_GT(stage.text.AnchoredPosition().x, atEnd + 100);
    stage.Press(Key::SelectAll);
    stage.Press(Key::Cut);
    EXPECT_EQ(stage.edit.Text(), "");
    // With the text gone, the slide to the left has to be taken back as well.
    EXPECT_EQ(stage.text.AnchoredPosition().x, 0);
    stage.Press(Key::Paste);
    EXPECT_EQ(stage.edit.Text(), ReadClipboard());
}

TEST(TextInput, IsDeafWhenSwitchedOff) {
    InputStage stage;
    stage.Tap({});
    // Switching the field off in the middle of editing ends it as leaving does, and a later tap no
    // longer selects it.
    stage.edit.SetInteractable(false);
    EXPECT_EQ(stage.TakeLog(), "selected keyboard3 ended:");
    stage.Tap({});
    EXPECT_EQ(stage.TakeLog(), "");
}

}  // namespace
}  // namespace engine
