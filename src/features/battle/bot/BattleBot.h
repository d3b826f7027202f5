#pragma once

#include <algorithm>
#include <memory>
#include <utility>
#include <vector>

#include "engine/async/Cancellation.h"
#include "engine/async/Task.h"
#include "engine/base/Owner.h"
#include "features/battle/IBattleOpponent.h"
#include "features/battle/bot/BattleBotSettings.h"
#include "game/level/BattleLevelComponent.h"
#include "model/LevelLivesComponent.h"
#include "social/profile/IProfile.h"

namespace battle {

class BattleBot;

// The bot's fate, which is drawn before the battle. The bot leans towards it, but a player who idles or
// hurries can still turn it.
struct BattleBotData {
    bool Win = false;
    game::BattleWinType WinType = game::BattleWinType::Speed;  // how the bot is to lose
    bool CatchingUp = false;                                   // the bot trails the player instead of leading
};

struct BattleBotPrototype {
    BattleBotData BotData;
    bool UseOffer = false;  // the bot has an extra life
};

// The bot has no board, only a count of cells.
class BotLevelProgress final : public ILevelProgress {
public:
    explicit BotLevelProgress(int max) : _max(max) {}

    int Max() const override { return _max; }
    int Current() const override { return _current; }
    void SetCurrent(int cells) {
        _current = std::min(cells, _max);
        Changed.Raise();
    }
    float PercentageToTarget() const { return ShareOf(Target); }

    int Target = 0;  // the cells that the bot aims at

private:
    int _max;
    int _current = 0;
};

// One behaviour of the bot. The implementations are in BotBehaviours.h.
class IBotBehaviour {
public:
    virtual ~IBotBehaviour() = default;

    virtual void Enable(BattleBot& bot, game::GameState& gameState) = 0;
    // Returns whether the behaviour has acted. The bot does nothing else meanwhile.
    virtual engine::Task<bool> TryPoll() = 0;
    virtual void Disable(BattleBot& bot, game::GameState& gameState) = 0;
};

// The rival. It asks its behaviours in each frame, and they fill cells through it. A behaviour that throws is
// logged and dropped.
class BattleBot final : public IBattleOpponent, public BattleBotData {
public:
    // The bot's lives are set after construction.
    BattleBot(BattleBotData plan, social::ProfileData profile, int cells)
        : BattleBotData(plan), BotProgress(cells), _profile(std::move(profile)) {}

    void Init(const BattleBotSettings& settings, const BattleBotBehaviourSettings& behaviourSettings);
    void AddBehaviour(const std::shared_ptr<IBotBehaviour>& behaviour);
    void RemoveBehaviour(IBotBehaviour& behaviour);

    bool HasBadge() const override { return false; }
    const social::IProfileData& Profile() const override { return _profile; }
    ILevelProgress& Progress() override { return BotProgress; }
    model::LevelLivesComponent& Lives() override { return _lives; }
    void Start(game::GameState& gameState) override;
    // Cells that are under way are still filled.
    void Stop(game::GameState& gameState) override;

    bool PastThreshold() const;
    // Returns false once the bot has finished or lost its last life.
    bool CanPlay() const { return _lives.LivesLeft() > 0 && !BotProgress.IsCompleted(); }

    // Fills one cell. Returns false if the bot makes a mistake instead or has no lives left.
    bool IncrementProgress(bool allowMistakes);
    // Fills so many cells at once. Returns false when the lives do not last.
    bool AddProgress(int count, bool allowMistakes);
    bool TryMistake();

    BotLevelProgress BotProgress;
    std::pair<float, float> Delay;
    BotIntervalSettings Interval;
    BattleBotBehaviourSettings BehaviourSettings;
    float BehaviourThreshold = 0;

private:
    engine::Task<> Run(engine::CancellationToken token);
    void Enable(IBotBehaviour& behaviour);
    void Disable(IBotBehaviour& behaviour);
    double MistakeProbability() const;

    social::ProfileData _profile;
    model::LevelLivesComponent _lives;
    std::vector<std::shared_ptr<IBotBehaviour>> _behaviours;
    game::GameState* _gameState = nullptr;  // while it plays
    engine::CancellationSource _run;
    engine::Owner _tasks;  // declared last, so that the tasks end before all that they use
};

}  // namespace battle
