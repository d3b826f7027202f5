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

// What a player sees of the scene. Places are in units of the canvas, x from its left and y from its upper
// edge.
class Stage {
public:
    explicit Stage(engine::Application& application) : _application(application) {}

    // Finds the topmost element that can be seen and has this name, "parent/name", or else this text,
    // "parent/text". "name#2" is the second one, counted in tree order.
    engine::Node* Find(std::string_view name) const;

    // Returns the texts of the element and of everything inside it, in reading order.
    std::string TextOf(const engine::Node& node) const;
    // Lists the names, texts and places of everything visible below `root`, or on the whole screen if it is
    // null.
    std::string Describe(const engine::Node* root) const;
    // Returns all visible texts from top to bottom.
    std::string Texts() const;

    engine::Rect ScreenInWorld() const;
    engine::Rect PlaceOf(const engine::Node& node) const;
    engine::Vector2 ToPixel(engine::Vector2 place) const;
    // Returns a pixel at which a finger can reach the element. If the element is covered or off the screen,
    // it returns nothing and sets `reason`.
    std::optional<engine::Vector2> FindReachablePixel(engine::Node& node, std::string& reason) const;

private:
    engine::Vector2 CanvasSize() const;

    engine::Application& _application;
};

}  // namespace robot
