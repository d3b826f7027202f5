#pragma once

#include <string>

#include "model/LevelFactory.h"
#include "model/LevelInfo.h"
#include "model/LevelSerializer.h"

namespace model {

// The puzzles in tests/model/levels/: nine, six, sixteen, pattern, two, five.
std::string LevelText(const std::string& name);
std::shared_ptr<LevelInfo> MakeLevel(const std::string& name);

// The serializer with the converters of the model.
ILevelSerializer& Serializer();

// Finds cells by what is in them.
template <class Condition>
LevelCell& FindCell(PerGridData& grid, const Condition& condition) {
    for (LevelCell& cell : grid.Cells()) {
        if (condition(cell)) return cell;
    }
    throw std::logic_error("the puzzle has no such cell");
}

}  // namespace model
