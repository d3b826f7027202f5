#pragma once

namespace engine {
class CanvasGroup;
}

namespace ui {

// Fades one of two overlapping groups in while the other fades out.
void CrossFade(engine::CanvasGroup& first, engine::CanvasGroup& second, bool toFirst, bool animate = true);

}  // namespace ui
