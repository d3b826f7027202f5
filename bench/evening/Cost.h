#pragma once

#include <algorithm>
#include <cstddef>

namespace evening {

// What some frames cost the main thread. Times are seconds of the processor, so other load on the machine
// hardly affects them. They include the list of what is to be drawn, but not the work of OpenGL.
struct Cost {
    Cost& operator+=(const Cost& other) {
        frames += other.frames;
        pictures += other.pictures;
        needless += other.needless;
        allocating += other.allocating;
        blocked += other.blocked;
        mostDrawCalls = std::max(mostDrawCalls, other.mostDrawCalls);
        seconds += other.seconds;
        longest = std::max(longest, other.longest);
        return *this;
    }
    double Mean() const { return frames == 0 ? 0 : seconds / frames; }

    int frames = 0;
    int pictures = 0;  // frames that had something new to show
    int needless = 0;  // frames that kept building a draw list although the picture did not change
    int allocating = 0;
    int blocked = 0;  // frames in which the thread had to wait, mostly for the disk
    std::size_t mostDrawCalls = 0;
    double seconds = 0;
    double longest = 0;
};

}  // namespace evening
