#pragma once

#include <functional>
#include <memory>
#include <vector>

#include "meta/defeat/ICasualtiesController.h"
#include "ui/activities/ActivityData.h"

namespace model {
class LevelInfo;
}

namespace meta {

class DefeatDialog;
// Names what the player would lose by giving up.
class DefeatFomoDialog;

// What a player can do when no life is left.
class DefeatDialogSettings final : public ui::DialogData {
public:
    std::shared_ptr<model::LevelInfo> LevelInfo;
    std::vector<Casualty> PossibleCasualties;

    std::function<void()> CancelCallback;  // go on; the life is paid for
    std::function<void()> CloseCallback;   // the dialog was closed
    // Restarts the level or, if a level is passed, plays that one instead.
    std::function<void(std::shared_ptr<model::LevelInfo>)> ResetOrNewGameCallback;
};

}  // namespace meta
