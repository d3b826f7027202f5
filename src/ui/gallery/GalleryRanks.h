#pragma once

#include "engine/ui/Image.h"
#include "engine/ui/Label.h"
#include "ui/kit/scrolls/InfiniteScrollElementsView.h"
#include "ui/themes/ThemeComponents.h"

namespace ui {

// A rank as the list of ranks shows it.
class GalleryRankRow final : public ElementBaseView {
public:
    static void Fields(auto& f) {
        ElementBaseView::Fields(f);
        f("_picture", &GalleryRankRow::_picture);
        f("_name", &GalleryRankRow::_name);
        f("_nameColor", &GalleryRankRow::_nameColor);
        f("_range", &GalleryRankRow::_range);
        f("_own", &GalleryRankRow::_own);
        f("_done", &GalleryRankRow::_done);
        f("_locked", &GalleryRankRow::_locked);
    }

private:
    void UpdateStateState() override;

    engine::Ref<engine::Image> _picture;
    engine::Ref<engine::Label> _name;
    engine::Ref<ThemeColorGraphicComponent> _nameColor;
    engine::Ref<engine::Label> _range;
    engine::Ref<engine::Node> _own;
    engine::Ref<engine::Node> _done;
    engine::Ref<engine::Node> _locked;
};

// Fills the list beside it with ranks, of which the second is the player's.
class GalleryRanks final : public engine::Component {
private:
    void WhenStarted() override;
};

}  // namespace ui
