#pragma once

#include "engine/scene/Rectangle.h"
#include "model/Point.h"

namespace game {

class GridConfig;

// Where the cells and lines of a grid lie. Places are counted from its upper left corner, y runs down.
//
// Boxes need not be square: with boxes 3 wide and 2 high, every third line from left to right is bold and
// every second one from top to bottom.
class GridGeometry {
public:
    GridGeometry() = default;
    // The cells get `cellSize` or, if that is null, the size at which they fill the side that the
    // configuration gives.
    GridGeometry(int size, model::Point quadSize, const GridConfig& config, const engine::Vector2* cellSize);

    // One axis of a cell, with the thickness of the lines before and after it.
    struct Bounds {
        float position;
        float size;
        float lineBefore;
        float lineAfter;
    };
    struct Lines {
        float left;
        float right;
        float top;
        float bottom;
    };
    struct CellRect {
        engine::Rect rect;
        Lines lines;
    };

    int Size() const { return _size; }
    engine::Vector2 CellSize() const { return _cellSize; }
    engine::Vector2 ContainerSize() const { return _containerSize; }

    static bool IsBoldLine(int line, int quadSize) { return line % quadSize == 0; }
    // `Axis::Horizontal` means the vertical lines, which follow each other from left to right.
    bool IsBoldLine(int line, engine::Axis axis) const { return IsBoldLine(line, QuadSize(axis)); }
    float LineThickness(int line, engine::Axis axis) const {
        return IsBoldLine(line, axis) ? _boldLine : _thinLine;
    }

    // The cell may lie outside the grid, where the pattern of lines goes on. All values are 0 for a grid
    // without cells.
    Bounds GetCellBoundsFromUnit(int unit, engine::Axis axis) const;
    CellRect GetCellRect(int column, int row) const;
    // Returns (-1, -1) where no cell is. A line belongs to the cell after it, the point between both to the
    // one before.
    model::Point PositionToIndex(engine::Vector2 position) const;

private:
    int QuadSize(engine::Axis axis) const {
        return axis == engine::Axis::Horizontal ? _quadSize.x : _quadSize.y;
    }
    float LinesWidth(engine::Axis axis) const;
    int FindUnit(float position, engine::Axis axis) const;

    int _size = 0;
    model::Point _quadSize{1, 1};
    float _boldLine = 0;
    float _thinLine = 0;
    engine::Vector2 _cellSize;
    engine::Vector2 _containerSize;
};

}  // namespace game
