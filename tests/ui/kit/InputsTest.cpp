/*
 * Drives a toggle and a text field with simulated taps and key presses and compares what they
 * show, store and report. The fixture binds a small theme and a toggle configuration to the stage
 * before a view is made, since the components look these up by name or through the container. A
 * test then builds its view from markup, subscribes to its event and gathers what it hears in one
 * string, so that both the number and the order of events are checked.
 */
#include <gtest/gtest.h>

#include "engine/ui/CanvasGroup.h"
#include "ui/kit/KitStage.h"
#include "ui/kit/inputs/Dropdown.h"
#include "ui/kit/inputs/InputField.h"
#include "ui/kit/inputs/Toggle.h"
#include "ui/themes/ThemesManager.h"

namespace ui {
namespace {

using namespace engine;

struct InputsTest : testing::Test {
    struct Chosen final : IThemeSettings {
        std::string theme;
        std::string Theme() const override { return theme; }
        void SetTheme(const std::string& newTheme) override { theme = newTheme; }
    } chosen;
    KitStage stage;
    ThemesManager themes{stage.Asset<ThemesConfig>(R"(
        <ThemesConfig _themes="day" _defaultTheme="day">
          <_placesGroupTheme><PlacesGroupTheme><_data>
            <ThemeColor key="on" _data="day=#00FF00"/> <ThemeColor key="off" _data="day=#FF0000"/>
            <ThemeColor key="knob" _data="day=#FFFFFF"/>
          </_data></PlacesGroupTheme></_placesGroupTheme>
        </ThemesConfig>)"),
                         chosen};

    // The theme manager and Toggle.xml must be in place before a test calls Make, because the
    // view's ToggleView names that configuration and its colours come from the theme.
    InputsTest() {
        stage.container.BindInstance<IThemesManager>(themes);
        WriteFile(stage.folder + "/Toggle.xml", R"(
            <ToggleConfig _disableEnableXPosition="-18 18" _enablePlacementThemeBackground="on"
                          _disablePlacementThemeBackground="off" _enablePlacementThemeForeground="knob"
                          _disablePlacementThemeForeground="knob"/>)");
    }
    // Members are destroyed in reverse order, so themes and chosen go before stage. Clearing the
    // world here ends the views while the theme manager they use still exists.
    ~InputsTest() override { stage.world.Clear(); }
};

TEST_F(InputsTest, ASwitchFlipsItsValueAndSlides) {
    Node& view = stage.Make(R"(
        <node id="switch" size="84 48">
          <Toggle _view="#switch"/> <Image/> <ThemeColorGraphicComponent/>
          <ToggleView _toggleConfig="Toggle" _background="#switch" _foreground="#knob" _pointRectTransform="#knob"/>
          <node id="knob"><Image isTarget="false"/><ThemeColorGraphicComponent/></node>
        </node>)");
    auto& toggle = *view.Find<Toggle>();
    const Node& knob = *view.FindNode("knob");
    // Cuts the hex text to six digits, which leaves the alpha out of the comparison.
    const auto color = [&] { return view.Find<Graphic>()->GetColor().ToHex().substr(0, 6); };
    std::string heard;
    toggle.Toggled.Subscribe(&view, [&](bool isOn) { heard += isOn ? "on " : "off "; });
    stage.Tap({});
    EXPECT_EQ(heard, "") << "there is nothing to switch yet";

    data::ValueContainer<bool> value(true);
    // Binding shows the present value without a slide: the knob is at 18, the second of the two
    // configured positions, before a frame has passed.
    toggle.SetToggleData(&value);
    EXPECT_EQ(knob.AnchoredPosition().x, 18);
    EXPECT_EQ(color(), "00FF00");
    stage.Tap({});
    EXPECT_FALSE(value);
    EXPECT_EQ(heard, "off ");
    EXPECT_EQ(color(), "FF0000") << "at once";
    // After 0.1 seconds the knob is strictly between -18 and 18, so the next tap turns it round in
    // the middle of its slide.
    stage.Wait(0.1);
    EXPECT_LT(std::abs(knob.AnchoredPosition().x), 18);
    stage.Tap({});
    stage.Wait(0.4);
    EXPECT_EQ(knob.AnchoredPosition().x, 18);

    value.SetValue(false);
    EXPECT_EQ(color(), "00FF00") << "it doesn't follow others";
    // A change from outside is picked up when the view becomes active again, not at the moment it
    // happens.
    view.SetActive(false);
    view.SetActive(true);
    EXPECT_EQ(color(), "FF0000");
    value.SetValue(true);
    toggle.Clear();
    stage.Tap({});
    EXPECT_TRUE(value);
    EXPECT_EQ(color(), "FF0000");
    // The value was bound before, and a subscription left over from then would flip it twice for
    // this tap and add two words to heard.
    toggle.SetToggleData(&value);
    stage.Tap({});
    EXPECT_EQ(heard, "off on off ") << "one flip for a tap, however often it was bound";
}

TEST_F(InputsTest, AFieldKeepsWhatWasTypedWhenTheKeyboardIsCancelled) {
    Node& view = stage.Make(R"(
        <node id="field" size="200 50">
          <Image/> <TextInput/> <InputField _inputField="#field" _selectSound="ButtonSelect" _submitSound="ButtonCommon"/>
        </node>)");
    auto& field = *view.Find<InputField>();
    std::string submitted;
    field.Submitted.Subscribe(&view, [&](const std::string& text) { submitted += text + ";"; });
    // Taps the field to select it, sends one letter a frame and closes with the given key.
    const auto type = [&](const std::string& text, Key end) {
        stage.Tap({});
        for (const char letter : text) {
            stage.input.Add(KeyPress{.text = std::string(1, letter)});
            stage.Frame();
        }
        stage.input.Add(KeyPress{end});
        stage.Frame();
    };
    // Text is added to what is there, and Escape submits too: "Mi", then "Mira", "Mira" again for
    // no letters, and "Mira!".
    type("Mi", Key::Enter);
    type("ra", Key::Escape);
    type("", Key::Escape);
    type("!", Key::Enter);
    EXPECT_EQ(submitted, "Mi;Mira;Mira;Mira!;");
    EXPECT_EQ(field.Input().Text(), "Mira!");
    EXPECT_EQ(stage.audio.sounds.size(), 8u);
}

}  // namespace
}  // namespace ui
