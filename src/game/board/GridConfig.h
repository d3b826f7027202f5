#pragma once

#include <vector>

#include "engine/base/Owner.h"

namespace game {

// How large the grids of the board are and how thick their lines: assets/settings/Grids.xml.
class GridConfig final : public engine::Owner {
public:
    struct GridSize {
        int _cells = 0;  // in a row
        float _size = 0;

        static void Fields(auto& f) {
            f("_cells", &GridSize::_cells);
            f("_size", &GridSize::_size);
        }
    };

    static void Fields(auto& f) {
        f("_boldLineThickness", &GridConfig::_boldLineThickness);
        f("_thinLineThickness", &GridConfig::_thinLineThickness);
        f("_defaultSize", &GridConfig::_defaultSize);
        f("_gridSizes", &GridConfig::_gridSizes);
    }

    // Bold lines stand around the boxes and around the grid.
    float BoldLineThickness() const { return _boldLineThickness; }
    float ThinLineThickness() const { return _thinLineThickness; }
    // Returns the side length of a whole grid.
    float GetSize(int cells) const {
        for (const GridSize& entry : _gridSizes) {
            if (entry._cells == cells) return entry._size;
        }
        return _defaultSize;
    }

private:
    float _boldLineThickness = 2;
    float _thinLineThickness = 1;
    float _defaultSize = 590;
    std::vector<GridSize> _gridSizes;
};

}  // namespace game
