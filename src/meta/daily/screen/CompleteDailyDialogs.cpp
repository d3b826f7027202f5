/*
 * Runs both celebrations as tweens between world positions that the opener passes in. The day's
 * flight is a coroutine that starts as its dialog shows and ends by closing it, and the closing
 * calls the opener back. The medal works the other way round: the hiding of its dialog starts the
 * flight, and a flag in the shared data tells the opener when to go on.
 */
#include "meta/daily/screen/CompleteDailyDialogs.h"

#include "core/audio/IAudioManager.h"
#include "core/time/TimeConfig.h"
#include "engine/particles/ParticleSystem.h"
#include "engine/tween/Motions.h"
#include "engine/tween/Sequence.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Image.h"
#include "meta/daily/DailyConfig.h"
#include "meta/daily/DailyVibrations.h"
#include "meta/daily/screen/DayView.h"
#include "services/analytics/CommonEvents.h"
#include "ui/activities/IDialogsManager.h"
#include "ui/localization/LocalizedLabel.h"

namespace daily {

using namespace engine;
using core::SoundType;

Task<> CompleteDayDailyDialog::Fly() {
    Node& day = _dayView->GetNode();
    // Takes the day as it is stored, so a day saved as won flies with its ready mark while its
    // cell in the calendar still looks unfinished.
    _dayView->ReInit(Data().GlobalDay, true);
    day.SetPosition(Data().StartPosition);
    day.SetLocalScale(_config._scale);
    _audio->PlaySound(SoundType::SfxDailySudokuToCalendar);

    // Move and scale share one duration, so the copy reaches its normal size just as it arrives.
    co_await Sequence(Showing())
        .Append(MoveInWorldTo(day, Data().FinishPosition, _config._duration).SetEase(Ease::OutQuart))
        .Join(ScaleTo(day, 1, _config._duration))
        .SetEase(Ease::InQuart);

    _audio->PlaySound(SoundType::SfxDailySudokuMark);
    _vibration->Vibrate(DailyVibrations::CompleteDay);
    _dialogs->Close<CompleteDayDailyDialog>();
}

// Also runs when the screen closes the dialog in mid-flight, so the callback must not rely on a
// finished flight.
void CompleteDayDailyDialog::OnWillHide() {
    if (Data().CloseCallback) Data().CloseCallback();
}

void CompleteMonthDailyDialog::OnData() {
    const data::InfoMonth& month = Data().InfoMonth;
    const std::string& name = _timeConfig->GetMonth(month.Month)->Month();
    _titleText->SetKeyFormat("complete_month.title", {name});
    _bodyText->SetKeyFormat("complete_month.body", {name, std::to_string(month.Year)});
    _iconImage->SetSprite(_dailyConfig->GetTrophy(month.Month));
    // From here to the panel's alpha, undoes what `OnWillHide` changed. If the same dialog is
    // shown again, its medal would otherwise start at the last goal, on an invisible panel.
    _iconImage->GetNode().SetAnchoredPosition(_config._defaultAnchoredPosition);
    _iconImage->GetNode().SetLocalScale(_config._defaultScale);
    _iconGroup->SetIgnoresParents(false);
    _panelGroup->SetAlpha(1);
    _analytics->GetEvent<analytics::GetTrophyEvent>().Send(month.Year, month.Month);
}

void CompleteMonthDailyDialog::OnWillShow() {
    _audio->PlaySound(SoundType::SfxDailySudokuMonth);
}

void CompleteMonthDailyDialog::OnWillHide() {
    Node& medal = _iconImage->GetNode();
    // Frees the medal from the alpha of the groups above it, so that it does not fade with the
    // panel.
    _iconGroup->SetIgnoresParents(true);
    // The panel fades at once; the dark background lasts as long as the flight.
    FadeTo(*_panelGroup, 0, 0.16);
    _audio->PlaySound(SoundType::SfxDailySudokuGet);
    Sequence(this)
        .Append(MoveInWorldTo(medal, Data().FinishPosition, _config._duration).SetEase(Ease::OutQuart))
        .Join(ScaleTo(medal, _config._goalScale, _config._duration).SetEase(Ease::InQuart))
        .OnComplete(this, [this] {
            _vibration->Vibrate(DailyVibrations::CompleteMonth);
            // `DailyScreenView::ShowCompleteMonth` waits for this before it updates the medal in
            // the calendar.
            Data().HasLanded = true;
        });
    _effect->Stop();
}

// A dialog that was closed while it still appeared is gone before the flight ends.
void CompleteMonthDailyDialog::OnHidden() {
    // The flag may be set already, which does no harm. Without this line a flight cut short would
    // leave the screen waiting.
    Data().HasLanded = true;
}

}  // namespace daily
