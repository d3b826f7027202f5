#include <bit>
#include <fmt/format.h>

#include "tools/generator/solver/SolutionLogger.h"
#include "tools/generator/solver/Techniques.h"

namespace generator {
namespace {

// A walk over cells that goes on where it stands.
using Walk = std::span<const std::uint16_t>;

// A cell with two notes, the pivot, sees two others with two notes each, the pincers. Whichever value the
// pivot takes, one pincer gets the value that only they have in common, so no cell that both see can hold it.
class YWingTechnique final : public Technique {
public:
    constexpr YWingTechnique() : Technique("YWing", TechniqueLevel::Expert) {}

    int Apply(Notes& notes) const override {
        int steps = 0;
        for (int quad = 0; quad < notes.Grid().Size(); ++quad) {
            for (const int pivot : notes.Grid().Shape().CellsOf(UnitKind::Quad, quad)) {
                if (HasTwo(notes, pivot)) steps += ExhaustPincers(notes, pivot);
            }
        }
        return steps;
    }

private:
    static bool HasTwo(const Notes& notes, int cell) { return std::popcount(notes[cell]) == 2; }

    bool ExhaustPincers(Notes& notes, int pivot) const {
        const GridLayout& shape = notes.Grid().Shape();
        const GridLayout::Place place = shape.places[pivot];
        const Walk row = shape.CellsOf(UnitKind::Row, place.row);
        const Walk column = shape.CellsOf(UnitKind::Column, place.column);
        Walk quad = shape.CellsOf(UnitKind::Quad, place.quad);
        int first;
        while ((first = GetPincer(notes, pivot, quad)) >= 0) {
            if (shape.places[first].row != place.row && ExhaustNextPincer(notes, pivot, first, row))
                return true;
            if (shape.places[first].column != place.column && ExhaustNextPincer(notes, pivot, first, column))
                return true;
        }
        // One pincer is in the row and one in the column. Both walks go on together.
        Walk rest = column;
        for (Walk firsts = row; (first = GetPincer(notes, pivot, firsts)) >= 0;) {
            const int second = GetNextPincer(notes, pivot, first, rest);
            if (second < 0) return false;
            if (Apply(notes, pivot, first, second)) return true;
        }
        return false;
    }

    bool ExhaustNextPincer(Notes& notes, int pivot, int first, Walk line) const {
        const std::vector<GridLayout::Place>& places = notes.Grid().Shape().places;
        for (int second; (second = GetNextPincer(notes, pivot, first, line)) >= 0;) {
            if (places[second].quad != places[pivot].quad && Apply(notes, pivot, first, second)) return true;
        }
        return false;
    }

    // Returns the next cell of the walk that may be a first pincer, or -1 at its end.
    static int GetPincer(const Notes& notes, int pivot, Walk& walk) {
        while (!walk.empty()) {
            const int cell = walk.front();
            walk = walk.subspan(1);
            if (cell != pivot && HasTwo(notes, cell) && (notes[cell] & notes[pivot])) return cell;
        }
        return -1;
    }
    // Returns the next pincer that has the pivot's other value.
    static int GetNextPincer(const Notes& notes, int pivot, int first, Walk& walk) {
        const Mask taken = notes[pivot] & notes[first];
        while (!walk.empty()) {
            const int cell = walk.front();
            walk = walk.subspan(1);
            if (cell != pivot && cell != first && HasTwo(notes, cell) &&
                std::has_single_bit(static_cast<Mask>(notes[cell] & notes[pivot])) && !(notes[cell] & taken))
                return cell;
        }
        return -1;
    }

    bool Apply(Notes& notes, int pivot, int first, int second) const {
        const Mask value = notes[first] & notes[second];
        if (!std::has_single_bit(value) || !MaskPincers(notes, value, pivot, first, second)) return false;
        if (notes.Logger()) {
            notes.Logger()->Log(fmt::format("YWing ({}): {} {} {} => {}", NameOf(Level()), pivot, first,
                                            second, std::countr_zero(value) + 1));
        }
        return true;
    }

    static bool MaskPincers(Notes& notes, Mask value, int pivot, int first, int second) {
        const GridLayout& shape = notes.Grid().Shape();
        const GridLayout::Place a = shape.places[first];
        const GridLayout::Place b = shape.places[second];
        bool changed = false;
        for (const int cell : shape.around[first]) {
            if (cell == pivot || cell == second) continue;
            const auto [row, column, quad] = shape.places[cell];
            const bool seesBoth = (quad == a.quad && (column == b.column || row == b.row)) ||
                                  (quad == b.quad && (column == a.column || row == a.row)) ||
                                  (column == a.column && row == b.row) ||
                                  (column == b.column && row == a.row);
            if (seesBoth) changed |= notes.Remove(cell, value);
        }
        return changed;
    }
};

constexpr YWingTechnique yWing;

}  // namespace

constinit const Technique& YWing = yWing;

}  // namespace generator
