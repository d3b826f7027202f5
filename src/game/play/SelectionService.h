#pragma once

#include "game/level/GameServices.h"

namespace model {
class LevelCell;
}

namespace game {

class IGridController;

// Another way to answer taps on cells, as fast input and the tutorial have.
class ISelectionHandler {
public:
    virtual ~ISelectionHandler() = default;
    virtual void ClearSelection(GameState& gameState) = 0;
    // `cell` is null for a tap beside the cells.
    virtual void Select(GameState& gameState, model::LevelCell* cell) = 0;
    virtual void Highlight(GameState& gameState, model::LevelCell* cell) { Select(gameState, cell); }
};

// Everything that selects cells on the board goes through here.
class ISelectionService : public virtual IGameService {
public:
    virtual void ClearSelection() = 0;
    virtual void Select(model::LevelCell* cell) = 0;
    // Shows the cell as selected, without the effects of a tap.
    virtual void Highlight(model::LevelCell* cell) = 0;
    // Selects as if no handler were set. Handlers may fall back to this.
    virtual void SelectWithDefaultHandler(model::LevelCell* cell) = 0;
    virtual void HighlightWithDefaultHandler(model::LevelCell* cell) = 0;
    // The handler stays until the level stops. Null restores the default.
    virtual void SetHandler(ISelectionHandler* handler) = 0;
};

// Serves every level played on the screen. Between levels it ignores all calls.
class SelectionService final : public ISelectionService,
                               public IGameInitializedListener,
                               public IGameStoppedListener {
public:
    void Enable(GameContext& context) override;
    void Disable(GameContext& context) override;
    void OnGameInitialized(GameState& gameState) override;
    void OnGameStopped(GameState& gameState) override;

    void ClearSelection() override;
    void Select(model::LevelCell* cell) override;
    void Highlight(model::LevelCell* cell) override;
    void SelectWithDefaultHandler(model::LevelCell* cell) override;
    void HighlightWithDefaultHandler(model::LevelCell* cell) override;
    void SetHandler(ISelectionHandler* handler) override { _currentHandler = handler; }

private:
    ISelectionHandler* _currentHandler = nullptr;
    GameState* _gameState = nullptr;
    IGridController* _gridController = nullptr;
};

}  // namespace game
