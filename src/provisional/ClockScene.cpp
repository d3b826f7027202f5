/*
 * Builds a scene with a canvas and one centred label, and keeps the current time in that label
 * through a small component on the same node.
 */
#include "provisional/ClockScene.h"

#include <fmt/format.h>

#include "engine/base/DateTime.h"
#include "engine/scene/Node.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Label.h"

namespace provisional {

using namespace engine;

namespace {

class Clock final : public Component {
    void Update() override {
        const DateTime now = DateTime::Now();
        // The text is built anew only when the second has changed, for instance "07:05:09".
        if (now.Second() == _second) return;
        _second = now.Second();
        GetNode().Find<Label>()->SetText(
            fmt::format("{:02}:{:02}:{:02}", now.Hour(), now.Minute(), now.Second()));
    }
    // No real second equals -1, so the first update always sets the text.
    int _second = -1;
};

}  // namespace

void OpenClockScene() {
    Node& scene = Node::Create("clock_scene");
    scene.Add<Canvas>();
    Node& clock = Node::Create("clock", &scene);
    clock.SetSizeDelta({600, 80});
    auto& label = clock.Add<Label>();
    label.SetStyle("timer");
    label.SetFontSize(72);
    label.SetAlignment(HorizontalAlignment::Center);
    label.SetColor(Color{0.17f, 0.15f, 0.2f});
    // Clock looks for the label on its own node, so both belong on this one.
    clock.Add<Clock>();
}

}  // namespace provisional
