/*
 * Declares the button that both defeat dialogs can use to offer another life. It needs `Construct`
 * for its services and then `ReInit` for the level and the dialog; until then a click does
 * nothing. One of three views is active at a time, according to the price. The ad watcher is the
 * only resource it owns alone, and it lives no longer than the button is enabled.
 */
#pragma once

#include "game/tools/ResourcePrice.h"
#include "meta/defeat/DefeatDialogsAnalytics.h"
#include "services/ads/AdWatcher.h"
#include "ui/kit/buttons/BaseButton.h"

namespace ads {
class RewardedView;
}
namespace data {
class Currency;
class IDatabase;
}  // namespace data
namespace game {
class DefeatDialogSettings;
}
namespace ui {
class LocalizedLabel;
}

namespace meta {

// Gives one more life: the extra life of the level, else one of the player's own, else one for a video.
class RestoreLifeButton final : public ui::BaseButton {
public:
    static void Fields(auto& f) {
        BaseButton::Fields(f);
        f("_perkView", &RestoreLifeButton::_perkView);
        f("_freeView", &RestoreLifeButton::_freeView);
        f("_rewardedView", &RestoreLifeButton::_rewardedView);
        f("_bonusLivesText", &RestoreLifeButton::_bonusLivesText);
        f.Inject(&RestoreLifeButton::Construct);
    }
    void Construct(ads::AdWatcherFactory& adWatchers, analytics::AnalyticEvents& analytics,
                   data::IDatabase& database);

    void ReInit(std::shared_ptr<const game::DefeatDialogSettings> settings, DefeatDialogState dialog);
    void OnClick() override;
    // Can be called at any time, even without a watcher: `EnableAds` creates a new one when
    // needed.
    void DisposeWatcher() { _adWatcher = nullptr; }

private:
    void WhenDisabled() override { DisposeWatcher(); }
    void ChooseView();
    void EnableAds();
    void OnAdAvailabilityChanged(bool isAvailable);
    void ShowAd();
    void OnAdShown(bool isRewarded);
    void CallCancelCallback(game::ResourcePrice price);

    engine::Ref<engine::Node> _perkView;
    engine::Ref<engine::Node> _freeView;
    engine::Ref<ads::RewardedView> _rewardedView;
    engine::Ref<ui::LocalizedLabel> _bonusLivesText;
    ads::AdWatcherFactory* _adWatchers = nullptr;
    analytics::AnalyticEvents* _analytics = nullptr;
    // Belongs to the storage; null until `Construct`.
    data::Currency* _bonusLives = nullptr;

    std::shared_ptr<const game::DefeatDialogSettings> _settings;
    DefeatDialogState _dialog = DefeatDialogState::RestoreLife;
    // Set with the view, so a click charges what the player was shown.
    game::ResourcePrice _price = game::ResourcePrice::Perk;
    // Null while the price is the perk or a bonus life.
    engine::Owned<ads::AdWatcher> _adWatcher;
};

}  // namespace meta
