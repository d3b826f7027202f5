#pragma once

#include <cstdint>

namespace engine {

// The two clocks that go on while the game is paused, and one that does not. The clocks of the frames are in
// `FrameLoop`.

// Seconds since the program started, in high resolution.
double RealTime();
// The wall clock in UTC, as 100 ns ticks since 0001-01-01. `DateTime` turns them into a date.
std::int64_t UtcTicks();

// The real seconds in which the player had the game before him. They stand still while he is away, so that
// nobody who looks at something else meanwhile loses an answer that came in time.
double TimeInFront();

// Whoever hides the game from the player, or knows that he has left it, holds one of these as long as that
// lasts. Several may overlap. Only the main thread makes them.
class [[nodiscard]] PlayerAway {
public:
    PlayerAway();
    ~PlayerAway();
    PlayerAway(const PlayerAway&) = delete;
    PlayerAway& operator=(const PlayerAway&) = delete;
};

// Tests and the robot turn both clocks by hand. Any thread may read them meanwhile.
void StopClocks(std::int64_t utcTicks);
void AdvanceStoppedClocks(double seconds);
void ReleaseClocks();

}  // namespace engine
