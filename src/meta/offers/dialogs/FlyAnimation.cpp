/*
 * Moves a node under the end point and shrinks it to nothing there, which takes 0.8 s with the
 * pause.
 */
#include "meta/offers/dialogs/FlyAnimation.h"

#include "core/audio/IAudioManager.h"
#include "engine/scene/Node.h"
#include "engine/tween/Motions.h"
#include "engine/tween/Sequence.h"

namespace meta {

using namespace engine;

Task<> FlyAnimation::Play(Node& what) {
    // With the end point as parent, the local target {} is the end point itself. Keep::Pose
    // prevents a jump when the parent changes.
    what.SetParent(_endPoint.Get(), Node::Keep::Pose);
    _audioManager->PlaySound(core::SoundType::SfxResourceFly);
    co_await Sequence(&what)
        .AppendInterval(0.2)
        .Append(MoveLocalTo(what, {}, 0.6).SetEase(Ease::InOutQuad))
        .Join(ResizeTo(what, {}, 0.6).SetEase(Ease::InQuad));
}

}  // namespace meta
