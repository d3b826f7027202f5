/*
 * Checks visual effects by their numbers: particle counts, sizes, band positions, corner scale
 * and, for masks, the drawn pixels. Each test makes its own stage and nodes, changes a size or
 * setting, and lets frames pass where the effect needs them to catch up. Expected values follow
 * from the sizes in the markup, so a change there means working them out again.
 */
#include <gtest/gtest.h>

#include "engine/async/Combine.h"
#include "engine/particles/ParticleSystem.h"
#include "engine/render/DrawingBoard.h"
#include "engine/ui/Image.h"
#include "engine/ui/PointerEvents.h"
#include "ui/kit/KitStage.h"
#include "ui/kit/effects/ConstantCornerRadius.h"
#include "ui/kit/effects/FlyToPointAnimation.h"
#include "ui/kit/effects/Highlight.h"
#include "ui/kit/effects/InvertableMask.h"
#include "ui/kit/effects/ParticleSystemEmitterAdapter.h"

namespace ui {
namespace {

using namespace engine;

TEST(Effects, ParticlesAreCountedByTheAreaToFill) {
    KitStage stage;
    Node& view = stage.Make(R"(
        <node id="snow" size="1000 500">
          <ParticleSystem startSize="5 15" emissionRate="3"/>
          <ParticleSystemEmitterAdapter _particleSystem="#snow" _particleDensity="0.5"/>
          <node id="steady"><ParticleSystemEmitterAdapter _particleSystem="#snow" _emitBursts="false"/></node>
        </node>)");
    auto& particles = *view.Find<ParticleSystem>();
    auto& adapter = *view.Find<ParticleSystemEmitterAdapter>();
    // The mean size is 10, so a particle covers 100 of the 500000 units: 500000 * 0.5 / 100 =
    // 2500.
    EXPECT_EQ(adapter.CalculateParticleCount(view.WorldCorners()), 2500);
    adapter.Adapt(1e6F);
    // A burst is capped at 32767, and the steady rate is set to 0 so that particles do not come
    // twice.
    EXPECT_EQ(particles.burst.count, 32767);
    EXPECT_EQ(particles.emissionRate, 0);
    // Both adapters drive the same system. Without bursts the whole number goes into the rate, and
    // the cap does not apply.
    view.Child(0).Find<ParticleSystemEmitterAdapter>()->Adapt(1e6F);
    EXPECT_EQ(particles.emissionRate, 1e6F);
    // Particles without a size would mean a division by zero; the count is 0 instead.
    particles.startSize = {};
    EXPECT_EQ(adapter.CalculateParticleCount(view.WorldCorners()), 0);
}

TEST(Effects, ConfettiSpreadsOverItsRectangleAtAnyScale) {
    KitStage stage;
    Node& view = stage.Make(R"(
        <node id="confetti" size="1000 500" scale="2 2">
          <ParticleSystem startSize="10"/>
          <ParticleSystemEmitterAdapter _particleSystem="#confetti" _particleDensity="0.5"/>
          <ConfettiParticle _content="#confetti" _particleSystem="#confetti" _emitterAdapter="#confetti"/>
        </node>)");
    const auto& particles = *view.Find<ParticleSystem>();
    // The scale of 2 makes the rectangle four times as large in the world, yet the count is that
    // of the unscaled size.
    EXPECT_EQ(particles.burst.count, 2500);
    view.SetSize({200, 100});
    stage.Wait(0.1);
    // Half the new width of 200. The count follows as 200 * 100 * 0.5 / 100 = 100.
    EXPECT_EQ(particles.radius, 100);
    EXPECT_EQ(particles.burst.count, 100);
}

TEST(Effects, AnAdaptiveElementTakesMoreOfASmallerParent) {
    KitStage stage;
    Node& room = stage.Make(
        R"(<node id="room" size="640 640"><node id="card" anchors="0 0 1 1"><AdaptiveUIElement/></node></node>)");
    // Wide parents give the same 500, a parent of 300 gives 85 percent, and one of 100 is filled
    // completely.
    for (const auto& [parent, width] :
         {std::pair{2000.0F, 500}, {1000.0F, 500}, {300.0F, 255}, {100.0F, 100}}) {
        room.SetSize({parent, 640});
        stage.Wait(0.02);
        EXPECT_NEAR(room.Child(0).Size().x, width, 0.01) << parent;
    }
}

TEST(Effects, ABandOfLightSweepsFromEndToEnd) {
    KitStage stage;
    Node& view = stage.Make(R"(
        <node id="card" size="100 50"><Image/><Highlight _angle="0" _speed="100" _cycleDelay="0.5"/></node>)");
    auto& highlight = *view.Find<Highlight>();
    // The markup has no such child; the component makes the band itself.
    const Node& band = *view.FindNode("Highlight");
    EXPECT_EQ(band.Size(), (Vector2{10, 50}));
    // The sweep starts at half the card's diagonal, the root of 50 * 50 + 25 * 25, or 55.9. It
    // ends one band width further out on the other side, at 65.9.
    EXPECT_NEAR(band.LocalPosition().x, -55.9F, 0.1F);
    float farthest = 0;
    // The way of 121.8 takes about 1.2 seconds at a speed of 100. The loop must run past that but
    // stop within the delay of 0.5 that follows.
    for (int i = 0; i < 70; ++i) {
        stage.Frame();
        farthest = std::max(farthest, band.LocalPosition().x);
    }
    EXPECT_NEAR(farthest, 65.9F, 0.1F);
    EXPECT_EQ(band.LocalPosition().x, farthest) << "it rests beyond the end";
    stage.Wait(0.6);
    EXPECT_LT(band.LocalPosition().x, 0);

    highlight.SetAngle(90);
    stage.Frame();
    // Turned by 90 degrees, the band spans the card's width of 100 and moves up or down, so x
    // stays 0.
    EXPECT_NEAR(band.Size().y, 100, 0.01F);
    EXPECT_NEAR(band.LocalPosition().x, 0, 0.01F);
    view.SetActive(false);
    EXPECT_FALSE(band.IsActiveInHierarchy());
}

TEST(Effects, AGroupIsOneSurfaceForTheLight) {
    KitStage stage;
    Node& view = stage.Make(R"(
        <node id="row">
          <HighlightGroup _highlights="#left #right" _angle="0" _speed="200" _width="20"/>
          <node id="left" pos="-60 0" size="100 50"><Image/><Highlight/></node>
          <node id="right" pos="60 0" size="100 50"><Image/><Highlight/></node>
        </node>)");
    const Node& first = *view.FindNode("left/Highlight");
    const Node& second = *view.FindNode("right/Highlight");
    stage.Wait(0.6);
    EXPECT_EQ(first.Size().x, 20);
    // Each card has its own band, but both stand at the same place in the world, so together they
    // look like one.
    EXPECT_NEAR(first.Position().x, second.Position().x, 0.01F);
    EXPECT_GT(first.Position().x, -40);
    stage.Wait(1);
    const float atRest = first.Position().x;
    // The right card ends at 60 + 50 = 110, and the shared band comes to rest beyond it.
    EXPECT_GT(atRest, 110);
    stage.Wait(0.4);
    EXPECT_EQ(first.Position().x, atRest) << "members do not sweep by themselves";
    view.Find<HighlightGroup>()->SetEnabled(false);
    EXPECT_FALSE(first.IsActiveInHierarchy());
}

TEST(Effects, ParticlesFlyToTheirPointOneAfterTheOther) {
    KitStage stage;
    // The lifetime of 100 is far longer than the flight, so particles vanish because the effect
    // removes them and not because of their age.
    Node& view = stage.Make(R"(
        <node id="reward" pos="-100 0">
          <ParticleSystem lifetime="100" startSize="20"/> <FlyToPointAnimation _particle="#reward" _count="3"/>
        </node>)");
    auto& effect = *view.Find<FlyToPointAnimation>();
    const auto& system = *view.Find<ParticleSystem>();
    const Vector2 target{200, 300};
    // Ring, pause and flight take 0.2, 0.05 and 0.75 of two seconds; each starts 0.05 seconds after the last.
    const Completion<> end = Share(view, effect.Play(target, 50, 2, 0));
    // The first particle finished its ring at 0.4 seconds and pauses until 0.5, so none has left
    // for the target yet.
    stage.Wait(0.44);
    for (const Particle& particle : system.Particles()) {
        EXPECT_NEAR((Vector2(particle.position) - view.Position()).Length(), 50, 0.1F);
    }
    stage.Wait(1.4);
    // At 1.84 seconds none has arrived. An assertion that stops the test is needed, since the
    // lines below use indices 0 and 2.
    ASSERT_EQ(system.Particles().size(), 3u);
    EXPECT_LT((Vector2(system.Particles()[0].position) - target).Length(),
              (Vector2(system.Particles()[2].position) - target).Length());
    EXPECT_NEAR(system.Particles()[0].startSize, 20 * (1 - 0.5 * 0.7), 0.7) << "it shrinks as it gets on";
    // Now at 2.04 seconds: the first arrived at 2.0, while the last needs until 2.1.
    stage.Wait(0.2);
    EXPECT_LT(system.Particles().size(), 3u);
    stage.Wait(0.2);
    EXPECT_TRUE(end.IsDone());
    EXPECT_TRUE(system.Particles().empty());

    const Completion<> first = Share(view, effect.Play(target, 0, 1, 0.5));
    stage.Wait(0.1);
    const Completion<> second = Share(view, effect.Play(target, 0, 1, 0));
    stage.Frame();
    EXPECT_TRUE(first.IsDone()) << "the next play takes over";
    EXPECT_FALSE(second.IsDone());
    // Hiding the node ends the play early, and whoever waits for it sees a normal end, not a
    // failure.
    view.SetActive(false);
    stage.Frame();
    EXPECT_TRUE(second.IsDone());
    EXPECT_FALSE(second.HasFailed());
}

TEST(Effects, CornersKeepTheirRadius) {
    KitStage stage;
    Node& view = stage.Make(R"(
        <node id="panel" size="100 100">
          <Image sprite="round-24" type="Sliced"/> <ConstantCornerRadius _targetRadius="20" _spriteRadius="24"/>
        </node>)");
    const auto& image = *view.Find<Image>();
    EXPECT_FLOAT_EQ(image.PixelsPerUnitMultiplier(), 24.0F / 20);
    view.SetSize({30, 100});
    // The radius cannot be more than half the shorter side, so a width of 30 brings it from 20
    // down to 15.
    EXPECT_FLOAT_EQ(image.PixelsPerUnitMultiplier(), 24.0F / 15);
    // A radius of 0 would divide by zero, so the multiplier stays as it was.
    view.Find<ConstantCornerRadius>()->SetTargetRadius(0);
    EXPECT_FLOAT_EQ(image.PixelsPerUnitMultiplier(), 24.0F / 15);
}

TEST(Effects, AnInvertedMaskCutsAHole) {
    KitStage stage;
    Window window{{.width = 640, .height = 1136, .isHidden = true}, stage.screen};
    Painter painter{window};
    // Draws a fresh frame, repeating the drawing for as long as the painter asks for another
    // round, and reads the pixel x units beside the middle of the window.
    const auto colorAt = [&](int x) {
        stage.Frame();
        do stage.ui.GetDrawOrder().Draw(painter.Begin(Color()));
        while (painter.End());
        return ColorAt(window.Capture(), 320 + x, 568);
    };
    // The ground is wider than both masks: the hole cuts it within 50 of the middle and the window
    // cuts it beyond 200. The later mask is only 20 high and its green square reaches just 10 to
    // each side.
    Node& view = stage.Make(R"(
        <node id="view">
          <node id="window" size="400 100">
            <Image color="#FF0000"/> <Mask/>
            <node id="hole" size="100 100">
              <Image/> <InvertableMask _inverted="true" showsGraphic="false"/>
              <node id="ground" size="600 100"><Image color="#0000FF"/></node>
            </node>
          </node>
          <node id="later" size="300 20">
            <Image/> <Mask showsGraphic="false"/> <node id="inside" size="20 20"><Image color="#00FF00"/></node>
          </node>
        </node>)");
    EXPECT_EQ(colorAt(30), "FF0000") << "through the hole";
    EXPECT_EQ(colorAt(100), "0000FF");
    EXPECT_EQ(colorAt(250), "FFFFFF") << "the outer mask holds, too";
    EXPECT_EQ(colorAt(0), "00FF00") << "later masks are as usual";
    const auto names = [](const std::vector<Node*>& nodes) {
        std::string text;
        for (const Node* node : nodes) text += node->Name() + " ";
        return text;
    };
    // Hits follow the pixels: 30 beside the middle the ground is cut away, and 100 beside it lies
    // in front. The height is 48 off the middle, clear of the later nodes.
    EXPECT_EQ(names(NodesAt({350, 520})), "window ");
    EXPECT_EQ(names(NodesAt({420, 520})), "ground window ");

    auto& mask = *view.FindNode("hole")->Find<InvertableMask>();
    // The same two points swap their colours, since the ground now shows only inside the hole.
    mask.SetInverted(false);
    EXPECT_EQ(colorAt(30), "0000FF");
    EXPECT_EQ(colorAt(100), "FF0000");
    EXPECT_FALSE(view.FindNode("ground")->Find<InvertedMaskFixer>());
}

}  // namespace
}  // namespace ui
