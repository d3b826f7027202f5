#pragma once

#include <string_view>
#include <vector>

#include "engine/base/Event.h"
#include "features/collections/achievements/Achievement.h"

namespace achievements {

class IAchievementsManager;

// Drives the achievements of one feature, whose installer binds it under this interface. Most are a
// `CountingAchievementHandler`. The look and the texts of each Id are in
// assets/settings/AchievementsConfig.xml.
class IAchievementsHandler {
public:
    virtual ~IAchievementsHandler() = default;
    // Takes its achievements from the manager or makes them, and begins to listen to its feature. This is
    // called at the start, and again after progress came from the cloud.
    virtual void Init(IAchievementsManager& manager) = 0;
    virtual std::vector<AchievementPtr> GetAchievements() const = 0;
    // Stops listening.
    virtual void Dispose() = 0;
};

class IAchievementsContainer {
public:
    virtual ~IAchievementsContainer() = default;
    virtual const std::vector<AchievementPtr>& GetAchievements() const = 0;
    // Returns null for an unknown Id.
    virtual AchievementPtr GetAchievement(std::string_view id) const = 0;

    bool IsAchievementCompleted(std::string_view id) const {
        const AchievementPtr achievement = GetAchievement(id);
        return achievement && achievement->IsCompleted();
    }
    // A new achievement enters the registry when its handler returns it.
    AchievementPtr GetOrCreate(const std::string& id,
                               AchievementStatus status = AchievementStatus::InProgress) const {
        const AchievementPtr achievement = GetAchievement(id);
        return achievement ? achievement : std::make_shared<Achievement>(id, status);
    }
};

// The registry of all achievements. Progress from the cloud replaces its objects, so others keep the Ids.
class IAchievementsManager : public IAchievementsContainer {
public:
    // This is raised for every new stage, not only for the last one.
    engine::Event<const AchievementPtr&> Completed;

    // These count stages, not achievements.
    virtual int CompletedCount() const = 0;
    virtual int TotalCount() const = 0;
    virtual int TotalUnlockedCount() const = 0;

    virtual void AddHandler(IAchievementsHandler& handler) = 0;
    // A handler calls this to report a new stage or a completion.
    virtual void AchievementCompleted(const AchievementPtr& achievement) = 0;

    // Loads the stored achievements and hands them to the handlers.
    virtual void Init() = 0;
    // Stores all achievements now. Before `Init` it does nothing, so that the stored ones are not lost.
    virtual void Save() = 0;
    // Stores all achievements at the end of this frame's update, once for all changes of the frame.
    virtual void Save(const Achievement& changed) = 0;
    // Releases the handlers and forgets the achievements until the next `Init`.
    virtual void Dispose() = 0;
};

}  // namespace achievements
