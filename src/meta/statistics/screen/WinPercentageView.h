#pragma once

#include "engine/scene/Component.h"

namespace engine {
class Image;
}
namespace ui {
class LocalizedLabel;
}

namespace statistics {

// The share of levels that were won, as a number in a ring that is filled so far. The ends of the filling are
// round.
class WinPercentageView final : public engine::Component {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        f("_text", &WinPercentageView::_text);
        f("_filling", &WinPercentageView::_filling);
        f("_end", &WinPercentageView::_end);
    }

    void SetPercentage(int percentage);

private:
    engine::Ref<ui::LocalizedLabel> _text;
    engine::Ref<engine::Image> _filling;
    engine::Ref<engine::Node> _end;  // turns about the middle
};

}  // namespace statistics
