#pragma once

#include "engine/async/Cancellation.h"
#include "engine/async/Task.h"
#include "game/level/GameServices.h"
#include "game/level/GameState.h"

namespace analytics {
class AnalyticEvents;
}
namespace data {
class IDatabase;
}
namespace ui {
class IDialogsManager;
class IScreensManager;
}  // namespace ui

namespace game {

class FastInputStorage;
class GridsBuilder;

// With fast input a wrong digit is entered easily, so the very first one is forgiven, and a bubble says so.
class FastInputErrorHandler final : public IErrorHandler, public IGameStoppedListener, public engine::Owner {
public:
    FastInputErrorHandler(ui::IDialogsManager& dialogsManager, GridsBuilder& grid,
                          analytics::AnalyticEvents& analytics, ui::IScreensManager& screensManager,
                          data::IDatabase& database);

    bool HandleError(GameState& gameState, model::LevelCell& cell, int symbol) override;
    void OnGameStopped(GameState&) override { HideBubble(); }
    void HideBubble() { _cts.Cancel(); }

private:
    engine::Task<> ShowBubble(model::LevelCell& cell, engine::CancellationToken token);
    bool IsGameScreenCurrent() const;

    ui::IDialogsManager& _dialogsManager;
    GridsBuilder& _grid;
    analytics::AnalyticEvents& _analytics;
    FastInputStorage& _storage;
    ui::IScreensManager& _screensManager;
    engine::CancellationSource _cts;  // of the bubble's time
};

}  // namespace game
