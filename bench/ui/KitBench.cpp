#include "Allocations.h"
#include "core/ProjectStage.h"
#include "engine/particles/ParticleSystem.h"
#include "engine/scene/Library.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/DrawOrder.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/Ui.h"
#include "tools/gallery/GalleryScene.h"
#include "ui/kit/buttons/BaseButton.h"
#include "ui/kit/effects/FlyToPointAnimation.h"
#include "ui/themes/IThemesManager.h"

namespace ui {
namespace {

using namespace engine;

// A page of the gallery inside the services of the whole game. Frames are made but not drawn.
struct GalleryPage : core::ProjectStage {
    Node& canvas = Node::Create("canvas");
    Node* page = nullptr;

    explicit GalleryPage(std::string_view view) {
        EnterGalleryClasses();
        canvas.Add<Canvas>();
        page = &Get<Library>().GetTemplate(view).Create(services, &canvas);
        Wait(0.5);
    }
    void Frame() {
        application.RunFrame(0.016);
        for (const DrawOrder::Step& step : Ui::Current().GetDrawOrder().Steps()) step.graphic->GetMesh();
    }
};

// Light sweeps over buttons, rays turn, a star shines: nothing allocated.
void EndlessEffects(benchmark::State& state) {
    GalleryPage stage("gallery/Shapes");
    MeasureFrame(state, [&] { stage.Frame(); });
}
BENCHMARK(EndlessEffects)->Unit(benchmark::kMicrosecond);

// Stars fly to their counter, again and again.
void FlyingReward(benchmark::State& state) {
    GalleryPage stage("gallery/Shapes");
    auto& stars = *stage.page->FindDown<FlyToPointAnimation>();
    const auto& system = *stars.GetNode().Find<ParticleSystem>();
    MeasureFrame(state, [&] {
        if (system.Particles().empty()) stars.Start(stars.Play({200, 300}, 70, 1.6F, 0));
        stage.Frame();
    });
}
BENCHMARK(FlyingReward)->Unit(benchmark::kMicrosecond);

// The list of ranks moves by 20 units a frame, to and fro.
void ScrollingRanks(benchmark::State& state) {
    GalleryPage stage("collections/ranks/RankInfoDialog");
    Node& content = *stage.page->FindNode("ranks_content");
    float way = 20;
    MeasureFrame(state, [&] {
        const float y = content.AnchoredPosition().y;
        if (y <= 0 || y >= 180) way = y <= 0 ? 20 : -20;
        content.SetAnchoredPosition({0, y + way});
        stage.Frame();
    });
}
BENCHMARK(ScrollingRanks)->Unit(benchmark::kMicrosecond);

// A button goes down and up.
void PressedButton(benchmark::State& state) {
    GalleryPage stage("gallery/Parts");
    auto& button = *stage.page->FindNode("rest")->Find<BaseButton>();
    int frame = 0;
    MeasureFrame(state, [&] {
        if (frame++ % 20 == 0) button.AnimatePressed(frame % 40 == 1, 0.14);
        stage.Frame();
    });
}
BENCHMARK(PressedButton)->Unit(benchmark::kMicrosecond);

// A game screen with all its notes changes its theme. Less than a frame.
void ChangeOfTheme(benchmark::State& state) {
    GalleryPage stage("gallery/Game");
    auto& themes = stage.Get<IThemesManager>();
    bool isDark = false;
    for (auto _ : state) {
        themes.ChangeTheme((isDark = !isDark) ? "dark" : "light");
        stage.Frame();
    }
}
BENCHMARK(ChangeOfTheme)->Unit(benchmark::kMicrosecond);

}  // namespace
}  // namespace ui
