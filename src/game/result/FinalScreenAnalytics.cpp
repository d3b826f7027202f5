/*
 * Reports the opening and closing of the result screen, as "dailyfinal" for a daily level and as
 * "final" for other levels or none; after an exit, Send takes the place of Open.
 */
#include "game/result/FinalScreenAnalytics.h"

#include "meta/daily/DailyLevelComponent.h"
#include "ui/activities/ActivityEvents.h"

namespace game {

void FinalScreenAnalytics::Open() {
    const auto& screens = _events->GetEvent<ui::ScreenEvent>();
    AfterExit ? screens.Send(ScreenName(), "open_after_game_exit") : screens.Open(ScreenName());
}

void FinalScreenAnalytics::Close() {
    _events->GetEvent<ui::ScreenEvent>().Close(ScreenName());
}

const char* FinalScreenAnalytics::ScreenName() const {
    return Level && daily::IsDaily(*Level) ? "dailyfinal" : "final";
}

}  // namespace game
