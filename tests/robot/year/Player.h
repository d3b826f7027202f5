#pragma once

#include <deque>
#include <set>
#include <string>
#include <vector>

#include "engine/base/Random.h"
#include "robot/Sight.h"
#include "robot/year/Diary.h"
#include "robot/year/Manners.h"
#include "robot/year/Solver.h"

namespace robot::year {

// A person with the game in his hands. He gets around by taps and the back key alone, reads what he is shown,
// follows dots and pointers, and writes it all into his diary.
class Player {
public:
    static constexpr const char* Name = "Anna Berg";  // the name of his account

    Player(Robot& robot, Diary& diary, engine::Random& random, bool isHurried)
        : _robot(robot),
          _diary(diary),
          _random(random),
          _isHurried(isHurried),
          _solver(robot, diary, random, isHurried),
          _manners(robot, diary) {}

    // Plays so many puzzles and ends on the hub, with nothing left to look at. Throws if he gets stuck.
    void Play(int puzzles);
    // Signs in if he has not yet, and finishes a puzzle in progress, since that would stay on the old phone.
    void PrepareForNewPhone();
    // Goes from the hub to this button's screen, and stays there.
    void Visit(const std::string& button, const std::string& screen);

private:
    using Buttons = std::vector<std::string>;
    enum class Wish { None, Classic, Daily, Battle, Set, History };

    // Waits until the game stands still and takes touches.
    Sight Look();
    void Notice(const Sight& sight);
    // Returns false when he is on the hub and has nothing left to do.
    bool Act(const Sight& sight);
    bool TapOnceADay(const Buttons& buttons);
    bool Sometimes(double chance) { return _random.Value() < chance; }

    bool LeaveHub();
    Wish ChoosePuzzle();
    bool StartPuzzle(const std::string& screen);
    void Browse(const Sight& sight);
    void ReadResult(const Sight& sight);

    void Answer(const Sight& sight);
    void FollowPointer(const Buttons& targets);
    // Returns the result: "gold", "stage won", "lost" and the like.
    std::string ReadOutcome(const Sight& sight);
    void FollowStages(const std::string& event, const std::string& result);
    void TakeOffer();
    void RescueStreak(const Sight& sight);
    std::string EventOf(const Sight& sight);

    Robot& _robot;
    Diary& _diary;
    engine::Random& _random;
    bool _isHurried;
    Solver _solver;
    Manners _manners;
    Sight _last;
    int _puzzlesLeft = 0;
    Wish _wish = Wish::None;
    std::multiset<Wish> _playedToday;
    std::set<std::string> _tappedToday;
    Tally _winsAtOutcome;                   // his wins at the last result of each kind of event
    std::map<std::string, int> _stagesWon;  // in the running race of each kind
};

}  // namespace robot::year
