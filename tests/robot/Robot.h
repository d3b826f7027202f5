#pragma once

#include <optional>
#include <source_location>
#include <string>
#include <string_view>
#include <vector>

#include "engine/render/Picture.h"
#include "robot/Channel.h"
#include "robot/Session.h"

namespace robot {

// Plays the real game in a process of its own, without a window and with clocks that stand still between its
// commands:
//
//     Robot robot;
//     robot.Tap("new_game");
//     EXPECT_EQ(robot.Text("title"), "Easy");
//     robot.Kill();                          // as when the phone's battery dies
//     EXPECT_TRUE(robot.Shows("continue"));
//
// An element is named by its node ("close", "pause_dialog/close", "cell#3") or by its text. Whoever taps
// waits until the element can be reached. What goes wrong is thrown with a sentence that says why.
//
// A warning or error in the game's log fails the test, unless the test has announced it:
//
//     robot.ExpectComplaint("2.json is damaged");
class Robot {
public:
    // The game runs in a new scratch folder, unless the options name a folder.
    explicit Robot(SessionOptions options = {});
    ~Robot();
    Robot(const Robot&) = delete;
    Robot& operator=(const Robot&) = delete;

    // The place in the code that gives a command. Its file and line begin the sentence that says why the
    // command failed; `{}` leaves them out.
    using Line = std::source_location;

    // Runs commands as the program `robot` does and returns what they say.
    std::string Do(std::string_view script, Line line = Line::current());

    void Wait(double seconds) { Send("wait " + std::to_string(seconds)); }
    void Until(const std::string& name, Line line = Line::current()) { DoFor(line, "until " + Quote(name)); }
    void Tap(const std::string& name, Line line = Line::current()) { DoFor(line, "tap " + Quote(name)); }
    void Type(const std::string& text) { Send("type " + Quote(text)); }
    void Key(const std::string& name) { Send("key " + Quote(name)); }
    bool Shows(const std::string& name) { return Send("shows " + Quote(name)) == "yes"; }
    std::string Text(const std::string& name, Line line = Line::current()) {
        return DoFor(line, "text " + Quote(name));
    }
    engine::Picture Shoot();

    // Runs a function in the game's process, for what no player can see. It must capture nothing.
    std::string Ask(std::string (*question)(app::Game&));
    void Ask(void (*change)(app::Game&));

    // Kills the game's process without warning, and starts the game again.
    void Kill();
    // `KillAfter` kills the game after this many real seconds, in the middle of whatever it does. The command
    // that is running then throws `Killed`.
    struct Killed {};
    void KillAfter(double seconds);
    // Closes the game and starts it again.
    void Restart();
    // Closes the game and returns its exit code.
    int Quit();
    bool IsRunning() const { return _process > 0; }

    SessionOptions& Options() { return _options; }
    // All warnings and errors that the game has logged.
    const std::vector<std::string>& Complaints() const { return _complaints; }
    // A complaint that contains this text must come before the robot ends.
    void ExpectComplaint(std::string part) { _expected.push_back(std::move(part)); }
    // Complaints that contain this text are allowed, but not required.
    void AllowComplaint(std::string part) { _allowed.push_back(std::move(part)); }
    // This is for tests that damage so much that the complaints cannot all be listed.
    void AllowAllComplaints() { AllowComplaint(""); }

    // A robot that ends calls this for each complaint that was not announced, and each expected one that did
    // not come. The test program sets it.
    static inline void (*OnSurprise)(const std::string& what) = nullptr;

private:
    void ReportSurprises() const;
    static std::string Quote(const std::string& word);
    void Start();
    std::string Send(const std::string& command);
    std::string DoFor(const Line& line, const std::string& command);
    std::string DoOne(const std::string& command);
    engine::Picture Film(double seconds, double interval);
    int Reap();

    const SessionOptions _firstOptions;
    SessionOptions _options;
    std::string _scratch;  // to be deleted at the end
    int _process = 0;
    std::optional<std::chrono::steady_clock::time_point> _killTime;
    std::optional<Channel> _channel;
    std::vector<std::string> _complaints;
    std::vector<std::string> _expected;
    std::vector<std::string> _allowed;
};

}  // namespace robot
