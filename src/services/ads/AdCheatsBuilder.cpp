/*
 * Fills the ad section of the debug screen with switches, a revenue field and buttons for the
 * mediation's own debuggers. The switches work on the stored flags directly, while an edited
 * revenue goes through `SetRevenue`, which keeps the dependent sums in step with the total.
 */
#include "services/ads/AdCheatsBuilder.h"

#include <algorithm>

#include "sdk/ads/MaxSdk.h"
#include "services/ads/AdsStorage.h"

namespace ads {

AdCheatsBuilder::AdCheatsBuilder(data::IDatabase& database, sdk::IMaxSdk& mediation)
    : _storage(database.Get<AdsStorage>()),
      _mediation(mediation),
      _revenue(
          "AdCheatsBuilder.Revenue", [this] { return _storage.TotalAdRevenue.Value(); },
          [this](double total) { SetRevenue(total); }) {}

void AdCheatsBuilder::Build(cheats::ICheatsGroupBuilder& builder) {
    const cheats::GroupScope group = Group(builder, "Реклама");
    AddToggle(builder, "Rewarded", _storage.RewardedEnabled);
    AddToggle(builder, "Мгновенный Rewarded", _storage.InstantRewarded);
    AddInputField(builder, "Доход от рекламы", _revenue, 0);
    AddButton(builder, "Показать", "Applovin debugger", [this] { _mediation.ShowMediationDebugger(); });
    AddButton(builder, "Показать", "Creative debugger", [this] { _mediation.ShowCreativeDebugger(); });
}

// A rise counts as new revenue. A fall also lowers the mark of the last range, or that range would be
// negative.
void AdCheatsBuilder::SetRevenue(double total) {
    // Taken before the total is overwritten, or it would be zero. With a total of 5, a cumulative
    // sum of 3 and a last range of 4, entering 2 gives -3, and the sums become 0 and 1.
    const double delta = total - _storage.TotalAdRevenue;
    const auto shift = [delta](data::ValueData<double>& sum) { sum.SetValue(std::max(sum + delta, 0.0)); };
    _storage.TotalAdRevenue.SetValue(total);
    shift(_storage.CumulativeAdRevenue);
    if (delta <= 0) shift(_storage.LastLevelRangeRevenue);
}

}  // namespace ads
