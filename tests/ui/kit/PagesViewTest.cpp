/*
 * Turns pages by swipes, by calls and by dots, and checks which pages are visible, where they
 * stand and which events were raised. The fixture makes a view 400 wide with three pages and
 * counts its events. The page index changes as soon as a turn is decided, while the pages slide
 * for some time after it, so the tests wait before they look at the final places.
 */
#include <gtest/gtest.h>

#include "engine/scene/EnterClass.h"
#include "ui/kit/KitStage.h"
#include "ui/kit/pages/PageButton.h"
#include "ui/kit/pages/PagesView.h"
#include "ui/themes/StyleSwitch.h"

namespace ui {
namespace {

using namespace engine;

struct PagesViewTest : testing::Test {
    KitStage stage;
    PagesView* pages = nullptr;
    int changes = 0;
    int completions = 0;
    Owner listener;

    // The class must be entered before the markup that names it is read. A test may call this
    // again for another view: pages then points to the new one, but the counters run on.
    void Make(const std::string& fields) {
        EnterClass<PagesView>();
        Node& node = stage.Make("<node id='pages' size='400 100'><Image/><PagesView _pages='#a #b #c' " +
                                fields + R"(/>
              <node id="a" anchors="0 0 1 1"/> <node id="b" anchors="0 0 1 1"/> <node id="c" anchors="0 0 1 1"/>
            </node>)");
        pages = node.Find<PagesView>();
        pages->PageChanged.Subscribe(&listener, [this] { ++changes; });
        pages->Completed.Subscribe(&listener, [this] { ++completions; });
        stage.Frame();
    }
    // Returns the pages that can be seen and how far they are off their place.
    std::string Shown() const {
        std::string text;
        for (const Ref<Node>& page : pages->Pages()) {
            if (!page->IsActiveInItself()) continue;
            text += page->Name() + std::to_string(static_cast<int>(std::lround(page->AnchoredPosition().x))) +
                    " ";
        }
        return text;
    }
    void Touch(TouchEvent::Kind kind, float x) { stage.Touch(kind, {x, 0}); }
};

TEST_F(PagesViewTest, ASwipeTurnsThePageOrSpringsBack) {
    Make("");
    // The finger moves by 20 - 100 = -80, which takes page a to -80 and brings b to 400 - 80 =
    // 320. A fifth of the width is too little to turn the page.
    Touch(TouchEvent::Kind::Down, 100);
    Touch(TouchEvent::Kind::Move, 20);
    EXPECT_EQ(Shown(), "a-80 b320 ");
    Touch(TouchEvent::Kind::Up, 20);
    stage.Wait(0.2);
    EXPECT_EQ(Shown(), "a0 ");
    EXPECT_EQ(changes, 0);

    // This swipe covers 210 of 400, more than half, so letting go turns the page.
    Touch(TouchEvent::Kind::Down, 150);
    Touch(TouchEvent::Kind::Move, -60);
    Touch(TouchEvent::Kind::Up, -60);
    EXPECT_EQ(pages->PageIndex(), 1);
    stage.Wait(0.4);
    EXPECT_EQ(Shown(), "b0 ");
    EXPECT_EQ(changes, 1);

    // There is nothing before the first page, also for a finger that turns round on its way.
    pages->SetPage(0);
    Touch(TouchEvent::Kind::Down, 0);
    Touch(TouchEvent::Kind::Move, -80);
    Touch(TouchEvent::Kind::Move, 80);
    EXPECT_EQ(Shown(), "a0 ");
    Touch(TouchEvent::Kind::Up, 80);
    EXPECT_EQ(Shown(), "a0 ");
}

TEST_F(PagesViewTest, TheLastPageIsTheEndUnlessTheyGoInACircle) {
    Make("");
    // Two calls lead from a to c without waiting for the slides. The third finds no further page,
    // returns false and raises Completed.
    EXPECT_TRUE(pages->NextPage() && pages->NextPage());
    EXPECT_FALSE(pages->NextPage());
    EXPECT_EQ(completions, 1);
    stage.Wait(0.4);
    EXPECT_EQ(Shown(), "c0 ");

    Make("_cycle='true'");
    // In a circle the page before the first is the last, index 2, and the one after the last is
    // the first.
    EXPECT_TRUE(pages->PreviousPage());
    stage.Frame();
    EXPECT_EQ(pages->PageIndex(), 2);
    stage.Wait(0.4);
    EXPECT_EQ(Shown(), "c0 ");
    pages->NextPage();
    stage.Wait(0.4);
    EXPECT_EQ(Shown(), "a0 ");
}

TEST_F(PagesViewTest, TheDotOfTheShownPageIsOff) {
    Make("");
    const Node& node = stage.Make(
        "<node id='dot' pos='0 -300' size='20 20'><Image/><StyleSwitch _stylesCount='2'/>"
        "<PageButton _styleSwitch='#dot'/></node>");
    auto& dot = *node.Find<PageButton>();
    dot.Init(0, *pages);
    EXPECT_EQ(dot.StyleSwitch().Style(), 1);
    // Binding the dot to another page replaces the first binding, and style 0 marks a page that is
    // not shown.
    dot.Init(1, *pages);
    EXPECT_EQ(dot.StyleSwitch().Style(), 0);
    stage.Tap({0, -300});
    EXPECT_EQ(pages->PageIndex(), 1);
    EXPECT_EQ(dot.StyleSwitch().Style(), 1);
    // Its page is already shown, so the tap changes nothing and the count stays at 1.
    stage.Tap({0, -300});
    EXPECT_EQ(changes, 1);
}

}  // namespace
}  // namespace ui
