#pragma once

#include "engine/scene/Template.h"
#include "engine/ui/Image.h"
#include "features/collections/postcards/PostcardsEvent.h"
#include "features/collections/postcards/screens/PostcardTile.h"

namespace engine {
class GridLayout;
}

namespace postcards {

// Draws its picture only where the listed tiles lie. It has the rectangle of their grid.
class PostcardTilesMask final : public engine::Image {
public:
    void AddTile(PostcardTile& tile);
    void Clear();

private:
    void BuildMesh(engine::Mesh& mesh) override;

    std::vector<engine::Ref<PostcardTile>> _tiles;
};

// The postcard under its square of tiles. It stands on the node of their grid.
class PostcardTilesView final : public engine::Component {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        f("_tileTemplate", &PostcardTilesView::_tileTemplate);
        f("_grid", &PostcardTilesView::_grid);
        f("_picture", &PostcardTilesView::_picture);
        f.Inject(&PostcardTilesView::_instantiator);
    }

    // Tiles that `shownPoints` had not filled yet stay locked, to be opened before the player's eyes.
    void SetPoints(const TilePoints& tilePoints, std::int64_t collectedPoints, std::int64_t shownPoints);
    const std::vector<engine::Ref<PostcardTile>>& TilesToAnimate() const { return _tilesToAnimate; }
    void SetPostcard(std::shared_ptr<const engine::Sprite> picture) {
        _picture->SetSprite(std::move(picture));
    }

private:
    void WhenResized() override { FitCells(); }
    void SetSize(int side);
    void FitCells();

    engine::TemplateOf<PostcardTile> _tileTemplate;
    engine::Ref<engine::GridLayout> _grid;
    engine::Ref<PostcardTilesMask> _picture;
    engine::Container* _instantiator = nullptr;

    int _side = 1;
    std::vector<engine::Ref<PostcardTile>> _tiles;
    std::vector<engine::Ref<PostcardTile>> _tilesToAnimate;
};

}  // namespace postcards
