#pragma once

#include <cstdint>
#include <random>
#include <utility>

namespace engine {

// Random numbers for the game's rules, not for secrets. The same seed gives the same numbers on every
// machine, so a seed may be stored.
class Random {
public:
    explicit Random(std::uint64_t seed) : _engine(seed) {}

    // Returns the generator that all of the game shares on the main thread. It is seeded from the clock;
    // tests seed it anew.
    static Random& Shared();
    void Seed(std::uint64_t seed) { _engine.seed(seed); }

    std::uint64_t Next() { return _engine(); }
    // Returns a number from 0 to 1, both included.
    double Value();
    // Both ends are included.
    float Range(float min, float max) { return static_cast<float>(min + Value() * (max - min)); }
    // The upper end is excluded. Returns `min` if the range is empty.
    int Range(int min, int max);

    template <class List>
    void Shuffle(List& list) {
        const int count = static_cast<int>(list.size());
        for (int i = 0; i < count; ++i) std::swap(list[i], list[Range(i, count)]);
    }

private:
    std::mt19937_64 _engine;
};

}  // namespace engine
