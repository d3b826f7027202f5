#pragma once

#include <string>

#include "robot/Session.h"

namespace evening {

// Fills the folder with the run of the robot's veteran, for whom all events run, and gives him five years of
// history in every feature and a dozen friends.
void MakeOldHand(const std::string& folder);

// Lets him come back in the last hour of the events, when their countdowns show seconds. The real program has
// the real date, so this sets the testers' clock for it.
void GoToLastHour(const std::string& folder);

// Copies his folder and returns the options that start a game on the copy.
robot::SessionOptions CopyOldHand(const std::string& folder, const std::string& copy);

}  // namespace evening
