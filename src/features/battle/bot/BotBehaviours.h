#pragma once

#include <memory>
#include <optional>
#include <string_view>
#include <vector>

#include "engine/base/DateTime.h"
#include "engine/base/Format.h"
#include "engine/container/Container.h"
#include "features/battle/bot/BattleBot.h"
#include "game/level/GameServices.h"

namespace core {
class ILoggerManager;
class ITimeProvider;
}  // namespace core

namespace battle {

namespace BotBehaviours {

struct Pace {
    std::optional<double> delay = {};  // before the first cell; otherwise it is the bot's time to react
    double duration = 0;               // of all cells together
    bool allowMistakes = true;
    bool randomizeDelay = true;  // between the cells
};

// Lets a bot fill cells one after the other, in real time. Returns false if it cannot play at all.
engine::Task<bool> AddProgressAsync(BattleBot* bot, int amount, Pace pace);

}  // namespace BotBehaviours

// The base of the behaviours: it knows its bot while that plays, and hears the player's right digits.
class BotBehaviour : public IBotBehaviour, public engine::Owner {
public:
    explicit BotBehaviour(core::ILoggerManager& logger) : _logger(logger) {}

    void Enable(BattleBot& bot, game::GameState& gameState) override;
    void Disable(BattleBot& bot, game::GameState& gameState) override;

protected:
    virtual void OnPlayerInput(const model::LevelInfo& /*level*/) {}
    void Log(std::string_view pattern, const std::vector<engine::FormatValue>& values) const;

    BattleBot* _bot = nullptr;

private:
    core::ILoggerManager& _logger;
};

// The opening: a few easy cells, once.
class StartLevelBotBehaviour final : public BotBehaviour {
public:
    using BotBehaviour::BotBehaviour;

    engine::Task<bool> TryPoll() override;
};

// The turn: past its threshold a bot that is to win takes the lead, and one that is to be slower falls back.
class BotBehaviourChangeBehaviour final : public BotBehaviour {
public:
    using BotBehaviour::BotBehaviour;

    engine::Task<bool> TryPoll() override;
};

// Plays on while the player thinks for long. What it has missed in the background it fills at once.
class PlayerAfkBotBehaviour final : public BotBehaviour {
public:
    PlayerAfkBotBehaviour(core::ILoggerManager& logger, core::ITimeProvider& time)
        : BotBehaviour(logger), _time(time) {}

    void Enable(BattleBot& bot, game::GameState& gameState) override;
    engine::Task<bool> TryPoll() override;

private:
    struct Bursts {
        int instant = 0;   // the cells of those that are over
        int animated = 0;  // the cells of the one that is under way
        double end = 0;    // of the last one, in seconds since the last input
    };

    void OnPlayerInput(const model::LevelInfo& level) override;
    Bursts DrawBursts(double idleSeconds) const;

    core::ITimeProvider& _time;
    std::optional<engine::DateTime> _lastInput;
};

// Stays a few cells ahead of the player or behind.
class PlayerInputReactionBotBehaviour final : public BotBehaviour {
public:
    using BotBehaviour::BotBehaviour;

    engine::Task<bool> TryPoll() override;

private:
    void OnPlayerInput(const model::LevelInfo& level) override;
    void TryIncrementInterval();

    int _target = 0;
    bool _isIncremented = false;
};

// Makes behaviours with the services that they name.
class BotBehavioursFactory final : public game::IGameService {
public:
    explicit BotBehavioursFactory(engine::Container& container) : _container(container) {}

    template <class T>
    std::shared_ptr<IBotBehaviour> Create() const {
        return std::shared_ptr<T>(_container.Create<T>());
    }

    // Gives a bot its aim, its settings and all its behaviours.
    void InitBot(BattleBot& bot, const BattleBotSettings& settings, model::ComplexityType difficulty) const;

private:
    engine::Container& _container;
};

}  // namespace battle
