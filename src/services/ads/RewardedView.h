#pragma once

#include "engine/scene/Node.h"
#include "engine/ui/CanvasGroup.h"
#include "ui/kit/animations/CrossFade.h"

namespace ads {

// What a button shows that is paid with a video: one look while there is a video, another while there is
// none.
class RewardedView final : public engine::Component {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        f("_availableView", &RewardedView::_availableView);
        f("_unavailableView", &RewardedView::_unavailableView);
    }

    void ReInit(bool isShown) { GetNode().SetActive(isShown); }
    void SetState(bool isAvailable) { ChangeState(isAvailable, false); }
    void ChangeState(bool isAvailable, bool animate = true) {
        ui::CrossFade(*_availableView, *_unavailableView, isAvailable, animate);
    }

private:
    engine::Ref<engine::CanvasGroup> _availableView;
    engine::Ref<engine::CanvasGroup> _unavailableView;
};

}  // namespace ads
