#pragma once

namespace app {
class Game;
}

namespace robot {

// Lets a program measure every game that its robots start, also those of the tour. All is called in the
// game's process.
class Onlooker {
public:
    static inline Onlooker* Current = nullptr;

    virtual ~Onlooker() = default;

    // The game is put together, and no frame has run yet.
    virtual void OnStart(app::Game& game) = 0;
    virtual void BeforeCommand() = 0;
    virtual void BeforeFrame() = 0;
    virtual void AfterFrame() = 0;
};

}  // namespace robot
