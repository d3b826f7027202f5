/*
 * Runs the game in a process of its own and carries out text commands on it, one after the other.
 * Session::Run sets the time zone, the stopped clocks and the stored files, builds the game and
 * hands it to a Session. There Serve takes a command, lets Do carry it out and sends back the
 * answer with the log's new complaints. Waits, touches and keys end in Step, which moves the
 * clocks and runs one frame, so game time stands still between commands. A command that fails
 * throws, and the session goes on with the next.
 */
#include "robot/Session.h"

#include <charconv>
#include <cmath>
#include <csignal>
#include <cstdlib>
#include <ctime>
#include <fmt/format.h>
#include <map>
#include <stdexcept>

#include "app/Game.h"
#include "data/settings/SkillCheckStorage.h"
#include "data/storage/PreferencesStorage.h"
#include "data/storage/SettingsStorage.h"
#include "engine/app/SingleInstance.h"
#include "engine/async/FrameLoop.h"
#include "engine/async/WorkerPool.h"
#include "engine/base/Clock.h"
#include "engine/base/DateTime.h"
#include "engine/data/Files.h"
#include "engine/data/preferences/Preferences.h"
#include "engine/render/Picture.h"
#include "engine/ui/Label.h"
#include "features/collections/achievements/saving/AchievementsStorage.h"
#include "robot/Onlooker.h"
#include "robot/Proofreader.h"
#include "robot/Words.h"
#include "sdk/simulation/Simulation.h"
#include "services/consent/ConsentSettings.h"
#include "social/account/AuthenticationDialogPrompt.h"
#include "ui/activities/IInputBlock.h"
#include "ui/activities/IScreensManager.h"
#include "ui/localization/ILocalization.h"

namespace robot {

using namespace engine;

namespace {

constexpr double FrameLength = 1.0 / 60;
// The thread sanitizer sees a race only where frames and background work run side by side.
constexpr bool IsLookingForRaces = __has_feature(thread_sanitizer);
// How many seconds of game time a command waits for an element before it gives up.
constexpr double Patience = 10;
// This holds the log of some hours of play. The limit keeps the stored log from looking like a leak in the
// game.
constexpr std::size_t LongestLog = 500'000;

const std::map<std::string, Key> Keys = {
    {"escape", Key::Escape}, {"enter", Key::Enter}, {"backspace", Key::Backspace}, {"delete", Key::Delete},
    {"left", Key::Left},     {"right", Key::Right}, {"home", Key::Home},           {"end", Key::End},
};

// Reads a point such as "12,34.5".
std::optional<Vector2> ReadPoint(const std::string& text) {
    Vector2 point;
    const char* end = text.data() + text.size();
    const auto x = std::from_chars(text.data(), end, point.x);
    if (x.ec != std::errc() || x.ptr == end || *x.ptr != ',') return std::nullopt;
    const auto y = std::from_chars(x.ptr + 1, end, point.y);
    // The whole text must be used up. "12,34.5px" is therefore no point, and PointOf takes it for
    // the name of an element.
    return y.ec == std::errc() && y.ptr == end ? std::optional(point) : std::nullopt;
}

// Reads the text as JSON if it looks like JSON, and otherwise as a plain word.
Json ReadAnswer(const std::string& text) {
    return text.starts_with('{') ? Json::Parse(text) : Json(text);
}

// TZ holds for the whole process. The C library takes an unknown zone for UTC without a word, so
// the name is checked against the system's files first. UTC itself needs no file.
void MoveToZone(const std::string& zone) {
    if (zone != "UTC" && !FileExists("/usr/share/zoneinfo/" + zone))
        throw std::invalid_argument("the system knows no time zone '" + zone + "'");
    setenv("TZ", zone.c_str(), 1);
    tzset();
}

// Lets the system kill this process so many real seconds after the beginning of that frame, counted from 0.
void DieInFrame(app::Game& game, int frame, double seconds) {
    FrameLoop::Current()
        .At(FrameStep::Input)
        .Subscribe(&game, [left = std::make_shared<int>(frame), seconds] {
            // The counter is behind a pointer because this lambda cannot change what it captures
            // by value. For frame 2 the calls find 2, 1 and 0, and the third one sets the timer.
            // After that the counter is negative, and the timer is not set again.
            if ((*left)-- != 0) return;
            sigevent signal{};
            signal.sigev_notify = SIGEV_SIGNAL;
            signal.sigev_signo = SIGKILL;
            timer_t timer{};
            timer_create(CLOCK_MONOTONIC, &signal, &timer);
            // A timer set to zero is switched off and would never fire, so one nanosecond is
            // added. 1.5 seconds become 1'500'000'001, which the next line splits into 1 second
            // and 500'000'001 nanoseconds, as the second field must stay below a billion.
            const std::int64_t nanoseconds = std::llround(seconds * 1e9) + 1;
            const itimerspec time{.it_value = {nanoseconds / 1'000'000'000, nanoseconds % 1'000'000'000}};
            timer_settime(timer, 0, &time, nullptr);
        });
}

void PrepareServices(const SessionOptions& options, const RunFolder& folder) {
    const auto write = [&](const char* file, const std::string& json) {
        if (json.empty()) return;
        CreateFolder(folder.Services());
        WriteFile(folder.Services() + file, json);
    };
    write("/remote.json", options.remote);
    write("/answers.json", options.answers);
}

// Stores what a player would have chosen on earlier days, before Run builds the game. It runs at
// each start, also on a folder that is already in use.
void StoreChoices(const SessionOptions& options, const RunFolder& folder) {
    if (options.isNew && options.language.empty() && options.theme.empty()) return;
    Preferences preferences(folder.Preferences());
    data::PreferencesStorage storage(preferences);
    if (!options.isNew) {
        consent::ConsentSettings(preferences).SetTermsUseConfirm(true);
        data::SkillCheckStorage(storage).State.SetValue(data::SkillCheckState::Skipped);
        // This keeps the player's wins from bringing up the suggestion to sign in.
        social::AuthenticationStorage(storage).LastPrompt.SetValue(1'000'000'000);
        // The player already has the achievement that everybody gets on the first screen.
        achievements::AchievementsStorage achievements(storage);
        // A kept folder may hold more achievements by now, and this must not replace them.
        if (!achievements.State.HasValue()) {
            achievements.State.SetValue(R"({"Achievements":[{"Id":"booster","Status":3,"Components":[)"
                                        R"({"$Type":"timestamp","Timestamp":"2024-01-08T12:00:00"}]}]})");
        }
    }
    data::SettingsStorage settings(storage);
    if (!options.language.empty()) settings.Language.SetValue(options.language);
    if (!options.theme.empty()) settings.Theme.SetValue(options.theme);
    preferences.Save();
}

}  // namespace

// The order matters. Zone and clocks come first, so that whatever is built later starts on the
// game's time. The log capture is declared before the application and the game, so it also
// outlives them. The services' files and the player's choices must be in the folder before the
// game is built.
int Session::Run(const SessionOptions& options, const Channel& channel) {
    MoveToZone(options.timeZone);
    StopClocks(options.utcTicks);
    std::optional<LogCapture> log(std::in_place);
    StartOptions start = StartOptions::Parse(options.gameOptions);
    start.link = options.link;
    start.width = options.width;
    start.height = options.height;
    start.isHidden = true;
    const RunFolder folder(options.folder);
    PrepareServices(options, folder);
    SingleInstance instance(folder.Root());
    Application application(std::move(start), folder, instance);
    if (options.hasNotch) application.GetScreen().SetInsets(0.04F, 0.055F);
    StoreChoices(options, folder);
    app::Game game(application);
    if (Onlooker::Current) Onlooker::Current->OnStart(game);
    Session(application, game, log).Serve(channel);
    return 0;
}

Session::Session(Application& application, app::Game& game, std::optional<LogCapture>& newLines)
    : _application(application), _game(game), _stage(application), _newLines(newLines) {
    _log.reserve(LongestLog);
}

void Session::Serve(const Channel& channel) {
    Step(0);
    while (const auto command = channel.Receive()) {
        if (Onlooker::Current) Onlooker::Current->BeforeCommand();
        std::string answer;
        try {
            answer = "+" + Do(*command);
        } catch (const std::exception& error) {
            answer = std::string("-") + error.what();
        }
        const std::string complaints = TakeComplaints();
        // The length in front tells where the complaints end and the answer begins, whatever bytes
        // either of them holds. Without complaints, `shows` sends a 0, a line break and "+yes". A
        // minus in place of the plus marks a failure.
        channel.Send(fmt::format("{}\n{}{}", complaints.size(), complaints, answer));
        if (*command == "quit") return;
    }
}

// Moves the lines logged since the last call into `_log` and returns those that are more than
// plain information.
std::string Session::TakeComplaints() {
    std::string complaints;
    for (const LogLine& line : _newLines->Lines()) {
        if (line.kind != LogKind::Info) complaints += line.text + ComplaintEnd;
        // The older half goes when the line would not fit. The test with >= leaves room for the
        // line break that is added below: 499'999 characters including the line become exactly
        // 500'000.
        if (_log.size() + line.text.size() >= LongestLog) _log.erase(0, LongestLog / 2);
        _log += line.text + "\n";
    }
    _newLines.emplace();
    return complaints;
}

// The first word chooses the branch, and the helpers below read the others from left to right
// through the shared position `at`. Verbs that only act return an empty text, which Serve sends as
// a lone plus.
std::string Session::Do(const std::string& command) {
    const Words words = ReadWords(command);
    const std::string& verb = words.at(0);
    std::size_t at = 1;
    const auto has = [&] { return at < words.size(); };
    const auto next = [&]() -> const std::string& {
        if (!has()) throw std::invalid_argument("'" + verb + "' needs more words behind it");
        return words[at++];
    };
    const auto number = [&](double otherwise) { return has() ? ReadNumber(next()) : otherwise; };

    if (verb == "wait") {
        Wait(number(1));
    } else if (verb == "step") {
        const int count = static_cast<int>(number(1));
        const double seconds = number(FrameLength);
        for (int i = 0; i < count; ++i) Step(seconds);
    } else if (verb == "tap") {
        Press(PointOf(words, at), 0.05);
    } else if (verb == "open") {
        OpenScreen(next());
    } else if (verb == "hold") {
        // The place gets a statement of its own, because C++ leaves the order of a call's
        // arguments open and `number` could otherwise take the first word.
        const Vector2 point = PointOf(words, at);
        Press(point, number(1));
    } else if (verb == "drag") {
        const Vector2 from = PointOf(words, at);
        const Vector2 to = PointOf(words, at);
        Touch(TouchEvent::Kind::Down, from);
        MoveFinger(to, number(0.3));
        Touch(TouchEvent::Kind::Up, to);
    } else if (verb == "press") {
        Touch(TouchEvent::Kind::Down, PointOf(words, at));
    } else if (verb == "move") {
        const Vector2 to = PointOf(words, at);
        MoveFinger(to, number(0.3));
    } else if (verb == "release") {
        Touch(TouchEvent::Kind::Up, _finger);
    } else if (verb == "scroll") {
        const Vector2 point = PointOf(words, at);
        const auto steps = static_cast<float>(number(-1));
        _application.GetInput().Add(
            {.kind = TouchEvent::Kind::Scroll, .position = point, .scroll = {0, steps}});
        Step(FrameLength);
    } else if (verb == "key") {
        PressKey(next());
    } else if (verb == "type") {
        _application.GetInput().Add({.key = Key::Text, .text = next()});
        Step(FrameLength);
    } else if (verb == "until") {
        const std::string& name = next();
        Await(name, number(Patience));
    } else if (verb == "gone") {
        const std::string& name = next();
        const double patience = number(Patience);
        for (double waited = 0; _stage.Find(name); waited += FrameLength) {
            if (waited > patience) throw std::runtime_error("'" + name + "' is still there");
            Step(FrameLength);
        }
    } else if (verb == "shows") {
        return _stage.Find(next()) ? "yes" : "no";
    } else if (verb == "text") {
        // With a patience of 0, Await looks once and runs no frame, so reading a text does not
        // move the game on.
        return _stage.TextOf(Await(next(), 0));
    } else if (verb == "texts") {
        return _stage.Texts();
    } else if (verb == "proofread") {
        return Proofread(_stage, _game);
    } else if (verb == "retext") {
        auto* label = Await(next(), 0).Find<Label>();
        if (!label) throw std::invalid_argument("'" + words[1] + "' is no label");
        label->SetText(_game.Services().Resolve<ui::ILocalization>().Get(next()));
        Step(FrameLength);
    } else if (verb == "tree") {
        return _stage.Describe(has() ? &Await(next(), 0) : nullptr);
    } else if (verb == "hide" || verb == "show") {
        _application.SetVisible(verb == "show");
        Step(0);
    } else if (verb == "blur" || verb == "focus") {
        _application.SetFocused(verb == "focus");
        Step(0);
    } else if (verb == "link") {
        _application.SetVisible(true);
        _application.OpenLink(next());
        Step(FrameLength);
    } else if (verb == "offline" || verb == "online") {
        Services().SetOffline(verb == "offline");
        Step(FrameLength);
    } else if (verb == "answer") {
        const std::string& call = next();
        Services().PrepareNext(call, ReadAnswer(next()));
    } else if (verb == "date") {
        Jump(words);
    } else if (verb == "zone") {
        MoveToZone(next());
        Step(FrameLength);
    } else if (verb == "die") {
        const int frame = static_cast<int>(number(0));
        // This only arms the kill. Frames are counted from the next one, which a later command
        // runs.
        DieInFrame(_game, frame, number(0));
    } else if (verb == "log") {
        // `_log` reaches up to the previous answer. Lines logged since then are still in the
        // capture and are only copied here, as TakeComplaints moves them after this command.
        std::string log = _log;
        for (const LogLine& line : _newLines->Lines()) log += line.text + "\n";
        return log;
    } else if (verb == "listen") {
        _ear.emplace();
    } else if (verb == "heard") {
        if (!_ear) throw std::invalid_argument("'listen' comes first");
        return _ear->TakeHeard();
    } else if (verb == "pixels") {
        return Shoot();
    } else if (verb == "clock") {
        return std::to_string(UtcTicks());
    } else if (verb == "call") {
        // The game's process is a fork of the robot's, so a function has the same address in both.
        const std::uintptr_t address = std::stoull(next());
        return reinterpret_cast<std::string (*)(app::Game&)>(address)(_game);
    } else if (verb == "change") {
        const std::uintptr_t address = std::stoull(next());
        reinterpret_cast<void (*)(app::Game&)>(address)(_game);
    } else if (verb == "quit") {
        _application.Quit();
        // Step throws once the game has quit, so the frame runs only if quitting still needs one.
        if (!_application.HasQuit()) Step(0);
    } else {
        throw std::invalid_argument("the robot does not know '" + verb + "'; 'help' lists what it knows");
    }
    return {};
}

sdk::Simulation& Session::Services() {
    return _game.Services().Resolve<sdk::Simulation>();
}

// Each frame of a session runs here. A sleeping game gets no frame, yet its clocks and background
// work go on.
void Session::Step(double seconds) {
    if (_application.HasQuit()) throw std::runtime_error("the game has ended itself");
    AdvanceStoppedClocks(seconds);
    WorkerPool& workers = _application.Frames().Workers();
    if (!_application.IsAsleep()) {
        // Held workers start nothing while the frame runs, so what a frame finds does not depend
        // on the speed of the threads.
        if (!IsLookingForRaces) workers.Hold();
        if (Onlooker::Current) Onlooker::Current->BeforeFrame();
        _application.RunFrame(seconds);
        if (Onlooker::Current) Onlooker::Current->AfterFrame();
    }
    // The game's clocks run faster than the real ones, so background work would finish too late without this
    // wait. Since the work also begins here, its results come in the next frame, and a run can be repeated.
    workers.WaitUntilDone();
    if (_ear) _ear->Listen(seconds);
}

// Rounds to whole frames: 2 seconds are 120 frames, 0.01 seconds are one and 0.005 seconds none.
void Session::Wait(double seconds) {
    const long frames = std::lround(seconds / FrameLength);
    for (long i = 0; i < frames; ++i) Step(FrameLength);
}

// Looks first and steps afterwards, so 0 seconds means a single look. A later frame may remove the
// node, so the reference is meant for use before the next Step.
Node& Session::Await(const std::string& name, double seconds) {
    for (double waited = 0;; waited += FrameLength) {
        if (Node* node = _stage.Find(name)) return *node;
        if (waited >= seconds) break;
        Step(FrameLength);
    }
    throw std::runtime_error("nothing shows '" + name + "'; there is:\n" + _stage.Texts());
}

// Like a real player, this command waits until the game has a screen and takes input.
void Session::OpenScreen(const std::string& name) {
    const ui::ActivityType type = ui::ActivityType::Named(name);
    if (!type) throw std::runtime_error("there is no screen '" + name + "'");
    auto& screens = _game.Services().Resolve<ui::IScreensManager>();
    const auto& inputBlock = _game.Services().Resolve<ui::IInputBlock>();
    for (double waited = 0; !screens.CurrentScreen() || inputBlock.IsEnable(); waited += FrameLength) {
        if (waited > Patience) throw std::runtime_error("the game takes no input");
        Step(FrameLength);
    }
    screens.Open(type, {}, {});
    Step(FrameLength);
}

// Waits like a player until the element stands still, unless it may move.
Vector2 Session::AwaitReachable(const std::string& name, bool mayMove) {
    std::string reason;
    std::optional<Vector2> before;
    for (double waited = 0; waited <= Patience; waited += FrameLength) {
        const auto pixel = _stage.FindReachablePixel(Await(name, Patience), reason);
        // Standing still means the same pixel in two frames running. In the first round `before`
        // is empty, so at least one frame passes unless the element may move.
        if (pixel && (mayMove || pixel == before)) return *pixel;
        if (pixel) reason = "does not stand still";
        before = pixel;
        Step(FrameLength);
    }
    throw std::runtime_error("'" + name + "' " + reason);
}

// Moves `at` past the word it reads, so `drag` can call it twice for its two ends. A place is
// tried first, and anything else is a name. Only a name is checked for being reachable.
Vector2 Session::PointOf(const Words& words, std::size_t& at) {
    if (at >= words.size())
        throw std::invalid_argument("'" + words[0] + "' needs an element or a place like 320,500");
    const std::string& word = words[at++];
    if (const auto point = ReadPoint(word)) return _stage.ToPixel(*point);
    return AwaitReachable(word, words[0] == "press");
}

// Each touch event gets a frame of its own, so that the game sees them one by one. `_finger` keeps
// the place for `move` and `release`. A sleeping game would run no frame to take the event, hence
// the throw.
void Session::Touch(TouchEvent::Kind kind, Vector2 pixel) {
    if (_application.IsAsleep()) throw std::runtime_error("the game is hidden; 'show' brings it back");
    _finger = pixel;
    _application.GetInput().Add({.kind = kind, .position = pixel});
    Step(FrameLength);
}

// A tap of 0.05 seconds takes five frames: one for the finger going down, three of waiting and one
// for lifting it.
void Session::Press(Vector2 pixel, double seconds) {
    Touch(TouchEvent::Kind::Down, pixel);
    Wait(seconds);
    Touch(TouchEvent::Kind::Up, pixel);
}

void Session::MoveFinger(Vector2 to, double seconds) {
    const Vector2 from = _finger;
    // Half a second makes 30 moves. Very short drags still get two, so that the finger passes a
    // point between start and end. The last move has the fraction 1 and lands on `to`.
    const int steps = std::max(2, static_cast<int>(seconds / FrameLength));
    for (int i = 1; i <= steps; ++i) {
        Touch(TouchEvent::Kind::Move, Lerp(from, to, static_cast<float>(i) / static_cast<float>(steps)));
    }
}

void Session::PressKey(const std::string& name) {
    const auto key = Keys.find(name);
    if (key == Keys.end()) throw std::invalid_argument("there is no key '" + name + "'");
    _application.GetInput().Add({.key = key->second});
    Step(FrameLength);
}

void Session::Jump(const Words& words) {
    const auto moment = words.size() > 1 ? DateTime::FromIso(words[1]) : std::nullopt;
    if (!moment) throw std::invalid_argument("a date looks like 2025-03-12T09:00:00");
    StopClocks(moment->Ticks());
    Step(FrameLength);
}

std::string Session::Shoot() {
    const Picture picture = _application.TakePicture();
    // Width and height go out as raw ints in the machine's own byte order, followed by the pixels,
    // and the reader must take them in the same way. Lengths are given throughout because the
    // bytes may include zeros.
    std::string bytes(reinterpret_cast<const char*>(&picture.width), sizeof(int));
    bytes.append(reinterpret_cast<const char*>(&picture.height), sizeof(int));
    bytes.append(reinterpret_cast<const char*>(picture.pixels.data()), picture.pixels.size());
    return bytes;
}

}  // namespace robot
