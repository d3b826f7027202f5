/*
 * Switches a tile between its lock and its progress bar and plays its unlocking. The animation
 * takes the lock, the shackle, the background and the alpha out of their rest state, and
 * ResetTileView at its end puts the transforms back and leaves the tile invisible.
 */
#include "features/collections/postcards/screens/PostcardTile.h"

#include "engine/base/Numbers.h"
#include "engine/scene/Node.h"
#include "engine/tween/Motions.h"
#include "engine/tween/Sequence.h"
#include "engine/tween/Tweens.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Label.h"
#include "ui/themes/ThemeComponents.h"

namespace postcards {

void PostcardTile::SetEven(bool isEven) {
    _background->UpdatePlace(isEven ? _evenPlace : _oddPlace);
}

// Changes only the alpha; the node stays active. PostcardTilesView uses the active flag for tiles
// outside the grid.
void PostcardTile::SetVisible(bool isVisible) {
    GetCanvasGroup().SetAlpha(isVisible ? 1 : 0);
}

void PostcardTile::SetProgressBarVisible(bool isVisible) {
    _progressBar->SetActive(isVisible);
    _lock->SetActive(!isVisible);
}

void PostcardTile::SetProgress(float fraction, std::int64_t points) {
    _pointsText->SetText(engine::ToStringWithDivision(points));
    _progressFill->SetProgress(fraction);
}

engine::Tween PostcardTile::AnimateUnlock() {
    using namespace engine;
    CompleteTweens(this, InnerCallbacks::Skip);
    SetProgressBarVisible(false);
    Node& background = _background->GetNode();
    // Three appended steps follow one another, 0.3 + 0.7 + 0.3 = 1.3 in all, and each joined tween
    // runs along with the appended one before it.
    return Sequence(this)
        .Append(MoveYTo(*_shackle, -14, 0.3))
        .Join(ScaleTo(*_lock, 0.9F, 0.3).SetEase(Ease::Linear))
        .Append(MoveYTo(*_shackle, 8, 0.7).SetEase(Ease::OutBounce))
        .Join(RotateTo(*_shackle, -20, 0.7).SetEase(Ease::OutBounce))
        .Join(ScaleTo(*_lock, 1.0F, 0.3).SetEase(Ease::Linear))
        .Append(FadeTo(GetCanvasGroup(), 0, 0.3))
        .Join(ScaleTo(*_lock, 0.0F, 0.3))
        .Join(ScaleTo(background, 0.0F, 0.3))
        .Join(RotateTo(background, -70, 0.3))
        .AppendCallback(this, [this] { ResetTileView(); });
}

void PostcardTile::ResetTileView() {
    SetVisible(false);
    _shackle->SetLocalRotation(0);
    // The animation moves the shackle only in y, so its x is kept.
    _shackle->SetAnchoredPosition({_shackle->AnchoredPosition().x, 0});
    _lock->SetLocalScale(1);
    _background->GetNode().SetLocalScale(1);
    _background->GetNode().SetLocalRotation(0);
}

}  // namespace postcards
