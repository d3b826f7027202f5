/*
 * Gives the recipe for a level that no other provider claims: the level states, bound to their
 * interfaces, and the screen builder, to which the provider adds the saver for classic levels.
 */
#include "game/screen/DefaultGameContextSettings.h"

#include "game/play/InitLevelState.h"
#include "game/play/PauseLevelState.h"
#include "game/play/PlayLevelState.h"
#include "game/play/RestartLevelState.h"
#include "game/play/StartLevelState.h"
#include "game/screen/DefaultGameSaver.h"
#include "game/screen/GameScreenBuilder.h"

namespace game {

GameContextSettings GameContextSettings::Default() {
    return GameContextSettings()
        .WithState<IInitLevelState, InitLevelState>()
        .WithState<IStartLevelState, StartLevelState>()
        .WithState<IPlayLevelState, PlayLevelState>()
        .WithState<IRestartLevelState, RestartLevelState>()
        .WithState<IPauseLevelState, PauseLevelState>()
        .WithScreenBuilder<DefaultGameScreenBuilder>();
}

// Returns a recipe whatever the level is. `GameContextBuilder` relies on this, since it
// dereferences the result without a check.
std::optional<GameContextSettings> DefaultGameContextSettingsProvider::TryGetFor(const model::LevelInfo&) {
    return GameContextSettings::Default().WithSaver<DefaultGameSaver>();
}

}  // namespace game
