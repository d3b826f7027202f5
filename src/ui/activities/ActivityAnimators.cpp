/*
 * Moves, fades and scales a view as it comes and goes. The fading animator runs two separate
 * tweens: the returned task follows the one on the group's alpha, and nothing waits for the one on
 * the growing node. The sliding animator joins position and alpha in one sequence, which its task
 * awaits.
 */
#include "ui/activities/ActivityAnimators.h"

#include "engine/render/Screen.h"
#include "engine/tween/Sequence.h"
#include "engine/tween/Tweens.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Ui.h"

namespace ui {

using namespace engine;

namespace {

// The scale from which a growing part starts.
constexpr float Small = 0.92f;

// Gives 1, 0 or -1, so a direction of 0.3 counts as much as 5.
float SignOf(float value) {
    return static_cast<float>((value > 0) - (value < 0));
}

}  // namespace

void FadeActivityAnimator::SetState(bool isVisible) {
    _canvasGroup->SetAlpha(isVisible ? 1 : 0);
    Grow(isVisible ? 1 : Small, 0, Ease::Linear);
}

Task<> FadeActivityAnimator::AnimateIn() {
    Grow(Small, 0, Ease::Linear);
    Grow(1, _showDuration, Ease::OutBack);
    return Animate(0, 1, _showDuration);
}

// The fade starts from the present alpha and takes a matching share of the full time.
Task<> FadeActivityAnimator::AnimateOut() {
    // At alpha 0.5 and a duration of 0.3 both tweens take 0.15, so a view that is hidden while
    // half visible does not jump to full first.
    const float alpha = _canvasGroup->Alpha();
    Grow(Small, alpha * _hideDuration, Ease::InQuad);
    return Animate(alpha, 0, alpha * _hideDuration);
}

Task<> FadeActivityAnimator::Animate(float from, float to, float duration) {
    CanvasGroup* group = &*_canvasGroup;
    KillTweens(group);
    group->SetAlpha(from);
    co_await engine::Animate(group, from, to, duration, [group](float alpha) { group->SetAlpha(alpha); });
}

void FadeActivityAnimator::Grow(float scale, float duration, Ease ease) {
    Node* node = _growing.Get();
    if (!node) return;
    // The growth is targeted at the animator, not at the node, so this stops an earlier growth and
    // leaves the fade running, which belongs to the group.
    KillTweens(this);
    engine::Animate(
        node, [node] { return node->LocalScale(); }, [node](Vector2 size) { node->SetLocalScale(size); },
        Vector2(scale, scale), duration)
        .SetEase(ease)
        .SetTarget(this);
}

void SlideActivityAnimator::SetState(bool isVisible) {
    // A hidden view waits where `AnimateIn` starts: a show direction of (0, 1) and a height of
    // 1000 give (0, -1000).
    _rectTransform->SetAnchoredPosition(isVisible ? Vector2() : GetEndPosition(_showConfig, -1));
    const AnimationConfig& config = isVisible ? _showConfig : _hideConfig;
    if (config._animateAlpha) _canvasGroup->SetAlpha(config._endAlpha);
}

Task<> SlideActivityAnimator::AnimateIn() {
    _rectTransform->SetAnchoredPosition(GetEndPosition(_showConfig, -1));
    // The show settings hold only the alpha to reach, so the one to start from is the end of the
    // hide settings.
    if (_showConfig._animateAlpha) _canvasGroup->SetAlpha(_hideConfig._endAlpha);
    co_await RunAnimation(_showConfig, {});
}

Task<> SlideActivityAnimator::AnimateOut() {
    co_await RunAnimation(_hideConfig, GetEndPosition(_hideConfig, 1));
}

Vector2 SlideActivityAnimator::GetEndPosition(const AnimationConfig& config, float multiplier) const {
    const Vector2 size = _sizeSource ? _sizeSource->Size() : Ui::Current().GetScreen().Size();
    return {SignOf(config._slideDirection.x) * multiplier * size.x,
            SignOf(config._slideDirection.y) * multiplier * size.y};
}

Tween SlideActivityAnimator::RunAnimation(const AnimationConfig& config, Vector2 end) {
    Node* node = &*_rectTransform;
    Sequence movement(this);
    // The curve applies to the sequence as a whole; its parts stay linear so that they are not
    // eased twice.
    movement.SetEase(config._ease);
    movement.Append(Animate(
                        node, [node] { return node->AnchoredPosition(); },
                        [node](Vector2 position) { node->SetAnchoredPosition(position); }, end,
                        config._duration)
                        .SetEase(Ease::Linear));
    if (config._animateAlpha) {
        CanvasGroup* group = &*_canvasGroup;
        movement.Join(Animate(
                          group, [group] { return group->Alpha(); },
                          [group](float alpha) { group->SetAlpha(alpha); }, config._endAlpha,
                          config._duration)
                          .SetEase(Ease::Linear));
    }
    return movement;
}

}  // namespace ui
