/*
 * Sizes its node by measuring the proxy, and listens for the proxy's resizes while enabled so that
 * the layout is marked again.
 */
#include "ui/kit/layout/ProxyContentSizeFitter.h"

#include "engine/scene/Node.h"
#include "ui/kit/layout/RectTransformChangeSource.h"

namespace ui {

using namespace engine;

void ProxyContentSizeFitter::WhenEnabled() {
    if (_proxy) {
        auto* source = _proxy->Find<RectTransformChangeSource>();
        // The source is added on first need and stays on the proxy; disabling only ends the
        // subscription.
        if (!source) source = &_proxy->Add<RectTransformChangeSource>();
        source->Changed.Subscribe(this, &ProxyContentSizeFitter::MarkLayout);
    }
    ContentSizeFitter::WhenEnabled();
}

void ProxyContentSizeFitter::WhenDisabled() {
    auto* source = _proxy ? _proxy->Find<RectTransformChangeSource>() : nullptr;
    if (source) source->Changed.Unsubscribe(this);
    ContentSizeFitter::WhenDisabled();
}

LayoutSize ProxyContentSizeFitter::WantedSize(Axis axis) const {
    if (_proxy) return Layout::Measure(*_proxy, axis);
    // Without a proxy the present size is both minimum and preferred.
    const float size = At(GetNode().Size(), axis);
    return {size, size};
}

}  // namespace ui
