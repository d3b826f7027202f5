#pragma once

#include "ui/kit/buttons/BaseButton.h"

namespace ui {
class StyleSwitch;
}

namespace statistics {

class StatisticsHeaderView;

// A tab, which brings its page into sight.
class StatisticsItemHeaderView final : public ui::BaseButton {
public:
    static void Fields(auto& f) {
        BaseButton::Fields(f);
        f("_style", &StatisticsItemHeaderView::_style);
    }

    void Init(StatisticsHeaderView& header, int index);
    // Marks the tab whose page is in sight. That tab takes no taps.
    void SetSelected(bool isSelected);
    void OnClick() override;

private:
    engine::Ref<ui::StyleSwitch> _style;  // 1 for the chosen tab
    engine::Ref<StatisticsHeaderView> _header;
    int _index = 0;
};

}  // namespace statistics
