/*
 * Places values that follow directly from what a unit lacks or what a cell can still take. Each
 * technique reads the grid through the notes, logs a step if there is a logger, and then places
 * the value through the notes, returning how many it placed. They differ in how far one call goes:
 * some sweep the whole grid, while the line techniques stop after one placement. The objects are
 * constants without changing state, and other code reaches them through the references at the end.
 */
#include <bit>
#include <fmt/format.h>
#include <limits>

#include "tools/generator/solver/SolutionLogger.h"
#include "tools/generator/solver/Tally.h"
#include "tools/generator/solver/Techniques.h"

namespace generator {
namespace {

// Turns a mask with one bit into the printed value: the bit 10000 has four zeros below it and
// gives 5. An empty mask has no value, so callers pass exactly one bit.
int ToValue(Mask bit) {
    return std::countr_zero(bit) + 1;
}

// A unit with one value missing gets it in its one empty cell.
class LastFreeCellTechnique final : public Technique {
public:
    constexpr LastFreeCellTechnique() : Technique("LastFreeCell", TechniqueLevel::Basic) {}

    int Apply(Notes& notes) const override {
        int steps = 0;
        for (const Unit& unit : notes.Grid().Units()) {
            // The missing values are asked for at each unit's turn, not collected beforehand.
            // Complete adds 1 to the steps, or 0 if it finds no empty cell.
            if (std::has_single_bit(notes.Grid().PossibleValues(unit))) steps += Complete(notes, unit);
        }
        return steps;
    }

private:
    bool Complete(Notes& notes, const Unit& unit) const {
        const Mask value = notes.Grid().PossibleValues(unit);
        for (const int cell : unit.cells) {
            if (notes.Grid()[cell] != 0) continue;
            if (notes.Logger()) {
                notes.Logger()->Log(
                    fmt::format("{} ({}): {} => {}", Name(), NameOf(Level()), cell, ToValue(value)));
            }
            notes.Place(cell, value);
            return true;
        }
        return false;
    }
};

// A cell for which one value is left gets it.
class LastPossibleNumberTechnique final : public Technique {
public:
    constexpr LastPossibleNumberTechnique() : Technique("LastPossibleNumber", TechniqueLevel::Basic) {}

    int Apply(Notes& notes) const override {
        int steps = 0;
        const Mask* possible = notes.Grid().PossibleValues();
        for (int cell = 0; cell < notes.Grid().TotalElements(); ++cell) {
            // The value is copied out before Place is called, so the log and the placement use the
            // same one. A filled or contradictory cell with an empty mask fails the single bit
            // test.
            const Mask value = possible[cell];
            if (!std::has_single_bit(value)) continue;
            if (notes.Logger()) {
                notes.Logger()->Log(
                    fmt::format("{} ({}): {} => {}", Name(), NameOf(Level()), cell, ToValue(value)));
            }
            notes.Place(cell, value);
            ++steps;
        }
        return steps;
    }
};

// A value that fits into one cell of a unit alone goes there.
class LastRemainingCellBase : public Technique {
protected:
    using Technique::Technique;

    // Each call places at most one value.
    bool ApplyTo(Notes& notes, const Unit& unit) const {
        const Mask* possible = notes.Grid().PossibleValues();
        // Counts in how many cells of the unit each value is possible and keeps those with exactly
        // one, as long as the unit still lacks them. With cells 011, 110 and 110, only 001
        // remains.
        const Mask alone = Tally<2>(possible, unit).Exactly(1) & notes.Grid().PossibleValues(unit);
        if (alone == 0) return false;
        const Mask value = Lowest(alone);
        int cell = 0;
        // Exactly one cell matches, because the tally counted the value once, so the loop needs no
        // early exit and the initial 0 is always replaced.
        for (const int candidate : unit.cells) {
            if (possible[candidate] & value) cell = candidate;
        }
        if (notes.Logger()) {
            // The text has a fixed prefix and the unit's class name instead of Name(), so the
            // variants of this technique differ in the log only by level.
            notes.Logger()->Log(fmt::format("LastRemainingCell/{} ({}): {} => {}", unit.ClassName(),
                                            NameOf(Level()), cell, ToValue(value)));
        }
        notes.Place(cell, value);
        return true;
    }
};

class LastRemainingCellInQuads final : public LastRemainingCellBase {
public:
    constexpr LastRemainingCellInQuads()
        : LastRemainingCellBase("LastRemainingCellBasic", TechniqueLevel::Basic) {}

    int Apply(Notes& notes) const override {
        int steps = 0;
        // Goes on after a success, so one call can place a value in every box.
        for (const Unit& quad : notes.Grid().UnitsOf(UnitKind::Quad)) {
            steps += ApplyTo(notes, quad);
        }
        return steps;
    }
};

// The fewer cells of a line are empty, the easier it is to see.
class LastRemainingCellLines final : public LastRemainingCellBase {
public:
    constexpr LastRemainingCellLines(std::string_view name, TechniqueLevel level, int minCandidates,
                                     int maxCandidates)
        : LastRemainingCellBase(name, level), _minCandidates(minCandidates), _maxCandidates(maxCandidates) {}

    // Returns at most 1. Columns are tried only if no row gave a placement.
    int Apply(Notes& notes) const override {
        return ApplyToUnitsGroup(notes, UnitKind::Row) || ApplyToUnitsGroup(notes, UnitKind::Column);
    }

private:
    bool ApplyToUnitsGroup(Notes& notes, UnitKind kind) const {
        for (const Unit& unit : notes.Grid().UnitsOf(kind)) {
            const int missing = std::popcount(notes.Grid().PossibleValues(unit));
            // Both bounds are inclusive. A unit with too few or too many missing values is passed
            // over, even if a value has a single place in it.
            if (missing < _minCandidates || missing > _maxCandidates) continue;
            if (ApplyTo(notes, unit)) return true;
        }
        return false;
    }

    int _minCandidates;
    int _maxCandidates;
};

constexpr LastFreeCellTechnique lastFreeCell;
constexpr LastPossibleNumberTechnique lastPossibleNumber;
constexpr LastRemainingCellInQuads lastRemainingCellBasic;
// This range and the next one meet without a gap: three missing values belong to Normal, four or
// more to Advanced. Change one bound and the other must follow, or lines are skipped or claimed by
// both levels.
constexpr LastRemainingCellLines lastRemainingCellNormal("LastRemainingCellNormal", TechniqueLevel::Normal, 1,
                                                         3);
constexpr LastRemainingCellLines lastRemainingCellAdvanced("LastRemainingCellAdvanced",
                                                           TechniqueLevel::Advanced, 4,
                                                           std::numeric_limits<int>::max());

}  // namespace

// The objects are local to this file and only the references are visible outside. Because
// constinit has them set before any dynamic initialization, static tables in other files can use
// them in any order.
constinit const Technique& LastFreeCell = lastFreeCell;
constinit const Technique& LastPossibleNumber = lastPossibleNumber;
constinit const Technique& LastRemainingCellBasic = lastRemainingCellBasic;
constinit const Technique& LastRemainingCellNormal = lastRemainingCellNormal;
constinit const Technique& LastRemainingCellAdvanced = lastRemainingCellAdvanced;

}  // namespace generator
