#pragma once

#include <utility>

#include "engine/async/Task.h"
#include "game/level/LevelStates.h"
#include "ui/activities/ActivityData.h"
#include "ui/activities/ActivityType.h"

namespace core {
class IEventMachineRunner;
}
namespace data {
class DifficultySettings;
template <class T>
class IConfigProvider;
}  // namespace data
namespace result {
class FinalScreen;
}
namespace statistics {
class IStatisticsManager;
}
namespace ui {
class IInputBlock;
class IScreensManager;
}  // namespace ui

namespace game {

class FinalDataSaveSource;
class FinalScreenData;
class IBoosterController;

// The level is solved. Each game mode counts the win in its own way; then the board celebrates, and the
// result screen opens.
class CompleteLevelStateBase : public ICompleteLevelState, public engine::Owner {
public:
    CompleteLevelStateBase(ui::IInputBlock& inputBlock, ui::IScreensManager& screensManager,
                           FinalDataSaveSource& finalDataSaveSource,
                           core::IEventMachineRunner& eventMachineRunner)
        : _inputBlock(inputBlock),
          _screensManager(screensManager),
          _finalDataSaveSource(finalDataSaveSource),
          _eventMachineRunner(eventMachineRunner) {}

    void Enter(Payload<model::LevelCell*> payload) override {
        Start(SuccessGame(payload.gameContext, payload.value));
    }
    void Exit() override {}

protected:
    using Result = std::pair<ui::ActivityType, std::shared_ptr<ui::ScreenData>>;

    virtual engine::Task<> SuccessGame(GameContext& context, model::LevelCell* cell);
    // Counts the win and says which screen shows what came of it.
    virtual Result SaveSuccessData(GameContext& context) = 0;
    // Plays what a mode shows between the board's effects and the result.
    virtual engine::Task<> PlayAnimations(GameContext& context);

    // Returns a result with the level, the best time and the streak, once the win is counted.
    static std::shared_ptr<FinalScreenData> DescribeWin(GameContext& context, std::int64_t previousBest);

    ui::IInputBlock& InputBlock() const { return _inputBlock; }

private:
    engine::Task<> PlayBoard(GameContext& context, model::LevelCell* cell);

    ui::IInputBlock& _inputBlock;
    ui::IScreensManager& _screensManager;
    FinalDataSaveSource& _finalDataSaveSource;
    core::IEventMachineRunner& _eventMachineRunner;
};

// Gives the points of the level's difficulty.
class CompleteLevelState : public CompleteLevelStateBase {
public:
    CompleteLevelState(ui::IInputBlock& inputBlock, ui::IScreensManager& screensManager,
                       FinalDataSaveSource& finalDataSaveSource,
                       core::IEventMachineRunner& eventMachineRunner,
                       statistics::IStatisticsManager& statisticsManager,
                       IBoosterController& boosterController,
                       data::IConfigProvider<data::DifficultySettings>& configProvider)
        : CompleteLevelStateBase(inputBlock, screensManager, finalDataSaveSource, eventMachineRunner),
          _statisticsManager(statisticsManager),
          _boosterController(boosterController),
          _configProvider(configProvider) {}

protected:
    Result SaveSuccessData(GameContext& context) override;
    // Pays the points for the level of the result, and records them in the result.
    void PayPoints(FinalScreenData& result);

private:
    statistics::IStatisticsManager& _statisticsManager;
    IBoosterController& _boosterController;
    data::IConfigProvider<data::DifficultySettings>& _configProvider;
};

}  // namespace game
