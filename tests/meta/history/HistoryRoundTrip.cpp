/*
 * Registers the history as a part of the cloud round trip, with one function that fills it and one
 * that turns it into text for comparison.
 */
#include "meta/history/HistorySteps.h"
#include "social/cloud/RoundTrip.h"

namespace meta {
namespace {

constexpr auto LeftDaily = model::ComplexityType::Expert;

// One level was left on each day of five years.
void FillHistory(app::Game& game) {
    constexpr int Days = 5 * 365;
    // 1825 levels started and none won match the 1825 entries below, so the statistics call for no
    // additions or cuts.
    CountLevels<Days, 0, LeftDaily>(game);
    LevelsHistoryList list;
    for (int day = 0; day < Days; ++day) list.push_back({737'000 + day, LeftDaily, day % 100, "6"});
    game.Services().Resolve<LevelsHistoryDataStorage>().Save(std::move(list));
}

std::string DescribeHistory(app::Game& game) {
    LevelsHistoryList list = HistoryOf(game).Levels();
    std::erase_if(list, [](const LevelsHistoryData& entry) { return !entry.HasDate(); });
    return LevelsHistoryDataSerializer::Serialize(list);
}

const social::RoundTripPart HistoryPart("history", FillHistory, DescribeHistory);

}  // namespace
}  // namespace meta
