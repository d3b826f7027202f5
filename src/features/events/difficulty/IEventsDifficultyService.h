#pragma once

namespace events {

// Keeps the one number by which competitions and postcards scale what they ask of the player.
class IEventsDifficultyService {
public:
    virtual ~IEventsDifficultyService() = default;
    // Returns whether features should `Change` by how clear the result was, instead of taking the fixed
    // steps.
    virtual bool AdaptiveChange() const = 0;
    // The first call chooses the modifier and stores it.
    virtual float GetModifier() = 0;
    virtual void Increase() = 0;
    virtual void Decrease() = 0;
    virtual void Change(float delta) = 0;
};

}  // namespace events
