/*
 * Looks up services of the running game and turns their state into plain text, or changes that
 * state. Text is all that travels back to the robot, so the functions return strings rather than
 * objects. They keep nothing between calls.
 */
#include "robot/Questions.h"

#include <cxxabi.h>

#include "app/Game.h"
#include "data/levels/ILevelInfosManager.h"
#include "engine/render/Screen.h"
#include "engine/ui/Ui.h"
#include "game/screen/GameScreenData.h"
#include "game/screen/GameScreenView.h"
#include "model/Levels.h"
#include "model/saving/LevelSerializer.h"
#include "sdk/simulation/Simulation.h"
#include "ui/activities/IActivity.h"
#include "ui/activities/IDialogsManager.h"
#include "ui/activities/IScreensManager.h"

namespace robot {

namespace {

std::string ClassOf(const ui::IActivity* activity) {
    if (!activity) return "";
    int status = 0;
    // `__cxa_demangle` allocates its result with malloc, hence `std::free` as the deleter.
    const std::unique_ptr<char, void (*)(void*)> name(
        abi::__cxa_demangle(typeid(*activity).name(), nullptr, nullptr, &status), std::free);
    const std::string full = name.get();
    // Cuts off the namespaces: "ui::PauseDialog" becomes "PauseDialog". For a name without a colon
    // `rfind` returns `npos`, and `npos + 1` is 0, so the whole name stays.
    return full.substr(full.rfind(':') + 1);
}

}  // namespace

std::string CurrentDialog(app::Game& game) {
    return ClassOf(game.Services().Resolve<ui::IDialogsManager>().Current());
}

std::string CurrentScreen(app::Game& game) {
    return ClassOf(game.Services().Resolve<ui::IScreensManager>().CurrentScreen());
}

std::string ClassicLevelText(app::Game& game) {
    const auto level = game.Services().Resolve<data::ILevelInfosManager>().CurrentLevelInfo();
    return game.Services().Resolve<model::ILevelSerializer>().Serialize(level.get());
}

std::string LastOpenedAddress(app::Game& game) {
    const auto calls = game.Services().Resolve<sdk::Simulation>().CallsOf("system.openAddress");
    return calls.empty() ? "" : calls.back().ToText();
}

void ResizeWindowTo(int width, int height) {
    engine::Ui::Current().GetScreen().Resize({static_cast<float>(width), static_cast<float>(height)});
}

void OpenLevelNamed(app::Game& game, const char* name) {
    auto& screens = game.Services().Resolve<ui::IScreensManager>();
    // When a game screen is open already, the level starts on it; otherwise a new screen gets the
    // level through its data.
    if (auto* screen = dynamic_cast<game::GameScreenView*>(screens.CurrentScreen())) {
        return screen->StartLevel(model::MakeLevel(name));
    }
    auto data = std::make_shared<game::GameScreenData>();
    data->Level = model::MakeLevel(name);
    data->Price = model::LevelPrice::Free;
    screens.Open<game::GameScreenView>(data);
}

}  // namespace robot
