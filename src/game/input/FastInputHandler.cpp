/*
 * Runs fast input, in which a digit is chosen first and stays chosen. Holding a key or using the
 * toggle switches it on; tapping the chosen key again or using the toggle switches it off. The
 * state is no plain flag: _isEnabled goes through ReadState and WriteState, which use the storage
 * or, with notes, a separate value. Switching on works at once, and Tick then asks for the focus.
 * Switching off asks to lose the focus, and OnLostFocus does the rest.
 */
#include "game/input/FastInputHandler.h"

#include <algorithm>

#include "core/audio/IAudioManager.h"
#include "core/vibration/IVibrationService.h"
#include "engine/async/FrameLoop.h"
#include "game/input/FastInputErrorHandler.h"
#include "game/input/FastInputEvents.h"
#include "game/input/FastInputSelectionHandler.h"
#include "game/input/FastInputSettings.h"
#include "game/input/FastInputStorage.h"
#include "game/input/FastInputToggle.h"
#include "game/level/FeatureFlagsContainer.h"
#include "game/level/GameContext.h"
#include "game/level/GameState.h"
#include "game/level/GameVibrations.h"
#include "game/panel/InputItemView.h"
#include "game/panel/InputPanelView.h"
#include "game/panel/SelectItemView.h"
#include "game/play/SelectionService.h"
#include "game/tools/autofinish/IAutoFinishService.h"
#include "model/BitOperations.h"

namespace game {

using namespace engine;
using model::LevelCell;

FastInputHandler::FastInputHandler(data::IConfigProvider<FastInputSettings>& settings,
                                   FastInputErrorHandler& errorHandler, analytics::AnalyticEvents& analytics,
                                   core::IAudioManager& audioManager, ISelectionService& selectionService,
                                   core::IVibrationService& vibrationService, InputPanelView& inputPanel,
                                   FastInputToggle& toggle, data::IDatabase& database)
    : _settings(settings),
      _errorHandler(errorHandler),
      _analytics(analytics),
      _audioManager(audioManager),
      _selectionService(selectionService),
      _vibrationService(vibrationService),
      _inputPanel(inputPanel),
      _toggle(toggle),
      _storage(database.Get<FastInputStorage>()),
      _selectionHandler(std::make_unique<SelectionHandler>(*this)) {}

// Defined here because unique_ptr needs the complete SelectionHandler to delete it.
FastInputHandler::~FastInputHandler() = default;

const FastInputSettings& FastInputHandler::Settings() const {
    return _settings.Get();
}
// Configuration, stored visibility and the level's flag must all allow it. Enable has to read the
// flag before OnGameInitialized asks for it.
bool FastInputHandler::Available() const {
    return Settings().Enabled && _storage.Visible && _enabledFlag;
}

FastInputHandler::Choice FastInputHandler::GetChoice() const {
    return {_selected ? _selected->Symbol : 0, _isEnabledForNotes, _isKnown};
}

void FastInputHandler::Enable(GameContext& context) {
    _gameContext = &context;
    _enabledFlag = context.FeatureFlags.Get(Flags::Enabled, true);
}

void FastInputHandler::OnGameInitialized(GameState& gameState) {
    // A game that was not stopped would otherwise keep its subscriptions to this handler.
    if (_gameState) OnGameStopped(*_gameState);
    _gameState = &gameState;
    _ignored = nullptr;
    _desiredFocusChange = FocusChange::KeepFocus;
    const Choice choice = std::exchange(_firstChoice, {});
    MakeState(choice.isEnabledForNotes);
    _toggle.SetToggleData(_isEnabled.get());
    _toggle.GetNode().SetActive(Available());
    // MakeState has just recorded the current value, so SetValue(true) in SwitchOn counts as no
    // change and WriteState would not install the handler.
    _selectionService.SetHandler(IsEnabled() ? _selectionHandler.get() : nullptr);
    if (IsEnabled()) {
        SwitchOnFromSelectedCell();
        if (InputItemView* item = FindInput(choice.digit)) {
            ChangeSelectedValue(item);
            _isKnown = choice.isKnown;
        }
    } else {
        for (const Ref<InputItemView>& item : _inputPanel.Inputs()) item->State = InputItemState::Default;
        _inputPanel.UpdateState();
    }
    if (!Available()) return;
    _toggle.Toggled.Subscribe(this, &FastInputHandler::OnToggled);
    gameState.IsNote.Changed.Subscribe(this, [this](bool, bool) { OnNotesChanged(); });
    gameState.UpdateStateEvent.Subscribe(this, &FastInputHandler::OnBoardUpdated);
    gameState.SuccessItemEvent.Subscribe(this, &FastInputHandler::OnSuccess);
    // In another grid the places of the digit have not been shown yet, so the next tap on its key
    // shows them instead of switching off.
    gameState.ActiveGridChanged.Subscribe(
        this, [this](int previous, int current) { _isKnown &= current == previous; });
}

// The state is dropped before the focus is lost, so that the player finds fast input in the next level as he
// left it here.
void FastInputHandler::OnGameStopped(GameState& gameState) {
    _toggle.Toggled.Unsubscribe(this);
    gameState.IsNote.Changed.Unsubscribe(this);
    gameState.UpdateStateEvent.Unsubscribe(this);
    gameState.SuccessItemEvent.Unsubscribe(this);
    gameState.ActiveGridChanged.Unsubscribe(this);
    CancelHold();
    // The toggle was given a plain pointer to _isEnabled and must drop it before the container is
    // destroyed below.
    _toggle.SetToggleData(nullptr);
    _gameState = nullptr;
    _isEnabled = nullptr;
}

void FastInputHandler::MakeState(std::optional<bool> isEnabledForNotes) {
    _isEnabledForNotes = isEnabledForNotes;
    _lastState = ReadState();
    _isEnabled = std::make_unique<data::FuncValueContainer<bool>>(
        "FastInputHandler.IsEnabled", [this] { return ReadState(); },
        [this](bool isEnabled) { WriteState(isEnabled); });
}

bool FastInputHandler::HasStateForNotes() const {
    return _gameState->IsNote && _storage.EnableWithNotes;
}

bool FastInputHandler::ReadState() const {
    if (!_gameState || !Available()) return false;
    // With notes and no value of their own yet, fast input counts as on, even if the stored state
    // is off.
    return HasStateForNotes() ? _isEnabledForNotes.value_or(true) : _storage.Enabled;
}

// Switching on with notes leaves the stored state alone, while switching off with notes clears
// that too. Writing without notes forgets the value for notes, so the next notes start from the
// default again.
void FastInputHandler::WriteState(bool isEnabled) {
    if (!_gameState) return;
    if (HasStateForNotes()) {
        _isEnabledForNotes = isEnabled;
        if (!isEnabled) _storage.Enabled.SetValue(false);
    } else {
        _storage.Enabled.SetValue(isEnabled);
        _isEnabledForNotes.reset();
    }
    // Only a real change vibrates and swaps the selection handler; writing the same value ends
    // here.
    if (std::exchange(_lastState, isEnabled) == isEnabled) return;
    _vibrationService.Vibrate(GameVibrations::SuccessInput);
    _selectionService.SetHandler(isEnabled ? _selectionHandler.get() : nullptr);
}

void FastInputHandler::SwitchOn() {
    if (!_isEnabled) return;
    CancelHold();
    _desiredFocusChange = FocusChange::TakeFocus;
    _isEnabled->SetValue(true);
    RefreshToggle();
}

void FastInputHandler::SwitchOnFromSelectedCell() {
    SwitchOn();
    SelectFromCell(_gameState->LevelInfo().Selected());
}

void FastInputHandler::RefreshToggle() {
    _toggle.View().UpdateState(IsEnabled(), true);
}

// The rest of switching off happens when the input focus is lost.
void FastInputHandler::SwitchOff() {
    CancelHold();
    _desiredFocusChange = FocusChange::LoseFocus;
}

FocusChange FastInputHandler::Handle(const InputEvent& event) {
    if (!Available()) return FocusChange::KeepFocus;
    if (event.Focus != InputFocus::Focused) {
        HandleUnfocused(event);
        return FocusChange::KeepFocus;
    }
    CancelHold();
    if (!IsEnabled()) return FocusChange::LoseFocus;
    const bool isClick = event.EventType == PointerEvent::PointerClick;
    // The click that ends a long press comes from the key just chosen, and counting it would
    // switch fast input off at once. A new press clears the mark too, in case that click never
    // came.
    const bool isIgnored = event.InputItem == _ignored;
    if (isIgnored && (isClick || event.EventType == PointerEvent::PointerDown)) _ignored = nullptr;
    if (!isClick || isIgnored) return FocusChange::KeepFocus;

    _vibrationService.Vibrate(GameVibrations::SuccessInput);
    // The first tap on a key chooses it and shows its places, the second switches off. A key
    // chosen without a tap, for example from a cell, has _isKnown false and needs both taps.
    if (event.InputItem != _selected || !_isKnown) {
        SelectFirstNumberWithValue(event.InputItem.Get());
        ChangeSelectedValue(event.InputItem.Get());
        _isKnown = true;
        return FocusChange::KeepFocus;
    }
    _analytics.GetEvent<FastInputGameEvents>().ToggleByNumber(false, _gameState->LevelInfo());
    return FocusChange::LoseFocus;
}

// Only watches for a long press, while AdvanceHold does the counting. The release of another key
// does not end the hold.
void FastInputHandler::HandleUnfocused(const InputEvent& event) {
    if (event.EventType == PointerEvent::PointerDown) {
        _inputPanel.SelectItemView().ShowProgressBar();
        _inputPanel.SelectItemView().UpdateProgressBar(0);
        _held = event.InputItem;
        _heldFor = 0;
    } else if (event.InputItem == _held &&
               (event.EventType == PointerEvent::PointerUp || event.EventType == PointerEvent::PointerExit)) {
        CancelHold();
    }
}

void FastInputHandler::CancelHold() {
    if (!std::exchange(_held, nullptr)) return;
    _inputPanel.SelectItemView().HideProgressBar();
}

void FastInputHandler::AdvanceHold() {
    if (!_held || !_isEnabled) return;
    _heldFor += FrameLoop::Current().Delta();
    const double duration = Settings().HoldDuration;
    // With a HoldDuration of 0.5, a hold of 0.2 fills the bar to 0.4.
    _inputPanel.SelectItemView().UpdateProgressBar(static_cast<float>(std::min(1.0, _heldFor / duration)));
    if (_heldFor < duration) return;
    // Kept in a local because SwitchOn cancels the hold, which clears _held.
    InputItemView* item = _held.Get();
    _ignored = item;
    SwitchOn();
    ChangeSelectedValue(item);
    SelectFirstNumberWithValue(item);
    _isKnown = true;
    _analytics.GetEvent<FastInputGameEvents>().ToggleByNumber(true, _gameState->LevelInfo());
}

FocusChange FastInputHandler::Tick() {
    if (!Available()) return FocusChange::KeepFocus;
    // Goes first, so that a completed hold asks for the focus in the same tick. The request is
    // cleared as it is returned and so is made only once.
    AdvanceHold();
    return std::exchange(_desiredFocusChange, FocusChange::KeepFocus);
}

void FastInputHandler::OnLostFocus() {
    CancelHold();
    _errorHandler.HideBubble();
    _selected = nullptr;
    // Set directly, since WriteState is not reached after the game has stopped and ends early for
    // a value that is already false.
    _selectionService.SetHandler(nullptr);
    for (const Ref<InputItemView>& item : _inputPanel.Inputs()) item->State = InputItemState::Default;
    _inputPanel.UpdateState();
    // After OnGameStopped there is no container, and the stored state stays as it was.
    if (_isEnabled) _isEnabled->SetValue(false);
    RefreshToggle();
}

void FastInputHandler::ChangeSelectedValue(InputItemView* selected) {
    // With null no key is Active and they all become Inactive. _isKnown starts false; a tap or a
    // completed hold sets it afterwards.
    _selected = selected;
    _isKnown = false;
    for (const Ref<InputItemView>& item : _inputPanel.Inputs()) {
        item->State = item.Get() == selected ? InputItemState::Active : InputItemState::Inactive;
    }
    _inputPanel.UpdateState();
    // A level may begin with a chosen digit, which is no tap.
    if (selected && _gameState->Activity) _audioManager.PlaySound(core::SoundType::SfxNumberSelection);
}

InputItemView* FastInputHandler::FindInput(int symbol) const {
    const auto found =
        std::ranges::find(_inputPanel.Inputs(), symbol, [](const auto& item) { return item->Symbol; });
    return found == _inputPanel.Inputs().end() ? nullptr : found->Get();
}

// Chooses the cell's digit. No digit is chosen if that one is complete or the cell holds no right digit.
void FastInputHandler::SelectFromCell(const LevelCell* cell) {
    InputItemView* item = nullptr;
    if (cell && cell->SymbolInfo().IsRightSolution()) {
        const int symbol = cell->SymbolInfo().currentSolution;
        if (!cell->GridData().IsAllFoundSymbols(symbol)) item = FindInput(symbol);
    }
    ChangeSelectedValue(item);
}

// Shows where the digit stands already.
void FastInputHandler::SelectFirstNumberWithValue(const InputItemView* item) {
    if (!item || item->Symbol == 0) return _gameState->Select(nullptr, false, true);
    for (LevelCell& cell : _gameState->LevelInfo().ActiveGridData().Cells()) {
        const model::SymbolInfo& info = cell.SymbolInfo();
        if (info.IsRightSolution() && info.currentSolution == item->Symbol) {
            return _gameState->Select(&cell, false, true);
        }
    }
    // No cell shows the digit rightly yet, so its value is selected instead of a cell.
    _gameState->Select(item->Symbol);
}

void FastInputHandler::OnNotesChanged() {
    // The value is read from another place now, since notes have a state of their own. Its listeners must
    // hear of that.
    _isEnabled->SetValue(*_isEnabled);
    // If the stored state is off and EnableWithNotes is set, turning notes on makes this true by
    // default. Turning them off brings back the stored state, and fast input goes off again.
    if (IsEnabled()) {
        SwitchOn();
        if (!_selected) SelectFromCell(_gameState->LevelInfo().Selected());
    } else {
        SwitchOff();
    }
    RefreshToggle();
}

void FastInputHandler::OnToggled(bool isEnabled) {
    if (isEnabled) {
        SwitchOnFromSelectedCell();
    } else {
        SwitchOff();
    }
    _analytics.GetEvent<FastInputGameEvents>().ToggleBySwitch(isEnabled, _gameState->LevelInfo());
}

void FastInputHandler::OnSuccess(LevelCell& cell) {
    const int symbol = cell.SymbolInfo().currentSolution;
    // A right digit other than the chosen one becomes the new choice, or leaves no choice when
    // that digit is complete.
    if (IsEnabled() && (!_selected || _selected->Symbol != symbol)) return SelectFromCell(&cell);
    const bool isDone = cell.GridData().IsAllFoundSymbols(symbol);
    if (isDone && _selected && Settings().AutoSwitchEnabled) SelectNextOpenDigit(cell);
}

// The search starts after the cell's digit and wraps around to 1.
void FastInputHandler::SelectNextOpenDigit(const LevelCell& cell) {
    const model::PerGridData& grid = cell.GridData();
    const int digit = model::BitOperations::ToValue(cell.SymbolInfo().currentSolution);
    // If no open digit has a key, the choice stays as it is.
    for (int i = 0; i < grid.Size(); ++i) {
        // In a grid of 9 with digit 8, the order is 9, 1, 2 and so on, with 8 itself last. The sum
        // works on plain digits, which ToBits turns into symbols.
        const int symbol = model::BitOperations::ToBits((digit + i) % grid.Size() + 1);
        if (grid.IsAllFoundSymbols(symbol)) continue;
        if (InputItemView* item = FindInput(symbol)) {
            ChangeSelectedValue(item);
            return SelectFirstNumberWithValue(item);
        }
    }
}

// The chosen digit stays highlighted when nothing else is. Where it is complete, a tap has selected an open
// cell, which stays selected.
void FastInputHandler::OnBoardUpdated() {
    model::LevelInfo& level = _gameState->LevelInfo();
    if (!_selected || !IsEnabled() || level.SelectedValue() != 0 || level.IsSolved()) return;
    const LevelCell* cell = level.Selected();
    if (cell && cell->GridData().IsAllFoundSymbols(_selected->Symbol)) return;
    const auto* autoFinish = _gameContext ? _gameContext->GetService<IAutoFinishService>() : nullptr;
    // Once auto finish was used, the digit is not highlighted again. Where that service is absent,
    // the highlight goes ahead.
    if (!autoFinish || !autoFinish->Used()) _gameState->Select(_selected->Symbol);
}

}  // namespace game
