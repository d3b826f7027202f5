/*
 * Draws the icon of an achievement in layers and lets a shine sweep over it. Each layer without a
 * sprite is hidden. The mask view sets a sprite only for a completed achievement, and the
 * animation reads that sprite as its permission to show the mask.
 */
#include "features/collections/achievements/views/AchievementIconViews.h"

#include "engine/render/Sprite.h"
#include "engine/tween/Motions.h"
#include "engine/tween/Tweens.h"
#include "engine/ui/Image.h"
#include "features/collections/achievements/views/AchievementViewDataService.h"

namespace achievements {

using engine::Vector2;

namespace {

void ShowSprite(engine::Image& image, const std::shared_ptr<const engine::Sprite>& sprite) {
    image.SetSprite(sprite);
    image.GetNode().SetActive(sprite != nullptr);
}

}  // namespace

void AchievementIconView::UpdateView(const AchievementViewModel& viewModel) {
    const AchievementIcon& icon = DataService->GetViewIcon(viewModel.GetAchievement().get(), _nextIcon);
    _lockedFrame->SetActive(icon.HasLockedFrame);
    ShowSprite(*_frame, icon.Frame);
    ShowSprite(*_picture, icon.Picture);
    ShowSprite(*_laurel, icon.Laurel);
    ShowSprite(*_crown, icon.Crown);
}

void AchievementIconView::ShowVacant() {
    ShowSprite(*_picture, engine::Sprites::Shared().Find("achievement-vacant"));
}

// The animation switches the mask on for the time of a sweep, since a mask costs draw calls.
void AchievementMaskView::UpdateView(const AchievementViewModel& viewModel) {
    const Achievement* achievement = viewModel.GetAchievement().get();
    const bool isCompleted = achievement && achievement->IsCompleted();
    _image->SetSprite(isCompleted ? DataService->GetViewImageMask(achievement) : nullptr);
    // The node is only ever switched off here, so a redraw during a sweep does not hide a mask
    // that still has its sprite.
    if (!_image->GetSprite()) _image->GetNode().SetActive(false);
}

bool AchievementIconAnimation::AnimationReady() const {
    return _mask->GetSprite() != nullptr;
}

Vector2 AchievementIconAnimation::LeftUp() const {
    // Half of both sizes together puts the shine's centre just far enough out. With an icon of 100
    // by 100 and a shine of 40 by 40 this gives (-70, 70), so the shine reaches 20 back to the
    // icon's corner at (-50, 50).
    const Vector2 both = GetNode().Size() + _shine->Size();
    return {-both.x / 2, both.y / 2};
}

Vector2 AchievementIconAnimation::LeftUpWorld() const {
    return _mask->GetNode().ToWorld(LeftUp());
}

Vector2 AchievementIconAnimation::RightDownWorld() const {
    return _mask->GetNode().ToWorld(RightDown());
}

engine::Sequence AchievementIconAnimation::Animate(float progress) {
    const float start = std::clamp(progress, 0.0F, 1.0F);
    // The time shrinks with the way that is left, which keeps the speed the same. From 0.25 with a
    // duration of 2, the sweep takes 1.5 and starts at (-35, 35) if its corner is (-70, 70).
    const double duration = _duration * (1 - start);
    const Vector2 from = engine::Lerp(LeftUp(), RightDown(), start);
    const auto setProgress = [this](float value) { _progress = value; };
    // Without a sprite the mask stays off, yet the sequence still runs for its full time.
    return engine::Sequence(this)
        .AppendCallback(this, [this] { _mask->GetNode().SetActive(AnimationReady()); })
        .Append(engine::MoveTo(*_shine, RightDown(), duration).From(from).SetEase(engine::Ease::Linear))
        .Join(engine::Animate(this, 0.0F, 1.0F, duration, setProgress).SetEase(engine::Ease::Linear))
        .AppendCallback(this, [this] { _mask->GetNode().SetActive(false); });
}

void AchievementIconAnimation::StopAnimation() {
    // A killed sequence does not get to its closing callback, so the mask has to be hidden here.
    engine::KillTweens(this);
    _mask->GetNode().SetActive(false);
    _progress = 0;
}

}  // namespace achievements
