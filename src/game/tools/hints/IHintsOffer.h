#pragma once

namespace game {

// Offers hints to a player who runs out of them. It counts the levels that were ended without one.
class IHintsOffer {
public:
    virtual ~IHintsOffer() = default;
    virtual void UsedHint() = 0;
    virtual void LevelStarted(bool isReopen) = 0;
    // Counts a level that has ended, whether won or lost.
    virtual void LevelCompleted() = 0;
};

}  // namespace game
