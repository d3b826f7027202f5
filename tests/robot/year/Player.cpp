/*
 * Plays the game through its screens, one call of Play for each round of puzzles. Look waits until
 * the picture stands still, Notice hands each sight to the solver and to the manners, and Act
 * chooses the move by dialog, board, hub, result or other screen. Only LeaveHub can end the loop,
 * so Play returns with the hub on the screen. _wish carries the chosen kind of puzzle from the hub
 * across the screens between, until a board appears. Outcomes, prizes and videos go into the diary
 * as they are read from the dialogs.
 */
#include "robot/year/Player.h"

#include <fmt/format.h>
#include <stdexcept>

#include "engine/base/DateTimeExtensions.h"
#include "engine/base/Text.h"
#include "robot/EventScreens.h"
#include "robot/year/Prizes.h"

namespace robot::year {

namespace {

// Both limits turn a game that is stuck into an exception that carries the texts on the screen.
constexpr int MostActs = 3000;
constexpr int MostLooks = 60;

// The player visits these screens when they are new, and now and then afterwards.
const std::map<std::string, std::string> Sights = {{"main_screen/streak", "StreaksScreenView"},
                                                   {"main_screen/trophies", "TrophiesScreenView"},
                                                   {"main_screen/history", "LevelsHistoryScreenView"},
                                                   {"main_screen/postcards", "PostcardsScreen"},
                                                   {"recap_button", "YearRecapScreen"}};

// The dialogs that tell how an event, or a stage of it, has ended.
const std::set<std::string> Outcomes = {
    "StageCompletedDialog",    "StageFailedDialog",       "StagedRaceCompletedDialog",
    "CompetitionRewardDialog", "CompetitionFailedDialog", "BattleEndRewardDialog",
    "BattleLoseDialog",        "PostcardsWinDialog",      "PostcardsLoseDialog"};

std::string ResultOf(const std::string& dialog, const std::string& texts) {
    if (dialog == "StageCompletedDialog") return "stage won";
    // A failed stage without this text falls through to the metals: he is out of the race, but may
    // keep a cup, so "Silver cup" gives "silver".
    if (dialog == "StageFailedDialog" && texts.contains(" lost\n")) return "stage lost";
    if (dialog == "PostcardsWinDialog") return "won";
    for (const std::string metal : {"Gold", "Silver", "Bronze"}) {
        if (texts.contains(metal + " cup") || texts.contains(metal + " trophy"))
            return engine::ToLowerAscii(metal);
    }
    return "lost";
}

}  // namespace

void Player::Play(int puzzles) {
    _puzzlesLeft = puzzles;
    _playedToday.clear();
    _tappedToday.clear();
    _last = {};
    _manners.TurnHome();
    // Each act needs a fresh sight, since the act before may have changed the screen.
    for (int act = 0; Act(Look()); ++act) {
        if (act > MostActs) throw std::runtime_error("he finds no way on from:\n" + _robot.Do("texts"));
    }
}

void Player::PrepareForNewPhone() {
    // A sign-in may have come up in the course of play, and Answer has counted it then. Play(0)
    // answers what the tap brings up and returns on the hub.
    if (_diary.CountOf("sign-ins") == 0) {
        _robot.Tap("main_screen/save_progress");
        Play(0);
    }
    // Play(0) plays the opened puzzle to its end, although it may start no other, and comes back
    // to the hub, where the next round finds its button.
    while (_solver.HasLeftAPuzzle()) {
        _robot.Tap("main_screen/continue");
        Play(0);
    }
}

// Expects the button on the screen, and leaves the player on the screen that it leads to. He
// counts as out from before the tap, so nothing on the way is a detour.
void Player::Visit(const std::string& button, const std::string& screen) {
    _manners.SetOut();
    _robot.Tap(button);
    Sight sight = Look();
    for (; !sight.dialog.empty(); sight = Look()) Answer(sight);
    if (sight.screen != screen) throw std::runtime_error(button + " leads to " + sight.screen);
}

Sight Player::Look() {
    // On the board he goes on at once.
    if (Sight sight = Sight::Of(_robot); sight.board && sight.ShowsSameAs(_last)) {
        // This sight goes to the solver even if it is not returned and the slower loop below has
        // to take over.
        Notice(sight);
        if (!sight.isBusy && sight.dialog.empty() && sight.board->hasOpenCellInGrid) return sight;
    }
    for (int look = 0; look < MostLooks; ++look) {
        // A result unfolds for some seconds, and its dialogs come at the end.
        _robot.Do(_last.screen == "FinalScreen" && _last.dialog.empty() ? "step 15 0.33" : "step 5 0.33");
        const Sight sight = Sight::Of(_robot);
        // Compared before Notice, which overwrites _last. Two looks in a row must agree, so a
        // screen that is still changing is not acted on.
        const bool isStill = sight.ShowsSameAs(_last);
        Notice(sight);
        if (isStill && !sight.isBusy && !(sight.screen.empty() && sight.dialog.empty())) return sight;
    }
    throw std::runtime_error("the game takes no touches any more:\n" + _robot.Do("texts"));
}

// The solver gets every sight, the manners only a changed one that is not blank, as they count
// each call as a new appearance. _last has to be set at the end, because the comparison needs the
// sight before.
void Player::Notice(const Sight& sight) {
    _solver.See(sight);
    if (!sight.ShowsSameAs(_last) && !(sight.screen.empty() && sight.dialog.empty())) _manners.See(sight);
    _last = sight;
}

bool Player::Act(const Sight& sight) {
    // A dialog comes first, since it may lie over a board, the hub or a result.
    if (!sight.dialog.empty()) {
        Answer(sight);
    } else if (sight.board) {
        // The wish has led to a puzzle. If it stayed, LeaveHub would give that puzzle back to the
        // count.
        _wish = Wish::None;
        _solver.Move(sight);
    } else if (sight.screen == "MainScreenView") {
        return LeaveHub();
    } else if (sight.screen == "FinalScreen") {
        ReadResult(sight);
    } else {
        Browse(sight);
    }
    return true;
}

void Player::Browse(const Sight& sight) {
    // Both staged races share one screen, so the race is met under its own name, which the table
    // of features looks for.
    if (sight.screen == "StagedRaceScreen") _diary.Meet(EventOf(sight));
    if (sight.screen == "ProfileScreenView") _robot.Do("scroll profile_screen -20; step 3 0.33");
    // One tap at most is made here: a dot first, and the button for the wanted puzzle only if no
    // dot was left to follow.
    if (TapOnceADay(_manners.LookAround(sight.screen)) || StartPuzzle(sight.screen)) return _manners.SetOut();
    // Nothing holds him here any more, so what the game shows from now on counts as a detour.
    _manners.TurnHome();
    // The trophies count as a part of the tab that led to them.
    if (sight.screen != "TrophiesScreenView" && TapFirstShown(_robot, {"bottom_panel/home"})) return;
    if (!TapFirstShown(_robot, {"recap_next", "streak_tutorial/ok"})) _robot.Key("escape");
}

// Stops at the first button that it can tap. A button that is not shown is not marked, so it still
// has its turn if it appears later. The marks last until the next Play.
bool Player::TapOnceADay(const Buttons& buttons) {
    return std::ranges::any_of(buttons, [&](const std::string& button) {
        return !_tappedToday.contains(button) && TapFirstShown(_robot, {button}) &&
               _tappedToday.insert(button).second;
    });
}

// He looks at what is new before he plays.
bool Player::LeaveHub() {
    Buttons news = _manners.LookAround("MainScreenView");
    _manners.SetOut();
    // There was no puzzle of the kind that he wanted.
    if (std::exchange(_wish, Wish::None) != Wish::None) ++_puzzlesLeft;
    // The buttons added here need not be on the hub, as TapOnceADay passes over hidden ones.
    if (!_last.isOffline) news.emplace_back("offer_plate");
    news.insert(news.end(), {"postcards/see_result", "climb_race/see_result", "dive_race/see_result"});
    // A screen not yet met is tried on each return to the hub until its button has been tapped, a
    // known one about once in fifty returns, and by a hurried player not at all.
    for (const auto& [button, screen] : Sights) {
        if (!_diary.FirstMeeting(screen) || (!_isHurried && Sometimes(0.02))) news.push_back(button);
    }
    if (TapOnceADay(news)) return true;
    // Reached only when no news is left to tap, so even Play(0) looks at all that is new before it
    // ends.
    if (_puzzlesLeft == 0) return false;

    // Taken off in advance and given back on the next return if no board came: 3 left become 2,
    // then 3 again.
    --_puzzlesLeft;
    _wish = ChoosePuzzle();
    // Marked even if no puzzle turns up. The chance of the same kind then falls to a quarter, so
    // he does not go on asking in vain: for the daily puzzle from 1 to 0.25.
    _playedToday.insert(_wish);
    const std::map<Wish, const char*> doors = {{Wish::Classic, "main_screen/new_game"},
                                               {Wish::Daily, "main_screen/day"},
                                               {Wish::Battle, "bottom_panel/battle"},
                                               {Wish::Set, "bottom_panel/sets"},
                                               {Wish::History, "main_screen/history"}};
    const bool goesOn = _wish == Wish::Classic && _solver.HasLeftAPuzzle() && Sometimes(0.5);
    _robot.Tap(goesOn ? "main_screen/continue" : doors.at(_wish));
    return true;
}

// Today's puzzle comes first, and at times one that he has missed.
Player::Wish Player::ChoosePuzzle() {
    // Each kind is asked only after those before it were refused. Once a daily puzzle and a battle
    // are marked, the daily one comes with 0.25 and a battle with 0.75 * 0.2 = 0.15.
    const auto wants = [&](Wish wish, const char* feature, double chance) {
        return _diary.FirstMeeting(feature) && Sometimes(_playedToday.contains(wish) ? chance / 4 : chance);
    };
    if (_isHurried && _diary.FirstMeeting("battles")) return Wish::Battle;
    if (wants(Wish::Daily, "daily puzzle", 1)) return Wish::Daily;
    if (!_last.isOffline && wants(Wish::Battle, "battles", 0.8)) return Wish::Battle;
    if (_diary.CountOf("puzzles in the history") > 0 && wants(Wish::History, "history", 0.3))
        return Wish::History;
    return wants(Wish::Set, "LevelSetsScreenView", 0.15) ? Wish::Set : Wish::Classic;
}

// False means that the wanted puzzle cannot be started here. Browse then turns home, and LeaveHub
// gives the puzzle back.
bool Player::StartPuzzle(const std::string& screen) {
    if (_wish == Wish::Daily) return TapFirstShown(_robot, {"play_day"});
    if (_wish == Wish::Battle) return TapFirstShown(_robot, {"battle_screen/find"});
    if (_wish == Wish::History) return TapFirstShown(_robot, {"history_screen/puzzle"});
    if (_wish != Wish::Set) return false;
    // A set takes two rounds of Browse: the list of sets leads to the screen of one set, and its
    // play button to the board.
    if (screen != "LevelSetsScreenView") return TapFirstShown(_robot, {"level_set_screen/play"});
    if (Sometimes(0.6)) return TapFirstShown(_robot, {"set_6x6"});
    // Together with the line above this makes 60% for 6x6, 24% for samurai and 16% for 16x16.
    return TapFirstShown(_robot, {Sometimes(0.6) ? "set_samurai" : "set_16x16"});
}

void Player::ReadResult(const Sight& sight) {
    // The screen shows a running sum, so it is compared with all points in the diary. Those of
    // this puzzle must have been counted before.
    if (const char* sum = "final_screen/facts/points/value";
        _robot.Shows(sum) && ReadCount(_robot, sum) != _diary.CountOf("points")) {
        _diary.Complain("a result shows other points than he has won");
    }
    if (TapOnceADay(_manners.LookAround(sight.screen))) return;
    if (TapFirstShown(_robot, {"final_screen/on"})) return;
    // Must come before the tap, so that dialogs waiting on the hub are counted as detours.
    _manners.TurnHome();
    _robot.Tap("final_screen/home");
}

void Player::Answer(const Sight& sight) {
    const std::string& dialog = sight.dialog;
    if (Outcomes.contains(dialog)) {
        // Event and result are read while the dialog is still open. FollowStages comes after the
        // confirmation, because it looks at what the game shows next.
        const std::string event = EventOf(sight);
        const std::string result = ReadOutcome(sight);
        ConfirmEventResult(_robot);
        FollowStages(event, result);
    } else if (dialog == "DefeatDialog" || dialog == "DefeatFomoDialog") {
        _solver.AnswerDefeat();
    } else if (dialog == "SelectGridDialog") {
        _solver.PickGrid();
    } else if (dialog == "ChoiceComplexityDialog") {
        // The second draw is made only if the first fails: 20% for the first, 0.8 * 0.65 = 52% for
        // the second and 28% for the third.
        _robot.Tap(Sometimes(0.2) ? "difficulty#1" : Sometimes(0.65) ? "difficulty#2" : "difficulty#3");
    } else if (dialog == "UnlockEventsDialog") {
        _manners.SetOut();
        FollowPointer({"lifted/day", "lifted/climb_race", "lifted/dive_race", "lifted/competition",
                       "lifted/paper_tile", "lifted/space_tile", "lifted/postcards"});
    } else if (dialog == "AllNotesTutorialDialog") {
        _solver.FollowPointerToAllNotes();
    } else if (dialog == "AchievementsTutorialDialog") {
        FollowPointer({"lifted/showcase", "lifted/slot_1"});
    } else if (dialog == "OfferDialog") {
        TakeOffer();
    } else if (dialog == "StreakRecoverDialog") {
        RescueStreak(sight);
    } else if (dialog == "SignInDialog") {
        _robot.Do(fmt::format("tap sign_in_dialog/google; tap '{}'; gone sign_in_dialog", Name));
        // This count keeps PrepareForNewPhone from signing in again.
        _diary.Count("sign-ins");
    } else if (dialog == "CompleteMonthDailyDialog") {
        _diary.Write("wins the medal of the month");
        _diary.Count("medals of months");
        _robot.Tap("take_medal");
    } else if (!sight.isOffline && TapFirstShown(_robot, {"stage_started/play", "competition_started/play",
                                                          "postcards_started/play"})) {
        // He joins the event of his own will, so the screens that follow are no detours.
        _manners.SetOut();
    } else if (!TapFirstShown(
                   _robot, {"terms/agree", "skill_check/intermediate", "start_dialog/start",
                            "leave_dialog/leave", "pause_dialog/continue", "rank_up_dialog/continue",
                            "receive_dialog/continue", "history_reward/take", "lovely", "not_now", "ok"})) {
        // Keeps a dialog with none of these buttons from holding up the run.
        _robot.Key("escape");
    }
}

void Player::FollowPointer(const Buttons& targets) {
    if (TapFirstShown(_robot, targets)) return;
    // The fault does not end the run: he taps a fixed point instead and goes on.
    _diary.Complain(_last.dialog + " points at nothing");
    _robot.Do("tap 320,100");
}

std::string Player::EventOf(const Sight& sight) {
    // The dialog is asked before the screen, so postcards are recognised wherever their dialog
    // appears. Any screen not named below throws in at().
    if (sight.dialog.starts_with("Postcards")) return "postcard";
    if (sight.screen == "StagedRaceScreen")
        return _robot.Text("race_screen/header").contains("Mountain") ? "mountain race" : "deep-sea race";
    const std::map<std::string, std::string> events = {{"CompetitionScreen", "paper race"},
                                                       {"SpaceRaceScreenView", "space race"},
                                                       {"BattleScreenView", "battle week"}};
    return events.at(sight.screen);
}

std::string Player::ReadOutcome(const Sight& sight) {
    const std::string result = ResultOf(sight.dialog, _robot.Do("texts"));
    const std::string outcome = EventOf(sight) + ": " + result;
    const Items prize = ReadPrize(_robot);
    _diary.Write(outcome + (prize.empty() ? "" : ", with " + Describe(prize)));
    _diary.Count(outcome);
    // A stage does not end its race, and weeks of battles are left out of this sum.
    if (!result.starts_with("stage") && !outcome.starts_with("battle"))
        _diary.Count("races and postcards ended");
    _diary.Earn("prizes", prize);
    // Stands before the return below, so that an outcome without a prize also moves the mark. If
    // the last outcome of this event came at 40 wins, a prize at 40 is a fault and one at 41 is
    // not. The first outcome is compared with 0.
    const bool hasPlayed =
        std::exchange(_winsAtOutcome[EventOf(sight)], _diary.CountOf("wins")) < _diary.CountOf("wins");
    if (prize.empty()) return result;
    _diary.Meet("a prize");
    if (!hasPlayed) _diary.Complain("he gets a prize without a win: " + outcome);
    return result;
}

// If a race runs out while the result of a stage is shown, its screen closes without a further dialog, and
// the player keeps the cup of the stages that he has won.
void Player::FollowStages(const std::string& event, const std::string& result) {
    // Kept from one stage to the next, since the dialog of a stage tells nothing of those before
    // it.
    int& won = _stagesWon[event];
    if (result.starts_with("stage")) {
        won += result == "stage won";
        _robot.Do("step 2 0.25");
        // The race goes on, so the stages won are kept for the next result.
        if (Sight::Of(_robot).screen == "StagedRaceScreen") return;
        // Two stages won give silver, one bronze and none a loss. ReadOutcome has counted only the
        // stage, so the end of the race is counted here.
        const std::string outcome = event + (won == 0 ? ": lost" : won == 1 ? ": bronze" : ": silver");
        _diary.Write(outcome + ", as the time runs out");
        _diary.Count(outcome);
        _diary.Count("races and postcards ended");
    }
    // The race is over, with or without a last dialog, and the next one starts from nothing.
    won = 0;
}

// Without a video the offer stays, and he may decide again.
void Player::TakeOffer() {
    // Read before the video, while the title with the number is still on the screen.
    const Items offer = {{Hints, ReadCount(_robot, "offer_dialog/title")}};
    if (!TapForVideo(_robot, "offer_dialog/take"))
        return _diary.Write("finds no video for " + Describe(offer));
    _diary.Write("watches a video for " + Describe(offer));
    _diary.Earn("offers", offer);
    _diary.Count("other videos");
}

void Player::RescueStreak(const Sight& sight) {
    // With no puzzle left to play, or offline, he lets the streak go, and otherwise in about three
    // cases of ten.
    if (_puzzlesLeft == 0 || sight.isOffline || Sometimes(0.3)) {
        TapFirstShown(_robot, {"streak_dialog/let_go", "streak_dialog/not_now"});
        return;
    }
    if (!TapForVideo(_robot, "streak_dialog/keep")) return _diary.Write("finds no video to keep his streak");
    _diary.Write("watches a video to keep his streak");
    // The video makes up for yesterday. With days 100 and 101 in the set and today 103, 102 is
    // added, and a win today carries the streak on without a gap.
    _diary.streakDays.insert(engine::ToGlobalDay(sight.now) - 1);
    _diary.Count("other videos");
}

}  // namespace robot::year
