#pragma once

#include <memory>

#include "game/tutorial/TutorialState.h"

namespace model {
class LevelInfo;
}

namespace game {

// Knows whether a player still has to be taught, and the levels that do it.
class ITutorialService {
public:
    virtual ~ITutorialService() = default;
    virtual game::TutorialState TutorialState() const = 0;
    virtual bool CanSkip() const = 0;
    virtual void SetCanSkip(bool canSkip) = 0;
    // Marks the tutorial as skipped, unless it was completed.
    virtual void MarkTutorialSkipped() = 0;
    // The first level has the index 0. Returns null if there is no such level.
    virtual std::shared_ptr<model::LevelInfo> GetLevel(int index) = 0;
};

}  // namespace game
