#include <benchmark/benchmark.h>

#include "HiddenGame.h"
#include "data/levels/ILevelInfosManager.h"
#include "data/statistics/StatisticsStorage.h"
#include "engine/scene/Node.h"
#include "game/level/LevelsHistoryComponent.h"
#include "meta/history/LevelsHistoryStorage.h"
#include "meta/history/screen/LevelsHistoryScreenView.h"
#include "meta/history/screen/LevelsHistoryScrollAdapter.h"
#include "ui/activities/IDialogsManager.h"

namespace meta {
namespace {

constexpr auto Left = model::ComplexityType::Hard;

// A player who has left 2,000 levels, two each day.
struct Quitter : HiddenGame {
    Quitter() {
        RunToFirstScreen();
        LevelsHistoryList list;
        for (int i = 0; i < 2000; ++i) list.push_back({738'000 + i / 2, Left, i % 100, "6"});
        Get<LevelsHistoryDataStorage>().Save(std::move(list));
        Get<data::IDatabase>().Get<statistics::StatisticsStorage>().LevelStartedCount.Set(Left, 2000);
        Get<data::IDatabase>().Get<LevelsHistoryStorage>().IsTutorialShown.SetValue(true);
        Rest();
        Get<ui::IDialogsManager>().Clear();
        Rest();
    }
};

// The frame in which the history opens for the first time: 100 ms at most. With the argument 1, the very last
// row was just won.
void HistoryOpens(benchmark::State& state) {
    Quitter quitter;
    const auto data = std::make_shared<LevelsHistoryScreenData>();
    if (state.range(0) == 1) {
        data->CompletedLevel = quitter.Get<data::ILevelInfosManager>().GetLevel(Left, 0, "6");
        game::MarkAsHistoryLevel(*data->CompletedLevel, LevelsHistoryData::NoDay);
    }
    for (auto _ : state) {
        quitter.Get<ui::IScreensManager>().Open<LevelsHistoryScreenView>(data);
        quitter.Frame();
    }
}
BENCHMARK(HistoryOpens)->Arg(0)->Arg(1)->Unit(benchmark::kMillisecond)->Iterations(1);

// A frame of a fast scroll, in which a new row comes into sight: 4 ms at most.
void HistoryScrollsByARow(benchmark::State& state) {
    Quitter quitter;
    auto& screens = quitter.Get<ui::IScreensManager>();
    screens.Open<LevelsHistoryScreenView>();
    quitter.Rest();
    auto& screen = dynamic_cast<LevelsHistoryScreenView&>(*screens.CurrentScreen());
    auto& list = *screen.GetNode().FindDown<LevelsHistoryScrollAdapter>();
    int row = 0;
    for (auto _ : state) {
        list.ScrollTo(++row);
        quitter.Frame();
    }
}
BENCHMARK(HistoryScrollsByARow)->Unit(benchmark::kMillisecond)->Iterations(300);

}  // namespace
}  // namespace meta
