#pragma once

#include <cstddef>
#include <map>
#include <string>

#include "evening/Cost.h"
#include "robot/Onlooker.h"

namespace robot {
class Robot;
}

namespace evening {

// In bytes.
struct Memory {
    std::size_t heap = 0;  // in use, by the game and its libraries
    std::size_t resident = 0;
};
Memory ReadMemory(robot::Robot& robot);

// Measures each frame of all games that robots start while it lives.
class Meter final : robot::Onlooker {
public:
    // Unless `paints` is set, OpenGL is not loaded, so all memory is the game's own.
    explicit Meter(bool paints = false);
    ~Meter() override;
    Meter(const Meter&) = delete;
    Meter& operator=(const Meter&) = delete;

    // Returns the seconds of work from the last start until its first screen was drawn. No `Cost` includes
    // them.
    double StartSeconds() const;
    // Returns the cost since the last call.
    Cost TakeCost();
    // Returns all cost so far, by the class of the dialog or screen that was on top.
    std::map<std::string, Cost> CostByActivity() const;

private:
    struct Books;
    class Probe;

    void OnStart(app::Game& game) override;
    void BeforeCommand() override;
    void BeforeFrame() override;
    void AfterFrame() override;

    const bool _paints;
    Books* const _books;      // in memory that is shared with the games' processes
    Probe* _probe = nullptr;  // only in a game's process
};

}  // namespace evening
