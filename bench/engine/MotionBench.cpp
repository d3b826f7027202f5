/*
 * Measures frames in which things move: a list of 1,000 rows, at rest and gliding, and particles
 * together with a line. Each benchmark builds its stage once and hands one frame to MeasureFrame.
 * Such a frame changes something, runs the stage and then asks every graphic in the draw order for
 * its mesh.
 */
#include "Allocations.h"
#include "engine/particles/LineRenderer.h"
#include "engine/particles/ParticleSystem.h"
#include "engine/ui/Label.h"
#include "engine/ui/UiStage.h"
#include "engine/ui/controls/ListView.h"

namespace engine {
namespace {

struct Rows final : ListView {
    Owned<ViewsHolder> CreateViewsHolder(int) override {
        // The height of 80 has to agree with AssumedSize, which answers for rows that may not have
        // been made.
        Node& row = UiStage::MakeBox("row", *Content(), {}, {600, 80});
        UiStage::MakeNode("label", row, {}, {560, 60}).Add<Label>();
        return MakeHolder<ViewsHolder>(row);
    }
    void UpdateViewsHolder(ViewsHolder& holder) override {
        holder.Root().FindDown<Label>()->SetText("Row " + std::to_string(holder.ItemIndex()));
    }
    float AssumedSize(int) const override { return 80; }
};

struct ListStage : UiStage {
    // The view must stand before the rows, which are added to it during construction.
    Node& view = MakeBox("view", root, {}, {600, 1000});
    Rows& rows = view.Add<Rows>();

    ListStage() {
        rows.SetContent(&MakeNode("content", view, {}, {600, 0}));
        rows.Init();
        rows.ItemsReset(1000);
    }
    void Scroll(float distance) {
        Node& content = *rows.Content();
        content.SetAnchoredPosition(content.AnchoredPosition() + Vector2{0, distance});
        Frame();
        // The meshes are not used, but asking for them makes their building part of the measured
        // frame.
        for (const DrawOrder::Step& step : ui.GetDrawOrder().Steps()) step.graphic->GetMesh();
    }
};

// A frame of a long list that stands still: nothing allocated.
void ListAtRest(benchmark::State& state) {
    ListStage stage;
    MeasureFrame(state, [&] { stage.Scroll(0); });
}
BENCHMARK(ListAtRest)->Unit(benchmark::kMicrosecond);

// A frame in which a list glides by 20 units, so every fourth one brings a new row.
void ListInMotion(benchmark::State& state) {
    ListStage stage;
    float way = 20;
    MeasureFrame(state, [&] {
        const float position = stage.rows.NormalizedPosition(Axis::Vertical);
        // The direction turns only near the ends and holds in between. At 0.05 the way becomes -20
        // and stays so until the position exceeds 0.9, so the list never runs against an end for
        // long, however many iterations there are.
        if (position < 0.1F || position > 0.9F) way = position < 0.5F ? -20 : 20;
        stage.Scroll(way);
    });
}
BENCHMARK(ListInMotion)->Unit(benchmark::kMicrosecond);

// 500 particles fly, and a line of 60 points moves: nothing allocated.
void Effects(benchmark::State& state) {
    UiStage stage;
    auto& effect = UiStage::MakeNode("effect", stage.root, {}, {}).Add<ParticleSystem>();
    // Endless particles keep the load the same in every iteration, however long the benchmark
    // runs.
    effect.lifetime = {Particle::Endless, Particle::Endless};
    effect.startSpeed = {1, 2};
    effect.burst.count = 500;
    effect.Play();
    auto& line = UiStage::MakeNode("line", stage.root, {}, {}).Add<LineRenderer>();
    // The points get their memory here, once, and each frame only overwrites them.
    std::vector<Vector3> points(60);
    float time = 0;
    MeasureFrame(state, [&] {
        time += 0.1F;
        for (std::size_t i = 0; i < points.size(); ++i) {
            // The points stand 5 apart, from 0 to 295, and swing between -50 and 50.
            points[i] = {static_cast<float>(i) * 5, std::sin(time + static_cast<float>(i)) * 50};
        }
        line.SetPoints(points);
        stage.Frame();
        for (const DrawOrder::Step& step : stage.ui.GetDrawOrder().Steps()) step.graphic->GetMesh();
    });
}
BENCHMARK(Effects)->Unit(benchmark::kMicrosecond);

}  // namespace
}  // namespace engine
