/*
 * Declares the service behind the finishing button, which ties three spans together. Enable and
 * Disable set and clear the context and the board, the game listeners set and clear the level
 * state, and an offer lasts from one SetAvailable(true) to the next SetAvailable(false). Look is
 * the way by which an offer is made.
 */
#pragma once

#include "engine/async/Task.h"
#include "engine/base/Owner.h"
#include "game/tools/autofinish/IAutoFinishService.h"

namespace analytics {
class AnalyticEvents;
}
namespace data {
template <class T>
class IConfigProvider;
}
namespace model {
class LevelCell;
}
namespace statistics {
class IStatisticsManager;
}
namespace ui {
class IInputBlock;
}

namespace game {

class AutoFinishButton;
class AutoFinishSettings;
class GridsBuilder;

// Offers to fill the last few cells of a level, one after the other.
class AutoFinishService final : public IAutoFinishService,
                                public IGameInitializedListener,
                                public IGameStartedListener,
                                public IGameStoppedListener,
                                public engine::Owner {
public:
    struct Flags {
        static constexpr const char* Enabled = "AutoFinish.Enabled";
    };

    AutoFinishService(AutoFinishButton& button, data::IConfigProvider<AutoFinishSettings>& settings,
                      analytics::AnalyticEvents& analytics, ui::IInputBlock& inputBlock,
                      statistics::IStatisticsManager& statistics);

    void Enable(GameContext& context) override;
    void Disable(GameContext& context) override;
    void OnGameInitialized(GameState& gameState) override;
    void OnGameStarted(GameState&) override { Look(); }
    void OnGameStopped(GameState& gameState) override;

    bool Used() const override { return _isUsed; }
    // Returns true while the button is offered.
    bool IsAvailable() const { return _isInMode && _isAvailable; }

private:
    // Does nothing when the mode lacks the feature or the state is unchanged, so callers may
    // repeat it freely.
    void SetAvailable(bool isAvailable);
    void Look() { SetAvailable(CanOffer()); }
    bool CanOffer() const;

    void OnClicked();
    engine::Task<> Fill();
    // Needs a context, which it uses unchecked; the board may be missing.
    void FillCell(model::LevelCell& cell);

    AutoFinishButton& _button;
    data::IConfigProvider<AutoFinishSettings>& _settings;
    analytics::AnalyticEvents& _analytics;
    ui::IInputBlock& _inputBlock;
    statistics::IStatisticsManager& _statistics;

    engine::Ref<GameContext> _context;
    engine::Ref<GridsBuilder> _board;
    // Null outside the span from OnGameInitialized to OnGameStopped; CanOffer then refuses.
    GameState* _gameState = nullptr;
    bool _isInMode = false;
    // Holds the state last passed to the button through SetAvailable, so that only changes reach
    // the button and the report.
    bool _isAvailable = false;
    // Set when the filling starts, not when it ends, and cleared only when the next level is
    // initialized, so it can still be read after the level has stopped.
    bool _isUsed = false;
};

}  // namespace game
