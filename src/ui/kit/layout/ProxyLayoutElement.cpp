#include "ui/kit/layout/ProxyLayoutElement.h"

#include "engine/scene/Node.h"

namespace ui {

using namespace engine;

// Measures by the target's layout element with the highest priority; of equal ones the last counts.
void ProxyLayoutElement::MeasureLayout(Axis axis) {
    if (!_target) return;
    ILayoutElement* strongest = nullptr;
    for (Component* component : _target->Components()) {
        auto* element = dynamic_cast<ILayoutElement*>(component);
        if (!element || !component->IsActive()) continue;
        if (!strongest || element->LayoutPriority() >= strongest->LayoutPriority()) strongest = element;
    }
    if (strongest) strongest->MeasureLayout(axis);
}

LayoutSize ProxyLayoutElement::GetLayoutSize(Axis axis) const {
    return _target ? Layout::Measure(*_target, axis) : LayoutSize();
}

}  // namespace ui
