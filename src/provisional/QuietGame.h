#pragma once

#include "core/time/TimeProvider.h"
#include "meta/daily/IDailyManager.h"
#include "meta/levelsets/ILevelSetsManager.h"
#include "social/cloud/IRemoteStorage.h"

// What the game screen asks of features that are still to come.
namespace provisional {

class NoCloudSave final : public social::IRemoteStorage {
public:
    engine::Task<> Write() override { co_return; }
};

class NoLevelSets final : public levelsets::ILevelSetsManager {
public:
    levelsets::ILevelSet* FindByID(std::string_view) override { return nullptr; }
};

class NoDailyPuzzles final : public daily::IDailyManager {
public:
    std::int64_t CurrentDay() const override {
        return core::TimeProvider::Timestamp() / engine::TimeSpan::TicksPerDay;
    }
    // As if the player had done them all.
    bool IsCompleted(std::int64_t) override { return true; }
    std::shared_ptr<model::LevelInfo> GetLevelInfoForDay(std::int64_t) override { return nullptr; }
};

}  // namespace provisional
