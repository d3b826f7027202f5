/*
 * Hands out four nodes, wired through the serialized fields, as the parents for views; callers see
 * them only through the provider interface.
 */
#pragma once

#include "engine/scene/Node.h"
#include "ui/activities/UILayer.h"

namespace ui {

// The canvas of all screens, dialogs and toasts. It stays when scenes change.
class UIRoot final : public engine::Component, public IUIRootProvider {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        f("_screenRoot", &UIRoot::_screenRoot);
        f("_dialogRoot", &UIRoot::_dialogRoot);
        f("_toastRoot", &UIRoot::_toastRoot);
        f("_overlayRoot", &UIRoot::_overlayRoot);
    }

    engine::Node& ScreenRoot() const override { return *_screenRoot; }
    engine::Node& DialogRoot() const override { return *_dialogRoot; }
    engine::Node& ToastRoot() const override { return *_toastRoot; }
    engine::Node& OverlayRoot() const override { return *_overlayRoot; }

private:
    // The getters dereference these four without a check, so each has to be set before its layer
    // is first asked for.
    engine::Ref<engine::Node> _screenRoot;
    engine::Ref<engine::Node> _dialogRoot;
    engine::Ref<engine::Node> _toastRoot;
    engine::Ref<engine::Node> _overlayRoot;
};

}  // namespace ui
