/*
 * Carries out a view's activation, sorting and animator lookup through the components on its node.
 * They are searched for at each call, not cached.
 */
#include "ui/activities/managers/ActivityView.h"

#include "engine/container/Container.h"
#include "engine/scene/Node.h"
#include "engine/ui/Canvas.h"

namespace ui {

using namespace engine;

namespace {

// Throws with the names of the view and the component, so callers get a reference and need no null
// check.
template <class T>
T& Need(Node& node) {
    if (T* found = node.Find<T>()) return *found;
    throw std::logic_error("the view '" + node.Name() + "' has no " + std::string(NameOf<T>()));
}

}  // namespace

Canvas& ActivityView::GetCanvas() const {
    return Need<Canvas>(GetNode());
}

Raycaster& ActivityView::GetRaycaster() const {
    return Need<Raycaster>(GetNode());
}

int ActivityView::GetSortingOrder() const {
    return GetCanvas().SortingOrder();
}

void ActivityView::SetActive(bool isActive) {
    GetNode().SetActive(isActive);
}

void ActivityView::SetSortingOrder(int sortingOrder) {
    GetCanvas().SetSortingOrder(sortingOrder);
}

IActivityAnimator* AnimatedActivityView::Animator() const {
    // The animator set in the field wins over one on the node; the result may be null.
    return _animator ? _animator.Get() : GetNode().Find<ActivityAnimator>();
}

void AnimatedActivityView::SetActive(bool isActive) {
    ActivityView::SetActive(isActive);
    // Brings the animator in line after the node itself was switched.
    if (IActivityAnimator* animator = Animator()) animator->SetState(isActive);
}

}  // namespace ui
