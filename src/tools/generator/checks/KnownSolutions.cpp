/*
 * Reduces a solution to a text that is the same for all its turned, mirrored and renumbered
 * copies, so that comparing texts finds such copies. The board is laid out as one square picture,
 * read in eight ways, and the smallest text is kept.
 */
#include "tools/generator/checks/KnownSolutions.h"

#include <algorithm>

#include "tools/generator/mutations/RotorUtility.h"

namespace generator {
namespace {

using model::Point;

// The values of all grids where they lie in one square, 0 between the grids.
struct Picture {
    explicit Picture(const Board& board) {
        for (const GridLayout& grid : board.Shape().Grids()) {
            // The square reaches to the furthest grid: an offset of 12 and a size of 9 give 21 x
            // 21 places.
            size = std::max({size, grid.offset.x + grid.Size(), grid.offset.y + grid.Size()});
        }
        values.resize(static_cast<std::size_t>(size) * size);
        for (const GridLayout& grid : board.Shape().Grids()) {
            for (int cell = 0; cell < grid.TotalElements(); ++cell) {
                const auto [x, y] = grid.offset + grid.FlatToGridIndex(cell);
                // Each grid has its own run of cells in the board. Where grids overlap, a place is
                // written more than once, which does no harm as long as the grids agree there.
                values[y * size + x] = board[grid.firstCell + cell];
            }
        }
    }

    int size = 0;
    std::vector<Mask> values;
};

// Reads the picture after a turn, and mirrored or not. The digits get new names in the order in which they
// appear.
std::string Read(const Picture& picture, int turns, bool isMirrored) {
    std::string text;
    // The 0 stands first so that gaps are read as '0' and the digits begin at '1'.
    std::vector<Mask> digits = {0};
    for (int cell = 0; cell < picture.size * picture.size; ++cell) {
        Point place = {cell % picture.size, cell / picture.size};
        const Point last = {picture.size - 1, picture.size - 1};
        if (isMirrored) place = ReflectorUtility::ReflectHorizontal(place, {}, last);
        if (turns != 0) place = RotorUtility::GetRotor(turns)(place, {picture.size, picture.size});
        const Mask value = picture.values[place.y * picture.size + place.x];
        const auto digit = std::ranges::find(digits, value);
        // A new value is not found, and its distance is then the index it gets below: 5 3 5 7
        // becomes "1213". Past nine the characters go on with ':', which still keeps them
        // distinct.
        text += static_cast<char>('0' + (digit - digits.begin()));
        if (digit == digits.end()) digits.push_back(value);
    }
    return text;
}

}  // namespace

std::string KnownSolutions::CommonForm(const Board& solution) {
    const Picture picture(solution);
    std::string first;
    for (int turns = 0; turns < 4; ++turns) {
        for (const bool isMirrored : {false, true}) {
            std::string text = Read(picture, turns, isMirrored);
            if (first.empty() || text < first) first = std::move(text);
        }
    }
    return first;
}

}  // namespace generator
