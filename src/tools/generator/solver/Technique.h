#pragma once

#include <string_view>
#include <vector>

#include "tools/generator/solver/Notes.h"

namespace generator {

enum class TechniqueLevel { Basic, Normal, Advanced, Expert };

std::string_view NameOf(TechniqueLevel level);

// A way in which people make progress on a puzzle. There is one object of each, which all solvers share.
class Technique {
public:
    virtual ~Technique() = default;
    Technique(const Technique&) = delete;
    Technique& operator=(const Technique&) = delete;

    std::string_view Name() const { return _name; }
    TechniqueLevel Level() const { return _level; }
    // Applies the technique once. Returns the number of steps it made, 0 when it found nothing.
    virtual int Apply(Notes& notes) const = 0;

protected:
    constexpr Technique(std::string_view name, TechniqueLevel level) : _name(name), _level(level) {}

private:
    std::string_view _name;
    TechniqueLevel _level;
};

// Techniques in the order in which a solver prefers them.
using TechniquesCollection = std::vector<const Technique*>;

// Concatenates the lists. A technique that occurs twice stays at its first place.
TechniquesCollection Join(const std::vector<TechniquesCollection>& collections);

}  // namespace generator
