#pragma once

#include "engine/base/Color.h"
#include "engine/tween/Tween.h"

namespace engine {

class CanvasGroup;
class Graphic;
class Image;
class Node;

// Tweens of what scenes are made of. Each ends with the object it moves and is found by it:
//
//     MoveTo(card, {0, 120}, 0.3).SetEase(Ease::OutBack);
//     KillTweens(&card);

ValueTween<float> FadeTo(CanvasGroup& group, float alpha, double duration);
ValueTween<float> FadeTo(Graphic& graphic, float alpha, double duration);
ValueTween<Color> ColorTo(Graphic& graphic, const Color& color, double duration);
ValueTween<float> FillTo(Image& image, float amount, double duration);

// These move the anchored position.
ValueTween<Vector2> MoveTo(Node& node, Vector2 position, double duration);
ValueTween<float> MoveXTo(Node& node, float x, double duration);
ValueTween<float> MoveYTo(Node& node, float y, double duration);
// These move the position in the parent's space and in the world.
ValueTween<Vector2> MoveLocalTo(Node& node, Vector2 position, double duration);
ValueTween<Vector2> MoveInWorldTo(Node& node, Vector2 position, double duration);

ValueTween<Vector2> ScaleTo(Node& node, Vector2 scale, double duration);
ValueTween<Vector2> ScaleTo(Node& node, float scale, double duration);
ValueTween<Vector2> ResizeTo(Node& node, Vector2 size, double duration);

// The angle is in degrees, counter-clockwise. A turn by 360 really goes round.
ValueTween<float> RotateTo(Node& node, float degrees, double duration);
ValueTween<float> RotateBy(Node& node, float degrees, double duration);

// Shakes the anchored position towards `reach` and back, ever less, `vibrato` times a second. `elasticity` 1
// swings as far to the other side.
ValueTween<Vector2> Punch(Node& node, Vector2 reach, double duration = 0.5, int vibrato = 15,
                          float elasticity = 1);
// Hops on the spot.
ValueTween<float> Hop(Node& node, float height = 10, int jumps = 1, double duration = 0.5);

}  // namespace engine
