#pragma once

#include "data/levels/ILevelInfosManager.h"
#include "game/level/GameServices.h"

namespace game {

// Saves a classic level as the current level.
class DefaultGameSaver final : public IGameSaver {
public:
    explicit DefaultGameSaver(data::ILevelInfosManager& levelInfosManager)
        : _levelInfosManager(levelInfosManager) {}

    void Save(const std::shared_ptr<model::LevelInfo>& level) override {
        _levelInfosManager.UpdateCurrentLevelInfo(level, true);
    }
    // An unfinished level goes to the history.
    void Clear(const std::shared_ptr<model::LevelInfo>&) override {
        _levelInfosManager.UpdateCurrentLevelInfo(nullptr, true);
    }

private:
    data::ILevelInfosManager& _levelInfosManager;
};

}  // namespace game
