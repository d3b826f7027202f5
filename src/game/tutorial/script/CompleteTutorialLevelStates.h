/*
 * Declares the closing states of the two lessons. Each keeps the context from Enter until Exit,
 * since the dialog's buttons act after Enter has returned. The 4x4 state can go on to another
 * level and so needs the level provider, while the 6x6 state can only leave.
 */
#pragma once

#include "engine/base/Owner.h"
#include "game/level/LevelStates.h"

namespace data {
class IDatabase;
}
namespace ui {
class IDialogsManager;
}

namespace game {

class ITutorialAnalytics;
class ITutorialLevelProvider;
class TutorialStagesConfig;

// Ends the first lesson. The second one follows unless the player declines.
class Complete4X4TutorialLevelState final : public core::IEnterStateT<GameContext&>, public engine::Owner {
public:
    // The services are held by reference and must outlive the state.
    Complete4X4TutorialLevelState(ui::IDialogsManager& dialogsManager, const TutorialStagesConfig& stages,
                                  ITutorialLevelProvider& levelProvider, ITutorialAnalytics& analytics,
                                  data::IDatabase& database)
        : _dialogsManager(dialogsManager),
          _stages(stages),
          _levelProvider(levelProvider),
          _analytics(analytics),
          _database(database) {}

    void Enter(GameContext& context) override;
    // After this a late button press does nothing, as Continue and Skip check the pointer.
    void Exit() override { _context = nullptr; }

private:
    // Completes the current analytics step, whereas Skip gives it up.
    void Continue();
    void Skip();

    ui::IDialogsManager& _dialogsManager;
    const TutorialStagesConfig& _stages;
    ITutorialLevelProvider& _levelProvider;
    ITutorialAnalytics& _analytics;
    data::IDatabase& _database;
    // Null while the state is not active; the context is not owned.
    GameContext* _context = nullptr;
};

// Ends the second lesson, after which the real game begins.
class Complete6X6TutorialLevelState final : public core::IEnterStateT<GameContext&>, public engine::Owner {
public:
    Complete6X6TutorialLevelState(ui::IDialogsManager& dialogsManager, const TutorialStagesConfig& stages,
                                  ITutorialAnalytics& analytics)
        : _dialogsManager(dialogsManager), _stages(stages), _analytics(analytics) {}

    void Enter(GameContext& context) override;
    void Exit() override { _context = nullptr; }

private:
    // The one action handed to this dialog, which gets no skip action.
    void Finish();

    ui::IDialogsManager& _dialogsManager;
    const TutorialStagesConfig& _stages;
    ITutorialAnalytics& _analytics;
    GameContext* _context = nullptr;
};

}  // namespace game
