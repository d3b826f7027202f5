#pragma once

#include "core/states/StateMachine.h"

namespace model {
class LevelCell;
}

namespace game {

class GameContext;

// The argument of a state that needs to know more than the level.
template <class T>
struct Payload {
    GameContext& gameContext;
    T value;
};

// The states of a level: init → start → play → pause, win or defeat. A game mode may play each of them with a
// class of its own.
class IInitLevelState : public core::IEnterStateT<GameContext&> {};
class IStartLevelState : public core::IEnterStateT<GameContext&> {};
class IPlayLevelState : public core::IEnterStateT<GameContext&> {};
class IPauseLevelState : public core::IEnterStateT<GameContext&> {};
class IRestartLevelState : public core::IEnterStateT<GameContext&> {};
class ILoseLevelState : public core::IEnterStateT<GameContext&> {};
// This state gets the cell that solved the level, or null: `Enter<ICompleteLevelState,
// model::LevelCell*>(nullptr)`.
class ICompleteLevelState : public core::IEnterStateT<Payload<model::LevelCell*>> {};

}  // namespace game
