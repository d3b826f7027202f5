#include "features/battle/screen/BattleRewardInfo.h"

#include "engine/scene/Node.h"
#include "features/battle/BattleAnalytics.h"
#include "features/events/rewards/RewardViewContainer.h"
#include "ui/kit/base/RectTransformExtensions.h"

namespace battle {

void RewardInfoBubble::ShowWorldSpace(const TrophyRewards& rewards, engine::Vector2 worldPoint,
                                      RelativePosition position) {
    for (const auto& [trophy, row] : _viewsContainers) {
        const auto found = rewards.find(trophy);
        row->SetRewards(found == rewards.end() ? nullptr : &found->second);
    }
    Bubble::ShowWorldSpace(worldPoint, position);
}

void BattleRewardInfo::OnWillShow() {
    const engine::Vector2 point = ui::RectTransformExtensions::GetWorldPosition(*Data().Medal, {0.5F, 0.24F});
    _bubble->ShowWorldSpace(Data().Rewards, point, ui::Bubble::RelativePosition::Bottom);
    Showing()->Start(_bubble->AnimateShow());
    _analytics->GetEvent<BattleMessagePanelEvent>().Send("reward_battle");
}

}  // namespace battle
