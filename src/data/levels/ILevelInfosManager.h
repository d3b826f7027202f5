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
    // The level in play, or none.
    virtual std::shared_ptr<model::LevelInfo> CurrentLevelInfo() = 0;
    virtual CoreLevelsProvider& LevelsProvider() = 0;
    // Makes the next level of the difficulty the current one. There is none if no level can be made.
    virtual void GenerateNewLevelInfoWithSave(model::ComplexityType difficulty) = 0;
    // Makes this level, or none, the current one and stores it. Another one that was not finished goes to the
    // history if `updateHistory` is set.
    virtual void UpdateCurrentLevelInfo(const std::shared_ptr<model::LevelInfo>& level,
                                        bool updateHistory) = 0;

    // The next level of the difficulty, or a certain one, with its lives.
    virtual std::shared_ptr<model::LevelInfo> GetLevel(model::ComplexityType difficulty) = 0;
    virtual std::shared_ptr<model::LevelInfo> GetLevel(model::ComplexityType difficulty, int index,
                                                       const std::string& version) = 0;
};

}  // namespace data
