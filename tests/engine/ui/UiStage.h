/*
 * Provides a small working UI for tests: a frame loop, a screen, input and a world with one
 * canvas. Tests build nodes under `root`, feed touches, and look at the nodes or at the drawing
 * order afterwards. Nothing moves until Frame runs the loop by 0.02 s, which Touch does by itself.
 */
#pragma once

#include "engine/app/Input.h"
#include "engine/async/FrameLoop.h"
#include "engine/render/Screen.h"
#include "engine/scene/World.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/DrawOrder.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/Ui.h"

namespace engine {

class Box final : public Graphic {
public:
    // Counts how often the mesh was built, so a test can tell whether a change caused a rebuild.
    int builds = 0;

private:
    void BuildMesh(Mesh& mesh) override {
        ++builds;
        mesh.AddQuad(GetNode().LocalRect(), GetColor());
    }
};

// A screen of 640 x 1136 units and pixels with one canvas, as long as one test runs.
struct UiStage {
    // The order of these members matters: input needs the loop, the UI needs screen and input, and
    // `root` is made last. Destruction runs backwards, so the world goes before the UI and the
    // input.
    FrameLoop loop;
    Screen screen;
    Input input{loop};
    Ui ui{screen, input};
    World world;
    Node& root = MakeCanvas("root");

    static Node& MakeCanvas(std::string name, Node* parent = nullptr, int order = 0) {
        Node& node = Node::Create(std::move(name), parent);
        node.Add<Canvas>().SetSortingOrder(order);
        node.Add<Raycaster>();
        return node;
    }
    static Node& MakeNode(std::string name, Node& parent, Vector2 position, Vector2 size) {
        Node& node = Node::Create(std::move(name), &parent);
        node.SetSizeDelta(size);
        node.SetAnchoredPosition(position);
        return node;
    }
    static Node& MakeBox(std::string name, Node& parent, Vector2 position = {}, Vector2 size = {100, 100}) {
        Node& node = MakeNode(std::move(name), parent, position, size);
        node.Add<Box>();
        return node;
    }

    void Frame() { loop.RunFrame(0.02); }
    // The point is counted from the middle of the screen.
    void Touch(TouchEvent::Kind kind, Vector2 point, int finger = 0) {
        // Half the screen is {320, 568}, so the point {0, 300} is sent as {320, 868}.
        input.Add({.kind = kind, .finger = finger, .position = point + screen.Size() / 2});
        Frame();
    }
    std::string Drawn() {
        std::string names;
        for (const DrawOrder::Step& step : ui.GetDrawOrder().Steps()) {
            names += (names.empty() ? "" : " ") + step.graphic->GetNode().Name();
        }
        return names;
    }
};

}  // namespace engine
