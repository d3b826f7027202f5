/*
 * Offers the fuzzer the texts that the game loads again: puzzles, saved levels, events, single
 * records, settings and cloud snapshots. Each reader pairs a function that collects real texts,
 * mostly from the saved player, with one that parses a text and then uses the result as the game
 * would. A refusal in the expected form returns false, while an exception that escapes or a failed
 * `Expect` counts as a fault. The readers work on one running game, so what they store there can
 * still be present when the next text comes.
 */
#include <filesystem>

#include "core/eventmachine/EventMachineStorage.h"
#include "core/eventmachine/EventSerializersProvider.h"
#include "core/eventmachine/IEventMachine.h"
#include "data/settings/ShellRemoteConfigs.h"
#include "data/snapshot/CloudSnapshots.h"
#include "data/snapshot/SnapshotAggregator.h"
#include "data/statistics/LevelTimesArray.h"
#include "data/storage/IStorage.h"
#include "engine/data/Files.h"
#include "engine/data/Resources.h"
#include "engine/data/json/RecordJson.h"
#include "engine/data/preferences/Preferences.h"
#include "features/collections/achievements/saving/IAchievementsSerializer.h"
#include "features/collections/recap/years/YearsRecapData.h"
#include "features/collections/streaks/record/StreakDataSerializer.h"
#include "features/collections/trophies/ITrophyProvider.h"
#include "fuzz/Readers.h"
#include "game/result/FinalScreenDataJsonConverter.h"
#include "meta/history/LevelsHistoryData.h"
#include "model/LevelFactory.h"
#include "model/LevelInfo.h"
#include "model/saving/LevelSerializer.h"
#include "robot/damage/SavedPlayer.h"
#include "sdk/cloud/CloudJson.h"
#include "services/analytics/pipeline/settings/BiConfig.h"
#include "services/analytics/pipeline/store/InternalDataContainer.h"
#include "social/friends/RemoteUser.h"
#include "social/friends/news/Leaderboard.h"

namespace fuzz {

using namespace engine;
using robot::SavedPlayer;

namespace {

using Seeds = std::vector<std::string>;

// A value in `passing` takes precedence over one in `stored`. A key that is in neither makes `at`
// throw, so callers may ask only for keys that the saved player has.
std::string Saved(const std::string& key) {
    const SavedPlayer& player = SavedPlayer::Get();
    return robot::TextOf((player.passing.contains(key) ? player.passing : player.stored).at(key));
}

// Runs the operations that touch most of a level, so that damage which got through parsing shows
// here. The undos come first, while the level still has the moves it was loaded with, and they run
// even if there are fewer than five.
void Play(model::LevelInfo& level) {
    for (int i = 0; i < 5; ++i) level.Undo();
    for (model::PerGridData& grid : level.AllGrids()) {
        if (model::LevelCell* cell = grid.FindWrongCell()) level.ApplyHint(*cell);
    }
    level.IsSolved();
    level.Restart();
}

Seeds PuzzleSeeds() {
    Seeds seeds;
    // The path is relative, so the program has to start in the folder that contains `tests`.
    for (const auto& file : std::filesystem::directory_iterator("tests/model/levels"))
        seeds.push_back(ReadText(file.path()).value());
    for (const std::string pack : {"Easy", "Tutorial", "Sets/6x6", "Sets/samurai"})
        seeds.push_back(Resources().Text("Levels/" + pack + "/0").value());
    return seeds;
}

// Reads the levels of packs and downloads.
bool ReadPuzzle(Container& game, const std::string& text) {
    // The index and the difficulty are not part of the text, so fixed values stand in for what the
    // caller would know.
    const auto level = model::LevelFactory::FromJson(text, 0, model::ComplexityType::Easy);
    if (!level || !level->IsValid()) return false;
    auto& serializer = game.Resolve<model::ILevelSerializer>();
    // A level that was accepted must survive being saved and loaded. This comes before `Play`, so
    // the check sees the level just as it was read.
    Expect(serializer.Deserialize(serializer.Serialize(level.get())) != nullptr, "a level can be continued");
    Play(*level);
    return true;
}

Seeds LevelSeeds() {
    Seeds seeds = {"result\n" + Saved("cached_final_screen_data"), "level\n" + Saved("battle_active_level")};
    for (const auto& [key, value] : SavedPlayer::Get().stored) {
        // Levels are recognised by how their text begins and not by their key, so the saved levels
        // of other modes are found without a list.
        if (Saved(key).starts_with(R"({"$Version")")) seeds.push_back("level\n" + Saved(key));
    }
    return seeds;
}

// Reads the saved levels of all modes, and the stored result.
bool ReadLevel(Container& game, const std::string& text) {
    const NamedText saved(text);
    auto& serializer = game.Resolve<model::ILevelSerializer>();
    // The stored result has a reader of its own. Any other name, even an empty or damaged one, is
    // treated as a level.
    if (saved.name == "result") {
        const game::FinalScreenDataJsonConverter converter(serializer);
        std::shared_ptr<game::FinalScreenData> result;
        // Writing the result back happens inside the same call, so an exception from either
        // direction counts as a refusal.
        return Accepts<std::exception>([&] {
            result = converter.ReadJson(saved.body);
            converter.WriteJson(*result);
        });
    }
    const auto level = serializer.Deserialize(saved.body);
    if (!level) return false;
    Expect(serializer.Deserialize(serializer.Serialize(level.get())) != nullptr,
           "a level can be saved again");
    Play(*level);
    return true;
}

Seeds EventSeeds() {
    Seeds seeds;
    // Splits the saved state of the event machine into its events, one seed for each, with the
    // name that selects the serializer in the first line.
    for (const auto& [name, data] :
         core::EventMachineStorage::Deserialize(Saved("event_machine_state")).Events)
        seeds.push_back(name + "\n" + data);
    return seeds;
}

bool ReadEvent(Container& game, const std::string& text) {
    const NamedText stored(text);
    core::IEventSerializer* serializer = game.Resolve<core::IEventSerializersProvider>().Get(stored.name);
    // A name without a serializer is not wasted: the body is then read as the state of the whole
    // event machine.
    if (!serializer) return core::EventMachineStorage::TryDeserialize(stored.body).has_value();
    std::shared_ptr<core::IEvent> event;
    // Only the reading may throw. Saving the event and loading it again happen outside, so an
    // error there is a fault and not a refusal.
    Accepts<std::exception>([&] { event = serializer->Deserialize(stored.body); });
    if (event)
        Expect(serializer->Deserialize(serializer->Serialize(*event)) != nullptr, "it can be saved again");
    return event != nullptr;
}

// The text of the date is thrown away. Formatting it is the point, since an impossible date can
// stay unnoticed until then.
void LookAt(const trophies::TrophyList& trophies) {
    for (const auto& trophy : trophies) trophy->ClaimDate().ToText("dd MMMM yyyy");
}

// The trophy histories parse their stored text anew each time they are asked.
bool ReadTrophies(Container& game, const NamedText& stored) {
    auto& storage = game.Resolve<data::IStorage>();
    storage.SetData<std::string>(stored.name, stored.body);
    // The providers are expected to log a damaged history and not to throw, so any captured line
    // means that the text was refused.
    const LogCapture log;
    for (const auto* provider : game.ResolveAll<trophies::ITrophyProvider>()) LookAt(provider->GetTrophies());
    // Puts the player's own history back, so that the next text does not meet this damage.
    storage.SetData<std::string>(stored.name, Saved(stored.name));
    return log.Lines().empty();
}

bool ReadStreaks(Container&, const NamedText& stored) {
    const streaks::StreakDataSerializer serializer;
    // An unreadable text gives an empty optional. Once it has been read, `value` throws if the
    // serializer cannot read its own output, and that error is not caught here.
    const auto history = serializer.Deserialize(stored.body);
    return history &&
           serializer.Deserialize(serializer.Serialize(*history)).value().size() == history->size();
}

bool ReadAchievements(Container& game, const NamedText& stored) {
    const auto& serializer = game.Resolve<achievements::IAchievementsSerializer>();
    std::optional<achievements::AchievementsSaveState> state;
    // An exception leaves `state` empty, which is a refusal. `Serialize` runs outside the guard,
    // so it has to cope with whatever was accepted.
    Accepts<std::exception>([&] { state = serializer.Deserialize(stored.body); });
    return state && !serializer.Serialize(*state).empty();
}

bool ReadLeftLevels(Container&, const NamedText& stored) {
    const auto list = meta::LevelsHistoryDataSerializer::Deserialize(stored.body);
    return list && !meta::LevelsHistoryDataSerializer::Serialize(*list).empty();
}

bool ReadYears(Container&, const NamedText& stored) {
    recap::YearsRecapData years;
    if (!Accepts<std::exception>([&] { years = recap::YearsRecapData::FromJson(stored.body); })) return false;
    return !years.ToJson().empty();
}

bool ReadTimes(Container&, const NamedText& stored) {
    using statistics::LevelTimesArray;
    // The damaged list gets one more time, 300, as after a finished level. Only an average that is
    // not above zero counts as a refusal.
    return LevelTimesArray::GetAverage(LevelTimesArray::Add(stored.body, 300)) > 0;
}

bool ReadLeaderboard(Container&, const NamedText& stored) {
    using social::Leaderboard;
    Leaderboard seen;
    if (!Accepts<std::exception>([&] { seen = RecordFromJson<Leaderboard>(stored.body); })) return false;
    // The text plays the leaderboard that was seen last, and the undamaged saved one is the
    // present state. Comparing them must work for any pair that parses.
    const auto now = RecordFromJson<Leaderboard>(Saved(stored.name));
    social::GetAllChanged(seen, now);
    social::GetPreviousPlacesFor(seen, now);
    return true;
}

bool ReadReportsData(Container& game, const NamedText& stored) {
    auto& preferences = game.Resolve<Preferences>();
    preferences.SetString(stored.name, stored.body);
    // The container is built only after the text is in the preferences, from which it takes its
    // values.
    bi::InternalDataContainer values(preferences);
    // Reads the value as an int and writes it as a long, so both conversions meet the damaged
    // data.
    values.SetLong("SessionCount", values.GetInt("SessionCount"));
    return values.Has("IsTest");
}

// Each key serves twice: it is the first line of a seed and the place where the saved player keeps
// the text. A new entry therefore needs a key that `Saved` can find.
const std::map<std::string, bool (*)(Container&, const NamedText&)> RecordReaders = {
    {"battle_history", ReadTrophies},
    {"climb_race_events_history", ReadTrophies},
    {"competition_history_db", ReadTrophies},
    {"daily_trophies_db", ReadTrophies},
    {"postcards_history", ReadTrophies},
    {"streaks_history", ReadStreaks},
    {"achievements_state", ReadAchievements},
    {"levels_history_data", ReadLeftLevels},
    {"year_recap_data", ReadYears},
    {"average_time_array_st_db.Easy", ReadTimes},
    {"social_friends_leaderboard_cache", ReadLeaderboard},
    {"bi_analytics_user_data", ReadReportsData},
};

Seeds RecordSeeds() {
    Seeds seeds;
    for (const auto& [key, read] : RecordReaders) seeds.push_back(key + "\n" + Saved(key));
    return seeds;
}

bool ReadRecord(Container& game, const std::string& text) {
    const NamedText stored(text);
    // The check comes first, as `at` would throw for a name that the fuzzer has changed. Such a
    // text is simply refused.
    return RecordReaders.contains(stored.name) && RecordReaders.at(stored.name)(game, stored);
}

// Each section of the player's cloud document is a seed of its own.
Seeds SnapshotSeeds() {
    const Json& document = SavedPlayer::Get().services["cloud.json"][SavedPlayer::Get().Document()];
    // Wraps a value in an object with a single member. Nested calls rebuild the path, as in
    // {"Statistics": {"map": {inner: section}}}, so a section stays where the snapshot expects it.
    const auto only = [](const std::string& name, const Json& value) {
        return Json(Json::Object{{name, value}});
    };
    Seeds seeds;
    for (const auto& [name, value] : document["Data"]["map"].Members()) {
        // A value without an inner map cannot be divided further and becomes one seed as it is.
        if (!value.IsObject() || !value.Has("map")) {
            seeds.push_back(only(name, value).ToText());
            continue;
        }
        for (const auto& [inner, section] : value["map"].Members())
            seeds.push_back(only(name, only("map", only(inner, section))).ToText());
        // This section is also given whole, which brings its inner parts together in one text.
        if (name == "Statistics") seeds.push_back(only(name, value).ToText());
    }
    return seeds;
}

// Reads the snapshot both as the player's own progress and as a friend's.
bool ReadSnapshot(Container& game, const std::string& text) {
    sdk::CloudValue::Map fields;
    // Only an error in the JSON or its cloud form refuses the text. Everything after this line has
    // to cope with the fields, and the reader then returns true.
    if (!Accepts<JsonError>([&] { fields = sdk::FromCloudJson(Json::Parse(text)); })) return false;
    const data::Snapshot snapshot(data::FromCloud(fields));
    // The comparison comes before the providers read the snapshot, while the game still has the
    // progress from before it.
    for (auto* comparer : game.ResolveAll<data::ISnapshotComparer>()) comparer->CompareTo(snapshot);
    for (auto* provider : game.ResolveAll<data::IFirestoreSnapshotProvider>()) {
        provider->PartialRead(snapshot);
        // A full read may reject a section with either of these two errors, and the other
        // providers still get their turn. `PartialRead` has no such allowance.
        Accepts<JsonError>([&] { Accepts<std::logic_error>([&] { provider->Read(snapshot, nullptr); }); });
    }
    // Writes the progress out again after the providers have read the snapshot, so values they
    // took over must also fit the cloud form.
    data::ToCloud(*game.Resolve<data::ISnapshotAggregator>().Write().Data);

    social::RemoteUser user;
    user.Snapshot = snapshot;
    const auto& converter = game.Resolve<data::SnapshotConverter>();
    user.Profile(converter);
    user.Points(converter);
    user.InstallDate(converter);
    for (const auto* provider : game.ResolveAll<trophies::ISnapshotTrophyProvider>())
        Accepts<std::exception>([&] { LookAt(provider->GetTrophies(snapshot)); });
    return true;
}

Seeds SettingSeeds() {
    // These two settings hold a plain value, so their seeds are written by hand next to the
    // shipped texts.
    Seeds seeds = {"cheat_panel\ntrue", "levels_cache_count\n5"};
    for (const auto& [key, text] : robot::ShippedSettings()) seeds.push_back(key + "\n" + text);
    return seeds;
}

// Gives access to `Parse`, which only reads. `TryParse` would also send a report about each text that it
// refuses.
struct OpenSetting : data::ShellRemoteConfig {
    // C++ lets a derived class form a pointer to a protected member only through its own name. The
    // pointer still has the type of the base, so it can be called on any setting.
    static constexpr auto Read = &OpenSetting::Parse;
};

bool ReadSetting(Container& game, const std::string& text) {
    const NamedText sent(text);
    std::vector<data::ShellRemoteConfig*> settings = game.ResolveAll<data::ShellRemoteConfig>();
    auto& single = game.Resolve<data::ShellRemoteConfigs>();
    // These two are members of one object and are added by hand, so that their names can be found
    // like the others.
    settings.insert(settings.end(), {&single.CheatPanel, &single.LevelsCacheCount});
    const auto setting = std::ranges::find(settings, sent.name, &data::ShellRemoteConfig::NameKey);
    // An unknown name is refused before the iterator is used.
    return setting != settings.end() && Accepts<std::exception>([&] {
               ((*setting)->*OpenSetting::Read)(sent.body);
               // The analytics settings are also applied to a default configuration, because a
               // text that parses can still contain values that do not fit there. An empty text is
               // left out.
               if (sent.name == "bi_settings" && !sent.body.empty()) bi::BiConfig().With(sent.body);
           });
}

}  // namespace

// An entry holds the name used on the command line, the source of the seeds and the reader, in
// that order.
std::vector<Reader> SaveReaders() {
    return {{"puzzles", PuzzleSeeds, ReadPuzzle},    {"levels", LevelSeeds, ReadLevel},
            {"events", EventSeeds, ReadEvent},       {"records", RecordSeeds, ReadRecord},
            {"settings", SettingSeeds, ReadSetting}, {"snapshots", SnapshotSeeds, ReadSnapshot}};
}

}  // namespace fuzz
