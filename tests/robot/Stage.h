#pragma once

#include <optional>
#include <string>
#include <string_view>

#include "engine/base/Geometry.h"

namespace engine {
class Application;
class Node;
}  // namespace engine

namespace robot {

// What a player sees of the scene. Places are those of the mock screens: units of the canvas, x from its left
// and y from its upper edge.
class Stage {
public:
    explicit Stage(engine::Application& application) : _application(application) {}

    // The topmost element that can be seen and has this name, "parent/name", or else this text,
    // "parent/text". "name#2" is the second one, counted in tree order.
    engine::Node* Find(std::string_view name) const;

    // Text of the element and of all in it, in reading order.
    std::string TextOf(const engine::Node& node) const;
    // All that can be seen below the node, or everywhere: names, texts and places.
    std::string Describe(const engine::Node* root) const;
    // All visible texts from top to bottom.
    std::string Texts() const;

    engine::Rect ScreenInWorld() const;
    engine::Rect PlaceOf(const engine::Node& node) const;
    engine::Vector2 ToPixel(engine::Vector2 place) const;
    // Where a finger can reach the element; none, with the reason, when it is covered or outside.
    std::optional<engine::Vector2> FindReachablePixel(engine::Node& node, std::string& reason) const;

private:
    engine::Vector2 CanvasSize() const;

    engine::Application& _application;
};

}  // namespace robot
