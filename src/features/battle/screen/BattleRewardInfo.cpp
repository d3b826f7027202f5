/*
 * Fills a bubble with the prizes of the trophies, opens it under the node that the caller chose
 * and reports the opening to analytics.
 */
#include "features/battle/screen/BattleRewardInfo.h"

#include "engine/scene/Node.h"
#include "features/battle/BattleAnalytics.h"
#include "features/events/rewards/RewardViewContainer.h"

namespace battle {

void RewardInfoBubble::SetRewards(const TrophyRewards& rewards) {
    for (const auto& [trophy, row] : _viewsContainers) {
        // A trophy without an entry still gets a call, with null, so its row does not keep earlier
        // rewards.
        const auto found = rewards.find(trophy);
        row->SetRewards(found == rewards.end() ? nullptr : &found->second);
    }
}

void BattleRewardInfo::OnWillShow() {
    _bubble->SetRewards(Data().Rewards);
    _bubble->ShowAt(*Data().Medal, {0.5F, 0.24F}, ui::Bubble::RelativePosition::Bottom);
    Showing()->Start(_bubble->AnimateShow());
    _analytics->GetEvent<BattleMessagePanelEvent>().Send("reward_battle");
}

}  // namespace battle
