/*
 * Watches a level's progress and offers to fill what is left once few enough cells remain. Game
 * events lead to Look, which compares the remaining cells with the settings and shows or withdraws
 * the button through SetAvailable. A click withdraws the offer and starts Fill, a coroutine that
 * corrects one cell after another and then finishes the level. Enable must come before the level's
 * events, since it reads the flag that SetAvailable checks.
 */
#include "game/tools/autofinish/AutoFinishService.h"

#include <algorithm>

#include "data/statistics/ILevelStatistics.h"
#include "data/statistics/IStatisticsManager.h"
#include "engine/async/Waits.h"
#include "engine/tween/Motions.h"
#include "engine/tween/Tweens.h"
#include "engine/ui/Label.h"
#include "game/board/CellAdapter.h"
#include "game/board/CellView.h"
#include "game/board/GridsBuilder.h"
#include "game/level/FeatureFlagsContainer.h"
#include "game/level/GameContext.h"
#include "game/level/GameModeLevelComponent.h"
#include "game/level/GameState.h"
#include "game/level/IGridController.h"
#include "game/play/SelectionService.h"
#include "game/tools/MechanicsEvents.h"
#include "game/tools/autofinish/AutoFinishButton.h"
#include "game/tools/autofinish/AutoFinishSettings.h"
#include "model/LevelDefinition.h"
#include "model/LevelProgressCalculator.h"
#include "ui/activities/IInputBlock.h"

namespace game {

using namespace engine;
using model::LevelCell;
using model::PerGridData;

namespace {

// The pause between two digits is longer than the growth of one, so each digit has reached its
// full size before the next appears.
constexpr double NumberDelay = 0.1875;
constexpr double NumberDuration = 0.15;

// Returns the grids from top to bottom, and from left to right within a row.
std::vector<PerGridData*> GridsInReadingOrder(model::LevelInfo& level) {
    std::vector<PerGridData*> grids;
    for (PerGridData& grid : level.AllGrids()) grids.push_back(&grid);
    // The pair compares y before x: offsets (6,0), (0,6) and (0,0) come out as (0,0), (6,0),
    // (0,6). Grids with equal offsets keep the level's order.
    std::ranges::stable_sort(
        grids, {}, [](const PerGridData* grid) { return std::pair(grid->Offset().y, grid->Offset().x); });
    return grids;
}

}  // namespace

AutoFinishService::AutoFinishService(AutoFinishButton& button,
                                     data::IConfigProvider<AutoFinishSettings>& settings,
                                     analytics::AnalyticEvents& analytics, ui::IInputBlock& inputBlock,
                                     statistics::IStatisticsManager& statistics)
    : _button(button),
      _settings(settings),
      _analytics(analytics),
      _inputBlock(inputBlock),
      _statistics(statistics) {
    _button.Clicked.Subscribe(this, &AutoFinishService::OnClicked);
}

void AutoFinishService::Enable(GameContext& context) {
    _context = &context;
    _isInMode = context.FeatureFlags.Get(Flags::Enabled, true);
    _board = context.GameScreen.GetElement<GridsBuilder>();
}

void AutoFinishService::Disable(GameContext&) {
    _context = nullptr;
    _board = nullptr;
}

void AutoFinishService::OnGameInitialized(GameState& gameState) {
    _gameState = &gameState;
    _isUsed = false;
    // The button is switched off directly, because SetAvailable(false) returns early when no offer
    // is recorded and would leave the button as it was.
    _button.Disable();
    gameState.SuccessItemEvent.Subscribe(this, [this](LevelCell&) { Look(); });
    gameState.SuccessGameEvent.Subscribe(this, [this](LevelCell&) { SetAvailable(false); });
}

void AutoFinishService::OnGameStopped(GameState& gameState) {
    gameState.SuccessItemEvent.Unsubscribe(this);
    gameState.SuccessGameEvent.Unsubscribe(this);
    SetAvailable(false);
    _gameState = nullptr;
}

void AutoFinishService::SetAvailable(bool isAvailable) {
    // Look runs after every successful entry, often with the same answer. Stopping here keeps the
    // report to one for each offer, not one for each entry.
    if (!_isInMode || _isAvailable == isAvailable) return;
    _isAvailable = isAvailable;
    if (!isAvailable) return _button.Disable();
    _analytics.GetEvent<AutoFinishEvent>().Show(_gameState->LevelInfo());
    _button.Enable();
}

// A player who has never finished a level should finish the first one by hand.
bool AutoFinishService::CanOffer() const {
    const AutoFinishSettings& settings = _settings.Get();
    // Without a level state there is nothing to offer. This check also lets SetAvailable use
    // _gameState unchecked when it reports a new offer.
    if (!settings.Enabled || !_gameState) return false;
    const auto& statistics = *_statistics.Get<statistics::ILevelStatistics>();
    // Counts of 0 and 1 add up to 1 and mark the first level; 3 and 1 make 4, and the tutorial
    // switch no longer matters.
    const bool isFirstLevel = statistics.StartedCount() + statistics.ActiveCount() == 1;
    if (isFirstLevel && !settings.EnabledOnTutorialLevel) return false;
    const model::LevelInfo& level = _gameState->LevelInfo();
    int threshold = settings.GetEmptyCellsCount(GetGameModeName(level));
    // Only -1 means that the game mode has no entry. A mode with a threshold of 0 keeps it and
    // does not fall back to the size.
    if (threshold == -1) threshold = settings.GetEmptyCellsCount(level.Definition()->Size());
    // With a threshold of 5 the offer stands at 5 remaining cells but not at 6. If neither lookup
    // found an entry, the threshold is still -1, which no count of cells can meet.
    return threshold >= model::LevelProgressCalculator::RemainingCells(level);
}

void AutoFinishService::OnClicked() {
    if (!IsAvailable()) return;
    SetAvailable(false);
    _analytics.GetEvent<AutoFinishEvent>().Click(_gameState->LevelInfo());
    Start(Fill());
}

Task<> AutoFinishService::Fill() {
    if (!_context) co_return;
    _isUsed = true;
    // Disable sets _context to null, possibly during a wait below. The local reference still lets
    // the coroutine ask whether this level is there and has not been left.
    const Ref<GameContext> level = _context;
    // Input stays blocked until the coroutine ends, by whichever co_return, so the player cannot
    // change cells between two steps.
    const ui::InputBlockScope blocked(_inputBlock);
    if (auto* selection = level->GetService<ISelectionService>()) selection->ClearSelection();
    if (auto* board = level->GetService<IGridController>()) co_await board->ZoomOutAsync(false);
    // The level may leave the screen during any of the waits.
    if (!level || level->HasExited()) co_return;
    bool isFirst = true;
    for (PerGridData* grid : GridsInReadingOrder(level->LevelInfo())) {
        // The search starts anew after each cell. It moves on because FillCell writes the
        // solution, so the same cell is not found again.
        while (LevelCell* cell = grid->FindWrongCell()) {
            // The first cell is filled without a pause, and the flag spans all grids. Five cells
            // thus take four pauses of 0.1875, or 0.75 together.
            if (!std::exchange(isFirst, false)) co_await Delay(NumberDelay);
            if (!level || level->HasExited()) co_return;
            FillCell(*cell);
        }
    }
    level->GameState.AutoFinish();
}

void AutoFinishService::FillCell(LevelCell& cell) {
    _context->LevelInfo().SetValue(cell, cell.SymbolInfo().solution);
    _context->GameState.RunUpdateStateEvent();
    // The value is already set at this point, so a cell without a view only misses its animation.
    const CellAdapter* view = _board ? _board->GetCell(cell) : nullptr;
    if (!view) return;
    Node& digit = view->View.BodyText().GetNode();
    // This has to come before LocalScale() is read below: halfway through the pop-up the scale
    // would be an in-between value, and the digit would keep it as its final size.
    CompleteTweens(&digit);  // ends the digit's own small pop-up animation
    ScaleTo(digit, digit.LocalScale(), NumberDuration).From({0, 0}).SetEase(Ease::OutBack);
}

}  // namespace game
