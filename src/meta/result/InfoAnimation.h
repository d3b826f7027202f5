#pragma once

#include "ui/kit/animations/BaseAnimation.h"

namespace result {

// Lets a piece of the result appear while it slides into its place.
class InfoAnimation final : public ui::BaseAnimation {
public:
    static void Fields(auto& f) {
        BaseAnimation::Fields(f);
        f("_itemRect", &InfoAnimation::_itemRect);
        f("_offset", &InfoAnimation::_offset);
    }

    void Init() override;
    engine::Task<> Play() override;

private:
    engine::Ref<engine::Node> _itemRect;
    engine::Vector2 _offset;  // the offset from which the piece slides in
};

}  // namespace result
