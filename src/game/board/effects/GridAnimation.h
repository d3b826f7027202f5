#pragma once

#include <algorithm>
#include <memory>
#include <vector>

#include "engine/async/Waits.h"

namespace game {

// An effect on the board that is played once.
class GridAnimation : public engine::Owner {
public:
    virtual bool IsCompleted() { return _isCompleted; }
    virtual void Play() = 0;
    virtual void Kill() = 0;

    engine::Until Completion() {
        return engine::Until([this] { return IsCompleted(); });
    }

protected:
    void SetCompleted(bool isCompleted) { _isCompleted = isCompleted; }

private:
    bool _isCompleted = false;
};

// The animator and whoever waits for the end share the ownership of an animation.
using GridAnimationPtr = std::shared_ptr<GridAnimation>;

// Several effects that are played at the same time.
class GridAnimationsGroup final : public GridAnimation {
public:
    void Add(GridAnimationPtr animation) { _animations.push_back(std::move(animation)); }

    bool IsCompleted() override {
        return std::ranges::all_of(_animations,
                                   [](const auto& animation) { return animation->IsCompleted(); });
    }
    void Play() override {
        for (const GridAnimationPtr& animation : _animations) animation->Play();
    }
    void Kill() override {
        for (const GridAnimationPtr& animation : _animations) animation->Kill();
    }

private:
    std::vector<GridAnimationPtr> _animations;
};

}  // namespace game
