#include "game/tools/ToolVideo.h"

#include "data/storage/Currency.h"
#include "data/storage/CurrencyExtensions.h"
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

void ToolVideo::Show(std::shared_ptr<model::LevelInfo> level, data::Currency& currency,
                     std::function<bool()> use) {
    if (!_adWatcher) Watch();
    _adWatcher->Show([level = std::move(level), &currency, use = std::move(use)](bool isRewarded) {
        if (!isRewarded) return;
        data::CurrencyExtensions::UseForRewarded(currency, *level, 1);
        if (!use()) currency.SetValue(currency.Value() + 1);
    });
}

}  // namespace game
