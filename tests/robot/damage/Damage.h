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

    // The folder is whole again.
    void Undo();
    SessionOptions Options() const { return _options; }
    const std::string& Progress() const { return _progress; }

    // All that the game has written, by their paths in the folder.
    std::vector<std::string> Files() const;
    void Spoil(const std::string& file, FileDamage damage);

    std::vector<std::string> Keys() const;
    // As the game itself would store it, so that no check of the file notices.
    void Store(const std::vector<std::string>& keys, const engine::PreferenceValue& value);

    // Damage by chance, and an examination after each. Says what it did; throws when the game did not get
    // over it.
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
