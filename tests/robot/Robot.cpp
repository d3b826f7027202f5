/*
 * Runs the game in a forked child process and steers it through a pair of sockets, with one answer
 * for each command. `Send` carries all of this talk; it also gathers the complaints and notices
 * when the game dies. `Start`, `Kill`, `Restart` and `Quit` begin and end the process, while
 * `_options` hands the folder and the clock on to the next start. Scripts pass through `Do` to
 * `DoOne`, which carries out the robot's own verbs and leaves the rest to the game.
 */
#include "robot/Robot.h"

#include <algorithm>
#include <cmath>
#include <csignal>
#include <cstdlib>
#include <fmt/format.h>
#include <stdexcept>
#include <sys/socket.h>
#include <sys/wait.h>
#include <unistd.h>

#include "engine/base/DateTime.h"
#include "engine/base/Text.h"
#include "engine/data/Files.h"
#include "robot/CheckOptions.h"
#include "robot/LevelPlayer.h"
#include "robot/Questions.h"
#include "robot/RandomPlayer.h"
#include "robot/Sheet.h"
#include "robot/Tour.h"
#include "robot/Words.h"
#include "robot/damage/DamageSweep.h"
#include "robot/kills/Kills.h"
#include "robot/monkey/Monkey.h"
#include "robot/year/Year.h"

namespace robot {

using namespace engine;

namespace {

// The bytes begin with width and height as two raw ints. Both processes run the same program, so
// byte order and int size agree.
Picture ReadPixels(const std::string& bytes) {
    int size[2];
    std::memcpy(size, bytes.data(), sizeof(size));
    Picture picture(size[0], size[1]);
    std::memcpy(picture.pixels.data(), bytes.data() + sizeof(size), picture.pixels.size());
    return picture;
}

Picture ReadPicture(const std::string& path) {
    const auto bytes = ReadFile(path);
    const auto picture = bytes ? DecodePicture(*bytes) : std::nullopt;
    // A file that cannot be read and one that cannot be decoded end in the same error.
    if (!picture) throw std::runtime_error("there is no picture " + path);
    return *picture;
}

void EnterDigit(Robot& robot, bool isRight) {
    LevelPlayer player(robot);
    player.WaitForInput();
    if (const std::string dialog = robot.Ask(CurrentDialog); !dialog.empty())
        throw std::runtime_error(dialog + " covers the board");
    // The cast drops the result of `EnterWrong` and gives both branches the type void, which the
    // conditional needs.
    isRight ? player.EnterRight() : void(player.EnterWrong());
}

}  // namespace

// `_firstOptions` is copied before `options` is moved from. Members are initialised in the order
// of their declaration, so it must stay declared ahead of `_options`.
Robot::Robot(SessionOptions options) : _firstOptions(options), _options(std::move(options)) {
    CheckOptions(_options);
    if (_options.folder.empty()) {
        std::string pattern = "/tmp/robot.XXXXXX";
        // `mkdtemp` writes the real name over the X's in `pattern`. Only a folder made here goes
        // into `_scratch`, so a folder named by the caller is not deleted at the end.
        if (!mkdtemp(pattern.data())) throw std::runtime_error("no scratch folder can be made in /tmp");
        _options.folder = _scratch = pattern;
    }
    // The default date is a Wednesday.
    if (_options.utcTicks == 0) _options.utcTicks = DateTime(2025, 3, 12, 9).Ticks();
    Start();
}

// The process must be gone before its folder is deleted, or it could still write there.
Robot::~Robot() {
    if (IsRunning()) {
        kill(_process, SIGKILL);
        Reap();
    }
    if (!_scratch.empty()) DeleteFolder(_scratch);
    if (OnSurprise) ReportSurprises();
}

// Checks both ways: each complaint must contain an expected or allowed part, and each expected
// part must occur in a complaint. An allowed part may go unused.
void Robot::ReportSurprises() const {
    for (const std::string& complaint : _complaints) {
        const auto announces = [&](const std::string& part) { return complaint.contains(part); };
        if (std::ranges::none_of(_expected, announces) && std::ranges::none_of(_allowed, announces))
            OnSurprise("The game complained, and the test did not announce it: " + complaint);
    }
    for (const std::string& part : _expected) {
        if (std::ranges::none_of(_complaints, [&](const std::string& text) { return text.contains(part); }))
            OnSurprise("The game did not complain of: " + part);
    }
}

void Robot::Start() {
    int sockets[2];
    if (socketpair(AF_UNIX, SOCK_STREAM | SOCK_CLOEXEC, 0, sockets) != 0) {
        throw std::runtime_error("the robot cannot talk to the game");
    }
    // Text still in the buffers would be copied by `fork` and printed by both processes.
    std::fflush(nullptr);
    _process = fork();
    if (_process == 0) {
        // The child gives up the robot's end, or the socket would stay open on that side even
        // after the robot has gone.
        close(sockets[0]);
        _channel.reset();
        int code = 1;
        try {
            code = Session::Run(_options, Channel(sockets[1]));
        } catch (const std::exception& error) {
            fmt::print(stderr, "The game could not run: {}\n", error.what());
        }
        // The exit handlers must run, since the sanitizers look for leaks in one of them.
        std::exit(code);
    }
    // Only the child may hold this end, so that the robot's read comes to an end when the game
    // dies instead of waiting forever.
    close(sockets[1]);
    _channel.emplace(sockets[0]);
    // These options apply to one start only, so that a restart keeps what the player has chosen since.
    _options.link.clear();
    _options.language.clear();
    _options.theme.clear();
    _options.remote.clear();
    _options.answers.clear();
}

int Robot::Reap() {
    int status = 0;
    waitpid(std::exchange(_process, 0), &status, 0);
    _channel.reset();
    // Follows the custom of shells: a game ended by SIGKILL, signal 9, gives 137.
    return WIFEXITED(status) ? WEXITSTATUS(status) : 128 + WTERMSIG(status);
}

std::string Robot::Send(const std::string& command) {
    if (!IsRunning()) throw std::runtime_error("the game does not run; 'start' starts it");
    const bool isSent = _channel->Send(command);
    // With a kill time set, the robot waits for the answer only until then. An answer that comes
    // earlier is handled as usual, and the kill time stays in force for the next commands.
    if (isSent && _killTime && !_channel->AwaitUntil(*_killTime)) {
        _killTime.reset();
        kill(_process, SIGKILL);
        Reap();
        throw Killed();
    }
    const auto answer = isSent ? _channel->Receive() : std::nullopt;
    if (!answer) {
        const int code = Reap();
        // A death by SIGKILL while a kill time is set counts as the planned one; any other death
        // is an error that names the command.
        if (std::exchange(_killTime, {}) && code == 128 + SIGKILL) throw Killed();
        throw std::runtime_error(fmt::format("the game died of '{}' (code {})", command, code));
    }

    // An answer is the length of the complaints, a line break, the complaints, one mark and the
    // result. After "0" and a line break, "-no node" throws "no node"; with any other mark, the
    // rest is returned.
    const std::size_t line = answer->find('\n');
    const std::size_t size = std::stoull(answer->substr(0, line));
    const std::string complaints = answer->substr(line + 1, size);
    // The complaints are kept before the result is looked at, so that a failed command does not
    // lose them.
    for (std::string& text : Split(complaints, ComplaintEnd)) {
        if (!text.empty()) _complaints.push_back(std::move(text));
    }
    const std::string result = answer->substr(line + 1 + size);
    if (result.starts_with('-')) throw std::runtime_error(result.substr(1));
    return result.substr(1);
}

std::string Robot::Quote(const std::string& word) {
    // A word must not contain both kinds of quotes, since nothing is escaped.
    const char quote = word.contains('\'') ? '"' : '\'';
    return quote + word + quote;
}

Picture Robot::Shoot() {
    return ReadPixels(Send("pixels"));
}

std::string Robot::Ask(std::string (*question)(app::Game&)) {
    // The address of the function travels as a number. It is valid in the game because `fork`
    // copies the process with all its code at the same addresses.
    return Send("call " + std::to_string(reinterpret_cast<std::uintptr_t>(question)));
}

void Robot::Ask(void (*change)(app::Game&)) {
    Send("change " + std::to_string(reinterpret_cast<std::uintptr_t>(change)));
}

void Robot::Kill() {
    // The clock has to be asked while the game still runs; the next start goes on from that time.
    _options.utcTicks = std::stoll(Send("clock"));
    kill(_process, SIGKILL);
    Reap();
    Start();
}

// Only sets the moment, in real time rather than the game's. The kill itself happens in `Send`,
// which then throws `Killed` and starts no new game.
void Robot::KillAfter(double seconds) {
    _killTime = std::chrono::steady_clock::now() + std::chrono::microseconds(std::llround(seconds * 1e6));
}

void Robot::Restart() {
    _options.utcTicks = std::stoll(Send("clock"));
    // After a bad exit code the game stays stopped, and the error goes to the caller.
    if (const int code = Quit()) throw std::runtime_error(fmt::format("the game ended with code {}", code));
    Start();
}

int Robot::Quit() {
    Send("quit");
    return Reap();
}

Picture Robot::Film(double seconds, double interval) {
    std::vector<Shot> shots;
    // The small addend makes up for rounding: 0.3 / 0.1 gives slightly less than 3 and would lose
    // the last shot. There is a shot at time 0 as well, so 2 seconds at 0.1 make 21.
    const auto last = static_cast<int>(std::floor(seconds / interval + 1e-6));
    for (int i = 0; i <= last; ++i) {
        if (i > 0) Wait(interval);
        shots.push_back({fmt::format("{:.2f} s", i * interval), Shoot()});
    }
    return MakeSheet(shots, shots.size() <= 12 ? 6 : 8);
}

std::string Robot::Do(std::string_view script, Line line) {
    std::string said;
    for (const std::string& command : ReadCommands(script)) {
        const std::string text = DoFor(line, command);
        said += text;
        if (!text.empty() && !text.ends_with('\n')) said += '\n';
    }
    return said;
}

std::string Robot::DoFor(const Line& line, const std::string& command) {
    try {
        return DoOne(command);
    } catch (const std::exception& error) {
        if (line.line() == 0) throw;
        throw std::runtime_error(fmt::format("{}:{}: {}", line.file_name(), line.line(), error.what()));
    }
}

std::string Robot::DoOne(const std::string& command) {
    const std::vector<std::string> words = ReadWords(command);
    const std::string& verb = words.at(0);
    // The count includes the verb, so "shot a.png" has 2 words.
    const auto need = [&](std::size_t count, const char* form) {
        if (words.size() != count) throw std::invalid_argument(std::string("say it like this: ") + form);
    };
    const auto count = [&](int usual) {
        return words.size() > 1 ? static_cast<int>(ReadNumber(words[1])) : usual;
    };
    // "soak 50 7" plays 50 games with seed 7; without the third word the seed is 1.
    const auto seed = [&] { return words.size() > 2 ? static_cast<std::uint64_t>(ReadNumber(words[2])) : 1; };
    if (verb == "shot") {
        need(2, "shot a.png");
        WriteFile(words[1], EncodePng(Shoot()));
    } else if (verb == "film") {
        need(4, "film 2 0.1 a.png (seconds, interval, file)");
        const double interval = ReadNumber(words[2]);
        if (interval <= 0) throw std::invalid_argument("the interval must be above 0");
        WriteFile(words[3], EncodePng(Film(ReadNumber(words[1]), interval)));
    } else if (verb == "compare") {
        need(3, "compare a.png design.png");
        // A picture is taken only if the file does not exist yet; otherwise the one on disk is
        // compared. For "a.png" the sheet is named "a.compare.png".
        if (!FileExists(words[1])) WriteFile(words[1], EncodePng(Shoot()));
        const Comparison comparison = Compare(ReadPicture(words[1]), ReadPicture(words[2]));
        const std::string sheet = words[1].substr(0, words[1].rfind('.')) + ".compare.png";
        WriteFile(sheet, EncodePng(comparison.sheet));
        return fmt::format("{}: {:.1f} % of the pixels differ", sheet, comparison.difference * 100);
    } else if (verb == "soak") {
        RandomPlayer(*this, seed()).Play(count(1000));
    } else if (verb == "tour") {
        if (words.size() != 3) need(2, "tour FOLDER [walk]");
        // The tour gets the options as first passed in, without the scratch folder and the clock
        // that this robot has added.
        return Tour(_firstOptions, words[1]).Walk(words.size() > 2 ? words[2] : "");
    } else if (verb == "right" || verb == "wrong") {
        EnterDigit(*this, verb == "right");
    } else if (verb == "fill") {
        LevelPlayer(*this).SolveAllButOne();
    } else if (verb == "kills") {
        return Kills(seed()).Run(count(100));
    } else if (verb == "damage") {
        return RunDamageCommand(words);
    } else if (verb == "monkey") {
        return RunMonkeys(count(1000), seed());
    } else if (verb == "zone") {
        // Sent first, so that a zone the game refuses with an error is not kept for the next
        // start.
        Send(command);
        _options.timeZone = words[1];
    } else if (verb == "year") {
        const int days = words.size() > 2 ? static_cast<int>(ReadNumber(words[2])) : 400;
        // The words are name, days, seed and delay. The outer `seed` reads the third word, which
        // holds the days here, so this one takes its place.
        const auto seed = words.size() > 3 ? static_cast<std::uint64_t>(ReadNumber(words[3])) : 1;
        const double answerDelay = words.size() > 4 ? ReadNumber(words[4]) : 0;
        return year::Year(year::Habits::Named(words.size() > 1 ? words[1] : ""), seed, answerDelay)
            .Tell(days);
    } else if (verb == "kill") {
        Kill();
    } else if (verb == "restart") {
        Restart();
    } else if (verb == "quit") {
        return fmt::format("the game ended with code {}", Quit());
    } else if (verb == "start") {
        if (IsRunning()) throw std::runtime_error("the game runs already");
        // The link serves this start only, because `Start` clears it.
        if (words.size() > 1) _options.link = words[1];
        Start();
    } else {
        // The game gets the command as it was written, with its quotes, not the split words.
        return Send(command);
    }
    return {};
}

}  // namespace robot
