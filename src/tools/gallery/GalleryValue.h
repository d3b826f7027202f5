#pragma once

#include "ui/kit/inputs/Toggle.h"

namespace ui {

// Gives the toggle of its node something to switch.
class GalleryValue final : public engine::Component {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        f("isOn", &GalleryValue::_isOn);
    }

private:
    void WhenCreated() override;

    bool _isOn = false;
    data::ValueContainer<bool> _value;
};

}  // namespace ui
