/*
 * Builds animation components from markup, plays them on a KitStage and checks their order, their
 * first and last values and what happens when they are cut short. Noted components write to one
 * shared log: "a0" for Init, "a(" for the start and "a)" for the end of Play on node a. PlayAll
 * starts an animation on its own node, lets one second pass and takes the log. The other tests
 * read the state of the CanvasGroup, Image or node directly.
 */
#include <gtest/gtest.h>

#include "engine/async/Combine.h"
#include "engine/base/Log.h"
#include "engine/scene/EnterClass.h"
#include "engine/tween/Tweens.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Image.h"
#include "ui/kit/KitStage.h"
#include "ui/kit/animations/ComposedAnimations.h"

namespace ui {
namespace {

using namespace engine;

// Notes when it begins and ends.
class Noted final : public BaseAnimation {
public:
    // Shared by all instances, so that the order across nodes can be seen. TakeLog empties it, or
    // the entries of one check would turn up in the next.
    inline static std::string log;
    static std::string TakeLog() { return std::exchange(log, {}); }
    static void Fields(auto& f) {
        BaseAnimation::Fields(f);
        f("_duration", &Noted::_duration);
    }

    void Init() override { log += GetNode().Name() + "0 "; }
    Task<> Play() override {
        // The name is copied before the pause, so nothing after it has to ask the node.
        const std::string name = GetNode().Name();
        log += name + "( ";
        co_await Pause(_duration);
        log += name + ") ";
    }

private:
    float _duration = 0.1F;
};

// Holds a GroupAnimation as a field, not as a component, so the markup nests it inside Show and
// the test calls Run on it.
class Show final : public Component {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        f("_group", &Show::_group);
    }
    GroupAnimation _group;
};

struct AnimationsTest : testing::Test {
    KitStage stage;
    AnimationsTest() {
        EnterClass<Noted>();
        EnterClass<Show>();
    }
    template <class T>
    std::string PlayAll(T& animation) {
        animation.GetNode().Start(animation.Play());
        // One second is more than the longest run here, which is 0.1 + 0.05 seconds in turn. A
        // longer animation would leave its end out of the returned log.
        stage.Wait(1);
        return Noted::TakeLog();
    }
};

TEST_F(AnimationsTest, RunInTurnOrTogetherWithoutThoseThatAreOff) {
    Node& view = stage.Make(R"(
        <node id="view">
          <SequentialAnimation _animations="#a #b #c"/> <ParallelAnimation _animations="#a #b #c #d"/>
          <Show> <_group _baseAnimations="#a #b #c #hidden"/> </Show>
          <node id="a"><Noted/></node> <node id="b" active="false"><Noted/></node> <node id="c"><Noted _duration="0.05"/></node>
          <node id="d"><Noted/></node>
          <node id="closed" active="false"><node id="hidden"><Noted/></node></node>
        </node>)");
    view.Find<SequentialAnimation>()->Init();
    // Init reaches b although its node is off; only Play passes it over.
    EXPECT_EQ(Noted::TakeLog(), "a0 b0 c0 ");
    EXPECT_EQ(PlayAll(*view.Find<SequentialAnimation>()), "a( a) c( c) ");
    // All begin in the order of the list. Then c ends first, after 0.05 seconds, while a and d
    // take the default 0.1.
    EXPECT_EQ(PlayAll(*view.Find<ParallelAnimation>()), "a( c( d( c) a) d) ");

    const GroupAnimation& group = view.Find<Show>()->_group;
    view.Start(group.Run());
    stage.Wait(1);
    EXPECT_EQ(Noted::TakeLog(), "a( a) c( c) ") << "hidden is on but cannot be seen";
    view.Start(group.Run());
    // The group is still busy with a, so c is gone before its turn comes and the run must go on
    // without it.
    view.FindNode("c")->Destroy();
    stage.Wait(1);
    EXPECT_EQ(Noted::TakeLog(), "a( a) ");
}

TEST_F(AnimationsTest, AFadeStartsWhereItsDirectionSays) {
    Node& view = stage.Make(R"(
        <node id="view">
          <ChangeAlphaCanvasGroupAnimation _startFinishAlpha="0.2 1" _duration="0.2" _controlInteractable="true"
                                           _soundType="SfxButtonIn"/>
          <ChangeAlphaCanvasGroupAnimation _startFinishAlpha="0.2 1" _duration="0.2" _controlInteractable="true"
                                           _controlBlocksRaycasts="true" _isReverse="true"/>
        </node>)");
    const auto fades = view.FindAll<BaseAnimation>();
    fades[0]->Init();
    // The markup has no CanvasGroup, so it is looked up only after Init, when the node has one.
    const auto& group = *view.Find<CanvasGroup>();
    EXPECT_EQ(group.Alpha(), 0.2F);
    EXPECT_FALSE(group.IsInteractable());
    EXPECT_TRUE(group.BlocksHits()) << "this one leaves it alone";
    view.Start(fades[0]->Play());
    EXPECT_TRUE(group.IsInteractable()) << "from the start of the fade on";
    stage.Wait(0.3);
    EXPECT_EQ(group.Alpha(), 1);
    EXPECT_EQ(stage.audio.sounds, std::vector{core::SoundType::SfxButtonIn});

    // The reversed fade runs from 1 down to 0.2, and it gives up blocking hits as soon as it
    // starts, not when it ends.
    fades[1]->Init();
    EXPECT_TRUE(group.BlocksHits());
    view.Start(fades[1]->Play());
    EXPECT_FALSE(group.BlocksHits());
    stage.Wait(0.3);
    EXPECT_EQ(group.Alpha(), 0.2F);
}

TEST_F(AnimationsTest, AFillEndsWithItsTween) {
    Node& view = stage.Make(R"(
        <node id="bar">
          <Image/> <ImageFillAnimation _fillMethod="Vertical" _startFinishFillAmount="0.1 0.9" _duration="1" _haptic="true"/>
        </node>)");
    auto& fill = *view.Find<BaseAnimation>();
    auto& image = *view.Find<Image>();
    fill.Init();
    EXPECT_EQ(image.FillAmount(), 0.1F);
    EXPECT_EQ(image.GetFillMethod(), FillMethod::Vertical);
    // Share runs the fill on the view and returns a completion that the test can poll.
    const Completion<> end = Share(view, fill.Play());
    LogCapture log;
    stage.Wait(0.5);
    EXPECT_FALSE(end.IsDone());
    // At an even pace the fill would be at 0.1 + 0.8 * 0.5 = 0.5 by now; 0.4 leaves some slack.
    EXPECT_GT(image.FillAmount(), 0.4F);
    EXPECT_EQ(log.Count(LogKind::Info), 5) << "a tick each 0.1 seconds";
    // The tween is killed from outside and stops where it is, short of 0.9. The task that waits
    // for it must still finish, or its caller would hang.
    KillTweens(&image);
    stage.Frame();
    EXPECT_TRUE(end.IsDone());
    EXPECT_LT(image.FillAmount(), 0.9F);
}

TEST_F(AnimationsTest, EndlessOnesBeginAnewWithTheirNode) {
    Node& view = stage.Make(R"(
        <node id="view">
          <node id="wheel"><RotationAutoAnimation _duration="1" _isRight="true"/></node>
          <node id="star"><ShineAnimation _minMaxFade="0.5 1" _duration="0.2"/></node>
        </node>)");
    Node& wheel = *view.FindNode("wheel");
    stage.Wait(2.25);
    // One turn a second to the right makes -810 degrees after 2.25 seconds, and the remainder
    // brings that to -90 however many full turns were counted.
    EXPECT_NEAR(std::remainder(wheel.LocalRotation(), 360), -90, 10);
    EXPECT_GT(view.FindNode("star")->Find<CanvasGroup>()->Alpha(), 0.5F);
    view.SetActive(false);
    const float rotation = wheel.LocalRotation();
    stage.Wait(0.1);
    EXPECT_EQ(wheel.LocalRotation(), rotation);
    view.SetActive(true);
    // The angle is back at 0 at once, without a frame in between.
    EXPECT_EQ(wheel.LocalRotation(), 0);
}

}  // namespace
}  // namespace ui
