#include "engine/base/Random.h"

#include "engine/base/Clock.h"

namespace engine {

Random& Random::Shared() {
    static Random random(static_cast<std::uint64_t>(UtcTicks()));
    return random;
}

// This takes 53 bits, the precision of a double. The standard's own distributions differ from library to
// library.
double Random::Value() {
    constexpr double Most = (std::uint64_t{1} << 53) - 1;
    return static_cast<double>(Next() >> 11) / Most;
}

int Random::Range(int min, int max) {
    if (max <= min) return min;
    const std::uint64_t count = static_cast<std::uint64_t>(std::int64_t{max} - min);
    return static_cast<int>(min + static_cast<std::int64_t>(Next() % count));
}

}  // namespace engine
