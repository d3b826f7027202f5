#pragma once

#include <string_view>

#include "engine/scene/Node.h"
#include "engine/ui/Layout.h"

namespace ui {

// What a rectangle takes over from another; several are written side by side: "Position Size".
enum class FollowProperties {
    All = -1,
    Position = 1,  // with the rotation
    Rotation = 2,  // with the position
    Scale = 4,
    Size = 8,
    Pivot = 16,
    Anchors = 32
};
bool FromText(std::string_view text, FollowProperties& properties);

// Keeps its own rectangle matched to another one.
class RectTransformFollower final : public engine::Component, public engine::ILayoutIgnorer {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        f("_target", &RectTransformFollower::_target);
        f("_ignoreLayout", &RectTransformFollower::_ignoreLayout);
        f("_followProperties", &RectTransformFollower::_followProperties);
    }

    engine::Node* Target() const { return _target.Get(); }
    void SetTarget(engine::Node* target);

    static bool FollowingProperty(FollowProperties properties, FollowProperties property) {
        return (static_cast<int>(properties) & static_cast<int>(property)) != 0;
    }
    bool FollowingProperty(FollowProperties property) const {
        return FollowingProperty(_followProperties, property);
    }

    // Matches the node to the other one once. Does nothing if `toMatch` is null.
    static void MatchTransform(engine::Node& node, const engine::Node* toMatch, FollowProperties properties);

    bool IgnoresLayout() const override { return _ignoreLayout; }

private:
    void WhenEnabled() override;
    void WhenDisabled() override { engine::Layout::Mark(GetNode()); }
    void LateUpdate() override { MatchTransform(GetNode(), _target.Get(), _followProperties); }

    engine::Ref<engine::Node> _target;
    bool _ignoreLayout = true;
    FollowProperties _followProperties = FollowProperties::All;
};

}  // namespace ui
