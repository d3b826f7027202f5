#pragma once

#include <array>
#include <string>
#include <vector>

#include "TempFolder.h"
#include "engine/base/Random.h"
#include "engine/data/preferences/PreferencesStamp.h"
#include "robot/Robot.h"

namespace robot {

enum class FileDamage { Cut, Emptied, Noise, Specks, Deleted };
constexpr std::array FileDamages = {FileDamage::Cut, FileDamage::Emptied, FileDamage::Noise,
                                    FileDamage::Specks, FileDamage::Deleted};

// Values that no version of the game has stored under most keys: of another kind, or of an absurd size.
std::vector<engine::PreferenceValue> OddValues();

// The folder of the saved player in the middle of a level, with downloaded settings and levels, and what can
// happen to it while the game is closed.
class Damage {
public:
    explicit Damage(std::uint64_t seed);

    // Restores the undamaged folder.
    void Undo();
    SessionOptions Options() const { return _options; }
    const std::string& Progress() const { return _progress; }

    // Returns the paths, within the folder, of all files that the game has written.
    std::vector<std::string> Files() const;
    void Spoil(const std::string& file, FileDamage damage);

    std::vector<std::string> Keys() const;
    // Stores the value the way the game itself would, so that the file still passes its integrity checks.
    void Store(const std::vector<std::string>& keys, const engine::PreferenceValue& value);

    // Damages the folder at random this many times, and examines the game after each. Returns a report, and
    // throws if the game did not recover.
    std::string Run(int count);

private:
    std::string Once();
    std::string SpoilFiles(bool& isProgressSafe);
    std::string SpoilValues();

    TempFolder _folder;
    SessionOptions _options;
    engine::Random _random;
    std::string _progress;
};

}  // namespace robot
