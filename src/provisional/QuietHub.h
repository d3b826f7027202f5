#pragma once

#include <algorithm>

#include "engine/scene/Node.h"
#include "features/collections/IAchievementsManager.h"
#include "features/collections/IPostcardsEventsHistory.h"
#include "features/collections/IRecoverStreakMessageScheduler.h"
#include "features/collections/IYearRecapController.h"
#include "features/events/ICompetitionsHistory.h"
#include "social/cloud/IRemoteStorageSyncEvent.h"
#include "ui/activities/ActivityType.h"
#include "ui/activities/SelfControlledActivity.h"

// What the main screen asks of features that are still to come.
namespace provisional {

// Keeps an entrance out of sight until one of the screens or dialogs behind it exists.
class EntranceToCome final : public engine::Component {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        f("_to", &EntranceToCome::_to);
    }

private:
    void WhenCreated() override {
        const bool isBuilt = std::ranges::any_of(_to, [](const auto& key) { return bool(key.Type()); });
        if (!isBuilt) GetNode().SetActive(false);
    }

    std::vector<ui::ActivityKey> _to;
};

class NoStreakToRecover final : public collections::IRecoverStreakMessageScheduler {
public:
    void Schedule() override {}
};

class NoYearRecap final : public collections::IYearRecapController {
public:
    bool IsShown() const override { return false; }
    bool IsAvailable() const override { return false; }
    void Show() override {}
};

class NoAchievements final : public collections::IAchievementsManager,
                             public collections::IPostcardsEventsHistory,
                             public events::ICompetitionsHistory {
public:
    std::vector<collections::IAchievement*> GetAchievements() const override { return {}; }
};

class NoCloudSync final : public social::IRemoteStorageSyncEvent {
public:
    void AddListener(social::IRemoteStorageSyncListener&) override {}
    void RemoveListener(social::IRemoteStorageSyncListener&) override {}
};

}  // namespace provisional

namespace events {

// Has no view yet, so nothing opens.
class UnlockEventsDialog final : public ui::SelfControlledDialog {};

}  // namespace events
