/*
 * Fills the streak screen from the streak service each time it is about to show, and clears the
 * rewards once it is hidden.
 */
#include "features/collections/streaks/screen/StreaksScreenView.h"

#include <fmt/format.h>

#include "engine/ui/Label.h"
#include "features/collections/streaks/IStreakService.h"
#include "features/collections/streaks/screen/CalendarScrollView.h"
#include "features/collections/streaks/screen/StreakRewardsScroll.h"
#include "features/collections/streaks/views/StreakCounterView.h"
#include "ui/localization/PercentText.h"
#include "ui/themes/IThemesManager.h"

namespace streaks {

void StreakRankInfoView::UpdateView() {
    // Without a current streak there is no rank to tell, so the start message is shown, filled in
    // with 1.
    if (!_service->CurrentStreak()) return _text->SetText(_startMessage.GetFormatted({1}));
    // Looked up on each update, so the text takes the colour that the theme gives at that time.
    const std::string color = _themes->GetValue<engine::Color>(_highlightColor).ToHex();
    _text->SetText(_rankMessage.GetFormatted(
        {fmt::format("<color=#{0}>{1}</color>", color, ui::PercentText(_service->StreakPercentRank()))}));
}

void StreaksScreenView::OnWillShow() {
    // Read once, so the counter and the text beside it get the same number.
    const int days = _service->CurrentDays();
    _counter->UpdateView(days, _service->IsRecord());
    _daysText->SetValue(days);
    _rewards->Init();
    _rankInfo->UpdateView();
    _calendar->Initialize(*_calendarInfo);
}

void StreaksScreenView::OnHidden() {
    _rewards->Clear();
}

void StreakTutorialScreenView::OnWillShow() {
    _daysText->SetValue(_days);
}

}  // namespace streaks
