/*
 * Plays the game at random to find states from which it cannot recover. Each action looks at the
 * screen, draws a gesture or a disturbance by weight, and notes it in a trail that is printed with
 * a fault. Complaints in the log are judged after each action; from time to time the player must
 * find his way home, and at the end of a round the saves in the cloud must belong to their
 * accounts. `RunMonkeys` divides the work into rounds, each with its own seed and a fresh copy of
 * the veteran.
 */
#include "robot/monkey/Monkey.h"

#include <array>
#include <fmt/format.h>
#include <fmt/ranges.h>
#include <pugixml.hpp>

#include "data/snapshot/CloudSnapshots.h"
#include "data/snapshot/Snapshot.h"
#include "engine/app/Application.h"
#include "engine/base/DateTime.h"
#include "robot/Choice.h"
#include "robot/LevelPlayer.h"
#include "robot/Questions.h"
#include "robot/Survivor.h"
#include "robot/Veteran.h"
#include "robot/monkey/Scenes.h"
#include "sdk/cloud/CloudFile.h"
#include "sdk/firebase/SimulatedFirebaseAuth.h"
#include "social/friends/FriendsSteps.h"

namespace robot {

using namespace engine;

namespace {

constexpr int ActionsInRound = 1000;
// A full round of 1000 actions has eight ways home, the last of them at its very end.
constexpr int ActionsBetweenWaysHome = 125;
constexpr double LongestWayHome = 60;  // in seconds
constexpr std::size_t TrailLength = 25;

// The game is right to log these, since the monkey brings them about: it cuts the network, turns down the
// simulated chooser of accounts, and lets services fail.
constexpr std::array ProvokedComplaints = {"The cloud cannot be reached",
                                           "The cloud does not answer",
                                           "login got error",
                                           "ServiceError: Unavailable",
                                           "provoked",
                                           "The consent service did not answer in time",
                                           "the server has not confirmed",
                                           "FirebaseRemoteConfigsManager.LoadAsync took more than"};

std::string HasQuit(app::Game& game) {
    return game.Services().Resolve<Application>().HasQuit() ? "yes" : "no";
}

// A save names the account that made it and that player's friend code. Both must belong to the user under
// whom it lies.
void CheckSave(sdk::CloudFile& cloud, const sdk::CloudDocument& user) {
    // Every user must have this field, since `at` throws without it.
    const auto* data = user.fields.at("Data").As<sdk::CloudValue::Map>();
    const data::Snapshot save(data::FromCloud(*data));
    const auto* maker = save.TryRead<std::string>("ProviderID");
    if (!maker) return;  // one of the players with whom a new cloud begins
    // The last part of the path, as "abc" in "users/abc".
    const std::string id = user.path.substr(user.path.rfind('/') + 1);
    // The save tells the maker's id but not the provider it comes from. The user's id is therefore
    // worked out for each of the three providers, and one of them must match.
    const auto isHis = [&](const char* provider) {
        return sdk::SimulatedFirebaseAuth::UserIdOf(provider, *maker) == id;
    };
    if (std::ranges::none_of(std::array{"google.com", "facebook.com", "apple.com"}, isHis))
        throw std::runtime_error(fmt::format("{} has the progress of {}", user.path, *maker));
    const auto* code = save.TryRead<std::string>("SocialID");
    // The codes are compared only if both the save and the cloud have one; a player without a code
    // is no fault.
    const auto known = cloud.Read(user.path + "/social/id").document;
    if (code && known && *known->fields.at("SocialID").As<std::string>() != *code)
        throw std::runtime_error(fmt::format("{} has the friend code of somebody else", user.path));
}

// Only activities listed in the settings are described. A name that was met but is not listed
// there appears in neither list.
std::string DescribeVisits(const std::map<std::string, int>& met) {
    pugi::xml_document activities;
    activities.load_file("assets/settings/Activities.xml");
    std::string reached;
    std::string missed;
    for (const pugi::xpath_node& key : activities.select_nodes("//entry/@_key")) {
        const std::string name = key.attribute().value();
        (met.contains(name) ? reached : missed) +=
            met.contains(name) ? fmt::format(" {} {},", name, met.at(name)) : " " + name;
    }
    return fmt::format("Actions in each activity:{}\nNever reached:{}\n", reached, missed);
}

}  // namespace

void Monkey::Play(int actions) {
    _robot.AllowAllComplaints();  // The monkey judges the complaints itself.
    for (int action = 1; action <= actions; ++action) {
        try {
            // The inner block forgives an error if the game has closed itself, and restarts it;
            // everything else goes to the outer block, which adds the number of the action and the
            // trail.
            try {
                Act();
                // The last action also ends with a way home, so a round of any length is tested at
                // least once.
                if (action % ActionsBetweenWaysHome == 0 || action == actions) MustFindHome();
            } catch (const std::exception&) {
                // The game ends itself when the account is deleted.
                if (!_robot.IsRunning() || _robot.Ask(HasQuit) == "no") throw;
                Do("restart");
            }
            // Comes after the last way home, when the network is on again and the game has had
            // time to save.
            if (action == actions) MustKeepAccountsApart();
            MustBeContent();
        } catch (const std::exception& error) {
            throw std::runtime_error(
                fmt::format("in action {}: {}\n    {}", action, error.what(), fmt::join(_trail, "\n    ")));
        }
    }
}

void Monkey::Act() {
    // The gestures below use this one look for the whole action. After a first tap the places may
    // be out of date, which is how a tap lands on a screen that is just changing.
    _sight = Sight::Of(_robot);
    _reach = Reach::Of(_robot);
    ++_met[_sight.Activity()];
    const bool isInLevel = _sight.Activity() == "GameScreenView";
    const auto drag = [this] {
        const std::string from = _random.Range(0, 2) == 0 ? Anywhere() : SomeTarget();
        Do(fmt::format("drag {} {} 0.1; {}", from, Anywhere(), Pause()));
    };
    // Something happens between the two halves of a tap.
    const auto interruptedTap = [this] {
        const std::string between =
            OneOf(_random, {"key escape", "step 4 0.25", "hide; show", "blur; focus"});
        Do(fmt::format("press {}; {}; release; {}", SomeTarget(), between, Pause()));
    };
    const auto twoTaps = [this] {
        // Both targets come from the same look, so the second is tapped even if the first has
        // opened something over it.
        const std::string first = SomeTarget();
        Do(fmt::format("press {}; release; press {}; release; {}", first, SomeTarget(), Pause()));
    };
    // Online and outside a level the weights add up to 99, of which 56 are plain taps. In a level
    // 25 are added for moves on the board, about a fifth of the whole.
    Choose(
        _random,
        {{56, [this] { TapTarget(); }},
         {5, [this] { Do(fmt::format("press {}; release; step 1", Anywhere())); }},
         {6, twoTaps},
         {3, interruptedTap},
         {6, drag},
         {2,
          [this] { Do(fmt::format("scroll {} {}; step 2 0.1", Anywhere(), OneOf(_random, {-20, -3, 5}))); }},
         {5, [this] { Do("key escape; " + Pause()); }},
         {1, [this] { Do(fmt::format("type {}; key enter", OneOf(_random, {"DELETE", "Ann", "<b>é中"}))); }},
         {6, [this] { Do(OneOf(_random, {"step 8 0.25", "step 8 0.25", "step 24 0.25"})); }},
         {isInLevel ? 25 : 0, [this] { ActInLevel(); }},
         {4, [this] { TroubleAService(); }},
         {2, [this] { LookAway(); }},
         {_isOffline ? 6 : 3, [this] { ChangeWorld(); }}});
}

void Monkey::ActInLevel() {
    LevelPlayer(_robot).WaitForInput();  // A dialog may come meanwhile.
    // The game is asked again, since the look at the start of the action may be outdated after the
    // wait.
    if (!_robot.Shows("board") || !_robot.Ask(CurrentDialog).empty()) return;
    Do(OneOf(_random, {"right", "right", "wrong", "wrong", "fill; right; step 8 0.25"}));
}

// The next calls of this kind are answered late, wrongly or never.
void Monkey::TroubleAService() {
    // A name that stands here twice is drawn twice as often; the same holds for the answers.
    const char* call =
        OneOf(_random, {"firestore.get", "firestore.get", "firestore.query", "firestore.commit",
                        "firestore.transaction", "firebase.signIn", "google.signIn", "facebook.logIn",
                        "functions.call", "remoteConfig.fetch", "consent.update",
                        "consent.showPrivacyOptions", "ads.load", "ads.show", "review.request",
                        "appsFlyer.resolveLink", "appsFlyer.generateInviteLink", "collector.post"});
    const char* answer =
        OneOf(_random, {"never", "never", R"({"delay": 2.5})", R"({"delay": 12})", R"({"delay": 45})",
                        R"({"delay": 300})", R"({"error": 14, "message": "provoked"})",
                        R"({"error": 4, "message": "provoked", "delay": 20})"});
    std::string script;
    // One to three calls in a row get the same answer, so that a repeated attempt may fail as
    // well. The quotes keep an answer in JSON together as one word of the script.
    for (int i = _random.Range(1, 4); i > 0; --i) script += fmt::format("answer {} '{}'; ", call, answer);
    Do(script + "step 1");
}

// The player turns to something else just when he has begun something here.
void Monkey::LookAway() {
    TapTarget();
    Do(fmt::format("hide; step 1 {}; show; {}", _random.Range(3, 700), Pause()));
}

void Monkey::ChangeWorld() {
    const auto switchNetwork = [this] {
        // The flag follows the network, because the script has no toggle and both weights of the
        // network depend on it.
        _isOffline = !_isOffline;
        Do(_isOffline ? "offline" : "online");
    };
    const auto end = [this] {
        Do(OneOf(_random, {"kill", "restart"}));
        // The flag is reset together with the game, so the next switch goes offline again.
        _isOffline = false;
    };
    const auto moveFar = [this] {
        Do("zone " +
           std::string(OneOf(_random, {"Pacific/Kiritimati", "Pacific/Pago_Pago", "Europe/Berlin"})));
    };
    const auto link = [this] {
        Do("link " +
           social::InvitationOf(OneOf(_random, {social::JonasCode, social::MiraCode, social::KofiCode})));
    };
    const auto spoilVideo = [this] {
        Do("answer ads.show " + std::string(OneOf(_random, {"no_reward", "late_reward"})));
    };
    // Offline, the switch has 30 of 49 parts, but online only 4 of 23. As `Act` also comes here
    // twice as often when offline, the network is rarely gone for long.
    Choose(
        _random,
        {{_isOffline ? 30 : 4, switchNetwork},
         {6,
          [this] { Do("hide; step 1 " + std::string(OneOf(_random, {"0", "5", "90", "4000"})) + "; show"); }},
         {2, [this] { Do("blur; step 2 0.1; focus"); }},
         {4, [this] { Do(ClockJump() + "; " + Pause()); }},
         {3, [this] { Do("hide; " + ClockJump() + "; show"); }},
         {1, moveFar},
         {1, link},
         {1, spoilVideo},
         {1, end}});
}

void Monkey::MustFindHome() {
    // The way home is judged with the network on, and the flag must agree with it.
    if (std::exchange(_isOffline, false)) Do("online");
    // `Survivor` drives the robot directly and leaves no trace in the trail, hence this entry.
    Note("the way home");
    const std::int64_t start = std::stoll(_robot.Do("clock"));
    Survivor survivor(_robot);
    survivor.Arrive();
    survivor.GoHome();
    // Measured by the game's clock, in ticks, so the speed of the machine that runs the test does
    // not matter.
    const double seconds = TimeSpan(std::stoll(_robot.Do("clock")) - start).TotalSeconds();
    if (seconds > LongestWayHome)
        throw std::runtime_error(fmt::format("the way home takes {:.0f} s", seconds));
}

void Monkey::MustKeepAccountsApart() {
    // Opened for reading only, as the game is still running on the same file.
    sdk::CloudFile cloud(_robot.Options().folder + "/cloud.db", sdk::CloudFile::Access::Read);
    for (const sdk::CloudDocument& user : cloud.ReadCollection("users")) CheckSave(cloud, user);
}

void Monkey::MustBeContent() {
    while (_judgedComplaints < _robot.Complaints().size()) {
        // The index moves on before the complaint is judged, so each is judged once. One that
        // contains a provoked text anywhere is passed over.
        const std::string& complaint = _robot.Complaints()[_judgedComplaints++];
        const auto isPartOf = [&](const char* part) { return complaint.contains(part); };
        if (std::ranges::none_of(ProvokedComplaints, isPartOf)) throw std::runtime_error(complaint);
    }
}

void Monkey::Do(const std::string& script, const std::string& remark) {
    // Noted before it is played, so that a script that fails is the last entry of the trail.
    Note(remark.empty() ? script : script + "  (" + remark + ")");
    _robot.Do(script);
}

void Monkey::Note(const std::string& what) {
    // Screen and dialog are those seen at the start of the action, not those the script has led
    // to.
    _trail.push_back(fmt::format("{} {}: {}", _sight.screen, _sight.dialog, what));
    if (_trail.size() > TrailLength) _trail.pop_front();
}

void Monkey::TapTarget() {
    // With nothing to tap, time passes instead, so that an animation or a load can end.
    if (_reach.targets.empty()) return Do("step 4 0.25");
    std::vector<Choice> choices;
    for (const Reach::Target& target : _reach.targets) {
        int& taps = _taps[_sight.Activity() + target.name];
        // Targets tapped rarely are preferred: the weight is 1001 for a new one, 501 after one tap
        // and 101 after nine. From 1000 taps on it is 1, so no target is ever ruled out. Taps are
        // counted per activity, and the same name in another activity starts afresh.
        choices.push_back({1 + 1000 / (1 + taps), [&] {
                               ++taps;
                               Do(fmt::format("press {}; release; {}", target.place, Pause()), target.name);
                           }});
    }
    Choose(_random, choices);
}

std::string Monkey::Anywhere() {
    // Drawn in a statement of its own, since the order in which arguments are evaluated is not
    // fixed and x and y could otherwise swap their draws.
    const int x = _random.Range(0, _reach.width);
    return fmt::format("{},{}", x, _random.Range(0, _reach.height));
}

std::string Monkey::SomeTarget() {
    if (_reach.targets.empty()) return Anywhere();
    return _reach.targets[static_cast<std::size_t>(_random.Range(0, std::ssize(_reach.targets)))].place;
}

std::string Monkey::Pause() {
    return OneOf(_random, {"step 1", "step 2 0.06", "step 4 0.15", "step 4 0.15", "step 5 0.25"});
}

// Moves the clock to just before midnight, or by hours, days or a year, mostly forward.
std::string Monkey::ClockJump() {
    const DateTime now(std::stoll(_robot.Do("clock")));
    const double hours = OneOf(_random, {1, 1, 5, 5, 24, 24, 48, 170, 800, 9000, -1, -5, -24, -170, -9000});
    // One jump in four goes to 3.6 seconds before midnight, written as 23:59:56, so that the day
    // changes during the next actions. Of the fifteen other jumps ten go forward and five back.
    const DateTime then = _random.Range(0, 4) == 0 ? now.Date().AddHours(23.999) : now.AddHours(hours);
    return "date " + then.ToText("yyyy-MM-ddTHH:mm:ss");
}

std::string RunMonkeys(int actions, std::uint64_t seed) {
    const Veteran veteran;
    const TempFolder folder;
    std::map<std::string, int> met;
    std::string faults;
    // Each round takes the next seed, and the last takes what is left: 2500 actions from seed 7
    // are rounds of 1000, 1000 and 500 with the seeds 7, 8 and 9.
    for (int left = actions; left > 0; left -= ActionsInRound, ++seed) {
        // The scene depends on the seed alone, so a seed that found a fault leads to the same
        // scene when it is given again.
        const MonkeyScene& scene = MonkeyScene::All()[seed % MonkeyScene::All().size()];
        SessionOptions options = veteran.CopyTo(folder / "run");
        scene.prepare(options);
        Robot robot(options);
        Monkey monkey(robot, seed);
        try {
            robot.Do(scene.opening);
            monkey.Play(std::min(left, ActionsInRound));
            if (robot.Quit() != 0) throw std::runtime_error("the game did not end well");
        } catch (const std::exception& error) {
            const std::string fault = fmt::format("Seed {}, {}, {}\n", seed, scene.name, error.what());
            // Printed at once, since the other rounds still follow; the exception at the end lists
            // only the seeds.
            fmt::print(stderr, "{}", fault);
            faults += fmt::format(" {}", seed);
        }
        // Stands behind the handler, so that visits in a round with a fault count too.
        for (const auto& [activity, count] : monkey.Met()) met[activity] += count;
    }
    if (!faults.empty()) throw std::runtime_error(DescribeVisits(met) + "These seeds found faults:" + faults);
    return DescribeVisits(met);
}

}  // namespace robot
