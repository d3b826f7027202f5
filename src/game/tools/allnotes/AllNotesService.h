#pragma once

#include "engine/async/Task.h"
#include "engine/base/Owner.h"
#include "game/tools/ResourcePrice.h"
#include "game/tools/ToolVideo.h"
#include "game/tools/allnotes/IAllNotesService.h"

namespace analytics {
class AnalyticEvents;
}
namespace core {
class IAudioManager;
class IFeaturesActivator;
}  // namespace core
namespace data {
class GenericStorage;
template <class T>
class IConfigProvider;
class IDatabase;
}  // namespace data
namespace model {
class PerGridData;
}
namespace ui {
class DialogsPrioritySettings;
class IInputBlock;
}  // namespace ui

namespace game {

class AllNotesButton;
class AllNotesSettings;
class GameScreenDialogsDispatcher;

// Fills the active grid with all notes that are possible, beside those that the player wrote. Each grid is
// paid for once; after that the player shows and hides its notes as he likes.
class AllNotesService final : public IAllNotesService,
                              public IGameInitializedListener,
                              public IGameStoppedListener,
                              public engine::Owner {
public:
    struct Flags {
        static constexpr const char* Enabled = "AllNotes.Enabled";
    };

    AllNotesService(AllNotesButton& button, data::IConfigProvider<AllNotesSettings>& settings,
                    ui::IInputBlock& inputBlock, core::IAudioManager& audioManager,
                    analytics::AnalyticEvents& analytics, GameScreenDialogsDispatcher& dialogs,
                    core::IFeaturesActivator& features, ads::AdWatcherFactory& adWatchers,
                    data::IConfigProvider<ui::DialogsPrioritySettings>& priorities,
                    data::IDatabase& database);

    void Enable(GameContext& context) override;
    void Disable(GameContext&) override { _context = nullptr; }
    void OnGameInitialized(GameState& gameState) override;
    void OnGameStopped(GameState& gameState) override;

    bool Enabled() const override { return _isEnabled; }
    bool CanShowTutorial() const override { return _canShowTutorial; }
    void UpdateButtonState() override;

private:
    // A player who has paid for the aid in a level keeps it there.
    bool IsAvailable(GameState& gameState) const;
    void ScheduleTutorial();

    void OnClick();
    // Returns false if no level is in play any more, or if the active grid has its notes already.
    bool Activate(ResourcePrice price);
    // Switches the active grid's automatic notes, with the sound and the report that belong to it.
    void Show(bool isOn, bool recompute);
    void ShowHidden();
    void Switch(model::PerGridData& grid, bool isOn, bool recompute);
    // Writes all notes that are possible. "Undo" strikes out again what the player had struck out.
    void Recompute(model::PerGridData& grid);
    void OnActiveGridChanged(int previous, int current);
    engine::Task<> PlayActivation();

    AllNotesButton& _button;
    data::IConfigProvider<AllNotesSettings>& _settings;
    ui::IInputBlock& _inputBlock;
    core::IAudioManager& _audioManager;
    analytics::AnalyticEvents& _analytics;
    GameScreenDialogsDispatcher& _dialogs;
    core::IFeaturesActivator& _features;
    data::IConfigProvider<ui::DialogsPrioritySettings>& _priorities;
    data::GenericStorage& _storage;
    ToolVideo _video;

    GameContext* _context = nullptr;
    GameState* _gameState = nullptr;
    bool _isInMode = false;
    bool _isEnabled = false;
    bool _canShowTutorial = false;
};

}  // namespace game
