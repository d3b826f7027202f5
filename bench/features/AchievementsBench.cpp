/*
 * Times the two costly uses of the achievements: saving them all, and scrolling their list. Both
 * benchmarks earn every kind first, outside the timed loop, so the store and the list are full.
 * The scrolling one builds the screen from its template on a bare canvas and drives it by hand.
 */
#include "Allocations.h"
#include "core/ProjectStage.h"
#include "engine/scene/Library.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/DrawOrder.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/Ui.h"
#include "features/collections/achievements/AchievementSteps.h"
#include "features/collections/achievements/screens/AchievementsScreenView.h"

namespace achievements {
namespace {

// A win writes all achievements once: under 1 ms.
void SavingAchievements(benchmark::State& state) {
    core::ProjectStage stage;
    EarnAllKinds(stage.services);
    auto& manager = stage.Get<IAchievementsManager>();
    for (auto _ : state) manager.Save();
}
BENCHMARK(SavingAchievements)->Unit(benchmark::kMicrosecond);

// The list of all achievements moves by 20 units a frame, to and fro, while its icons shine: under 1 ms.
void ScrollingAchievements(benchmark::State& state) {
    core::ProjectStage stage;
    EarnAllKinds(stage.services);
    engine::Node& canvas = engine::Node::Create("canvas");
    canvas.Add<engine::Canvas>();
    engine::Node& screen = stage.Get<engine::Library>()
                               .GetTemplate("collections/achievements/AchievementsScreen")
                               .Create(stage.services, &canvas);
    screen.Find<AchievementsScreenView>()->SetActive(true);
    screen.Find<AchievementsScreenView>()->OnWillShow();
    engine::Node& content = *screen.FindNode("items");
    stage.Wait(0.5);
    // Without rows the loop would time an empty list and look fast, so the benchmark reports an
    // error instead.
    if (content.ChildCount() == 0) return state.SkipWithError("the list shows no rows");
    float way = 20;
    for (auto _ : state) {
        const float y = content.AnchoredPosition().y;
        // Turns only at the ends and otherwise keeps its direction: 0, 20 and so on to 3000, then
        // 2980.
        if (y <= 0 || y >= 3000) way = y <= 0 ? 20 : -20;
        content.SetAnchoredPosition({0, y + way});
        stage.application.RunFrame(0.016);
        // No painter runs here, so the meshes are requested by hand to include their cost in the
        // frame.
        for (const auto& step : engine::Ui::Current().GetDrawOrder().Steps()) step.graphic->GetMesh();
    }
}
BENCHMARK(ScrollingAchievements)->Unit(benchmark::kMicrosecond);

}  // namespace
}  // namespace achievements
