#pragma once

#include "engine/async/Task.h"
#include "engine/base/Geometry.h"
#include "game/level/GameServices.h"

namespace analytics {
class AnalyticEvents;
}
namespace model {
class LevelCell;
}
namespace ui {
class IDialogsManager;
class IInputBlock;
}  // namespace ui

namespace game {

class GridView;
class GridsBuilder;
class IGridController;
class MapButton;

// Lets the player choose between the grids of a level: shows them all, opens the choice when play begins and
// after each solved grid, and then brings the chosen one to full size.
class MapHandler final : public virtual IGameService, public IGameStartedListener, public engine::Owner {
public:
    MapHandler(ui::IDialogsManager& dialogsManager, ui::IInputBlock& inputBlock,
               analytics::AnalyticEvents& analyticEvents)
        : _dialogsManager(dialogsManager), _inputBlock(inputBlock), _analyticEvents(analyticEvents) {}

    void Enable(GameContext& gameContext) override;
    void Disable(GameContext& gameContext) override;
    void OnGameStarted(GameState& gameState) override;

    // Zooms out until all grids can be seen.
    engine::Task<> ZoomOutAsync();

private:
    // How the container of the grids lies in the board.
    struct Placement {
        engine::Vector2 position;
        float scale = 1;
        bool isOneGrid = true;
    };

    void OnMapClicked();
    void OnGridCompleted(model::LevelCell& cell);
    engine::Task<> SelectGridAsync(bool sendAnalytics);
    engine::Task<> OnGridSelected(GridView& grid, bool sendAnalytics);
    void SetReminder(bool isEnabled) const;
    bool IsInPlay(const engine::Ref<GameContext>& level) const { return level && level == _gameContext; }

    Placement GetZoomData(const engine::Rect& rect) const;
    Placement GetZoomOutData() const;
    Placement GetZoomInData(const GridView& grid) const;
    void ApplyZoom(const Placement& placement);
    engine::Task<> ApplyZoomAsync(Placement placement);

    ui::IDialogsManager& _dialogsManager;
    ui::IInputBlock& _inputBlock;
    analytics::AnalyticEvents& _analyticEvents;
    engine::Ref<GameContext> _gameContext;
    IGridController* _gridController = nullptr;
    engine::Ref<GridsBuilder> _board;
    engine::Ref<MapButton> _mapButton;
    bool _isOpen = false;  // the dialog for choosing a grid is open
};

}  // namespace game
