#pragma once

#include <string_view>

#include "engine/async/FrameLoop.h"
#include "engine/scene/Library.h"

namespace engine {

// Opens scenes: views without a parent, in `views/scenes/`, whose installers fill a scope below the
// project's. One is open at a time.
class Scenes final {
public:
    Scenes(Library& library, Container& project) : _library(library), _project(project) {}

    // Reads the scene's files in advance. Nothing of the scene exists before it is opened.
    void Prepare(std::string_view name);
    // Makes and starts the scene. Then everything that was there before ends with its scope, but for nodes
    // that survive scenes.
    void Open(std::string_view name);
    // Returns the seconds of game time since the last scene was opened.
    double SecondsOpen() const { return FrameLoop::Current().Now(Clock::Game) - _openedAt; }

private:
    Template Find(std::string_view name);

    Library& _library;
    Container& _project;
    double _openedAt = 0;
};

}  // namespace engine
