#pragma once

#include <string>
#include <vector>

#include "TempFolder.h"
#include "robot/Robot.h"
#include "robot/damage/Oddities.h"
#include "robot/damage/SavedPlayer.h"

namespace robot {

// One oddity in one field of a text. The text is named by its key, or by its path in the cloud.
struct Blow {
    std::string text;
    std::string field;
    Oddity oddity;
};

// Gives each field of the saved player's texts each oddity, and examines the game that starts on them.
class DamageSweep {
public:
    enum class Part {
        Values,    // what he has stored
        Settings,  // what the server sends; he comes a week later, so that his events begin under them
        Cloud,     // his documents, which he brings to a new phone; a friend has the same
    };
    explicit DamageSweep(Part part);

    // Tries the blows whose description holds these words, several in each start. Prints each fault and
    // returns their number.
    int Run(const std::string& only = {});
    // Returns what went wrong in one start with these blows; nothing if the game got over them.
    std::string Try(const std::vector<Blow>& blows);
    // Returns the warnings and errors of that start.
    const std::string& Log() const { return _log; }

private:
    using Texts = std::map<std::string, std::string>;

    bool Strike(SavedPlayer& player, const Blow& blow) const;
    bool CanStrike(const Blow& blow) const;
    void Put(SavedPlayer& player, const std::string& name, const std::string& text) const;
    std::vector<Blow> BlowsWith(Oddity oddity, const std::string& only) const;
    std::vector<Blow> Culprits(std::vector<Blow> blows, std::string& fault);
    int CountSilentTexts();
    SessionOptions Prepare(const SavedPlayer& player) const;
    Texts Arrive(Robot& robot) const;
    Texts Examine(const SavedPlayer& player);
    std::string Losses(const Texts& kept, const std::vector<Blow>& blows) const;

    const Part _part;
    SavedPlayer _player = SavedPlayer::Get();
    Texts _texts;
    Texts _whole;  // what an undamaged start keeps
    std::string _log;
    TempFolder _folder;
};

// Runs the command `robot 'damage …'`.
std::string RunDamageCommand(const std::vector<std::string>& words);

}  // namespace robot
