#pragma once

#include <array>
#include <string_view>

#include "model/LevelCell.h"

// Where the colours of a cell stand in the themes.
namespace game::CellThemes {

constexpr std::string_view NoteBackground = "Screens.GameScreen.CenterPanel.Grid.Item.Background.Notes";
constexpr std::string_view NoteText = "digit.note";
constexpr std::string_view PatternMark = "board.pattern";

// The keys are indexed by `SelectType`.
constexpr std::array<std::string_view, 7> ThemeBackgroundKeys = {
    "Screens.GameScreen.CenterPanel.Grid.Item.Background.NotSelect",
    "Screens.GameScreen.CenterPanel.Grid.Item.Background.Select",
    "Screens.GameScreen.CenterPanel.Grid.Item.Background.SelectError",
    "Screens.GameScreen.CenterPanel.Grid.Item.Background.SelectGroupGrid",
    "Screens.GameScreen.CenterPanel.Grid.Item.Background.SelectGroupNumber",
    "Screens.GameScreen.CenterPanel.Grid.Item.Background.SelectGroupNumberError",
    "Screens.GameScreen.CenterPanel.Grid.Item.Background.NotSelectPattern"};
// The keys are indexed by `SymbolStateType`.
constexpr std::array<std::string_view, 4> ThemeTextKeys = {
    "Screens.GameScreen.CenterPanel.Grid.Item.Text.Usual",
    "Screens.GameScreen.CenterPanel.Grid.Item.Text.Success",
    "Screens.GameScreen.CenterPanel.Grid.Item.Text.Error",
    "Screens.GameScreen.CenterPanel.Grid.Item.Text.Select"};

constexpr std::string_view Of(model::SelectType type) {
    return ThemeBackgroundKeys.at(static_cast<std::size_t>(type));
}
constexpr std::string_view Of(model::SymbolStateType type) {
    return ThemeTextKeys.at(static_cast<std::size_t>(type));
}

// A blocked cell looks like an empty one that nobody has chosen.
inline std::string_view BackgroundOf(const model::LevelCell& cell) {
    return Of(cell.IsBlocked() ? model::SelectType::None : cell.GetBackgroundSelectionType());
}
inline std::string_view TextOf(const model::LevelCell& cell) {
    if (cell.IsBlocked()) return Of(model::SymbolStateType::Usual);
    // A wrong digit is red from the moment of its entry, when it is still selected.
    const bool isSelected = cell.SelectType() == model::SelectType::Selected;
    return Of(isSelected ? model::SymbolStateType::Select : cell.SymbolInfo().SymbolStateType());
}

}  // namespace game::CellThemes
