#pragma once

#include "ui/kit/animations/ComposedAnimations.h"
#include "ui/kit/buttons/BaseButton.h"
#include "ui/kit/effects/FlyToPointAnimation.h"

namespace ui {

// A gift that, when it is tapped, sends stars to a counter and then plays a show that its view describes.
class GalleryReward final : public BaseButton {
public:
    static void Fields(auto& f) {
        BaseButton::Fields(f);
        f("_stars", &GalleryReward::_stars);
        f("_counter", &GalleryReward::_counter);
        f("_show", &GalleryReward::_show);
    }

    void OnClick() override { Start(Play()); }

private:
    void WhenStarted() override { _show.Init(); }
    engine::Task<> Play();

    engine::Ref<FlyToPointAnimation> _stars;
    engine::Ref<engine::Node> _counter;
    GroupAnimation _show;
};

}  // namespace ui
