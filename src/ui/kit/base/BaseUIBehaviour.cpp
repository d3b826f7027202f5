/*
 * Looks up the canvas group on first use, adds one if missing, and keeps the reference for later
 * calls.
 */
#include "ui/kit/base/BaseUIBehaviour.h"

#include "engine/ui/CanvasGroup.h"

namespace ui {

engine::CanvasGroup& BaseUIBehaviour::GetCanvasGroup() {
    if (!_canvasGroup) _canvasGroup = GetNode().Find<engine::CanvasGroup>();
    if (!_canvasGroup) _canvasGroup = &GetNode().Add<engine::CanvasGroup>();
    return *_canvasGroup;
}

}  // namespace ui
