#pragma once

#include <functional>
#include <list>
#include <memory>

#include "engine/base/Owner.h"
#include "engine/tween/Ease.h"

namespace engine {

enum class TweenHook : char { Start, Update, Complete, Kill };
// Whether callbacks placed inside a sequence run when it jumps to its end.
enum class InnerCallbacks : char { Run, Skip };

// A tween behind its handles: it keeps the time and the hooks, and subclasses show a moment of it. Only
// `Tween`, `Sequence` and `Tweens` use it.
//
// Times count from the making of the tween, delay included; positions count from the end of the delay.
class TweenState {
public:
    TweenState(const TweenState&) = delete;
    TweenState& operator=(const TweenState&) = delete;
    virtual ~TweenState() = default;

    void SetTarget(Owner& target) { _target.Tie(target); }
    bool HasTarget(const Owner* target) const;
    void SetDelay(double seconds) { _delay = seconds; }
    void SetEase(Easing ease);
    void SetEndless() { _isEndless = true; }
    void AddHook(TweenHook kind, Owner& owner, std::function<void(double)> call);

    // Returns delay plus duration, without repeats.
    double Length() const { return _delay + _duration; }
    bool HasBegun() const { return _hasBegun; }
    bool IsEndless() const { return _isEndless; }
    bool IsOver() const { return _isOver; }
    bool IsPart() const { return _isPart; }

    // Advances a tween that runs by itself, outside a sequence.
    void Step(double seconds);
    void Complete(InnerCallbacks callbacks);
    void End();

    // Makes the tween a part of a sequence, which moves it from then on.
    void BecomePart() { _isPart = true; }
    void MoveTo(double time, InnerCallbacks callbacks);
    void MoveBackTo(double time);

protected:
    TweenState(Owner& animated, double duration, Easing ease);

    virtual void Begin() {}
    virtual void Show(double position, InnerCallbacks callbacks) = 0;
    virtual void EndParts() {}
    void SetDuration(double seconds) { _duration = seconds; }
    double Duration() const { return _duration; }
    float Eased(double position) const;

private:
    struct Hook {
        TweenHook kind;
        Ref<Owner> owner;
        std::function<void(double)> call;
    };
    // Ends the tween with an object it needs.
    class Link final : public Belonging {
    public:
        explicit Link(TweenState& tween) : _tween(tween) {}
        ~Link() override = default;
        void Tie(Owner& owner) { BelongTo(owner); }
        void Cut() { Leave(); }
        const Owner* Get() const { return GetOwner(); }

    private:
        void OnOwnerEnded() override { _tween.End(); }
        TweenState& _tween;
    };

    void Run(double time, InnerCallbacks callbacks);
    void Call(TweenHook kind, double elapsed);

    std::list<Hook> _hooks;
    Link _animated;
    Link _target;
    Easing _ease;
    double _delay = 0;
    double _duration;
    double _time = 0;
    bool _isEndless = false;
    bool _isPart = false;
    bool _hasBegun = false;
    bool _isComplete = false;
    bool _isOver = false;
};

}  // namespace engine
