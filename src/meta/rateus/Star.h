#pragma once

#include "engine/base/Event.h"
#include "engine/scene/Component.h"
#include "engine/ui/PointerHandlers.h"

namespace meta {

// One star of a row. A finger that slides over the row goes on choosing.
class Star final : public engine::Component,
                   public engine::IPointerDownHandler,
                   public engine::IPointerEnterHandler,
                   public engine::IPointerUpHandler {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        f("_activeView", &Star::_activeView);
        f("_inactiveView", &Star::_inactiveView);
    }

    // These events pass the star's index.
    engine::Event<int> Selected;
    engine::Event<int> Clicked;

    void Init(bool isInteractive, int index);
    void SetActive(bool isLit);

    void OnPointerDown(const engine::PointerData& pointer) override;
    void OnPointerEnter(const engine::PointerData& pointer) override;
    void OnPointerUp(const engine::PointerData& pointer) override;

private:
    engine::Ref<engine::Node> _activeView;
    engine::Ref<engine::Node> _inactiveView;
    bool _isInteractive = false;
    int _index = 0;
};

}  // namespace meta
