#include "game/screen/GameScreenInstaller.h"

#include "game/analytics/GameAnalyticsSender.h"
#include "game/board/BoardInstaller.h"
#include "game/board/GridAnimator.h"
#include "game/board/GridController.h"
#include "game/board/GridsBuilder.h"
#include "game/play/RemoteStorageSyncListener.h"
#include "game/play/SelectionService.h"
#include "game/screen/DefaultGameContextSettings.h"
#include "game/screen/ForLevels.h"
#include "game/screen/GameContextBuilder.h"
#include "game/screen/GameModesConfig.h"
#include "game/screen/GameScreenDialogsDispatcher.h"
#include "game/screen/TutorialDialogsScheduler.h"
#include "provisional/PlainDialogs.h"

namespace game {

using namespace engine;

// Those that are still to come have their places in comments.
void GameScreenInstaller::InstallBindings(Container& container) {
    container.BindInstance(*_gameModesConfig);
    container.Bind<DefaultGameContextSettingsProvider>();
    container.Bind<GameContextBuilder>().As<IGameContextBuilder>();
    ForLevels(container.Bind<TutorialDialogsScheduler>());
    ForLevels(container.Bind<GameScreenDialogsDispatcher>()).AsSelf();
    ForLevels(container.Bind<RemoteStorageSyncListener>());
    ForLevels(container.Bind<SelectionService>()).As<ISelectionService>();
    ForLevels(container.Bind<provisional::LeaveConfirmation>()).As<meta::ILeaveLevelConfirmation>();
    // MapHandler

    ForLevels(container.BindInstance(*_gridsBuilder)).AsSelf();
    // InputPanelView

    // AutoFinishService
    // AllNotesService
    // CheatsGameCompletion
    // EraseButton, NoteButton, UndoButton
    ForLevels(container.Bind<GameAnalyticsSender>());
    // HintsService, HintReminderView, SuggestHintMessageSettings

    // InputConfig
    // DefaultInputHandler, DragAndDropInputHandler
    // FastInputHandler, FastInputErrorHandler, FastInputToggle
    // InputManager, which must hear that a level stops after fast input has forgotten it
    // InputPagesTutorial

    // BoosterGameService, BoosterAppbarButton, BoosterOffer
    // ZoomHandler

    ForLevels(container.Bind<GridController>()).As<IGridController>();
    ForLevels(container.Bind<GridAnimator>()).AsSelf();
    BindBoardViews(container);
}

}  // namespace game
