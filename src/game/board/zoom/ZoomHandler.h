#pragma once

#include <optional>
#include <vector>

#include "data/storage/ValueContainers.h"
#include "engine/async/Task.h"
#include "engine/base/Geometry.h"
#include "engine/tween/Tween.h"
#include "game/board/zoom/StickyValueView.h"
#include "game/level/GameServices.h"

namespace analytics {
class AnalyticEvents;
}
namespace engine {
struct PointerData;
}
namespace model {
class LevelCell;
}

namespace game {

class GridView;
class ZoomToggle;

// Enlarges the active grid while its toggle is on, lets the player move it, and repeats at its edges what is
// highlighted outside.
class ZoomHandler final : public virtual IGameService, public engine::Owner {
public:
    ZoomHandler(StickyValueView::Pool& stickyValuesPool, analytics::AnalyticEvents& analyticEvents)
        : _stickyValuesPool(stickyValuesPool), _analyticEvents(analyticEvents) {}

    void Enable(GameContext& gameContext) override;
    void Disable(GameContext& gameContext) override;

    // Returns true if the board is enlarged now.
    bool Enabled() const { return _isZoomed; }
    // Returns true if the player has switched the zoom on.
    bool IsActive() const { return _gameContext && _isActive.Value(); }
    // Returns where the enlarged board stands, or nothing if it is not enlarged.
    std::optional<engine::Vector2> Place() const;
    // Enlarges the board at once and moves it to that place.
    void ZoomInAt(engine::Vector2 place);
    // `disableZoom` also switches the toggle off.
    engine::Task<> ZoomOutAsync(bool disableZoom);

private:
    void OnStatusChanged(bool wasOn, bool isOn);
    void OnUpdateState();
    void OnHint(const model::LevelCell& cell);
    void OnDrag(const engine::PointerData& pointer);

    void ZoomIn();
    void ZoomIn(const model::LevelCell& cell, const GridView& grid);
    void ZoomIn(const engine::Rect& rect, const GridView& grid);
    engine::Task<> ZoomOut();
    engine::Rect GetCellRect(const GridView& grid, int index) const;
    engine::Vector2 ClampGridPosition(engine::Vector2 position, const GridView& grid) const;

    void EnableStickyValues(int value);
    void DisableStickyValues();

    StickyValueView::Pool& _stickyValuesPool;
    analytics::AnalyticEvents& _analyticEvents;
    engine::Ref<GameContext> _gameContext;
    engine::Ref<GridsBuilder> _board;
    engine::Ref<ZoomToggle> _toggle;
    data::ValueContainer<bool> _isActive;
    float _zoomScale = 1;
    bool _isZoomed = false;
    engine::Tween _zoomIn;
    bool _isRestoring = false;  // the player switches nothing then, so nothing is reported
    int _stickyValue = 0;       // the mask whose labels are shown
    std::vector<engine::Ref<StickyValueView>> _stickyValues;
};

}  // namespace game
