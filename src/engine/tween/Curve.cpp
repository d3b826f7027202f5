/*
 * Evaluates a line through keys as a cubic Bézier curve between each two neighbours, and reads
 * such keys from text. `Evaluate` picks the two keys around a time, and `Between` first finds the
 * curve parameter for that time and then the value there.
 */
#include "engine/tween/Curve.h"

#include <algorithm>
#include <sstream>
#include <string>

namespace engine {

namespace {

// Returns one coordinate of a cubic Bézier curve from 0 to 1 with the given handles.
float Bezier(float first, float second, float t) {
    // The end points are fixed at 0 and 1, so the term of the start drops out and that of the end
    // is just t cubed.
    const float rest = 1 - t;
    return 3 * rest * rest * t * first + 3 * rest * t * t * second + t * t * t;
}

// Returns where on the curve the given share of the stretch's time is reached. Time only grows along the
// curve, so bisection finds it.
float FindTime(float first, float second, float share) {
    float low = 0;
    float high = 1;
    // Each round halves the range, so 24 rounds leave about 0.00000006, which is near the
    // precision of a float.
    for (int i = 0; i < 24; ++i) {
        const float middle = (low + high) / 2;
        (Bezier(first, second, middle) < share ? low : high) = middle;
    }
    return (low + high) / 2;
}

float Between(const Curve::Key& from, const Curve::Key& to, float time) {
    constexpr float Even = 1.0f / 3;
    const float length = to.time - from.time;
    const float share = (time - from.time) / length;
    const float first = from.outWeight;
    const float second = 1 - to.inWeight;
    // With both weights at a third the handles lie at 1/3 and 2/3, where time equals the
    // parameter, so the search can be skipped. The right side repeats the subtraction above, so
    // that the exact comparison holds.
    const float t = first == Even && second == 1 - Even ? share : FindTime(first, second, share);
    const float rest = 1 - t;
    // A handle lies on the key's tangent. With a slope of 30, a weight of 1/3 and a stretch of 0.5
    // it is 5 above the key.
    const float firstValue = from.value + from.outTangent * from.outWeight * length;
    const float secondValue = to.value - to.inTangent * to.inWeight * length;
    return rest * rest * rest * from.value + 3 * rest * rest * t * firstValue +
           3 * rest * t * t * secondValue + t * t * t * to.value;
}

}  // namespace

bool FromText(std::string_view text, Curve& curve) {
    std::vector<Curve::Key> keys;
    std::istringstream parts{std::string(text)};
    for (std::string part; std::getline(parts, part, ',');) {
        std::istringstream numbers(part);
        Curve::Key& key = keys.emplace_back();
        if (!(numbers >> key.time >> key.value)) return false;
        for (float* number : {&key.inTangent, &key.outTangent, &key.inWeight, &key.outWeight}) {
            // A key may stop after any number, and the rest keep their defaults.
            if ((numbers >> std::ws).eof()) break;
            if (!(numbers >> *number)) return false;
        }
        if (!(numbers >> std::ws).eof()) return false;
    }
    // Equal times pass and make a step. `curve` is assigned only after all checks, so a failure
    // leaves it as it was.
    if (!std::ranges::is_sorted(keys, {}, &Curve::Key::time)) return false;
    curve = Curve(std::move(keys));
    return true;
}

float Curve::Evaluate(float time) const {
    if (_keys.empty()) return 0;
    // The key found is strictly later than `time` and the one before it is not, so the stretch in
    // `Between` never has length zero, even if keys share a time.
    const auto after = std::ranges::upper_bound(_keys, time, {}, &Key::time);
    if (after == _keys.begin()) return _keys.front().value;
    if (after == _keys.end()) return _keys.back().value;
    return Between(after[-1], *after, time);
}

}  // namespace engine
