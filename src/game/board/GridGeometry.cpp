/*
 * Converts a cell's column and row into a rectangle, and a position back into a cell. The
 * constructor takes either the cell size or the whole side as given and derives the other.
 * `LinesWidth`, `GetCellBoundsFromUnit` and `FindUnit` must agree on the pattern of bold and thin
 * lines, or taps would miss the drawn cells.
 */
#include "game/board/GridGeometry.h"

#include "game/board/GridConfig.h"

namespace game {

using engine::Axis;
using engine::Vector2;

GridGeometry::GridGeometry(int size, model::Point quadSize, const GridConfig& config, const Vector2* cellSize)
    : _size(size),
      _quadSize(quadSize),
      _boldLine(config.BoldLineThickness()),
      _thinLine(config.ThinLineThickness()) {
    const auto cells = static_cast<float>(size);
    const Vector2 lines{LinesWidth(Axis::Horizontal), LinesWidth(Axis::Vertical)};
    if (cellSize) {
        _cellSize = *cellSize;
        _containerSize = lines + _cellSize * cells;
    } else {
        const float side = config.GetSize(size);
        _containerSize = {side, side};
        // Nine cells in boxes of 3, with lines of 2 and 1 and a side of 590, leave (590 - 14) / 9
        // = 64 for a cell.
        _cellSize = (_containerSize - lines) / cells;
    }
}

float GridGeometry::LinesWidth(Axis axis) const {
    const int boxes = _size / QuadSize(axis);
    return _boldLine * static_cast<float>(boxes + 1) + _thinLine * static_cast<float>(_size - boxes);
}

GridGeometry::Bounds GridGeometry::GetCellBoundsFromUnit(int unit, Axis axis) const {
    const float size = engine::At(_cellSize, axis);
    const int box = unit / QuadSize(axis);
    // Counts the lines up to and including the one before the cell. With the same numbers, cell 4
    // starts at 2 * 2 + 1 * 3 + 4 * 64 = 263.
    const float position = _boldLine * static_cast<float>(box + 1) +
                           _thinLine * static_cast<float>(unit - box) + size * static_cast<float>(unit);
    return {position, size, LineThickness(unit, axis), LineThickness(unit + 1, axis)};
}

GridGeometry::CellRect GridGeometry::GetCellRect(int column, int row) const {
    if (_size == 0) return {};
    const Bounds x = GetCellBoundsFromUnit(column, Axis::Horizontal);
    const Bounds y = GetCellBoundsFromUnit(row, Axis::Vertical);
    return {{x.position, y.position, x.size, y.size}, {x.lineBefore, x.lineAfter, y.lineBefore, y.lineAfter}};
}

int GridGeometry::FindUnit(float position, Axis axis) const {
    if (position < 0 || position >= engine::At(_containerSize, axis)) return -1;
    float end = 0;
    for (int unit = 0; unit < _size; ++unit) {
        end += LineThickness(unit, axis) + engine::At(_cellSize, axis);
        if (position <= end) return unit;
    }
    // Reached on the closing border, which has no cell after it.
    return -1;
}

model::Point GridGeometry::PositionToIndex(Vector2 position) const {
    const model::Point cell{FindUnit(position.x, Axis::Horizontal), FindUnit(position.y, Axis::Vertical)};
    return cell.x < 0 || cell.y < 0 ? model::Point{-1, -1} : cell;
}

}  // namespace game
