/*
 * Places particle systems and a line on a UiStage and checks the meshes they build. Particles and
 * points are given in world coordinates, while the vertices are relative to the node, so the
 * expected numbers subtract the node's position.
 */
#include <gtest/gtest.h>

#include "engine/particles/LineRenderer.h"
#include "engine/particles/ParticleSystem.h"
#include "engine/ui/UiStage.h"

namespace engine {
namespace {

TEST(ParticleSystem, PlaysWithTheEffectsBelowAndFliesInTheWorld) {
    UiStage stage;
    Node& node = UiStage::MakeNode("effect", stage.root, {100, 50}, {});
    auto& effect = node.Add<ParticleSystem>();
    auto& inner = UiStage::MakeNode("inner", node, {}, {}).Add<ParticleSystem>();
    for (ParticleSystem* each : {&effect, &inner}) {
        each->burst = {.count = 5};
        each->lifetime = {0.5F, 0.5F};
    }
    EXPECT_TRUE(effect.IsStopped());
    effect.Play();
    stage.Frame();
    ASSERT_EQ(effect.Particles().size(), 5U);
    EXPECT_EQ(inner.Particles().size(), 5U);
    // Four corners for each of the 5 particles.
    EXPECT_EQ(effect.GetMesh().vertices.size(), 20U);
    EXPECT_EQ(effect.GetMesh().vertices[0].position, (Vector2{-5, -5}));
    node.SetAnchoredPosition({130, 50});
    stage.Frame();
    EXPECT_EQ(effect.Particles()[0].position, Vector3(100, 50));
    // The node moved 30 to the right but the particle stayed at x = 100, so its corner is at 100 -
    // 130 - 5 = -35.
    EXPECT_EQ(effect.GetMesh().vertices[0].position, (Vector2{-35, -5}));

    for (int i = 0; i < 30; ++i) stage.Frame();
    EXPECT_TRUE(effect.IsStopped());
    EXPECT_TRUE(effect.GetMesh().vertices.empty());
    inner.Emit(1);
    // A single particle in the effect below keeps the upper one from counting as stopped, and
    // StopAndClear reaches it too.
    EXPECT_FALSE(effect.IsStopped());
    effect.StopAndClear();
    EXPECT_TRUE(effect.IsStopped());
    EXPECT_TRUE(stage.ui.GetDrawOrder().NodesAt(stage.screen.Size() / 2).empty());
}

TEST(LineRenderer, KeepsItsWidthAroundCornersAndForgivesPointsThatMeet) {
    UiStage stage;
    auto& line = UiStage::MakeNode("line", stage.root, {10, 0}, {}).Add<LineRenderer>();
    line.SetWidth(10);
    // The doubled first point makes a piece without length and so without direction, which must
    // not spoil the outline.
    line.SetPoints(std::vector<Vector3>{{10, 0}, {10, 0}, {110, 0}, {110, 100}});
    stage.ui.GetDrawOrder().Steps();
    float left = 0, right = 0, low = 0;
    for (const Vertex& vertex : line.GetMesh().vertices) {
        // Fully transparent vertices do not belong to the visible width.
        if (vertex.color.a == 0) continue;
        left = std::min(left, vertex.position.x);
        right = std::max(right, vertex.position.x);
        low = std::min(low, vertex.position.y);
    }
    EXPECT_NEAR(left, 0, 0.01);
    // The outer edge of the upright piece: 110 - 10 for the node + 5 for half the width.
    EXPECT_NEAR(right, 105, 1);
    EXPECT_NEAR(low, -5, 1);
    line.SetPoints({});
    EXPECT_TRUE(line.GetMesh().vertices.empty());
}

}  // namespace
}  // namespace engine
