#pragma once

#include "ui/cheats/CheatsBuilder.h"

namespace data {
class IDatabase;
}
namespace sdk {
class IMaxSdk;
}

namespace ads {

class AdsStorage;

// The section of the debug screen with the switches of the videos and their revenue.
class AdCheatsBuilder final : public cheats::CheatsBuilder {
public:
    AdCheatsBuilder(data::IDatabase& database, sdk::IMaxSdk& mediation);

    int Order() const override { return 2; }
    std::string Tab() const override { return cheats::CheatTabsConstants::Monetization; }
    void Build(cheats::ICheatsGroupBuilder& builder) override;

private:
    void SetRevenue(double total);

    AdsStorage& _storage;
    sdk::IMaxSdk& _mediation;
    data::FuncValueContainer<double> _revenue;
};

}  // namespace ads
