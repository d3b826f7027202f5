/*
 * Adds the extra padding to whatever the layout has now, so enabling (1) and disabling (-1) cancel
 * out and changes made in between survive.
 */
#include "ui/kit/layout/ExtraLayoutPadding.h"

namespace ui {

using namespace engine;

void ExtraLayoutPadding::Add(int times) {
    if (!_layout) return;
    const Padding& now = _layout->GetPadding();
    _layout->SetPadding({now.left + times * _extraPadding.left, now.right + times * _extraPadding.right,
                         now.top + times * _extraPadding.top, now.bottom + times * _extraPadding.bottom});
}

}  // namespace ui
