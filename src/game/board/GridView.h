#pragma once

#include <map>
#include <optional>
#include <vector>

#include "engine/scene/Component.h"
#include "engine/scene/ViewPool.h"
#include "game/board/CellView.h"
#include "game/board/GridGeometry.h"
#include "game/board/GridLine.h"
#include "ui/themes/IThemesManager.h"

namespace core {
class IAudioManager;
}
namespace data {
class IDatabase;
template <class T>
class ValueData;
}  // namespace data
namespace model {
class PerGridData;
}

namespace game {

class CellAdapter;
class GameState;
class GridConfig;
class GridEffectsView;
class GridGround;
class ISelectionService;

// How a grid fits in with those that are there already.
struct GridBuildSettings {
    // If this is not set, the grid gets the size from its configuration.
    std::optional<engine::Vector2> CellSize;
    // Views of other grids for the cells that this one shares with them, by cell.
    std::map<int, CellView*> PrebuiltCells;
};

// Draws one grid of a level. Without a game it is a still picture of it, as in the levels history.
class GridView final : public engine::Component,
                       public engine::IPointerClickHandler,
                       public ui::IThemeChangedListener {
public:
    using LinesPool = engine::ViewPool<GridLine>;

    static void Fields(auto& f) {
        Component::Fields(f);
        f("_gridConfig", &GridView::_gridConfig);
        f("_groupsCanvasGroup", &GridView::_groupsCanvasGroup);
        f("_cellsParent", &GridView::_cellsParent);
        f("_linesParent", &GridView::_linesParent);
        f("_ground", &GridView::_ground);
        f.Inject(&GridView::Construct);
    }
    void Construct(ui::IThemesManager& themesManager, core::IAudioManager& audioManager,
                   const engine::Lazy<ISelectionService>& selectionService, CellView::Pool& cellsPool,
                   LinesPool& linesPool, data::IDatabase& database);

    // The effects layer that follows this grid.
    engine::Ref<GridEffectsView> Effects;

    void Build(model::PerGridData& gridData, const GridBuildSettings& settings);
    // Keeps the views when the grid is as large as the one before.
    void UpdateData(model::PerGridData& gridData, const GridBuildSettings& settings);
    void Clear();

    // From here to `DisposeGrid` the grid follows the game. Digits and notes are hidden until the board is
    // revealed.
    void InitGrid(GameState& gameState);
    void DisposeGrid(GameState& gameState);
    // Sets whether taps reach the grid.
    void SetActive(bool isActive);
    void Clicked(CellAdapter& cell);
    void OnPointerClick(const engine::PointerData& pointer) override;

    void DrawCells();
    void ShowCells();
    void HideCells();

    // Returns the grid that is shown, or null.
    model::PerGridData* GridData() const { return _gridData; }
    // Returns the cells row by row.
    const std::vector<engine::Owned<CellAdapter>>& GetItems() const { return _cells; }
    // Returns null for an index outside the grid.
    CellAdapter* GetCell(int index) const;
    CellAdapter* GetCellAtPosition(engine::Vector2 worldPoint) const;

    const GridGeometry& Geometry() const { return _geometry; }
    engine::Vector2 ContainerSize() const { return _geometry.ContainerSize(); }
    GridGeometry::CellRect GetCellRect(int index) const;
    // The result is counted from the upper left corner, with y running down.
    engine::Vector2 GetAnchoredPosition(engine::Vector2 worldPoint) const;
    // Returns how far the enlarged grid can be moved from the middle.
    engine::Vector2 GetZoomSize(float zoom) const { return ContainerSize() * ((zoom - 1) * 0.5F); }

private:
    void WhenEnabled() override;
    void WhenDisabled() override;
    void OnThemeChanged() override;
    void OnFontSizeChanged(int previous, int current);
    void OnUpdateState();

    void BuildLines(engine::Axis axis, bool isBold);
    void BuildCells(const GridBuildSettings& settings);
    CellView& BuildCell(int index);
    void BuildGround();
    void SetOffset(model::Point offset);

    engine::Ref<GridConfig> _gridConfig;
    engine::Ref<engine::CanvasGroup> _groupsCanvasGroup;
    engine::Ref<engine::Node> _cellsParent;
    engine::Ref<engine::Node> _linesParent;
    engine::Ref<GridGround> _ground;

    ui::IThemesManager* _themesManager = nullptr;
    core::IAudioManager* _audioManager = nullptr;
    const engine::Lazy<ISelectionService>* _selectionService = nullptr;  // available only on the game screen
    CellView::Pool* _cellsPool = nullptr;
    LinesPool* _linesPool = nullptr;
    data::ValueData<int>* _fontSize = nullptr;

    model::PerGridData* _gridData = nullptr;
    std::vector<engine::Owned<CellAdapter>> _cells;
    std::vector<engine::Ref<GridLine>> _lines;
    GridGeometry _geometry;
};

}  // namespace game
