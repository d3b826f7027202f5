/*
 * Turns a seed into a new level, or an existing level into a similar one. Both ways fill a context
 * with the solution and a board to dig in, and the diggers then work on that board. A generator
 * keeps a reference to the settings inside its recipe, so the recipe must outlive it.
 */
#include "tools/generator/SudokuGenerator.h"

#include "model/SudokuGrid.h"
#include "tools/generator/filler/BitGridGenerator.h"

namespace generator {

SudokuGenerator::SudokuGenerator(const PuzzleGenerationSettings& recipe)
    : _settings(recipe.settings), _empty(*recipe.gridDefinition.Create()), _digger(_settings) {}

GeneratedSudoku SudokuGenerator::Generate(std::uint32_t seed) const {
    XORShift128 random(seed);
    SudokuGenerationContext context{_settings, random, GenerateBitGrid(_empty, random), _empty};
    _digger.DigHoles(context);
    return {std::move(context.problem), std::move(context.solution)};
}

Board SudokuGenerator::Vary(const GeneratedSudoku& level, XORShift128& random) const {
    SudokuGenerationContext context{_settings, random, level.solution, level.problem};
    const int cellsCount = level.problem.Shape().CellsCount();
    // For 81 cells this draws 8 times. A draw that hits a given or a cell already restored changes
    // nothing, so at most 8 cells come back.
    for (int i = 0; i < cellsCount / 10; ++i) {
        const int cell = random.NextIntRange(0, cellsCount);
        if (context.problem[cell] == 0) context.problem.SetValue(cell, level.solution[cell]);
    }
    _digger.defaultDigger.DigHoles(context);
    return std::move(context.problem);
}

}  // namespace generator
