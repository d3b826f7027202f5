#pragma once

#include "data/levels/ILevelInfosManager.h"
#include "game/level/GameServices.h"

namespace game {

// A lesson is the current level for as long as the game runs, and never goes to the history from here.
class TutorialGameSaver final : public IGameSaver {
public:
    explicit TutorialGameSaver(data::ILevelInfosManager& levelInfosManager)
        : _levelInfosManager(levelInfosManager) {}

    // Saving is switched off once the player has left the tutorial, so that a later save cannot bring it
    // back.
    bool Enabled = true;

    void Save(const std::shared_ptr<model::LevelInfo>& level) override {
        if (Enabled) _levelInfosManager.UpdateCurrentLevelInfo(level, false);
    }
    void Clear(const std::shared_ptr<model::LevelInfo>&) override {
        _levelInfosManager.UpdateCurrentLevelInfo(nullptr, false);
    }

private:
    data::ILevelInfosManager& _levelInfosManager;
};

}  // namespace game
