/*
 * Puts together the settings with which a daily puzzle is played. TryGetFor answers for daily
 * levels alone and names the routines, statistics, exit handler and saver. The day stored in the
 * level links the parts: the saver files the level under it, the header routine turns it into a
 * date, and the exit handler hands it to the calendar. The exit handler knows the level only
 * between Enable and Disable.
 */
#include "meta/daily/mode/DailyGameMode.h"

#include "core/time/TimeConfig.h"
#include "data/levels/IDailyManager.h"
#include "engine/base/DateTimeExtensions.h"
#include "game/header/GridHeaderView.h"
#include "game/header/HeaderRoutines.h"
#include "game/header/ITimeView.h"
#include "game/level/DailyLevelComponent.h"
#include "game/level/GameContext.h"
#include "game/level/IGameScreen.h"
#include "game/level/LevelStates.h"
#include "game/modes/DefaultExitHandler.h"
#include "game/play/LevelTimerRoutine.h"
#include "game/saving/AutoSaveRoutine.h"
#include "meta/daily/DailyScreenData.h"
#include "meta/daily/IDailyStatistics.h"
#include "ui/activities/IScreensManager.h"
#include "ui/kit/CommonGameConfig.h"
#include "ui/localization/LocalizedLabel.h"

namespace daily {

using game::GameContext;
using game::GetDay;
using model::LevelInfo;

// Each day stores its puzzle separately, so the classic level in progress stays as it is.
class DailyLevelSaver final : public game::IGameSaver {
public:
    explicit DailyLevelSaver(data::IDailyManager& manager) : _manager(manager) {}

    void Save(const std::shared_ptr<LevelInfo>& level) override {
        _manager.UpdateLevelForDay(level, GetDay(*level));
    }
    // The day's entry is overwritten with null, so the level passed in serves only to tell which
    // day to clear.
    void Clear(const std::shared_ptr<LevelInfo>& level) override {
        _manager.UpdateLevelForDay(nullptr, GetDay(*level));
    }

private:
    data::IDailyManager& _manager;
};

// The player leaves for the calendar, which opens at the month of the puzzle.
class DailyExitHandler final : public game::DefaultExitHandler {
public:
    DailyExitHandler(ui::IScreensManager& screens, game::ILeaveLevelConfirmation& leaveConfirmation)
        : DefaultExitHandler(screens, leaveConfirmation), _screens(screens) {}

    // The pointer is borrowed, and Disable has to drop it: Back and Exit take null to mean that no
    // level is running.
    void Enable(GameContext& context) override { _context = &context; }
    void Disable(GameContext&) override { _context = nullptr; }

    bool Back() override {
        if (_context) return DefaultExitHandler::Back();
        Exit();
        return true;
    }

    void Exit() override {
        std::shared_ptr<DailyScreenData> data;
        // Without a level, or with a negative day, `data` stays null and the calendar opens
        // without a chosen day. Day 0 is valid, hence the test for >= 0.
        if (const std::int64_t day = _context ? GetDay(_context->LevelInfo()) : -1; day >= 0) {
            data = std::make_shared<DailyScreenData>();
            data->GlobalDay = day;
        }
        _screens.Open<DailyScreenView>(data, ui::ScreenOpenOptions::PopTo);
    }

private:
    ui::IScreensManager& _screens;
    GameContext* _context = nullptr;
};

// Writes the date into the header, where other levels have their difficulty.
class InitDailyHeaderRoutine final : public game::ILevelRoutine {
public:
    InitDailyHeaderRoutine(const core::TimeConfig& timeConfig, const ui::CommonGameConfig& gameConfig)
        : _timeConfig(timeConfig), _gameConfig(gameConfig) {}

    void Enable(GameContext& context) override {
        auto* header = context.GameScreen.GetElement<game::GridHeaderView>();
        if (!header) return;
        const LevelInfo& level = context.LevelInfo();
        // Shows the time stored in the level, since a resumed puzzle need not start from zero. A
        // screen without a clock is accepted.
        if (auto* clock = context.GameScreen.GetElement<game::ITimeView>()) clock->UpdateTimer(level.time);
        // DailyLevelComponentConverter can give an old save the day -1. Such a level has no date,
        // so a general text is shown, and the conversion below never gets a negative day.
        if (GetDay(level) < 0) return header->Difficulty().SetKey(_gameConfig.DailySettings().KeyBody());
        const engine::DateTime date = engine::ToDateTimeFromGlobalDay(GetDay(level));
        header->Difficulty().SetKeyFormat(_timeConfig.GetMonth(date)->DayOfMonthKey(),
                                          {std::to_string(date.Day())});
    }

private:
    const core::TimeConfig& _timeConfig;
    const ui::CommonGameConfig& _gameConfig;
};

// An empty result means that these settings do not apply to the level. The second argument of
// WithRoutine ties a routine to a state: saving, timer and pause belong to play, the header to the
// init state.
std::optional<game::GameContextSettings> DailyGameContextSettingsProvider::TryGetFor(const LevelInfo& level) {
    if (!game::IsDaily(level)) return std::nullopt;
    return game::GameContextSettings::Default()
        .WithRoutine<game::AutoSaveRoutine, game::IPlayLevelState>()
        .WithRoutine<game::LevelTimerRoutine, game::IPlayLevelState>()
        .WithRoutine<game::LevelPauseRoutine, game::IPlayLevelState>()
        .WithRoutine<InitDailyHeaderRoutine, game::IInitLevelState>()
        .WithStatistics<IDailyStatistics>(DailyLevelsStatsKey())
        .WithService<DailyExitHandler, game::IExitHandler>()
        .WithSaver<DailyLevelSaver>();
}

}  // namespace daily
