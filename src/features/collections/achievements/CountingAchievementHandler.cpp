/*
 * Runs one staged achievement from a feature's counter: Init catches up silently and subscribes,
 * then Recount reports new stages until the last one.
 */
#include "features/collections/achievements/CountingAchievementHandler.h"

namespace achievements {

void CountingAchievementHandler::Init(IAchievementsManager& manager) {
    // Init can run again after cloud progress; without this the old listener would stay subscribed
    // beside the new one.
    Dispose();
    _manager = &manager;
    _staged = StagedAchievementHandler::Create(
        manager, manager.GetOrCreate(_goal.Id, _goal.FirstStatus), _goal.Stages, [this] { return Count(); },
        _timeProvider, _goal.TrackProgress);
    Prepare();
    _staged->Update();
    if (!GetAchievement()->IsCompleted()) Listen(&_listener.emplace(*this));
}

std::vector<AchievementPtr> CountingAchievementHandler::GetAchievements() const {
    if (!_staged) return {};
    return {GetAchievement()};
}

void CountingAchievementHandler::Dispose() {
    if (_listener) _listener->EndLifetime();
}

void CountingAchievementHandler::Recount() {
    _staged.value().UpdateAndReport();
    if (GetAchievement()->IsCompleted()) Dispose();
}

}  // namespace achievements
