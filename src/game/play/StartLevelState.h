/*
 * Declares the state that waits until the board can be seen, plays its opening animation and
 * enters the play state. Enter only starts Play as a task, so if the player leaves during the
 * waits, play does not begin.
 */
#pragma once

#include "engine/async/Task.h"
#include "game/level/LevelStates.h"

namespace ads {
class IAdsManager;
}
namespace ui {
class IInputBlock;
class IScreensManager;
}  // namespace ui

namespace game {

// Reveals the board and lets the player begin.
class StartLevelState : public IStartLevelState, public engine::Owner {
public:
    StartLevelState(ui::IInputBlock& inputBlock, ads::IAdsManager& adsManager,
                    ui::IScreensManager& screensManager)
        : _inputBlock(inputBlock), _adsManager(adsManager), _screensManager(screensManager) {}

    void Enter(GameContext& context) override { Start(Play(context)); }
    void Exit() override {}

protected:
    virtual engine::Task<> Play(GameContext& context);

private:
    // Looks only at the kind of the current screen, not at which level it shows.
    bool IsGameScreenCurrent() const;
    engine::Task<> AwaitEndOfAd();

    ui::IInputBlock& _inputBlock;
    ads::IAdsManager& _adsManager;
    ui::IScreensManager& _screensManager;
};

}  // namespace game
