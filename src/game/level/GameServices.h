#pragma once

#include <memory>

namespace model {
class LevelInfo;
}

// What a level in play is made of besides its rules. A game mode brings its own of these.
namespace game {

class GameContext;
class GameState;

// A service that works for one level after the other, or for a single one.
class IGameService {
public:
    virtual ~IGameService() = default;
    virtual void Enable(GameContext&) {}
    virtual void Disable(GameContext&) {}
};

// A service that works only while the level is in certain states.
class ILevelRoutine : public virtual IGameService {};

class IGameInitializedListener {
public:
    virtual ~IGameInitializedListener() = default;
    virtual void OnGameInitialized(GameState& gameState) = 0;
};
// A listener that is told when play is about to begin.
class IGameStartedListener {
public:
    virtual ~IGameStartedListener() = default;
    virtual void OnGameStarted(GameState& gameState) = 0;
};
// A listener that is told when the level leaves the screen, or starts again after a defeat.
class IGameStoppedListener {
public:
    virtual ~IGameStoppedListener() = default;
    virtual void OnGameStopped(GameState& gameState) = 0;
};
class IGameCompletedListener {
public:
    virtual ~IGameCompletedListener() = default;
    virtual void OnGameCompleted(GameState& gameState, bool win) = 0;
};

// Stores an unfinished level.
class IGameSaver {
public:
    virtual ~IGameSaver() = default;
    virtual void Save(const std::shared_ptr<model::LevelInfo>& level) = 0;
    virtual void Clear(const std::shared_ptr<model::LevelInfo>& level) = 0;
};

// Decides what "back" and "leave" do on the game screen.
class IExitHandler : public virtual IGameService {
public:
    // Returns true if the request has been dealt with.
    virtual bool Back() = 0;
    virtual void Exit() { Back(); }
};

// Sets up the game screen for a mode.
class IGameScreenBuilder {
public:
    virtual ~IGameScreenBuilder() = default;
    virtual void Build(GameContext& context) = 0;
    virtual void Clear(GameContext& context) = 0;
};

}  // namespace game
