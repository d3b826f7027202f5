/*
 * Decides what the next life costs, shows the matching view and takes the payment on a click.
 * `ReInit` stores the settings and lets `ChooseView` set the price; `OnClick` then acts on that
 * price. The perk and the player's own lives are used up at once, while a video takes a detour
 * through `ShowAd` and `OnAdShown`. Each successful path ends in `CallCancelCallback`, which
 * resumes the level.
 */
#include "meta/defeat/RestoreLifeButton.h"

#include "data/levels/LevelPerksComponent.h"
#include "data/storage/CurrencyExtensions.h"
#include "data/storage/GenericStorage.h"
#include "engine/base/Guarded.h"
#include "engine/base/Numbers.h"
#include "game/play/DefeatDialogSettings.h"
#include "services/ads/RewardedView.h"
#include "ui/localization/LocalizedLabel.h"

using game::ResourcePrice;

namespace meta {

void RestoreLifeButton::Construct(ads::AdWatcherFactory& adWatchers, analytics::AnalyticEvents& analytics,
                                  data::IDatabase& database) {
    _adWatchers = &adWatchers;
    _analytics = &analytics;
    // Points at the stored currency instead of copying its amount, so later checks see the current
    // number.
    _bonusLives = &database.Get<data::GenericStorage>().BonusLives;
}

void RestoreLifeButton::ReInit(std::shared_ptr<const game::DefeatDialogSettings> settings,
                               DefeatDialogState dialog) {
    _settings = std::move(settings);
    _dialog = dialog;
    ChooseView();
    IsActive = true;
}

void RestoreLifeButton::ChooseView() {
    // The order matters: with the level's perk left, five bonus lives are not touched. Once the
    // perk is depleted, those five make the price `Free`, and with none left it is `Rewarded`.
    _price = !data::PerkExtraLivesDepleted(*_settings->LevelInfo) ? ResourcePrice::Perk
             : *_bonusLives > 0                                   ? ResourcePrice::Free
                                                                  : ResourcePrice::Rewarded;
    _perkView->SetActive(_price == ResourcePrice::Perk);
    _freeView->SetActive(_price == ResourcePrice::Free);
    _rewardedView->ReInit(_price == ResourcePrice::Rewarded);
    if (_price == ResourcePrice::Rewarded) return EnableAds();
    // Only the video needs a watcher, so one left from an earlier choice is dropped.
    DisposeWatcher();
    _bonusLivesText->SetFormat({engine::ToStringWithDivision(*_bonusLives)});
}

void RestoreLifeButton::EnableAds() {
    // An existing watcher is only started again; going on would subscribe to it a second time.
    if (_adWatcher) return _adWatcher->Start();
    _adWatcher = _adWatchers->For("RewardedDefeatDialogBonusLives");
    _adWatcher->Start();
    _rewardedView->SetState(_adWatcher->IsAvailable());
    _adWatcher->AvailabilityChanged.Subscribe(this, &RestoreLifeButton::OnAdAvailabilityChanged);
}

void RestoreLifeButton::OnAdAvailabilityChanged(bool isAvailable) {
    _rewardedView->ChangeState(isAvailable);
}

void RestoreLifeButton::OnClick() {
    // Before the first `ReInit` there is no level to give a life to.
    if (!_settings) return;
    if (_price == ResourcePrice::Rewarded) return ShowAd();
    if (_price == ResourcePrice::Perk) {
        data::UsePerkExtraLive(*_settings->LevelInfo, *_bonusLives);
    } else if (*_bonusLives > 0) {
        data::CurrencyExtensions::UseOnLevel(*_bonusLives, *_settings->LevelInfo, 1);
    } else {
        // Another device has spent the last life since the dialog opened.
        return ChooseView();
    }
    CallCancelCallback(_price);
}

void RestoreLifeButton::ShowAd() {
    // The watcher may have been disposed of since the view was chosen.
    if (!_adWatcher) EnableAds();
    // Stays off until the result arrives in `OnAdShown`.
    IsActive = false;
    _adWatcher->ShowAndWait(engine::Guarded(this, [this](bool isRewarded) { OnAdShown(isRewarded); }));
}

void RestoreLifeButton::OnAdShown(bool isRewarded) {
    IsActive = true;
    // Without a reward no life is given, and the button is already active for another try.
    if (!isRewarded) return;
    data::CurrencyExtensions::UseForRewarded(*_bonusLives, *_settings->LevelInfo, 1);
    CallCancelCallback(ResourcePrice::Rewarded);
}

// The price is reported together with the dialog the button stands in, before the level goes on.
void RestoreLifeButton::CallCancelCallback(ResourcePrice price) {
    _analytics->GetEvent<DefeatDialogsAnalytics>().BonusLive(_dialog, price);
    // The settings are copied, since going on closes the dialog.
    const auto settings = _settings;
    settings->CancelCallback();
}

}  // namespace meta
