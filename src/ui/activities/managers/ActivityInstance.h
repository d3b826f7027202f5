#pragma once

#include "engine/scene/Node.h"
#include "ui/activities/IActivity.h"

namespace ui {

// An activity that was made, with its view. Any part may be gone: then nothing is called on it.
struct ActivityInstance {
    engine::Ref<engine::Node> Root;
    engine::Ref<IActivity> Activity;
    engine::Ref<IActivityView> View;  // the activity itself, something beside it, or none
    ActivityDataPtr Data;

    // These hooks also begin or end the activity's showing. New data always comes right before or during a
    // showing.
    void Init() const;
    void GiveData(const ActivityDataPtr& data) const;
    void WillShow() const;
    void WillHide() const;
    void Dispose() const;

    void Call(void (IActivity::*hook)()) const;
    bool CanOpen(const ActivityDataPtr& data) const { return Activity && Activity->CanOpen(data); }
    void ReportOpen() const;
    void ReportClose() const;
    void SetViewActive(bool isActive) const;
    void SetSortingOrder(int order) const;
    // These tasks end at once for a view without an animator, and early if the view is destroyed meanwhile.
    engine::Task<> AnimateIn() const { return Animate(View, &IActivityAnimator::AnimateIn); }
    engine::Task<> AnimateOut() const { return Animate(View, &IActivityAnimator::AnimateOut); }

private:
    static engine::Task<> Animate(engine::Ref<IActivityView> view,
                                  engine::Task<> (IActivityAnimator::*movement)());
};

}  // namespace ui
