/*
 * Judges how the game treats the player between his moves. See gathers dialogs and detours as they
 * appear, and LookAround, called when he may choose, closes that account, notes newly opened
 * features and follows the dots. SetOut and TurnHome switch whether a sight can count as a detour
 * at all. Days and wins come from the diary, so both must be up to date there before a sight is
 * passed on. ListFeatures stands apart and only reads the first meetings that have been collected.
 */
#include "robot/year/Manners.h"

#include <fmt/format.h>

#include "engine/base/Text.h"
#include "robot/Robot.h"

namespace robot::year {

namespace {

constexpr std::size_t MostDialogsInARow = 2;
// The hub may show this many things before the player gets to choose. A player who has been away also has to
// collect the results of the events that he left running.
constexpr std::size_t MostDetours = 3;
constexpr std::size_t MostDetoursAfterABreak = 5;
// These are days on which the dot was seen, not days in a row: 3, 5 and 9 pass, and a fourth day
// is a fault.
constexpr std::size_t MostDaysOfADot = 3;

const std::set<std::string> ScreensThatComeUnasked = {
    "StagedRaceScreen", "CompetitionScreen", "SpaceRaceScreenView", "PostcardsScreen", "YearRecapScreen"};

struct Dot {
    const char* screen;
    const char* element;
    // LookAround returns this for a visible dot, while the element is only looked for.
    const char* button;
};

constexpr Dot Dots[] = {
    {"MainScreenView", "rank/new", "main_screen/rank"},
    {"MainScreenView", "day/new", "main_screen/day"},
    {"MainScreenView", "history/unseen", "main_screen/history"},
    {"MainScreenView", "paper_tile/new", "paper_tile"},
    {"MainScreenView", "space_tile/new", "space_tile"},
    {"MainScreenView", "sets_new", "bottom_panel/sets"},
    {"MainScreenView", "battle_new", "bottom_panel/battle"},
    {"MainScreenView", "friends_new", "bottom_panel/friends"},
    {"MainScreenView", "profile_new", "bottom_panel/profile"},
    {"FinalScreen", "sets_dot", "to_sets"},
    {"LevelSetsScreenView", "set_6x6/new", "set_6x6"},
    {"LevelSetsScreenView", "set_16x16/new", "set_16x16"},
    {"LevelSetsScreenView", "set_samurai/new", "set_samurai"},
    {"LevelSetsScreenView", "set_top_hardest/new", "set_top_hardest"},
    {"ProfileScreenView", "showcase/news", "showcase/see_all"},
};

// These features open after a number of wins. Each is recognised by what the player sees of it first: a
// dialog, or an element of the hub.
const std::map<std::string, std::string> OpeningDialogs = {{"AllNotesTutorialDialog", "all-notes"},
                                                           {"SignInDialog", "sign-in"},
                                                           {"RateUsDialog", "rating"},
                                                           {"RateUsRequestDialog", "rating"}};
const std::map<std::string, std::string> OpeningElements = {{"main_screen/day", "daily puzzle"},
                                                            {"main_screen/streak", "streak"},
                                                            {"main_screen/events", "events"},
                                                            {"main_screen/history", "history"},
                                                            {"bottom_panel/battle", "battles"}};

struct Feature {
    const char* name;
    // The key of the first meeting in the diary: a screen, a dialog, or a name that NoteOpening or
    // the player passes to Meet. It must match that name exactly, or the feature shows as "never".
    const char* meeting;
    bool needsChance = false;  // it comes with a date, or only to a player who is short of something
};

constexpr Feature Features[] = {
    {"ranks", "RankUpDialog"},
    {"level sets", "LevelSetScreenView"},
    {"profile", "ProfileScreenView"},
    {"achievements", "AchievementsScreenView"},
    {"friends", "SocialScreen"},
    {"all-notes", "all-notes"},
    {"daily puzzle", "DailyScreenView"},
    {"streak", "StreaksScreenView"},
    {"sign-in", "sign-in"},
    {"history", "LevelsHistoryScreenView"},
    {"battles", "BattleScreenView"},
    {"rating", "rating"},
    {"mountain race", "mountain race"},
    {"deep-sea race", "deep-sea race"},
    {"paper race", "CompetitionScreen"},
    {"space race", "SpaceRaceScreenView"},
    {"postcards", "PostcardsScreen"},
    {"trophies", "TrophiesScreenView"},
    {"a prize", "a prize"},
    {"offer of hints", "OfferDialog", true},
    {"rescue of a streak", "StreakRecoverDialog", true},
    {"medal of a month", "CompleteMonthDailyDialog", true},
    {"recap of the year", "YearRecapScreen", true},
};

}  // namespace

void Manners::See(const Sight& sight) {
    // A dialog stands for the whole sight, so a screen that first appears under a dialog is met
    // only once it is seen bare.
    const std::string& shown = sight.dialog.empty() ? sight.screen : sight.dialog;
    if (_diary.Meet(shown)) _diary.Write("meets " + shown);
    if (const auto opening = OpeningDialogs.find(shown); opening != OpeningDialogs.end())
        NoteOpening(opening->second);

    const bool isHub = sight.screen == "MainScreenView";
    // On the hub each dialog is a detour. Elsewhere only the listed screens are, and a dialog over
    // one of them is not, as the name compared is then the dialog's. The last screen is compared
    // so that such a screen does not count again when its dialog closes.
    if (!_isOut && (isHub ? !sight.dialog.empty() : ScreensThatComeUnasked.contains(shown)) &&
        (isHub || shown != _lastScreen)) {
        _detours.push_back(shown);
    }
    // A row of dialogs belongs to one screen, so it must be cleared before the dialog of a new
    // screen is added.
    if (std::exchange(_lastScreen, sight.screen) != sight.screen) _dialogsInARow.clear();
    // If he was last free on the hub on day 5, day 6 still has the limit of 3, and day 7 has that
    // of 5.
    if (_detours.size() > (_diary.Day() > _lastDayOnHub + 1 ? MostDetoursAfterABreak : MostDetours))
        _diary.Complain("the hub puts too much in his way: " + engine::Join(_detours, ", "));

    if (sight.dialog.empty() || (!isHub && sight.screen != "FinalScreen")) return;
    _dialogsInARow.push_back(sight.dialog);
    // The third dialog in a row is too many, even if each came after the one before was closed.
    if (sight.openDialogs > 1 || _dialogsInARow.size() > MostDialogsInARow)
        _diary.Complain("dialogs pile up on " + sight.screen + ": " + engine::Join(_dialogsInARow, ", "));
}

std::vector<std::string> Manners::LookAround(const std::string& screen) {
    _dialogsInARow.clear();
    if (screen == "MainScreenView") {
        // The day moves on only when he may choose, so the detours before that are still judged by
        // his earlier visit.
        _lastDayOnHub = _diary.Day();
        if (!_detours.empty())
            _diary.Write("the hub shows " + engine::Join(std::exchange(_detours, {}), ", "));
        for (const auto& [element, feature] : OpeningElements) {
            if (!_diary.FirstMeeting(feature) && _robot.Shows(element)) NoteOpening(feature);
        }
    }
    std::vector<std::string> buttons;
    for (const Dot& dot : Dots) {
        if (dot.screen != screen) continue;
        const bool isShown = _robot.Shows(dot.element);
        // Hidden dots are passed on too, as this is how WatchDot learns that one has gone off.
        WatchDot(dot.element, isShown);
        if (isShown) buttons.emplace_back(dot.button);
    }
    return buttons;
}

void Manners::NoteOpening(const std::string& feature) {
    if (!_diary.Meet(feature)) return;
    _diary.Write("NEW: " + feature);
    // The day of the win must be in streakDays by now: the last entry is read, so the set may not
    // be empty.
    if (feature == "streak") _diary.firstStreakDay = *_diary.streakDays.rbegin();
    // If two features are first seen at 12 wins, emplace keeps the first and hands it back, and
    // the second is the fault.
    const auto [earlier, isAlone] = _openings.emplace(_diary.CountOf("wins"), feature);
    if (!isAlone) _diary.Complain(earlier->second + " and " + feature + " open with the same win");
}

void Manners::WatchDot(const std::string& dot, bool isShown) {
    std::set<int>& days = _daysOfDots[dot];
    if (!isShown) return days.clear();
    // An empty set means that the dot has just come on, so an appearance counts once, however many
    // days it stays.
    if (days.empty()) _diary.Count("dots: " + dot);
    days.insert(_diary.Day());
    if (days.size() > MostDaysOfADot) _diary.Complain("the dot " + dot + " stays, although he follows it");
}

std::string ListFeatures(Diary& diary, std::optional<int> latestDay) {
    std::string table;
    for (const auto& [name, meeting, needsChance] : Features) {
        const auto first = diary.FirstMeeting(meeting);
        table += fmt::format("  {:<20}{}\n", name,
                             first ? fmt::format("day {}, after {} wins", first->day, first->wins) : "never");
        // With a limit of 21, a first meeting on day 22 is a fault. A feature not met at all is a
        // fault only once the diary has reached day 21, so a run of 10 days passes.
        if (latestDay && !needsChance && (first ? first->day > *latestDay : diary.Day() >= *latestDay))
            diary.Complain(fmt::format("{}: not met by day {}", name, *latestDay));
    }
    return table;
}

}  // namespace robot::year
