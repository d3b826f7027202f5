#pragma once

#include <memory>
#include <optional>

#include "data/storage/ValueContainers.h"
#include "game/input/IInputHandler.h"
#include "game/level/GameServices.h"

namespace analytics {
class AnalyticEvents;
}
namespace core {
class IAudioManager;
class IVibrationService;
}  // namespace core
namespace data {
class IDatabase;
template <class T>
class IConfigProvider;
}  // namespace data
namespace model {
class LevelCell;
}

namespace game {

class FastInputErrorHandler;
class FastInputSettings;
class FastInputStorage;
class FastInputToggle;
class InputPanelView;
class ISelectionService;

// Digit first: the player holds a key, or uses the switch, and from then on taps cells to fill them with the
// chosen digit. While it is on it has the input focus and answers the taps on cells.
class FastInputHandler final : public IInputHandler,
                               public virtual IGameService,
                               public IGameInitializedListener,
                               public IGameStoppedListener,
                               public engine::Owner {
public:
    struct Flags {
        static constexpr const char* Enabled = "FastInput.Enabled";
    };

    FastInputHandler(data::IConfigProvider<FastInputSettings>& settings, FastInputErrorHandler& errorHandler,
                     analytics::AnalyticEvents& analytics, core::IAudioManager& audioManager,
                     ISelectionService& selectionService, core::IVibrationService& vibrationService,
                     InputPanelView& inputPanel, FastInputToggle& toggle, data::IDatabase& database);
    ~FastInputHandler() override;

    // Returns whether the level in play offers fast input at all.
    bool Available() const;
    const FastInputSettings& Settings() const;
    // Returns whether fast input is on. Notes mode may have a separate on/off state.
    bool IsEnabled() const { return _isEnabled && *_isEnabled; }
    // Returns the key of the chosen digit, or null.
    InputItemView* Selected() const { return _selected.Get(); }

    // What the player has chosen here in a level.
    struct Choice {
        int digit = 0;                          // a mask
        std::optional<bool> isEnabledForNotes;  // the separate state, if he has set it
        bool isKnown = false;                   // he has tapped, held or used the digit's key
    };
    Choice GetChoice() const;
    // Lets the level that is about to begin go on with the choice.
    void BeginWith(const Choice& choice) { _firstChoice = choice; }

    void Enable(GameContext& context) override;
    void Disable(GameContext&) override { _gameContext = nullptr; }
    void OnGameInitialized(GameState& gameState) override;
    void OnGameStopped(GameState& gameState) override;

    FocusChange Handle(const InputEvent& event) override;
    FocusChange Tick() override;
    void OnLostFocus() override;

private:
    class SelectionHandler;

    void MakeState(std::optional<bool> isEnabledForNotes);
    bool HasStateForNotes() const;
    bool ReadState() const;
    void WriteState(bool isEnabled);

    void HandleUnfocused(const InputEvent& event);
    void CancelHold();
    void AdvanceHold();

    void SwitchOn();
    void SwitchOnFromSelectedCell();
    void SwitchOff();
    void RefreshToggle();
    void ChangeSelectedValue(InputItemView* item);
    void SelectFromCell(const model::LevelCell* cell);
    void SelectFirstNumberWithValue(const InputItemView* item);
    void SelectNextOpenDigit(const model::LevelCell& cell);
    InputItemView* FindInput(int symbol) const;

    void OnNotesChanged();
    void OnToggled(bool isEnabled);
    void OnSuccess(model::LevelCell& cell);
    void OnBoardUpdated();

    data::IConfigProvider<FastInputSettings>& _settings;
    FastInputErrorHandler& _errorHandler;
    analytics::AnalyticEvents& _analytics;
    core::IAudioManager& _audioManager;
    ISelectionService& _selectionService;
    core::IVibrationService& _vibrationService;
    InputPanelView& _inputPanel;
    FastInputToggle& _toggle;
    FastInputStorage& _storage;
    std::unique_ptr<SelectionHandler> _selectionHandler;

    GameContext* _gameContext = nullptr;
    GameState* _gameState = nullptr;
    bool _enabledFlag = true;
    FocusChange _desiredFocusChange = FocusChange::KeepFocus;
    engine::Ref<InputItemView> _selected;
    // The game often chooses the very digit that the player wants next, and he taps its key. That must not
    // switch fast input off, so a tap does so only once he has tapped, held or used the chosen key.
    bool _isKnown = false;

    // The on/off state for the level in play.
    std::unique_ptr<data::IValueContainer<bool>> _isEnabled;
    std::optional<bool> _isEnabledForNotes;
    bool _lastState = false;
    Choice _firstChoice;

    engine::Ref<InputItemView> _held;
    double _heldFor = 0;
    // The key whose next click is ignored, since the release that ends a hold is no tap.
    engine::Ref<InputItemView> _ignored;
};

}  // namespace game
