/*
 * Declares the service that covers cells, and the narrow interface through which
 * TutorialCellsService uses it by cell number alone. It works only between Enable, which finds the
 * grids, and Disable.
 */
#pragma once

#include <map>

#include "engine/base/Owner.h"
#include "game/level/GameServices.h"

namespace engine {
class Container;
}

namespace game {

class CellAdapter;
class CellBlockView;
class CellView;
class GridsBuilder;
class TutorialGameScreenViewConfig;

class ITutorialCellBlockService : public virtual IGameService {
public:
    // Does not test whether the cell is already covered. A second call would make another cover,
    // so the caller has to keep track.
    virtual void BlockCell(int cell) = 0;
    virtual void UnblockCell(int cell) = 0;
};

// Hides cells of the 4x4 board so that their covers become one area.
class TutorialCellBlockService final : public ITutorialCellBlockService {
public:
    TutorialCellBlockService(const TutorialGameScreenViewConfig& viewConfig, engine::Container& instantiator)
        : _viewConfig(viewConfig), _instantiator(instantiator) {}

    void Enable(GameContext& context) override;
    void Disable(GameContext& context) override;
    void BlockCell(int cell) override;
    void UnblockCell(int cell) override;

private:
    CellAdapter* GetCell(int cell) const;

    const TutorialGameScreenViewConfig& _viewConfig;
    engine::Container& _instantiator;
    GridsBuilder* _gridsBuilder = nullptr;
    // Holds covers that are still in force; one leaves the map when its fade begins.
    std::map<const CellView*, engine::Ref<CellBlockView>> _covers;
};

}  // namespace game
