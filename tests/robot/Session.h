#pragma once

#include <cstdint>
#include <optional>
#include <string>
#include <vector>

#include "engine/app/Application.h"
#include "engine/base/Log.h"
#include "robot/Channel.h"
#include "robot/Ear.h"
#include "robot/Stage.h"

namespace app {
class Game;
}

namespace sdk {
class Simulation;
}

namespace robot {

// How the game is started.
struct SessionOptions {
    std::string folder;
    int width = 640;
    int height = 1136;
    std::int64_t utcTicks = 0;
    std::string timeZone = "UTC";  // as the system names it: "Europe/Berlin"
    std::string link;
    std::vector<std::string> gameOptions;
    bool isNew = false;  // a new player is asked for the terms of use and for his skill
    bool hasNotch = false;
    // The game starts as if the player had chosen this language and theme: "German", "dark".
    std::string language;
    std::string theme;
    // These JSON texts are written into the run folder, where they stay for later starts. `remote` holds the
    // settings on the server: {"lives_settings": {...}}. `answers` holds what the outside services say:
    // {"consent.update": {"default": "Obtained"}}.
    std::string remote;
    std::string answers;
};

// This character ends each complaint that is sent to the robot, since a complaint may have several lines.
inline constexpr const char* ComplaintEnd = "\x1E";

// The game's side of the connection. It runs the game with clocks that only the robot moves, and carries out
// the robot's commands.
class Session {
public:
    Session(engine::Application& application, app::Game& game, std::optional<engine::LogCapture>& newLines);

    // Runs in the child process until the robot ends it. Returns the exit code.
    static int Run(const SessionOptions& options, const Channel& channel);

private:
    using Words = std::vector<std::string>;

    void Serve(const Channel& channel);
    std::string Do(const std::string& command);

    sdk::Simulation& Services();
    void Step(double seconds);
    void Wait(double seconds);
    engine::Node& Await(const std::string& name, double seconds);
    void OpenScreen(const std::string& name);
    engine::Vector2 AwaitReachable(const std::string& name, bool mayMove);
    engine::Vector2 PointOf(const Words& words, std::size_t& at);
    void Touch(engine::TouchEvent::Kind kind, engine::Vector2 pixel);
    void Press(engine::Vector2 pixel, double seconds);
    void MoveFinger(engine::Vector2 to, double seconds);
    void PressKey(const std::string& name);
    void Jump(const Words& words);
    std::string Shoot();
    std::string TakeComplaints();

    engine::Application& _application;
    app::Game& _game;
    Stage _stage;
    engine::Vector2 _finger;
    std::optional<Ear> _ear;
    std::optional<engine::LogCapture>& _newLines;  // what was logged since the last answer
    std::string _log;
};

}  // namespace robot
