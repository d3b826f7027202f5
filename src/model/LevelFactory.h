#pragma once

#include <memory>
#include <string>
#include <string_view>

#include "model/ComplexityType.h"

namespace engine {
class Json;
}
namespace model {
class LevelDefinition;
class LevelInfo;
class SudokuGrid;
}  // namespace model

// Reads and writes puzzles as JSON, the form in which they are stored and downloaded. A text that holds no
// puzzle is logged and gives null.
namespace model::LevelFactory {

// Makes a new level. Check `IsValid` before playing it.
std::shared_ptr<LevelInfo> FromJson(std::string_view text, int index, ComplexityType complexityType);

std::shared_ptr<LevelDefinition> DefinitionFromJson(std::string_view text);
std::shared_ptr<LevelDefinition> DefinitionFromParsedJson(const engine::Json& root);

std::string DefinitionToJson(const LevelDefinition& definition);
std::string DefinitionToJson(const SudokuGrid& problem, const SudokuGrid& solution);

}  // namespace model::LevelFactory
