#include <benchmark/benchmark.h>

#include "HiddenGame.h"
#include "core/session/ISessionInfo.h"
#include "data/statistics/StatisticsStorage.h"
#include "data/storage/DatabaseManager.h"
#include "engine/base/DateTimeExtensions.h"
#include "engine/scene/Node.h"
#include "meta/daily/DailyInfo.h"
#include "meta/daily/DailyManager.h"
#include "meta/daily/DailyStorage.h"
#include "meta/daily/screen/CalendarsView.h"
#include "meta/daily/screen/DailyScreenView.h"
#include "ui/activities/IDialogsManager.h"

namespace daily {
namespace {

// A player who has won every day of five years.
struct Veteran : HiddenGame {
    Veteran() {
        RunToFirstScreen();
        IDailyManager& manager = Get<IDailyManager>();
        const std::int64_t first = manager.CurrentDay() - 5 * 365;
        Get<data::IDatabase>().Get<statistics::StatisticsStorage>().FirstSession.SetValue(
            engine::ToDateTimeFromGlobalDay(first));
        Get<data::IDatabase>().Get<DailyStorage>().ShowHowToPlay.SetValue(false);
        for (std::int64_t day = first; day < manager.CurrentDay(); ++day) manager.SetDayCompleted(day, true);
        Rest();
        Get<ui::IDialogsManager>().Clear();
        Rest();
    }
    template <class T>
    T& Get() {
        return game->Services().Resolve<T>();
    }
    void Rest() {
        for (int i = 0; i < 60; ++i) Frame();
    }
};

// What five years add to the start: the store is read, and each day is asked for once. 20 ms at most.
void DailyStartWithFiveYears(benchmark::State& state) {
    Veteran veteran;
    veteran.Get<engine::Preferences>().SaveToDisk();
    const engine::Lazy<core::ISessionInfo> session(veteran.game->Services());
    for (auto _ : state) {
        engine::Preferences preferences(veteran.application->Folder().Preferences());
        data::PreferencesStorage values(preferences);
        DailyStorage storage(values);
        data::DatabaseManager database{engine::All<data::ISaveSource>{{&storage}}};
        benchmark::DoNotOptimize(DailyInfo(database, session).AllMonths());
        dynamic_cast<DailyManager&>(veteran.Get<IDailyManager>()).OnRemoteStorageSynced();
    }
}
BENCHMARK(DailyStartWithFiveYears)->Unit(benchmark::kMillisecond)->Iterations(10);

// The frame in which the calendar opens for the first time: 50 ms at most.
void DailyScreenOpens(benchmark::State& state) {
    Veteran veteran;
    for (auto _ : state) {
        veteran.Get<ui::IScreensManager>().Open<DailyScreenView>();
        veteran.Frame();
    }
}
BENCHMARK(DailyScreenOpens)->Unit(benchmark::kMillisecond)->Iterations(1);

// The worst frame of a drag, in which the pages are drawn anew around another month: 2 ms at most.
void DailyDragToAnotherMonth(benchmark::State& state) {
    Veteran veteran;
    auto& screens = veteran.Get<ui::IScreensManager>();
    screens.Open<DailyScreenView>();
    veteran.Rest();
    auto& pages =
        *dynamic_cast<DailyScreenView*>(screens.CurrentScreen())->GetNode().FindDown<CalendarsView>();
    for (auto _ : state) {
        pages.MoveToItem((pages.CurrentIndex + pages.MaxElement() - 1) % pages.MaxElement(), true);
        veteran.Frame();
    }
}
BENCHMARK(DailyDragToAnotherMonth)->Unit(benchmark::kMillisecond)->Iterations(120);

}  // namespace
}  // namespace daily
