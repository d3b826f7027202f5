/*
 * Moves the face of a button down and tints the graphics when it is pressed, and reverses both on
 * release.
 */
#include "ui/gallery/GalleryButton.h"

#include "engine/scene/Node.h"
#include "engine/tween/Tween.h"
#include "engine/tween/Tweens.h"
#include "engine/ui/Graphic.h"

using namespace engine;

namespace ui {
namespace {

constexpr float Depth = 3;
constexpr Color Dark{0.94F, 0.94F, 0.94F};

}  // namespace

void GalleryButton::Show(bool isPressed, double seconds) {
    Node* face = GetNode().FindNode("face");
    if (!face) return;
    for (Graphic* graphic : GetNode().FindAllDown<Graphic>()) {
        graphic->FadeTint(isPressed ? Dark : Color(), seconds);
    }
    // A release can come before the press has finished; without this, two tweens would set the
    // face's position at once.
    KillTweens(this);
    const Vector2 place{0, isPressed ? -Depth : 0};
    Animate(
        face, [face] { return face->AnchoredPosition(); },
        [face](Vector2 position) { face->SetAnchoredPosition(position); }, place, seconds)
        .SetEase(isPressed ? Ease::OutQuad : Ease::OutBack)
        .SetTarget(this);
}

}  // namespace ui
