/*
 * Slides a widget out past the left edge of its parent and back, and checks where it stands and
 * whether its node is active. Hide and Show start a movement that takes time, so the tests let
 * time pass with stage.Wait before they look, while the forms without animation are checked at
 * once. The timer test builds its own view from a temporary folder and moves the timer on by hand,
 * to see whether a hidden widget still changes its label.
 */
#include <gtest/gtest.h>

#include "TempFolder.h"
#include "core/ProjectStage.h"
#include "core/time/TimeProvider.h"
#include "core/time/TimerManager.h"
#include "core/time/TimerView.h"
#include "engine/data/Files.h"
#include "engine/scene/EnterClass.h"
#include "engine/scene/Library.h"
#include "engine/ui/Label.h"
#include "ui/kit/KitStage.h"
#include "ui/kit/widgets/BaseScreenWidget.h"

namespace ui {
namespace {

using namespace engine;

class OfferWidget final : public BaseScreenWidget {};

struct WidgetsTest : testing::Test {
    KitStage stage;

    // Makes the widget 24 units from the left edge.
    OfferWidget& Make(const std::string& more = "") {
        // The class is entered first because the markup below names OfferWidget. The text in more
        // lands among the attributes of WidgetAnimator.
        EnterClass<OfferWidget>();
        return *stage
                    .Make(R"(
            <node id="widget" anchors="0 0.5" pivot="0 0.5" pos="24 0" size="300 100">
              <OfferWidget _animator="#widget" _button="#widget"/> <BaseButton/>
              <WidgetAnimator )" +
                          more + R"(/>
            </node>)")
                    .Find<OfferWidget>();
    }
};

TEST_F(WidgetsTest, SlideOutBeyondTheirEdgeAndBack) {
    OfferWidget& widget = Make();
    Node& node = widget.GetNode();
    const auto place = [&] { return node.AnchoredPosition().x; };
    widget.Hide();
    stage.Wait(0.2);
    // After 0.2 seconds the widget is still on its way, so its node has to stay active; it may be
    // switched off when the movement has ended.
    EXPECT_TRUE(node.IsActiveInItself());
    EXPECT_LT(place(), 24);
    stage.Wait(0.3);
    EXPECT_FALSE(node.IsActiveInItself());
    // The pivot is on the left side, so at -324 the 300 units of width end at -24, outside the
    // edge.
    EXPECT_FLOAT_EQ(place(), -324);

    widget.Show();
    stage.Wait(0.1);
    // This turns back a movement that is still running. The end of this Hide must not switch the
    // node off after the last Show.
    widget.Hide();
    stage.Wait(0.1);
    widget.Show();
    stage.Wait(0.5);
    EXPECT_TRUE(node.IsActiveInItself()) << "the last word counts";
    EXPECT_FLOAT_EQ(place(), 24);
    widget.HideWithoutAnimation();
    EXPECT_FALSE(node.IsActiveInItself());
    widget.ShowWithoutAnimation();
    EXPECT_FLOAT_EQ(place(), 24);
}

TEST(WidgetAnimator, StopsTheCountdownOfAWidgetThatHides) {
    core::ProjectStage stage;
    stage.services.Start();
    const TempFolder folder;
    CreateFolder(folder / "views");
    WriteFile(folder / "views/Widget.xml", R"(<template><node id="widget">
        <Label/> <TimerView/> <WidgetAnimator _timerView="#widget"/></node></template>)");
    Library library(folder.Path());
    Node& widget = library.GetTemplate("Widget").Create(stage.services);
    const DateTime now = core::TimeProvider::Now();
    const auto timer = stage.Get<core::ITimerManager>().PlayTimer("offer", now.AddSeconds(125));
    widget.Find<core::TimerView>()->SetTimer(timer);
    const auto textAfter = [&](int seconds) {
        timer->UpdateTimer(now.AddSeconds(seconds));
        return widget.Find<Label>()->GetText();
    };
    const std::string first = textAfter(10);
    const std::string last = textAfter(20);
    // Proves that the label counts at all, with 115 seconds left against 105; otherwise the check
    // after hiding would pass for a label that never changes.
    EXPECT_NE(last, first);
    widget.Find<WidgetAnimator>()->HideWithoutAnimation();
    EXPECT_EQ(textAfter(30), last);
    widget.Destroy();
}

TEST_F(WidgetsTest, OneThatStandsOutsideSlidesIn) {
    OfferWidget& widget = Make("_isVisible=\"false\"");
    // The markup again says 24, but the widget starts as not visible. Showing it then leads to
    // -324, the place where hiding ends in the first test.
    widget.ShowWithoutAnimation();
    EXPECT_FLOAT_EQ(widget.GetNode().AnchoredPosition().x, -324);
}

}  // namespace
}  // namespace ui
