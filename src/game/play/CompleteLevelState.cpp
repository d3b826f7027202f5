/*
 * Carries a solved level from the final move to the result screen. The base class fixes the order:
 * block input, drop the running save, let the mode count the win through SaveSuccessData, store
 * the result, and only then play animations and open the screen. The standard mode adds points,
 * boosted if a booster runs, to the same result data.
 */
#include "game/play/CompleteLevelState.h"

#include "core/eventmachine/IEventMachineRunner.h"
#include "data/settings/DifficultySettings.h"
#include "data/statistics/IGeneralStatistics.h"
#include "data/statistics/IStatisticsManager.h"
#include "game/booster/Booster.h"
#include "game/booster/IBoosterController.h"
#include "game/level/GameContext.h"
#include "game/level/GameState.h"
#include "game/level/IGameStatistics.h"
#include "game/level/IGridController.h"
#include "game/result/FinalDataSaveSource.h"
#include "game/result/FinalScreenData.h"
#include "game/tools/autofinish/IAutoFinishService.h"
#include "ui/activities/IInputBlock.h"

namespace game {

using namespace engine;

Task<> CompleteLevelStateBase::SuccessGame(GameContext& context, model::LevelCell* cell) {
    // Lives in the coroutine frame, so input stays blocked through all the awaited animations
    // until the result screen has been requested.
    const ui::InputBlockScope blocked(_inputBlock);
    context.GameState.Activity = false;
    context.ClearSave();
    context.SetResult(true);
    auto [screenType, screenData] = SaveSuccessData(context);
    context.Completed(true);
    // From here on the win is safe, whatever happens to the game.
    _finalDataSaveSource.Save(screenData);
    _eventMachineRunner.AggregateEvents();
    // The context is held by reference across these awaits, so it must outlive the celebration.
    co_await PlayBoard(context, cell);
    co_await PlayAnimations(context);
    _finalDataSaveSource.Show(screenType, std::move(screenData), _screensManager);
}

Task<> CompleteLevelStateBase::PlayBoard(GameContext& context, model::LevelCell* cell) {
    auto* board = context.GetService<IGridController>();
    if (!board) co_return;
    const auto* autoFinish = context.GetService<IAutoFinishService>();
    // The automatic finish has marked the last digits already.
    if (cell && !(autoFinish && autoFinish->Used())) co_await board->CollectAnimation(*cell);
    co_await board->WinAnimation(cell);
}

Task<> CompleteLevelStateBase::PlayAnimations(GameContext&) {
    co_return;
}

std::shared_ptr<FinalScreenData> CompleteLevelStateBase::DescribeWin(GameContext& context,
                                                                     std::int64_t previousBest) {
    const std::int64_t best = context.Statistics.BestTime();
    auto data = std::make_shared<FinalScreenData>();
    data->Level = context.GameState.SharedLevelInfo();
    // A first win has no earlier time to beat, so a previous best of 0 is no record. Going from
    // 300 to 280 is one, while equalling 300 is not.
    SetRecordTime(*data, best, previousBest > 0 && best < previousBest);
    SetWinStreak(*data, context.Statistics.CurrentStreak());
    return data;
}

CompleteLevelState::Result CompleteLevelState::SaveSuccessData(GameContext& context) {
    // Read before Win counts this game, since afterwards the best time may already be the new one.
    const std::int64_t previousBest = context.Statistics.BestTime();
    context.Statistics.Win(context.LevelInfo());
    const std::shared_ptr<FinalScreenData> data = DescribeWin(context, previousBest);
    PayPoints(*data);
    EnableLevelStatistics(*data);
    return {ui::ActivityType::Of<result::FinalScreen>(), data};
}

void CompleteLevelState::PayPoints(FinalScreenData& result) {
    auto& general = *_statisticsManager.Get<statistics::IGeneralStatistics>();
    // Taken before the income is added, so that the result holds the totals from both sides of the
    // payment.
    const std::int64_t startPoints = general.Points();
    int income = _configProvider.Get().GetPointsPerDifficulty(result.Level->complexityType);
    const std::shared_ptr<const Booster> booster = _boosterController.Booster();
    if (booster) income = booster->Boost(income);
    general.AddPoints(income);
    AddPointsReward(result, startPoints, general.Points(), booster);
}

}  // namespace game
