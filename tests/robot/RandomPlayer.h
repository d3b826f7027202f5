#pragma once

#include "engine/base/Random.h"
#include "robot/LevelPlayer.h"

namespace robot {

// Plays one level after the other without any plan: it enters digits and notes, pauses, leaves, comes back,
// loses and wins, closes and kills the game. It throws when the game complains of something, takes no touches
// any more or forgets a level. The same seed gives the same play.
class RandomPlayer {
public:
    RandomPlayer(Robot& robot, std::uint64_t seed) : _robot(robot), _player(robot), _random(seed) {}

    // Plays until this many levels have been started.
    void Play(int games);

private:
    void Step();
    void PlayLevel();
    void AnswerDialog(const std::string& dialog);
    void ChooseLevel();
    void ReturnToLevel();
    void EndGame(bool isKilled);
    void TapAnywhere();

    Robot& _robot;
    LevelPlayer _player;
    engine::Random _random;
    int _games = 0;
    std::string _done;  // the last steps, for the error message
};

}  // namespace robot
