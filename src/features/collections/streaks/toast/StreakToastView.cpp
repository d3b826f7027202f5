#include "features/collections/streaks/toast/StreakToastView.h"

#include "engine/async/Waits.h"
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
    data->OnShow = std::move(onShow);
    data->OnHide = std::move(onHide);
    return ui::Toast::Of<StreakToastView>(std::move(data));
}

void StreakCheckboxDayAnimation::Animate(const StreakDayView& day) {
    GetNode().SetActive(true);
    GetNode().SetPosition(day.GetNode().Position());
    engine::CompleteTweens(this);
    engine::Node& check = _checkMark->GetNode();
    engine::Sequence(this)
        .Append(FadeTo(*_background, 1, _backgroundFadeTime).From(0))
        .Append(FadeTo(*_checkMark, 1, _checkMarkFadeTime).From(0))
        .Join(ScaleTo(check, 1, _checkMarkScaleTime).From({_checkMarkStartScale, _checkMarkStartScale}))
        .Join(MoveYTo(check, 0, _checkMarkMoveTime).From(_checkMarkStartHeight))
        .Join(FadeTo(*_lights, 1, _lightsFadeTime).From(0));
}

void StreakToastView::Init(const std::shared_ptr<ui::IToastData>& data) {
    _toastPlayer->Init(data);
    _data = std::dynamic_pointer_cast<StreakToastData>(data);
    if (!_data) return;
    _titleText->SetText(_title.GetFormatted({_data->Streak}));
    _progressBar->UpdateView(StreakWeek::BeforeNewDay(_data->CurrentDay, _data->Streak - 1));
    _counter->UpdateView(_data->Streak - 1, _data->RecordEnable);
    _events->GetEvent<DailyStreakAnalyticsEvent>().SendMessageShown(_data->Streak);
}

engine::Task<> StreakToastView::Play() {
    if (_data) Start(Animate());
    return _toastPlayer->Play(4);
}

engine::Task<> StreakToastView::Animate() {
    co_await engine::Delay(0.4);
    _counter->ChangeStreakAnimate(_data->Streak);
    co_await engine::Delay(0.2);
    ResizeTo(_progressBar->StreakLine(), _progressBar->LineSizeUpTo(_data->CurrentDay), 0.5);
    _checkbox->Animate(_progressBar->DayView(_data->CurrentDay));
}

}  // namespace streaks
