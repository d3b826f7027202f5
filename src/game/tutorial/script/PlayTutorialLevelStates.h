/*
 * Declares the base shared by the two solving states, and the states themselves. A derived Enter
 * has to call Begin and its Exit has to call End, as both classes here do. In between, a win comes
 * back to the derived class through EnterCompleteState.
 */
#pragma once

#include "engine/async/Task.h"
#include "game/level/LevelStates.h"

namespace ui {
class IInputBlock;
}

namespace game {

class ITutorialAnalytics;

// What both lessons have in common while the player solves them alone.
class PlayTutorialLevelState : public engine::Owner {
protected:
    PlayTutorialLevelState(ITutorialAnalytics& analytics, ui::IInputBlock& inputBlock)
        : _analytics(analytics), _inputBlock(inputBlock) {}

    void Begin(GameContext& context, int stepNumber, const char* stepName);
    void End();
    // Called by Win after the animation, and only if the level has not been left.
    virtual void EnterCompleteState(GameContext& context) = 0;

private:
    engine::Task<> Win(GameContext& context, model::LevelCell& cell);

    ITutorialAnalytics& _analytics;
    ui::IInputBlock& _inputBlock;
    // Set from Begin to End and null otherwise. The success handler uses it without a test, so the
    // subscription must not outlast it.
    GameContext* _context = nullptr;
};

// The rest of the first lesson. The tools come into sight.
class Play4X4TutorialLevelState final : public core::IEnterStateT<GameContext&>,
                                        public PlayTutorialLevelState {
public:
    Play4X4TutorialLevelState(ITutorialAnalytics& analytics, ui::IInputBlock& inputBlock)
        : PlayTutorialLevelState(analytics, inputBlock) {}

    void Enter(GameContext& context) override;
    void Exit() override { End(); }

private:
    void EnterCompleteState(GameContext& context) override;
};

// Implements IPlayLevelState, unlike the 4x4 state, which is reached by its own type from the
// lesson's states.
class Play6X6TutorialLevelState final : public IPlayLevelState, public PlayTutorialLevelState {
public:
    Play6X6TutorialLevelState(ITutorialAnalytics& analytics, ui::IInputBlock& inputBlock)
        : PlayTutorialLevelState(analytics, inputBlock) {}

    void Enter(GameContext& context) override;
    void Exit() override { End(); }

private:
    void EnterCompleteState(GameContext& context) override;
};

}  // namespace game
