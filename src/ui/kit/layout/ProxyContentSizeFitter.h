#pragma once

#include "engine/ui/ContentSizeFitter.h"

namespace ui {

// Makes its node as large as another one would like to be.
class ProxyContentSizeFitter final : public engine::ContentSizeFitter {
public:
    static void Fields(auto& f) {
        ContentSizeFitter::Fields(f);
        f("_proxy", &ProxyContentSizeFitter::_proxy);
    }

private:
    void WhenEnabled() override;
    void WhenDisabled() override;
    engine::LayoutSize WantedSize(engine::Axis axis) const override;

    engine::Ref<engine::Node> _proxy;
};

}  // namespace ui
