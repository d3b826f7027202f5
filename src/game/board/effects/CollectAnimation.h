#pragma once

#include <vector>

#include "engine/tween/Tween.h"
#include "game/board/effects/GridAnimation.h"
#include "game/board/effects/ItemCheckMark.h"

namespace model {
class LevelCell;
}

namespace game {

class CellAdapter;

// Marks all cells of a digit that has been found everywhere in its grid.
class CollectAnimation final : public GridAnimation {
public:
    // The origin is the last of these cells to be found.
    CollectAnimation(const model::LevelCell& origin, const std::vector<engine::Owned<CellAdapter>>& cells,
                     engine::Node& parent, const CollectNumbersAnimation& config,
                     ItemCheckMark::Factory& checkmarkFactory)
        : _origin(origin),
          _cells(cells),
          _parent(parent),
          _config(config),
          _checkmarkFactory(checkmarkFactory) {}

    // The caller has to wait for the marks only if the digits grow as well.
    void Play() override;
    void Kill() override { _sequence.Complete(); }

private:
    const model::LevelCell& _origin;
    const std::vector<engine::Owned<CellAdapter>>& _cells;
    engine::Node& _parent;
    const CollectNumbersAnimation& _config;
    ItemCheckMark::Factory& _checkmarkFactory;
    engine::Tween _sequence;
};

}  // namespace game
