#pragma once

#include <utility>

#include "engine/base/Random.h"

namespace core {

class IRandomManager {
public:
    virtual ~IRandomManager() = default;
    virtual int Next() = 0;           // not negative
    virtual double NextDouble() = 0;  // below 1
    // Returns a number from the smaller argument, included, to the larger, excluded.
    virtual int Range(int a, int b) = 0;
    int Range(std::pair<int, int> bounds) { return Range(bounds.first, bounds.second); }
    float Range(float min, float max) { return static_cast<float>(min + NextDouble() * (max - min)); }
    float Range(std::pair<float, float> bounds) { return Range(bounds.first, bounds.second); }
};

class RandomManager final : public IRandomManager {
public:
    RandomManager() : _random(engine::Random::Shared().Next()) {}

    int Next() override { return static_cast<int>(_random.Next() >> 33); }
    double NextDouble() override { return static_cast<double>(_random.Next() >> 11) * 0x1p-53; }
    int Range(int a, int b) override { return _random.Range(std::min(a, b), std::max(a, b)); }
    using IRandomManager::Range;

private:
    engine::Random _random;
};

}  // namespace core
