/*
 * Puts together two recipes, one on top of the other. The shared one gives each state of a level
 * its class and adds the routines and the screen builder that modes start from; the classic one
 * adds saving, timing, pausing, the header, statistics and services to it. Both only describe a
 * level: objects come about later, when InstallBindings and then FillContext apply the recipe to
 * the level's container.
 */
#include "game/modes/DefaultGameContextSettings.h"

#include "data/statistics/ICoreLevelStatistics.h"
#include "game/header/HeaderRoutines.h"
#include "game/modes/DefaultExitHandler.h"
#include "game/modes/GameScreenBuilder.h"
#include "game/play/CompleteLevelState.h"
#include "game/play/InitLevelState.h"
#include "game/play/LevelAnimationsRoutine.h"
#include "game/play/LevelTimerRoutine.h"
#include "game/play/LoseLevelState.h"
#include "game/play/PauseLevelState.h"
#include "game/play/PlayLevelState.h"
#include "game/play/RestartLevelState.h"
#include "game/play/StartLevelState.h"
#include "game/saving/AutoSaveRoutine.h"
#include "game/saving/DefaultGameSaver.h"
#include "game/saving/LevelHistoryRemoveService.h"
#include "game/tools/hints/AfkHintReminder.h"
#include "game/tools/hints/MistakeHintReminder.h"
#include "model/LevelInfo.h"

namespace game {

// InstallBindings throws for this recipe as it stands, until WithSaver has been called on it.
// Statistics stay at the empty default unless a mode sets its own.
GameContextSettings GameContextSettings::Default() {
    return GameContextSettings()
        .WithState<IInitLevelState, InitLevelState>()
        .WithState<IStartLevelState, StartLevelState>()
        .WithState<IPlayLevelState, PlayLevelState>()
        .WithState<ICompleteLevelState, CompleteLevelState>()
        .WithState<ILoseLevelState, LoseLevelState>()
        .WithState<IRestartLevelState, RestartLevelState>()
        .WithState<IPauseLevelState, PauseLevelState>()
        .WithRoutine<AfkHintReminder, IPlayLevelState>()
        .WithRoutine<MistakeHintReminder, IPlayLevelState>()
        .WithRoutine<LevelLivesRoutine>()
        .WithRoutine<LevelAnimationsRoutine>()
        .WithScreenBuilder<DefaultGameScreenBuilder>();
}

// The answer is a recipe for any level, never nothing, so this provider must be asked after those
// of the other modes, or it would take their levels. The statistics key is fixed here, from the
// level's complexityType.
std::optional<GameContextSettings> DefaultGameContextSettingsProvider::TryGetFor(
    const model::LevelInfo& level) {
    return GameContextSettings::Default()
        .WithRoutine<AutoSaveRoutine, IPlayLevelState>()
        .WithRoutine<LevelTimerRoutine, IPlayLevelState>()
        .WithRoutine<LevelPauseRoutine, IPlayLevelState>()
        .WithRoutine<InitHeaderRoutine, IInitLevelState>()
        .WithStatistics<statistics::ICoreLevelStatistics>(
            statistics::CoreLevelsStatsKey(level.complexityType))
        .WithService<DefaultExitHandler, IExitHandler>()
        .WithService<LevelHistoryRemoveService>()
        .WithSaver<DefaultGameSaver>();
}

}  // namespace game
