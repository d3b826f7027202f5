/*
 * Declares the manager that joins the source of levels, the settings for lives, the storage of the
 * current level and the history of abandoned ones. It keeps references to its services, so they
 * must outlive it, while levels are shared with the callers.
 */
#pragma once

#include "data/levels/ILevelInfosManager.h"
#include "engine/container/Container.h"

namespace model {
class ILevelSerializer;
}

namespace data {

class ILevelsHistoryService;

class GenericStorage;
class IDatabase;
class LivesSettings;
template <class T>
class IConfigProvider;

class LevelInfosManager final : public ILevelInfosManager {
public:
    LevelInfosManager(model::ILevelSerializer& serializer, IConfigProvider<LivesSettings>& lives,
                      CoreLevelsProvider& levelsProvider, IDatabase& database,
                      const engine::Lazy<ILevelsHistoryService>& history);

    std::shared_ptr<model::LevelInfo> CurrentLevelInfo() override;
    // Levels taken directly from here have not passed through WithLives; GetLevel returns them
    // with lives set.
    CoreLevelsProvider& LevelsProvider() override { return _levelsProvider; }
    void GenerateNewLevelInfoWithSave(model::ComplexityType difficulty) override;
    void UpdateCurrentLevelInfo(const std::shared_ptr<model::LevelInfo>& level, bool updateHistory) override;
    std::shared_ptr<model::LevelInfo> GetLevel(model::ComplexityType difficulty) override;
    std::shared_ptr<model::LevelInfo> GetLevel(model::ComplexityType difficulty, int index,
                                               const std::string& version) override;

private:
    std::shared_ptr<model::LevelInfo> WithLives(std::shared_ptr<model::LevelInfo> level);

    model::ILevelSerializer& _serializer;
    IConfigProvider<LivesSettings>& _lives;
    CoreLevelsProvider& _levelsProvider;
    GenericStorage& _storage;
    engine::Lazy<ILevelsHistoryService> _history;
    // Null until first read or set. Callers share this object, so their changes show here but
    // reach storage only through UpdateCurrentLevelInfo.
    std::shared_ptr<model::LevelInfo> _currentLevelInfo;
};

}  // namespace data
