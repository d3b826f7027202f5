#pragma once

#include "engine/scene/Node.h"
#include "engine/ui/Graphic.h"

namespace ui {

// Changes the mesh of the graphic beside it, and has it made anew when it comes or goes.
class MeshEffect : public engine::Component, public engine::IMeshEffect {
protected:
    void MarkMesh() const {
        if (auto* graphic = GetNode().Find<engine::Graphic>()) graphic->MarkMesh();
    }
    void WhenEnabled() override { MarkMesh(); }
    void WhenDisabled() override { MarkMesh(); }
};

}  // namespace ui
