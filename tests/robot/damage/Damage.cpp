/*
 * Spoils the folder of a saved game in random ways and checks that the game still starts, keeps
 * the player's progress where it can, and can be played on. The constructor plays a game in the
 * folder "whole", which then stays as it is. Undo copies it to "run", where damage is done and
 * later games are played. All random choices come from one generator, so a seed repeats the same
 * damage as long as the calls and the lists they draw from keep their order.
 */
#include "robot/damage/Damage.h"

#include <algorithm>
#include <filesystem>
#include <fmt/format.h>
#include <limits>

#include "engine/base/EnumExtensions.h"
#include "engine/data/Files.h"
#include "engine/data/Resources.h"
#include "robot/LevelPlayer.h"
#include "robot/Survivor.h"
#include "robot/damage/Examination.h"
#include "robot/damage/SavedPlayer.h"

namespace robot {

using namespace engine;

namespace {

// Range leaves out its upper end, so five items give an index from 0 to 4. The list must not be
// empty.
template <class List>
auto OneOf(Random& random, const List& list) {
    return list[static_cast<std::size_t>(random.Range(0, static_cast<int>(list.size())))];
}

// The levels are those that come with the game, under another name.
void Serve(const std::string& folder) {
    CreateFolder(folder + "/content/7");
    // The count must match easy_levels_count in ServedSettings.
    for (int i = 0; i < 4; ++i) {
        WriteFile(fmt::format("{}/content/7/{}.json", folder, i),
                  Resources().Text(fmt::format("Levels/Easy/{}", i)).value());
    }
    WriteFile(folder + "/content/lives-5.json", R"({"default_max_lives": 5})");
    // Maps the made-up server to the content folder, so that the addresses in ServedSettings lead
    // to the files written above.
    WriteFile(folder + "/http.json", R"({"https://content.example/": "content"})");
}

constexpr const char* ServedSettings = R"({
        "levels_settings": {"easy_url": "https://content.example/7", "easy_levels_count": 4},
        "lives_settings": "https://content.example/lives-5.json",
        "offers_settings": {"enabled": true, "always_active": true, "hints": {"enabled": true}}})";

}  // namespace

// SpoilValues reports a value by its place here: "odd #6" is the last, a JSON object that breaks
// off inside its first key, with bytes that are not UTF-8 and a hundred thousand brackets.
std::vector<PreferenceValue> OddValues() {
    return {std::numeric_limits<std::int32_t>::max(),
            std::numeric_limits<std::int32_t>::min(),
            std::numeric_limits<float>::quiet_NaN(),
            "9223372036854775807",
            "-9223372036854775808",
            "",
            "{\"\xFF\xFE\x01 [" + std::string(100'000, '[')};
}

// The run ends offline, so that reports wait in their queue, and is killed, so that the database still has
// its log beside it.
Damage::Damage(std::uint64_t seed) : _random(seed) {
    SavedPlayer player = SavedPlayer::Get();
    // This makes the player begin with the first of the downloaded levels.
    for (const char* key : {"level_state_db", "easy_6_index_level_db"}) player.stored.erase(key);
    const Json served = Json::Parse(ServedSettings);
    for (const auto& [key, json] : served.Members()) player.Settings()[key] = json;
    _options = player.WriteTo(_folder / "whole");
    Serve(_folder / "whole/services");
    Robot robot(_options);
    // Changed only after the robot was made, so this game fills "whole" while those started from
    // Options() run in "run".
    _options.folder = _folder / "run";
    Survivor survivor(robot);
    survivor.Arrive();
    survivor.ComeToBoard();
    robot.Do("offline");
    LevelPlayer(robot).EnterRight();
    robot.Do("tap hint; wait 0.5; tap hint; wait 0.5; tap theme; tap settings_dialog/dark; step 60 0.1");
    // Read after the last entry; Once compares what later games find with this.
    _progress = survivor.Progress();
}

// Needed before the first damage too, since the constructor does not make "run".
void Damage::Undo() {
    CopyRunFolder(_folder / "whole", _folder / "run");
}

std::vector<std::string> Damage::Files() const {
    std::vector<std::string> files = {"links"};
    for (const auto& entry : std::filesystem::recursive_directory_iterator(_folder / "whole")) {
        const std::string file = entry.path().lexically_relative(_folder / "whole");
        // What the server holds is not the game's own data, so it is left out, except for
        // services/memory.
        const bool isOfServer = file.starts_with("services/") && !file.starts_with("services/memory/");
        if (entry.is_regular_file() && !isOfServer && file != "cloud.db") files.push_back(file);
    }
    // The order of a directory listing is not defined, and without sorting the same seed would hit
    // other files.
    std::ranges::sort(files);
    return files;
}

void Damage::Spoil(const std::string& file, FileDamage damage) {
    const std::string path = _folder / "run/" + file;
    std::string bytes = ReadFile(path).value_or("");
    // Gives an empty or missing file a hundred zero bytes, so that there is something to spoil and
    // place() does not divide by zero.
    if (bytes.empty()) bytes.resize(100);
    const auto noise = [this] { return static_cast<char>(_random.Next()); };
    const auto place = [&] { return _random.Next() % bytes.size(); };
    switch (damage) {
        case FileDamage::Cut:
            // The new length is always below the old one, so at least one byte is lost.
            bytes.resize(place());
            break;
        case FileDamage::Emptied:
            bytes.clear();
            break;
        case FileDamage::Noise:
            std::ranges::generate(bytes, noise);
            break;
        case FileDamage::Specks:
            // Flips the lowest bit at one place and one more per 2000 bytes: 51 times for a file
            // of 100,000.
            for (std::size_t i = 0; i <= bytes.size() / 2000; ++i) bytes[place()] ^= 1;
            break;
        case FileDamage::Deleted:
            // Returns at once, as the write below would bring the file back.
            return DeleteFile(path);
    }
    WriteFile(path, bytes);
}

std::vector<std::string> Damage::Keys() const {
    // These are tried even if the saved player has no value for them.
    std::vector<std::string> keys = {"cached_final_screen_data", "offer_cooldown_end_time", "language_db",
                                     "index_font_size_db"};
    for (const auto& [key, value] : StoredIn(_folder / "whole")) keys.push_back(key);
    std::ranges::sort(keys);
    return keys;
}

void Damage::Store(const std::vector<std::string>& keys, const PreferenceValue& value) {
    SavedPlayer::Values values;
    for (const std::string& key : keys) values[key] = value;
    StoreIn(_folder / "run", values);
}

std::string Damage::SpoilFiles(bool& isProgressSafe) {
    std::string done;
    bool isDatabaseHit = false;
    bool isCopyHit = false;
    for (const std::string& file : Files()) {
        // Goes on for 0 only, out of 0, 1 and 2, so about a third of the files are hit.
        if (_random.Range(0, 3) > 0) continue;
        const FileDamage damage = OneOf(_random, FileDamages);
        Spoil(file, damage);
        done += fmt::format(" {} {}", file, EnumExtensions<FileDamage>::ToString(damage));
        // The prefix also takes in files beside the database, such as its log, so damage to one of
        // them counts as damage to the database.
        if (file.starts_with("prefs.db")) (file.ends_with(".copy") ? isCopyHit : isDatabaseHit) = true;
    }
    // One of the two must be untouched for the game to be able to restore the progress.
    isProgressSafe = !isDatabaseHit || !isCopyHit;
    return done;
}

std::string Damage::SpoilValues() {
    std::string done;
    for (const std::string& key : Keys()) {
        // Hits about one key in ten.
        if (_random.Range(0, 10) == 0) {
            const std::vector<PreferenceValue> values = OddValues();
            const int index = _random.Range(0, static_cast<int>(values.size()));
            Store({key}, values[static_cast<std::size_t>(index)]);
            done += fmt::format(" {} odd #{}", key, index);
        }
    }
    return done;
}

std::string Damage::Run(int count) {
    std::string said;
    for (int i = 0; i < count; ++i) said += Once() + "\n";
    return said;
}

std::string Damage::Once() {
    Undo();
    // Stays false for spoiled values, which may be the progress itself; then the game only has to
    // start and be playable.
    bool isProgressSafe = false;
    const std::string done = _random.Range(0, 2) == 0 ? SpoilFiles(isProgressSafe) : SpoilValues();
    try {
        Robot robot(Options());
        Survivor survivor(robot);
        survivor.Arrive();
        if (isProgressSafe && survivor.Progress() != _progress)
            throw std::runtime_error("the player had\n" + _progress + "\nbut finds\n" + survivor.Progress());
        survivor.GoHome();
        Examination examination(robot);
        examination.VisitScreens();
        examination.WinLevels();
        examination.CheckLog();
    } catch (const std::exception& error) {
        // Puts the damage before the error, so that a failure can be traced to its cause. The list
        // begins with a space of its own.
        throw std::runtime_error(fmt::format("after{}: {}", done, error.what()));
    }
    return done;
}

}  // namespace robot
