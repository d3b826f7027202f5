#pragma once

#include <string>

#include "app/Game.h"
#include "data/storage/IDatabase.h"

// These functions run in the game's process; pass them to `Robot::Ask`.
namespace robot {

// Returns one of the game's storages: `Stored<data::GenericStorage>(game).Hints.SetValue(0)`.
template <class Storage>
Storage& Stored(app::Game& game) {
    return game.Services().Resolve<data::IDatabase>().Get<Storage>();
}

// These return the class name of the current dialog or screen, or an empty text if there is none.
std::string CurrentDialog(app::Game& game);
std::string CurrentScreen(app::Game& game);

// Returns the classic level in progress as it would be saved.
std::string ClassicLevelText(app::Game& game);
// Returns the last request to open an address, or nothing.
std::string LastOpenedAddress(app::Game& game);

// Gives the window another size while the game runs: `Ask(ResizeWindow<450, 1130>)`.
void ResizeWindowTo(int width, int height);
template <int Width, int Height>
void ResizeWindow(app::Game&) {
    ResizeWindowTo(Width, Height);
}

// Opens a level of another kind than the classic one, from tests/model/levels: `Ask(OpenLevel<Sixteen>)`.
void OpenLevelNamed(app::Game& game, const char* name);
template <const char* Name>
void OpenLevel(app::Game& game) {
    OpenLevelNamed(game, Name);
}
inline constexpr char Six[] = "six";
inline constexpr char Sixteen[] = "sixteen";
inline constexpr char Pattern[] = "pattern";
inline constexpr char Two[] = "two";
inline constexpr char Five[] = "five";

}  // namespace robot
