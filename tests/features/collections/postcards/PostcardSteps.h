#pragma once

#include <fmt/format.h>

#include "core/eventmachine/IEventMachineRunner.h"
#include "data/statistics/StatisticsStorage.h"
#include "engine/base/Text.h"
#include "engine/data/Files.h"
#include "engine/data/json/Json.h"
#include "features/collections/postcards/PostcardsEvent.h"
#include "features/collections/postcards/record/PostcardsTrophyProvider.h"
#include "features/collections/trophies/TrophiesScreenData.h"
#include "features/collections/trophies/TrophySteps.h"
#include "features/events/EventSteps.h"
#include "features/events/EventsStorage.h"
#include "robot/Questions.h"
#include "ui/activities/IScreensManager.h"

// These steps act inside the game, for the tests, the walk and the benchmarks of the postcards.

namespace postcards {

// With the default settings a postcard begins on this day. The day before is the robot's first one.
inline constexpr const char* ToThursday = "date 2025-03-13T09:00:00";

// Returns the member of the remote settings by which a first postcard has two days and needs 900 points.
inline std::string SmallPostcards() {
    engine::Json settings =
        engine::Json::Parse(engine::ReadText("assets/RemoteConfigs/postcards_settings.json").value());
    settings["duration_hours"] = 48;
    settings["default_points"] = 600;
    return R"("postcards_settings": )" + settings.ToText();
}

// Returns remote settings with such postcards and without the other weekly events, whose dialogs would come
// in between.
inline std::string OnlyPostcards(const std::string& more = {}) {
    std::vector<std::string> settings = {SmallPostcards()};
    for (const std::string& file : engine::ListFiles("assets/RemoteConfigs")) {
        const std::string text = engine::ReadText("assets/RemoteConfigs/" + file).value();
        if (!text.contains("start_week_day") || file.starts_with("postcards")) continue;
        settings.push_back(fmt::format(R"("{}": {})", file.substr(0, file.find('.')),
                                       engine::Replace(text, R"("enabled": true)", R"("enabled": false)")));
    }
    if (!more.empty()) settings.push_back(more);
    return "{" + engine::Join(settings, ",") + "}";
}

// Makes the player one who has had events before, and begins those of today.
inline void OpenEvents(app::Game& game) {
    events::SkipFirstEvent(game.Services());
    game.Services().Resolve<core::IEventMachineRunner>().AggregateEvents();
}

template <int Points>
void Earn(app::Game& game) {
    auto& points = robot::Stored<statistics::StatisticsStorage>(game).Points;
    points.SetValue(points + Points);
}

// Returns "Active, postcard 0: 100 of 900", or "none".
inline std::string DescribeEvent(engine::Container& services) {
    const auto event = services.Resolve<core::IEventMachine>().TryGetEvent<PostcardsEvent>();
    if (!event) return "none";
    return fmt::format("{}, postcard {}: {} of {}",
                       engine::EnumExtensions<core::EventState>::ToString(event->State()),
                       event->PostcardIndex, event->CollectedPoints, event->PointsToCollect);
}

inline std::string Standing(app::Game& game) {
    return DescribeEvent(game.Services());
}

// Records one won postcard for each of so many weeks before March 2025.
inline void CollectPostcards(engine::Container& services, int count) {
    auto& history = services.Resolve<PostcardsEventsHistory>();
    for (int postcard = 0; postcard < count; ++postcard) {
        const engine::DateTime start = engine::DateTime(2025, 3, 6).AddDays(-7 * (count - 1 - postcard));
        PostcardsEvent event(start, start.AddDays(2));
        event.PostcardIndex = postcard;
        history.SaveEvent(event);
    }
    services.Resolve<PostcardsStatistics>().SetStats(count, count, count);
}

template <int Count>
void Collect(app::Game& game) {
    CollectPostcards(game.Services(), Count);
}

inline void OpenTrophies(app::Game& game) {
    trophies::OpenPanel<trophies::TrophiesPanelType::Postcards>(game);
}

}  // namespace postcards
