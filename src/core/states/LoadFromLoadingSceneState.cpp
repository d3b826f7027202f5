#include "core/states/LoadFromLoadingSceneState.h"

#include "core/loading/Loader.h"
#include "engine/async/Combine.h"
#include "engine/scene/Scenes.h"
#include "ui/loading/ILoadScreen.h"

namespace core {

using namespace engine;

namespace {

constexpr const char* GameScene = "Game";
constexpr double ShortestLoading = 2;  // so that the loading screen does not just flash by

}  // namespace

Task<> LoadFromLoadingSceneState::LoadAsync(Ref<ui::ILoadScreen> loadScreen) {
    _scenes.Prepare(GameScene);
    co_await WhenAll(_loader.Load(), Pause(ShortestLoading));
    if (loadScreen) co_await loadScreen->StopAnimation();
    _scenes.Open(GameScene);
}

}  // namespace core
