#pragma once

#include <cstdint>

namespace engine {

// Counts what has changed on active nodes since the start. Code that caches a result of the scene, above all
// the picture of the last frame, compares these numbers to see whether it still holds.
struct Changes {
    std::uint64_t places = 0;  // where something lies, how large it is
    std::uint64_t order = 0;   // which nodes and components there are, and what is drawn before what
    std::uint64_t looks = 0;   // what a graphic looks like

    bool operator==(const Changes&) const = default;
};

inline Changes changes;

}  // namespace engine
