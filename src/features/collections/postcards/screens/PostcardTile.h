#pragma once

#include "engine/tween/Tween.h"
#include "ui/kit/base/BaseUIBehaviour.h"
#include "ui/kit/effects/ProgressBarView.h"
#include "ui/themes/ThemePlace.h"

namespace engine {
class Label;
}
namespace ui {
class ThemeColorGraphicComponent;
}

namespace postcards {

// Covers one piece of the postcard. It shows a lock or, while it is being filled, its points.
class PostcardTile final : public ui::BaseUIBehaviour {
public:
    static void Fields(auto& f) {
        BaseUIBehaviour::Fields(f);
        f("_oddPlace", &PostcardTile::_oddPlace);
        f("_evenPlace", &PostcardTile::_evenPlace);
        f("_background", &PostcardTile::_background);
        f("_lock", &PostcardTile::_lock);
        f("_shackle", &PostcardTile::_shackle);
        f("_progressBar", &PostcardTile::_progressBar);
        f("_pointsText", &PostcardTile::_pointsText);
        f("_progressFill", &PostcardTile::_progressFill);
    }

    void SetEven(bool isEven);
    void SetVisible(bool isVisible);
    void SetProgressBarVisible(bool isVisible);
    void SetProgress(float fraction, std::int64_t points);
    // The lock springs open, and the tile falls away.
    engine::Tween AnimateUnlock();
    // Leaves the tile invisible and at rest.
    void ResetTileView();

private:
    ui::ThemePlace _oddPlace;
    ui::ThemePlace _evenPlace;
    engine::Ref<ui::ThemeColorGraphicComponent> _background;
    engine::Ref<engine::Node> _lock;
    engine::Ref<engine::Node> _shackle;
    engine::Ref<engine::Node> _progressBar;
    engine::Ref<engine::Label> _pointsText;
    engine::Ref<ui::ProgressBarView> _progressFill;
};

}  // namespace postcards
