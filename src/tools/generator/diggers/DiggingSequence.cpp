/*
 * Lists the cells of a square grid, numbered row by row from 0, in the order that a type asks for.
 * Each order is a rearrangement of the same list, so every cell comes up exactly once. Only the
 * Random type draws from the generator.
 */
#include "tools/generator/diggers/DiggingSequence.h"

#include <algorithm>
#include <numeric>
#include <stdexcept>

#include "tools/generator/XORShift128.h"

namespace generator {
namespace {

std::vector<int> Shuffled(std::vector<int> cells, XORShift128& random) {
    const int count = static_cast<int>(cells.size());
    // Each place swaps with itself or a later one, so places already drawn stay fixed.
    for (int i = 0; i < count; ++i) std::swap(cells[i], cells[random.NextIntRange(i, count)]);
    return cells;
}

// Turns back at the end of every row.
std::vector<int> Serpentine(std::vector<int> cells, int gridSize) {
    // Reversing the odd rows makes each cell a neighbour of the one before. A grid of size 3 gives
    // 0 1 2 5 4 3 6 7 8.
    for (int row = 1; row < gridSize; row += 2) {
        const auto first = cells.begin() + row * gridSize;
        std::reverse(first, first + gridSize);
    }
    return cells;
}

std::vector<int> EverySecondFirst(const std::vector<int>& path) {
    std::vector<int> cells;
    // Along a serpentine path this takes the cells like the colours of a chessboard: for size 3
    // first 0 2 4 6 8, then 1 5 3 7.
    for (const std::size_t start : {0, 1}) {
        for (std::size_t i = start; i < path.size(); i += 2) cells.push_back(path[i]);
    }
    return cells;
}

}  // namespace

std::vector<int> CellsInSequence(DiggingSequenceType type, int gridSize, XORShift128& random) {
    std::vector<int> cells(static_cast<std::size_t>(gridSize) * gridSize);
    std::iota(cells.begin(), cells.end(), 0);
    switch (type) {
        case DiggingSequenceType::Random:
            return Shuffled(std::move(cells), random);
        case DiggingSequenceType::SkipOne:
            return EverySecondFirst(Serpentine(std::move(cells), gridSize));
        case DiggingSequenceType::WanderingAlongS:
            return Serpentine(std::move(cells), gridSize);
        case DiggingSequenceType::Consecutive:
            return cells;
    }
    throw std::out_of_range("no such digging sequence");
}

}  // namespace generator
