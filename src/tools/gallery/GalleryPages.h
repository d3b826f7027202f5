#pragma once

#include "engine/ui/Label.h"
#include "ui/kit/buttons/BaseButton.h"
#include "ui/kit/scrolls/ScreensHorizontalScrollView.h"

namespace ui {

// Pages to turn by hand and by two buttons, with the number of the one in sight.
class GalleryPages final : public ScreensHorizontalScrollView<ScrollItemView> {
public:
    static void Fields(auto& f) {
        ScreensHorizontalScrollView::Fields(f);
        f("_number", &GalleryPages::_number);
        f("_back", &GalleryPages::_back);
        f("_on", &GalleryPages::_on);
    }

private:
    void WhenStarted() override;
    void OnMoveToItem(int index, bool isMoment) override;

    engine::Ref<engine::Label> _number;
    engine::Ref<BaseButton> _back;
    engine::Ref<BaseButton> _on;
};

}  // namespace ui
