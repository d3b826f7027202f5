/*
 * Follows a theme from its configuration to what is seen. ThemesConfig answers for a theme and a
 * dotted place, ThemesManager adds the current theme and tells its listeners, and the components
 * in the views fetch their values again when told. The fixture supplies a small config and
 * settings held in memory, while the test of saving and reporting installs the real services
 * instead. Gradients and marked-up translations are checked by the vertices and label texts they
 * produce.
 */
#include <gtest/gtest.h>

#include "data/storage/SavesInstaller.h"
#include "data/storage/SettingsStorage.h"
#include "engine/base/Log.h"
#include "engine/data/preferences/Preferences.h"
#include "engine/scene/Library.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Image.h"
#include "engine/ui/Label.h"
#include "engine/ui/ViewStage.h"
#include "sdk/device/DeviceFacts.h"
#include "services/analytics/AnalyticEvent.h"
#include "services/analytics/Reports.h"
#include "ui/localization/LocalizationInstaller.h"
#include "ui/localization/MarkupTexts.h"
#include "ui/themes/StyleSwitch.h"
#include "ui/themes/ThemeClasses.h"
#include "ui/themes/ThemesInstaller.h"
#include "ui/themes/ThemesManager.h"
#include "ui/themes/UIGradient.h"

namespace ui {
namespace {

using namespace engine;

// Keeps the choice in memory. It starts empty, and the manager writes the default theme "day" into
// it when it is created.
struct ChosenTheme final : IThemeSettings {
    std::string theme;
    std::string Theme() const override { return theme; }
    void SetTheme(const std::string& newTheme) override { theme = newTheme; }
};

struct ThemesTest : testing::Test {
    ViewStage stage;
    ChosenTheme chosen;

    ThemesTest() { EnterThemeClasses(); }
    // Nested keys are joined with dots, so the text colour is "board.cell.text". The gaps are
    // deliberate: "dusk" has a colour but is not among the themes, "ground" has no night value and
    // "moon" has no day value.
    ThemesConfig& Config() {
        return stage.Asset<ThemesConfig>(R"(
            <ThemesConfig _themes="day night" _defaultTheme="day">
              <_placesGroupTheme><PlacesGroupTheme><_data>
                <PlacesGroupTheme key="board"><_data>
                  <PlacesGroupTheme key="cell"><_data>
                    <ThemeColor key="text" _data="day=#FF0000 night=#00FF00 dusk=#0000FF"/>
                    <ThemeColor key="ground" _data="day=#FFFFFF"/>
                  </_data></PlacesGroupTheme>
                </_data></PlacesGroupTheme>
                <ThemeString key="style" _data="day=title night=body"/>
                <ThemeFloat key="alpha" _data="day=1 night=0.5"/>
                <ThemeBool key="moon" _data="night=true"/>
                <ThemeSprite key="sky" _data="day=icon-star night=heart"/>
                <ThemeGradient key="glow" _data="day=#000000>#FFFFFF"/>
              </_data></PlacesGroupTheme></_placesGroupTheme>
            </ThemesConfig>)");
    }
};

const Color Red{1, 0, 0};
const Color Green{0, 1, 0};

TEST_F(ThemesTest, EveryPlaceHasAValueInEveryTheme) {
    const ThemesConfig& config = Config();
    // The places come sorted by name, not in the order of the config, where "text" stands before
    // "ground".
    EXPECT_EQ(config.GetPlaces<Color>(), (std::vector<std::string>{"board.cell.ground", "board.cell.text"}));
    EXPECT_EQ(config.GetValue<Color>("night", "board.cell.text"), Green);
    // The blue written for "dusk" is not used. An unlisted theme falls back to the default one,
    // and day gives red.
    EXPECT_EQ(config.GetValue<Color>("dusk", "board.cell.text"), Red) << "a theme that is no more";
    // A listed theme without an entry does not borrow from the default theme. It gets a default
    // Color.
    EXPECT_EQ(config.GetValue<Color>("night", "board.cell.ground"), Color());

    LogCapture log;
    // "sky" exists, but as a sprite. Places are looked up by type, so asking for a colour fails
    // like an unknown key, with a warning and a transparent colour. The unknown string below gives
    // the second warning.
    EXPECT_EQ(config.GetValue<Color>("day", "sky"), (Color{0, 0, 0, 0}));
    EXPECT_TRUE(log.Has("[Theme] Config key not found sky"));
    EXPECT_EQ(config.GetValue<std::string>("day", "nowhere"), "");
    EXPECT_EQ(log.Count(LogKind::Warning), 2);
}

TEST_F(ThemesTest, ChangesReachEachListenerOnceAlsoWhenTheyComeAndGo) {
    struct Listener final : Owner, IThemeChangedListener {
        std::function<void()> answer = [] {};
        int calls = 0;
        void OnThemeChanged() override {
            ++calls;
            answer();
        }
    };
    ThemesManager themes(Config(), chosen);
    EXPECT_EQ(chosen.theme, "day");
    Listener first, second;
    auto forgotten = MakeOwned<Listener>();
    // Whichever listener is told first removes both, itself included, while the manager is still
    // going through its listeners.
    for (Listener* listener : {&first, &second})
        listener->answer = [&] {
            themes.RemoveListener(&first);
            themes.RemoveListener(&second);
        };
    themes.AddListener(&first, false);
    // Adding the same listener again must not make it be called twice.
    themes.AddListener(&first, false);
    themes.AddListener(&second, false);
    // With true the listener is also called at once, so its count is 1 before the theme has
    // changed.
    themes.AddListener(forgotten.get(), true);
    EXPECT_EQ(forgotten->calls, 1);
    // It is destroyed without being removed, and the change below must pass over it.
    forgotten.reset();
    themes.ChangeTheme("night");
    // The sum is checked because the order of the two is left open. The first one called counts 1
    // and removes the other before its turn.
    EXPECT_EQ(first.calls + second.calls, 1);
    EXPECT_EQ(themes.GetValue<Color>("board.cell.text"), Green);
}

TEST_F(ThemesTest, TheChosenThemeIsKeptAndReported) {
    sdk::DeviceFacts facts;
    Preferences preferences(stage.folder + "/prefs.db");
    stage.container.BindInstance(facts);
    analytics::Reports reports;
    stage.container.BindInstance(preferences);
    stage.container.BindInstance(reports).As<analytics::IAnalyticsManager>();
    stage.container.Bind<analytics::AnalyticEvents>();
    // The bindings come first, then Start, and only then are services resolved. Config() is not
    // called in this test, so "light" and "dark" come from the game's own assets.
    data::SavesInstaller().InstallBindings(stage.container);
    Library gameAssets;
    stage.container.BindInstance(gameAssets);
    ThemesInstaller().InstallBindings(stage.container);
    stage.container.Start();
    auto& themes = stage.container.Resolve<IThemesManager>();
    auto& stored = stage.container.Resolve<data::IDatabase>().Get<data::SettingsStorage>().Theme;
    EXPECT_EQ(stored.Value(), "light") << "what a new player gets";
    // Taking the default theme is not reported, as it is not a choice of the player.
    EXPECT_EQ(reports.log, "");
    themes.ChangeTheme("dark");
    // Choosing the theme that is already current is reported again, so the log holds two equal
    // lines.
    themes.ChangeTheme("dark");
    EXPECT_EQ(stored.Value(), "dark");
    EXPECT_EQ(reports.log, "settings{\"change_theme\":\"dark\"}\nsettings{\"change_theme\":\"dark\"}\n");
}

TEST_F(ThemesTest, ViewsWearTheCurrentTheme) {
    ThemesManager themes(Config(), chosen);
    // The manager is bound before the view is made, because the theme components in the markup
    // need it.
    stage.container.BindInstance<IThemesManager>(themes);
    Node& view = stage.Make(R"(
        <node id="view" size="100 100">
          <Image/> <CanvasGroup/>
          <ThemeColorGraphicComponent Place="board.cell.text"/> <ThemeCanvasGroupAlpha Place="alpha"/>
          <node id="label"><Label/> <ThemeTextStyleComponent Place="style"/></node>
          <node id="picture"><Image/> <ThemeIconImageComponent Place="sky" _isNativeSize="true"/></node>
          <node id="moon"><ThemeObjectActivity Place="moon"/></node>
          <node id="plain"><Image color="#123456"/> <ThemeColorGraphicComponent/></node>
          <node id="far"><Image/></node> <node><ThemeColorGraphicComponent _graphic="#far" Place="board.cell.text"/></node>
          <StyleSwitch _stylesCount="2">
            <_entries> <entry _component="#view" _places="board.cell.text board.cell.ground"/> </_entries>
          </StyleSwitch>
        </node>)");
    const auto& image = *view.Find<Image>();
    EXPECT_EQ(image.GetColor(), Red);
    EXPECT_EQ(view.FindNode("label")->Find<Label>()->Style(), "title");
    // The place "moon" has no value for day, which counts as false and hides the node.
    EXPECT_FALSE(view.FindNode("moon")->IsActiveInItself());
    EXPECT_EQ(view.FindNode("far")->Find<Image>()->GetColor(), Red);
    const Vector2 starSize = view.FindNode("picture")->Size();

    themes.ChangeTheme("night");
    EXPECT_EQ(image.GetColor(), Green);
    EXPECT_EQ(view.Find<CanvasGroup>()->Alpha(), 0.5F);
    EXPECT_EQ(view.FindNode("label")->Find<Label>()->Style(), "body");
    // With _isNativeSize the node takes the size of its sprite, so another icon means another
    // size.
    EXPECT_NE(view.FindNode("picture")->Size(), starSize);
    EXPECT_FALSE(view.FindNode("moon")->IsActiveInItself()) << "it does not listen while it is hidden";
    // A component without a Place leaves the colour of its image alone.
    EXPECT_EQ(view.FindNode("plain")->Find<Image>()->GetColor(), Color::FromHex("#123456"));

    auto& styles = *view.Find<StyleSwitch>();
    // The style is an index into _places. Style 1 picks "board.cell.ground", which has no night
    // value, so the image gets the default Color.
    styles.SetStyle(1);
    EXPECT_EQ(image.GetColor(), Color());
    // With two styles, 5 is out of range and becomes 0, which brings back the text colour.
    styles.SetStyle(5);
    EXPECT_EQ(styles.Style(), 0);
    EXPECT_EQ(image.GetColor(), Green);
    // The manager is a local and dies at the end of this body, while the stage belongs to the
    // fixture and lives longer. Clearing the world removes the listening views while their manager
    // still exists.
    stage.world.Clear();
}

TEST_F(ThemesTest, GradientsRunUpwardsOrAlongAnAngle) {
    Node& node = UiStage::MakeBox("box", stage.root, {}, {200, 50});
    auto& gradient = node.Add<UIGradient>();
    gradient.SetGradient({Red, Color{0, 0, 1}});
    // Gives the colours of the mesh in vertex order, six hex digits each, without alpha.
    const auto colors = [&] {
        std::string text;
        for (const Vertex& vertex : node.Find<Graphic>()->GetMesh().vertices) {
            text += Color(vertex.color).ToHex().substr(0, 6) + " ";
        }
        return text;
    };
    EXPECT_EQ(colors(), "0000FF FF0000 FF0000 0000FF ");
    // The angle is written straight into the field, found by its name among the float members.
    // SetGradient is then called again so that the colours are worked out with it.
    VisitFields(static_cast<UIGradient&>(gradient), [](std::string_view name, auto& member) {
        if constexpr (std::same_as<std::remove_cvref_t<decltype(member)>, float>) {
            if (name == "_angle") member = 90;
        }
    });
    gradient.SetGradient({Red, Color{0, 0, 1}});
    // At the default angle the first and last vertex shared a colour. At 90 the first two do, so
    // the gradient now runs along the other axis.
    EXPECT_EQ(colors(), "0000FF 0000FF FF0000 FF0000 ");
    // A box without width must not upset the building of the mesh. The colours are not compared
    // here.
    node.SetSize({0, 50});
    colors();
    node.SetSize({200, 50});
    gradient.SetEnabled(false);
    EXPECT_EQ(colors(), "FFFFFF FFFFFF FFFFFF FFFFFF ");
}

TEST_F(ThemesTest, TranslatedTextsTakeColoursFontsAndTags) {
    EnterLocalizationClasses();
    ThemesManager themes(Config(), chosen);
    stage.container.BindInstance<IThemesManager>(themes);
    Node& node = stage.Make(R"(<node id="all" active="false">
        <node id="colour"><Label/><ColoredText bodyText="#colour" places="board.cell.text"/></node>
        <node id="font"><Label/><FontText bodyText="#font" font="Manrope-Bold"/></node>
        <node id="tag"><Label/><TagText bodyText="#tag" tags="one two"/></node></node>)");
    LocalizedString text("key");
    text.SetValue("a {0}word{1}");
    // The texts are set while the nodes are inactive, and the labels must show the result once the
    // nodes are activated.
    for (MarkupText* markup : node.FindAllDown<MarkupText>()) markup->UpdateText(text);
    node.SetActive(true);
    const auto shown = [&](const char* name) { return node.FindNode(name)->Find<Label>()->GetText(); };
    EXPECT_EQ(shown("colour"), "a <color=#FF0000FF>word</color>");
    EXPECT_EQ(shown("font"), "a <font=\"Manrope-Bold\">word</font>");
    // The tags replace {0} and {1} in order and as they are written, so "one two" puts "one"
    // before the word and "two" after it.
    EXPECT_EQ(shown("tag"), "a onewordtwo");
}

}  // namespace
}  // namespace ui
