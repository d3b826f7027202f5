#pragma once

namespace app {
class Game;
}

namespace robot {

// Lets a program measure every game that its robots start, also those of the tour. Its methods are called in
// the game's process.
class Onlooker {
public:
    static inline Onlooker* Current = nullptr;

    virtual ~Onlooker() = default;

    // This is called when the game has been put together, before its first frame.
    virtual void OnStart(app::Game& game) = 0;
    virtual void BeforeCommand() = 0;
    virtual void BeforeFrame() = 0;
    virtual void AfterFrame() = 0;
};

}  // namespace robot
