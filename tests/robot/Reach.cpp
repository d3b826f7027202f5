/*
 * Lets the game list its touchable elements as text and reads that text back in the robot's
 * process. `DescribeReach` writes the lines and `Reach::Of` reads them by position, so the two
 * must change together.
 */
#include "robot/Reach.h"

#include <fmt/format.h>
#include <map>

#include "app/Game.h"
#include "engine/app/Application.h"
#include "engine/base/Random.h"
#include "engine/base/Text.h"
#include "engine/ui/DrawOrder.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/PointerEvents.h"
#include "robot/Stage.h"

namespace robot {

using namespace engine;

namespace {

std::map<std::string, std::vector<Node*>> HandlersByName() {
    std::map<std::string, std::vector<Node*>> handlers;
    for (const DrawOrder::Step& step : Ui::Current().GetDrawOrder().Steps()) {
        if (!step.takesHits) continue;
        Node* node = HandlerAbove(&step.graphic->GetNode(), PointerEvent::PointerClick);
        // A click handler is preferred; one for the bare press is sought only if there is none.
        if (!node) node = HandlerAbove(&step.graphic->GetNode(), PointerEvent::PointerDown);
        if (node && node->Parent()) handlers[node->Parent()->Name() + "/" + node->Name()].push_back(node);
    }
    return handlers;
}

// Returns one line for each member of a `Reach`, and two for each target.
std::string DescribeReach(app::Game& game) {
    // Lives as long as the game's process: later calls pick other nodes, while a fresh process
    // begins the same sequence again.
    static Random lot(1);
    const Stage stage(game.Services().Resolve<Application>());
    const Rect canvas = stage.ScreenInWorld();
    std::string text = fmt::format("{:.0f}\n{:.0f}", canvas.width, canvas.height);
    for (auto& [name, nodes] : HandlersByName()) {
        lot.Shuffle(nodes);
        // At most three nodes of a name are tried, so a name is left out if none of these can be
        // reached.
        nodes.resize(std::min<std::size_t>(nodes.size(), 3));
        std::string reason;
        const auto reachable = std::ranges::find_if(
            nodes, [&](Node* node) { return stage.FindReachablePixel(*node, reason).has_value(); });
        if (reachable == nodes.end()) continue;
        // Takes the center of the visible part: on a canvas 640 wide, an element from 600 to 700
        // is touched at 620.
        const Vector2 place =
            Intersection(stage.PlaceOf(**reachable), {0, 0, canvas.width, canvas.height}).Center();
        text += fmt::format("\n{}\n{:.0f},{:.0f}", name, place.x, place.y);
    }
    return text;
}

}  // namespace

Reach Reach::Of(Robot& robot) {
    const std::vector<std::string> lines = Split(robot.Ask(DescribeReach), "\n");
    Reach reach{std::stoi(lines.at(0)), std::stoi(lines.at(1))};
    for (std::size_t i = 2; i + 1 < lines.size(); i += 2) reach.targets.push_back({lines[i], lines[i + 1]});
    return reach;
}

}  // namespace robot
