#pragma once

#include "engine/scene/Node.h"

namespace ui {

// Shows a mark at each end of a sideways `ScrollView` behind which more follows. It belongs on that view's
// node.
class ScrollEdgeMarks final : public engine::Component {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        f("_left", &ScrollEdgeMarks::_left);
        f("_right", &ScrollEdgeMarks::_right);
        f("_padding", &ScrollEdgeMarks::_padding);
    }

private:
    void WhenCreated() override;
    void Show(const engine::Node& strip);

    engine::Ref<engine::Node> _left;
    engine::Ref<engine::Node> _right;
    float _padding = 0;  // so much of each end of the content is empty
};

}  // namespace ui
