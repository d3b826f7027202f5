/*
 * Runs the display that covers the game until its first screen opens. Starting it raises it over
 * everything and begins Run, whose end is kept in _start so that StopAnimation can wait for the
 * splash first.
 */
#include "ui/loading/LoadScreenView.h"

#include "engine/async/Combine.h"
#include "engine/tween/Motions.h"
#include "ui/activities/UILayer.h"

namespace ui {

using namespace engine;

void LoadScreenView::WhenStarted() {
    _roots->PutOverAll(GetNode());
    _start = Share(*this, Run());
}

Task<> LoadScreenView::Run() {
    if (_splashScreen) co_await _splashScreen->PlayAnimation();
    // Started and not awaited, so _start is done as soon as the splash ends.
    if (_loadingScreen) _loadingScreen->Start(_loadingScreen->PlayAnimation(true));
}

Task<> LoadScreenView::StopAnimation() {
    // Before WhenStarted there is nothing to wait for.
    if (!_start) co_return;
    co_await _start->Wait();
    if (_loadingScreen) co_await _loadingScreen->StopAnimation();
}

void LoadScreenView::HideAndDestroy() {
    FadeTo(*_canvasGroup, 0, 0.3).SetEase(Ease::OutQuad).OnComplete(this, [this] { GetNode().Destroy(); });
}

}  // namespace ui
