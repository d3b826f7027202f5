/*
 * Sets the value first, then hands the toggle its address.
 */
#include "tools/gallery/GalleryValue.h"

namespace ui {

void GalleryValue::WhenCreated() {
    _value.SetValue(_isOn);
    GetNode().Find<Toggle>()->SetToggleData(&_value);
}

}  // namespace ui
