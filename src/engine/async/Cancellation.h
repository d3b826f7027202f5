#pragma once

#include <exception>
#include <initializer_list>
#include <memory>

namespace engine {

// How a wait ends whose token was cancelled. Not a failure.
class CancelledError : public std::exception {
public:
    const char* what() const noexcept override { return "cancelled"; }
};

struct CancellationState;

// Can be asked whether to stop; never, when made without a source. Any thread may ask.
class CancellationToken {
public:
    CancellationToken() = default;
    bool IsCancelled() const;
    void ThrowIfCancelled() const {
        if (IsCancelled()) throw CancelledError();
    }

private:
    friend class CancellationSource;
    std::shared_ptr<const CancellationState> _state;
};

// Says "stop" to all holders of its token. Nothing runs inside `Cancel`: a wait with this token ends at its
// next visit by the frame loop.
class CancellationSource {
public:
    // A source with parents is cancelled with the first of them.
    CancellationSource(std::initializer_list<CancellationToken> parents = {});

    void Cancel();
    // Counted in real time, which goes on while the game is paused.
    void CancelAfter(double seconds);
    bool IsCancelled() const { return Token().IsCancelled(); }
    CancellationToken Token() const;

private:
    std::shared_ptr<CancellationState> _state;
};

}  // namespace engine
