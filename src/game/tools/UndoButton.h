#pragma once

#include "game/tools/ToolButton.h"

namespace game {

// Takes the last step back.
class UndoButton final : public ToolButton {
public:
    // A tap counts only if there is a step to take back.
    bool ValidateClick() override;
    void OnClick() override;
};

}  // namespace game
