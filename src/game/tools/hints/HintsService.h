#pragma once

#include <optional>

#include "engine/base/Owner.h"
#include "game/tools/ResourcePrice.h"
#include "game/tools/ResourceType.h"
#include "game/tools/ToolVideo.h"
#include "game/tools/hints/IHintsService.h"

namespace analytics {
class AnalyticEvents;
}
namespace core {
class IAudioManager;
}
namespace data {
class Currency;
template <class T>
class IConfigProvider;
class IDatabase;
class ResourceSettings;
}  // namespace data

namespace game {

class IHintsOffer;

// Counts the hints that the player can use, takes the price of each and opens a cell for it. A hint comes
// from the level, from the player's own or, when none is left, from a video.
class HintsService final : public IHintsService,
                           public IGameInitializedListener,
                           public IGameStoppedListener,
                           public IGameCompletedListener,
                           public engine::Owner {
public:
    // The feature flags by which a game mode can switch parts of the hints off.
    struct Flags {
        static constexpr const char* Enabled = "Hints.Enabled";
        static constexpr const char* Free = "Hints.Free";
        static constexpr const char* Bonus = "Hints.Bonus";
        static constexpr const char* Rewarded = "Hints.Rewarded";
        static constexpr const char* Inventory = "Hints.Inventory";
    };

    HintsService(ResourceButton& button, data::IConfigProvider<data::ResourceSettings>& settings,
                 ads::AdWatcherFactory& adWatchers, analytics::AnalyticEvents& analytics,
                 IHintsOffer& hintsOffer, core::IAudioManager& audioManager, data::IDatabase& database);

    void Enable(GameContext& context) override;
    void Disable(GameContext&) override { _context = nullptr; }
    void OnGameInitialized(GameState& gameState) override;
    void OnGameStopped(GameState& gameState) override;
    void OnGameCompleted(GameState& gameState, bool win) override;

    bool CanUseHints() const { return _enabled && (_rewarded || GetAvailableHintsCount() > 0); }
    // Returns false for a board that is full, in which what is wrong is marked.
    bool HasEmptyCell() const;
    // Counts the hints that need no video.
    int GetAvailableHintsCount() const;
    void UpdateHintsCount() override;

private:
    struct ButtonData {
        int count;
        ResourceType type;
    };
    ButtonData GetButtonData() const;
    void GrantFreeHints(model::LevelInfo& level) const;

    void OnClick();
    // Pays for a hint without a video and returns how it was paid, or nothing if no hint is left.
    std::optional<ResourcePrice> Pay();
    // Returns false if no level is in play.
    bool ApplyHint(ResourcePrice price);

    ResourceButton& _button;
    data::IConfigProvider<data::ResourceSettings>& _settings;
    analytics::AnalyticEvents& _analytics;
    IHintsOffer& _hintsOffer;
    core::IAudioManager& _audioManager;
    data::Currency& _hints;  // the player's own
    ToolVideo _video;

    GameContext* _context = nullptr;
    bool _enabled = false;
    bool _free = false;
    bool _bonus = false;
    bool _rewarded = false;
    bool _inventory = false;
    double _lastClick = -1;  // the last one that was not ignored
};

}  // namespace game
