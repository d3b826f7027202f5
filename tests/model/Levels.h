/*
 * Gives the tests levels by puzzle name, one shared serializer, and helpers that pick a cell by
 * its contents or a value that is wrong for it.
 */
#pragma once

#include <fstream>
#include <string>

#include "model/LevelFactory.h"
#include "model/LevelInfo.h"
#include "model/saving/HistoryLevelConverter.h"
#include "model/saving/LegacyLevelConverter.h"
#include "model/saving/LevelStateConverter.h"

namespace model {

// The puzzles in tests/model/levels/: nine, six, sixteen, pattern, two, five.
inline std::string LevelText(const std::string& name) {
    // The path is relative, so the tests must be started from the directory that holds tests/.
    std::ifstream file("tests/model/levels/" + name + ".json");
    std::string text;
    if (!std::getline(file, text)) throw std::runtime_error("no puzzle " + name);
    return text;
}
inline std::shared_ptr<LevelInfo> MakeLevel(const std::string& name) {
    return LevelFactory::FromJson(LevelText(name), 0, ComplexityType::Easy);
}

// The serializer with the converters of the model.
inline ILevelSerializer& Serializer() {
    static LevelStateConverter state;
    static LegacyLevelConverter counters;
    static HistoryLevelConverter history;
    // The serializer gets the addresses of the converters; as they are built first, they are
    // destroyed after it.
    static LevelSerializer serializer(engine::All<ILevelJsonConverter>{{&state, &counters, &history}});
    return serializer;
}

// Finds cells by what is in them.
template <class Condition>
LevelCell& FindCell(PerGridData& grid, const Condition& condition) {
    for (LevelCell& cell : grid.Cells()) {
        if (condition(cell)) return cell;
    }
    // Throwing lets callers use the reference without a check.
    throw std::logic_error("the puzzle has no such cell");
}
inline LevelCell& FindOpenCell(PerGridData& grid) {
    return FindCell(grid, [](const LevelCell& cell) { return cell.SymbolInfo().IsEmpty(); });
}

inline int WrongValue(const LevelCell& cell) {
    // Values are masks: a cell whose solution is 1 gets mask 2, the value 2, and other cells get
    // the value 1.
    return cell.SymbolInfo().solution == 1 ? 2 : 1;
}

}  // namespace model
