#pragma once

#include "engine/scene/Component.h"

namespace ui {

// Gives the drop-down of its node something to choose from.
class GalleryChoice final : public engine::Component {
private:
    void WhenCreated() override;
};

}  // namespace ui
