/*
 * Plays the toast for a new streak day by starting from the state of the day before and moving on
 * to the new one. OnData sets up the old number and the week without today, and Animate builds on
 * that: the place of the day and the start of the line come from the week set there.
 */
#include "features/collections/streaks/toast/StreakToastView.h"

#include "engine/async/Waits.h"
#include "engine/base/Numbers.h"
#include "engine/tween/Motions.h"
#include "engine/tween/Sequence.h"
#include "engine/tween/Tweens.h"
#include "engine/ui/Image.h"
#include "engine/ui/Label.h"
#include "features/collections/streaks/StreakEvents.h"
#include "features/collections/streaks/views/StreakCounterView.h"
#include "features/collections/streaks/views/StreakProgressBarView.h"

namespace streaks {

ui::ToastPtr StreakToastData::CreateToast(engine::DayOfWeek currentDay, int streak, bool isRecord,
                                          std::function<void()> onShow, std::function<void()> onHide) {
    auto data = std::make_shared<StreakToastData>();
    data->CurrentDay = currentDay;
    data->Streak = streak;
    data->RecordEnable = isRecord;
    return ui::Toast::Of<StreakToastView>(std::move(data), std::move(onShow), std::move(onHide));
}

void StreakCheckboxDayAnimation::Animate(const StreakDayView& day) {
    GetNode().SetActive(true);
    GetNode().SetPosition(day.GetNode().Position());
    // Brings the tweens of an earlier run to their end, so two runs don't pull at the same parts.
    engine::CompleteTweens(this);
    engine::Node& check = _checkMark->GetNode();
    // The background fades in alone; then the check mark fades, shrinks and drops while the lights
    // come up. With the default times that is 1.4 s and then 1 s, 2.4 s in all.
    engine::Sequence(this)
        .Append(FadeTo(*_background, 1, _backgroundFadeTime).From(0))
        .Append(FadeTo(*_checkMark, 1, _checkMarkFadeTime).From(0))
        .Join(ScaleTo(check, 1, _checkMarkScaleTime).From({_checkMarkStartScale, _checkMarkStartScale}))
        .Join(MoveYTo(check, 0, _checkMarkMoveTime).From(_checkMarkStartHeight))
        .Join(FadeTo(*_lights, 1, _lightsFadeTime).From(0));
}

void StreakToastView::OnData() {
    _titleText->SetText(_title.GetFormatted({engine::ToStringWithDivision(Data().Streak)}));
    // For a streak of 5, the bar and the counter start from 4, while the title already says 5.
    _progressBar->UpdateView(StreakWeek::BeforeNewDay(Data().CurrentDay, Data().Streak - 1));
    _counter->UpdateView(Data().Streak - 1, Data().RecordEnable);
    _events->GetEvent<DailyStreakAnalyticsEvent>().SendMessageShown(Data().Streak);
}

engine::Task<> StreakToastView::Play() {
    // Started but not awaited, so the steps run while the player plays the toast.
    Start(Animate());
    return Player().Play(4);
}

engine::Task<> StreakToastView::Animate() {
    co_await engine::Delay(0.4);
    _counter->ChangeStreakAnimate(Data().Streak);
    co_await engine::Delay(0.2);
    // Not awaited either, so the line and the tick begin together, 0.6 s after Animate starts.
    ResizeTo(_progressBar->StreakLine(), _progressBar->LineSizeUpTo(Data().CurrentDay), 0.5);
    _checkbox->Animate(_progressBar->DayView(Data().CurrentDay));
}

}  // namespace streaks
