#pragma once

#include <string>

#include "robot/Questions.h"
#include "robot/Robot.h"
#include "ui/activities/IDialogsManager.h"
#include "ui/activities/IScreensManager.h"

// These steps operate the debug screen. A widget is named by its label, a button by its text or as
// "LABEL/button". Where a name is not unique, the title of its group or the first label of its row goes in
// front: "Space race row/Добавить".
namespace cheats {

// Opens the debug screen from wherever the game is, also without "cheat_panel". `key escape` leads back.
inline void OpenDebugScreen(robot::Robot& robot, const std::string& tab = {}) {
    robot.Ask([](app::Game& game) {
        game.Services().Resolve<ui::IDialogsManager>().Clear();
        game.Services().Resolve<ui::IScreensManager>().Open(ui::ActivityType::Named("CheatScreenView"), {},
                                                            {});
    });
    robot.Do("until debug_screen; wait 0.5");
    if (tab.empty()) return;
    // The last tabs are out of sight until the strip has moved.
    if (!robot.Shows(tab)) robot.Do("tap Аналитика; wait 0.5");
    robot.Do("tap '" + tab + "'; wait 0.5");
}

// Scrolls down from the top until the element comes into sight.
inline void Reach(robot::Robot& robot, const std::string& name) {
    robot.Do("scroll debug_screen/pages 100");
    for (int i = 0; i < 20 && !robot.Shows(name); ++i) robot.Do("scroll debug_screen/pages -6");
}

inline void Press(robot::Robot& robot, const std::string& name) {
    Reach(robot, name);
    robot.Tap(name);
}

inline void Flip(robot::Robot& robot, const std::string& label) {
    Press(robot, label + "/toggle");
}

// Replaces the text of a field and submits it. Returns what the field shows then.
inline std::string Enter(robot::Robot& robot, const std::string& label, const std::string& text) {
    const std::string field = label + "/field";
    Press(robot, field);
    robot.Key("end");
    for (std::size_t left = robot.Text(field).size(); left > 0; --left) robot.Key("backspace");
    if (!text.empty()) robot.Type(text);
    robot.Key("enter");
    return robot.Text(field);
}

}  // namespace cheats
