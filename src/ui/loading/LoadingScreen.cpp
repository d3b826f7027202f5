/*
 * Shows a grid whose cells are numbered in random order, over and over. PlayAnimation fades the
 * grid in and starts the endless loop; each round hides the cells, shows them one by one and
 * completes its _fill. StopAnimation asks for the current round to be the last, while
 * StopAnimationImmediate cancels the token that the loop watches.
 */
#include "ui/loading/LoadingScreen.h"

#include "engine/base/Random.h"
#include "engine/tween/Motions.h"
#include "engine/tween/Sequence.h"

namespace ui {

using namespace engine;

Task<> LoadingScreen::PlayAnimation(bool animateIn) {
    StopAnimationImmediate();
    if (_brandView) _brandView->UpdateBrandIcon();
    for (const Ref<LoadingScreenCell>& item : _items) item->TextCanvasGroup().SetAlpha(0);
    _playing.emplace();
    // Taken before the fade because _playing may be reset or replaced meanwhile; the token still
    // belongs to this run.
    const CancellationToken token = _playing->Token();
    if (animateIn) {
        co_await FadeTo(*_canvasGroup, 1, 0.3).SetEase(Ease::OutQuad);
    } else {
        _canvasGroup->SetAlpha(1);
    }
    if (!token.IsCancelled()) Start(PlayGridAnimation(token));
}

Task<> LoadingScreen::PlayGridAnimation(CancellationToken token) {
    // Without this, a stop asked of an earlier run would end the new one after a single round.
    _isLastFill = false;
    while (!token.IsCancelled()) {
        const Completion<> fill;
        _fill = fill;
        co_await HideItems(token);
        co_await PlayItemsAnimation(token);
        // The caller that waits for this wants to see the full grid, so it must not be emptied meanwhile.
        if (_isLastFill) StopAnimationImmediate();
        fill.TrySet();
    }
}

Task<> LoadingScreen::HideItems(CancellationToken token) {
    Sequence hiding(this);
    for (const Ref<LoadingScreenCell>& item : _items) hiding.Join(item->HideItem());
    co_await hiding.CompletedBy(token);
}

Task<> LoadingScreen::PlayItemsAnimation(CancellationToken token) {
    // Shuffles a copy, so _items keeps its order. With three cells shuffled to C, A, B, they show
    // 1, 2 and 3 in that order.
    std::vector<Ref<LoadingScreenCell>> order = _items;
    Random::Shared().Shuffle(order);
    for (int number = 1; number <= std::ssize(order) && !token.IsCancelled(); ++number) {
        LoadingScreenCell& cell = *order[static_cast<std::size_t>(number - 1)];
        cell.ReInit(number);
        co_await cell.Show(token);
    }
}

Task<> LoadingScreen::StopAnimation() {
    if (!_fill || _fill->IsDone()) co_return;
    _isLastFill = true;
    co_await _fill->Wait();
}

void LoadingScreen::StopAnimationImmediate() {
    if (_playing) _playing->Cancel();
    _playing.reset();
}

void LoadingScreen::WhenDisabled() {
    StopAnimationImmediate();
    _canvasGroup->SetAlpha(0);
}

}  // namespace ui
