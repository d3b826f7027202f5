#pragma once

#include <cstdint>

#include "engine/container/ComponentsContainer.h"
#include "ui/activities/ActivityData.h"

namespace model {
class LevelInfo;
}

namespace game {

class Booster;
class ButtonController;

// One thing that a level's end brought and that the result screen shows. Each game mode adds what it has.
class IFinalScreenDataComponent {
public:
    virtual ~IFinalScreenDataComponent() = default;
};

// The player's points before and after the win, and the booster that ran then.
class PointsRewardFinalScreenData final : public IFinalScreenDataComponent {
public:
    std::int64_t StartPoints = 0;
    std::int64_t FinishPoints = 0;
    std::shared_ptr<const Booster> Booster;
};

// The best time for such levels, in seconds, and whether this win set it.
class LevelStatsFinalScreenData final : public IFinalScreenDataComponent {
public:
    std::int64_t RecordTime = 0;
    bool IsRecord = false;
};

class WinStreakFinalScreenData final : public IFinalScreenDataComponent {
public:
    std::int64_t WinStreak = 0;
};

// Allows the message that compares the player with others.
class LevelStatisticsFinalScreenData final : public IFinalScreenDataComponent {};

// How a level ended, for the result screen.
class FinalScreenData final : public ui::ScreenData,
                              public engine::ComponentsContainer<IFinalScreenDataComponent> {
public:
    bool AfterExit = false;                   // the game was closed before the result could be shown
    std::shared_ptr<model::LevelInfo> Level;  // may be null

    // The result screen chooses these when it opens, and they are never saved: what the button at the bottom
    // does, and the way to a screen that follows.
    std::shared_ptr<game::ButtonController> ButtonController;
    std::shared_ptr<game::ButtonController> Continuation;
};

// Returns the part of this type, and adds it if there is none.
template <class T>
T& GetOrAdd(FinalScreenData& data) {
    T* present = data.GetComponent<T>();
    return present ? *present : data.AddComponent(std::make_shared<T>());
}

void AddPointsReward(FinalScreenData& data, std::int64_t startPoints, std::int64_t finishPoints,
                     std::shared_ptr<const Booster> booster);
void SetRecordTime(FinalScreenData& data, std::int64_t recordTime, bool isRecord);
void SetWinStreak(FinalScreenData& data, std::int64_t winStreak);
void EnableLevelStatistics(FinalScreenData& data);

// These return the part, or null.
const PointsRewardFinalScreenData* HasPointsReward(const FinalScreenData& data);
bool IsRecord(const FinalScreenData& data);
std::int64_t GetWinStreak(const FinalScreenData& data);
bool LevelStatisticsEnabled(const FinalScreenData& data);

}  // namespace game
