/*
 * Turns grids and masks into text for logs. ToGrid draws a single grid, and AlignGrids joins two
 * such drawings line by line. The compact form takes its characters from SaveHelper and adds a
 * number and an offset when there are several grids.
 */
#include "tools/generator/logging/LoggingHelper.h"

#include <fmt/format.h>
#include <fmt/ranges.h>

#include "model/BitOperations.h"
#include "model/Enumerators.h"
#include "model/SudokuGrid.h"
#include "model/saving/SaveHelper.h"

namespace generator::LoggingHelper {

void AppendValues(std::string& text, int mask) {
    std::vector<int> values;
    for (const int bit : model::BitsEnumerator(mask, 32))
        values.push_back(model::BitOperations::ToValue(bit));
    text += fmt::format("{}", fmt::join(values, " "));
}

void AppendHorizontalDivider(std::string& text, int count) {
    text.append(static_cast<std::size_t>(count), '-').push_back('\n');
}

std::string ToGrid(const model::SudokuGrid& grid) {
    const auto [width, height] = grid.QuadSize();
    const int digits = grid.Size() > 10 ? 2 : 1;
    const int length = width + (width + 1) * height + grid.Size() * digits + 1;
    std::string text;
    for (int cell = 0; cell < grid.TotalElements(); ++cell) {
        const auto [column, row] = grid.FlatToGridIndex(cell);
        // Boxes three rows high get a divider above rows 0, 3 and 6; the one below the last row
        // follows after the loop.
        if (column == 0 && row % height == 0) AppendHorizontalDivider(text, length);
        if (column % width == 0) text += "| ";
        // The inner braces take the width from digits, so with two digits a 7 is written as 07 and
        // the columns stay aligned.
        text += fmt::format("{:0{}} ", model::BitOperations::ToValue(grid[cell]), digits);
        if (column == grid.Size() - 1) text += "|\n";
    }
    AppendHorizontalDivider(text, length);
    return text;
}

std::string AlignGrids(const model::SudokuGrid& problem, const model::SudokuGrid* solution) {
    std::string left = ToGrid(problem);
    if (!solution) return left;
    const std::string right = ToGrid(*solution);
    std::string text;
    for (std::size_t start = 0; start < left.size();) {
        // Each line of a drawing ends with a line break, so the search finds one as long as start
        // is inside the text.
        const std::size_t length = left.find('\n', start) - start;
        // The right half is cut at the positions found in the left one, so both grids must have
        // the same size and box shape.
        text += left.substr(start, length) + "\t" + right.substr(start, length) + "\n";
        start += length + 1;
    }
    return text;
}

std::string AllGridsToValuesString(const model::SudokuGrid& grid) {
    if (grid.AllGrids().size() == 1) return model::SaveHelper::ToValuesString(grid);
    std::vector<std::string> lines;
    for (const auto& [member, index, offset] : grid.AllGrids()) {
        lines.push_back(fmt::format("{}, ({}, {}): {}", index, offset.x, offset.y,
                                    model::SaveHelper::ToValuesString(*member)));
    }
    return fmt::format("{}", fmt::join(lines, "\n"));
}

}  // namespace generator::LoggingHelper
