/*
 * Plays a set of tweens on one common timeline. The state keeps its parts sorted by start time
 * and, whenever it is shown at a position, moves them forward or back to the matching time.
 * `Sequence` is a handle that passes the building calls on to this state. Callbacks are parts too,
 * tweens without length that call a function. Building must be finished before the sequence
 * begins, or the calls throw.
 */
#include "engine/tween/Sequence.h"

#include <algorithm>
#include <ranges>
#include <stdexcept>
#include <vector>

namespace engine {

class SequenceState final : public TweenState {
public:
    explicit SequenceState(Owner& target) : TweenState(target, 0, Ease::Linear) {}

    void Append(std::shared_ptr<TweenState> tween) {
        // The old end is stored before `Insert` moves it, so that a later `Join` starts at the
        // same time as this part.
        _lastAppended = Duration();
        Insert(_lastAppended, std::move(tween));
    }
    void Join(std::shared_ptr<TweenState> tween) { Insert(_lastAppended, std::move(tween)); }

    void Insert(double start, std::shared_ptr<TweenState> tween) {
        CheckNotBegun();
        // A part is moved by its sequence alone, so a tween that has begun or belongs to another
        // sequence is refused.
        if (tween->HasBegun() || tween->IsPart()) throw std::logic_error("this tween runs already");
        if (tween->IsEndless()) throw std::logic_error("an endless tween cannot be a part of a sequence");
        tween->BecomePart();
        // The sequence lasts until its latest end: with 0.5 seconds so far, a tween of 0.6 put at
        // 0.2 extends it to 0.8.
        SetDuration(std::max(Duration(), start + tween->Length()));
        // `upper_bound` places a part behind those with the same start, so they run in the order
        // in which they were added.
        const auto place = std::ranges::upper_bound(_parts, start, {}, &Part::start);
        _parts.insert(place, {start, std::move(tween)});
    }
    void AppendInterval(double seconds) {
        CheckNotBegun();
        // A pause counts as appended as well: a `Join` after it starts where the pause starts.
        _lastAppended = Duration();
        SetDuration(Duration() + seconds);
    }
    void PrependInterval(double seconds) {
        CheckNotBegun();
        for (Part& part : _parts) part.start += seconds;
        // This moves along with the parts, so that `Join` still meets the part appended last.
        _lastAppended += seconds;
        SetDuration(Duration() + seconds);
    }

private:
    struct Part {
        double start;
        std::shared_ptr<TweenState> tween;
    };

    void CheckNotBegun() const {
        if (HasBegun()) throw std::logic_error("this sequence runs already");
    }

    void Show(double position, InnerCallbacks callbacks) override {
        // An ease may overshoot or run backwards for a while.
        position = std::clamp(Eased(position) * Duration(), 0.0, Duration());
        // The direction follows the eased time, so an ease that dips moves the parts back even
        // while the sequence itself runs forward.
        const bool isForward = position >= _shown;
        _shown = position;
        if (isForward) {
            for (const Part& part : _parts) {
                // Parts are sorted, so the first one that starts later ends the loop. `IsOver` is
                // asked again before each part because a callback in the one before may have ended
                // the sequence.
                if (part.start > position || IsOver()) break;
                part.tween->MoveTo(position - part.start, callbacks);
            }
        } else {
            // Going back, the later parts come first, so where two parts move the same value the
            // earlier one has the last word.
            for (const Part& part : _parts | std::views::reverse) {
                // A part that ended by this time keeps its end state and is skipped. At 0 no part
                // is skipped, otherwise one without length at the very start would count as over
                // and never be taken back.
                const bool wasOver = position > 0 && part.start + part.tween->Length() <= position;
                if (!wasOver) part.tween->MoveBackTo(position - part.start);
            }
        }
    }

    void EndParts() override {
        for (const Part& part : _parts) part.tween->End();
    }

    std::vector<Part> _parts;
    double _lastAppended = 0;
    double _shown = 0;
};

namespace {

class CallbackState final : public TweenState {
public:
    CallbackState(Owner& owner, std::function<void()> call)
        : TweenState(owner, 0, Ease::Linear), _call(std::move(call)) {}

private:
    void Show(double, InnerCallbacks callbacks) override {
        // The function runs only if the caller asks for callbacks, so a sequence can be moved
        // without side effects.
        if (callbacks == InnerCallbacks::Run) _call();
    }
    std::function<void()> _call;
};

struct CallbackTween : Tween {
    CallbackTween(Owner& owner, std::function<void()> call)
        : Tween(std::make_shared<CallbackState>(owner, std::move(call))) {}
};

}  // namespace

Sequence::Sequence(Owner* target) : Tween(std::make_shared<SequenceState>(*target)) {}

Tween Sequence::MakeCallback(Owner* owner, std::function<void()> call) {
    // The result is cut down to a plain `Tween`. Nothing is lost, as the derived type adds no
    // fields and the state is shared.
    return CallbackTween(*owner, std::move(call));
}

SequenceState& Sequence::Parts() const {
    // The cast holds because the constructor always creates a `SequenceState`.
    return static_cast<SequenceState&>(State());
}

void Sequence::AppendPart(Tween tween) {
    // A tween without state is ignored, and a following `Join` then refers to the part before it.
    if (tween._state) Parts().Append(tween._state);
}
void Sequence::JoinPart(Tween tween) {
    if (tween._state) Parts().Join(tween._state);
}
void Sequence::InsertPart(double time, Tween tween) {
    if (tween._state) Parts().Insert(time, tween._state);
}
void Sequence::AddInterval(double seconds) {
    Parts().AppendInterval(seconds);
}
void Sequence::ShiftAll(double seconds) {
    Parts().PrependInterval(seconds);
}

}  // namespace engine
