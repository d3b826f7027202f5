#pragma once

#include "engine/scene/Component.h"
#include "ui/activities/IActivity.h"

namespace engine {
class Canvas;
class Raycaster;
}  // namespace engine

namespace ui {

// A component that moves the view.
class ActivityAnimator : public engine::Component, public IActivityAnimator {};

// The root of a view that has a canvas of its own.
class ActivityView : public engine::Component, public virtual IActivityView {
public:
    int GetSortingOrder() const override;
    void SetActive(bool isActive) override;
    void SetSortingOrder(int sortingOrder) override;

protected:
    engine::Canvas& GetCanvas() const;
    // Returns the raycaster, which is switched off to keep pointers from the view.
    engine::Raycaster& GetRaycaster() const;
};

// A view that comes and goes by an animator: the one given or else that on its own node, if there is any.
class AnimatedActivityView : public ActivityView, public IAnimatedActivityView {
public:
    static void Fields(auto& f) {
        ActivityView::Fields(f);
        f("_animator", &AnimatedActivityView::_animator);
    }

    IActivityAnimator* Animator() const override;
    void SetActive(bool isActive) override;

private:
    engine::Ref<ActivityAnimator> _animator;
};

}  // namespace ui
