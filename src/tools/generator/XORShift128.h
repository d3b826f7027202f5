#pragma once

#include <cstdint>
#include <mutex>

namespace generator {

// The source of every random decision of the generator. The same seed gives the same numbers on every
// machine. Any thread may draw.
class XORShift128 {
public:
    XORShift128() : XORShift128(ClockSeed()) {}
    explicit XORShift128(std::uint32_t seed) { InitSeed(seed); }
    XORShift128(std::uint32_t x, std::uint32_t y, std::uint32_t z, std::uint32_t w) { InitState(x, y, z, w); }

    // Returns the generator that the whole process shares, seeded from the clock.
    static XORShift128& Global();

    void InitSeed(std::uint32_t seed);
    void InitState(std::uint32_t x, std::uint32_t y, std::uint32_t z, std::uint32_t w);

    // Advances the generator by one step. All other draws are built on this.
    std::uint32_t XORShift();
    std::uint32_t NextUInt() { return XORShift(); }
    std::uint32_t NextUIntMax(std::uint32_t max) { return max == 0 ? 0 : NextUInt() % max; }
    // Returns a number from `min` up to, but excluding, `max`, or `max` itself if both are equal.
    std::uint32_t NextUIntRange(std::uint32_t min, std::uint32_t max);
    int NextInt() { return static_cast<int>(NextUInt() % 0x7FFFFFFF); }
    int NextIntMax(int max) { return NextInt() % max; }
    int NextIntRange(int min, int max);
    // Returns a number in [0, 1).
    float NextFloat();
    // Returns a number in (min, max].
    float NextFloatRange(float min, float max) { return (min - max) * NextFloat() + max; }

private:
    static std::uint32_t ClockSeed();

    std::mutex _guard;
    std::uint32_t _x;
    std::uint32_t _y;
    std::uint32_t _z;
    std::uint32_t _w;
};

}  // namespace generator
