/*
 * Plays the stars and then the show, and keeps the button inactive until both have ended.
 */
#include "tools/gallery/GalleryReward.h"

#include "engine/particles/ParticleSystem.h"

namespace ui {

using namespace engine;

Task<> GalleryReward::Play() {
    IsActive = false;
    // An earlier tap has left the show at its end.
    _show.Init();
    co_await _stars->Play(_counter->Position(), 70, 1.6F, 0.1F);
    co_await _show.Run();
    IsActive = true;
}

}  // namespace ui
