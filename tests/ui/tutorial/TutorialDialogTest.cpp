/*
 * Tests a dialog that points a hand at a button of the screen below. On opening, the real button
 * is moved from its parent into the dialog's "lifted" node, and after closing it goes back to its
 * old parent, place among its siblings and position. The tests close the dialog at awkward
 * moments, change the window and follow the hand by its position over time. A last one checks the
 * pressing hand on its own, without a dialog.
 */
#include <gtest/gtest.h>

#include "core/QuietAudio.h"
#include "engine/ui/CanvasGroup.h"
#include "ui/activities/ActivityStage.h"
#include "ui/kit/KitClasses.h"
#include "ui/kit/buttons/BaseButton.h"
#include "ui/tutorial/HandTutorialDialog.h"
#include "ui/tutorial/HandView.h"

namespace ui {
namespace {

class Pointing final : public HandTutorialDialog {};

// A button on a screen, which a dialog lifts above the dimmed background.
struct TutorialDialogTest : testing::Test {
    // The classes are entered before the stage is created, which is why the stage is an optional
    // filled in here and not a plain member.
    TutorialDialogTest() {
        EnterKitClasses();
        EnterActivity<A>();
        EnterActivity<B>();
        EnterActivity<Pointing>();
        stage.emplace(std::vector<std::string>{"A", "B", "Pointing"});
        stage->container.BindInstance(audio).As<core::IAudioManager>();
        engine::WriteFile(stage->folder / "views/Pointing.xml", R"(
            <template><node id="pointing" anchors="0 0 1 1"><Canvas/><Raycaster/><CanvasGroup/>
              <FadeActivityAnimator _canvasGroup="#pointing" _showDuration="0.1" _hideDuration="0.1"/>
              <Pointing substitutesParent="#lifted" handView="#hand"/>
              <node id="lifted" anchors="0 0 1 1"><CanvasGroup/></node>
              <node id="hand"><HandView anchoredBiasY="40" duration="0.5"/></node>
            </node></template>)");
        stage->screens->Open<A>();
        stage->Wait(0.3);
        engine::Node& screen = *stage->world.FindNode("A");
        // The neighbours give the button index 1, so a return to the wrong place among its
        // siblings would be seen.
        engine::Node::Create("left", &screen);
        button = &engine::Node::Create("button", &screen).Add<BaseButton>();
        engine::Node::Create("right", &screen);
        button->GetNode().SetPosition({30, 50});
    }
    void Open(bool pointDown) {
        InitHandTutorialSettings settings;
        settings.Button = button;
        settings.PointDown = pointDown;
        stage->dialogs->Open<Pointing>(settings);
        stage->Frame();
        stage->Frame();
    }
    bool IsLifted() { return button->GetNode().Parent()->Name() == "lifted"; }
    // When true, the lifted node does not take on the alpha of the dialog around it.
    bool StaysBright() {
        return stage->world.FindNode("lifted")->Find<engine::CanvasGroup>()->IgnoresParents();
    }

    // Members are destroyed in reverse order, so the audio outlives the stage whose container
    // refers to it.
    core::QuietAudio audio;
    std::optional<ActivityStage> stage;
    BaseButton* button = nullptr;
};

TEST_F(TutorialDialogTest, TheRealButtonIsLiftedAndPutBack) {
    Open(true);
    EXPECT_TRUE(IsLifted());
    EXPECT_EQ(button->GetNode().Position(), (engine::Vector2{30, 50}));
    const engine::Node& hand = *stage->world.FindNode("hand");
    // The hand starts 40 above the button, at 50 + 40 = 90, and after two frames has hardly moved.
    EXPECT_GT(hand.Position().y, 80);
    EXPECT_EQ(std::abs(hand.LocalRotation()), 180);
    // Together with the two frames of Open this is about the hand's duration of 0.5, so it has
    // reached the button at 50. Another 0.5 takes it back to 90.
    stage->Wait(0.48);
    EXPECT_NEAR(hand.Position().y, 50, 2);
    stage->Wait(0.5);
    EXPECT_NEAR(hand.Position().y, 90, 2);

    stage->dialogs->Close<Pointing>();
    // Halfway through the hiding time of 0.1 the dialog is fading, but the button belongs to the
    // screen that stays and must not fade with it.
    stage->Wait(0.05);
    EXPECT_TRUE(StaysBright());
    stage->Wait(0.3);
    EXPECT_EQ(button->GetNode().Parent()->Name(), "A");
    EXPECT_EQ(button->GetNode().SiblingIndex(), 1);
    EXPECT_EQ(button->GetNode().Position(), (engine::Vector2{30, 50}));
}

TEST_F(TutorialDialogTest, ItIsPutBackAlsoWhenAnotherScreenHasCome) {
    Open(false);
    stage->Wait(0.2);
    stage->screens->Open<B>();
    stage->dialogs->Close<Pointing>();
    stage->Frame();
    EXPECT_TRUE(IsLifted() && !StaysBright()) << "it fades with the dialog";
    stage->Wait(0.5);
    // Stops the test here if the button has no parent, since the next line would use a null
    // pointer.
    ASSERT_TRUE(button->GetNode().Parent());
    EXPECT_EQ(button->GetNode().Parent()->Name(), "A");
}

TEST_F(TutorialDialogTest, ButtonAndHandFollowWhenTheWindowChanges) {
    engine::Node& column = engine::Node::Create("column", stage->world.FindNode("A"));
    // The column is anchored to the bottom edge, so the button moves when the height changes.
    column.SetAnchors({0.5F, 0});
    button->GetNode().SetParent(&column);
    Open(true);
    stage->screen.Resize({640, 1536});
    stage->Wait(0.5);
    EXPECT_TRUE(IsLifted());
    // Positions count from the middle. With a height of 1536 the bottom edge is at -768, and the
    // button 50 above it at -718.
    EXPECT_NEAR(button->GetNode().Position().y, 50 - 768, 0.01);
    // The hand may be anywhere on its way, so the tolerance is its full travel of 40.
    EXPECT_NEAR(stage->world.FindNode("hand")->Position().y, 50 - 768, 40);
}

TEST_F(TutorialDialogTest, ClosedAtOnceItLiftsNothing) {
    InitHandTutorialSettings settings;
    settings.Button = button;
    stage->dialogs->Open<Pointing>(settings);
    // No frame passes between opening and closing, so the button must not have left its screen.
    stage->dialogs->Close<Pointing>();
    stage->Wait(0.5);
    EXPECT_EQ(button->GetNode().Parent()->Name(), "A");
    stage->dialogs->Open<Pointing>();
    EXPECT_FALSE(stage->dialogs->IsOpened<Pointing>()) << "without a target it does not open";
}

TEST_F(TutorialDialogTest, APressingHandTurnsTheOtherWayAndPresses) {
    engine::WriteFile(stage->folder / "views/Hand.xml", R"(<template><node id="hand">
        <ScaleHandView anchoredBiasY="40" duration="0.4" clickDelay="0.2" holdDuration="0.2"/></node></template>)");
    engine::Node& hand =
        stage->library.GetTemplate("Hand").Create(stage->container, stage->world.FindNode("A"));
    // With false the hand comes from below, so it starts at -40 and is turned round, opposite to
    // the plain hand in the dialog.
    hand.Find<HandView>()->Enable({0, 0}, false);
    EXPECT_EQ(hand.Position().y, -40);
    EXPECT_EQ(std::abs(hand.LocalRotation()), 180);
    // 0.5 is past the 0.4 of the way in, so the hand is on its target and pressed down to a scale
    // of 0.7. Half a second later it is back at its start and full size.
    stage->Wait(0.5);
    EXPECT_NEAR(hand.Position().y, 0, 0.1);
    EXPECT_NEAR(hand.LocalScale().y, 0.7, 0.01);
    stage->Wait(0.5);
    EXPECT_NEAR(hand.Position().y, -40, 1);
    EXPECT_NEAR(hand.LocalScale().y, 1, 0.01);
}

}  // namespace
}  // namespace ui
