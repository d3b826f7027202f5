/*
 * Builds a row of reward views from a bundle. `SetRewards` removes the earlier views, looks up a
 * template by the name of each reward and lets `AddReward` create the view and the separator
 * before it. All created nodes are kept in `_views`, which `Clear` uses to destroy them and
 * `AddReward` to see whether something already stands in front.
 */
#include "features/events/rewards/RewardViewContainer.h"

#include "engine/base/Format.h"
#include "engine/base/Numbers.h"
#include "engine/ui/Label.h"
#include "engine/ui/LayoutElement.h"
#include "features/events/rewards/RewardsBundle.h"

namespace events {

void RewardView::SetupView(int amount) {
    const std::string& format = _localizedFormat.Key().empty() ? _format : _localizedFormat.Value();
    const std::string number = engine::ToStringWithDivision(amount);
    _amount->SetText(format.empty() ? number : engine::FormatText(format, {number}));
}

void RewardViewContainer::SetRewards(const RewardsBundle* rewards) {
    Clear();
    // This decides the case without a bundle. With one, the last line of the method decides anew,
    // and then constant objects alone don't keep the row visible.
    GetNode().SetActive(!_constantObjects.empty());
    if (!rewards) return;
    for (const RewardConfig& reward : rewards->Rewards) {
        // A reward without a template is skipped before its separator is made, so it leaves no gap
        // in the row.
        if (const auto* view = GetTemplate(NameOf(reward))) AddReward(*view, AmountOf(reward));
    }
    GetNode().SetActive(!_views.empty());
}

void RewardViewContainer::AddReward(const engine::TemplateOf<RewardView>& view, int amount) {
    // Three rewards give five nodes, or six when constant objects stand in front, since the first
    // reward then needs a separator too.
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
    // The list is emptied before the nodes go. A node may have been destroyed elsewhere by now,
    // hence the check.
    for (const engine::Ref<engine::Node>& view : std::exchange(_views, {})) {
        if (view) view->Destroy();
    }
}

const engine::TemplateOf<RewardView>* RewardViewContainer::GetTemplate(std::string_view currency) const {
    return FindRewardTemplate(_rewardTemplates, currency);
}

const engine::TemplateOf<RewardView>* FindRewardTemplate(
    const std::vector<engine::TemplateOf<RewardView>>& templates, std::string_view name) {
    const auto found =
        std::ranges::find_if(templates, [&](const auto& view) { return view.Model().Name() == name; });
    // The pointer leads into the caller's list and holds only while that list stays unchanged.
    return found == templates.end() ? nullptr : &*found;
}

}  // namespace events
