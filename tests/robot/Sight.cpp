/*
 * Tells the robot what the game shows at the moment. Sight::Of hands DescribeSight to the robot as
 * a question, gets a JSON text back and fills a Sight from it. The keys are therefore written in
 * one half of the code and read in the other, and both must change together. The board is the one
 * part that may be missing.
 */
#include "robot/Sight.h"

#include <fmt/format.h>

#include "engine/data/json/Json.h"
#include "engine/scene/World.h"
#include "game/level/BattleLevelComponent.h"
#include "game/level/DailyLevelComponent.h"
#include "game/level/GameContext.h"
#include "game/level/LevelSetLevelComponent.h"
#include "game/level/LevelsHistoryComponent.h"
#include "game/screen/GameScreenView.h"
#include "robot/Questions.h"
#include "robot/Robot.h"
#include "sdk/ads/SampleFilm.h"
#include "sdk/simulation/Simulation.h"
#include "ui/activities/IDialogsManager.h"
#include "ui/activities/IInputBlock.h"
#include "ui/activities/IScreensManager.h"

namespace robot {

using engine::Json;

namespace {

// The first test that holds decides the mode, and a level that passes none of them is "classic".
std::string ModeOf(const model::LevelInfo& level) {
    if (game::IsDaily(level)) return "daily";
    if (game::IsBattle(level)) return "battle";
    if (game::IsLevelHistory(level)) return "history";
    return game::IsFromLevelSet(level) ? game::LevelSetOf(level) : "classic";
}

Json DescribeBoard(app::Game& game) {
    auto* screen =
        dynamic_cast<game::GameScreenView*>(game.Services().Resolve<ui::IScreensManager>().CurrentScreen());
    // On any other screen the cast gives null. The empty value returned then is no JSON object, so
    // Sight::Of leaves `board` unset.
    game::GameContext* context = screen ? screen->Context() : nullptr;
    if (!context) return {};
    model::LevelInfo& level = context->LevelInfo();
    const std::string mode = ModeOf(level);
    const std::string difficulty =
        engine::EnumExtensions<model::ComplexityType>::ToString(level.complexityType);
    // A daily level is numbered by its day, the others by their index. The number ends the id:
    // level 7 of a set "x" becomes "x 7", while outside of sets the difficulty stands between mode
    // and number.
    const std::int64_t number = game::IsDaily(level) ? game::GetDay(level) : level.index;
    return Json::Object{
        {"mode", mode},
        {"difficulty", difficulty},
        {"id", game::IsFromLevelSet(level) ? fmt::format("{} {}", mode, number)
                                           : fmt::format("{} {} {}", mode, difficulty, number)},
        {"hasOpenCell", level.ActiveGridData().FindWrongCell() != nullptr},
        {"isWon", context->IsCompleted() ? Json(*context->GetResult()) : Json()}};
}

std::string DescribeSight(app::Game& game) {
    // A film in the world counts as busy even while the input block is off.
    const bool isBusy = engine::World::Current().Find<sdk::SampleFilm>() ||
                        game.Services().Resolve<ui::IInputBlock>().IsEnable();
    return Json(Json::Object{{"now", engine::DateTime::Now().Ticks()},
                             {"screen", CurrentScreen(game)},
                             {"dialog", CurrentDialog(game)},
                             {"dialogs", game.Services().Resolve<ui::IDialogsManager>().OpenedCount()},
                             {"isBusy", isBusy},
                             {"isOffline", game.Services().Resolve<sdk::Simulation>().IsOffline()},
                             {"board", DescribeBoard(game)}})
        .ToText();
}

}  // namespace

Sight Sight::Of(Robot& robot) {
    const Json seen = Json::Parse(robot.Ask(DescribeSight));
    // The time travels as a number of ticks and becomes a DateTime again here.
    Sight sight{.now = engine::DateTime(seen.Get<std::int64_t>("now")),
                .screen = seen.Get<std::string>("screen"),
                .dialog = seen.Get<std::string>("dialog"),
                .openDialogs = seen.Get<int>("dialogs"),
                .isBusy = seen.Get<bool>("isBusy"),
                .isOffline = seen.Get<bool>("isOffline")};
    if (const Json& board = seen["board"]; board.IsObject()) {
        sight.board = {.mode = board.Get<std::string>("mode"),
                       .difficulty = board.Get<std::string>("difficulty"),
                       .id = board.Get<std::string>("id"),
                       .hasOpenCellInGrid = board.Get<bool>("hasOpenCell")};
        // A null leaves `isWon` empty, which means that the puzzle is still in play.
        if (board["isWon"].IsBoolean()) sight.board->isWon = board.Get<bool>("isWon");
    }
    return sight;
}

}  // namespace robot
