#pragma once

#include <vector>

#include "ui/kit/animations/BaseAnimation.h"

namespace ui {

// Plays several animations as one. Those whose own object is switched off are left out.
class ComposedAnimation : public BaseAnimation {
public:
    static void Fields(auto& f) {
        BaseAnimation::Fields(f);
        f("_animations", &ComposedAnimation::_animations);
    }

    void Init() override;
    void Disable() override;

protected:
    std::vector<engine::Ref<BaseAnimation>> _animations;
};

// Plays its animations one after the other.
class SequentialAnimation final : public ComposedAnimation {
public:
    engine::Task<> Play() override;
};

// Plays all its animations at the same time, until the last one has ended.
class ParallelAnimation final : public ComposedAnimation {
public:
    engine::Task<> Play() override;
};

// Starts each animation a little after the one before it.
class StaggeredAnimation final : public ComposedAnimation {
public:
    static void Fields(auto& f) {
        ComposedAnimation::Fields(f);
        f("_interval", &StaggeredAnimation::_interval);
    }

    engine::Task<> Play() override;

private:
    float _interval = 0;
};

// A list of animations as a field of a view, played one after the other. Those that cannot be seen are left
// out.
class GroupAnimation {
public:
    static void Fields(auto& f) { f("_baseAnimations", &GroupAnimation::_baseAnimations); }

    void Init() const;
    engine::Task<> Run() const;
    void Disable() const;

private:
    std::vector<engine::Ref<BaseAnimation>> _baseAnimations;
};

}  // namespace ui
