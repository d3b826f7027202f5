#pragma once

#include "engine/scene/Component.h"

namespace ui {

// Keeps the round corners of a sliced image at one radius, whatever size the image has and whatever radius
// its sprite was drawn with.
class ConstantCornerRadius final : public engine::Component {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        f("_targetRadius", &ConstantCornerRadius::_targetRadius);
        f("_spriteRadius", &ConstantCornerRadius::_spriteRadius);
    }

    float TargetRadius() const { return _targetRadius; }
    void SetTargetRadius(float radius);
    float SpriteRadius() const { return _spriteRadius; }

private:
    void WhenEnabled() override { RecalculatePpU(); }
    void WhenResized() override { RecalculatePpU(); }
    void RecalculatePpU();

    float _targetRadius = 0;  // units
    float _spriteRadius = 0;  // pixels of the sprite
};

}  // namespace ui
