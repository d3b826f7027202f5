/*
 * Sets what the entrances to the history show: a badge with the number of new levels, and a
 * profile block with the win rate and its reward. The plain button only passes on the screen from
 * which it was pressed.
 */
#include "meta/history/LevelsHistoryButtons.h"

#include "engine/scene/Node.h"
#include "engine/ui/Image.h"
#include "engine/ui/Label.h"
#include "meta/history/LevelsHistoryScreenData.h"
#include "meta/history/LevelsHistoryService.h"
#include "meta/history/WinRate.h"
#include "ui/kit/effects/ProgressBarView.h"

namespace meta {

std::shared_ptr<ui::ScreenData> LevelsHistoryButton::GetData() {
    auto data = std::make_shared<LevelsHistoryScreenData>();
    data->Page = _openFromType.Type();
    return data;
}

void LevelsHistoryCounterButton::Refresh() {
    const bool isAvailable = _history->Available();
    GetNode().SetActive(isAvailable);
    if (isAvailable) SetCounter(_history->NewLevelsCount());
}

void LevelsHistoryCounterButton::SetCounter(int count) {
    _counterBackground->SetActive(count > 0);
    // 9 is shown as "9" and 10 as "9+", so the badge stays short.
    _counter->SetText(count < 10 ? std::to_string(count) : "9+");
}

void LevelsHistoryProfileStatisticsView::UpdateView(int current, int max, bool enableButton) {
    // Equality is tested first, so 0 of 0 counts as complete and doesn't reach WinRate::Of.
    const bool isComplete = current == max;
    const WinRate rate = isComplete ? WinRate{1} : WinRate::Of(current, max);
    _bar->SetProgress(rate.Share);
    _percent->SetText(rate.Text());
    _button->SetActive(enableButton && !isComplete);
    _completeMark->SetActive(isComplete);
    _reward->SetSprite(isComplete ? _unlockedReward : _lockedReward);
}

}  // namespace meta
