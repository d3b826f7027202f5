#pragma once

#include "engine/scene/Component.h"

namespace ui {

class ILocalization;

// Lets the drop-down of its node change the language under the page that is open.
class GalleryLanguages final : public engine::Component {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        f.Inject(&GalleryLanguages::_localization);
    }

private:
    void WhenCreated() override;

    ILocalization* _localization = nullptr;
};

}  // namespace ui
