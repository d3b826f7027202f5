#pragma once

#include <algorithm>

#include "features/events/EventsStorage.h"
#include "robot/Questions.h"
#include "robot/Robot.h"

// These helpers are for robots that only want to get past the screens of timed events and outside services.
namespace robot {

// Keeps all races, competitions and postcards from beginning, however many levels are won. It does so with a
// first event that never ends.
inline void KeepEventsAway(app::Game& game) {
    auto& events = Stored<events::EventsStorage>(game);
    events.TutorialEventStarted.SetValue(true);
    events.TutorialEventEndTime.SetValue(engine::DateTime(9000, 1, 1));
}

// Returns whether one of the buttons was there to tap.
inline bool TapFirstShown(Robot& robot, const std::vector<std::string>& buttons) {
    const auto shown =
        std::ranges::find_if(buttons, [&](const std::string& name) { return robot.Shows(name); });
    if (shown != buttons.end()) robot.Tap(*shown);
    return shown != buttons.end();
}

// Returns whether a panel of an outside service was waiting for an answer.
inline bool AnswerService(Robot& robot) {
    return robot.Shows("service_panel") &&
           TapFirstShown(robot, {"service_panel/Cancel", "service_panel/Not now", "service_panel/OK",
                                 "service_panel/Consent"});
}

// Taps a button that promises a video, and returns whether one comes. After a time without a network, or
// while the ads are slow, none is loaded yet.
inline bool TapForVideo(Robot& robot, const std::string& button) {
    robot.Tap(button);
    for (int look = 0; look < 16; ++look) {
        robot.Do("step 1 0.25");
        if (robot.Shows("sample_film")) return true;
    }
    return false;
}

// The dialogs with the result of an event close only by their button. Returns whether there was one to tap.
inline bool ConfirmEventResult(Robot& robot) {
    return TapFirstShown(
        robot, {"stage_completed/take", "stage_failed/go_on", "race_completed/take", "postcards_win/ok",
                "postcards_lose/ok", "battle_end_dialog/claim", "battle_lose_dialog/claim",
                "competition_reward/take", "competition_failed/all_right"});
}

// While an event runs, the result of a level leads to its screen instead of home. Returns true if it is
// shown.
inline bool ShowsEventScreen(Robot& robot) {
    return robot.Shows("race_screen") || robot.Shows("postcards_screen") || robot.Shows("paper_race") ||
           robot.Shows("space_race");
}

// Waits for the result of a win. The game may already have moved on from the result to the postcard.
inline void AwaitResult(Robot& robot, int seconds = 10) {
    if (!ShowsEventScreen(robot)) robot.Do("until final_screen " + std::to_string(seconds));
}

}  // namespace robot
