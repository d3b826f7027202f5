#pragma once

#include "data/storage/CurrencyExtensions.h"
#include "model/LevelInfo.h"

namespace game {

// Marks a level as one of a game mode. What is earned or spent in it is reported under the mode's name.
class IGameModeLevelComponent : public model::ILevelComponent, public data::ICurrencySourceData {
public:
    virtual std::string GetGameModeName() const = 0;
    std::string GetSourceName() const override { return GetGameModeName(); }
};

// Returns "common" for a classic level, which has no mark.
std::string GetGameModeName(const model::LevelInfo& level);
bool IsDefaultGameMode(const model::LevelInfo& level);

}  // namespace game
