/*
 * Recognises a battle level and builds the settings the game runs it with. It starts from the
 * defaults, swaps the init, play, complete and lose states for the battle's own, and adds a state
 * for a lost connection. The timer is registered for both play and the lost connection, so the
 * clock goes on while the player is offline. Saving goes through a small adapter to the battle
 * levels provider.
 */
#include "features/battle/play/BattleGameContextSettingsProvider.h"

#include <memory>

#include "features/battle/IBattleStatistics.h"
#include "features/battle/bot/BotBehaviours.h"
#include "features/battle/level/BattleLevelsProvider.h"
#include "features/battle/play/BattleExitHandler.h"
#include "features/battle/play/BattleResultStates.h"
#include "features/battle/play/BattleRoutines.h"
#include "features/battle/play/BattleSides.h"
#include "features/battle/play/ConnectionLostLevelState.h"
#include "features/battle/play/PlayBattleLevelState.h"
#include "game/header/HeaderRoutines.h"
#include "game/saving/AutoSaveRoutine.h"

namespace battle {
namespace {

// Keeps an undecided battle apart from the classic level in progress.
class BattleGameSaver final : public game::IGameSaver {
public:
    explicit BattleGameSaver(IBattleLevelsProvider& levels) : _levels(levels) {}

    void Save(const std::shared_ptr<model::LevelInfo>& level) override { _levels.Save(level.get()); }
    // The level passed in is ignored: the provider is told to clear its active level, whichever
    // that is.
    void Clear(const std::shared_ptr<model::LevelInfo>&) override { _levels.ClearActiveLevel(); }

private:
    // Held by reference, so the provider must outlive the saver.
    IBattleLevelsProvider& _levels;
};

}  // namespace

std::optional<game::GameContextSettings> BattleGameContextSettingsProvider::TryGetFor(
    const model::LevelInfo& level) {
    using namespace game;
    // An empty result means that this provider has no settings for the level.
    if (!game::IsBattle(level)) return std::nullopt;
    // `PlayBattleLevelState` takes `BattleSides` and `BattleOpponentsUIService` in its
    // constructor, and the lose state takes `BattleSides`, so these services belong together with
    // those states.
    return GameContextSettings::Default()
        .WithState<IInitLevelState, InitBattleLevelState>()
        .WithState<IPlayLevelState, PlayBattleLevelState>()
        .WithState<ICompleteLevelState, WinBattleLevelState>()
        .WithState<ILoseLevelState, LoseBattleLevelState>()
        .WithState<ConnectionLostLevelState>()
        .WithRoutine<BattleNavigationRoutine>()
        .WithRoutine<InitHeaderRoutine, IInitLevelState>()
        .WithRoutine<AutoSaveRoutine, IPlayLevelState>()
        .WithRoutine<ConnectionMonitorRoutine, IPlayLevelState>()
        .WithRoutine<BattleTimerRoutine, IPlayLevelState>()
        .WithRoutine<BattleTimerRoutine, ConnectionLostLevelState>()
        .WithoutRoutine<LevelLivesRoutine>()
        .WithService<BattleOpponentsUIService>()
        .WithService<BattleExitHandler, IExitHandler>()
        .WithService<BotBehavioursFactory>()
        .WithService<BattleSides>()
        .WithSaver<BattleGameSaver>()
        .WithStatistics<IBattleStatistics>(BattleLevelsStatsKey())
        .WithFeatureFlag("Hints.Enabled", true)
        .WithFeatureFlag("Hints.Bonus", true)
        .WithFeatureFlag("Hints.Free", false)
        .WithFeatureFlag("Hints.Inventory", false)
        .WithFeatureFlag("Hints.Rewarded", false)
        .WithFeatureFlag("AllNotes.Enabled", false)
        .WithFeatureFlag("Booster.Offer", false)
        .WithFeatureFlag("AutoFinish.Enabled", false);
}

}  // namespace battle
