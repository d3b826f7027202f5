#include "Allocations.h"
#include "engine/render/Painter.h"
#include "engine/render/Window.h"
#include "game/panel/PanelStage.h"

namespace game {
namespace {

using engine::TouchEvent;

// A level in play with board and keys.
struct PlayedPanel : PanelStage {
    explicit PlayedPanel(const std::string& level) : PanelStage(level) {
        Reveal();
        Draw();
        painter.End();
    }
    void Draw() { ui.GetDrawOrder().Draw(painter.Begin(engine::Color())); }

    engine::Window window{{.isHidden = true}, screen};
    engine::Painter painter{window};
};

// Nobody touches the keys: nothing allocated.
void KeysAtRest(benchmark::State& state) {
    PlayedPanel stage("sixteen");
    MeasureFrame(state, [&] { stage.Frame(); });
}
BENCHMARK(KeysAtRest)->Unit(benchmark::kMicrosecond);

// The frames of a tap: the key goes down and up, and its note comes or goes. Under 1 ms together.
void KeyTapped(benchmark::State& state, const std::string& level) {
    PlayedPanel stage(level);
    stage.playing.state.IsNote.SetValue(true);
    stage.playing.state.Select(&model::FindOpenCell(stage.playing.Grid()), false, true);
    const engine::Vector2 place = stage.PlaceOf(5);
    MeasureFrame(state, [&] {
        stage.Touch(TouchEvent::Kind::Down, place);
        stage.Draw();
        stage.Touch(TouchEvent::Kind::Up, place);
        stage.Draw();
        stage.Frame();
        stage.Draw();
    });
}
BENCHMARK_CAPTURE(KeyTapped, nine, "nine")->Unit(benchmark::kMicrosecond);
BENCHMARK_CAPTURE(KeyTapped, sixteen, "sixteen")->Unit(benchmark::kMicrosecond);

}  // namespace
}  // namespace game
