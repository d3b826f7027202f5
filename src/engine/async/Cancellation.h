#pragma once

#include <exception>
#include <initializer_list>
#include <memory>

namespace engine {

// A wait throws this when its token was cancelled. It does not count as a failure.
class CancelledError : public std::exception {
public:
    const char* what() const noexcept override { return "cancelled"; }
};

struct CancellationState;

// Tells work whether it should stop. A token made without a source is never cancelled. Any thread may ask.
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
    // Counts only the real seconds in which the game is not paused.
    void CancelAfter(double seconds);
    bool IsCancelled() const { return Token().IsCancelled(); }
    CancellationToken Token() const;

private:
    std::shared_ptr<CancellationState> _state;
};

}  // namespace engine
