#pragma once

namespace engine {
class Node;
}

namespace ui {

enum class UILayer { Screen = 0, Dialog = 1, Overlay = 2 };

// The places under which views are made; each is drawn over those before it.
class IUIRootProvider {
public:
    virtual ~IUIRootProvider() = default;
    virtual engine::Node& ScreenRoot() const = 0;
    virtual engine::Node& DialogRoot() const = 0;
    virtual engine::Node& ToastRoot() const = 0;
    virtual engine::Node& OverlayRoot() const = 0;

    engine::Node& RootOf(UILayer layer) const {
        switch (layer) {
            case UILayer::Dialog:
                return DialogRoot();
            case UILayer::Overlay:
                return OverlayRoot();
            default:
                return ScreenRoot();
        }
    }
    // Lets a view cover everything from now on.
    void PutOverAll(engine::Node& view) const;
};

}  // namespace ui
