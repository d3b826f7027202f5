#pragma once

#include <cmath>
#include <functional>
#include <memory>

#include "engine/async/Cancellation.h"
#include "engine/async/Waits.h"
#include "engine/base/Geometry.h"
#include "engine/tween/TweenState.h"

namespace engine {

class TweenWait;

// A value on its way from a start to an end. It runs by itself from the frame in which it is made, and ends
// with the object it moves. This is a handle: dropping it changes nothing.
//
//     Animate(this, 0.0f, 1.0f, 0.3, [this](float value) { ShowProgress(value); }).SetEase(Ease::OutCubic);
//
// A tween without duration and delay takes effect as soon as nobody holds it, so at the end of the line that
// makes it, or when it is awaited.
class Tween {
public:
    Tween() = default;
    Tween(const Tween&) = default;
    Tween(Tween&&) noexcept = default;
    Tween& operator=(const Tween& other) { return *this = Tween(other); }
    Tween& operator=(Tween&& other) noexcept {
        std::swap(_state, other._state);
        return *this;
    }
    ~Tween();

    // Returns false once the tween has ended, whether it arrived or was stopped.
    bool IsActive() const { return _state && !_state->IsOver(); }
    // Returns the delay and duration, without repeats.
    double Length() const { return _state ? _state->Length() : 0; }

    void Kill() const;
    // Jumps to the end.
    void Complete(InnerCallbacks callbacks = InnerCallbacks::Run) const;

    template <class Self>
    Self&& SetEase(this Self&& self, Easing ease) {
        self.State().SetEase(std::move(ease));
        return std::forward<Self>(self);
    }
    template <class Self>
    Self&& SetDelay(this Self&& self, double seconds) {
        self.State().SetDelay(seconds);
        return std::forward<Self>(self);
    }
    // Makes the tween repeat until it is stopped.
    template <class Self>
    Self&& SetEndless(this Self&& self) {
        self.State().SetEndless();
        return std::forward<Self>(self);
    }
    // Sets the object under which `KillTweens` and `CompleteTweens` find the tween. By default it is the one
    // it moves.
    template <class Self>
    Self&& SetTarget(this Self&& self, Owner* target) {
        self.State().SetTarget(*target);
        return std::forward<Self>(self);
    }

    // Hooks are not called any more once their owner has ended. `OnStart` is called after the delay.
    template <class Self>
    Self&& OnStart(this Self&& self, Owner* owner, std::function<void()> call) {
        return std::forward<Self>(self).On(TweenHook::Start, owner, std::move(call));
    }
    // The hook is called in each frame, with the seconds since the start.
    template <class Self>
    Self&& OnUpdate(this Self&& self, Owner* owner, std::function<void(double)> call) {
        self.State().AddHook(TweenHook::Update, *owner, std::move(call));
        return std::forward<Self>(self);
    }
    template <class Self>
    Self&& OnComplete(this Self&& self, Owner* owner, std::function<void()> call) {
        return std::forward<Self>(self).On(TweenHook::Complete, owner, std::move(call));
    }
    // The hook is called when the tween is over, whether it arrived or was stopped. For a part of a sequence
    // that is when the sequence is over.
    template <class Self>
    Self&& OnKill(this Self&& self, Owner* owner, std::function<void()> call) {
        return std::forward<Self>(self).On(TweenHook::Kill, owner, std::move(call));
    }

    // `co_await` goes on when the tween has arrived or was stopped.
    TweenWait operator co_await() const;
    // These wait like `co_await`, but a cancelled token stops the tween where it is, or lets it jump to its
    // end.
    TweenWait StoppedBy(CancellationToken token) const;
    TweenWait CompletedBy(CancellationToken token) const;

protected:
    explicit Tween(std::shared_ptr<TweenState> state);
    TweenState& State() const;

private:
    friend class Sequence;

    template <class Self>
    Self&& On(this Self&& self, TweenHook kind, Owner* owner, std::function<void()> call) {
        self.State().AddHook(kind, *owner, [call = std::move(call)](double) { call(); });
        return std::forward<Self>(self);
    }
    void RunIfInstant() const;

    std::shared_ptr<TweenState> _state;
};

class TweenWait final : public Wait {
public:
    enum class AtCancel { Kill, Complete };
    TweenWait(Tween tween, CancellationToken token, AtCancel atCancel)
        : Wait({}), _tween(std::move(tween)), _token(std::move(token)), _atCancel(atCancel) {}

    bool await_ready() const { return !_tween.IsActive(); }

private:
    bool IsOver(const FrameLoop&) override;

    Tween _tween;
    CancellationToken _token;
    AtCancel _atCancel;
};

template <class T>
T Between(const T& from, const T& to, float progress) {
    return progress == 1 ? to : Lerp(from, to, progress);
}
inline int Between(int from, int to, float progress) {
    // A double holds every int exactly. Halves are rounded to even.
    return static_cast<int>(std::nearbyint(from + (static_cast<double>(to) - from) * progress));
}

// The state of a tween that moves one value through a getter and a setter.
template <class T>
class ValueState final : public TweenState {
public:
    ValueState(Owner& owner, std::function<T()> get, std::function<void(T)> set, T to, double duration)
        : TweenState(owner, duration, DefaultEase),
          _get(std::move(get)),
          _set(std::move(set)),
          _from(to),
          _to(std::move(to)) {}

    void SetFrom(T from) {
        _from = std::move(from);
        _get = nullptr;
        _set(_from);
    }
    void SetRelative() { _isRelative = true; }

private:
    void Begin() override {
        if (_get) _from = _get();
        if constexpr (requires { _from + _to; }) {
            if (_isRelative) _to = _from + _to;
        }
    }
    void Show(double position, InnerCallbacks) override { _set(Between(_from, _to, Eased(position))); }

    std::function<T()> _get;
    std::function<void(T)> _set;
    T _from;
    T _to;
    bool _isRelative = false;
};

template <class T>
class ValueTween final : public Tween {
public:
    ValueTween(Owner& owner, std::function<T()> get, std::function<void(T)> set, T to, double duration)
        : Tween(std::make_shared<ValueState<T>>(owner, std::move(get), std::move(set), std::move(to),
                                                duration)) {}

    // Sets the start value, now. Otherwise the tween starts from what it finds after its delay.
    template <class Self>
    Self&& From(this Self&& self, T value) {
        static_cast<ValueState<T>&>(self.State()).SetFrom(std::move(value));
        return std::forward<Self>(self);
    }
    // Makes the given end value an offset from the start value.
    template <class Self>
        requires requires(T value) { value + value; }
    Self&& Relative(this Self&& self) {
        static_cast<ValueState<T>&>(self.State()).SetRelative();
        return std::forward<Self>(self);
    }
};

// Moves what `get` reads and `set` writes to a new value.
template <class T>
ValueTween<T> Animate(Owner* owner, std::type_identity_t<std::function<T()>> get,
                      std::type_identity_t<std::function<void(T)>> set, T to, double duration) {
    return {*owner, std::move(get), std::move(set), std::move(to), duration};
}

// Runs from one value to another.
template <class T>
ValueTween<T> Animate(Owner* owner, T from, std::type_identity_t<T> to, double duration,
                      std::type_identity_t<std::function<void(T)>> set) {
    return {*owner, [from] { return from; }, std::move(set), std::move(to), duration};
}

}  // namespace engine
