/*
 * Declares a small dialog around a bubble that lists prizes by trophy. The opener passes a map of
 * rewards and a node to point at. The dialog hands the map to the bubble, which matches it against
 * the rows set up in its fields.
 */
#pragma once

#include <map>
#include <vector>

#include "features/battle/BattleTrophyType.h"
#include "features/events/rewards/PrizeBubble.h"
#include "features/events/rewards/RewardsBundle.h"
#include "ui/activities/WithData.h"

namespace analytics {
class AnalyticEvents;
}

namespace events {
class RewardViewContainer;
}

namespace battle {

using TrophyRewards = std::map<BattleTrophyType, events::RewardsBundle>;

// Has a row for each trophy, with its prize.
class RewardInfoBubble final : public events::PrizeBubble {
public:
    // Ties a row to its trophy. The rows decide what is looked up, so a reward whose trophy has no
    // row is not shown.
    struct ViewsContainer {
        BattleTrophyType TrophyType = BattleTrophyType::None;
        engine::Ref<events::RewardViewContainer> Container;

        static void Fields(auto& f) {
            f("TrophyType", &ViewsContainer::TrophyType);
            f("Container", &ViewsContainer::Container);
        }
    };

    static void Fields(auto& f) {
        PrizeBubble::Fields(f);
        f("viewsContainers", &RewardInfoBubble::_viewsContainers);
    }

    void SetRewards(const TrophyRewards& rewards);

private:
    std::vector<ViewsContainer> _viewsContainers;
};

struct BattleRewardInfoSettings final : ui::DialogData {
    // Held by value, so the dialog does not depend on the opener's map.
    TrophyRewards Rewards;
    // Has to be set, because OnWillShow() dereferences it.
    engine::Ref<engine::Node> Medal;  // what the bubble points at
};

// Tells below a button what each trophy pays. A tap anywhere closes it.
class BattleRewardInfo final : public ui::DialogWith<BattleRewardInfoSettings> {
public:
    static void Fields(auto& f) {
        SelfControlledDialog::Fields(f);
        f("_bubble", &BattleRewardInfo::_bubble);
        f.Inject(&BattleRewardInfo::_analytics);
    }

    void OnWillShow() override;
    // Started on the dialog itself, unlike the opening animation, which is started on Showing().
    void OnWillHide() override { Start(_bubble->AnimateHide()); }

private:
    engine::Ref<RewardInfoBubble> _bubble;
    analytics::AnalyticEvents* _analytics = nullptr;
};

}  // namespace battle
