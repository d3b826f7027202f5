/*
 * Touches buttons on a KitStage and checks their movement, colour, sound and actions, then how
 * links and themes reach them. The fixture's button moves and tints its face, and its log shows
 * the order of event and action. The two later tests bind their own service or themes manager into
 * the stage's container before they make the nodes that use it.
 */
#include <gtest/gtest.h>

#include "engine/scene/EnterClass.h"
#include "engine/ui/Image.h"
#include "sdk/system/SystemActions.h"
#include "ui/kit/KitStage.h"
#include "ui/kit/buttons/DisableableButton.h"
#include "ui/kit/buttons/SingleColorButton.h"
#include "ui/themes/ThemesManager.h"

namespace ui {
namespace {

using namespace engine;

class CarefulButton final : public BaseButton {
public:
    std::string log;
    bool isWilling = true;

    void OnClick() override { log += "action "; }
    // Asked for every click that is to count. A refusal holds back the event, the action and the
    // sound together.
    bool ValidateClick() override { return isWilling; }
};

struct ButtonsTest : testing::Test {
    KitStage stage;
    CarefulButton* button = nullptr;
    Node* face = nullptr;

    ButtonsTest() {
        EnterClass<CarefulButton>();
        // The face is both the part that moves and the part that is tinted. Its height of 10 is
        // the rest position to which each release must return.
        Node& node = stage.Make(R"(
            <node id="button" size="100 100">
              <CarefulButton _container="#face" _graphics="#face" _soundType="ButtonCommon"/>
              <node id="face" anchors="0 0 1 1" pos="0 10"><Image color="#336699"/></node>
            </node>)");
        button = node.Find<CarefulButton>();
        face = node.FindNode("face");
        // Subscribers run before OnClick, so a full click logs "event action ".
        button->OnClickEvent.Subscribe(button, [this] { button->log += "event "; });
    }
    float Height() const { return face->AnchoredPosition().y; }
    // Touches land on the origin, which the button covers.
    void Touch(TouchEvent::Kind kind) { stage.Touch(kind, {}); }
};

TEST_F(ButtonsTest, ATapSinksTheFaceRunsTheActionAndSounds) {
    const auto& image = *face->Find<Image>();
    Touch(TouchEvent::Kind::Down);
    stage.Wait(0.2);
    // A press lowers the face by 3, from 10 to 7.
    EXPECT_FLOAT_EQ(Height(), 7);
    EXPECT_LT(image.Tint().r, 1);
    EXPECT_EQ(button->log, "");
    Touch(TouchEvent::Kind::Up);
    EXPECT_EQ(button->log, "event action ");
    EXPECT_EQ(stage.audio.sounds, std::vector{core::SoundType::ButtonCommon});
    // The second press finds the face on its way up. If the button took that height for its rest
    // position, quick taps would sink it a little more each time.
    Touch(TouchEvent::Kind::Down);  // before it is up again
    Touch(TouchEvent::Kind::Up);
    stage.Wait(0.3);
    EXPECT_FLOAT_EQ(Height(), 10);
    EXPECT_EQ(image.Tint(), Color());
    // Pressing changes only the tint, so the image's own colour is the same as before.
    EXPECT_EQ(image.GetColor(), Color::FromHex("#336699"));

    Touch(TouchEvent::Kind::Down);
    stage.Wait(0.2);
    // No Up ever arrives for this press, so hiding the button has to release it.
    button->GetNode().SetActive(false);
    button->GetNode().SetActive(true);
    EXPECT_FLOAT_EQ(Height(), 10) << "one that was hidden while it was pressed comes back released";
}

TEST_F(ButtonsTest, TouchesThatDoNotCountDoNothing) {
    button->isWilling = false;
    stage.Tap({});
    stage.Wait(0.2);
    button->isWilling = true;
    // IsActive is a second gate, apart from ValidateClick; either one is enough to stop a tap.
    button->IsActive = false;
    stage.Tap({});
    EXPECT_EQ(button->log, "");
    EXPECT_TRUE(stage.audio.sounds.empty());
    EXPECT_FLOAT_EQ(Height(), 10);

    // The button stops taking touches while a finger is on it, and stays down no longer than that.
    button->IsActive = true;
    Touch(TouchEvent::Kind::Down);
    // The refusal falls between Down and Up. The log stays empty only because the answer counts at
    // the release, not at the press.
    button->isWilling = false;
    Touch(TouchEvent::Kind::Up);
    stage.Wait(0.3);
    EXPECT_FLOAT_EQ(Height(), 10);
    EXPECT_EQ(button->log, "");
}

TEST(Buttons, LinksAreLeftToTheSystem) {
    // Records the address and leaves the other actions empty. It is declared before the stage, so
    // it outlives the nodes that use it.
    struct System final : sdk::ISystemActions {
        std::string opened;
        void Share(std::string) override {}
        void ShareFile(std::string, std::string) override {}
        Completion<bool> SaveToGallery(std::string, std::string, std::string) override { return {}; }
        void OpenAddress(std::string address) override { opened = std::move(address); }
        void SetClipboard(std::string) override {}
    } system;
    KitStage stage;
    stage.container.BindInstance(system).As<sdk::ISystemActions>();
    stage.Make(
        R"(<node id="terms" size="50 50"><Image/><ExternalLinkButton _url="https://example.com/terms"/></node>)");
    stage.Tap({});
    EXPECT_EQ(system.opened, "https://example.com/terms");
}

TEST(Buttons, FollowTheirThemeAndState) {
    struct Chosen final : IThemeSettings {
        std::string theme;
        std::string Theme() const override { return theme; }
        void SetTheme(const std::string& newTheme) override { theme = newTheme; }
    } chosen;
    KitStage stage;
    ThemesManager themes(stage.Asset<ThemesConfig>(R"(
        <ThemesConfig _themes="day night" _defaultTheme="day">
          <_placesGroupTheme><PlacesGroupTheme><_data>
            <ThemeColor key="rest" _data="day=#FF0000 night=#00FF00"/>
            <ThemeColor key="pressed" _data="day=#880000 night=#008800"/>
          </_data></PlacesGroupTheme></_placesGroupTheme>
        </ThemesConfig>)"),
                         chosen);
    stage.container.BindInstance<IThemesManager>(themes);
    // The offer lies 200 to the right, so touches on the origin reach only the tool. Its three
    // places belong to styles 0 to 2, and only the middle one has the pressed colour.
    Node& view = stage.Make(R"(
        <node id="view">
          <node id="tool" size="50 50">
            <Image/> <SingleColorButton _graphics="#tool" _defaultTheme="rest" _pressedTheme="pressed"/>
          </node>
          <node id="offer" pos="200 0" size="50 50">
            <Image/> <ThemeColorGraphicComponent/> <DisableableButton/>
            <StyleSwitch _stylesCount="3">
              <_entries><entry _component="#offer" _places="rest pressed rest"/></_entries>
            </StyleSwitch>
          </node>
        </node>)");
    // Keeps the six digits of red, green and blue and drops what follows.
    const auto colorOf = [&](const char* name) {
        return view.FindNode(name)->Find<Image>()->GetColor().ToHex().substr(0, 6);
    };
    EXPECT_EQ(colorOf("tool"), "FF0000");
    stage.Touch(TouchEvent::Kind::Down, {});
    stage.Wait(0.2);
    EXPECT_EQ(colorOf("tool"), "880000");
    stage.Touch(TouchEvent::Kind::Up, {});
    // The theme changes while the tool is hidden, so it must look up its colour again when it is
    // shown.
    view.FindNode("tool")->SetActive(false);
    themes.ChangeTheme("night");
    view.FindNode("tool")->SetActive(true);
    EXPECT_EQ(colorOf("tool"), "00FF00");

    auto& offer = *view.FindNode("offer")->Find<DisableableButton>();
    offer.SetEnabled(false);
    // The disabled look is the style with "pressed", which is 008800 in the night theme.
    EXPECT_EQ(colorOf("offer"), "008800");
    EXPECT_TRUE(offer.IsActive) << "only the look has changed";
    offer.SetEnabled(true);
    EXPECT_EQ(colorOf("offer"), "00FF00");
    // The themes manager was declared after the stage and is destroyed first, so the nodes that
    // use it must go before it does.
    stage.world.Clear();
}

}  // namespace
}  // namespace ui
