/*
 * Moves a view under the overlay root and stretches it to all four corners with zero offsets.
 */
#include "ui/activities/UILayer.h"

#include "engine/scene/Node.h"

namespace ui {

using namespace engine;

void IUIRootProvider::PutOverAll(Node& view) const {
    view.SetParent(&OverlayRoot());
    view.SetLocalScale(1);
    view.SetPivot({0.5f, 0.5f});
    view.SetAnchors({0, 0}, {1, 1});
    view.SetOffsets({}, {});
}

}  // namespace ui
