#pragma once

#include <optional>

#include "engine/async/Task.h"
#include "game/level/LevelStates.h"
#include "game/tutorial/script/TutorialSelectionHandler.h"

namespace game {

class ITutorialAnalytics;

// Of the whole board only the last row can be seen, and the player is to touch its empty cell.
class SelectionTutorialState final : public core::IEnterStateT<GameContext&>, public engine::Owner {
public:
    static constexpr int TargetCell = 13;

    explicit SelectionTutorialState(ITutorialAnalytics& analytics) : _analytics(analytics) {}

    void Enter(GameContext& context) override;
    void Exit() override;

private:
    engine::Task<> ShowMessage();
    void OnUpdateState();

    ITutorialAnalytics& _analytics;
    GameContext* _context = nullptr;
    // This handler stays in place through the guided steps.
    std::optional<TutorialSelectionHandler> _selectionHandler;
};

}  // namespace game
