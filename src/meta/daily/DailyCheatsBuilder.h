#pragma once

#include "ui/cheats/CheatsBuilder.h"

namespace data {
class IDailyManager;
class IDatabase;
}  // namespace data
namespace statistics {
class StatisticsStorage;
}

namespace daily {

// Lets a tester win all days of a month but the last, to see its medal being won.
class DailyCheatsBuilder final : public cheats::CheatsBuilder {
public:
    DailyCheatsBuilder(data::IDatabase& database, data::IDailyManager& manager);

    int Order() const override { return 8; }
    std::string Tab() const override { return cheats::CheatTabsConstants::Events; }
    void Build(cheats::ICheatsGroupBuilder& builder) override;

private:
    void CompleteMonth(int year, int month);

    statistics::StatisticsStorage& _statistics;
    data::IDailyManager& _manager;
};

}  // namespace daily
