/*
 * Lays a square grid of tiles over the postcard and works out from the points which tiles are
 * filled, in progress or locked. The mask draws the picture only in the areas of filled tiles.
 * Newly filled ones stay covered and are listed for the unlock animation.
 */
#include "features/collections/postcards/screens/PostcardTilesView.h"

#include "engine/render/Sprite.h"
#include "engine/ui/LayoutGroups.h"

namespace postcards {

void PostcardTilesMask::AddTile(PostcardTile& tile) {
    _tiles.emplace_back(&tile);
    MarkMesh();
}

void PostcardTilesMask::Clear() {
    _tiles.clear();
    MarkMesh();
}

void PostcardTilesMask::BuildMesh(engine::Mesh& mesh) {
    const engine::Rect whole = GetNode().LocalRect();
    // Also keeps the divisions by width and height below from dividing by zero.
    if (!GetSprite() || whole.width <= 0 || whole.height <= 0) return;
    const engine::Vector2 pixels = whole.Size() * PixelsPerUnit();
    mesh.Use(GetSprite()->FillFor(static_cast<int>(pixels.x), static_cast<int>(pixels.y)));
    for (const auto& tile : _tiles) {
        const engine::Node& node = tile->GetNode();
        const engine::Vector2 corner = node.LocalPosition() + node.LocalRect().Min();
        const engine::Rect area = engine::Rect::FromCorners(corner, corner + node.Size());
        // The last argument is the tile's share of the whole: with whole.x -150 and width 300, a
        // tile at x -50 and 100 wide begins at 100/300 and covers a third.
        mesh.AddQuad(area, GetColor(),
                     {(area.x - whole.x) / whole.width, (area.y - whole.y) / whole.height,
                      area.width / whole.width, area.height / whole.height});
    }
}

// With tiles of 10, 20, 30 and 40 points, 35 collected and 10 shown, the first tile is hidden, the
// second (10 to 30) is new and waits for its animation, the third shows 5 of 30 and the fourth is
// locked.
void PostcardTilesView::SetPoints(const TilePoints& tilePoints, std::int64_t collectedPoints,
                                  std::int64_t shownPoints) {
    _tilesToAnimate.clear();
    // Has to come before the loop, as it creates the tiles that the loop indexes.
    SetSize(SideOfGrid(tilePoints.size()).value());
    _picture->Clear();
    std::int64_t start = 0;
    for (std::size_t i = 0; i < tilePoints.size(); start += tilePoints[i++]) {
        PostcardTile& tile = *_tiles[i];
        const std::int64_t end = start + tilePoints[i];
        const bool isFilled = collectedPoints >= end;
        const bool isNew = isFilled && shownPoints < end;
        const bool isCurrent = !isFilled && collectedPoints >= start;
        tile.SetVisible(!isFilled || isNew);
        tile.SetProgressBarVisible(isCurrent);
        if (isCurrent)
            tile.SetProgress(static_cast<float>(collectedPoints - start) / static_cast<float>(tilePoints[i]),
                             collectedPoints - start);
        // New tiles are added too, so the picture is already there when the cover falls away.
        if (isFilled) _picture->AddTile(tile);
        if (isNew) _tilesToAnimate.emplace_back(&tile);
    }
}

void PostcardTilesView::SetSize(int side) {
    _side = side;
    _grid->SetColumns(side);
    FitCells();
    const int count = side * side;
    while (std::ssize(_tiles) < count) _tiles.emplace_back(&_tileTemplate.Create(*_instantiator, &GetNode()));
    // Tiles are never removed: going from side 4 to 3 leaves 16, of which the first 9 are active.
    for (int i = 0; const auto& tile : _tiles) {
        tile->GetNode().SetActive(i < count);
        // Row plus column gives a chequered pattern: with side 3, index 5 is row 1, column 2, so
        // odd.
        tile->SetEven((i / side + i % side) % 2 == 0);
        ++i;
    }
}

void PostcardTilesView::FitCells() {
    _grid->SetCellSize(GetNode().Size() / static_cast<float>(_side));
}

}  // namespace postcards
