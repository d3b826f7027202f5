#pragma once

#include <string_view>

// The lines of a solution log that tell how a level or a grid ended.
namespace generator::CommonMessages {

inline constexpr std::string_view LevelFailed = "Failed to solve the level";
inline constexpr std::string_view LevelSolved = "Level solved";
inline constexpr std::string_view LevelNotUnique = "Solution differs from intended one";
inline constexpr std::string_view ChangeGrid = "Change Grid";
inline constexpr std::string_view GridSolved = "Grid Solved";

}  // namespace generator::CommonMessages
