#pragma once

#include <string_view>
#include <vector>

namespace engine {

// A line through keys, as it is drawn in a curve editor: how a value goes over time, or a shape.
class Curve {
public:
    struct Key {
        float time = 0;
        float value = 0;
        // Slopes of the line before and after the key, and how far they reach into their stretch.
        float inTangent = 0;
        float outTangent = 0;
        float inWeight = 1.0f / 3;
        float outWeight = 1.0f / 3;
    };

    Curve() = default;
    // The keys must be in ascending time.
    explicit Curve(std::vector<Key> keys) : _keys(std::move(keys)) {}

    // Before the first and after the last key their values hold.
    float Evaluate(float time) const;
    const std::vector<Key>& Keys() const { return _keys; }

private:
    std::vector<Key> _keys;
};

// Reads keys between commas, each with time and value and, where wanted, the two tangents and the two
// weights: "0 0 0 30, 0.5 0.25, 1 0 -30 0".
bool FromText(std::string_view text, Curve& curve);

}  // namespace engine
