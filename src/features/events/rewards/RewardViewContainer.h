#pragma once

#include <vector>

#include "engine/scene/Template.h"
#include "ui/kit/base/BaseUIBehaviour.h"
#include "ui/localization/LocalizedString.h"

namespace engine {
class Label;
}

namespace events {

struct RewardsBundle;

// One reward with its amount. The root of its template is named after the reward: "hint".
class RewardView final : public ui::BaseUIBehaviour {
public:
    static void Fields(auto& f) {
        BaseUIBehaviour::Fields(f);
        f("_amount", &RewardView::_amount);
        f("_format", &RewardView::_format);
        f("_localizedFormat", &RewardView::_localizedFormat);
    }

    void SetupView(int amount);

private:
    engine::Ref<engine::Label> _amount;
    std::string _format;                   // optional: "+{0}"
    ui::LocalizedString _localizedFormat;  // in its place, for an amount with a unit
};

// Returns the template whose root has this name, or null.
const engine::TemplateOf<RewardView>* FindRewardTemplate(
    const std::vector<engine::TemplateOf<RewardView>>& templates, std::string_view name);

// Shows the currencies of a prize, with a separator between them. events/rewards/PrizeRow puts them side by
// side, events/rewards/PrizeCard lists them with their names.
class RewardViewContainer final : public ui::BaseUIBehaviour {
public:
    static void Fields(auto& f) {
        BaseUIBehaviour::Fields(f);
        f("constantObjects", &RewardViewContainer::_constantObjects);
        f("preferredRewardSize", &RewardViewContainer::_preferredRewardSize);
        f("rewardTemplates", &RewardViewContainer::_rewardTemplates);
        f("plusTemplate", &RewardViewContainer::_plusTemplate);
        f("rewardsParent", &RewardViewContainer::_rewardsParent);
        f.Inject(&RewardViewContainer::_instantiator);
    }

    // The row hides when the bundle has nothing to show. Without a bundle its constant objects stay.
    void SetRewards(const RewardsBundle* rewards);
    void Clear();
    // Returns null for a currency without a view.
    const engine::TemplateOf<RewardView>* GetTemplate(std::string_view currency) const;

private:
    void AddReward(const engine::TemplateOf<RewardView>& view, int amount);

    std::vector<engine::Ref<engine::Node>> _constantObjects;  // such as the trophy in front of its prize
    engine::Vector2 _preferredRewardSize;                     // 0 keeps that of the template
    std::vector<engine::TemplateOf<RewardView>> _rewardTemplates;
    engine::Template _plusTemplate;
    engine::Ref<engine::Node> _rewardsParent;
    engine::Container* _instantiator = nullptr;

    std::vector<engine::Ref<engine::Node>> _views;
};

}  // namespace events
