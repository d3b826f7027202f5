/*
 * Joins the saved achievements with those of the handlers in one list and stores that list as a
 * whole. Init registers the saved ones first, then starts each handler and registers what it
 * returns. A handler reports a new stage through AchievementCompleted, which raises the event and
 * asks for a delayed save. Dispose empties the list but keeps the handlers, so Init can run again.
 */
#include "features/collections/achievements/AchievementsManager.h"

#include "engine/async/Waits.h"
#include "features/collections/achievements/saving/IAchievementsStorage.h"

namespace achievements {

AchievementPtr AchievementsManager::GetAchievement(std::string_view id) const {
    const auto found = std::ranges::find(_achievements, id, &Achievement::Id);
    return found == _achievements.end() ? nullptr : *found;
}

int AchievementsManager::CompletedCount() const {
    int count = 0;
    for (const AchievementPtr& achievement : _achievements) count += achievement->EarnedStages();
    return count;
}

int AchievementsManager::TotalCount() const {
    int count = 0;
    for (const AchievementPtr& achievement : _achievements) count += achievement->TotalStages();
    return count;
}

int AchievementsManager::TotalUnlockedCount() const {
    int count = 0;
    for (const AchievementPtr& achievement : _achievements) {
        if (achievement->Status != AchievementStatus::Locked) count += achievement->TotalStages();
    }
    return count;
}

void AchievementsManager::AddHandler(IAchievementsHandler& handler) {
    // Handlers are compared by address, so adding the same object twice has no effect.
    if (std::ranges::find(_handlers, &handler) != _handlers.end()) return;
    _handlers.push_back(&handler);
    // A handler that comes after Init is started here; for the earlier ones Init does it.
    if (_initialized) InitHandler(handler);
}

void AchievementsManager::Init() {
    if (_initialized) return;
    // Achievements that no handler claims stay, so that those of a newer version of the game are not lost.
    Register(_storage.Load().Achievements);
    // The saved achievements must be registered by now: GetOrCreate in a handler would otherwise
    // find nothing and make a new one without the saved progress.
    for (IAchievementsHandler* handler : _handlers) InitHandler(*handler);
    _initialized = true;
}

void AchievementsManager::InitHandler(IAchievementsHandler& handler) {
    // Init comes first because a handler may have no achievements before it;
    // CountingAchievementHandler returns an empty list until then.
    handler.Init(*this);
    Register(handler.GetAchievements());
}

void AchievementsManager::Register(const std::vector<AchievementPtr>& achievements) {
    for (const AchievementPtr& achievement : achievements) {
        // A known Id gets its new object in the same place, so the order of the list does not
        // change.
        const auto known = std::ranges::find(_achievements, achievement->Id, &Achievement::Id);
        if (known == _achievements.end()) {
            _achievements.push_back(achievement);
        } else {
            *known = achievement;
        }
    }
}

void AchievementsManager::Dispose() {
    for (IAchievementsHandler* handler : _handlers) handler->Dispose();
    _achievements.clear();
    // With this flag down, a delayed save that is still waiting does not write the emptied list
    // over the stored one.
    _initialized = false;
}

void AchievementsManager::AchievementCompleted(const AchievementPtr& achievement) {
    if (!achievement) return;
    Completed.Raise(achievement);
    Save(*achievement);
}

void AchievementsManager::Save() {
    if (_initialized) _storage.Save(AchievementsSaveState{_achievements});
}

void AchievementsManager::Save(const Achievement& /*changed*/) {
    // One waiting save is enough, since the list is read only when the wait ends and so holds all
    // changes made until then.
    if (!_isSaving) Start(SaveDelayed());
}

engine::Task<> AchievementsManager::SaveDelayed() {
    _isSaving = true;
    co_await engine::AtPoint(engine::FramePoint::LastUpdate);
    // Lowered before the save, so that a later change can start the next one.
    _isSaving = false;
    Save();
}

}  // namespace achievements
