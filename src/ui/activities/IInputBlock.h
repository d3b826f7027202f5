#pragma once

namespace ui {

// Keeps the player from touching anything while something runs. Blocks are counted, so flows that know
// nothing of each other can overlap.
class IInputBlock {
public:
    virtual ~IInputBlock() = default;
    virtual bool IsEnable() const = 0;
    // With `isLoading` the loading animation shows as well.
    virtual void ChangeState(bool isBlocked, bool isLoading) = 0;
};

// Holds one block, or with `isBlocked` off lifts one, as long as it lives.
class [[nodiscard]] InputBlockScope {
public:
    InputBlockScope(IInputBlock& block, bool isBlocked, bool isLoading)
        : _block(block), _isBlocked(isBlocked), _isLoading(isLoading) {
        _block.ChangeState(_isBlocked, _isLoading);
    }
    ~InputBlockScope() { _block.ChangeState(!_isBlocked, _isLoading); }
    InputBlockScope(const InputBlockScope&) = delete;
    InputBlockScope& operator=(const InputBlockScope&) = delete;

private:
    IInputBlock& _block;
    bool _isBlocked;
    bool _isLoading;
};

}  // namespace ui
