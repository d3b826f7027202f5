#pragma once

#include <cstddef>

namespace robot {
class Robot;
}

namespace evening {

// What some frames cost the main thread. Times are seconds of the processor, so others who use the machine
// count for little. They include the list of what is to be drawn, but not the work of OpenGL.
struct Cost {
    int frames = 0;
    int pictures = 0;  // frames that had something new to show
    int allocating = 0;
    int blocked = 0;  // frames in which the thread had to wait, mostly for the disk
    std::size_t mostDrawCalls = 0;
    double seconds = 0;
    double longest = 0;

    Cost& operator+=(const Cost& other);
};

// In bytes.
struct Memory {
    std::size_t heap = 0;  // in use, by the game and its libraries
    std::size_t resident = 0;
};

// Watches the game that a robot plays, from within its process.
class Meter {
public:
    // Without `paints` no OpenGL is loaded, and all memory is the game's own.
    Meter(robot::Robot& robot, bool paints);

    // Since the last call.
    Cost TakeCost();
    Memory ReadMemory();

private:
    robot::Robot& _robot;
};

}  // namespace evening
