#pragma once

#include "engine/tween/Tween.h"

namespace engine {

class SequenceState;

// Tweens in a row and side by side, which run as one. Parts are added before it runs, so in the frame in
// which it is made. Its ease, linear by default, maps the time of the whole; the parts keep theirs.
//
//     Sequence(this).Append(Fade(mark, 1, 0.3)).AppendInterval(0.2).Append(Fade(mark, 0, 0.3));
class Sequence : public Tween {
public:
    explicit Sequence(Owner* target);

    template <class Self>
    Self&& Append(this Self&& self, Tween tween) {
        self.AppendPart(std::move(tween));
        return std::forward<Self>(self);
    }
    // Adds a tween that starts together with the one appended last.
    template <class Self>
    Self&& Join(this Self&& self, Tween tween) {
        self.JoinPart(std::move(tween));
        return std::forward<Self>(self);
    }
    template <class Self>
    Self&& Insert(this Self&& self, double time, Tween tween) {
        self.InsertPart(time, std::move(tween));
        return std::forward<Self>(self);
    }
    template <class Self>
    Self&& AppendInterval(this Self&& self, double seconds) {
        self.AddInterval(seconds);
        return std::forward<Self>(self);
    }
    // Inserts a pause before all that is in the sequence already.
    template <class Self>
    Self&& PrependInterval(this Self&& self, double seconds) {
        self.ShiftAll(seconds);
        return std::forward<Self>(self);
    }
    template <class Self>
    Self&& AppendCallback(this Self&& self, Owner* owner, std::function<void()> call) {
        self.AppendPart(MakeCallback(owner, std::move(call)));
        return std::forward<Self>(self);
    }
    template <class Self>
    Self&& InsertCallback(this Self&& self, double time, Owner* owner, std::function<void()> call) {
        self.InsertPart(time, MakeCallback(owner, std::move(call)));
        return std::forward<Self>(self);
    }

private:
    static Tween MakeCallback(Owner* owner, std::function<void()> call);
    SequenceState& Parts() const;
    void AppendPart(Tween tween);
    void JoinPart(Tween tween);
    void InsertPart(double time, Tween tween);
    void AddInterval(double seconds);
    void ShiftAll(double seconds);
};

}  // namespace engine
