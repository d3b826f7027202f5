#pragma once

#include <functional>
#include <string>

#include "engine/async/FrameLoop.h"
#include "engine/scene/World.h"

namespace engine {

// Writes down which hooks are called on which node, and can do something inside one.
class Recorder : public Component {
public:
    inline static std::string log;
    std::function<void(std::string_view hook)> inside;

    static std::string TakeLog() { return std::exchange(log, {}); }

private:
    void Note(std::string_view hook) {
        log.append(log.empty() ? "" : " ").append(GetNode().Name()).append(".").append(hook);
        if (inside) inside(hook);
    }
    void WhenCreated() override { Note("created"); }
    void WhenEnabled() override { Note("enabled"); }
    void WhenStarted() override { Note("started"); }
    void Update() override { Note("update"); }
    void LateUpdate() override { Note("late"); }
    void WhenDisabled() override { Note("disabled"); }
    void WhenDestroyed() override { Note("destroyed"); }
    void WhenResized() override { Note("resized"); }
    void WhenParentChanged() override { Note("moved"); }
};

// A frame loop and a world, as long as one test runs.
struct Stage {
    FrameLoop loop;
    World world;

    Stage() { Recorder::log.clear(); }
    void Frame() { loop.RunFrame(0.02); }
};

}  // namespace engine
