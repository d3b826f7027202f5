#pragma once

#include <vector>

#include "engine/ui/Graphic.h"

namespace game {

// What remains of the cells while their digits are hidden. A grid has none below the cells that it borrows,
// or it would cover them.
class GridGround final : public engine::Graphic {
public:
    // In the space of its rectangle.
    void SetAreas(std::vector<engine::Rect> areas) {
        _areas = std::move(areas);
        MarkMesh();
    }

private:
    void BuildMesh(engine::Mesh& mesh) override {
        for (const engine::Rect& area : _areas) mesh.AddQuad(area, GetColor());
    }

    std::vector<engine::Rect> _areas;
};

}  // namespace game
