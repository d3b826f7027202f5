#pragma once

#include "engine/scene/Node.h"
#include "engine/ui/Graphic.h"

namespace ui {

// Changes the mesh of the graphic on its node, and has the mesh rebuilt when the effect is switched on or
// off.
class MeshEffect : public engine::Component, public engine::IMeshEffect {
protected:
    void MarkMesh() const {
        if (auto* graphic = GetNode().Find<engine::Graphic>()) graphic->MarkMesh();
    }
    void WhenEnabled() override { MarkMesh(); }
    void WhenDisabled() override { MarkMesh(); }
};

}  // namespace ui
