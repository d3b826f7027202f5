/*
 * Decides how a lesson is assembled: TryGetFor looks at the level's mark and returns the default
 * game settings, changed for that lesson. The 4x4 lesson runs through scripted states on a screen
 * of its own, while the 6x6 lesson replaces the playing state and keeps the default screen
 * builder. Both use the same exit handler, saver and mistake reminder.
 */
#include "game/tutorial/mode/TutorialGameContextSettingsProvider.h"

#include "game/tools/hints/AfkHintReminder.h"
#include "game/tools/hints/MistakeHintReminder.h"
#include "game/tutorial/TutorialLevelComponents.h"
#include "game/tutorial/mode/Tutorial4X4GameScreenBuilder.h"
#include "game/tutorial/mode/TutorialExitHandler.h"
#include "game/tutorial/mode/TutorialGameSaver.h"
#include "game/tutorial/mode/TutorialRoutines.h"
#include "game/tutorial/script/CompleteTutorialLevelStates.h"
#include "game/tutorial/script/DisableTutorialConstraintsState.h"
#include "game/tutorial/script/EnterNumbersTutorialState.h"
#include "game/tutorial/script/Init4X4TutorialLevelState.h"
#include "game/tutorial/script/PlayTutorialLevelStates.h"
#include "game/tutorial/script/SelectionTutorialState.h"
#include "game/tutorial/script/TutorialCellsService.h"
#include "game/tutorial/views/TutorialCellBlockService.h"

namespace game {

namespace {

// States reach each other and their services by type, so what they use must be listed here:
// EnterNumbersTutorialState enters DisableTutorialConstraintsState, which enters
// Play4X4TutorialLevelState, and the first two need TutorialCellsService. WithState takes the
// interface first, whereas WithService takes it last.
GameContextSettings Get4X4Settings() {
    return GameContextSettings::Default()
        .WithState<IInitLevelState, Init4X4TutorialLevelState>()
        .WithState<SelectionTutorialState>()
        .WithState<EnterNumbersTutorialState>()
        .WithState<DisableTutorialConstraintsState>()
        .WithState<Play4X4TutorialLevelState>()
        .WithState<Complete4X4TutorialLevelState>()
        .WithRoutine<DisableOnlineRequirementTutorialRoutine>()
        .WithRoutine<TutorialSkipButtonRoutine>()
        .WithRoutine<TutorialMistakeHintReminder, Play4X4TutorialLevelState>()
        .WithoutRoutine<MistakeHintReminder>()
        .WithoutRoutine<AfkHintReminder>()
        .WithService<TutorialCellsService>()
        .WithService<TutorialCellBlockService, ITutorialCellBlockService>()
        .WithService<TutorialExitHandler, IExitHandler>()
        .WithScreenBuilder<Tutorial4X4GameScreenBuilder>()
        .WithSaver<TutorialGameSaver>();
}

// TutorialSkipButtonRoutine does not fit here, as it needs the SkipTutorialView that
// Tutorial4X4GameScreenBuilder adds. The mistake reminder is tied to no state, whereas in the 4x4
// lesson it belongs to the playing state.
GameContextSettings Get6X6Settings() {
    return GameContextSettings::Default()
        .WithState<IPlayLevelState, Play6X6TutorialLevelState>()
        .WithState<Complete6X6TutorialLevelState>()
        .WithRoutine<DisableOnlineRequirementTutorialRoutine>()
        .WithRoutine<Init6X6TutorialScreenRoutine>()
        .WithRoutine<NoFirstSelectionTutorialRoutine, IStartLevelState>()
        .WithRoutine<TutorialMistakeHintReminder>()
        .WithoutRoutine<MistakeHintReminder>()
        .WithoutRoutine<AfkHintReminder>()
        .WithService<TutorialExitHandler, IExitHandler>()
        .WithSaver<TutorialGameSaver>();
}

}  // namespace

std::optional<GameContextSettings> TutorialGameContextSettingsProvider::TryGetFor(
    const model::LevelInfo& level) {
    if (IsTutorial4X4(level)) return Get4X4Settings();
    if (IsTutorial6X6(level)) return Get6X6Settings();
    // No value means that the level is not a lesson.
    return std::nullopt;
}

}  // namespace game
