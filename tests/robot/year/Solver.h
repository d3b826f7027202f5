#pragma once

#include <deque>
#include <optional>
#include <string>

#include "engine/base/Random.h"
#include "robot/LevelPlayer.h"
#include "robot/Sight.h"
#include "robot/year/Diary.h"

namespace robot::year {

// The player at the board. He takes his time, makes mistakes, uses the aids and now and then gives up.
class Solver {
public:
    Solver(Robot& robot, Diary& diary, engine::Random& random, bool isHurried)
        : _robot(robot), _player(robot), _diary(diary), _random(random), _isHurried(isHurried) {}

    // Notices a puzzle that has begun or ended.
    void See(const Sight& sight);
    // Makes his next move on the board.
    void Move(const Sight& sight);
    // Takes one of the ways out of the dialog of a defeat, or of its warning.
    void AnswerDefeat();
    void PickGrid();
    void FollowPointerToAllNotes();

    bool HasLeftAPuzzle() const { return _left.has_value(); }

private:
    enum class Step { Think, Right, Wrong, Hint, AllNotes, Leave, Fill };

    struct Puzzle {
        Sight::Board board;
        std::deque<Step> steps;
        double secondsOfAThought = 0;
        int mistakes = 0;
        // Each puzzle brings a hint and an all-notes, and one more hint for a player who has none.
        bool hasGiftedHint = true;
        bool hasHintForThePoor = false;
        bool hasGiftedAllNotes = true;
        std::string story;
    };

    void Begin(const Sight::Board& board);
    void Plan(Puzzle& puzzle);
    void End(bool isWon, engine::DateTime now);
    void CountWin(const Puzzle& puzzle, engine::DateTime now);
    void Take(Step step);
    void TakeHint();
    void TakeAllNotes();
    bool TakeLife();
    // Taps the button of an aid and enters its price in the diary. Returns false if the price is a video and
    // none comes.
    bool Pay(const std::string& item, bool isGift, const std::string& videoMark, const std::string& button);
    void Finish(const Sight::Board& board);
    // Draws a random index, with chances in proportion to the weights.
    int Draw(std::initializer_list<int> weights);

    Robot& _robot;
    LevelPlayer _player;
    Diary& _diary;
    engine::Random& _random;
    bool _isHurried;
    std::optional<Puzzle> _puzzle;
    std::optional<Puzzle> _left;  // the classic puzzle that the hub offers to continue
    int _gridsPicked = 0;
    bool _isOffline = false;
};

}  // namespace robot::year
