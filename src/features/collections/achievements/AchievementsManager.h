/*
 * Declares the registry that holds the achievements of all features and writes them through one
 * storage. Calls to Save with a changed achievement are gathered by a coroutine, while Save
 * without arguments writes at once.
 */
#pragma once

#include "engine/async/Task.h"
#include "features/collections/achievements/IAchievementsManager.h"

namespace achievements {

class IAchievementsStorage;

class AchievementsManager final : public IAchievementsManager, public engine::Owner {
public:
    explicit AchievementsManager(IAchievementsStorage& storage) : _storage(storage) {}

    const std::vector<AchievementPtr>& GetAchievements() const override { return _achievements; }
    AchievementPtr GetAchievement(std::string_view id) const override;
    int CompletedCount() const override;
    int TotalCount() const override;
    int TotalUnlockedCount() const override;

    void AddHandler(IAchievementsHandler& handler) override;
    void AchievementCompleted(const AchievementPtr& achievement) override;
    void Init() override;
    void Save() override;
    void Save(const Achievement& changed) override;
    void Dispose() override;

private:
    void InitHandler(IAchievementsHandler& handler);
    void Register(const std::vector<AchievementPtr>& achievements);
    engine::Task<> SaveDelayed();

    IAchievementsStorage& _storage;
    // Not owned, so the handlers must live as long as they can be called from here. They stay
    // listed after Dispose.
    std::vector<IAchievementsHandler*> _handlers;
    std::vector<AchievementPtr> _achievements;  // in the order in which their Ids first came
    // True from the end of Init until Dispose.
    bool _initialized = false;
    // True while SaveDelayed waits for the end of the update.
    bool _isSaving = false;
};

}  // namespace achievements
