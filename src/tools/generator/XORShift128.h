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

    // One for the whole process, with a seed from the clock.
    static XORShift128& Global();

    void InitSeed(std::uint32_t seed);
    void InitState(std::uint32_t x, std::uint32_t y, std::uint32_t z, std::uint32_t w);

    // Takes one step; all draws are made of it.
    std::uint32_t XORShift();
    std::uint32_t NextUInt() { return XORShift(); }
    std::uint32_t NextUIntMax(std::uint32_t max) { return max == 0 ? 0 : NextUInt() % max; }
    // From the first number up to, but without, the second; the second itself when both are equal.
    std::uint32_t NextUIntRange(std::uint32_t min, std::uint32_t max);
    int NextInt() { return static_cast<int>(NextUInt() % 0x7FFFFFFF); }
    int NextIntMax(int max) { return NextInt() % max; }
    int NextIntRange(int min, int max);
    // In [0, 1).
    float NextFloat();
    // Above the first number, up to the second.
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
