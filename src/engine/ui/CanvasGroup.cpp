/*
 * Combines group settings along the tree. `JoinDrawing` folds alpha and hit blocking into the
 * scope that is handed down to the children, while `IsInteractable` walks upwards when asked.
 */
#include "engine/ui/CanvasGroup.h"

#include <utility>

#include "engine/scene/Changes.h"
#include "engine/scene/Node.h"
#include "engine/ui/DrawOrder.h"

namespace engine {

template <class T>
void CanvasGroup::Set(T& value, T newValue) {
    if (value == newValue) return;
    value = newValue;
    ++changes.order;
}
// The setters in the header are compiled into other files, which need these instantiations to
// link.
template void CanvasGroup::Set(float&, float);
template void CanvasGroup::Set(bool&, bool);

bool CanvasGroup::IsInteractable(const Node& node) {
    for (const Node* here = &node; here; here = here->Parent()) {
        const auto* group = here->Find<CanvasGroup>();
        if (!group || !group->IsEnabled()) continue;
        if (!group->_isInteractable) return false;
        // Tested after the group's own flag, so a group that ignores its parents can still refuse
        // by itself.
        if (group->_ignoresParents) return true;
    }
    return true;
}

void CanvasGroup::JoinDrawing(DrawScope& scope) {
    if (_ignoresParents) {
        scope.alpha = 1;
        scope.layer = {};
        scope.blocksHits = true;
    }
    scope.alpha *= _alpha;
    if (_fadesAsOne && scope.alpha > 0 && scope.alpha < 1 && !scope.layer.group && scope.maskDepth == 0) {
        // Alpha 0.5 from above times 0.8 gives a layer of 0.4. Its contents start again at 1, or
        // the fade would be applied twice.
        scope.layer = {this, std::exchange(scope.alpha, 1.0f)};
    }
    scope.blocksHits &= _blocksHits;
}

}  // namespace engine
