#include "tools/generator/filler/BitGridGenerator.h"

#include <algorithm>
#include <bit>
#include <numeric>
#include <stdexcept>

#include "model/BitOperations.h"
#include "tools/generator/XORShift128.h"
#include "tools/generator/solver/CompletionSearch.h"

namespace generator {
namespace {

using Cells = std::span<const std::uint16_t>;

// Fills one grid of a board after the other. Every value is looked at before it stays: when no completion of
// the whole puzzle shows up soon, it is taken back at once. Finding that out only at the dead end would take
// seconds for some 9 x 9 grids and hours for larger ones.
class Filler {
public:
    Filler(Board& board, XORShift128& random) : _board(board), _random(random), _search(board.Shape()) {
        if (!_search.CanComplete(board)) throw std::invalid_argument("no grid meets all constraints");
    }

    // A modified grid holds values or restrictions of a neighbour that was filled before.
    void FillGrid(int index, bool isModified) {
        BoardGrid grid(_board, index);
        if (const auto patterns = grid.UnitsOf(UnitKind::Pattern); !patterns.empty()) {
            FillRandomly(grid, patterns.front().cells);
        } else if (!isModified && grid.Size() > 4) {
            FillDiagonal(grid);
        }
        std::vector<std::uint16_t> cells(grid.TotalElements());
        std::iota(cells.begin(), cells.end(), 0);
        std::ranges::sort(cells, {}, [&](int cell) {
            return std::pair(std::popcount(grid.GetPossibleValues(cell)), cell);
        });
        FillRandomly(grid, cells);
    }

private:
    void FillRandomly(BoardGrid& grid, Cells cells) {
        // Even without one wrong guess an empty grid takes nearly as many guesses as it has cells.
        const int mostGuesses = 2 * _board.Shape().CellsCount();
        for (const int cell : cells) {
            for (int rest = grid.GetPossibleValues(cell); grid[cell] == 0;) {
                const int value = model::BitOperations::GetRandomValueFromMask(rest, grid.Size(), _random);
                grid.SetValue(cell, static_cast<Mask>(value));
                const bool isKnownToFit = _search.Solution()[grid.Shape().firstCell + cell] == value;
                if (!isKnownToFit && _search.CountSolutions(_board, 1, mostGuesses) == 0)
                    grid.RemoveValue(cell);
                rest &= ~value;
            }
        }
    }

    // Boxes that share no row and no column do not restrict each other.
    void FillDiagonal(BoardGrid& grid) {
        const auto [width, height] = grid.Shape().QuadSize();
        std::vector<int> quads = {0, grid.Size() - 1};
        if (width == height) {
            quads.clear();
            for (int i = 0; i < width; ++i) quads.push_back(grid.Shape().FlattenQuadIndex({i, i}));
        }
        for (const int quad : quads) FillRandomly(grid, grid.Shape().CellsOf(UnitKind::Quad, quad));
    }

    Board& _board;
    XORShift128& _random;
    CompletionSearch _search;
};

struct PrioritizedBitGrid {
    int index;
    int overlaps;
    bool isModified = false;
};

bool IsModified(Board& board, int index) {
    const BoardGrid grid(board, index);
    const std::span possible(grid.PossibleValues(), static_cast<std::size_t>(grid.TotalElements()));
    return std::ranges::any_of(possible, [&](int values) { return values != grid.Shape().Max(); });
}

// Fills first the grids that no filled neighbour has touched, and among them those with the fewest
// neighbours.
void FillPrioritized(Board& board, Filler& filler) {
    const std::vector<GridLayout>& layouts = board.Shape().Grids();
    std::vector<PrioritizedBitGrid> grids;
    for (int i = 0; i < board.GridsCount(); ++i) {
        const auto overlaps = [&](const GridLayout& other) { return other.Overlaps(layouts[i]); };
        grids.emplace_back(i, static_cast<int>(std::ranges::count_if(layouts, overlaps)));
    }
    while (!grids.empty()) {
        const auto next = std::ranges::min_element(grids, {}, [](const PrioritizedBitGrid& grid) {
            return std::pair(grid.isModified, grid.overlaps);
        });
        filler.FillGrid(next->index, next->isModified);
        grids.erase(next);
        for (PrioritizedBitGrid& grid : grids) grid.isModified = IsModified(board, grid.index);
    }
}

}  // namespace

Board GenerateBitGrid(const Board& empty, XORShift128& random) {
    Board board = empty;
    Filler filler(board, random);
    if (board.GridsCount() > 2) {
        FillPrioritized(board, filler);
    } else {
        for (int i = 0; i < board.GridsCount(); ++i) filler.FillGrid(i, i != 0);
    }
    return board;
}

}  // namespace generator
