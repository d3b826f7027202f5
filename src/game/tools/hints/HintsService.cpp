/*
 * Runs the hint button through a level: reads what is allowed, shows a count, and turns a click
 * into a payment and an applied hint. Enable comes first, since it stores the context and the
 * flags without which OnGameInitialized does not start listening; OnGameStopped ends the
 * listening. A click pays from the hints at hand, or, with none left, goes through a video whose
 * callback applies the hint. Counting and paying read the same level component and flags, so a new
 * kind of hint has to be added to both.
 */
#include "game/tools/hints/HintsService.h"

#include <algorithm>

#include "core/audio/IAudioManager.h"
#include "data/levels/LevelPerksComponent.h"
#include "data/settings/ResourceSettings.h"
#include "data/storage/CurrencyExtensions.h"
#include "data/storage/GenericStorage.h"
#include "engine/async/FrameLoop.h"
#include "engine/base/Guarded.h"
#include "engine/base/Numbers.h"
#include "game/level/FeatureFlagsContainer.h"
#include "game/level/GameContext.h"
#include "game/level/GameState.h"
#include "game/tools/MechanicsEvents.h"
#include "game/tools/ResourceButton.h"
#include "game/tools/hints/IHintsOffer.h"
#include "model/LevelHintsComponents.h"

namespace game {

using namespace engine;
using data::CurrencyExtensions::LevelOutcome;
using data::CurrencyExtensions::UseOnLevel;

HintsService::HintsService(ResourceButton& button, data::IConfigProvider<data::ResourceSettings>& settings,
                           ads::AdWatcherFactory& adWatchers, analytics::AnalyticEvents& analytics,
                           IHintsOffer& hintsOffer, core::IAudioManager& audioManager,
                           data::IDatabase& database)
    : _button(button),
      _settings(settings),
      _analytics(analytics),
      _hintsOffer(hintsOffer),
      _audioManager(audioManager),
      _hints(database.Get<data::GenericStorage>().Hints),
      _video("RewardedGameScreenHint", adWatchers, button) {}

// If videos do not pay for hints, a level that begins without hints never shows the button.
void HintsService::Enable(GameContext& context) {
    _context = &context;
    const auto isOn = [&](const char* flag) { return context.FeatureFlags.Get(flag, true); };
    _free = isOn(Flags::Free);
    _bonus = isOn(Flags::Bonus);
    _rewarded = isOn(Flags::Rewarded);
    _inventory = isOn(Flags::Inventory);
    // At least one source must be on besides the main flag. With videos on, a count of 0 is
    // enough; with videos off, the count must be 1 or more at this moment.
    _enabled = isOn(Flags::Enabled) && (_free || _bonus || _inventory || _rewarded) &&
               (_rewarded || GetAvailableHintsCount() > 0);
}

void HintsService::OnGameInitialized(GameState& gameState) {
    _button.GetNode().SetActive(_enabled);
    if (!_enabled || !_context) return;
    _button.CanUseAds = _rewarded;
    // The grant has to come before the first count, or a level about to get free hints could show
    // 0 and call for a video.
    GrantFreeHints(gameState.LevelInfo());
    UpdateHintsCount();
    _hintsOffer.LevelStarted(gameState.LevelInfo().IsReopen());
    _hints.Changed.Subscribe(this, [this](int, int) { UpdateHintsCount(); });
    _button.OnClickEvent.Subscribe(this, &HintsService::OnClick);
}

// Gives the level free hints if the player has none of his own. A level that is opened again keeps what it
// had.
void HintsService::GrantFreeHints(model::LevelInfo& level) const {
    // The component is added first so that there is something to hold the number. With a setting
    // of 2, a player with 0 hints gets 2 and a player with 1 gets 0.
    model::AddHints(level);
    if (!level.IsReopen())
        model::SetFreeHints(level, _hints.Value() < 1 ? _settings.Get().hintFreeForLevel : 0);
}

void HintsService::OnGameCompleted(GameState&, bool) {
    _hintsOffer.LevelCompleted();
}

void HintsService::OnGameStopped(GameState&) {
    // Undoes the subscriptions of OnGameInitialized, so that the service does not react to clicks
    // between levels.
    _hints.Changed.Unsubscribe(this);
    _button.OnClickEvent.Unsubscribe(this);
    _video.Forget();
}

bool HintsService::HasEmptyCell() const {
    return _context && std::ranges::any_of(_context->LevelInfo().AllGrids(), [](const auto& grid) {
               return std::ranges::any_of(grid.Cells(),
                                          [](const auto& cell) { return cell.SymbolInfo().IsEmpty(); });
           });
}

int HintsService::GetAvailableHintsCount() const {
    if (!_context) return 0;
    // Own 2, free 1, bonus 1 and perk 1 make 5, or 4 with the bonus flag off. Perk hints have no
    // flag and count whenever the level has them.
    std::int64_t count = _inventory ? _hints.Value() : 0;
    if (const auto* hints = model::HasHints(_context->LevelInfo())) {
        if (_free) count += hints->freeHints;
        if (_bonus) count += hints->bonusHints;
        count += hints->perkHints;
    }
    return engine::ToInt(count);
}

HintsService::ButtonData HintsService::GetButtonData() const {
    if (const auto* hints = _context ? model::HasHints(_context->LevelInfo()) : nullptr) {
        // Shows one kind at a time, in the order in which Pay spends them. With 2 perk hints and 5
        // of his own, the player sees 2 of type Perk, and 5 of type Default once those are used.
        if (hints->perkHints > 0) return {hints->perkHints, ResourceType::Perk};
        if (_bonus && hints->bonusHints > 0) return {hints->bonusHints, ResourceType::Bonus};
    }
    return {GetAvailableHintsCount(), ResourceType::Default};
}

void HintsService::UpdateHintsCount() {
    const auto [count, type] = GetButtonData();
    _button.UpdateCount(count, type);
    if (count < 1 && _rewarded) _video.Watch();
}

// The second half of a double tap would spend another hint, or begin a video that nobody asked for.
void HintsService::OnClick() {
    constexpr double DoubleTapTime = 0.4;
    const double now = FrameLoop::Current().Now(Clock::Game);
    // After a click at 10.0, one at 10.3 is ignored and one at 10.5 counts. An ignored click does
    // not move _lastClick, so quick tapping cannot block the button for good.
    if (!_context || now < _lastClick + DoubleTapTime) return;
    _lastClick = now;
    if (GetAvailableHintsCount() > 0) {
        const std::optional<ResourcePrice> price = Pay();
        if (!price) return;
        // Level hints change without raising _hints.Changed, so the button has to be refreshed
        // here.
        UpdateHintsCount();
        ApplyHint(*price);
    } else if (_rewarded) {
        _video.Show(*_context, _hints, Guarded(this, [this] { return ApplyHint(ResourcePrice::Rewarded); }));
    }
}

// Needs a context, which OnClick has checked. It takes exactly one hint, from the first source
// that has any: perk, bonus, free, then the player's own.
std::optional<ResourcePrice> HintsService::Pay() {
    model::LevelInfo& level = _context->LevelInfo();
    if (auto* hints = model::HasHints(level)) {
        if (hints->perkHints > 0) {
            --hints->perkHints;
            data::UsePerkHint(level, _hints);
            return ResourcePrice::Perk;
        }
        if (_bonus && hints->bonusHints > 0) {
            --hints->bonusHints;
            LevelOutcome(_hints, level, 1);
            return ResourcePrice::Free;
        }
        if (_free && hints->freeHints > 0) {
            --hints->freeHints;
            return ResourcePrice::Free;
        }
    }
    // The player's own hints are used even where the button does not count them.
    if (_hints.Value() < 1) return {};
    UseOnLevel(_hints, level, 1);
    return ResourcePrice::Free;
}

bool HintsService::ApplyHint(ResourcePrice price) {
    if (!_context) return false;
    _audioManager.PlaySound(core::SoundType::SfxHint);
    const std::shared_ptr<model::LevelInfo> level = _context->GameState.SharedLevelInfo();
    // The offer is told first, so that it knows of the hint even if applying it ends the level.
    // The shared pointer above keeps the level alive for the event sent afterwards.
    _hintsOffer.UsedHint();
    _context->GameState.ApplyHint();
    _analytics.GetEvent<OpenCellEvent>().Send(price, *level);
    return true;
}

}  // namespace game
