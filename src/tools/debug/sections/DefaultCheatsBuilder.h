#pragma once

#include "ui/cheats/CheatsBuilder.h"

namespace data {
class IDatabase;
}

namespace cheats {

// Sets what the player owns, and switches the full log.
class DefaultCheatsBuilder final : public CheatsBuilder {
public:
    explicit DefaultCheatsBuilder(data::IDatabase& database) : _database(database) {}

    int Order() const override { return 0; }
    std::string Tab() const override { return CheatTabsConstants::Core; }
    void Build(ICheatsGroupBuilder& builder) override;

private:
    data::IDatabase& _database;
};

}  // namespace cheats
