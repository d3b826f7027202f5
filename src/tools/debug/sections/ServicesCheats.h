#pragma once

#include "ui/cheats/CheatsBuilder.h"

namespace data {
class IDatabase;
class IRemoteConfigsManager;
}  // namespace data

namespace cheats {

// Shows the test group that the remote settings have put the player into.
class KeywordCheatsBuilder final : public CheatsBuilder {
public:
    explicit KeywordCheatsBuilder(data::IRemoteConfigsManager& remoteConfigs)
        : _remoteConfigs(remoteConfigs) {}

    int Order() const override { return 4; }
    std::string Tab() const override { return CheatTabsConstants::Analytics; }
    void Build(ICheatsGroupBuilder& builder) override;

private:
    data::IRemoteConfigsManager& _remoteConfigs;
};

// Lets the next start go without Firebase.
class FirebaseCheatsBuilder final : public CheatsBuilder {
public:
    explicit FirebaseCheatsBuilder(data::IDatabase& database) : _database(database) {}

    int Order() const override { return 4; }
    std::string Tab() const override { return CheatTabsConstants::Analytics; }
    void Build(ICheatsGroupBuilder& builder) override;

private:
    data::IDatabase& _database;
};

}  // namespace cheats
