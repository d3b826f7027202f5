/*
 * Plays four days of a player's life through the real game, in a temporary folder, and then hands
 * out copies of that folder. The constructor does the playing and throws if the outcome is not as
 * wanted. CopyTo gives a test its own copy and the options to start on it. The other functions
 * alter such a copy, by a short game on it or by rewriting its remote settings, and leave the
 * original alone.
 */
#include "robot/Veteran.h"

#include "core/eventmachine/IEventMachine.h"
#include "engine/base/DateTime.h"
#include "engine/data/Files.h"
#include "engine/data/json/Json.h"
#include "meta/daily/DailySteps.h"
#include "robot/LevelPlayer.h"
#include "robot/Questions.h"
#include "robot/Survivor.h"

namespace robot {

using namespace engine;

namespace {

constexpr int Thursday = 4;
constexpr int EventsAtOnce = 5;

// Day 1 is the 10th, a Monday, so a day here is also its number in the week: Thursday, 4, gives
// the 13th.
std::int64_t VeteransDay(int day, int hour = 9) {
    return DateTime(2025, 3, 9 + day, hour).Ticks();
}

std::string CountRunningEvents(app::Game& game) {
    return std::to_string(std::ranges::count(game.Services().Resolve<core::IEventMachine>().GetAllEvents(),
                                             core::EventState::Active, &core::IEvent::State));
}

// The folder stays the same and only the clock moves, so the player finds what he left at the last
// visit.
void ComeBack(Robot& robot, std::int64_t ticks) {
    robot.Quit();
    robot.Options().utcTicks = ticks;
    robot.Do("start");
    Survivor(robot).Arrive();
    Survivor(robot).GoHome();
}

// The hub tells only some of its news at each visit.
void HearAllNews(Robot& robot, std::int64_t ticks) {
    // From 9:05 the visits fall at 9:05, 9:06 and 9:07.
    for (int visit = 0; visit < 3; ++visit) ComeBack(robot, ticks + visit * TimeSpan::TicksPerMinute);
}

}  // namespace

std::string Veteran::Settings(int weekDay) {
    Json remote = Json::Parse("{}");
    const auto shipped = [&](const std::string& name) -> Json& {
        // The reference points into the result, so what callers change through it ends up in the
        // returned text.
        return remote[name] = Json::Parse(ReadText("assets/RemoteConfigs/" + name + ".json").value());
    };
    // A request for a rating would cover the hub, so that one keeps its number.
    for (auto& [feature, wins] : shipped("features_activation_settings").Members()) {
        // Only lowers a number: 12 becomes 1, but 0 stays 0.
        if (feature != "rate_us") wins = std::min(wins.As<int>(), 1);
    }
    // These two take a list of days, so 4 is written as [4]; the two below take the bare number.
    for (const char* race : {"climb_race_settings", "dive_race_settings"})
        shipped(race)["start_week_day"] = Json::Parse("[" + std::to_string(weekDay) + "]");
    shipped("competitive_settings")["race_types"].Items()[0]["start_week_day"] = weekDay;
    shipped("postcards_settings")["start_week_day"] = weekDay;
    for (const char* event :
         {"climb_race_settings", "dive_race_settings", "competitive_settings", "postcards_settings"})
        remote[event]["duration_hours"] = 48;
    return remote.ToText();
}

Veteran::Veteran() {
    Robot robot(
        {.folder = _folder.Path(), .utcTicks = VeteransDay(1), .isNew = true, .remote = Settings(Thursday)});
    Survivor player(robot);
    player.Arrive();
    player.Win();
    robot.Do(SignIn);
    for (int day = 2; day <= Thursday; ++day) {
        ComeBack(robot, VeteransDay(day));
        player.Win();
    }
    HearAllNews(robot, VeteransDay(Thursday) + TimeSpan::FromMinutes(5).Ticks());
    player.ComeToBoard();
    LevelPlayer(robot).EnterRight();
    player.GoHome();
    if (robot.Ask(CountRunningEvents) != std::to_string(EventsAtOnce))
        throw std::runtime_error("not all events run for the veteran: " + robot.Do("texts"));
    // Complaints are read after quitting, so that those raised on the way out count too.
    robot.Quit();
    if (!robot.Complaints().empty()) throw std::runtime_error(robot.Complaints().front());
}

SessionOptions Veteran::CopyTo(const std::string& folder) const {
    CopyRunFolder(_folder.Path(), folder);
    // Must be later than the last visit of the constructor, at 9:07, or the clock would run
    // backwards for the copy.
    return {.folder = folder,
            .utcTicks = VeteransDay(Thursday) + TimeSpan::FromMinutes(10).Ticks(),
            .isNew = true};
}

void Veteran::Change(const SessionOptions& options, const std::vector<void (*)(app::Game&)>& changes) {
    Robot robot(options);
    Survivor(robot).Arrive();
    for (const auto change : changes) robot.Ask(change);
    robot.Do("step 1; quit");
}

void Veteran::ChangeSettings(const SessionOptions& options, const std::string& remote) {
    const std::string path = options.folder + "/services/remote.json";
    Json settings = Json::Parse(ReadFile(path).value());
    const Json changes = Json::Parse(remote);
    // A member replaces the old one whole and is not merged with it, so a feature's settings must
    // be given in full.
    for (const auto& [key, value] : changes.Members()) settings[key] = value;
    WriteFile(path, settings.ToText());
}

void Veteran::HaveOffer(SessionOptions& options) {
    ChangeSettings(options, R"({"offers_settings": {"enabled": true, "always_active": true,
                                "hints": {"enabled": true, "amount": 3}}})");
    Robot robot(options);
    Survivor player(robot);
    player.Arrive();
    player.Win();
    player.ComeToBoard();
    player.GoHome();
    robot.Quit();
}

void Veteran::LackOneDayForMedal(SessionOptions& options) {
    Robot robot(options);
    HearAllNews(robot, DateTime(2025, 3, 31, 9).Ticks());
    // For the caller's next game, an hour after the first of the three visits above.
    options.utcTicks = DateTime(2025, 3, 31, 10).Ticks();
    robot.Ask(daily::Unlock);
    robot.Ask(daily::WinPastDays<30, 0>);
    robot.Quit();
}

}  // namespace robot
