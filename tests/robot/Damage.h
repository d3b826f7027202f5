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

// The folder of a player who has won a level and is in the middle of the next, with downloaded settings and
// levels, and what can happen to it while the game is closed.
class Damage {
public:
    explicit Damage(std::uint64_t seed);

    // The folder is whole again.
    void Undo();
    SessionOptions Options() const { return {.folder = _folder / "run", .isNew = true}; }
    const std::string& Progress() const { return _progress; }

    // All that the game has written, by their paths in the folder.
    std::vector<std::string> Files() const;
    void Spoil(const std::string& file, FileDamage damage);

    std::vector<std::string> Keys() const;
    // As the game itself would store it, so that no check of the file notices.
    void Store(const std::vector<std::string>& keys, const engine::PreferenceValue& value);
    // Replaces one number in the text under this key.
    void ReplaceNumber(const std::string& key, const std::string& number);

    // Damage by chance, and two levels won after each. Says what it did; throws when the game did not get
    // over it.
    std::string Run(int count);

private:
    std::string Once();
    std::string SpoilFiles(bool& isProgressSafe);
    std::string SpoilValues();

    TempFolder _folder;
    engine::Random _random;
    std::string _progress;
};

}  // namespace robot
