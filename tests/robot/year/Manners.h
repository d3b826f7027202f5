#pragma once

#include <map>
#include <string>
#include <vector>

#include "robot/Sight.h"
#include "robot/year/Diary.h"

namespace robot::year {

// Watches that the game does not crowd the player: dialogs do not pile up, dots go away, and features open
// one at a time. What it finds goes into the diary.
class Manners {
public:
    Manners(Robot& robot, Diary& diary) : _robot(robot), _diary(diary) {}

    // Call this once for each screen and dialog, when it appears.
    void See(const Sight& sight);
    // Call this when the player is free to choose on this screen. Returns the buttons that have a dot.
    std::vector<std::string> LookAround(const std::string& screen);
    // Call this when the player goes somewhere of his own will, or wants to be on the hub.
    void SetOut() { _isOut = true; }
    void TurnHome() { _isOut = false; }

private:
    void NoteOpening(const std::string& feature);
    void WatchDot(const std::string& dot, bool isShown);

    Robot& _robot;
    Diary& _diary;
    std::vector<std::string> _dialogsInARow;
    std::vector<std::string> _detours;  // what the hub has put before him since he came back to it
    bool _isOut = false;
    std::string _lastScreen;
    int _lastDayOnHub = 0;
    // For each dot, the days on which it was seen since it was last off.
    std::map<std::string, std::set<int>> _daysOfDots;
    std::map<std::int64_t, std::string> _openings;  // the features that opened, by the number of wins
};

// Returns a table of the days on which the player met each feature. It complains of those that came after
// `latestDay`.
std::string ListFeatures(Diary& diary, std::optional<int> latestDay);

}  // namespace robot::year
