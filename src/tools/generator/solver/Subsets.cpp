#include <algorithm>
#include <array>
#include <bit>
#include <fmt/format.h>

#include "tools/generator/logging/LoggingHelper.h"
#include "tools/generator/solver/SolutionLogger.h"
#include "tools/generator/solver/Tally.h"
#include "tools/generator/solver/Techniques.h"

namespace generator {
namespace {

// A cell with a single note gets that value.
class ObviousSinglesTechnique final : public Technique {
public:
    constexpr ObviousSinglesTechnique() : Technique("ObviousSingles", TechniqueLevel::Advanced) {}

    int Apply(Notes& notes) const override {
        int steps = 0;
        for (int cell = 0; cell < notes.Grid().TotalElements(); ++cell) {
            const Mask value = notes[cell];
            if (!std::has_single_bit(value)) continue;
            if (notes.Logger()) {
                notes.Logger()->Log(fmt::format("ObviousSingles ({}): {} => {}", NameOf(Level()), cell,
                                                std::countr_zero(value) + 1));
            }
            notes.Place(cell, value);
            ++steps;
        }
        return steps;
    }
};

// A value that is noted in one cell of a unit alone goes there.
class HiddenSinglesTechnique final : public Technique {
public:
    constexpr HiddenSinglesTechnique() : Technique("HiddenSingles", TechniqueLevel::Advanced) {}

    int Apply(Notes& notes) const override {
        return notes.AnyUnit(*this, notes.Grid().Units(),
                             [&](const Unit& unit) { return ApplyTo(notes, unit); });
    }

private:
    bool ApplyTo(Notes& notes, const Unit& unit) const {
        const Mask alone = Tally<2>(notes, unit).Exactly(1) & notes.Grid().PossibleValues(unit);
        if (alone == 0) return false;
        const Mask value = Lowest(alone);
        const int cell =
            *std::ranges::find_if(unit.cells, [&](int candidate) { return (notes[candidate] & value) != 0; });
        if (notes.Logger()) {
            notes.Logger()->Log(fmt::format("HiddenSingles/{} ({}):{} => {}", unit.ClassName(),
                                            NameOf(Level()), cell, std::countr_zero(value) + 1));
        }
        notes.Place(cell, value);
        return true;
    }
};

// Some values that have as many cells of a unit to themselves.
class Subset : public Technique {
public:
    constexpr Subset(std::string_view name, int count)
        : Technique(name, TechniqueLevel::Advanced), _count(count) {}

    int Apply(Notes& notes) const final {
        return notes.AnyUnit(*this, notes.Grid().Units(), [&](const Unit& unit) {
            return std::popcount(notes.Grid().PossibleValues(unit)) > _count && TryApplyToUnit(notes, unit);
        });
    }

protected:
    virtual bool TryApplyToUnit(Notes& notes, const Unit& unit) const = 0;
    int Count() const { return _count; }

    // Logs the step. Call it after the change, when the subset's cells are the only ones of the unit that
    // hold its values.
    void Log(const Notes& notes, const Unit& unit, Mask values) const {
        if (!notes.Logger()) return;
        std::string text = fmt::format("{}/{} ({}): ", Name(), unit.ClassName(), NameOf(Level()));
        for (const int cell : unit.cells) {
            if (notes[cell] & values) text += fmt::format("{} ", cell);
        }
        text += "=> ";
        LoggingHelper::AppendValues(text, values);
        notes.Logger()->Log(text);
    }

private:
    int _count;
};

// If n cells together hold only n values, these values are removed from the rest of the unit.
class ObviousCount final : public Subset {
public:
    using Subset::Subset;

protected:
    // Only the first subset of a unit is ever used, even when it changes nothing.
    bool TryApplyToUnit(Notes& notes, const Unit& unit) const override {
        std::array<Mask, 16> candidates;
        int count = 0;
        for (const int cell : unit.cells) {
            const int size = std::popcount(notes[cell]);
            if (size >= 2 && size <= Count()) candidates[count++] = notes[cell];
        }
        if (count < Count()) return false;
        const Mask values = GetMask({candidates.data(), static_cast<std::size_t>(count)}, 0, Count());
        return std::popcount(values) == Count() && MaskUnit(notes, unit, values);
    }

private:
    // Returns the union of the first group of so many cells that together hold few enough values, or 0 if
    // there is none.
    Mask GetMask(std::span<const Mask> cells, Mask mask, int depth) const {
        for (std::size_t i = 0; i + depth <= cells.size(); ++i) {
            const Mask joined = mask | cells[i];
            if (std::popcount(joined) > Count()) continue;
            if (depth == 1) return joined;
            if (const Mask found = GetMask(cells.subspan(i + 1), joined, depth - 1)) return found;
        }
        return 0;
    }

    bool MaskUnit(Notes& notes, const Unit& unit, Mask values) const {
        bool changed = false;
        for (const int cell : unit.cells) {
            if (notes[cell] & ~values) changed |= notes.Remove(cell, values);
        }
        if (changed) Log(notes, unit, values);
        return changed;
    }
};

// If n values are noted in only n cells, all other values are removed from these cells.
class HiddenCount final : public Subset {
public:
    using Subset::Subset;

protected:
    bool TryApplyToUnit(Notes& notes, const Unit& unit) const override {
        // A value with more places than that is in no subset.
        const Mask candidates =
            notes.Grid().PossibleValues(unit) & ~Tally<5>(notes, unit).AtLeast(Count() + 1);
        if (std::popcount(candidates) < Count()) return false;
        Places places = {};
        int position = 0;
        for (const int cell : unit.cells) {
            for (unsigned values = notes[cell] & candidates; values != 0; values &= values - 1) {
                places[std::countr_zero(values)] |= 1u << position;
            }
            ++position;
        }
        return PerformForEachMask(notes, unit, places, candidates, 0, 0, Count());
    }

private:
    // For each value the positions in the unit at which it is noted.
    using Places = std::array<Mask, 16>;

    // Tries all subsets of the missing values in ascending order until one changes something.
    bool PerformForEachMask(Notes& notes, const Unit& unit, const Places& places, unsigned rest, Mask values,
                            Mask taken, int depth) const {
        if (depth == 0) return std::popcount(taken) == Count() && MaskUnit(notes, unit, values);
        for (; rest != 0; rest &= rest - 1) {
            const int value = std::countr_zero(rest);
            const Mask joined = taken | places[value];
            if (std::popcount(joined) > Count()) continue;
            if (PerformForEachMask(notes, unit, places, rest & (rest - 1), values | 1u << value, joined,
                                   depth - 1))
                return true;
        }
        return false;
    }

    bool MaskUnit(Notes& notes, const Unit& unit, Mask values) const {
        bool changed = false;
        for (const int cell : unit.cells) {
            if (notes[cell] & values) changed |= notes.Remove(cell, ~values);
        }
        if (changed) Log(notes, unit, values);
        return changed;
    }
};

constexpr ObviousSinglesTechnique obviousSingles;
constexpr HiddenSinglesTechnique hiddenSingles;
constexpr ObviousCount obviousPairs("ObviousPairs", 2);
constexpr ObviousCount obviousTriples("ObviousTriples", 3);
constexpr ObviousCount obviousQuads("ObviousQuads", 4);
constexpr HiddenCount hiddenPairs("HiddenPairs", 2);
constexpr HiddenCount hiddenTriples("HiddenTriples", 3);
constexpr HiddenCount hiddenQuads("HiddenQuads", 4);

}  // namespace

constinit const Technique& ObviousSingles = obviousSingles;
constinit const Technique& HiddenSingles = hiddenSingles;
constinit const Technique& ObviousPairs = obviousPairs;
constinit const Technique& ObviousTriples = obviousTriples;
constinit const Technique& ObviousQuads = obviousQuads;
constinit const Technique& HiddenPairs = hiddenPairs;
constinit const Technique& HiddenTriples = hiddenTriples;
constinit const Technique& HiddenQuads = hiddenQuads;

const TechniquesCollection Subsets = {&ObviousPairs,  &HiddenPairs,  &ObviousTriples,
                                      &HiddenTriples, &ObviousQuads, &HiddenQuads};

}  // namespace generator
