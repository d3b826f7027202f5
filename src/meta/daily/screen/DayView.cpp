/*
 * Draws one day cell from a few flags. `ReInit` fills them from the stored progress and draws the
 * cell unchosen; `UpdateState` then redraws it from the flags alone whenever the choice moves. New
 * progress therefore shows only after another `ReInit`.
 */
#include "meta/daily/screen/DayView.h"

#include "engine/base/DateTimeExtensions.h"
#include "engine/tween/Motions.h"
#include "engine/ui/Label.h"
#include "meta/daily/DailyConfig.h"
#include "meta/daily/DailyInfo.h"
#include "ui/themes/ThemeComponents.h"

namespace daily {

using namespace engine;

void DayView::ReInit(std::int64_t globalDay, bool isAvailableInMonth, bool isSelectForAnimation) {
    _globalDay = globalDay;
    const std::string number = std::to_string(ToDateTimeFromGlobalDay(globalDay).Day());
    _bodyText->SetText(number);
    GetNode().SetName("day_" + number);

    // A day that was just won is made to look begun, whatever is stored. Otherwise a completed day
    // is not also started, so the two flags exclude each other.
    _isCompleted = !isSelectForAnimation && _info->GetCompleted(globalDay);
    _isStarted = isSelectForAnimation || (!_isCompleted && _info->HasData(globalDay));
    _isAvailableInMonth = isAvailableInMonth;
    IsActive = isAvailableInMonth && !_isCompleted && !isSelectForAnimation;
    UpdateState(false);
}

void DayView::UpdateState(bool isSelect) {
    // A won day does not show as chosen. A begun day has edge and background while chosen, and
    // background and started look while not.
    const bool isChosen = isSelect && !_isCompleted;
    _readyMark->SetActive(_isCompleted);
    _bodyText->GetNode().SetActive(!_isCompleted);
    _openGround->SetActive(_isAvailableInMonth && !_isCompleted && !isChosen && !_isStarted);
    _selectedEdge->SetActive(isChosen);
    _backgroundComponent->GetNode().SetActive(isChosen || _isStarted);
    _startedLook->SetActive(_isStarted && !isChosen);

    const SelectDaySetting& look = _config->SelectDaySetting();
    _bodyText->SetFont(look.DayFontAssets(isSelect));
    _bodyTextComponent->UpdatePlace(look.GetTextThemeKey(_isCompleted, isSelect, _isAvailableInMonth));
    _backgroundComponent->UpdatePlace(look.GetBackgroundThemeKey(_isCompleted, isSelect, _isStarted));
    // The remaining two parts lie under `_startedLook`, which is off for such a day.
    if (!_isStarted) return;
    _halfBackgroundComponent->UpdatePlace(look.StartedRightBackgroundThemeKey());
    _foregroundComponent->UpdatePlace(look.ForegroundThemeKey());
}

void DayView::Stamp() {
    // Shrinks from 1.3 to 1; `OutBack` overshoots, so the mark dips slightly below 1 before it
    // settles.
    ScaleTo(*_readyMark, 1, 0.45).From({1.3F, 1.3F}).SetEase(Ease::OutBack);
}

}  // namespace daily
