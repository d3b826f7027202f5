/*
 * Sets up the replay of a level from the history. TryGetFor recognises such a level by its mark
 * and gives it a win state, statistics, a saver and an exit of its own, while the serializer
 * carries the mark in the level's JSON. The saver writes nothing, and neither a start nor a loss
 * is counted; a win is counted and takes the level out of the history. Leaving leads to the
 * history screen, after a question if a level is being played.
 */
#include "meta/history/LevelsHistoryGameMode.h"

#include "data/levels/ILevelsHistoryService.h"
#include "data/statistics/ICoreLevelStatistics.h"
#include "engine/base/Guarded.h"
#include "engine/data/json/JsonExtensions.h"
#include "game/header/HeaderRoutines.h"
#include "game/level/GameContext.h"
#include "game/level/LevelStates.h"
#include "game/level/LevelsHistoryComponent.h"
#include "game/modes/ILeaveLevelConfirmation.h"
#include "game/play/CompleteLevelState.h"
#include "game/play/LevelTimerRoutine.h"
#include "game/saving/AutoSaveRoutine.h"
#include "meta/history/LevelsHistoryEvents.h"
#include "meta/history/LevelsHistoryScreenData.h"
#include "ui/activities/IScreensManager.h"

namespace game {
class GameScreenView;
}

namespace meta {

using game::GameContext;
using model::LevelInfo;

// Saves nothing, so the classic level in progress stays as it is.
class DummyGameSaver final : public game::IGameSaver {
public:
    void Save(const std::shared_ptr<LevelInfo>&) override {}
    void Clear(const std::shared_ptr<LevelInfo>&) override {}
};

// Only a win counts, as a classic one of the level's difficulty.
class LevelsHistoryGameStatistics final : public game::GameStatistics<statistics::CoreLevelsStatsKey> {
public:
    LevelsHistoryGameStatistics(statistics::IStatisticsManager& statistics, const LevelInfo& level)
        : GameStatistics(statistics.Get<statistics::ICoreLevelStatistics>(), level.complexityType) {}

    // A replay adds no start, so trying a level again doesn't raise the number of started ones.
    void Start(const LevelInfo&) override {}
    void Lose(const LevelInfo&) override {}
};

// Warns that the attempt will be lost, and leads back to the history.
class LevelsHistoryExitHandler final : public game::IExitHandler, public engine::Owner {
public:
    LevelsHistoryExitHandler(ui::IScreensManager& screens, game::ILeaveLevelConfirmation& leaveConfirmation)
        : _screens(screens), _leaveConfirmation(leaveConfirmation) {}

    // Enable and Disable are the only places that change the flag, and so decide whether Back asks
    // first.
    void Enable(GameContext&) override { _isInLevel = true; }
    void Disable(GameContext&) override { _isInLevel = false; }

    bool Back() override {
        if (_isInLevel) {
            // Guarded ties the callback to this owner, since the answer can come later than the
            // call.
            _leaveConfirmation.Confirm(engine::Guarded(this, [this] { Exit(); }),
                                       game::ProgressState::LoseProgress);
        } else {
            Exit();
        }
        return true;
    }

    // Leaves without a question; Back is the one that asks. The page is the game screen, so the
    // history can tell a return from a level from its other entrances.
    void Exit() override {
        const auto data = std::make_shared<LevelsHistoryScreenData>();
        data->Page = ui::ActivityType::Of<game::GameScreenView>();
        _screens.Open<LevelsHistoryScreenView>(data, ui::ScreenOpenOptions::PopTo);
    }

private:
    ui::IScreensManager& _screens;
    game::ILeaveLevelConfirmation& _leaveConfirmation;
    bool _isInLevel = false;
};

// A classic win that also takes the level out of the history.
class CompleteLevelsHistoryLevelState final : public game::CompleteLevelState {
public:
    CompleteLevelsHistoryLevelState(ui::IInputBlock& inputBlock, ui::IScreensManager& screens,
                                    game::FinalDataSaveSource& finalData, core::IEventMachineRunner& events,
                                    statistics::IStatisticsManager& statistics,
                                    game::IBoosterController& boosters,
                                    data::IConfigProvider<data::DifficultySettings>& difficulties,
                                    data::ILevelsHistoryService& history,
                                    analytics::AnalyticEvents& analytics)
        : CompleteLevelState(inputBlock, screens, finalData, events, statistics, boosters, difficulties),
          _history(history),
          _analytics(analytics) {}

private:
    // The record is compared before and after the save, so only the win that completes it sends
    // the event. With 20 started and 19 finished levels, IsPerfect is false at first and true once
    // the win is counted. With 20 of 20 beforehand it is true both times, and nothing is sent. The
    // first reading must therefore stay above both calls.
    Result SaveSuccessData(GameContext& context) override {
        const bool wasPerfect = IsPerfect();
        _history.CompleteHistoryLevel(context.LevelInfo());
        Result result = CompleteLevelState::SaveSuccessData(context);
        if (!wasPerfect && IsPerfect()) {
            _analytics.GetEvent<LevelsHistoryAchievementEvent>().AchievementUnlocked();
        }
        return result;
    }

    // 0 started and 0 finished levels count as perfect too.
    bool IsPerfect() const { return _history.StartedLevels() == _history.FinishedLevels(); }

    data::ILevelsHistoryService& _history;
    analytics::AnalyticEvents& _analytics;
};

std::optional<game::GameContextSettings> LevelsHistoryGameContextSettingsProvider::TryGetFor(
    const LevelInfo& level) {
    if (!game::IsLevelHistory(level)) return std::nullopt;
    return game::GameContextSettings::Default()
        .WithState<game::ICompleteLevelState, CompleteLevelsHistoryLevelState>()
        .WithRoutine<game::AutoSaveRoutine, game::IPlayLevelState>()
        .WithRoutine<game::LevelTimerRoutine, game::IPlayLevelState>()
        .WithRoutine<game::LevelPauseRoutine, game::IPlayLevelState>()
        .WithRoutine<game::InitHeaderRoutine, game::IInitLevelState>()
        .WithStatistics<LevelsHistoryGameStatistics>()
        .WithService<LevelsHistoryExitHandler, game::IExitHandler>()
        .WithSaver<DummyGameSaver>();
}

void LevelsHistoryLevelSerializer::WriteJson(engine::JsonWriter& writer, const LevelInfo& level) {
    // A level without the mark gets no property at all.
    if (const auto* mark = game::IsLevelHistory(level))
        engine::WriteProperty(writer, "levels_history", mark->Day);
}

void LevelsHistoryLevelSerializer::ReadJson(const engine::Json& root, LevelInfo& level, int) {
    // 0 is taken as no mark. -1, the NoDay of an entry without a date, is not 0 and so restores
    // the mark.
    if (const auto day = root.Get<std::int64_t>("levels_history"); day != 0)
        game::MarkAsHistoryLevel(level, day);
}

}  // namespace meta
