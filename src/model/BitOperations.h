#pragma once

#include <bit>

// A value v of a cell is the bit v - 1 of a mask, an empty cell is 0, and a set of values is all their bits.
namespace model::BitOperations {

constexpr int Mask(int target, int mask) {
    return target & ~mask;
}
constexpr int Unmask(int target, int mask) {
    return target | mask;
}
constexpr bool HasBits(int target, int mask) {
    return (target & mask) != 0;
}

// Returns the index of the lowest set bit, or -1 if no bit is set.
constexpr int GetLeastSignificantBitIndex(int number) {
    return number == 0 ? -1 : std::countr_zero(static_cast<unsigned>(number));
}
constexpr int GetLeastSignificantBitIndex(int number, int maxBit) {
    const int index = GetLeastSignificantBitIndex(number);
    return index < maxBit ? index : -1;
}

constexpr int ToBits(int value) {
    return value == 0 ? 0 : static_cast<int>(1u << (value - 1));
}
constexpr int ToValue(int bits) {
    return GetLeastSignificantBitIndex(bits) + 1;
}
constexpr int ToValue(int bits, int maxBit) {
    return GetLeastSignificantBitIndex(bits, maxBit) + 1;
}

constexpr int CountSetBits(int number) {
    return number < 0 ? 0 : std::popcount(static_cast<unsigned>(number));
}

// Returns the index of the k-th set bit, counted from 0 and from the lowest, or -1.
constexpr int GetNonZeroBitIndex(int from, int k, int maxBit) {
    auto rest = static_cast<unsigned>(from);
    for (; k > 0 && rest != 0; --k) rest &= rest - 1;
    return GetLeastSignificantBitIndex(static_cast<int>(rest), maxBit);
}

// Returns the index of a random set bit. The mask must have one below the limit. The generator brings its own
// source of random numbers.
template <class Random>
int GetRandomBitIndex(int from, int maxBit, Random& random) {
    return GetNonZeroBitIndex(from, random.NextIntRange(0, CountSetBits(from)), maxBit);
}
template <class Random>
int GetRandomValueFromMask(int mask, int max, Random& random) {
    return static_cast<int>(1u << GetRandomBitIndex(mask, max, random));
}

}  // namespace model::BitOperations
