#pragma once

#include "engine/base/Owner.h"

namespace ui {

class LoadingScreen;

// Keeps all touches and the back key from the game while at least one block is held.
class IInputBlock {
public:
    virtual ~IInputBlock() = default;
    virtual bool IsEnable() const = 0;
    // Returns the loading animation that is shown while the player has to wait.
    virtual LoadingScreen* GetLoadingScreen() const = 0;
    // Adds a block or takes one away; with `isLoading` also a request to show that the game is busy.
    virtual void ChangeState(bool isBlocked, bool isLoading) = 0;
};

// Holds a block as long as it lives:
//
//     const InputBlockScope blocked(_inputBlock);
//
// With `isBlocked` false it lifts one instead, to let the player press something in the middle.
class [[nodiscard]] InputBlockScope {
public:
    explicit InputBlockScope(IInputBlock& block, bool isBlocked = true, bool isLoading = false)
        : _block(&block), _isBlocked(isBlocked), _isLoading(isLoading) {
        block.ChangeState(isBlocked, isLoading);
    }
    ~InputBlockScope() {
        if (_block) _block->ChangeState(!_isBlocked, _isLoading);
    }
    InputBlockScope(const InputBlockScope&) = delete;
    InputBlockScope& operator=(const InputBlockScope&) = delete;

private:
    engine::Ref<IInputBlock> _block;
    bool _isBlocked;
    bool _isLoading;
};

}  // namespace ui
