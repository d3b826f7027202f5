#pragma once

#include <memory>
#include <vector>

#include "engine/base/Owner.h"
#include "engine/tween/TweenState.h"

namespace engine {

class FrameLoop;

// Moves all running tweens, once a frame. There is one beside the frame loop.
class Tweens final : public Owner {
public:
    explicit Tweens(FrameLoop& loop);
    ~Tweens() override;

    static Tweens& Current();

    void Add(std::shared_ptr<TweenState> tween);
    // Reserves memory for so many running tweens.
    void Reserve(std::size_t count) { _running.reserve(count); }
    // 0 lets all tweens stand still.
    void SetTimeScale(double scale) { _timeScale = scale; }
    const std::vector<std::shared_ptr<TweenState>>& Running() const { return _running; }

private:
    void BeginFrame() { _olderThanFrame = _running.size(); }
    void Step();
    void DropEnded();

    FrameLoop& _loop;
    double _timeScale = 1;
    std::vector<std::shared_ptr<TweenState>> _running;
    std::size_t _olderThanFrame = 0;  // how many were made in earlier frames
    std::vector<std::shared_ptr<TweenState>> _ended;
};

// Stops the tweens of this target where they are.
void KillTweens(const Owner* target);
// Lets the tweens of this target jump to their end.
void CompleteTweens(const Owner* target, InnerCallbacks callbacks = InnerCallbacks::Run);

}  // namespace engine
