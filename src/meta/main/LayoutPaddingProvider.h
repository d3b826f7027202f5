#pragma once

#include "engine/ui/LayoutGroups.h"

namespace meta {

// Gives a layout another padding as long as it has a single node to place.
class LayoutPaddingProvider final : public engine::Component {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        f("_layout", &LayoutPaddingProvider::_layout);
        f("_oneChildPadding", &LayoutPaddingProvider::_oneChildPadding);
        f("_defaultPadding", &LayoutPaddingProvider::_defaultPadding);
    }

private:
    void WhenEnabled() override { UpdatePadding(); }
    void WhenChildrenChanged() override { UpdatePadding(); }
    void UpdatePadding();

    engine::Ref<engine::LayoutGroup> _layout;
    engine::Padding _oneChildPadding;
    engine::Padding _defaultPadding;
    int _previousCount = 0;
};

}  // namespace meta
