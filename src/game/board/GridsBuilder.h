#pragma once

#include <memory>
#include <vector>

#include "engine/base/Event.h"
#include "engine/scene/Component.h"
#include "engine/scene/Template.h"
#include "engine/ui/PointerHandlers.h"
#include "game/board/GridGeometry.h"
#include "game/board/GridView.h"
#include "game/level/GameServices.h"
#include "game/level/IGameScreen.h"

namespace engine {
class CanvasGroup;
class RectMask;
}  // namespace engine
namespace model {
class LevelInfo;
}

namespace game {

class GridEffectsView;

// How much of a cell can be seen while the board is enlarged.
struct CellVisibilityData {
    bool FullyVisible = false;
    float Visibility = 0;  // share of the cell
    float Zoom = 1;
    // The cell's rectangle in its grid, counted from the lower left corner, and the thickness of the lines
    // around it.
    engine::Rect Rect;
    GridGeometry::Lines Padding{};
};

// The board: builds the grids of the level in play and finds the views of its cells. Where grids overlap,
// the cells that they share are shown once.
class GridsBuilder final : public engine::Component,
                           public virtual IGameScreenElement,
                           public virtual IGameService,
                           public engine::IDragHandler {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        f("_view", &GridsBuilder::_view);
        f("_container", &GridsBuilder::_container);
        f("_zoomContainer", &GridsBuilder::_zoomContainer);
        f("_globalEffectsParent", &GridsBuilder::_globalEffectsParent);
        f("_perGridEffectsParent", &GridsBuilder::_perGridEffectsParent);
        f("_spareViews", &GridsBuilder::_spareViews);
        f("_frame", &GridsBuilder::_frame);
        f("_window", &GridsBuilder::_window);
        f("_gridViewTemplate", &GridsBuilder::_gridViewTemplate);
        f("_effectsViewTemplate", &GridsBuilder::_effectsViewTemplate);
        f.Inject(&GridsBuilder::_instantiator);
    }

    // Drags reach the board while this component is enabled.
    engine::Event<const engine::PointerData&> Dragged;

    // The area of the board, as large as its first grid.
    engine::Node& View() const { return *_view; }
    // The grids lie in this node, which lies in the zoom container. The two are moved and scaled separately.
    engine::Node& Container() const { return *_container; }
    engine::Node& ZoomContainer() const { return *_zoomContainer; }
    engine::Node& GlobalEffectsParent() const { return *_globalEffectsParent; }
    // Returns the parent of the views that no grid needs now.
    engine::Node& SpareViews() const { return *_spareViews; }
    // The frame stands around one grid that fills the board, and nothing can be seen outside it. Without it
    // the grids lie free.
    void ShowFrame(bool isShown, double duration);
    // Returns the grid views, indexed by the grid's number.
    const std::vector<GridView*>& Grids() const { return _grids; }

    void Build(GameContext& gameContext);
    void Clear();
    void Enable(GameContext& gameContext) override;
    void Disable(GameContext& gameContext) override;

    // These return the view of a part of the level, or null.
    GridView* GetGrid(const model::LevelCell& cell) const;
    GridView* GetActiveGrid() const;
    CellAdapter* GetCell(const model::LevelCell& cell) const;
    CellAdapter* GetCellAtPosition(engine::Vector2 worldPoint) const;
    CellAdapter* GetCellAtPosition(engine::Vector2 worldPoint, const model::PerGridData& gridData) const;
    CellVisibilityData CalculateVisibilityData(const CellAdapter& cell) const;

private:
    void OnDrag(const engine::PointerData& pointer) override { Dragged.Raise(pointer); }
    // A quarter of an enlarged cell of the usual grid.
    float DragThreshold() const override { return 24; }
    void OnActiveGridChanged(int previous, int current);
    std::map<int, CellView*> GetPrebuiltCells(const model::PerGridData& gridData) const;

    engine::Ref<engine::Node> _view;
    engine::Ref<engine::Node> _container;
    engine::Ref<engine::Node> _zoomContainer;
    engine::Ref<engine::Node> _globalEffectsParent;
    engine::Ref<engine::Node> _perGridEffectsParent;
    engine::Ref<engine::Node> _spareViews;
    engine::Ref<engine::CanvasGroup> _frame;
    engine::Ref<engine::RectMask> _window;
    engine::TemplateOf<GridView> _gridViewTemplate;
    engine::TemplateOf<GridEffectsView> _effectsViewTemplate;

    engine::Container* _instantiator = nullptr;
    engine::Ref<GameState> _gameState;
    // The level is kept alive here, since the views show its cells until they are cleared.
    std::shared_ptr<model::LevelInfo> _level;
    std::vector<GridView*> _grids;
    std::vector<GridEffectsView*> _effects;
};

}  // namespace game
