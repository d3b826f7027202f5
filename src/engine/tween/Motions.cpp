/*
 * Builds ready-made tweens for nodes and graphics. Each passes `Animate` the object as target, a
 * function that reads the current value, one that writes it, the goal and the duration. Both
 * functions hold only a reference, so the object must be alive whenever they run. Turning by an
 * angle, punching and hopping are built from the plain motions with a relative goal and, for the
 * last two, an easing that returns to 0.
 */
#include "engine/tween/Motions.h"

#include <algorithm>

#include "engine/scene/Node.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/Image.h"

namespace engine {

ValueTween<float> FadeTo(CanvasGroup& group, float alpha, double duration) {
    return Animate(
        &group, [&group] { return group.Alpha(); }, [&group](float now) { group.SetAlpha(now); }, alpha,
        duration);
}
// Writes the alpha alone and leaves the other channels as they are.
ValueTween<float> FadeTo(Graphic& graphic, float alpha, double duration) {
    return Animate(
        &graphic, [&graphic] { return graphic.GetColor().a; },
        [&graphic](float now) { graphic.SetAlpha(now); }, alpha, duration);
}
// The alpha is part of the colour, so this competes with a `FadeTo` that runs on the same graphic.
ValueTween<Color> ColorTo(Graphic& graphic, const Color& color, double duration) {
    return Animate(
        &graphic, [&graphic] { return graphic.GetColor(); },
        [&graphic](const Color& now) { graphic.SetColor(now); }, color, duration);
}
ValueTween<float> FillTo(Image& image, float amount, double duration) {
    return Animate(
        &image, [&image] { return image.FillAmount(); }, [&image](float now) { image.SetFillAmount(now); },
        amount, duration);
}

ValueTween<Vector2> MoveTo(Node& node, Vector2 position, double duration) {
    return Animate(
        &node, [&node] { return node.AnchoredPosition(); },
        [&node](Vector2 now) { node.SetAnchoredPosition(now); }, position, duration);
}
// The setter reads the current y in each step and keeps it. So this can run together with
// `MoveYTo` or `Hop` on one node, whereas `MoveTo` writes both axes.
ValueTween<float> MoveXTo(Node& node, float x, double duration) {
    return Animate(
        &node, [&node] { return node.AnchoredPosition().x; },
        [&node](float now) { node.SetAnchoredPosition({now, node.AnchoredPosition().y}); }, x, duration);
}
ValueTween<float> MoveYTo(Node& node, float y, double duration) {
    return Animate(
        &node, [&node] { return node.AnchoredPosition().y; },
        [&node](float now) { node.SetAnchoredPosition({node.AnchoredPosition().x, now}); }, y, duration);
}
ValueTween<Vector2> MoveLocalTo(Node& node, Vector2 position, double duration) {
    return Animate(
        &node, [&node] { return node.LocalPosition(); }, [&node](Vector2 now) { node.SetLocalPosition(now); },
        position, duration);
}
// Start and goal are both in world space, so the `Position()` of a node under another parent can
// serve as the goal.
ValueTween<Vector2> MoveInWorldTo(Node& node, Vector2 position, double duration) {
    return Animate(
        &node, [&node] { return node.Position(); }, [&node](Vector2 now) { node.SetPosition(now); }, position,
        duration);
}

ValueTween<Vector2> ScaleTo(Node& node, Vector2 scale, double duration) {
    return Animate(
        &node, [&node] { return node.LocalScale(); }, [&node](Vector2 now) { node.SetLocalScale(now); },
        scale, duration);
}
ValueTween<Vector2> ScaleTo(Node& node, float scale, double duration) {
    return ScaleTo(node, Vector2{scale, scale}, duration);
}
ValueTween<Vector2> ResizeTo(Node& node, Vector2 size, double duration) {
    return Animate(
        &node, [&node] { return node.Size(); }, [&node](Vector2 now) { node.SetSize(now); }, size, duration);
}

// The angle is tweened as a plain number and does not seek the shorter way: from 350 to 10 it
// turns back through 180.
ValueTween<float> RotateTo(Node& node, float degrees, double duration) {
    return Animate(
        &node, [&node] { return node.LocalRotation(); }, [&node](float now) { node.SetLocalRotation(now); },
        degrees, duration);
}
ValueTween<float> RotateBy(Node& node, float degrees, double duration) {
    return RotateTo(node, degrees, duration).Relative();
}

ValueTween<Vector2> Punch(Node& node, Vector2 reach, double duration, int vibrato, float elasticity) {
    // The product is cut to a whole number: 15 a second for 0.5 seconds gives 7 swings. At least 2
    // are made, so that even a very short punch goes once to each side, unless the elasticity is
    // 0.
    const int swings = std::max(2, static_cast<int>(vibrato * duration));
    // `reach` is an offset here, and the easing ends at 0, so the node comes to rest where it
    // started. The swings are damped from the start, so their peaks stay short of `reach`.
    return MoveTo(node, reach, duration).Relative().SetEase(Easing::Punch(swings, elasticity));
}
// The easing peaks at 1 in the middle of each hop, so `height` is the top of each. Two jumps in
// 0.5 seconds peak at 0.125 and 0.375 seconds. The x stays free for another tween.
ValueTween<float> Hop(Node& node, float height, int jumps, double duration) {
    return MoveYTo(node, height, duration).Relative().SetEase(Easing::Hops(jumps));
}

}  // namespace engine
