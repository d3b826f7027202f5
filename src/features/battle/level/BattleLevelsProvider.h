#pragma once

#include <memory>

#include "data/settings/BaseDataRemoteConfig.h"
#include "features/battle/bot/BattleBot.h"

namespace data {
class IDatabase;
class ILevelInfosManager;
}  // namespace data

namespace model {
class ILevelSerializer;
}

namespace statistics {
class IStatisticsManager;
}

namespace battle {

class BattleStorage;
class IBattleStatistics;

// Draws the rival's fate, deals the level of a battle and keeps it while it is undecided.
class IBattleLevelsProvider {
public:
    virtual ~IBattleLevelsProvider() = default;

    virtual bool HasActiveLevel() const = 0;
    // Returns the undecided battle, or null if it cannot be read.
    virtual std::shared_ptr<model::LevelInfo> GetActiveLevel() = 0;
    // A null level deletes the stored one.
    virtual void Save(const model::LevelInfo* level) = 0;
    virtual void ClearActiveLevel() = 0;

    virtual BattleBotPrototype CreateBotPrototype() = 0;
    // Takes the next classic level of the player's favourite difficulty, or returns null.
    virtual std::shared_ptr<model::LevelInfo> GetNextLevel(const BattleBotPrototype& prototype,
                                                           const social::ProfileData& opponent) = 0;
};

// Draws a fate for the player's chance to win, in percent.
BattleBotData DrawBotData(int winChance, const BattleBotBehaviourSettings& behaviour);
std::shared_ptr<BattleBot> CreateBot(const model::LevelInfo& level, const BattleBotPrototype& prototype,
                                     const social::ProfileData& profile);

class BattleLevelsProvider final : public IBattleLevelsProvider {
public:
    BattleLevelsProvider(data::IDatabase& database, model::ILevelSerializer& serializer,
                         data::ILevelInfosManager& levels, statistics::IStatisticsManager& statistics,
                         data::IConfigProvider<BattleBotSettings>& settings, social::IProfile& profile);

    bool HasActiveLevel() const override;
    std::shared_ptr<model::LevelInfo> GetActiveLevel() override;
    void Save(const model::LevelInfo* level) override;
    void ClearActiveLevel() override;
    BattleBotPrototype CreateBotPrototype() override;
    std::shared_ptr<model::LevelInfo> GetNextLevel(const BattleBotPrototype& prototype,
                                                   const social::ProfileData& opponent) override;

private:
    model::ComplexityType Difficulty() const;
    void ApplyCheats(BattleBotData& plan) const;

    BattleStorage& _storage;
    model::ILevelSerializer& _serializer;
    data::ILevelInfosManager& _levels;
    statistics::IStatisticsManager& _statistics;
    data::IConfigProvider<BattleBotSettings>& _settings;
    social::IProfile& _profile;
};

}  // namespace battle
