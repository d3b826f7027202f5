#pragma once

#include "features/collections/achievements/AchievementEvents.h"
#include "features/collections/achievements/IAchievementsManager.h"

namespace achievements {

// Marks each stage that is earned as news for the player, and reports it.
class AchievementsAnalytics final : public engine::IInitializable, public engine::Owner {
public:
    AchievementsAnalytics(IAchievementsManager& manager, analytics::AnalyticEvents& events)
        : _manager(manager), _events(events) {}

    void Initialize() override { _manager.Completed.Subscribe(this, &AchievementsAnalytics::OnCompleted); }

    // A handler whose feature shows the new stage by itself, without a toast, calls this directly.
    void OnCompleted(const AchievementPtr& achievement) {
        achievement->SetDirty();
        _events.GetEvent<AchievementsCollectEvent>().Send(*achievement);
        _events.GetEvent<AchievementsEarnedUserProperty>().Send(_manager.CompletedCount());
    }

private:
    IAchievementsManager& _manager;
    analytics::AnalyticEvents& _events;
};

}  // namespace achievements
