/*
 * Leads an activity through its life: initialisation, showings and hidings, then disposal. Most
 * calls check that their part still exists, but initialisation and new data need a live activity.
 * The animations run as tasks that do not depend on the instance that started them.
 */
#include "ui/activities/managers/ActivityInstance.h"

#include "engine/async/Combine.h"

namespace ui {

using namespace engine;

void ActivityInstance::Init() const {
    // An activity that comes back with a view from the pool still carries the mark of its last
    // disposal.
    Activity->_isDisposed = false;
    Activity->BeginShowing();
    Activity->Init(View.Get(), Data);
    Activity->OnCreated();
}

void ActivityInstance::GiveData(const ActivityDataPtr& data) const {
    // The showing begins before the data arrives, so the hook already runs inside it.
    Activity->BeginShowing();
    Activity->OnNewData(data);
}

void ActivityInstance::WillShow() const {
    Call(&IActivity::BeginShowing);
    Call(&IActivity::OnWillShow);
}

void ActivityInstance::WillHide() const {
    Call(&IActivity::EndShowing);
    Call(&IActivity::OnWillHide);
}

void ActivityInstance::Dispose() const {
    // Marked before the hooks run, so that they already find the activity disposed.
    if (Activity) Activity->_isDisposed = true;
    Call(&IActivity::EndShowing);
    Call(&IActivity::Dispose);
}

void ActivityInstance::Call(void (IActivity::*hook)()) const {
    if (IActivity* activity = Activity.Get()) (activity->*hook)();
}

void ActivityInstance::ReportOpen() const {
    if (auto* activity = dynamic_cast<IAnalyticActivity*>(Activity.Get())) activity->Open();
}

void ActivityInstance::ReportClose() const {
    if (auto* activity = dynamic_cast<IAnalyticActivity*>(Activity.Get())) activity->Close();
}

void ActivityInstance::SetViewActive(bool isActive) const {
    if (View) View->SetActive(isActive);
}

void ActivityInstance::SetSortingOrder(int order) const {
    if (View) View->SetSortingOrder(order);
}

// Takes the view by value because the coroutine may outlive the instance, and a reference into it
// would then dangle.
Task<> ActivityInstance::Animate(Ref<IActivityView> view, Task<> (IActivityAnimator::*movement)()) {
    const auto* animated = dynamic_cast<IAnimatedActivityView*>(view.Get());
    IActivityAnimator* animator = animated ? animated->Animator() : nullptr;
    if (!animator) co_return;
    const Completion<> end = Share(dynamic_cast<Owner&>(*animator), (animator->*movement)());
    try {
        // A cancelled movement counts as finished, so whoever waits for the transition can go on.
        co_await end.Wait();
    } catch (const CancelledError&) {
        // The view was destroyed during its animation.
    }
}

}  // namespace ui
