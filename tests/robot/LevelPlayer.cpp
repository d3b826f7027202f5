#include "robot/LevelPlayer.h"

#include <fmt/format.h>

#include "app/Game.h"
#include "engine/app/Application.h"
#include "engine/data/json/Json.h"
#include "engine/scene/World.h"
#include "game/board/CellAdapter.h"
#include "game/board/CellView.h"
#include "game/board/GridsBuilder.h"
#include "game/level/GameContext.h"
#include "game/level/GameState.h"
#include "game/panel/InputItemView.h"
#include "game/panel/InputPanelView.h"
#include "game/panel/pages/InputPageButton.h"
#include "game/panel/pages/InputPageView.h"
#include "game/screen/GameScreenView.h"
#include "model/BitOperations.h"
#include "model/saving/LevelSerializer.h"
#include "robot/EventScreens.h"
#include "robot/Questions.h"
#include "robot/Stage.h"
#include "sdk/ads/SampleFilm.h"
#include "ui/activities/IInputBlock.h"

namespace robot {

using namespace engine;
using game::GameContext;

namespace {

constexpr const char* AwaitPage = "step 4 0.25\n";

GameContext* Context() {
    auto* screen = World::Current().Find<game::GameScreenView>();
    return screen ? screen->Context() : nullptr;
}

std::string Tap(app::Game& game, const Node& node) {
    const Stage stage(game.Services().Resolve<Application>());
    const Vector2 place = stage.PlaceOf(node).Center();
    return fmt::format("tap {},{}\n", place.x, place.y);
}

// Returns the taps that bring a digit into the first open cell, or only to the page of its key.
template <class Choose>
std::string Enter(app::Game& game, const Choose& choose) {
    GameContext* context = Context();
    model::LevelCell* cell = context ? context->LevelInfo().ActiveGridData().FindWrongCell() : nullptr;
    if (!cell || context->IsCompleted()) return {};
    const int value = model::BitOperations::ToValue(choose(*cell));
    if (value == 0) return {};
    const auto& panel = *context->GameScreen.GetElement<game::InputPanelView>();
    const Node& key = panel.Inputs().at(static_cast<std::size_t>(value) - 1)->GetNode();
    const Node& page = key.FindUp<game::InputPageView>()->GetNode();
    if (!page.IsActiveInHierarchy()) {
        const auto buttons = panel.GetNode().FindAllDown<game::InputPageButton>();
        return Tap(game, buttons.at(static_cast<std::size_t>(page.SiblingIndex()))->GetNode()) + AwaitPage;
    }
    std::string taps;
    if (context->LevelInfo().Selected() != cell) {
        taps +=
            Tap(game, context->GameScreen.GetElement<game::GridsBuilder>()->GetCell(*cell)->View.GetNode());
    }
    return taps + Tap(game, key);
}

std::string RightEntry(app::Game& game) {
    return Enter(game, [](const model::LevelCell& cell) { return cell.SymbolInfo().solution; });
}

// Picks a wrong digit whose key is still there and which the cell does not hold already. Near the end of a
// level there may be none.
std::string WrongEntry(app::Game& game) {
    return Enter(game, [](const model::LevelCell& cell) {
        const model::PerGridData& grid = cell.GridData();
        for (int value = 1; value <= grid.Size(); ++value) {
            const int mask = model::BitOperations::ToBits(value);
            const bool isOpen = !grid.IsAllFoundSymbols(mask);
            if (isOpen && mask != cell.SymbolInfo().solution && mask != cell.SymbolInfo().currentSolution)
                return mask;
        }
        return 0;
    });
}

void FillAllButOne(app::Game&) {
    GameContext* context = Context();
    if (!context) return;
    model::LevelInfo& level = context->LevelInfo();
    for (model::PerGridData& grid : level.AllGrids()) {
        model::LevelCell* open = nullptr;
        for (model::LevelCell& cell : grid.Cells()) {
            if (!cell.SymbolInfo().IsWrongSolution()) continue;
            if (open) level.SetValue(*open, open->SymbolInfo().solution);
            open = &cell;
        }
    }
    context->GameState.RunUpdateStateEvent();
}

std::string IsBlocked(app::Game& game) {
    const bool isCovered = World::Current().Find<sdk::SampleFilm>() != nullptr;
    return isCovered || game.Services().Resolve<ui::IInputBlock>().IsEnable() ? "yes" : "no";
}

std::string SavedLevel(app::Game& game) {
    GameContext* context = Context();
    if (!context) return {};
    return game.Services().Resolve<model::ILevelSerializer>().Serialize(&context->LevelInfo());
}

}  // namespace

// A player does not tap while the game takes no touches, except in a form for which the game waits.
void LevelPlayer::WaitForInput() {
    for (int i = 0; _robot.Ask(IsBlocked) == "yes"; ++i) {
        if (i > 600) throw std::runtime_error("the game takes no touches any more: " + _robot.Do("texts"));
        if (!AnswerService(_robot)) _robot.Wait(0.1);
    }
}

bool LevelPlayer::Do(std::string (*question)(app::Game&)) {
    WaitForInput();
    std::string taps = _robot.Ask(question);
    if (taps.ends_with(AwaitPage)) {
        _robot.Do(taps);
        taps = _robot.Ask(question);
    }
    // A key acts in the frame after its tap.
    if (!taps.empty()) _robot.Do(taps + "step 1");
    return !taps.empty();
}

void LevelPlayer::BeginFirstLevel() {
    _robot.Do("tap how_to_play_dialog/ok; gone how_to_play_dialog");
}

void LevelPlayer::EnterRight() {
    Do(RightEntry);
}
bool LevelPlayer::EnterWrong() {
    return Do(WrongEntry);
}

void LevelPlayer::EnterNote() {
    Tap("tools/notes");
    EnterWrong();
    // With fast input, the tap on the cell may have finished the level, or finished one of its grids and so
    // opened the choice of the next grid.
    if (!IsOver() && _robot.Ask(CurrentDialog).empty()) Tap("tools/notes");
}

void LevelPlayer::Tap(const std::string& tool) {
    _robot.Do("press " + tool + "; step 1; release");
}

bool LevelPlayer::IsOver() {
    WaitForInput();
    return _robot.Ask(RightEntry).empty();
}

void LevelPlayer::Solve() {
    while (!IsOver()) EnterRight();
}
void LevelPlayer::Lose() {
    for (int i = 0; i < 10 && _robot.Ask(CurrentDialog).empty(); ++i) {
        EnterWrong();
        _robot.Wait(1);
    }
}
void LevelPlayer::SolveAllButOne() {
    _robot.Ask(FillAllButOne);
}

std::string LevelPlayer::State() {
    Json level = Json::Parse(_robot.Ask(SavedLevel));
    // These members change merely because the level is opened, so they are not compared.
    for (const char* member : {"time", "open_count"}) level[member] = 0;
    return level.ToText();
}

int LevelPlayer::Time() {
    return Json::Parse(_robot.Ask(SavedLevel)).Get<int>("time");
}

}  // namespace robot
