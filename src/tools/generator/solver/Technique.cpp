/*
 * Turns levels into text and merges technique lists.
 */
#include "tools/generator/solver/Technique.h"

#include <algorithm>

namespace generator {

std::string_view NameOf(TechniqueLevel level) {
    // The order must match the enum, whose value is the index.
    static constexpr std::string_view Names[] = {"Basic", "Normal", "Advanced", "Expert"};
    return Names[static_cast<int>(level)];
}

TechniquesCollection Join(const std::vector<TechniquesCollection>& collections) {
    TechniquesCollection joined;
    for (const TechniquesCollection& collection : collections) {
        for (const Technique* technique : collection) {
            // Techniques are compared by address, so joining {A, B} with {B, C} gives A, B, C.
            if (std::ranges::find(joined, technique) == joined.end()) joined.push_back(technique);
        }
    }
    return joined;
}

}  // namespace generator
