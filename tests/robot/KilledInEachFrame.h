#pragma once

#include <filesystem>
#include <fstream>
#include <functional>
#include <sstream>
#include <string>
#include <utility>

#include "robot/Robot.h"

namespace robot {

// Shows what a kill in each frame would do, while the game itself plays on. A killed game leaves only its
// folder behind, so after each frame that has stored something a second game starts on a copy of that folder.
class KilledInEachFrame {
public:
    KilledInEachFrame(Robot& robot, std::function<void(Robot& survivor)> check)
        : _robot(robot), _check(std::move(check)), _folder(robot.Options().folder) {}

    // Plays so many frames.
    void Step(int frames = 1) {
        CheckIfStored();
        for (int frame = 0; frame < frames; ++frame) {
            _robot.Do("step 1");
            CheckIfStored();
        }
    }

private:
    void CheckIfStored() {
        std::ostringstream log;
        log << std::ifstream(_folder / "prefs.db-wal", std::ios::binary).rdbuf();
        if (std::exchange(_lastLog, log.str()) == log.str()) return;

        const std::filesystem::path copy = _folder / "killed";
        std::filesystem::remove_all(copy);
        std::filesystem::create_directory(copy);
        for (const char* name : {"prefs.db", "prefs.db-wal", "prefs.db.copy", "services"}) {
            if (!std::filesystem::exists(_folder / name)) continue;
            std::filesystem::copy(_folder / name, copy / name, std::filesystem::copy_options::recursive);
        }
        Robot survivor({.folder = copy, .utcTicks = std::stoll(_robot.Do("clock"))});
        _check(survivor);
    }

    Robot& _robot;
    std::function<void(Robot&)> _check;
    std::filesystem::path _folder;
    std::string _lastLog;
};

}  // namespace robot
