/*
 * Shows one of three offers on a button and raises Clicked with the price that goes with it.
 * Enable must come before an offer and Disable after it. Whether `_adWatcher` exists decides what
 * a click does: without one Clicked is raised at once as Free, otherwise a video has to be watched
 * first.
 */
#include "meta/levelsets/screen/PlayButton.h"

#include "core/time/TimeText.h"
#include "core/time/TimerView.h"
#include "engine/base/Guarded.h"
#include "engine/scene/Node.h"
#include "engine/ui/Image.h"
#include "ui/localization/LocalizedLabel.h"
#include "ui/themes/StyleSwitch.h"

namespace levelsets {

namespace {

void ShowText(ui::LocalizedLabel& label, std::string text) {
    label.GetNode().SetActive(true);
    label.Set(std::move(text));
}

}  // namespace

void PlayButton::Enable() {
    for (engine::Node* part :
         {&_mainText->GetNode(), &_bottomText->GetNode(), &_icon->GetNode(), _timerBadge.Get()}) {
        part->SetActive(false);
    }
    // A missing video may have left style 1 behind from the last use.
    _styleSwitch->SetStyle(0);
    _button->IsActive = true;
    _button->OnClickEvent.Subscribe(this, [this] { OnClick(); });
}

void PlayButton::Continue(std::int64_t time) {
    ShowText(*_mainText, _continueText);
    ShowText(*_bottomText, "<sprite name=\"Clock\" tint=1> " + core::GetTime(time, false, true));
}

void PlayButton::Play() {
    ShowText(*_mainText, _playText);
}

void PlayButton::PlayWithAds(std::shared_ptr<core::ITimer> timer, std::string_view placement) {
    Play();
    ShowText(*_bottomText, _adsText);
    _icon->SetSprite(_adsEnabledSprite);
    _icon->GetNode().SetActive(true);
    _timerBadge->SetActive(true);
    _timerView->SetTimer(std::move(timer));
    // The watcher is made once and kept until Disable, so a repeated call makes no second
    // subscription and leaves the first placement in force.
    if (!_adWatcher) {
        _adWatcher = _adWatcherFactory->For(placement);
        _adWatcher->AvailabilityChanged.Subscribe(this, &PlayButton::OnAdAvailabilityChanged);
    }
    _adWatcher->Start();
}

void PlayButton::Disable() {
    _button->OnClickEvent.Unsubscribe(this);
    _timerView->RemoveTimer();
    if (_adWatcher) _adWatcher->Dispose();
    _adWatcher.reset();
}

void PlayButton::OnAdAvailabilityChanged(bool isAvailable) {
    _styleSwitch->SetStyle(isAvailable ? 0 : 1);
    _icon->SetSprite(isAvailable ? _adsEnabledSprite : _adsDisabledSprite);
}

void PlayButton::OnClick() {
    if (!_adWatcher) return Clicked.Raise(model::LevelPrice::Free);
    // The button is dead while the video runs and comes back whatever the outcome; only a reward
    // raises Clicked.
    _button->IsActive = false;
    _adWatcher->ShowAndWait(engine::Guarded(this, [this](bool isRewarded) {
        _button->IsActive = true;
        if (isRewarded) Clicked.Raise(model::LevelPrice::Ad);
    }));
}

}  // namespace levelsets
