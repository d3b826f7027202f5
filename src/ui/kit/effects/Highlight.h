#pragma once

#include <memory>
#include <optional>
#include <vector>

#include "engine/base/Color.h"
#include "engine/scene/Classes.h"
#include "engine/scene/Node.h"

namespace engine {
class Image;
class Sprite;
}  // namespace engine

namespace ui {

// A narrow band of light that sweeps across its element again and again. A mask on the element clips it.
class Highlight final : public engine::Component {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        f("_sprite", &Highlight::_sprite);
        f("_color", &Highlight::_color);
        f("_cycleDelay", &Highlight::_cycleDelay);
        f("_angle", &Highlight::_angle);
        f("_width", &Highlight::_width);
        f("_speed", &Highlight::_speed);
    }

    void SetSprite(std::shared_ptr<const engine::Sprite> sprite);
    void SetColor(const engine::Color& color);
    // Sets the direction of the sweep in degrees from the x axis.
    void SetAngle(float angle);
    // Sets the thickness of the band, measured in the direction of the sweep.
    void SetWidth(float width);
    // The speed is in units per second.
    void SetSpeed(float speed) { _speed = speed; }

    // This is true if a group places the band, which then does not sweep by itself.
    bool IsDriven = false;
    // Brings the band as near to a point of the world as its line through the element allows.
    void SetHighlightWorldPosition(engine::Vector2 worldPoint, float angle);

private:
    void WhenEnabled() override;
    void WhenDisabled() override;
    void WhenDestroyed() override;
    void WhenResized() override { _isDirty = true; }
    void Update() override;

    void CreateBand();
    void ValidateHighlightSize();
    void SetProgress(float progress);
    void Place(engine::Vector2 position, float angle);

    std::shared_ptr<const engine::Sprite> _sprite;
    engine::Color _color;
    float _cycleDelay = 1;  // seconds between two sweeps
    float _angle = -45;
    float _width = 10;
    float _speed = 100;

    engine::Ref<engine::Image> _highlight;
    float _progress = 0;
    double _nextCycle = 0;
    bool _isDirty = true;
};

// One band of light that passes over several elements as if they were one surface.
class HighlightGroup final : public engine::Component, public engine::IValidated {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        f("_highlights", &HighlightGroup::_highlights);
        f("_cycleDelay", &HighlightGroup::_cycleDelay);
        f("_angle", &HighlightGroup::_angle);
        f("_width", &HighlightGroup::_width);
        f("_speed", &HighlightGroup::_speed);
    }

    // Copies the look of the group's band to its members.
    void Validate() override;

private:
    void WhenEnabled() override { SetMembersEnabled(true); }
    void WhenDisabled() override { SetMembersEnabled(false); }
    void Update() override;

    void SetMembersEnabled(bool isEnabled);
    engine::Rect Surface() const;

    std::vector<engine::Ref<Highlight>> _highlights;
    float _cycleDelay = 1;
    float _angle = -45;
    float _width = 10;
    float _speed = 100;

    std::optional<engine::Vector2> _highlightPosition;  // in the world; none between two sweeps
    double _nextCycle = 0;
};

}  // namespace ui
