/*
 * Declares the two states that a set's level uses to start and to complete. Each lets its base
 * class do the common work and adds what concerns the set: the first reports a start, the second
 * pays points and reports a finish. For the finish, the second state listens to the game context
 * from Enter to Exit.
 */
#pragma once

#include "game/level/GameServices.h"
#include "game/play/CompleteLevelState.h"
#include "game/play/InitLevelState.h"

namespace analytics {
class AnalyticEvents;
}

namespace levelsets {

class ILevelSetsManager;

// Also reports the very first level that the player starts in a set.
class InitLevelSetLevelState final : public game::InitLevelState {
public:
    InitLevelSetLevelState(game::ILevelEvent& levelEvent, game::IBoosterController& boosterController,
                           ILevelSetsManager& sets, analytics::AnalyticEvents& analytics)
        : InitLevelState(levelEvent, boosterController), _sets(sets), _analytics(analytics) {}

    // Reports after the base has entered, and only if the set then counts exactly one attempt.
    void Enter(game::GameContext& context) override;

private:
    ILevelSetsManager& _sets;
    analytics::AnalyticEvents& _analytics;
};

// Gives the points of the set, and reports the win that completes it.
class CompleteLevelSetLevelState final : public game::CompleteLevelStateBase,
                                         public game::IGameCompletedListener {
public:
    CompleteLevelSetLevelState(ui::IInputBlock& inputBlock, ui::IScreensManager& screens,
                               game::FinalDataSaveSource& finalData, core::IEventMachineRunner& events,
                               ILevelSetsManager& sets, statistics::IStatisticsManager& statistics,
                               game::IBoosterController& boosterController,
                               analytics::AnalyticEvents& analytics)
        : CompleteLevelStateBase(inputBlock, screens, finalData, events),
          _sets(sets),
          _statistics(statistics),
          _boosterController(boosterController),
          _analytics(analytics) {}

    void Enter(game::Payload<model::LevelCell*> payload) override;
    void Exit() override;
    void OnGameCompleted(game::GameState& gameState, bool win) override;

private:
    // Changes stored points and statistics, so it must run once for each win; a second run would
    // pay again.
    Result SaveSuccessData(game::GameContext& context) override;

    ILevelSetsManager& _sets;
    statistics::IStatisticsManager& _statistics;
    game::IBoosterController& _boosterController;
    analytics::AnalyticEvents& _analytics;
    // Not owned. It is set from Enter to Exit, and OnGameCompleted uses it without a check.
    game::GameContext* _context = nullptr;
    bool _setCompleted = false;  // by this win
};

}  // namespace levelsets
