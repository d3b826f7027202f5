/*
 * Plays the game from a shell. It turns the words of the command line into session options and a
 * script, starts a robot with them and prints what the commands say. Without a script, commands
 * are read from the input line by line. Both ways go through Do, which sends answers to the
 * standard output, and errors and complaints to the standard error. Apart from help, the exit code
 * is 0 only if the commands succeeded and a game that was still running closed with 0.
 */
#include <algorithm>
#include <cstdio>
#include <exception>
#include <fstream>
#include <iostream>
#include <iterator>
#include <string>
#include <unistd.h>
#include <vector>

#include "engine/base/DateTime.h"
#include "robot/Robot.h"
#include "robot/Veteran.h"
#include "robot/Words.h"

namespace {

constexpr const char* Help =
    R"(robot [options] 'commands'      plays the game without a window and tells what it sees

Without commands it reads them from its input, line by line. Commands stand between semicolons:
    robot 'wait 2; tap new_game; shot a.png'

An element is named by its node, as 'tree' lists it, or by its text: tap new_game, tap 'New game',
tap pause_dialog/close, tap cell#3. A place is x,y in the units that 'tree' gives: tap 320,900.

Look    shot a.png                picture of the screen
        film 2 0.1 a.png          pictures of 2 seconds on one sheet, one each 0.1 s
        compare a.png design.png  beside and over the design; without a.png it takes that first
        texts, tree [NAME]        all texts; all elements with their places
        text NAME, shows NAME
        proofread                 the texts that are cut, broken within a word or in each other's way
        retext NAME KEY           shows another text in a label
        tour FOLDER [walk]        pictures and sheets of every screen and dialog, all proofread;
                                  or of one walk of tests/robot/walks: level, offers, rate_us …
        listen, heard             the sounds and vibrations between the two, with their times
Play    tap NAME, hold NAME 1, drag FROM TO [0.3], scroll NAME -1
        open SettingsScreenView   a short cut to the screen of this class
        press NAME, move TO [0.3], release: a touch in parts, to look at it meanwhile; it also
                                  catches what moves, which a tap waits for
        key escape|enter|backspace|delete|left|right|home|end, type 'text'
        right, wrong, fill        a digit into the first open cell; all digits but the last
World   offline, online           the phone's network
        answer ads.show cancelled, answer ads.load '{"error": 204}'
                                  what an outside service says to the next call of this name
Time    wait 2, step 10 [0.016], until NAME [10], gone NAME [10], date 2025-12-24T18:00:00
        zone Asia/Tokyo           moves the phone there; dates are still given in UTC
        soak 1000 [seed]          random games, until one goes wrong
        monkey 1000 [seed]        random taps, keys and clock jumps over all screens, with all events running,
                                  while outside services answer late, wrongly or never
        year daily [400] [seed] [2.5]
                                  the diary of a new player over so many days, and each rule that the game
                                  breaks in them; also: weekends, absent (for months), idle. The last number
                                  is how many seconds each outside service takes for an answer
Run     kill                      kill -9 and start again
        kills 100 [seed]          kill -9 at random moments of play, claims, syncs and videos, also within frames
        damage 100 [seed]         starts on a folder whose files or stored values are damaged at random
        damage values|settings|cloud [WORDS]
                                  each oddity in each field of these; or those with the words: 'State Zero'
        damage record             writes tests/robot/damage/player.json anew, on whom all that is tried
        hide, show                between the two the clocks go on, but no frame runs
        restart, quit, start [link], blur, focus, link ADDRESS, log

Options --root FOLDER    keep what the game stores there; otherwise it starts as new each time
        --size 540x960   of the window; 640x1136 otherwise
        --date 2025-03-12T09:00:00
        --language German, --theme dark
        --new            asks for the terms of use and for the player's skill, which else is done
        --veteran        a signed-in player who has all features and all events running, on 13 March 2025;
                         with --root, that folder must be new, and later starts on it need --new and --date
        --notch          a screen with round corners and a notch, mostly 640x1387
        --remote '{"require_internet_connection": true}'    the settings on the server
        --gallery, --link ADDRESS, --answers FILE, --cloud FILE    these go to the game
)";

struct Call {
    robot::SessionOptions options;
    std::string script;
    bool hasScript = false;
    bool isVeteran = false;
};

// Options and commands may stand in any order. Options that the game itself understands are
// gathered in forGame and parsed together after the loop. An unknown option or a missing value
// throws before any game has started.
Call ReadCall(const std::vector<std::string>& arguments) {
    Call call;
    std::vector<std::string> forGame;
    for (std::size_t i = 0; i < arguments.size(); ++i) {
        const std::string& word = arguments[i];
        // Takes the word behind the option and moves i onto it, so that the loop does not read it
        // again. With `--theme dark tap play`, i goes from 0 to 1 here and the loop goes on with
        // `tap`.
        const auto value = [&]() -> const std::string& {
            if (i + 1 == arguments.size()) throw std::invalid_argument(word + " needs a value behind it");
            return arguments[++i];
        };
        if (word == "--date") {
            const auto date = engine::DateTime::FromIso(value());
            if (!date) throw std::invalid_argument("a date looks like 2025-03-12T09:00:00");
            call.options.utcTicks = date->Ticks();
        } else if (word == "--language") {
            call.options.language = value();
        } else if (word == "--theme") {
            call.options.theme = value();
        } else if (word == "--remote") {
            call.options.remote = value();
        } else if (word == "--new") {
            call.options.isNew = true;
        } else if (word == "--veteran") {
            call.isVeteran = true;
        } else if (word == "--notch") {
            call.options.hasNotch = true;
        } else if (word == "--gallery") {
            forGame.push_back(word);
        } else if (word == "--root" || word == "--size" || word == "--link" || word == "--answers" ||
                   word == "--cloud") {
            forGame.insert(forGame.end(), {word, value()});
        } else if (word.starts_with("--")) {
            throw std::invalid_argument("there is no option " + word + "; 'help' lists them");
        } else {
            // Both forms work: robot tap play, robot 'tap play' 'shot a.png'.
            call.script += word + (word.contains(' ') ? "\n" : " ");
            call.hasScript = true;
        }
    }
    const engine::StartOptions start = engine::StartOptions::Parse(forGame);
    call.options.folder = start.root;
    call.options.link = start.link;
    call.options.gameOptions = start.others;
    // Without --size, `start` holds the size that StartOptions begins with. Copying it only on
    // request leaves the default of SessionOptions in force.
    if (std::ranges::find(forGame, "--size") != forGame.end()) {
        call.options.width = start.width;
        call.options.height = start.height;
    }
    return call;
}

// Fills the folder with a stored player before the robot starts on it. The folder must be missing
// or empty, so that the data of two players do not mix. The scratch folder has to outlive the
// robot, since the game may run inside it.
void BecomeVeteran(robot::SessionOptions& options, const TempFolder& scratch) {
    if (options.folder.empty()) options.folder = scratch / "run";
    // is_empty throws on a path that does not exist, so exists has to come first.
    if (std::filesystem::exists(options.folder) && !std::filesystem::is_empty(options.folder))
        throw std::invalid_argument("--veteran needs a new folder");
    const std::int64_t hisTime = robot::Veteran().CopyTo(options.folder).utcTicks;
    // Zero means that no date was given. A date from --date wins over the one that belongs to the
    // stored player.
    if (options.utcTicks == 0) options.utcTicks = hisTime;
    // This keeps StoreChoices from writing a beginner's answers, such as the skipped skill check,
    // into the copied data at the start.
    options.isNew = true;
}

// Returns true if all commands succeeded. It also prints what the game complained of meanwhile.
bool Do(robot::Robot& robot, const std::string& commands) {
    bool isGood = true;
    // Only complaints from this index on are printed, so those of earlier lines in a conversation
    // do not appear again.
    const std::size_t known = robot.Complaints().size();
    try {
        // The first command that throws ends the loop, and the rest of the script is not run. The
        // complaints are printed all the same, as their loop stands behind the catch.
        for (const std::string& command : robot::ReadCommands(commands)) {
            const std::string said = robot.Do(command, {});
            // The flush shows each answer before the next command begins. A pipe would otherwise
            // hold it back.
            std::fwrite(said.data(), 1, said.size(), stdout);
            std::fflush(stdout);
        }
    } catch (const std::exception& error) {
        std::fprintf(stderr, "%s\n", error.what());
        isGood = false;
    }
    for (std::size_t i = known; i < robot.Complaints().size(); ++i) {
        std::fprintf(stderr, "  game: %s\n", robot.Complaints()[i].c_str());
    }
    return isGood;
}

// Reads commands until the input ends. A person may go on after a mistake, whereas input from a
// file or pipe stops at the first failure. In both cases one failure makes the result false.
bool Converse(robot::Robot& robot) {
    const bool isPerson = isatty(STDIN_FILENO) != 0;
    bool isGood = true;
    std::string line;
    // The prompt has no line break, so it needs the flush to appear before getline waits. Output
    // that can no longer be written ends the loop too.
    while ((!isPerson || std::printf("robot> ") > 0) && std::fflush(stdout) == 0 &&
           std::getline(std::cin, line)) {
        if (line == "help") {
            std::fputs(Help, stdout);
        } else if (!Do(robot, line)) {
            isGood = false;
            if (!isPerson) break;
        }
    }
    return isGood;
}

}  // namespace

int main(int count, char** arguments) {
    const std::vector<std::string> words(arguments + 1, arguments + count);
    if (!words.empty() && (words[0] == "help" || words[0] == "--help")) {
        std::fputs(Help, stdout);
        return 0;
    }
    try {
        if (!std::filesystem::exists("assets"))
            throw std::runtime_error(
                "Start the robot in the project's folder, where it finds the game's assets.");
        Call call = ReadCall(words);
        // Declared before the robot and so destroyed after it: the veteran's game may use a folder
        // in here until the robot has ended.
        const TempFolder scratch;
        if (call.isVeteran) BecomeVeteran(call.options, scratch);
        robot::Robot robot(call.options);
        const bool isGood = call.hasScript ? Do(robot, call.script) : Converse(robot);
        // A script may have quit the game itself, so it is closed only if it still runs. A bad
        // exit code of the game fails the run even if each command succeeded.
        if (robot.IsRunning() && robot.Quit() != 0) return 1;
        return isGood ? 0 : 1;
    } catch (const std::exception& error) {
        std::fprintf(stderr, "%s\n", error.what());
        return 1;
    }
}
