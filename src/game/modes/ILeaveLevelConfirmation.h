#pragma once

#include <functional>

namespace game {

// What becomes of the level that is left.
enum class ProgressState { SaveProgress, LoseProgress };

class ILeaveLevelConfirmation {
public:
    virtual ~ILeaveLevelConfirmation() = default;
    // Asks whether the player really wants to leave the level, and if so calls `exit`.
    virtual void Confirm(std::function<void()> exit, ProgressState state) = 0;
};

}  // namespace game
