/*
 * Records a player who has used much of the game, and puts him back into a folder from which a new
 * session can start. Record plays through the robot, then gathers the preferences, the values
 * caught during play and the state of the services into one JSON file. Get loads that file, and
 * WriteTo spreads its stored values and services over a folder again. Values keep their kind,
 * text, integer or float, on the way through JSON and back into the preferences.
 */
#include "robot/damage/SavedPlayer.h"

#include <filesystem>

#include "engine/async/FrameLoop.h"
#include "engine/base/DateTime.h"
#include "engine/base/DateTimeExtensions.h"
#include "engine/base/Numbers.h"
#include "engine/base/Text.h"
#include "engine/data/Files.h"
#include "engine/data/preferences/Preferences.h"
#include "meta/daily/rewards/DailyTrophiesProvider.h"
#include "meta/rateus/IRateUsController.h"
#include "robot/EventScreens.h"
#include "robot/LevelPlayer.h"
#include "robot/Survivor.h"
#include "robot/Veteran.h"
#include "robot/damage/Examination.h"
#include "sdk/cloud/CloudFile.h"
#include "sdk/cloud/CloudJson.h"
#include "social/profile/IProfile.h"

namespace robot {

using namespace engine;

namespace {

// The path is relative, so both recording and loading depend on the working directory.
constexpr const char* PlayerFile = "tests/robot/damage/player.json";

// All his events begin on Thursdays.
DateTime LastThursday() {
    // The last start of a recording is five minutes before this moment, and WriteTo starts its
    // sessions exactly at it, so the recorded player moves on in time.
    return {2026, 1, 15, 12};
}

SavedPlayer::Values ValuesOf(const Json& json) {
    SavedPlayer::Values values;
    for (const auto& [key, value] : json.Members()) {
        if (value.IsText()) values[key] = value.As<std::string>();
        if (value.IsNumber()) values[key] = value.As<float>();
        // This check comes after the one for numbers, so that a value which passes both ends up as
        // an integer. Members of other kinds, such as null or a list, are left out.
        if (value.IsInteger()) values[key] = value.As<std::int32_t>();
    }
    return values;
}

Json JsonOf(const SavedPlayer::Values& values) {
    Json json;
    for (const auto& [key, value] : values) {
        if (const auto* text = std::get_if<std::string>(&value)) json[key] = *text;
        if (const auto* integer = std::get_if<std::int32_t>(&value)) json[key] = *integer;
        if (const auto* number = std::get_if<float>(&value)) json[key] = *number;
    }
    return json;
}

// Writes one member on each line, so that a new recording shows what has changed.
std::string InLines(const std::string& name, const Json& object) {
    std::vector<std::string> lines;
    for (const auto& [key, value] : object.Members())
        lines.push_back(Json(key).ToText() + ":" + value.ToText());
    // Only the outer members get lines of their own; a nested value stays on the line of its key.
    // An empty object still gives valid JSON.
    return Json(name).ToText() + ":{\n" + Join(lines, ",\n") + "}";
}

Json ServicesIn(const std::string& folder) {
    Json services;
    for (const char* file : {"remote.json", "memory/tokens.json", "memory/facebook.json",
                             "memory/firebase_user.json", "memory/ads_consent.json"}) {
        // Each of these files must exist, or the recording ends with an exception. The names are
        // kept as keys because WriteTo uses them as paths.
        services[file] = Json::Parse(ReadText(folder + "/services/" + file).value());
    }
    const std::string user = "users/" + services["memory/firebase_user.json"].Get<std::string>("UserId");
    sdk::CloudFile cloud(folder + "/cloud.db", sdk::CloudFile::Access::Read);
    std::vector<sdk::CloudDocument> documents = {cloud.Read(user).document.value()};
    for (const std::string& collection : {user + "/social", user + "/year_recaps"})
        std::ranges::copy(cloud.ReadCollection(collection), std::back_inserter(documents));
    // The documents come from the database but are kept as one more service file, "cloud.json",
    // with the path of each document as its key.
    for (const auto& [path, fields] : documents) services["cloud.json"][path] = sdk::ToCloudJson(fields);
    return services;
}

std::string StoredBattle(app::Game& game) {
    return game.Services().Resolve<Preferences>().GetString("battle_active_level");
}

std::string StoredResult(app::Game& game) {
    return game.Services().Resolve<Preferences>().GetString("cached_final_screen_data");
}

void GrantMedal(app::Game& game) {
    game.Services().Resolve<daily::DailyTrophiesProvider>().GrantTrophy(ToGlobalDay(DateTime(2025, 2, 1)));
}

void PostponeRating(app::Game& game) {
    game.Services().Resolve<meta::IRateUsController>().Cancel();
}

void ChooseName(app::Game& game) {
    game.Services().Resolve<social::IProfile>().Choose("Anna", {}, {});
}

// Returns the values that were stored only for a moment during this play.
SavedPlayer::Values WinInEachMode(Robot& robot, int battles) {
    // Each win overwrites the entry of the one before, so the final screen kept is that of the
    // daily level, which is won last, and the active battle is that of the last round.
    SavedPlayer::Values passing;
    Examination player(robot);
    const auto win = [&] {
        LevelPlayer(robot).SolveAllButOne();
        LevelPlayer(robot).EnterRight();
        // The result is read between the last right entry and the way home, while it is still
        // stored.
        passing["cached_final_screen_data"] = robot.Ask(StoredResult);
        Survivor(robot).GoHome();
    };
    for (int i = 0; i < battles; ++i) {
        player.ComeToBoard(Mode::Battle);
        // One entry is made before the battle is read, so that the sample is a level in progress.
        LevelPlayer(robot).EnterRight();
        passing["battle_active_level"] = robot.Ask(StoredBattle);
        win();
    }
    for (const Mode mode : {Mode::Set, Mode::Daily}) {
        player.ComeToBoard(mode);
        win();
    }
    return passing;
}

// Leaves an unfinished level in three modes, each with a right entry, a note and a wrong entry. An
// unfinished battle is sampled by WinInEachMode instead.
void BeginLevels(Robot& robot) {
    for (const Mode mode : {Mode::Daily, Mode::Set, Mode::Classic}) {
        Examination(robot).ComeToBoard(mode);
        LevelPlayer player(robot);
        player.EnterRight();
        player.EnterNote();
        player.EnterWrong();
        Survivor(robot).GoHome();
    }
}

void GiveUpLevel(Robot& robot) {
    robot.Do(
        "tap main_screen/new_game; wait 0.6; tap difficulty#2; tap start_dialog/start; gone main_screen");
    Survivor(robot).GoHome();
}

}  // namespace

const SavedPlayer& SavedPlayer::Get() {
    // The file is read on the first call and kept for the rest of the process, so a Record after
    // that does not change what Get returns. If loading throws, the next call tries again.
    static const SavedPlayer player = [] {
        const Json json = Json::Parse(ReadText(PlayerFile).value());
        return SavedPlayer{ValuesOf(json["stored"]), ValuesOf(json["passing"]), json["services"]};
    }();
    return player;
}

void SavedPlayer::Record() {
    const TempFolder scratch;
    const std::string folder = scratch / "run";
    Robot robot(Veteran().CopyTo(folder));
    const auto comeBackAt = [&](DateTime time) {
        // The clock is set while the game is stopped, so the game meets the new time as it starts,
        // as after a real absence.
        robot.Quit();
        robot.Options().utcTicks = time.Ticks();
        robot.Do("start");
        Survivor(robot).Arrive();
        Survivor(robot).GoHome();
        Examination(robot).VisitScreens();
    };
    Survivor(robot).Arrive();
    GiveUpLevel(robot);
    robot.Ask(GrantMedal);
    robot.Ask(PostponeRating);
    robot.Ask(ChooseName);
    WinInEachMode(robot, 6);
    comeBackAt(LastThursday().AddHours(-2));
    comeBackAt(LastThursday().AddHours(-1));
    // The values from the first round of wins are dropped; these, from the later visit, go into
    // the file.
    const Values passing = WinInEachMode(robot, 1);
    BeginLevels(robot);
    comeBackAt(LastThursday().AddMinutes(-5));
    robot.Quit();
    // Any complaint ends the recording before the file is written, so an earlier recording stays
    // intact.
    if (!robot.Complaints().empty()) throw std::runtime_error(robot.Complaints().front());

    // The game stores the settings again when it starts.
    Values stored = StoredIn(folder);
    std::erase_if(stored, [](const auto& entry) { return entry.first.ends_with("_settings"); });
    WriteFile(PlayerFile, "{" + InLines("stored", JsonOf(stored)) + ",\n" +
                              InLines("passing", JsonOf(passing)) + ",\n" +
                              InLines("services", ServicesIn(folder)) + "}\n");
}

SessionOptions SavedPlayer::WriteTo(const std::string& folder) const {
    // The sweep uses one folder for start after start. Clearing it first keeps the files of one
    // start from reaching the next.
    DeleteFolder(folder);
    CreateFolder(folder + "/services/memory");
    for (const auto& [file, json] : services.Members())
        WriteFile(folder + "/services/" + file, json.ToText());
    StoreIn(folder, stored);
    return {.folder = folder, .utcTicks = LastThursday().Ticks(), .isNew = true};
}

std::string SavedPlayer::Document() const {
    return "users/" + services["memory/firebase_user.json"].Get<std::string>("UserId");
}

void StoreIn(const std::string& folder, const SavedPlayer::Values& values) {
    // The loop and the log capture are declared before the preferences, so they are destroyed
    // after them and still exist while the preferences close.
    const FrameLoop loop;
    const LogCapture quiet;
    Preferences preferences(folder + "/prefs.db");
    for (const auto& [key, value] : values) {
        if (const auto* text = std::get_if<std::string>(&value)) preferences.SetString(key, *text);
        if (const auto* integer = std::get_if<std::int32_t>(&value)) preferences.SetInt(key, *integer);
        if (const auto* number = std::get_if<float>(&value)) preferences.SetFloat(key, *number);
    }
}

SavedPlayer::Values StoredIn(const std::string& folder) {
    // This reads the copy beside the database, not "prefs.db" itself, and throws if the copy
    // cannot be read.
    const PreferenceValues values = PreferencesCopy(folder + "/prefs.db.copy").Read().value().values;
    return {values.begin(), values.end()};
}

std::map<std::string, std::string> ShippedSettings() {
    std::map<std::string, std::string> settings;
    for (const auto& file : std::filesystem::directory_iterator("assets/RemoteConfigs")) {
        // The file name without its extension becomes the key, so "a.json" is the setting "a". The
        // map sorts the keys, so the unspecified order of the directory does not matter.
        if (file.path().extension() == ".json") settings[file.path().stem()] = ReadText(file.path()).value();
    }
    return settings;
}

std::string TextOf(const PreferenceValue& value) {
    if (const auto* integer = std::get_if<std::int32_t>(&value)) return std::to_string(*integer);
    if (const auto* number = std::get_if<float>(&value)) return ShortText(*number);
    // Whatever is neither an integer nor a float must be a text here; a further kind in the
    // variant would make this throw.
    return std::get<std::string>(value);
}

}  // namespace robot
