#pragma once

namespace engine {
class CanvasGroup;
}

namespace ui {

// Of two looks that lie on each other one fades in while the other fades out.
void CrossFade(engine::CanvasGroup& first, engine::CanvasGroup& second, bool toFirst, bool animate = true);

}  // namespace ui
