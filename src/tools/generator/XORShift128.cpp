/*
 * Produces the random numbers from four words of state, which each draw shifts along by one.
 * Seeding and drawing take the same lock, so no thread sees a state that is half changed.
 */
#include "tools/generator/XORShift128.h"

#include <cstdlib>

#include "engine/base/DateTime.h"

namespace generator {

std::uint32_t XORShift128::ClockSeed() {
    return static_cast<std::uint32_t>(engine::DateTime::Now().Ticks() % 0xFFFFFFFF);
}

XORShift128& XORShift128::Global() {
    static XORShift128 global;
    return global;
}

void XORShift128::InitSeed(std::uint32_t seed) {
    constexpr std::uint32_t Multiplier = 1812433253;
    // A seed of 0 gives y = 1, so the four words are never all 0, a state from which only zeros
    // would follow.
    const std::uint32_t y = seed * Multiplier + 1;
    const std::uint32_t z = y * Multiplier + 1;
    InitState(seed, y, z, z * Multiplier + 1);
}

void XORShift128::InitState(std::uint32_t x, std::uint32_t y, std::uint32_t z, std::uint32_t w) {
    const std::lock_guard lock(_guard);
    _x = x;
    _y = y;
    _z = z;
    _w = w;
}

std::uint32_t XORShift128::XORShift() {
    const std::lock_guard lock(_guard);
    const std::uint32_t t = _x ^ (_x << 11);
    _x = _y;
    _y = _z;
    _z = _w;
    _w = _w ^ (_w >> 19) ^ t ^ (t >> 8);
    return _w;
}

std::uint32_t XORShift128::NextUIntRange(std::uint32_t min, std::uint32_t max) {
    if (min == max) return max;
    // The range may run downwards: from 5 to 2 it yields 5, 4 or 3.
    return min < max ? min + NextUInt() % (max - min) : min - NextUInt() % (min - max);
}

int XORShift128::NextIntRange(int min, int max) {
    if (min == max) return max;
    // The distance between two ints may not fit in an int, hence 64 bits.
    const std::int64_t difference = std::int64_t{max} - min;
    const std::int64_t drawn = NextUInt() % std::abs(difference);
    return static_cast<int>(difference > 0 ? min + drawn : min - drawn);
}

float XORShift128::NextFloat() {
    // The shift leaves 23 random bits, which a float holds exactly, so the result cannot round up
    // to 1.
    return static_cast<float>(NextUInt() << 9) * 0x1p-32f;
}

}  // namespace generator
