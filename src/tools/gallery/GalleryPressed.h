#pragma once

#include "ui/kit/buttons/BaseButton.h"

namespace ui {

// A button that always looks as if a finger were on it.
class GalleryPressed final : public BaseButton {
private:
    void WhenEnabled() override { AnimatePressed(true, 0); }
};

}  // namespace ui
