#pragma once

#include "ui/kit/buttons/BaseButton.h"

namespace ui {

class IScreensManager;

// Leaves the gallery for the game screen, with a level that the menus may not offer. It becomes the player's
// current level.
class GalleryLevel final : public BaseButton {
public:
    static void Fields(auto& f) {
        BaseButton::Fields(f);
        f("_level", &GalleryLevel::_level);
        f.Inject(&GalleryLevel::_screensManager);
    }

    void OnClick() override;

private:
    std::string _level;  // as the files of levels have it
    IScreensManager* _screensManager = nullptr;
};

}  // namespace ui
