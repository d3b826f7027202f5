#pragma once

#include "engine/scene/Component.h"
#include "engine/scene/Rectangle.h"

namespace engine {
class ScrollView;
}

namespace ui {

// Lets a view scroll only while its content is larger than it. It belongs on the node that changes size with
// the content.
class ScrollRectActivator final : public engine::Component {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        f("_scrollRect", &ScrollRectActivator::_scrollRect);
        f("_vertical", &ScrollRectActivator::_vertical);
        f("_horizontal", &ScrollRectActivator::_horizontal);
    }

private:
    void WhenEnabled() override { Activate(); }
    void WhenResized() override { Activate(); }
    void Activate();
    void Activate(engine::Axis axis, bool mayScroll);

    engine::Ref<engine::ScrollView> _scrollRect;
    bool _vertical = false;
    bool _horizontal = false;
};

}  // namespace ui
