#pragma once

#include <functional>

#include "ui/kit/buttons/BaseButton.h"

namespace engine {
class Image;
class Sprite;
}  // namespace engine
namespace ui {
class LocalizedLabel;
class StyleSwitch;
}  // namespace ui

namespace meta {

// A button that leads out of a lost level. Its action and caption vary; without an icon it has a subdued
// look.
class WayOutButton final : public ui::BaseButton {
public:
    struct Way {
        std::string _key;
        std::shared_ptr<const engine::Sprite> _icon;

        static void Fields(auto& f) {
            f("_key", &Way::_key);
            f("_icon", &Way::_icon);
        }
    };

    static void Fields(auto& f) {
        BaseButton::Fields(f);
        f("_label", &WayOutButton::_label);
        f("_icon", &WayOutButton::_icon);
        f("_styleSwitch", &WayOutButton::_styleSwitch);
    }

    void Show(const Way& way, std::function<void()> action);
    void Hide() { GetNode().SetActive(false); }
    void OnClick() override {
        if (_action) _action();
    }
    void Forget() { _action = nullptr; }

private:
    engine::Ref<ui::LocalizedLabel> _label;
    engine::Ref<engine::Image> _icon;
    engine::Ref<ui::StyleSwitch> _styleSwitch;
    std::function<void()> _action;
};

}  // namespace meta
