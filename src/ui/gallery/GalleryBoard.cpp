/*
 * Runs a level on the board with this component standing in for the game screen, so that single
 * effects can be set off by hand. InstallBindings registers the level, its state and the board's
 * services; WhenStarted resolves them from the node's scope, builds the board and ties the state's
 * events to animations. From then on the action buttons go through Do, which calls the controller
 * or changes the level and its state. _context and _controller are null until WhenStarted, and
 * Play, Do and the cell methods use them unchecked.
 */
#include "ui/gallery/GalleryBoard.h"

#include <functional>
#include <map>

#include "engine/scene/Library.h"
#include "engine/ui/Label.h"
#include "game/board/BoardInstaller.h"
#include "game/board/GridAnimator.h"
#include "game/board/GridController.h"
#include "game/board/GridsBuilder.h"
#include "game/board/map/MapButton.h"
#include "game/board/map/MapHandler.h"
#include "game/board/zoom/ZoomHandler.h"
#include "game/board/zoom/ZoomToggle.h"
#include "game/play/GameState.h"
#include "game/play/SelectionService.h"
#include "game/screen/FeatureFlagsContainer.h"
#include "game/screen/GameContext.h"
#include "game/screen/IGameStatistics.h"
#include "meta/settings/FontSizeConfig.h"
#include "model/LevelFactory.h"
#include "model/SudokuGrid.h"
#include "ui/kit/buttons/BaseButton.h"

using namespace engine;

namespace ui {

void GalleryBoard::InstallBindings(Container& container) {
    container.BindInstance(container.Resolve<Library>().GetAsset<meta::FontSizeConfig>("settings/FontSizes"));
    // Save, StartLevel and both Clear overrides are empty, so a service that asks this screen for
    // them changes nothing.
    container.BindInstance<game::IGameScreen>(*this);
    container.BindInstance<game::IGameScreenBuilder>(*this);
    container.BindInstance<game::IGameSaver>(*this);
    container.Bind<game::EmptyGameStatistics>().As<game::IGameStatistics>();
    container.Bind<game::FeatureFlagsContainer>();
    container.Bind<game::SelectionService>()
        .As<game::ISelectionService, game::IGameService, game::IGameInitializedListener>();
    container.Bind<game::MapHandler>().As<game::IGameService, game::IGameStartedListener>();
    // The board already exists in the scene, so the instance itself is bound. As an IGameService
    // it is also enabled in the loop of WhenStarted, after its Build.
    container.BindInstance(*_board).As<game::IGameService>().AsSelf();
    container.Bind<game::ZoomHandler>().As<game::IGameService>();
    container.Bind<game::GridController>().As<game::IGridController, game::IGameService>();
    container.Bind<game::GridAnimator>().As<game::IGameService>();
    game::BindBoardViews(container);

    const std::shared_ptr<model::LevelInfo> level =
        model::LevelFactory::FromJson(_level, 0, model::ComplexityType::Easy);
    container.Bind<game::GameState>().With(level, false);
    container.Bind<game::GameContext>();
}

void GalleryBoard::WhenStarted() {
    Container& scope = *GetNode().Scope();
    _elements.AddElement(*_board);
    _elements.AddElement(*GetNode().FindDown<game::MapButton>());
    _elements.AddElement(*GetNode().FindDown<game::ZoomToggle>());
    _context = &scope.Resolve<game::GameContext>();
    _board->Build(*_context);
    for (game::IGameService* service : scope.ResolveAll<game::IGameService>()) service->Enable(*_context);
    _controller = &scope.Resolve<game::IGridController>();
    game::GameState& state = _context->GameState;
    // Selecting before the subscriptions below means that none of these handlers sees an event
    // raised by it.
    state.FirstSelect();
    _context->Initialized();
    for (Node* action : _actions->Children()) {
        // The handler keeps its own copy of the node's name, which is the key that Do looks up.
        // Renaming the node therefore changes or breaks its action.
        action->Find<BaseButton>()->OnClickEvent.Subscribe(this, [this, name = action->Name()] { Do(name); });
    }
    state.SuccessItemEvent.Subscribe(this, [this](model::LevelCell& cell) {
        Start(_controller->CorrectSolutionAnimation(cell));
        // Once all places of the entered digit are found, the collect animation starts too.
        // Neither task is awaited, so the two overlap.
        if (cell.GridData().IsAllFoundSymbols(cell.SymbolInfo().currentSolution)) {
            Start(_controller->CollectAnimation(cell));
        }
    });
    state.WrongItemEvent.Subscribe(
        this, [this](model::LevelCell& cell) { Start(_controller->WrongSolutionAnimation(cell)); });
    state.SuccessGameEvent.Subscribe(
        this, [this](model::LevelCell& cell) { Start(_controller->WinAnimation(&cell)); });
    Start(Play());
}

Task<> GalleryBoard::Play() {
    // Listeners such as MapHandler hear of the start only after this animation has ended. The
    // reveal action replays the animation without telling them again.
    co_await _controller->StartAnimation();
    for (game::IGameStartedListener* listener : GetNode().Scope()->ResolveAll<game::IGameStartedListener>()) {
        listener->OnGameStarted(_context->GameState);
    }
}

void GalleryBoard::WhenDestroyed() {
    if (_board) _board->Clear();
}

model::LevelCell& GalleryBoard::ChosenCell() const {
    model::LevelInfo& level = _context->LevelInfo();
    if (level.Selected()) return *level.Selected();
    model::LevelCell* open = level.ActiveGridData().FindWrongCell();
    // With no selection and no cell left to solve, the grid's first cell is taken, so callers get
    // a cell as long as the grid has one.
    return open ? *open : level.ActiveGridData()[0];
}

void GalleryBoard::Enter(int mask) {
    _context->GameState.UpdateItemGrid(&ChosenCell(), mask, nullptr, true);
}

// All notes that the rows, columns and boxes leave.
void GalleryBoard::WriteNotes() {
    for (model::PerGridData& grid : _context->LevelInfo().AllGrids()) {
        for (model::LevelCell& cell : grid.Cells()) {
            // Cells that hold a digit are passed over. The update event follows once, after all
            // grids, instead of once for each cell.
            if (cell.SymbolInfo().IsEmpty()) cell.SetNotes(grid.Grid().GetPossibleValues(cell.Index()));
        }
    }
    _context->GameState.RunUpdateStateEvent();
}

void GalleryBoard::SolveAllBut(const model::LevelCell& cell, bool isOnlyItsDigit) {
    const int value = cell.SymbolInfo().solution;
    for (model::PerGridData& grid : _context->LevelInfo().AllGrids()) {
        for (model::LevelCell& other : grid.Cells()) {
            // For a cell whose solution is 5, the digit action fills just the other fives, while
            // solve fills all other cells. The comparison is by address, so the cell must be a
            // reference into these grids, not a copy.
            const bool isMeant = !isOnlyItsDigit || other.SymbolInfo().solution == value;
            if (isMeant && &other != &cell)
                _context->LevelInfo().SetValue(other, other.SymbolInfo().solution);
        }
    }
    _context->GameState.RunUpdateStateEvent();
}

void GalleryBoard::Do(const std::string& action) {
    const auto solution = [this] { return ChosenCell().SymbolInfo().solution; };
    // For wrong, a solution of 1 gives 2 and any other, such as 7, gives 1, so the entry can't
    // match. The lambdas may refer to locals because the map is used up before Do returns.
    const std::map<std::string, std::function<void()>> actions = {
        {"reveal", [&] { Start(_controller->StartAnimation()); }},
        {"right", [&] { Enter(solution()); }},
        {"wrong", [&] { Enter(solution() == 1 ? 2 : 1); }},
        {"notes", [&] { WriteNotes(); }},
        {"note", [&] { _context->GameState.IsNote.SetValue(!_context->GameState.IsNote.Value()); }},
        {"digit", [&] { SolveAllBut(ChosenCell(), true); }},
        {"solve", [&] { SolveAllBut(ChosenCell(), false); }},
        {"hide", [&] { _controller->HideCells(); }},
        {"show", [&] { _controller->ShowCells(); }},
    };
    // A name without an entry makes at throw std::out_of_range, so a new button needs a line in
    // the map.
    actions.at(action)();
}

}  // namespace ui
