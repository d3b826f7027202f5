#include "robot/damage/DamageSweep.h"

#include <fmt/format.h>
#include <set>
#include <sys/resource.h>

#include "app/Game.h"
#include "data/snapshot/CloudSnapshots.h"
#include "data/snapshot/SnapshotAggregator.h"
#include "engine/base/EnumExtensions.h"
#include "engine/base/Numbers.h"
#include "engine/base/Regex.h"
#include "engine/base/Text.h"
#include "engine/data/Files.h"
#include "engine/data/preferences/Preferences.h"
#include "robot/Survivor.h"
#include "robot/Words.h"
#include "robot/damage/Damage.h"
#include "robot/damage/Examination.h"
#include "sdk/cloud/CloudJson.h"

namespace robot {

using namespace engine;

namespace {

constexpr std::size_t BlowsPerStart = 12;
constexpr double LongestRun = 120;  // in real seconds
constexpr const char* Friend = "users/sample-1";

// The stored values that a player would miss.
const Regex Precious(
    "^(hints|bonus_lives|all_notes_count)_db$|_st_db$|^level_finished|^victories|^better_|_state(_db)?$"
    "|^daily_info|history(_db)?$|_trophies|^profile_|^year_recap_data|^(daily|battle)_.*_count$");

// Each pair names a damaged field and the values that may be lost with it, because they are computed from it.
const std::vector<std::pair<std::string, std::string>> Dependents = {
    {"/Progression/map/DailyLvls", "/Statistics/map/Daily"},
    // The classic statistics are taken as a whole, and the history of levels is made to fit them.
    {"/Statistics", "/Progression/map/LevelHistory"},
    {"daily_info_", "_count"},
    {"event_machine_state", "battle_previous_"},
    {"level_finished_st_db", "_st_db"},
    // A player who seems never to have played is given his first level.
    {"is_auto_open_level_db", "level_state_db"},
};

bool Reaches(const std::string& field, const std::string& name) {
    const auto depends = [&](const auto& pair) {
        return field.contains(pair.first) && name.contains(pair.second);
    };
    // Without its progression, the copy in the cloud is no better than an empty phone.
    const std::string points = SavedPlayer::Get().Document() + "/Data/map/Progression/map/Points";
    return field.starts_with(name) || name.starts_with(field) ||
           (points.starts_with(field) && field != points) || std::ranges::any_of(Dependents, depends);
}

// Returns the value's number, or how many parts its text has. Comparing amounts keeps what a start adds or
// updates from counting as a loss.
std::int64_t AmountOf(const std::string& value) {
    return ParseInt64(value).value_or(std::ranges::count(value, ',') + !value.empty());
}

std::string Describe(const Blow& blow) {
    return fmt::format("{}{} {}", blow.text, blow.field, EnumExtensions<Oddity>::ToString(blow.oddity));
}

std::string Describe(const std::vector<Blow>& blows) {
    std::vector<std::string> parts;
    for (const Blow& blow : blows) parts.push_back(Describe(blow));
    return Join(parts, ", ");
}

// A game that eats memory must not take the machine with it. The sanitizers reserve more than any limit.
void LimitMemory(app::Game&) {
#ifndef SANITIZED
    const rlimit limit{1'500'000'000, 1'500'000'000};
    setrlimit(RLIMIT_DATA, &limit);
#endif
}

std::string StoredNow(app::Game& game) {
    const auto& preferences = game.Services().Resolve<Preferences>();
    const LogCapture quiet;
    Json values;
    for (const auto& [key, value] : SavedPlayer::Get().stored) {
        if (!Precious.IsMatch(key)) continue;
        if (std::holds_alternative<std::string>(value)) values[key] = preferences.GetString(key);
        if (std::holds_alternative<std::int32_t>(value))
            values[key] = std::to_string(preferences.GetInt(key));
    }
    return values.ToText();
}

// Returns the sections of the snapshot, named as fields of the player's document.
std::string SectionsNow(app::Game& game) {
    const data::Snapshot snapshot = game.Services().Resolve<data::ISnapshotAggregator>().Write();
    const Json document = sdk::ToCloudJson(data::ToCloud(*snapshot.Data));
    Json sections;
    for (const auto& [name, value] : document.Members()) {
        if (!value.IsObject() || !value.Has("map")) continue;
        for (const auto& [inner, section] : value["map"].Members()) {
            sections[fmt::format("{}/Data/map/{}/map/{}", SavedPlayer::Get().Document(), name, inner)] =
                section.ToText();
        }
    }
    return sections.ToText();
}

bool IsOnNewPhone(const std::string& key) {
    return std::ranges::any_of(std::array{"consent_", "singIn_", "authentication_", "skill_check_state"},
                               [&](const char* beginning) { return key.starts_with(beginning); });
}

}  // namespace

DamageSweep::DamageSweep(Part part) : _part(part) {
    if (part == Part::Values) {
        // The cloud must not make up for what the phone has lost.
        _player.Cloud()[_player.Document()] = Json::Object();
        for (const SavedPlayer::Values* values : {&_player.stored, &_player.passing}) {
            for (const auto& [key, value] : *values) _texts[key] = TextOf(value);
        }
    } else if (part == Part::Settings) {
        _texts = ShippedSettings();
        for (const auto& [key, json] : _player.Settings().Members()) _texts[key] = json.ToText();
    } else {
        std::erase_if(_player.stored, [](const auto& entry) { return !IsOnNewPhone(entry.first); });
        for (const auto& [path, json] : _player.Cloud().Members()) _texts[path] = json.ToText();
    }
    if (part == Part::Settings) return;
    Robot robot(Prepare(_player));
    _whole = Arrive(robot);
}

// Throws for a text that the cloud cannot hold.
void DamageSweep::Put(SavedPlayer& player, const std::string& name, const std::string& text) const {
    if (_part == Part::Settings) {
        player.Settings()[name] = text;
    } else if (_part == Part::Cloud) {
        sdk::FromCloudJson(player.Cloud()[name] = Json::Parse(text));
    } else if (const auto old = player.stored.find(name);
               old == player.stored.end() || std::holds_alternative<std::string>(old->second)) {
        player.stored[name] = text;
    } else if (std::holds_alternative<float>(old->second)) {
        old->second = ParseFloat(text).value();
    } else {
        old->second = ParseInt(text).value();
    }
}

// Returns false if the blow changes nothing, or cannot happen.
bool DamageSweep::Strike(SavedPlayer& player, const Blow& blow) const {
    std::string text = _texts.at(blow.text);
    const auto stored = player.stored.find(blow.text);
    if (_part == Part::Values && stored != player.stored.end()) {
        if (blow.field.empty() && blow.oddity == Oddity::Missing) return player.stored.erase(blow.text) > 0;
        if (blow.field.empty() && blow.oddity == Oddity::OtherKind) {
            const bool isText = std::holds_alternative<std::string>(stored->second);
            stored->second = isText ? PreferenceValue(7) : PreferenceValue("seven");
            return true;
        }
        text = TextOf(stored->second);
    } else if (_part == Part::Cloud) {
        text = player.Cloud()[blow.text].ToText();
    } else if (const Json* sent = player.Settings().Find(blow.text)) {
        text = sent->IsText() ? sent->As<std::string>() : sent->ToText();
    }
    try {
        Put(player, blow.text, WithOddity(text, blow.field, blow.oddity).value());
        return true;
    } catch (const std::exception&) {
        return false;
    }
}

bool DamageSweep::CanStrike(const Blow& blow) const {
    SavedPlayer player = _player;
    return Strike(player, blow);
}

std::vector<Blow> DamageSweep::BlowsWith(Oddity oddity, const std::string& only) const {
    std::vector<Blow> blows;
    for (const auto& [name, text] : _texts) {
        for (const std::string& field : FieldsOf(text)) {
            // The cloud holds the stored events and achievements as they are, and they have the same readers.
            if (_part == Part::Cloud && (field.contains("/Events/") || field.contains("/Achievements/*")))
                continue;
            // A win of millions passes all ranks, and celebrating each takes longer than the robot waits.
            if ((field.contains("/points_per_level") || field.ends_with("/FinishPoints")) &&
                (oddity == Oddity::LastDay || oddity == Oddity::LargestInt))
                continue;
            const Blow blow{name, field, oddity};
            if (Describe(blow).contains(only) && CanStrike(blow)) blows.push_back(blow);
        }
    }
    return blows;
}

SessionOptions DamageSweep::Prepare(const SavedPlayer& player) const {
    SessionOptions options = player.WriteTo(_folder / "run");
    if (_part == Part::Settings) options.utcTicks += 7 * TimeSpan::TicksPerDay;
    return options;
}

// Returns what the player owns once he has arrived.
DamageSweep::Texts DamageSweep::Arrive(Robot& robot) const {
    Survivor(robot).Arrive();
    const Json found = Json::Parse(robot.Ask(_part == Part::Cloud ? SectionsNow : StoredNow));
    Texts kept;
    for (const auto& [name, value] : found.Members()) kept[name] = value.As<std::string>();
    return kept;
}

// Returns what the player had when he arrived.
DamageSweep::Texts DamageSweep::Examine(const SavedPlayer& player) {
    const SessionOptions options = Prepare(player);
    Robot robot(options);
    robot.AllowAllComplaints();
    robot.KillAfter(LongestRun);
    robot.Ask(LimitMemory);
    Survivor survivor(robot);
    Examination examination(robot);
    Texts kept;
    try {
        kept = Arrive(robot);
        survivor.GoHome();
        examination.VisitScreens();
        examination.WinLevels();
        robot.Do("date " + DateTime(options.utcTicks).AddDays(7).ToIso());
        survivor.GoHome();
    } catch (const Robot::Killed&) {
        throw std::runtime_error("the game hangs");
    } catch (const std::exception&) {
        examination.CheckLog();
        throw;
    }
    examination.CheckLog();
    _log = Join(robot.Complaints(), "\n");
    return kept;
}

std::string DamageSweep::Losses(const Texts& kept, const std::vector<Blow>& blows) const {
    std::string lost;
    for (const auto& [name, value] : _whole) {
        const auto explains = [&](const Blow& blow) { return Reaches(blow.text + blow.field, name); };
        const bool isLess = !kept.contains(name) || AmountOf(kept.at(name)) < AmountOf(value);
        if (isLess && std::ranges::none_of(blows, explains)) lost += " " + name;
    }
    return lost.empty() ? "" : "also lost:" + lost;
}

std::string DamageSweep::Try(const std::vector<Blow>& blows) {
    SavedPlayer player = _player;
    for (const Blow& blow : blows) {
        // An earlier blow may have removed this blow's field, which is no fault.
        if (!Strike(player, blow) && !CanStrike(blow)) return Describe(blow) + " changes nothing";
    }
    if (_part == Part::Cloud) {
        const std::string own = player.Cloud()[player.Document()].ToText();
        const std::string code = TextOf(SavedPlayer::Get().stored.at("social_id"));
        player.Cloud()[Friend] = Json::Parse(Replace(own, code, "01QVRDZT"));
    }
    try {
        return Losses(Examine(player), blows);
    } catch (const std::exception& error) {
        return error.what();
    }
}

// Halves the blows for as long as one half fails by itself.
std::vector<Blow> DamageSweep::Culprits(std::vector<Blow> blows, std::string& fault) {
    if (blows.size() < 2) return blows;
    const auto middle = blows.begin() + std::ssize(blows) / 2;
    for (const std::vector<Blow>& half :
         {std::vector(blows.begin(), middle), std::vector(middle, blows.end())}) {
        if (std::string own = Try(half); !own.empty()) return Culprits(half, fault = own);
    }
    return blows;
}

// Cuts each JSON text short, one at a time, and counts those for which the game fails or logs nothing.
int DamageSweep::CountSilentTexts() {
    int silent = 0;
    for (const auto& [name, text] : _texts) {
        if (FieldsOf(text).size() < 2 || _part == Part::Cloud) continue;
        std::string fault = Try({{name, "", Oddity::Cut}});
        if (fault.empty() && _log.empty()) fault = "nothing is logged";
        if (!fault.empty()) fmt::print("FAULT after {} Cut: {}\n", name, fault);
        silent += !fault.empty();
    }
    return silent;
}

// Fields that stand near each other go into different starts: a text that is refused for one field would hide
// the others.
int DamageSweep::Run(const std::string& only) {
    int faults = only.empty() || only == "Cut" ? CountSilentTexts() : 0;
    std::set<std::string> known;
    bool hasTried = false;
    for (const Oddity oddity : AllOddities()) {
        const std::vector<Blow> all = BlowsWith(oddity, only);
        hasTried |= !all.empty();
        const std::size_t starts = (all.size() + BlowsPerStart - 1) / BlowsPerStart;
        for (std::size_t start = 0; start < starts; ++start) {
            std::vector<Blow> blows;
            for (std::size_t i = start; i < all.size(); i += starts) blows.push_back(all[i]);
            std::string fault = Try(blows);
            if (fault.empty()) continue;
            ++faults;
            if (known.insert(fault).second) blows = Culprits(blows, fault);
            fmt::print("FAULT after {}: {}\n", Describe(blows), Replace(fault.substr(0, 400), "\n", " | "));
            std::fflush(stdout);
        }
        if (starts > 0)
            fmt::print("{}: {} fields in {} starts\n", EnumExtensions<Oddity>::ToString(oddity), all.size(),
                       starts);
    }
    if (!hasTried) throw std::invalid_argument(fmt::format("no field to damage matches \"{}\"", only));
    return faults;
}

std::string RunDamageCommand(const std::vector<std::string>& words) {
    const std::string what = words.size() > 1 ? words[1] : "100";
    const std::string more = words.size() > 2 ? words[2] : "";
    using Part = DamageSweep::Part;
    const std::map<std::string, Part> parts = {
        {"values", Part::Values}, {"settings", Part::Settings}, {"cloud", Part::Cloud}};
    if (what == "record") {
        SavedPlayer::Record();
    } else if (!parts.contains(what)) {
        const auto seed = static_cast<std::uint64_t>(more.empty() ? 1 : ReadNumber(more));
        return Damage(seed).Run(static_cast<int>(ReadNumber(what)));
    } else if (const int faults = DamageSweep(parts.at(what)).Run(more)) {
        throw std::runtime_error(fmt::format("the game did not get over {} starts", faults));
    }
    return {};
}

}  // namespace robot
