#pragma once

namespace meta {

// Offers hints to who runs out of them. It counts the levels that were ended without one.
class IHintsOffer {
public:
    virtual ~IHintsOffer() = default;
    virtual void UsedHint() = 0;
    virtual void LevelStarted(bool isReopen) = 0;
    // Won or lost.
    virtual void LevelCompleted() = 0;
};

}  // namespace meta
