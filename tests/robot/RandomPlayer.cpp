/*
 * Plays in steps: each one asks the game what it shows and makes a random move that suits it,
 * first for a dialog, then for the screen. All choices draw from the one generator `_random`, so
 * an added or removed draw changes all the play that follows for a seed. `_games` grows where a
 * level is begun or a defeat is left, and `Play` ends by it. `_done` gathers the steps on the way,
 * so that an error can tell what led to it.
 */
#include "robot/RandomPlayer.h"

#include <algorithm>
#include <array>
#include <fmt/format.h>

#include "robot/Choice.h"
#include "robot/EventScreens.h"
#include "robot/Questions.h"

namespace robot {

namespace {

// `ChooseLevel` writes the index into `_done`, so "[level 1]" in an error message means `Sixteen`.
constexpr std::array OtherLevels = {OpenLevel<Six>, OpenLevel<Sixteen>, OpenLevel<Pattern>, OpenLevel<Two>,
                                    OpenLevel<Five>};

}  // namespace

// The count is looked at only between steps, so `Play(1)` ends right after the step that begins
// the first level.
void RandomPlayer::Play(int games) {
    _games = 0;
    while (_games < games) {
        try {
            Step();
            // Complaints are looked at after each step, so that the error comes close to its
            // cause. Thrown inside the `try`, it gets the same account of the last steps as any
            // other error.
            if (!_robot.Complaints().empty()) throw std::runtime_error(_robot.Complaints().front());
        } catch (const std::exception& error) {
            throw std::runtime_error(fmt::format("in game {} after{}: {}", _games + 1, _done, error.what()));
        }
    }
}

void RandomPlayer::Step() {
    _player.WaitForInput();
    const std::string dialog = _robot.Ask(CurrentDialog);
    if (!dialog.empty()) return AnswerDialog(dialog);
    const std::string screen = _robot.Ask(CurrentScreen);
    if (screen == "GameScreenView") {
        PlayLevel();
    } else if (screen == "MainScreenView") {
        ChooseLevel();
    } else if (screen == "FinalScreen") {
        const auto tap = [this](const char* button) {
            // While this button shows, it is tapped in place of the one that was chosen.
            _robot.Tap(_robot.Shows("final_screen/on") ? "final_screen/on" : button);
        };
        Choose(_random, {{2, [tap] { tap("New game"); }},
                         {3, [tap] { tap("Home"); }},
                         {3, [this] { _robot.Do("tap 320,600"); }},
                         {1, [this] { EndGame(true); }}});
    } else if (screen.empty()) {
        // No screen is open yet, so the next step looks again a little later.
        _robot.Wait(0.1);
    } else {
        _robot.Do("wait 0.5; key escape");  // He came there by a chance tap.
    }
}

void RandomPlayer::PlayLevel() {
    // `say` and `tap` only build the move. The entry in `_done` is written when the move is made,
    // and before the command, so that a command that throws is named in the error.
    const auto say = [this](const char* command) {
        return [this, command] {
            _done += std::string(" [") + command + "]";
            _robot.Do(command);
        };
    };
    const auto tap = [this](const char* tool) {
        return [this, tool] {
            _done += std::string(" [tap ") + tool + "]";
            _player.Tap(tool);
        };
    };
    // Keeps the last 400 characters: of 430, the first 30 go. This may cut an entry in two.
    if (_done.size() > 400) _done.erase(0, _done.size() - 400);
    Choose(_random, {{40, [this] { _player.EnterRight(); }},
                     {8, [this] { _player.EnterWrong(); }},
                     {6, [this] { _player.EnterNote(); }},
                     {4, tap("tools/undo")},
                     {4, tap("tools/erase")},
                     {10, [this] { TapAnywhere(); }},
                     {2, [this] { _player.Tap(_robot.Shows("auto_finish") ? "auto_finish" : "fast_input"); }},
                     {2, tap("hint")},
                     {2,
                      [this] {
                          // Without this button the step does nothing.
                          if (_robot.Shows("all_notes")) _player.Tap("all_notes");
                      }},
                     {2, tap("clock")},
                     {2, say("key escape")},
                     {2, say("wait 0.5")},
                     {1, say("hide; show")},
                     {1, say("blur; wait 0.1; focus")},
                     {2, [this] { _player.SolveAllButOne(); }},
                     {1, [this] { EndGame(_random.Range(0, 2) == 0); }}});
}

// The order of the branches matters: a `DefeatDialog` that offers "Give up" must be caught before
// the general case, whose buttons differ.
void RandomPlayer::AnswerDialog(const std::string& dialog) {
    _done += " [" + dialog + "]";
    const auto tap = [this](const char* text) { return [this, text] { _robot.Tap(text); }; };
    const auto back = [this] { _robot.Key("escape"); };
    if (dialog == "PauseDialog") {
        Choose(_random, {{3, tap("Continue")}, {1, tap("pause_dialog/close")}, {1, back}, {1, [this] {
                                                                                               EndGame(true);
                                                                                           }}});
    } else if (dialog == "DefeatDialog" && _robot.Shows("Give up")) {
        // A place in a competition is at stake, so the ways out come with a warning.
        Choose(_random, {{3, tap("one_more_life")}, {2, tap("Give up")}, {1, back}});
    } else if (dialog == "DefeatDialog" || dialog == "DefeatFomoDialog") {
        Choose(_random, {{3, tap("one_more_life")}, {1, tap("Restart")}, {1, tap("New game")}, {1, back}});
        // If no dialog is open now, the defeat counts as a game, whichever button was tapped. If
        // another one has come up, the next step answers it.
        if (_robot.Ask(CurrentDialog).empty()) ++_games;
    } else if (dialog == "LeaveLevelConfirmationDialog") {
        Choose(_random, {{2, tap("Leave")}, {2, tap("Keep playing")}, {1, back}});
    } else if (dialog == "StartLevelConfirmationDialog") {
        Choose(_random, {{3, tap("Start a new one")}, {1, tap("Back")}, {1, back}});
    } else if (dialog == "ChoiceComplexityDialog") {
        static constexpr std::array Difficulties = {"Easy", "Medium", "Hard", "Expert", "Master"};
        _robot.Wait(0.4);
        // `Range` leaves out its upper bound, so this draws 0 to 3 and goes back one time in four,
        // without counting a game.
        if (_random.Range(0, 4) == 0) return back();
        _robot.Tap(Difficulties[static_cast<std::size_t>(_random.Range(0, std::ssize(Difficulties)))]);
        ++_games;
    } else if (!ConfirmEventResult(_robot)) {
        // No branch knows this dialog, so escape or a chance tap has to find the way out. If
        // neither works, the next step tries again.
        Choose(_random, {{1, back}, {1, [this] { TapAnywhere(); }}});
    }
}

// With a level in progress, half of the visits continue it, a quarter tap "new game" and a quarter
// open a level of another kind. Without one, the last two share the visits equally.
void RandomPlayer::ChooseLevel() {
    const bool hasLevel = _robot.Shows("main_screen/continue");
    _done += hasLevel ? " [main, continue]" : " [main]";
    if (hasLevel && _random.Range(0, 2) == 0) return _robot.Tap("main_screen/continue");
    // This is not counted as a game here; `AnswerDialog` counts it once a difficulty is tapped.
    if (_random.Range(0, 2) == 0) return _robot.Tap("main_screen/new_game");
    const auto chosen = static_cast<std::size_t>(_random.Range(0, std::ssize(OtherLevels)));
    _done += " [level " + std::to_string(chosen) + "]";
    _robot.Ask(OtherLevels[chosen]);
    ++_games;
}

void RandomPlayer::TapAnywhere() {
    _robot.Do(fmt::format("press {},{}; step 1; release", _random.Range(0, 640), _random.Range(110, 1136)));
}

// An event may have something to say first, in a dialog or on its own screen.
void RandomPlayer::ReturnToLevel() {
    _robot.Until("main_screen");
    // If something still covers the screen after 20 attempts, the loop ends quietly, and the
    // commands after it have to fail instead.
    for (int attempt = 0; attempt < 20; ++attempt) {
        _robot.Wait(0.6);
        _player.WaitForInput();
        if (_robot.Ask(CurrentDialog).empty() && !ShowsEventScreen(_robot)) break;
        // Escape and a tap take turns, since a dialog or an event screen may respond to only one
        // of them.
        if (!ConfirmEventResult(_robot)) _robot.Do(attempt % 2 == 0 ? "key escape" : "tap 320,100");
    }
    _robot.Do("tap main_screen/continue; until board");
}

// A level that was in play must still be there after the restart.
void RandomPlayer::EndGame(bool isKilled) {
    _done += isKilled ? " [kill]" : " [restart]";
    // A killed process can save nothing more, so the game first gets time to write down what has
    // changed.
    if (isKilled) _robot.Wait(1.1);
    // The state must be read after the wait, during which the level may end, and before the game
    // is stopped, since the questions need a running game.
    const bool isPlaying = _robot.Ask(CurrentScreen) == "GameScreenView" && !_player.IsOver();
    const std::string before = isPlaying ? _player.State() : "";
    isKilled ? _robot.Kill() : _robot.Restart();
    if (!isPlaying) return;  // there may be a result to look at
    ReturnToLevel();
    const std::string after = _player.State();
    if (after == before) return;
    // `mismatch` stops at the end of the shorter text at the latest, so `place` is within both,
    // and neither `substr` below can throw.
    const auto place = static_cast<std::size_t>(std::ranges::mismatch(before, after).in1 - before.begin());
    // The excerpt begins 40 characters before the first difference: for place 100 it shows 60 to
    // 179.
    const std::size_t start = place < 40 ? 0 : place - 40;
    throw std::runtime_error("the level had …" + before.substr(start, 120) + "… and now has …" +
                             after.substr(start, 120) + "…");
}

}  // namespace robot
