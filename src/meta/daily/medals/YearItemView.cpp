/*
 * Fills the view of one year and its month medals, and opens the daily screen for a clicked month.
 * The year view hands its months to the slots found below its node, and each slot keeps its month
 * for the click.
 */
#include "meta/daily/medals/YearItemView.h"

#include <fmt/format.h>

#include "core/time/TimeConfig.h"
#include "engine/ui/Image.h"
#include "engine/ui/Label.h"
#include "meta/daily/DailyScreenData.h"
#include "meta/daily/MonthMedal.h"
#include "ui/activities/IScreensManager.h"

namespace daily {

void MonthItemView::ReInit(const data::InfoMonth& month) {
    _infoMonth = month;
    GetNode().SetName(fmt::format("medal_{}_{}", month.Year, month.Month));
    _icon->SetSprite(MedalOf(month.Month, month.IsCompleted(), *_config, *_themes));
    _name->SetText(_timeConfig->GetMonth(month.Month)->Month().Value());
    _info->SetText(ui::LocalizedString("trophies_screen.daily.info_completed")
                       .GetFormatted({month.Completed, month.DaysInMonth}));
    _bar->SetProgress(static_cast<float>(month.Completed) / static_cast<float>(month.DaysInMonth));
}

void MonthItemView::OnClick() {
    DailyScreenData data;
    data.GlobalDay = _infoMonth.LastAvailableDay();
    _screens->Open<DailyScreenView>(std::move(data));
}

void YearItemView::ReInit(const std::vector<data::InfoMonth>* year, bool isInit) {
    // The new pointer is stored in either case; an unchanged year is redrawn only when isInit is
    // set.
    if (std::exchange(_year, year) == year && !isInit) return;
    GetNode().SetActive(year != nullptr);
    if (!year) return;
    // A year that is shown must have at least one month, as front is read unchecked.
    _title->SetText(std::to_string(year->front().Year));
    // Months go in from last to first, so the first slot shows the latest one, and slots left over
    // are hidden.
    auto month = year->rbegin();
    for (MonthItemView* slot : GetNode().FindAllDown<MonthItemView>()) {
        slot->GetNode().SetActive(month != year->rend());
        if (month != year->rend()) slot->ReInit(*month++);
    }
}

}  // namespace daily
