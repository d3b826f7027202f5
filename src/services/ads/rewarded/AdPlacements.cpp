/*
 * Builds one rewarded placement for each name in a fixed list and adds it to the container. The
 * same name identifies the placement and is looked up among the settings' disabled places, so each
 * can be switched off by itself.
 */
#include "services/ads/rewarded/AdPlacements.h"

#include "engine/container/Container.h"
#include "services/ads/AdSettings.h"
#include "services/ads/rewarded/RewardedPlacement.h"

namespace ads {

namespace {

// The remote settings and the reports know the places by these names.
constexpr const char* RewardedPlacements[] = {"RewardedGameScreenHint",      "RewardedDefeatDialogBonusLives",
                                              "RewardedBoosterAllNotes",     "RewardedOfferHint",
                                              "RewardedUnlockCategoryLevel", "RewardedDailyStreakRestore"};

}  // namespace

engine::Owned<BaseAdPlacement> AdPlacementFactory::GetPlacement(
    std::string name, AdTypes type, std::shared_ptr<BaseConditionsContainer> conditions) const {
    if (type != AdTypes::Rewarded) throw std::out_of_range("there are no placements of type " + NameOf(type));
    return _container.Create<RewardedPlacement>(std::move(name), type, std::move(conditions));
}

AdConditionsBuilder& AdConditionsBuilder::WithDisable(std::string placement) {
    // The lambda refers to the settings provider itself and not to the builder, which in
    // AdPlacements is a temporary that the condition outlives. The name is copied for the same
    // reason.
    Container->AddCondition(std::make_shared<BoolAdCondition>(
        [] { return true; },
        [&settings = Settings, placement] { return !settings.Get().DisablePlacements.contains(placement); }));
    return *this;
}

AdPlacements::AdPlacements(AdPreferencesStorage& storage, data::IConfigProvider<AdSettings>& settings,
                           const AdPlacementFactory& factory)
    : AdContainer(storage) {
    for (const char* name : RewardedPlacements) {
        AddPlacement(factory.GetPlacement(name, AdTypes::Rewarded,
                                          AdConditionsBuilder::And(settings).WithDisable(name).Container));
    }
}

}  // namespace ads
