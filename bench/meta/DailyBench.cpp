#include <benchmark/benchmark.h>

#include "HiddenGame.h"
#include "core/session/ISessionInfo.h"
#include "data/statistics/StatisticsStorage.h"
#include "data/storage/DatabaseManager.h"
#include "engine/base/DateTimeExtensions.h"
#include "engine/render/DrawList.h"
#include "engine/scene/Node.h"
#include "engine/ui/DrawOrder.h"
#include "engine/ui/controls/ScrollView.h"
#include "features/collections/trophies/TrophiesScreenView.h"
#include "meta/daily/DailyInfo.h"
#include "meta/daily/DailyManager.h"
#include "meta/daily/DailyStorage.h"
#include "meta/daily/screen/CalendarsView.h"
#include "meta/daily/screen/DailyScreenView.h"
#include "ui/activities/IDialogsManager.h"

namespace daily {
namespace {

// A player who has won every day of some years.
struct Veteran : HiddenGame {
    explicit Veteran(int years = 5) {
        RunToFirstScreen();
        data::IDailyManager& manager = Get<data::IDailyManager>();
        const std::int64_t first = manager.CurrentDay() - std::int64_t{years} * 365;
        Get<data::IDatabase>().Get<statistics::StatisticsStorage>().FirstSession.SetValue(
            engine::ToDateTimeFromGlobalDay(first));
        Get<data::IDatabase>().Get<DailyStorage>().ShowHowToPlay.SetValue(false);
        for (std::int64_t day = first; day < manager.CurrentDay(); ++day) manager.SetDayCompleted(day, true);
        Rest();
        Get<ui::IDialogsManager>().Clear();
        Rest();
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
        dynamic_cast<DailyManager&>(veteran.Get<data::IDailyManager>()).OnRemoteStorageSynced();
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

// The medals move by 20 units a frame, from the first year to the last and back, and are drawn.
void ScrollTenYearsOfMedals(benchmark::State& state) {
    constexpr float Step = 20;
    Veteran veteran(10);
    veteran.Get<data::IDatabase>().Get<DailyStorage>().IsUnlocked.SetValue(true);
    auto& screens = veteran.Get<ui::IScreensManager>();
    screens.Open<trophies::TrophiesScreenView>();
    veteran.Rest();
    auto& screen = dynamic_cast<trophies::TrophiesScreenView&>(*screens.CurrentScreen());
    auto& scroll = *screen.GetNode().FindDown<engine::ScrollView>();
    engine::Node& content = *scroll.Content();
    const float end = content.Size().y - scroll.Viewport().Size().y;
    if (end <= 0) return state.SkipWithError("the screen shows no medals");
    engine::DrawList list;
    float way = Step;
    for (auto _ : state) {
        const float y = content.AnchoredPosition().y;
        if (y < Step || y > end - Step) way = y < Step ? Step : -Step;
        content.SetAnchoredPosition({0, y + way});
        veteran.Frame();
        list.Begin(veteran.application->GetScreen().Size(), engine::Color());
        engine::Ui::Current().GetDrawOrder().Draw(list);
    }
}
BENCHMARK(ScrollTenYearsOfMedals)->Name("a frame of ten years of medals: under 1 ms")->Iterations(2000);

}  // namespace
}  // namespace daily
