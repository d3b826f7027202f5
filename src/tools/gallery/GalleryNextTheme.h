#pragma once

#include "ui/kit/buttons/BaseButton.h"

namespace ui {

class IThemesManager;

// Changes the theme under the page that is open.
class GalleryNextTheme final : public BaseButton {
public:
    static void Fields(auto& f) {
        BaseButton::Fields(f);
        f.Inject(&GalleryNextTheme::_themes);
    }

    void OnClick() override;

private:
    IThemesManager* _themes = nullptr;
};

}  // namespace ui
