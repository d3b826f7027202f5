/*
 * Reports the opening and closing of the result screen under a name that is worked out from Level
 * at each call.
 */
#include "meta/result/FinalScreenAnalytics.h"

#include "game/level/DailyLevelComponent.h"
#include "ui/activities/ActivityEvents.h"

namespace result {

void FinalScreenAnalytics::Open() {
    const auto& screens = _events->GetEvent<ui::ScreenEvent>();
    // FinalScreen clears AfterExit on a return, so a later opening is reported as a normal one.
    AfterExit ? screens.Send(ScreenName(), "open_after_game_exit") : screens.Open(ScreenName());
}

void FinalScreenAnalytics::Close() {
    _events->GetEvent<ui::ScreenEvent>().Close(ScreenName());
}

const char* FinalScreenAnalytics::ScreenName() const {
    return Level && game::IsDaily(*Level) ? "dailyfinal" : "final";
}

}  // namespace result
