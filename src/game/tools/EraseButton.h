#pragma once

#include "game/tools/ToolButton.h"

namespace game {

// Empties the selected cell.
class EraseButton final : public ToolButton {
public:
    // The cell must hold something that may go: a right digit stays.
    bool ValidateClick() override;
    void OnClick() override;
};

}  // namespace game
