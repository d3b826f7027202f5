/*
 * Declares the builder of the battle section in the Events tab of the cheats. It holds the event
 * machine and the storage by reference, so both must outlive it. Three containers link the input
 * fields to live values.
 */
#pragma once

#include <string>

#include "data/storage/ValueContainers.h"
#include "ui/cheats/CheatsBuilder.h"

namespace core {
class IEventMachine;
}
namespace data {
class IDatabase;
}

namespace battle {

class BattleStorage;
class IBattleStatistics;

// Lets testers decide the rival's fate and set the counts of the running week.
class BattleEventCheats final : public cheats::CheatsBuilder {
public:
    BattleEventCheats(core::IEventMachine& machine, IBattleStatistics& statistics, data::IDatabase& database);

    int Order() const override { return 9; }
    std::string Tab() const override { return cheats::CheatTabsConstants::Events; }
    void Build(cheats::ICheatsGroupBuilder& builder) override;

private:
    void BuildBot(cheats::ICheatsGroupBuilder& builder);
    void BuildWeek(cheats::ICheatsGroupBuilder& builder);

    core::IEventMachine& _machine;
    BattleStorage& _storage;
    // Its getter and setter refer to the statistics passed to the constructor, so those must live
    // as long as this object.
    data::FuncValueContainer<int> _winChance;
    data::FuncValueContainer<int> _wins;
    data::FuncValueContainer<int> _losses;
};

}  // namespace battle
