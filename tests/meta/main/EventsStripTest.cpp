/*
 * Drives the strip of event buttons on the main screen through a robot that taps, drags and
 * scrolls in a running game. Functions handed to Ask run inside the game: one replaces the strip's
 * source of events and adds four tiles, another hands back the names pressed so far. The tests
 * compare those names with the taps they sent. The game has to be on the main screen before the
 * tiles are added.
 */
#include <gtest/gtest.h>

#include "app/Game.h"
#include "core/eventmachine/TimedEvent.h"
#include "engine/container/Container.h"
#include "engine/scene/Classes.h"
#include "engine/scene/Library.h"
#include "engine/ui/Label.h"
#include "features/events/MainScreenButton.h"
#include "features/events/MainScreenEventsScroll.h"
#include "robot/LevelPlayer.h"
#include "tools/gallery/ListedEvents.h"
#include "ui/kit/buttons/BaseButton.h"

namespace meta {
namespace {

using namespace engine;

// This text lives in the game's process, where the robot asks for it.
std::string presses;

// A button that keeps its own event.
struct TestEvent final : events::MainScreenButton {
    // Compares addresses, so an event with the same name and dates does not match.
    bool IsSuitableEvent(const core::ITimedEvent& event) const override { return &event == own.get(); }

    // Keeps the event alive, since the list of events holds only a bare pointer to it.
    std::shared_ptr<core::TimedEvent> own;
};

// Being a component, the list belongs to the strip's node and outlives the function that fills it.
struct TestEvents final : Component, ui::ListedEvents {};

// Works only inside the game's process, and throws instead of returning null when no root holds a
// strip.
Node& Strip() {
    for (Node* root : World::Current().Roots()) {
        if (auto* strip = root->FindDown<events::MainScreenEventsScroll>()) return strip->GetNode();
    }
    throw std::runtime_error("there is no strip");
}

// Two events, the later one first, among two buttons that belong to none.
std::string BeginEvents(app::Game& game) {
    const auto addTile = [&](const std::string& name) -> Node& {
        const Template view = game.Services().Resolve<Library>().GetTemplate("meta/main/EventTile");
        Node& tile = view.Create(game.Services(), Strip().FindNode("events_row"));
        tile.SetName(name);
        tile.FindNode("title")->Find<Label>()->SetText(name);
        // The name is captured by value because the handler outlives this call.
        tile.Find<ui::BaseButton>()->OnClickEvent.Subscribe(&tile, [name] { presses += name + " "; });
        return tile;
    };
    Strip().SetActive(true);  // the strip is hidden in a game without events
    auto& machine = Strip().Add<TestEvents>();
    auto& strip = *Strip().Find<events::MainScreenEventsScroll>();
    // The strip was already set up with the game's own events, so it is switched off, injected
    // again with the test's list and initialised anew.
    strip.Disable();
    Container services;
    services.BindInstance<core::IReadOnlyEventsContainer>(machine);
    Inject(strip, services);
    strip.Initialize();

    addTile("third").Add<events::DailyMainScreenButton>();
    for (const auto& [name, day] : {std::pair("later", 2), {"earlier", 1}}) {
        auto& event = addTile(name).Add<TestEvent>();
        event.own = std::make_shared<core::TimedEvent>(name, DateTime().AddDays(day), DateTime());
        machine.Listed.push_back(event.own.get());
    }
    addTile("fourth").Add<events::DailyMainScreenButton>();
    // Raised only once the list is complete and each tile has its event. The strip then puts the
    // two events first, the earlier one leading, and the other tiles after them in the order they
    // were added.
    machine.EventsChanged.Raise();
    return {};
}

std::string TakePresses(app::Game&) {
    // Emptying the text makes each answer cover only the presses since the last one.
    return std::exchange(presses, {});
}

void ShowEvents(robot::Robot& robot) {
    robot::LevelPlayer(robot).BeginFirstLevel();
    robot.Do("restart; until main_screen; wait 1");
    robot.Ask(BeginEvents);
    robot.Wait(0.2);
}

TEST(EventsStrip, AButtonThatIsCutOffComesIntoViewInsteadOfBeingPressed) {
    robot::Robot robot;
    ShowEvents(robot);
    EXPECT_EQ(robot.Text("events_row"), "earlier  later  third  fourth ");
    // The whole tree is kept so that a later comparison shows the row back in exactly this place.
    const std::string atLeftEnd = robot.Do("tree events_row");

    // The fourth button is cut off at first, so its tap only scrolls. The next tap on it counts,
    // but by then the first button is cut off and its tap scrolls the row back.
    robot.Do("tap later; tap fourth; wait 0.5");
    EXPECT_EQ(robot.Ask(TakePresses), "later ");
    robot.Do("tap fourth; tap earlier; wait 0.5");
    EXPECT_EQ(robot.Ask(TakePresses), "fourth ") << "now the first one was cut off";
    EXPECT_EQ(robot.Do("tree events_row"), atLeftEnd);
    robot.Do("scroll 320,690 -3; tap fourth");
    EXPECT_EQ(robot.Ask(TakePresses), "fourth ") << "the wheel brought it into view";

    robot.Do("drag 340,690 300,690 0.1; wait 0.5");
    EXPECT_EQ(robot.Ask(TakePresses), "") << "who drags does not press";

    // The screen goes while the finger still drags.
    robot.Do("press later; move third 0.1");
    // The release arrives while the strip is hidden. A drag left unfinished must not swallow the
    // tap that follows.
    robot.Ask([](app::Game&) { Strip().SetActive(false); });
    robot.Do("release");
    robot.Ask([](app::Game&) { Strip().SetActive(true); });
    robot.Do("wait 1; tap later");
    EXPECT_EQ(robot.Ask(TakePresses), "later ");
}

TEST(EventsStrip, AWideWindowHasRoomForAll) {
    robot::Robot robot({.width = 1280, .height = 800});
    ShowEvents(robot);
    // Neither end is cut off at this width, so both taps press at once, without a scroll between
    // them.
    robot.Do("tap earlier; tap fourth");
    EXPECT_EQ(robot.Ask(TakePresses), "earlier fourth ");
}

}  // namespace
}  // namespace meta
