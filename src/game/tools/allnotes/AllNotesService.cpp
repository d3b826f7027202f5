/*
 * Fills a grid with automatic notes once the player has paid, and afterwards shows or hides them.
 * `Enable` comes first and stores the context, `OnGameInitialized` restores paid grids and
 * subscribes, and `OnGameStopped` unsubscribes. A click leads to `Show` for a paid grid, or
 * through perk, stock or video to `Activate`; both go through `Switch`, which sets the cells and
 * may call `Recompute`. Each grid has its own `allNotesActivated` (paid) and `allNotesActive`
 * (shown), so a level with several grids is paid for grid by grid.
 */
#include "game/tools/allnotes/AllNotesService.h"

#include <algorithm>
#include <utility>

#include "core/audio/IAudioManager.h"
#include "core/features/IFeaturesActivator.h"
#include "data/levels/LevelPerksComponent.h"
#include "data/storage/CurrencyExtensions.h"
#include "data/storage/GenericStorage.h"
#include "engine/base/Guarded.h"
#include "game/board/CellAdapter.h"
#include "game/board/GridView.h"
#include "game/board/effects/GridWaveAnimation.h"
#include "game/level/FeatureFlagsContainer.h"
#include "game/level/GameContext.h"
#include "game/level/GameScreenDialogsDispatcher.h"
#include "game/level/GameState.h"
#include "game/level/IGridController.h"
#include "game/tools/MechanicsEvents.h"
#include "game/tools/allnotes/AllNotesButton.h"
#include "game/tools/allnotes/AllNotesFeatureActivator.h"
#include "game/tools/allnotes/AllNotesSettings.h"
#include "game/tools/allnotes/AllNotesTutorialDialog.h"
#include "model/LevelDefinition.h"
#include "model/SudokuGrid.h"
#include "ui/activities/IInputBlock.h"
#include "ui/messages/DialogsPrioritySettings.h"

namespace game {

using namespace engine;
using core::SoundType;
using model::LevelCell;
using model::PerGridData;

AllNotesService::AllNotesService(AllNotesButton& button, data::IConfigProvider<AllNotesSettings>& settings,
                                 ui::IInputBlock& inputBlock, core::IAudioManager& audioManager,
                                 analytics::AnalyticEvents& analytics, GameScreenDialogsDispatcher& dialogs,
                                 core::IFeaturesActivator& features, ads::AdWatcherFactory& adWatchers,
                                 data::IConfigProvider<ui::DialogsPrioritySettings>& priorities,
                                 data::IDatabase& database)
    : _button(button),
      _settings(settings),
      _inputBlock(inputBlock),
      _audioManager(audioManager),
      _analytics(analytics),
      _dialogs(dialogs),
      _features(features),
      _priorities(priorities),
      _storage(database.Get<data::GenericStorage>()),
      _video("RewardedBoosterAllNotes", adWatchers, button) {}

void AllNotesService::Enable(GameContext& context) {
    _context = &context;
    _isInMode = context.FeatureFlags.Get(Flags::Enabled, true);
    // Cleared so that the answer for an earlier level does not last until `OnGameInitialized`
    // works out the new one.
    _isEnabled = false;
}

bool AllNotesService::IsAvailable(GameState& gameState) const {
    const model::LevelInfo& level = gameState.LevelInfo();
    // One paid grid is enough to keep the aid for the whole level, even if the mode, the feature
    // or the difficulty would now rule it out.
    return std::ranges::any_of(level.AllGrids(), &PerGridData::allNotesActivated) ||
           (_isInMode && _features.IsActive<AllNotesFeatureActivator>() &&
            !_settings.Get().DisabledDifficulties.contains(level.complexityType));
}

void AllNotesService::OnGameInitialized(GameState& gameState) {
    _gameState = &gameState;
    _isEnabled = IsAvailable(gameState);
    _canShowTutorial = _isEnabled && !_storage.AllNotesTutorialShown && _settings.Get().IsTutorialNeeded;
    _button.GetNode().SetActive(_isEnabled);
    if (!_isEnabled) return;

    for (PerGridData& grid : gameState.LevelInfo().AllGrids()) {
        if (!grid.allNotesActivated) continue;
        // A reopened level gets its notes back as they were saved; otherwise visible notes are
        // worked out anew.
        Switch(grid, grid.allNotesActive, !gameState.LevelInfo().IsReopen());
        // The flag is read and cleared in one step, so this forced computation happens once, even
        // for a grid whose notes are hidden or whose level is reopened.
        if (std::exchange(grid.lacksAllNotes, false)) Recompute(grid);
    }
    UpdateButtonState();
    _storage.AllNotesCount.Changed.Subscribe(this, [this](int, int) { UpdateButtonState(); });
    _button.OnClickEvent.Subscribe(this, &AllNotesService::OnClick);
    gameState.UndoHidden.Subscribe(this, &AllNotesService::ShowHidden);
    gameState.ActiveGridChanged.Subscribe(this, &AllNotesService::OnActiveGridChanged);
    ScheduleTutorial();
}

void AllNotesService::OnGameStopped(GameState& gameState) {
    _storage.AllNotesCount.Changed.Unsubscribe(this);
    _button.OnClickEvent.Unsubscribe(this);
    gameState.UndoHidden.Unsubscribe(this);
    gameState.ActiveGridChanged.Unsubscribe(this);
    _video.Forget();
    _gameState = nullptr;
    // A win may have brought the aid's turn, but a feature opens only when it is asked for, and every start
    // of the game puts it back in the queue. Without this call a player of one level a day would never get
    // it.
    if (_isInMode) _features.IsActive<AllNotesFeatureActivator>();
}

// The tutorial is scheduled again and again until it has really been shown.
void AllNotesService::ScheduleTutorial() {
    if (!_canShowTutorial) return;
    auto settings = std::make_shared<ui::InitHandTutorialSettings>();
    settings->Button = &_button;
    settings->PointDown = false;
    // The callback captures the storage and not the service, so it does not depend on the service
    // being alive.
    _dialogs.Schedule<AllNotesTutorialDialog>(
        _priorities.Get().GetPriority("game_screen", "booster_all_notes"), std::move(settings),
        [&storage = _storage] { storage.AllNotesTutorialShown.SetValue(true); });
}

void AllNotesService::UpdateButtonState() {
    // Others may call this between levels, when there is nothing to show.
    if (!_gameState) return;
    model::LevelInfo& level = _gameState->LevelInfo();
    // A paid grid needs no price, so the button becomes a switch and the stock is not looked at.
    if (level.ActiveGridData().allNotesActivated)
        return _button.SetActive(level.ActiveGridData().allNotesActive);
    const bool hasPerk = !data::PerkAllNotesDepleted(level);
    // The perk is offered before the stock: with a perk and 3 in stock the badge shows 1 as
    // `Perk`, without the perk it shows 3 as `Default`.
    const int count = hasPerk ? 1 : _storage.AllNotesCount.Value();
    _button.UpdateCount(count, hasPerk ? ResourceType::Perk : ResourceType::Default);
    // Comes after `UpdateCount`, which sets the video view to available and would overwrite an
    // answer that the watcher gave at once.
    if (count < 1) _video.Watch();
}

void AllNotesService::OnClick() {
    if (!_gameState) return;
    AllNotesClicked.Raise();
    model::LevelInfo& level = _gameState->LevelInfo();
    data::Currency& own = _storage.AllNotesCount;
    if (const PerGridData& grid = level.ActiveGridData(); grid.allNotesActivated) {
        // Digits may have been entered while the notes were hidden, so showing them computes them
        // anew.
        Show(!grid.allNotesActive, true);
    } else if (data::TryUsePerkAllNotes(level, own)) {
        Activate(ResourcePrice::Perk);
    } else if (own.Value() >= 1) {
        Activate(ResourcePrice::Free);
        // Taken after `Activate`, so when the change of the count calls `UpdateButtonState`, the
        // grid is already paid and the button stays a switch.
        data::CurrencyExtensions::UseOnLevel(own, level, 1);
    } else {
        // The result of `Activate` tells `ToolVideo` whether the reward was used; false puts it
        // into the stock.
        _video.Show(*_context, own, Guarded(this, [this] { return Activate(ResourcePrice::Rewarded); }));
    }
}

bool AllNotesService::Activate(ResourcePrice price) {
    model::LevelInfo* level = _gameState ? &_gameState->LevelInfo() : nullptr;
    // The player may have gone on to another grid before a slow video came.
    if (level && level->ActiveGridData().allNotesActivated) return false;
    const auto& event = _analytics.GetEvent<AllNotesActivationEvent>();
    event.Activate(price, level);
    event.Switch(true, level);
    // The payment has been reported even though the level is gone, and false lets the player keep
    // the use.
    if (!level) return false;
    PerGridData& grid = level->ActiveGridData();
    grid.allNotesActivated = true;
    Switch(grid, true, true);
    _button.SetActive(true);
    _audioManager.PlaySound(SoundType::SfxAllNotesEnable);
    Start(PlayActivation());
    return true;
}

void AllNotesService::Show(bool isOn, bool recompute) {
    model::LevelInfo& level = _gameState->LevelInfo();
    _analytics.GetEvent<AllNotesActivationEvent>().Switch(isOn, &level);
    _audioManager.PlaySound(isOn ? SoundType::SfxAllNotesEnable : SoundType::SfxAllNotesDisable);
    Switch(level.ActiveGridData(), isOn, recompute);
    UpdateButtonState();
}

// The player sees the notes that the next "Undo" changes, as they are. Where grids overlap these are always
// his own, which may also lie beneath the automatic ones of another grid.
void AllNotesService::ShowHidden() {
    model::LevelInfo& level = _gameState->LevelInfo();
    // With one grid this flips what is shown; with several it turns the automatic notes off.
    // Nothing is recomputed, as that could change the very notes the undo is about to restore.
    Show(level.AllGrids().size() == 1 && !level.ActiveGridData().allNotesActive, false);
}

void AllNotesService::Switch(PerGridData& grid, bool isOn, bool recompute) {
    grid.allNotesActive = isOn;
    for (LevelCell& cell : grid.Cells()) cell.SetAllNotesActive(isOn);
    // Hidden notes are left out of date here; a later switch with `recompute` brings them up to
    // date.
    if (isOn && recompute) Recompute(grid);
    _gameState->RunUpdateStateEvent();
}

// Only right digits count, or a mistake would take away notes that are needed.
void AllNotesService::Recompute(PerGridData& grid) {
    model::LevelInfo& level = _gameState->LevelInfo();
    // `right` is const, but its grids are reached through pointers, so the loop below can still
    // fill them.
    const model::SudokuGrid right(level.Definition()->Problem());
    // Digits of all grids are copied, not only those of `grid`, so that the whole puzzle is filled
    // in before the possible values are asked for.
    for (PerGridData& other : level.AllGrids()) {
        model::SudokuGrid& copy = *right.AllGrids().at(static_cast<std::size_t>(other.Index())).grid;
        for (const LevelCell& cell : other.Cells()) {
            const model::SymbolInfo& info = cell.SymbolInfo();
            // A 0 leaves the cell empty, so a wrong digit rules out nothing in its neighbours.
            copy.SetValue(cell.Index(), info.IsRightSolution() ? info.currentSolution : 0);
        }
    }
    const model::SudokuGrid& copy = *right.AllGrids().at(static_cast<std::size_t>(grid.Index())).grid;
    // Where grids overlap, a step back in one of them would change cells of another.
    const bool isStep = level.AllGrids().size() == 1;
    model::HistoryGroup step;
    for (LevelCell& cell : grid.Cells()) {
        const int notes = copy.GetPossibleValues(cell.Index());
        // Notes of 0 mean that the cell had no automatic notes yet, so there is no earlier state
        // to go back to.
        const bool canGoBack = isStep && cell.SymbolInfo().allNotes != 0;
        // The item is taken before `SetAllNotes` overwrites the old notes. If a cell's notes go
        // from one non-zero value to another in a level with one grid, it joins the step; if they
        // stay the same, it does not.
        if (canGoBack && cell.SymbolInfo().allNotes != notes)
            step.items.push_back(model::HistoryItem::FromCell(cell));
        cell.SetAllNotes(notes);
        // Cells outside the undo step, which means first-time notes or a level with several grids,
        // are passed to the history directly, after they have their new notes.
        if (!canGoBack && cell.SymbolInfo().IsWrongSolution()) level.history.PopulateAllNotes(cell);
    }
    // All changed cells form one group, so a single undo takes back the whole recomputation. If
    // nothing changed, no empty step is added.
    if (!step.items.empty()) level.history.AddGroup(std::move(step));
}

void AllNotesService::OnActiveGridChanged(int, int current) {
    PerGridData& grid = _gameState->LevelInfo().AllGrids().at(static_cast<std::size_t>(current));
    // Sets the cells to this grid's own choice again, since cells in an overlap may still follow
    // the grid the player has left. The notes themselves are not recomputed.
    if (grid.allNotesActivated) Switch(grid, grid.allNotesActive, false);
    UpdateButtonState();
}

Task<> AllNotesService::PlayActivation() {
    auto* board = _context ? _context->GetService<IGridController>() : nullptr;
    const GridView* grid = board ? board->GetActiveGrid() : nullptr;
    // The wave is only decoration: without a board or an active grid it is skipped and the notes
    // stay switched on.
    if (!grid) co_return;
    // Lives in the coroutine's frame, so input stays blocked until the awaited wave has ended.
    const ui::InputBlockScope blocked(_inputBlock);
    GridWave wave{.AnimateNotes = true, .Vibrate = true, .FromAlpha = 0.0F};
    for (const Owned<CellAdapter>& cell : grid->GetItems()) wave.Cells.emplace_back(cell.get());
    // The wave starts from the first cell, so the grid must have at least one.
    wave.Origin = wave.Cells.front();
    co_await board->WaveAnimation(wave);
}

}  // namespace game
