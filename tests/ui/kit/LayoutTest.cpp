/*
 * Builds small node trees from markup and checks where the layout components of the kit put them
 * and how large they become. Sizes that depend on the layout are read after a frame, because that
 * is when it is worked out. The tests also change a model, a node's activity or a rotation
 * afterwards, to see that the result follows and then settles.
 */
#include <gtest/gtest.h>

#include "engine/ui/LayoutElement.h"
#include "engine/ui/LayoutGroups.h"
#include "engine/ui/controls/ScrollView.h"
#include "ui/kit/KitStage.h"

namespace ui {
namespace {

using namespace engine;

TEST(KitLayout, SizesKeepToTheirLimitsAndModels) {
    KitStage stage;
    Node& view = stage.Make(R"(
        <node id="view">
          <node id="fitted">
            <LayoutElement preferredWidth="500" preferredHeight="80"/>
            <ContentSizeFitterWithMaxSize horizontalFit="PreferredSize" verticalFit="PreferredSize" _maxWidth="300"/>
          </node>
          <node id="row" size="600 100">
            <HorizontalLayout controlsWidth="true" controlsHeight="true"/>
            <node id="capped">
              <LayoutElementWithMaxSize preferredWidth="90" preferredHeight="80" minHeight="40" maxHeight="60"/>
            </node>
            <node id="same"><ProxyLayoutElement _target="#fitted"/></node>
          </node>
          <node id="ground"><ProxyContentSizeFitter _proxy="#fitted" verticalFit="PreferredSize"/></node>
        </node>)");
    const auto sizeOf = [&](const char* name) { return view.FindNode(name)->Size(); };
    stage.Frame();
    // The wish for 500 is cut to _maxWidth 300, while the height of 80 has no limit. Below,
    // "capped" keeps its width of 90 and has its height cut from 80 to 60.
    EXPECT_EQ(sizeOf("fitted"), (Vector2{300, 80}));
    EXPECT_EQ(sizeOf("capped"), (Vector2{90, 60}));
    // The proxy passes on the wish of its target, 500, and not the 300 that the target was fitted
    // to.
    EXPECT_EQ(sizeOf("same"), (Vector2{500, 80}));
    EXPECT_EQ(sizeOf("ground"), (Vector2{0, 80}));

    view.FindNode("fitted")->Find<LayoutElement>()->SetPreferredSize(Axis::Vertical, 120);
    stage.Frame();
    EXPECT_EQ(sizeOf("ground"), (Vector2{0, 120})) << "it follows its model";
    // With nothing changed, a further frame must not place anything again, or the layout would
    // keep itself busy for ever.
    const auto places = changes.places;
    stage.Frame();
    EXPECT_EQ(changes.places, places) << "the layout has come to rest";
}

TEST(KitLayout, ExtraPaddingComesAndGoesWithItsNode) {
    KitStage stage;
    Node& view = stage.Make(R"(
        <node id="list">
          <VerticalLayout padding="10"/>
          <node id="banner"><ExtraLayoutPadding _layout="#list" _extraPadding="1 2 3 4"/></node>
        </node>)");
    const auto& layout = *view.Find<LayoutGroup>();
    // The extra values are added side by side to the group's own 10: 10 + 1, 10 + 2 and so on.
    // They are taken off again when the banner is switched off.
    EXPECT_EQ(layout.GetPadding(), (Padding{11, 12, 13, 14}));
    view.FindNode("banner")->SetActive(false);
    EXPECT_EQ(layout.GetPadding(), (Padding{10, 10, 10, 10}));
}

TEST(KitLayout, OnlyWhatOverflowsScrolls) {
    KitStage stage;
    Node& view = stage.Make(R"(
        <node id="window" size="100 100">
          <ScrollView content="#text" horizontal="true"/>
          <node id="text" anchors="0 1" pivot="0 1" size="300 50">
            <ScrollRectActivator _scrollRect="#window" _vertical="true"/>
          </node>
        </node>)");
    const auto& scroll = *view.Find<ScrollView>();
    // The text is 300 wide in a window of 100 and the ScrollView allows horizontal scrolling, yet
    // the activator, which names the vertical axis alone, turns it off.
    EXPECT_FALSE(scroll.Scrolls(Axis::Horizontal)) << "it was not asked for";
    EXPECT_FALSE(scroll.Scrolls(Axis::Vertical));
    view.FindNode("text")->SetSize({300, 400});
    EXPECT_TRUE(scroll.Scrolls(Axis::Vertical));
}

TEST(KitLayout, AShadowFallsInOneDirection) {
    KitStage stage;
    Node& view = stage.Make(R"(
        <node id="view">
          <node id="card" rotation="90" scale="2 2">
            <node id="local"><ShadowFollower _offset="0 -10"/></node>
            <node id="world"><ShadowFollower _space="World" _offset="0 -10"/></node>
            <node id="canvas"><ShadowFollower _space="Canvas" _offset="0 -10"/></node>
          </node>
        </node>)");
    const auto expectAt = [&](const char* name, Vector2 place) {
        const Vector2 difference = view.FindNode(name)->Position() - place;
        EXPECT_LT(difference.Length(), 0.001F) << name;
    };
    // The local offset goes through the card's scale and rotation: (0, -10) doubled is (0, -20),
    // and a quarter turn makes it (20, 0). World and canvas offsets stay as written.
    expectAt("local", {20, 0});
    expectAt("world", {0, -10});
    expectAt("canvas", {0, -10});
    view.FindNode("card")->SetLocalRotation(180);
    stage.Frame();
    expectAt("local", {0, 20});
    expectAt("world", {0, -10});
}

}  // namespace
}  // namespace ui
