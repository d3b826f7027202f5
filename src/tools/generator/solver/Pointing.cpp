#include <algorithm>
#include <bit>
#include <fmt/format.h>

#include "tools/generator/solver/SolutionLogger.h"
#include "tools/generator/solver/Tally.h"
#include "tools/generator/solver/Techniques.h"

namespace generator {
namespace {

using Number = std::uint8_t GridLayout::Place::*;

Number NumberIn(UnitKind kind) {
    static constexpr Number Numbers[] = {&GridLayout::Place::row, &GridLayout::Place::column,
                                         &GridLayout::Place::quad};
    return Numbers[static_cast<int>(kind)];
}

// When all places of a value in a box lie in one line, it is removed from the rest of that line; when all its
// places in a line lie in one box, it is removed from the rest of that box.
class PointingCount final : public Technique {
public:
    constexpr PointingCount(std::string_view name, int count)
        : Technique(name, TechniqueLevel::Advanced), _count(count) {}

    int Apply(Notes& notes) const override {
        const auto succeeds = [&](UnitKind kind) {
            return notes.AnyUnit(*this, notes.Grid().UnitsOf(kind),
                                 [&](const Unit& unit) { return ApplyTo(notes, unit); });
        };
        return succeeds(UnitKind::Quad) || succeeds(UnitKind::Row) || succeeds(UnitKind::Column);
    }

private:
    bool ApplyTo(Notes& notes, const Unit& unit) const {
        const Mask candidates = Tally<4>(notes, unit).Exactly(_count) & notes.Grid().PossibleValues(unit);
        if (candidates == 0) return false;
        const bool isQuad = unit.kind == UnitKind::Quad;
        const Mask inColumn = isQuad ? candidates & InOne(notes, unit, UnitKind::Column) : 0;
        const Mask inOther = candidates & InOne(notes, unit, isQuad ? UnitKind::Row : UnitKind::Quad);
        for (Mask rest = inColumn | inOther; rest != 0; rest &= rest - 1) {
            const Mask value = Lowest(rest);
            const UnitKind kind = inColumn & value ? UnitKind::Column
                                  : isQuad         ? UnitKind::Row
                                                   : UnitKind::Quad;
            if (Reduce(notes, unit, value, kind)) return true;
        }
        return false;
    }

    // Returns the values whose places in the unit all lie in one unit of the other kind.
    static Mask InOne(const Notes& notes, const Unit& unit, UnitKind kind) {
        const Number there = NumberIn(kind);
        Mask held[16] = {};
        for (const int cell : unit.cells) held[notes.Grid().Shape().places[cell].*there] |= notes[cell];
        Tally<2> tally;
        for (const Mask values : held) tally.Add(values);
        return tally.Exactly(1);
    }

    // Clears the value from the unit of the other kind that holds all its places here, except for those.
    bool Reduce(Notes& notes, const Unit& unit, Mask value, UnitKind kind) const {
        const GridLayout& shape = notes.Grid().Shape();
        const auto place = std::ranges::find_if(unit.cells, [&](int cell) { return notes[cell] & value; });
        const int target = shape.places[*place].*NumberIn(kind);
        bool changed = false;
        for (const int cell : shape.CellsOf(kind, target)) {
            if (shape.places[cell].*NumberIn(unit.kind) != unit.index) changed |= notes.Remove(cell, value);
        }
        if (changed && notes.Logger()) Log(notes, unit, value, kind, target);
        return changed;
    }

    void Log(const Notes& notes, const Unit& unit, Mask value, UnitKind kind, int target) const {
        const bool isReduction = kind == UnitKind::Quad;
        const UnitKind line = isReduction ? unit.kind : kind;
        notes.Logger()->Log(fmt::format("{}/{}{} ({}): {} => {}", Name(),
                                        isReduction ? "Quad Reduction, " : "",
                                        line == UnitKind::Row ? "Row" : "Column", NameOf(Level()),
                                        isReduction ? unit.index : target, std::countr_zero(value) + 1));
    }

    int _count;
};

constexpr PointingCount pointingPairs("PointingPairs", 2);
constexpr PointingCount pointingTriples("PointingTriples", 3);

}  // namespace

constinit const Technique& PointingPairs = pointingPairs;
constinit const Technique& PointingTriples = pointingTriples;

}  // namespace generator
