#pragma once

#include "engine/ui/LayoutGroups.h"

namespace ui {

// Makes room inside a layout while its own node is there.
class ExtraLayoutPadding final : public engine::Component {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        f("_layout", &ExtraLayoutPadding::_layout);
        f("_extraPadding", &ExtraLayoutPadding::_extraPadding);
    }

private:
    void WhenEnabled() override { Add(1); }
    void WhenDisabled() override { Add(-1); }
    void Add(int times);

    engine::Ref<engine::LayoutGroup> _layout;
    engine::Padding _extraPadding;
};

}  // namespace ui
