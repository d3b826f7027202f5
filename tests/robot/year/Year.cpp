/*
 * Lets a player live with the game for a number of days and judges the result. Live opens the game
 * for each evening he plays, and after the last one Part checks what a new phone and a friend get
 * to see. Whatever goes wrong is collected in the diary, and Tell turns it into one exception at
 * the end. The phones have separate folders but share one cloud database, so the old phone has to
 * sync before the others start.
 */
#include "robot/year/Year.h"

#include <fmt/format.h>
#include <ranges>
#include <stdexcept>

#include "engine/base/Text.h"
#include "engine/data/json/Json.h"
#include "robot/Questions.h"
#include "robot/year/PriceList.h"
#include "sdk/simulation/Simulation.h"

namespace robot::year {

using engine::DateTime;

namespace {

// In a run shorter than this, prizes are a matter of luck.
constexpr int DaysOfALongRun = 100;

// This is the only error that may be logged on an evening without a network.
constexpr const char* NoCloud = "The cloud cannot be reached";

// Returns the link that the player would share, which is the last word of the invitation.
std::string SharedLink(app::Game& game) {
    const auto text =
        game.Services().Resolve<sdk::Simulation>().CallsOf("system.share").at(0).Get<std::string>("text");
    // If the text has no space, rfind gives npos, which wraps to 0 here, and the whole text is
    // returned.
    return text.substr(text.rfind(' ') + 1);
}

// Takes a new player on another phone to the hub, and signs him in there.
void SetUpPhone(Robot& robot, const std::string& name) {
    robot.Do("until terms 60; tap terms/agree; until skill_check 60; tap skill_check/intermediate");
    robot.Do("until navigation/back 60; step 20 0.33");
    robot.Do("tap navigation/back; step 5 0.33");
    if (robot.Shows("leave_dialog")) robot.Do("tap leave_dialog/leave; step 5 0.33");
    robot.Do(
        fmt::format("tap main_screen/save_progress; tap sign_in_dialog/google; tap '{}'; gone sign_in_dialog "
                    "60; step 20 0.33",
                    name));
}

}  // namespace

// The robot is built from the habits, the delay and what Phone reads, so those members have to be
// declared before it. A seed of 3725 leaves 125 seconds and starts the first evening 19 hours, 2
// minutes and 5 seconds after firstDay.
Year::Year(Habits habits, std::uint64_t seed, double answerDelay)
    : _habits(std::move(habits)),
      _answerDelay(answerDelay),
      _random(seed),
      _collector(answerDelay > 0),
      _robot(Phone("old phone", _habits.firstDay.AddHours(19).AddSeconds(static_cast<double>(seed % 3600)))),
      _player(_robot, _diary, _random, _habits.isHurried) {
    _robot.AllowAllComplaints();  // Complaints are recorded as faults in the diary.
    _diary.Earn("start", StartAmounts());
}

SessionOptions Year::Phone(const std::string& name, DateTime now) const {
    // Doubled braces print as single ones, so a delay of 0.5 gives {"*": {"default": {"delay":
    // 0.5}}}.
    const std::string slowly = fmt::format(R"({{"*": {{"default": {{"delay": {}}}}}}})", _answerDelay);
    return {.folder = _folder / name,
            .utcTicks = now.Ticks(),
            .gameOptions = {"--cloud", _folder / "cloud.db"},
            .isNew = true,
            .answers = _answerDelay > 0 ? slowly : ""};
}

const Diary& Year::Live(int days) {
    try {
        for (int day = 1; day <= days; ++day) {
            const std::optional<int> puzzles = _habits.puzzlesOn(day, _random.Value());
            // No value means that he does not open the game at all that day, while 0 still opens
            // it and lets him look around.
            if (!puzzles) continue;
            // The game already runs on the first day, so its own clock gives the time.
            Open(day, day == 1 ? Sight::Of(_robot).now : DrawTime(day));
            _player.Play(*puzzles);
            AuditRecords(_robot, _diary, "in the game");
            _complaintsRead = ReadLog(_robot, _complaintsRead, Sight::Of(_robot).isOffline);
        }
        Part();
    } catch (const std::exception& error) {
        // An exception ends the run but becomes a fault, so the diary up to that point is still
        // told.
        _diary.Complain(error.what());
    }
    _features = ListFeatures(_diary, _habits.allMetBy);
    JudgePrizes(days);
    return _diary;
}

// Mostly he plays after dinner; at times before work, or into the next day.
DateTime Year::DrawTime(int day) {
    const double chance = _habits.isHurried ? 1 : _random.Value();
    // Of 100 evenings, about 6 move to 7:00 and 3 to 23:45, and the rest fall between 18:00 and
    // 22:00. A hurried player's chance of 1 always leads to the last case.
    const double hour = chance < 0.06 ? 7 : chance < 0.09 ? 23.75 : _random.Range(18.0F, 22.0F);
    return _habits.firstDay.AddDays(day - 1).AddHours(hour);
}

// The phone mostly ends the game between two evenings, and sometimes keeps it in the background.
void Year::Open(int day, DateTime time) {
    if (day > 1 && _random.Value() < 0.3) {
        // The time until this evening passes as one long step while the game is hidden. The
        // network is put back first, in case the last evening was without one.
        _robot.Do(
            fmt::format("hide; online; step 1 {}; show", (time - Sight::Of(_robot).now).TotalSeconds()));
        _diary.BeginDay(day, time);
        _diary.Write("comes back to the running game");
    } else {
        if (day > 1) {
            Close();
            // The new time is set between closing and starting, so that the next start begins with
            // it.
            _robot.Options().utcTicks = time.Ticks();
            _robot.Do("start");
        }
        _diary.BeginDay(day, time);
    }
    _diary.Count("sessions");
    // He loses the network only after he has signed in, and a hurried player never does.
    if (!_habits.isHurried && _diary.CountOf("sign-ins") > 0 && _random.Value() < 0.04) {
        _robot.Do("step 15 0.33; offline");
        _diary.Write("sits in a train without a network");
    }
}

void Year::Close() {
    if (_robot.Quit() != 0) _diary.Complain("the game ends with an error");
    // The files are gathered after the game has quit, when it no longer writes to them.
    _collector.Gather(_robot.Options().folder, _diary);
}

std::size_t Year::ReadLog(Robot& robot, std::size_t alreadyRead, bool isOffline) {
    const std::vector<std::string>& complaints = robot.Complaints();
    // If 3 of 5 complaints were read before, only the last 2 are looked at. The returned 5 is
    // where the next call goes on.
    for (const std::string& complaint : complaints | std::views::drop(alreadyRead)) {
        if (!isOffline || !complaint.contains(NoCloud)) _diary.Complain("the log says: " + complaint);
    }
    return complaints.size();
}

void Year::LookInAgain() {
    // The clock has to be read before Close, while there is still a game to ask.
    _robot.Options().utcTicks = Sight::Of(_robot).now.AddMinutes(1).Ticks();
    Close();
    _robot.Do("start");
    _diary.Count("sessions");
    // With no puzzles to play, he only deals with what is waiting for him.
    _player.Play(0);
}

// The game syncs with the cloud at each start and after each puzzle, but not after a prize. So the player
// collects what still waits for him, and then starts the game once more.
void Year::Part() {
    LookInAgain();
    _player.PrepareForNewPhone();
    // Signing in or finishing a puzzle may have brought new prizes, so he collects and syncs once
    // more.
    LookInAgain();
    const DateTime now = Sight::Of(_robot).now;
    _player.Visit("bottom_panel/profile", "ProfileScreenView");
    const std::string trophies = _robot.Text("profile_screen/trophies");
    _player.Visit("bottom_panel/friends", "SocialScreen");
    _robot.Do("tap invite; step 10 0.33");
    const std::string invitation = _robot.Ask(SharedLink);
    // The sections are read last and before closing, to be compared with what the new phone
    // receives.
    const auto sections = ReadCloudSections(_robot);
    Close();
    ReadLog(_robot, _complaintsRead);
    // The audit comes after the last Close, which has gathered the final files.
    _collector.Audit(_diary);

    MoveToNewPhone(sections, now.AddMinutes(5));
    ShowFriend(invitation, trophies, now.AddMinutes(10));
}

void Year::MoveToNewPhone(const engine::Json& sections, DateTime now) {
    Robot robot(Phone("new phone", now));
    // He signs in under the same name as on the old phone, since his progress is kept with that
    // account.
    SetUpPhone(robot, Player::Name);
    AuditCloudSections(robot, _diary, sections);
    AuditRecords(robot, _diary, "on the new phone");
    ReadLog(robot);
}

void Year::ShowFriend(const std::string& invitation, const std::string& trophies, DateTime now) {
    Robot robot(Phone("friend's phone", now));
    SetUpPhone(robot, "Luis Romero");
    // The link is opened only after the friend has signed in and reached the hub.
    robot.Do("link " + invitation + "; step 10 0.33; until profile_screen 60");
    const std::string seen = robot.Text("profile_screen/trophies");
    if (seen != trophies) _diary.Complain(fmt::format("his friend sees '{}', not '{}'", seen, trophies));
    ReadLog(robot);
    _diary.Write("his friend sees: " + seen);
}

void Year::JudgePrizes(int days) {
    if (days < DaysOfALongRun) return;
    double items = 0;
    for (const std::string item : {Hints, Lives, AllNotes})
        items += static_cast<double>(_diary.CountOf(item + " from prizes"));
    // 60 items in 140 days make 3 a week.
    const double weekly = items * 7 / days;
    _diary.Write(fmt::format("events have paid him {:.1f} items a week", weekly));
    if (weekly < _habits.leastPrizes) _diary.Complain("the prizes are too hard to win");
    if (weekly > _habits.mostPrizes) _diary.Complain("the prizes are given away");
    // Only a steady player is expected to meet each of these outcomes at least once in a long run.
    if (!_habits.isSteady) return;
    for (const char* outcome :
         {"mountain race: stage won", "mountain race: stage lost", "deep-sea race: stage won",
          "deep-sea race: stage lost", "paper race: gold", "paper race: lost", "space race: gold",
          "space race: lost", "postcard: won", "postcard: lost", "battle week: bronze", "battles lost"}) {
        if (_diary.CountOf(outcome) == 0) _diary.Complain(fmt::format("it never comes to '{}'", outcome));
    }
}

std::string Year::Tell(int days) {
    // Live has to come first, as it fills the diary and the list of features that are printed
    // below.
    Live(days);
    std::string text = _diary.Text() + "\nFirst met\n" + _features + "\nIn all\n";
    for (const auto& [what, count] : _diary.Counts()) text += fmt::format("  {:<32}{}\n", what, count);
    if (_diary.Faults().empty()) return text;
    // The exception carries the whole diary, so a failed run shows what led up to its faults.
    throw std::runtime_error(text + "\nFaults\n  " + engine::Join(_diary.Faults(), "\n  "));
}

}  // namespace robot::year
