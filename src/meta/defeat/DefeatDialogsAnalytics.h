#pragma once

#include "services/analytics/AnalyticEvent.h"

namespace game {
enum class ResourcePrice;
}
namespace statistics {
class ILevelStatistics;
class IStatisticsManager;
}  // namespace statistics

namespace meta {

// The dialog that offers another life, and the one that warns of what is lost without it.
enum class DefeatDialogState { RestoreLife, Fomo };

class DefeatDialogsAnalytics final : public analytics::AnalyticEvent {
public:
    DefeatDialogsAnalytics(analytics::IAnalyticsManager& analyticsManager,
                           statistics::IStatisticsManager& statistics);

    void Open(DefeatDialogState state, bool hasCasualties = false) const;
    void Close(DefeatDialogState state) const;
    void GiveUp() const;
    void Restart(DefeatDialogState state) const;
    void NewGame(DefeatDialogState state) const;
    void BonusLive(DefeatDialogState state, game::ResourcePrice price) const;

private:
    std::int64_t TotalLevelsCompleted() const;

    const statistics::ILevelStatistics* _levelStatistics;
};

}  // namespace meta
