/*
 * Gives access to the image covering a cell, so that TutorialCellBlockService can fade it before
 * destroying the node.
 */
#pragma once

#include "engine/scene/Component.h"

namespace engine {
class Image;
}

namespace game {

// Hides one cell.
class CellBlockView final : public engine::Component {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        f("_image", &CellBlockView::_image);
    }

    engine::Image& Image() const { return *_image; }

private:
    engine::Ref<engine::Image> _image;
};

}  // namespace game
