#include "features/events/rewards/RewardViewContainer.h"

#include "engine/base/Format.h"
#include "engine/ui/Label.h"
#include "engine/ui/LayoutElement.h"
#include "features/events/rewards/RewardsBundle.h"

namespace events {

void RewardView::SetupView(int amount) {
    _amount->SetText(_format.empty() ? std::to_string(amount) : engine::FormatText(_format, {amount}));
}

void RewardViewContainer::SetRewards(const RewardsBundle* rewards) {
    Clear();
    GetNode().SetActive(!_constantObjects.empty());
    if (!rewards) return;
    for (const RewardConfig& reward : rewards->Rewards) {
        const auto* currency = std::get_if<CurrencyRewardConfig>(&reward);
        const auto* view = currency ? GetTemplate(currency->Currency) : nullptr;
        if (view) AddReward(*view, currency->Amount);
    }
    GetNode().SetActive(!_views.empty());
}

void RewardViewContainer::AddReward(const engine::TemplateOf<RewardView>& view, int amount) {
    if (!_constantObjects.empty() || !_views.empty()) {
        _views.emplace_back(&_plusTemplate.Create(*_instantiator, _rewardsParent.Get()));
    }
    RewardView& item = view.Create(*_instantiator, _rewardsParent.Get());
    _views.emplace_back(&item.GetNode());
    item.SetupView(amount);

    auto* layout = item.GetNode().Find<engine::LayoutElement>();
    for (const engine::Axis axis : {engine::Axis::Horizontal, engine::Axis::Vertical}) {
        const float size = At(_preferredRewardSize, axis);
        if (layout && size > 0) layout->SetPreferredSize(axis, size);
    }
}

void RewardViewContainer::Clear() {
    for (const engine::Ref<engine::Node>& view : std::exchange(_views, {})) {
        if (view) view->Destroy();
    }
}

const engine::TemplateOf<RewardView>* RewardViewContainer::GetTemplate(std::string_view currency) const {
    const auto found = std::ranges::find_if(
        _rewardTemplates, [&](const auto& view) { return view.Model().Name() == currency; });
    return found == _rewardTemplates.end() ? nullptr : &*found;
}

}  // namespace events
