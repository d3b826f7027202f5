#pragma once

#include <vector>

#include "data/levels/InfoMonth.h"
#include "ui/kit/buttons/BaseButton.h"
#include "ui/kit/effects/ProgressBarView.h"

namespace core {
class TimeConfig;
}
namespace engine {
class Image;
class Label;
}  // namespace engine
namespace ui {
class IScreensManager;
class IThemesManager;
}  // namespace ui

namespace daily {

class DailyConfig;

// A month among the medals, with its share of won days. It leads to its page of the calendar.
class MonthItemView final : public ui::BaseButton {
public:
    static void Fields(auto& f) {
        BaseButton::Fields(f);
        f("_icon", &MonthItemView::_icon);
        f("_name", &MonthItemView::_name);
        f("_info", &MonthItemView::_info);
        f("_bar", &MonthItemView::_bar);
        f.Inject(&MonthItemView::_config, &MonthItemView::_timeConfig, &MonthItemView::_themes,
                 &MonthItemView::_screens);
    }

    void ReInit(const data::InfoMonth& month);
    void OnClick() override;

private:
    engine::Ref<engine::Image> _icon;
    engine::Ref<engine::Label> _name;
    engine::Ref<engine::Label> _info;
    engine::Ref<ui::ProgressBarView> _bar;

    const DailyConfig* _config = nullptr;
    const core::TimeConfig* _timeConfig = nullptr;
    const ui::IThemesManager* _themes = nullptr;
    ui::IScreensManager* _screens = nullptr;
    data::InfoMonth _infoMonth;
};

// The months of one year below its number, the newest first.
class YearItemView final : public engine::Component {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        f("_title", &YearItemView::_title);
    }

    // Without a year the view hides. It does not redraw the year that it already shows, unless `isInit` is
    // set.
    void ReInit(const std::vector<data::InfoMonth>* year, bool isInit);

private:
    engine::Ref<engine::Label> _title;
    const std::vector<data::InfoMonth>* _year = nullptr;
};

}  // namespace daily
