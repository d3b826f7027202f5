/*
 * Measures what a view made from a template costs over its life: reading the file, creating the
 * nodes, arranging them, moving them and destroying them. WriteCard makes the XML, CardStage
 * stores it as a file and loads it, and the benchmarks create views from that one card. Where only
 * one half of a cycle is of interest, the other half runs with the timer paused.
 */
#include <benchmark/benchmark.h>

#include "TempFolder.h"
#include "engine/data/Files.h"
#include "engine/scene/EnterClass.h"
#include "engine/scene/Library.h"
#include "engine/ui/Layout.h"
#include "engine/ui/UiClasses.h"
#include "engine/ui/UiStage.h"

namespace engine {
namespace {

// A card with 200 nodes: rows of an icon and two texts, in a column that arranges them.
std::string WriteCard() {
    std::string text =
        "<template><node id='card' size='592 900'><Image sprite='round-24'/>"
        "<VerticalLayout spacing='4' controlsWidth='true' expandsWidth='true'/>";
    // Each row has four nodes: itself, an icon and two labels. Fifty rows make 200, and the card
    // is one more.
    for (int i = 0; i < 50; ++i) {
        const std::string id = std::to_string(i);
        text += "<node id='row" + id + "' size='500 40'><Image sprite='round-10' color='#E3F0EA'/>" +
                "<HorizontalLayout spacing='8' alignment='MiddleLeft'/><CanvasGroup/>" + "<node id='icon" +
                id + "' size='32 32'><Image sprite='icon-clock'/></node>" + "<node id='name" + id +
                "' size='300 40'><Label text='Row " + id + "' style='strong'/></node>" + "<node id='value" +
                id + "' size='100 40'><Label text='" + id + "' style='label'/></node></node>";
    }
    return text + "</node></template>";
}

struct CardStage : UiStage {
    const TempFolder folder;
    Library library{folder.Path()};
    Container container;
    Template card;

    // The order counts: the file has to exist before the library is asked for it. Asking for the
    // model here puts the first use of the template into the setup, outside the measured loops.
    CardStage() {
        EnterUiClasses();
        CreateFolder(folder / "views");
        WriteFile(folder / "views/Card.xml", WriteCard());
        card = library.GetTemplate("Card");
        card.Model();
    }
    // This body runs before the members are destroyed, so the nodes go while the template,
    // container and library still exist.
    ~CardStage() { world.Clear(); }
};

// The first use of a template: its file is read.
void ReadTemplate(benchmark::State& state) {
    const CardStage stage;
    // A new library in each iteration keeps nothing from the one before, so every pass is a first
    // use.
    for (auto _ : state) Library(stage.folder.Path()).GetTemplate("Card").Model();
}
BENCHMARK(ReadTemplate)->Unit(benchmark::kMicrosecond);

// Every further use of a template must take under 1 ms for 200 nodes.
void CreateView(benchmark::State& state) {
    CardStage stage;
    for (auto _ : state) {
        Node& view = stage.card.Create(stage.container, &stage.root);
        // The view is removed off the clock; otherwise views would pile up under the root and each
        // iteration would work on a larger stage.
        state.PauseTiming();
        view.Destroy();
        stage.Frame();
        state.ResumeTiming();
    }
}
BENCHMARK(CreateView)->Unit(benchmark::kMicrosecond);

void DestroyView(benchmark::State& state) {
    CardStage stage;
    for (auto _ : state) {
        state.PauseTiming();
        Node& view = stage.card.Create(stage.container, &stage.root);
        state.ResumeTiming();
        view.Destroy();
        // The frame is timed as well, so work that the destruction leaves to the next frame counts
        // too.
        stage.Frame();
    }
}
BENCHMARK(DestroyView)->Unit(benchmark::kMicrosecond);

// A view that was just made is arranged as a whole.
void ArrangeView(benchmark::State& state) {
    CardStage stage;
    Node& view = stage.card.Create(stage.container, &stage.root);
    stage.Frame();
    for (auto _ : state) Layout::Rebuild(view);
}
BENCHMARK(ArrangeView)->Unit(benchmark::kMicrosecond);

// All of a screen with 200 nodes moves.
void MoveView(benchmark::State& state) {
    CardStage stage;
    Node& view = stage.card.Create(stage.container, &stage.root);
    float x = 0;
    for (auto _ : state) {
        // The position differs in each pass, so no pass sets the value that is already there.
        view.SetAnchoredPosition({x += 1, 0});
        for (const DrawOrder::Step& step : stage.ui.GetDrawOrder().Steps()) {
            benchmark::DoNotOptimize(step.graphic->GetNode().WorldMatrix());
        }
    }
}
BENCHMARK(MoveView)->Unit(benchmark::kMicrosecond);

}  // namespace
}  // namespace engine
