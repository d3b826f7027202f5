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

    // The one that all of the game shares, on the main thread. Seeded from the clock; tests seed it anew.
    static Random& Shared();
    void Seed(std::uint64_t seed) { _engine.seed(seed); }

    std::uint64_t Next() { return _engine(); }
    // From 0 to 1, both included.
    double Value();
    // Both ends included.
    float Range(float min, float max) { return static_cast<float>(min + Value() * (max - min)); }
    // Without the upper end; `min` when there is nothing between.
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
