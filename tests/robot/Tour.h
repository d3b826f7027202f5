#pragma once

#include <map>
#include <optional>
#include <set>
#include <string>
#include <vector>

#include "TempFolder.h"
#include "robot/Robot.h"
#include "robot/Sheet.h"

namespace robot {

// Visits every screen and dialog of the game, in one language, theme and size of the window, and proofreads
// it. With a folder it leaves a picture of each there, and sheets of them. Each feature has a walk of its own
// in walks/. Every new screen needs a stop in a walk, and a test checks that.
class Tour {
public:
    explicit Tour(SessionOptions options, std::string folder = {})
        : _options(std::move(options)), _folder(std::move(folder)) {}

    // Runs all walks, or only the one with this name. Returns a line for each flaw found on the way.
    std::string Walk(const std::string& only = {});

    // A walk calls this to start a game in a new folder, with these remote settings.
    Robot& Start(const std::string& remote = "{}", bool isNew = false);
    // Plays the script, waits for all motion to end and checks the screen. The script must not name elements
    // by their texts, which differ between languages.
    void Look(const std::string& stop, const std::string& script = {},
              Robot::Line line = Robot::Line::current());
    // Proofreads a label with each of the texts whose keys begin like this.
    void Vary(const std::string& label, const std::string& keys);

private:
    void Proofread(const std::string& stop);
    void EndGame();
    void WriteSheets(const std::string& walk);

    const SessionOptions _options;
    const std::string _folder;
    std::optional<TempFolder> _run;
    std::optional<Robot> _robot;
    std::vector<Shot> _shots;
    std::set<std::string> _visited;  // the classes of the screens and dialogs that this walk has looked at
    std::string _flaws;
};

// A constant of this class registers a walk with the tour. The walk names the classes of the screens and
// dialogs that it is responsible for, and fails when it has no stop at one of them. So no test needs to run
// all walks to know that nothing is left out.
struct TourWalk {
    // The walk's tests get this name too, so it may have only letters, digits and underscores.
    TourWalk(const std::string& name, void (*walk)(Tour&), std::vector<std::string> activities);

    static const std::map<std::string, const TourWalk*>& All();

    void (*const walk)(Tour&);
    const std::vector<std::string> activities;
};

}  // namespace robot
