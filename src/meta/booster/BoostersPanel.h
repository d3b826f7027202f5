#pragma once

#include "ui/kit/base/BaseUIBehaviour.h"

namespace meta {

// Reminds whoever chooses a level that its points are doubled. It comes down after the dialog on which it is,
// and leaves before it.
class BoostersPanel final : public ui::BaseUIBehaviour {
public:
    static void Fields(auto& f) {
        BaseUIBehaviour::Fields(f);
        f("_panel", &BoostersPanel::_panel);
    }

    void Show();
    void OnWillHide();

private:
    void AnimatePanel(bool isVisible, double duration);

    engine::Ref<engine::Node> _panel;  // rests in the middle of this node and hides above it
};

}  // namespace meta
