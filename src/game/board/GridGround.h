#pragma once

#include <vector>

#include "engine/ui/Graphic.h"

namespace game {

// The background that remains of the cells while their digits are hidden. It leaves out cells borrowed from
// another grid, since it would cover them.
class GridGround final : public engine::Graphic {
public:
    // The areas are given in the space of this graphic's rectangle.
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
