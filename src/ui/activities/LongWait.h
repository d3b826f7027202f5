#pragma once

#include "engine/async/Completion.h"
#include "engine/async/Waits.h"
#include "ui/activities/IInputBlock.h"

namespace ui {

// Shows after two seconds that the game is busy, until its owner ends. Without a sign of life the player
// would take a game that is blocked for dead:
//
//     engine::SubOwner waiting(*this);
//     waiting.Start(ui::ShowLongWait(_inputBlock));
inline engine::Task<> ShowLongWait(IInputBlock& block) {
    co_await engine::Delay(2);
    const InputBlockScope busy(block, true, true);
    co_await engine::Completion<>().Wait();
}

}  // namespace ui
