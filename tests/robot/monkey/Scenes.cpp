/*
 * Builds the table of places where a monkey can begin. An entry pairs a name with a function that
 * edits the SessionOptions before the game starts on them, and some entries add an opening script
 * that plays on from there. Some preparations touch only the options, such as the clock, the
 * window or the replies of services; others empty the folder or hand the options to Veteran
 * together with steps or settings. A few build on another preparation and then override part of
 * it, so they call that one first.
 */
#include "robot/monkey/Scenes.h"

#include "engine/data/Files.h"
#include "features/battle/BattleSteps.h"
#include "features/collections/achievements/AchievementSteps.h"
#include "features/collections/postcards/PostcardSteps.h"
#include "features/collections/recap/RecapSteps.h"
#include "features/events/races/RaceSteps.h"
#include "meta/daily/DailySteps.h"
#include "meta/history/HistorySteps.h"
#include "meta/levelsets/LevelSetSteps.h"
#include "robot/Veteran.h"

namespace robot {

using namespace engine;

namespace {

// Semicolons and line breaks both separate commands. It begins with the terms, so it needs a
// player who has not agreed to them yet, as BeNewcomer leaves him. The cell and the number keys
// are fixed, so a change to the lesson's board needs a change here.
constexpr const char* ThroughGuidedLesson = R"(tap terms/agree; tap skill_check/novice; until lesson_header
    wait 2; tap cell#14; wait 2; tap number_key#2; wait 5; tap number_key#1; wait 5; tap number_key#4; wait 5
    tap 320,150; until tools/undo; fill; right; until lesson_done)";
// Types the literal word DELETE, so it needs a language in which the dialog asks for that word. It
// stops at the tap on delete without waiting, so the monkey takes over right there.
constexpr const char* ToDeletion = R"(open SettingsScreenView; gone main_screen; scroll settings_screen -20
    wait 0.5; tap delete_account; tap delete_dialog/word; type DELETE; tap delete_dialog/delete)";

// Empties the folder by deleting and recreating it. In the opposite order the session would be
// left without a folder.
void BeNewcomer(SessionOptions& options) {
    DeleteFolder(options.folder);
    CreateFolder(options.folder);
}

// Has as little saved as a newcomer, but clears isNew, so the session is not announced as a new
// one.
void BeAtFirstLevel(SessionOptions& options) {
    BeNewcomer(options);
    options.isNew = false;
}

// Fills two separate channels: answers holds what an outside service replies, remote holds
// settings of the game. Both are assigned and not merged, so earlier contents are lost.
void BeAskedMuch(SessionOptions& options) {
    BeNewcomer(options);
    options.answers = R"({"consent.update": {"default": "Required"}})";
    options.remote = R"({"features_activation_settings": {"rate_us": 1},
                         "rate_us_settings": {"type": "custom", "repeat_levels": 2}})";
}

// The numbers are template arguments because the steps in the list receive nothing but the game.
void BeNearPrizes(SessionOptions& options) {
    Veteran::Change(options, {races::Earn<1500>, battle::SetWeek<29, 3>, daily::WinPastDays<45, 0, 20>});
}

// Sunday at 23:59 leaves one minute until Monday, so the week can turn while the monkey plays.
void BeAtTheEndOfTheWeek(SessionOptions& options) {
    BeNearPrizes(options);
    options.utcTicks = DateTime(2025, 3, 16, 23, 59).Ticks();
}

// Gives the climb two equal stages, both from StageOf(1), joined by a comma. The clock stands on a
// Monday morning.
void BeInShortRaces(SessionOptions& options) {
    Veteran::ChangeSettings(options, races::ClimbOf(races::StageOf(1) + "," + races::StageOf(1)));
    options.utcTicks = DateTime(2025, 3, 17, 9).Ticks();
}

// Moves only the clock, to two minutes before midnight; the veteran's folder stays as it is.
void HaveMissedADay(SessionOptions& options) {
    options.utcTicks = DateTime(2025, 3, 15, 23, 58).Ticks();
}

void BeBeforeTheEvents(SessionOptions& options) {
    options.utcTicks = DateTime(2025, 3, 19, 9).Ticks();
}

// The counts must fit the lengths of the sets. If a set grows, raise its count too, or the scene
// no longer stands near its end.
void BeNearTheEndOfSets(SessionOptions& options) {
    using levelsets::SetWins;
    Veteran::Change(options, {SetWins<"6x6", 999>, SetWins<"16x16", 14>, SetWins<"top_hardest", 999>,
                              meta::CountLevels<22, 21, model::ComplexityType::Master>});
}

// The lambda adapts EarnAllKinds, which takes the services, to a list whose steps take the game.
// The clock then stands one minute before the new year.
void HavePlayedAYear(SessionOptions& options) {
    Veteran::Change(options, {recap::PlayAYear, postcards::Collect<5>, races::WinEachTrophy<races::ClimbRace>,
                              [](app::Game& game) { achievements::EarnAllKinds(game.Services()); }});
    options.utcTicks = DateTime(2025, 12, 31, 23, 59).Ticks();
}

// Requires a connection, while the monkey cuts the network as it plays, so the two meet in this
// scene.
void BeUnderStrictSettings(SessionOptions& options) {
    Veteran::ChangeSettings(options, R"({"require_internet_connection": true,
        "force_update_settings": {"enabled": true, "type": "soft", "version": "99.0"},
        "offers_settings": {"enabled": true, "always_active": true, "hints": {"enabled": true}}})");
}

// Is wider than it is high. Its entry has no opening script, so no fixed coordinates have to fit
// this shape.
void BeInAnotherShape(SessionOptions& options) {
    options.width = 900;
    options.height = 700;
    options.language = "Korean";
    options.theme = "dark";
}

}  // namespace

// The list is built at the first call and never changes, so references to its entries stay valid.
// Order matters for repeating a run: scenes are taken in turn while the seed goes up by one, so
// with a first seed of 5 the third scene gets 7, and an entry inserted above it would make that 8.
const std::vector<MonkeyScene>& MonkeyScene::All() {
    static const std::vector<MonkeyScene> all = {
        {"the veteran", [](SessionOptions&) {}},
        {"near prizes", BeNearPrizes},
        {"a newcomer", BeNewcomer},
        {"the end of the week", BeAtTheEndOfTheWeek},
        {"short races", BeInShortRaces},
        {"a missed day", HaveMissedADay},
        {"the end of sets", BeNearTheEndOfSets},
        {"New Year's Eve", HavePlayedAYear},
        {"a newcomer who is asked much", BeAskedMuch},
        {"strict settings", BeUnderStrictSettings},
        {"before the events", BeBeforeTheEvents},
        {"a wide window", BeInAnotherShape},
        {"the first level", BeAtFirstLevel, "until how_to_play_dialog"},
        {"the second half of the lesson", BeNewcomer, ThroughGuidedLesson},
        {"the last day of a month", Veteran::LackOneDayForMedal,
         "until main_screen; wait 1; tap main_screen/day; tap play_day; gone daily_screen; wait 1; fill; "
         "right"},
        {"an offer", Veteran::HaveOffer, "tap offer_time; tap offer_dialog/take; until receive_dialog"},
        {"the end of the account", [](SessionOptions&) {}, ToDeletion},
    };
    return all;
}

}  // namespace robot
