#pragma once

#include <functional>

#include "ui/activities/ActivityData.h"

namespace meta {

// Lets the player choose the difficulty of a new level.
class ChoiceComplexityDialog;

// Says what happens once the level is there and saved.
class InitChoiceComplexityDialogSettings final : public ui::DialogData {
public:
    static constexpr bool IsOptional = true;

    std::function<void()> ChoiceComplexityCallback;
    bool IsOpenGameScreen = true;
};

}  // namespace meta
