/*
 * Connects one ad placement to a tool's button and turns a watched video into one use. `Watch`
 * creates the watcher on first need and starts it, `Show` calls `Watch` if nobody has, and
 * `Forget` drops the watcher.
 */
#include "game/tools/ToolVideo.h"

#include "data/storage/Currency.h"
#include "data/storage/CurrencyExtensions.h"
#include "game/level/GameContext.h"
#include "game/level/GameState.h"
#include "game/tools/ResourceButton.h"

namespace game {

void ToolVideo::Watch() {
    if (!_adWatcher) {
        _adWatcher = _adWatchers.For(_placement);
        _adWatcher->AvailabilityChanged.Subscribe(
            this, [this](bool isAvailable) { _button.SetAdAvailable(isAvailable); });
    }
    _adWatcher->Start();
}

void ToolVideo::Forget() {
    if (_adWatcher) _adWatcher->Dispose();
    _adWatcher = nullptr;
}

void ToolVideo::Show(GameContext& context, data::Currency& currency, std::function<bool()> use) {
    if (!_adWatcher) Watch();
    // The callback may run after the level has ended, so it shares ownership of the level and
    // checks `asked` before use.
    _adWatcher->Show([level = context.GameState.SharedLevelInfo(), asked = engine::Ref(&context), &currency,
                      use = std::move(use)](bool isRewarded) {
        if (!isRewarded) return;
        data::CurrencyExtensions::UseForRewarded(currency, *level, 1);
        const bool isOver = asked && asked->IsCompleted();
        // When the reward can't be used now, the 1 is added to the stock.
        if (isOver || !use()) return currency.SetValue(currency.Value() + 1);
        // Behind the pause nothing else saves the level.
        if (asked && !asked->IsCompleted()) asked->Save();
    });
}

}  // namespace game
