/*
 * Fills the container of the game screen with the services and views that its levels use. Views
 * that already sit in the scene are bound as instances through the references of this component,
 * and the rest is bound by class. What goes through `ForLevels` takes part in the level's calls,
 * in the order written here, while plain bindings are only there to be asked for.
 */
#include "game/screen/GameScreenInstaller.h"

#include "game/board/BoardInstaller.h"
#include "game/board/GridAnimator.h"
#include "game/board/GridController.h"
#include "game/board/GridsBuilder.h"
#include "game/board/map/MapHandler.h"
#include "game/board/zoom/ZoomHandler.h"
#include "game/input/DefaultInputHandler.h"
#include "game/input/DragAndDropInputHandler.h"
#include "game/input/FastInputErrorHandler.h"
#include "game/input/FastInputHandler.h"
#include "game/input/FastInputToggle.h"
#include "game/input/InputManager.h"
#include "game/level/ForLevels.h"
#include "game/level/GameScreenDialogsDispatcher.h"
#include "game/modes/DefaultGameContextSettings.h"
#include "game/modes/GameModesConfig.h"
#include "game/panel/InputPanelView.h"
#include "game/panel/pages/InputPagesTutorial.h"
#include "game/play/CheatsGameCompletion.h"
#include "game/play/SelectionService.h"
#include "game/screen/GameContextBuilder.h"
#include "game/tools/BoosterGameService.h"
#include "game/tools/EraseButton.h"
#include "game/tools/NoteButton.h"
#include "game/tools/ResourceButton.h"
#include "game/tools/UndoButton.h"
#include "game/tools/allnotes/AllNotesButton.h"
#include "game/tools/allnotes/AllNotesService.h"
#include "game/tools/autofinish/AutoFinishButton.h"
#include "game/tools/autofinish/AutoFinishService.h"
#include "game/tools/hints/HintReminderView.h"
#include "game/tools/hints/HintsService.h"
#include "meta/analytics/GameAnalyticsSender.h"
#include "meta/dialogs/LeaveLevelConfirmation.h"
#include "meta/dialogs/TutorialDialogsScheduler.h"
#include "social/cloud/ProgressUploader.h"

namespace game {

using namespace engine;

// The order matters: a level calls its services in the order of these bindings.
void GameScreenInstaller::InstallBindings(Container& container) {
    container.BindInstance(*_gameModesConfig);
    // Bound by its own class and not as `IGameContextSettingsProvider`. It accepts every level, so
    // among the listed providers it would keep those after it from being asked.
    // `GameContextBuilder` takes it as a separate argument and turns to it last.
    container.Bind<DefaultGameContextSettingsProvider>();
    container.Bind<GameContextBuilder>().As<IGameContextBuilder>();
    ForLevels(container.Bind<meta::TutorialDialogsScheduler>());
    ForLevels(container.Bind<GameScreenDialogsDispatcher>()).AsSelf();
    ForLevels(container.Bind<social::ProgressUploader>());
    ForLevels(container.Bind<SelectionService>()).As<ISelectionService>();
    ForLevels(container.Bind<meta::LeaveLevelConfirmation>()).As<ILeaveLevelConfirmation>();
    ForLevels(container.Bind<MapHandler>());

    // These references are dereferenced at once, so the scene must have set them before this runs.
    ForLevels(container.BindInstance(*_gridsBuilder)).AsSelf();
    ForLevels(container.BindInstance(*_inputPanel)).AsSelf();

    // The button itself is bound without `ForLevels`; the service after it has the place in the
    // order. The all notes and hint buttons below follow the same pattern.
    container.BindInstance(*_autoFinishButton);
    ForLevels(container.Bind<AutoFinishService>()).As<IAutoFinishService>();
    container.BindInstance(*_allNotesButton);
    ForLevels(container.Bind<AllNotesService>()).As<IAllNotesService>();
    ForLevels(container.Bind<CheatsGameCompletion>());
    // These three buttons have no service beside them and take part in the level's calls
    // themselves.
    ForLevels(container.BindInstance(*_eraseButton));
    ForLevels(container.BindInstance(*_notesButton));
    ForLevels(container.BindInstance(*_undoButton));
    ForLevels(container.Bind<meta::GameAnalyticsSender>());
    container.BindInstance(*_hintButton);
    ForLevels(container.Bind<HintsService>()).AsSelf();
    container.Bind<HintReminderView>().As<IHintReminderView>();

    // Three handlers share this interface, so a new way of input can be added as one more binding.
    ForLevels(container.Bind<DefaultInputHandler>()).As<IInputHandler>();
    ForLevels(container.Bind<DragAndDropInputHandler>()).As<IInputHandler>();
    // Fast input must have forgotten a level that stops before the manager takes the focus away: else that
    // would count as the player's wish to switch it off.
    ForLevels(container.Bind<FastInputHandler>()).As<IInputHandler>();
    ForLevels(container.Bind<FastInputErrorHandler>()).AsSelf();
    container.BindInstance(*_fastInputToggle);
    // Must stay below `FastInputHandler`, for the reason given there.
    ForLevels(container.Bind<InputManager>());
    ForLevels(container.Bind<InputPagesTutorial>());

    // Needs no view bound for it, since it looks up its indicator among the elements of the
    // screen.
    ForLevels(container.Bind<BoosterGameService>());
    // `GameScreenView` gets this service from the context by its class and uses it without a null
    // check, as it does with `FastInputHandler`.
    ForLevels(container.Bind<ZoomHandler>());

    ForLevels(container.Bind<GridController>()).As<IGridController>();
    ForLevels(container.Bind<GridAnimator>()).AsSelf();
    // Comes last, so the board views follow the grid controller and the animator in the order.
    BindBoardViews(container);
}

}  // namespace game
