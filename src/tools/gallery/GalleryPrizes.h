/*
 * Shows one prize in several views and plays the trophy's appearance. The start and every tap take
 * the same path: the prize is shortened or filled anew, then handed to the views, and the
 * animation comes last.
 */
#pragma once

#include "engine/ui/PointerHandlers.h"
#include "features/events/rewards/RewardViewContainer.h"
#include "features/events/rewards/RewardsBundle.h"
#include "features/events/rewards/TrophyAppearAnimation.h"

namespace ui {

// Shows a prize in several views. Each tap lets the trophy appear again, with one reward less.
class GalleryPrizes final : public engine::Component, public engine::IPointerClickHandler {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        f("_trophy", &GalleryPrizes::_trophy);
        f("_views", &GalleryPrizes::_views);
    }

    void OnPointerClick(const engine::PointerData&) override { ShowNext(); }

private:
    void WhenStarted() override { ShowNext(); }
    void ShowNext() {
        namespace Names = events::RewardNames;
        // With one reward left, or none, the prize is filled anew, so the views never get an empty
        // one. Rewards leave from the back, so the booster is the last to remain and the views
        // must then cope with nothing they can show.
        if (_prize.Rewards.size() > 1) {
            _prize.Rewards.pop_back();
        } else {
            _prize.Rewards = {events::BoosterRewardConfig{30},  // which has no view
                              events::CurrencyRewardConfig{Names::Hint, 3},
                              events::CurrencyRewardConfig{Names::BonusLife, 2},
                              events::CurrencyRewardConfig{Names::AllNotes, 1}};
        }
        for (const auto& view : _views) view->SetRewards(&_prize);
        _trophy->Test();
    }

    engine::Ref<events::TrophyAppearAnimation> _trophy;
    std::vector<engine::Ref<events::RewardViewContainer>> _views;
    events::RewardsBundle _prize;
};

}  // namespace ui
