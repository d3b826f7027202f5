/*
 * Sets up the services with the clock stopped at noon on 17 March 2025, and gives tests short ways
 * to win days, mark them as won and list the medals. Tests derive from DailyStage and reach the
 * manager, storage and record through references into the same stage.
 */
#pragma once

#include <gtest/gtest.h>

#include "core/ProjectStage.h"
#include "data/statistics/IStatisticsManager.h"
#include "engine/base/Clock.h"
#include "engine/base/DateTimeExtensions.h"
#include "meta/daily/DailyInfo.h"
#include "meta/daily/DailyManager.h"
#include "meta/daily/DailyStorage.h"
#include "meta/daily/IDailyStatistics.h"
#include "meta/daily/rewards/DailyTrophiesProvider.h"
#include "model/LevelInfo.h"

namespace daily {

inline std::int64_t DayOf(int year, int month, int day) {
    return engine::ToGlobalDay(engine::DateTime(year, month, day));
}

// The game's services for a player who began on 17 March 2025, which is also today.
struct DailyStage : testing::Test {
    struct Clock {
        Clock() { GoTo(2025, 3, 17); }
        ~Clock() { engine::ReleaseClocks(); }
    };
    static void GoTo(int year, int month, int day) {
        engine::StopClocks(engine::DateTime(year, month, day, 12).ToUtc().Ticks());
    }

    void Load() { dynamic_cast<DailyManager&>(manager).OnAppLoaded(); }
    // This takes the way of a played level through the record, with time and mistakes set before
    // it starts. Mark only sets the days at the manager.
    void Win(std::int64_t day, std::int64_t seconds = 300, int mistakes = 0) {
        const auto level = manager.GetLevelInfoForDay(day);
        level->time = seconds;
        level->mistakesCount = mistakes;
        record.Start(*level);
        record.Win(*level);
    }
    void Mark(std::int64_t first, std::int64_t last) {
        for (std::int64_t day = first; day <= last; ++day) manager.SetDayCompleted(day, true);
    }
    // Returns "2025-03 on 2025-04-04; " for each medal.
    std::string Medals() {
        std::string text;
        for (const DailyTrophy& medal : trophies.GetTypedTrophies()) {
            text += medal.Month.ToText("yyyy-MM") + " on " + medal.ClaimDate().ToText("yyyy-MM-dd") + "; ";
        }
        return text;
    }

    // The clock must stay the first member: it stops the time before the services are built and
    // releases it after they are gone.
    Clock clock;
    core::ProjectStage stage;
    data::IDailyManager& manager = stage.Get<data::IDailyManager>();
    DailyStorage& storage = stage.Get<data::IDatabase>().Get<DailyStorage>();
    DailyTrophiesProvider& trophies = stage.Get<DailyTrophiesProvider>();
    IDailyStatistics& record = *stage.Get<statistics::IStatisticsManager>().Get<IDailyStatistics>();
    // GoTo moves the clock but not this value.
    const std::int64_t today = DayOf(2025, 3, 17);
};

}  // namespace daily
