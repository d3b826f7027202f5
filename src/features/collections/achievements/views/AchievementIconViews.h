#pragma once

#include "engine/tween/Sequence.h"
#include "features/collections/achievements/views/AchievementView.h"

namespace engine {
class Image;
}

namespace achievements {

// Shows the picture of the achievement in the frame of its stage.
class AchievementIconView final : public AchievementViewBase {
public:
    static void Fields(auto& f) {
        AchievementViewBase::Fields(f);
        f("_nextIcon", &AchievementIconView::_nextIcon);
        f("_lockedFrame", &AchievementIconView::_lockedFrame);
        f("_frame", &AchievementIconView::_frame);
        f("_picture", &AchievementIconView::_picture);
        f("_laurel", &AchievementIconView::_laurel);
        f("_crown", &AchievementIconView::_crown);
    }
    void UpdateView(const AchievementViewModel& viewModel) override;
    // Shows an empty place without the plus that invites a tap, until the next update.
    void ShowVacant();

private:
    bool _nextIcon = false;  // the view shows the stage that the player works towards
    engine::Ref<engine::Node> _lockedFrame;
    engine::Ref<engine::Image> _frame;
    engine::Ref<engine::Image> _picture;
    engine::Ref<engine::Image> _laurel;
    engine::Ref<engine::Image> _crown;
};

// Gives the shine of a completed achievement its shape. Other achievements get no sprite, and so they do not
// shine.
class AchievementMaskView final : public AchievementViewBase {
public:
    static void Fields(auto& f) {
        AchievementViewBase::Fields(f);
        f("_image", &AchievementMaskView::_image);
    }
    void UpdateView(const AchievementViewModel& viewModel) override;

private:
    engine::Ref<engine::Image> _image;
};

// Lets a shine sweep over the icon of its node, from the upper left to the lower right.
class AchievementIconAnimation final : public AchievementViewComponent {
public:
    static void Fields(auto& f) {
        AchievementViewComponent::Fields(f);
        f("Animation", &AchievementIconAnimation::_shine);
        f("_mask", &AchievementIconAnimation::_mask);
        f("Duration", &AchievementIconAnimation::_duration);
    }

    bool AnimationReady() const;
    float Duration() const { return _duration; }
    // The share of the running sweep that is done.
    float Progress() const { return _progress; }

    // The sweep begins and ends at these points, where the shine lies just outside the icon.
    engine::Vector2 LeftUp() const;
    engine::Vector2 RightDown() const { return LeftUp() * -1; }
    engine::Vector2 LeftUpWorld() const;
    engine::Vector2 RightDownWorld() const;

    // Runs the rest of a sweep from this share of its way on.
    engine::Sequence Animate(float progress);
    void StopAnimation();

private:
    engine::Ref<engine::Node> _shine;
    engine::Ref<engine::Image> _mask;
    float _duration = 1;
    float _progress = 0;
};

}  // namespace achievements
