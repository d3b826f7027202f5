#pragma once

#include "game/level/GameServices.h"
#include "game/tutorial/ITutorialService.h"

namespace data {
class IDatabase;
}

namespace game {

class ITutorialLevelProvider;
class TutorialStorage;

// Follows what the player opens and wins: a player who begins with another level than the first lesson gets
// no tutorial.
class TutorialService final : public ITutorialService,
                              public IGameInitializedListener,
                              public IGameCompletedListener {
public:
    TutorialService(ITutorialLevelProvider& levelProvider, data::IDatabase& database);

    game::TutorialState TutorialState() const override;
    bool CanSkip() const override;
    void SetCanSkip(bool canSkip) override;
    void MarkTutorialSkipped() override;
    std::shared_ptr<model::LevelInfo> GetLevel(int index) override;

    void OnGameInitialized(GameState& gameState) override;
    void OnGameCompleted(GameState& gameState, bool win) override;

private:
    ITutorialLevelProvider& _levelProvider;
    TutorialStorage& _storage;
};

}  // namespace game
