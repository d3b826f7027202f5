#pragma once

#include "game/tools/ToolButton.h"

namespace game {

// Takes the last step back.
class UndoButton final : public ToolButton {
public:
    // There must be something to take back.
    bool ValidateClick() override;
    void OnClick() override;
};

}  // namespace game
