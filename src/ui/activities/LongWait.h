#pragma once

#include "engine/async/Completion.h"
#include "engine/async/Waits.h"
#include "engine/base/Owner.h"
#include "ui/activities/IInputBlock.h"

namespace ui {

// Blocks the input as long as it lives, and shows after two seconds that the game is busy. Without a sign of
// life the player would take it for dead:
//
//     const ui::LongWait waiting(_inputBlock);
class [[nodiscard]] LongWait {
public:
    explicit LongWait(IInputBlock& block) : _blocked(block) { _sign->Start(ShowSign(block)); }

private:
    static engine::Task<> ShowSign(IInputBlock& block) {
        co_await engine::Delay(2);
        const InputBlockScope busy(block, true, true);
        co_await engine::Completion<>().Wait();
    }

    InputBlockScope _blocked;
    engine::Owned<engine::Owner> _sign = engine::MakeOwned<engine::Owner>();
};

}  // namespace ui
