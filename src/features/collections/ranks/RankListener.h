#pragma once

#include <cstdint>
#include <string>

#include "core/lifecycle/AppListeners.h"
#include "data/storage/ValueContainers.h"

namespace analytics {
class AnalyticEvents;
}
namespace core {
class IPlaytimeStopwatch;
}
namespace data {
class IDatabase;
}
namespace ui {
class ILocalization;
}

namespace ranks {

class RankConfig;
struct RankItem;

// Follows the player's points and reports each new rank, and the milestones of players who play a lot.
class RankListener final : public core::IAppLoadedListener, public engine::Owner {
public:
    RankListener(const RankConfig& rankConfig, ui::ILocalization& localization,
                 core::IPlaytimeStopwatch& playtimeStopwatch, analytics::AnalyticEvents& analytics,
                 data::IDatabase& database);

    void OnAppLoaded() override;

private:
    // Returns the rank's number and its English name as one word: "1_Seedling".
    std::string GetRankName(const RankItem& rank) const;
    void OnPointsChanged(std::int64_t previous, std::int64_t current);
    void SendPointsEvent(std::int64_t previous, std::int64_t current) const;
    void SendRankEvents(std::int64_t previous, std::int64_t current) const;

    const RankConfig& _rankConfig;
    ui::ILocalization& _localization;
    core::IPlaytimeStopwatch& _playtimeStopwatch;
    analytics::AnalyticEvents& _analytics;
    data::IValueContainer<std::int64_t>& _points;
};

}  // namespace ranks
