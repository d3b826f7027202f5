/*
 * Combines several animations into one task: in turn, all at once, or with a delay between starts.
 * Init and Disable are passed on to every entry, while playing skips entries that are switched
 * off. The waiting loops work on their own copies of the list, so they need nothing from the
 * object that started them.
 */
#include "ui/kit/animations/ComposedAnimations.h"

#include "engine/async/Combine.h"
#include "engine/tween/Sequence.h"

namespace ui {
namespace {

using namespace engine;
using Animations = std::vector<Ref<BaseAnimation>>;

// The member pointer names a virtual method, so the override of each animation runs.
void ForEach(const Animations& animations, void (BaseAnimation::*step)()) {
    for (const Ref<BaseAnimation>& animation : animations) ((*animation).*step)();
}

// The list is a copy: its owner may end meanwhile.
Task<> PlayInTurn(Animations animations, bool (Node::*isPlayed)() const) {
    for (const Ref<BaseAnimation>& animation : animations) {
        // Tested just before each turn, because an earlier animation may have removed or switched
        // off this one.
        if (animation && (animation->GetNode().*isPlayed)()) co_await animation->Play();
    }
}

Task<> PlayStaggered(Animations animations, double interval) {
    std::vector<Task<>> tasks;
    for (const Ref<BaseAnimation>& animation : animations) {
        if (!animation || !animation->GetNode().IsActiveInItself()) continue;
        // The wait comes only between animations that play: with interval 0.1, three of them start
        // at about 0, 0.1 and 0.2, and skipped ones cost no time.
        if (!tasks.empty()) co_await Sequence(&*animation).AppendInterval(interval);
        // The animation may have gone during the interval, so it is tested again.
        if (animation) tasks.push_back(animation->Play());
    }
    co_await WhenAll(std::move(tasks));
}

}  // namespace

void ComposedAnimation::Init() {
    ForEach(_animations, &BaseAnimation::Init);
}

void ComposedAnimation::Disable() {
    ForEach(_animations, &BaseAnimation::Disable);
}

Task<> SequentialAnimation::Play() {
    return PlayInTurn(_animations, &Node::IsActiveInItself);
}

Task<> ParallelAnimation::Play() {
    std::vector<Task<>> tasks;
    for (const Ref<BaseAnimation>& animation : _animations) {
        if (animation->GetNode().IsActiveInItself()) tasks.push_back(animation->Play());
    }
    return WhenAll(std::move(tasks));
}

Task<> StaggeredAnimation::Play() {
    return PlayStaggered(_animations, _interval);
}

void GroupAnimation::Init() const {
    ForEach(_baseAnimations, &BaseAnimation::Init);
}

Task<> GroupAnimation::Run() const {
    // Unlike the composed animations, this also leaves out an entry whose parent is switched off.
    return PlayInTurn(_baseAnimations, &Node::IsActiveInHierarchy);
}

void GroupAnimation::Disable() const {
    ForEach(_baseAnimations, &BaseAnimation::Disable);
}

}  // namespace ui
