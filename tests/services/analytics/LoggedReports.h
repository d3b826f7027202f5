#pragma once

#include <string>
#include <vector>

#include "app/Game.h"
#include "data/storage/GenericStorage.h"
#include "data/storage/IDatabase.h"
#include "engine/base/Text.h"
#include "robot/Questions.h"
#include "robot/Robot.h"

namespace analytics {

// From now on the robot's game writes what it reports into its log, also in later runs.
inline void LogReports(robot::Robot& robot) {
    robot.Ask(
        [](app::Game& game) { robot::Stored<data::GenericStorage>(game).IsLoggerEnable.SetValue(true); });
}

// Returns the parameters, as JSON, of the events of this run that contain the word.
inline std::vector<std::string> LoggedReports(robot::Robot& robot, const std::string& word) {
    std::vector<std::string> reports;
    for (const std::string& line : engine::Split(robot.Do("log"), "\n")) {
        if (line.contains("[Event]") && line.contains(word)) reports.push_back(line.substr(line.find('{')));
    }
    return reports;
}

}  // namespace analytics
