/*
 * Checks a points booster that doubles and has no end, along with a change made once to points
 * stored earlier. The controller has no booster until it hears that the app is loaded, while the
 * stored points are changed by the loaders.
 */
#include <gtest/gtest.h>

#include "core/ProjectStage.h"
#include "core/lifecycle/AppListeners.h"
#include "core/loading/Loadable.h"
#include "data/statistics/StatisticsStorage.h"
#include "data/storage/IStorage.h"
#include "game/booster/Booster.h"
#include "game/booster/IBoosterController.h"

namespace game {
namespace {

TEST(Booster, DoublesPointsForEver) {
    core::ProjectStage stage;
    auto& controller = stage.Get<IBoosterController>();
    auto& storage = stage.Get<data::IStorage>();
    // The stored entry does not keep the booster from working and is gone after loading.
    storage.SetData<std::string>("booster_points_data", "{}");
    EXPECT_EQ(controller.Booster(), nullptr);
    dynamic_cast<core::IAppLoadedListener&>(controller).OnAppLoaded();
    EXPECT_EQ(controller.Booster()->Boost(75), 150);
    // Doubled, this would be 4,000,000,000, more than an int holds, so the result stops at the
    // largest int.
    EXPECT_EQ(controller.Booster()->Boost(2'000'000'000), 2'147'483'647) << "whatever the server says";
    EXPECT_TRUE(controller.Enabled());
    EXPECT_FALSE(storage.HasKey("booster_points_data"));
}

TEST(Booster, NeverEndsAndNoOtherIsAnnounced) {
    core::ProjectStage stage;
    auto& controller = stage.Get<IBoosterController>();
    engine::Owner listener;
    int announcements = 0;
    // Subscribed before loading, so that an announcement made during it would be counted as well.
    controller.Expired.Subscribe(&listener, [&] { ++announcements; });
    controller.BecameAvailable.Subscribe(&listener, [&] { ++announcements; });
    dynamic_cast<core::IAppLoadedListener&>(controller).OnAppLoaded();
    stage.Wait(1);
    EXPECT_EQ(controller.Booster()->Timer, nullptr);
    EXPECT_EQ(controller.NextBoosterTimer(), nullptr);
    EXPECT_EQ(announcements, 0);
}

// The points of players who won them before wins counted double are doubled once.
TEST(Booster, OldPointsAreDoubledOnce) {
    // 300 stays as it is while 5000 is doubled, so the amount matters.
    for (const auto& [before, after] : std::map<int, int>{{0, 0}, {300, 300}, {5000, 10000}}) {
        core::ProjectStage stage;
        auto& points = stage.Get<data::IDatabase>().Get<statistics::StatisticsStorage>().Points;
        points.SetValue(before);
        const auto load = [&] {
            for (core::ILoadable* loader : stage.services.ResolveAll<core::ILoadable>()) loader->Load();
        };
        load();
        EXPECT_EQ(points.Value(), after);
        // This is more than the 5000 that was doubled, so the amount alone would not spare it: the
        // first load has to be remembered.
        points.SetValue(7000);  // as if restored from the cloud
        load();
        EXPECT_EQ(points.Value(), 7000);
    }
}

}  // namespace
}  // namespace game
