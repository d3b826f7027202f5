#pragma once

#include <memory>
#include <string>

#include "model/ComplexityType.h"

namespace model {
class LevelInfo;
}

namespace data {

class CoreLevelsProvider;

// Keeps the one classic level that the player is in, also over restarts, and deals new ones.
class ILevelInfosManager {
public:
    virtual ~ILevelInfosManager() = default;
    // Returns the level in play, or null.
    virtual std::shared_ptr<model::LevelInfo> CurrentLevelInfo() = 0;
    virtual CoreLevelsProvider& LevelsProvider() = 0;
    // Makes the next level of the difficulty the current one. If no level can be made, there is no current
    // one afterwards.
    virtual void GenerateNewLevelInfoWithSave(model::ComplexityType difficulty) = 0;
    // Makes this level, which may be null, the current one and stores it. An unfinished level that it
    // replaces goes to the history if `updateHistory` is set.
    virtual void UpdateCurrentLevelInfo(const std::shared_ptr<model::LevelInfo>& level,
                                        bool updateHistory) = 0;

    // These return the next level of the difficulty, or a certain one, with its lives set.
    virtual std::shared_ptr<model::LevelInfo> GetLevel(model::ComplexityType difficulty) = 0;
    virtual std::shared_ptr<model::LevelInfo> GetLevel(model::ComplexityType difficulty, int index,
                                                       const std::string& version) = 0;
};

}  // namespace data
