#include "features/battle/bot/BattleBot.h"

#include <cstdint>

#include "engine/async/Waits.h"
#include "engine/base/Log.h"
#include "engine/base/Numbers.h"
#include "engine/base/Random.h"

namespace battle {

using namespace engine;

void BattleBot::Init(const BattleBotSettings& settings, const BattleBotBehaviourSettings& behaviourSettings) {
    Delay = settings.Delay;
    Interval = settings.Interval;
    BehaviourSettings = behaviourSettings;
    BehaviourThreshold = settings.BehaviourThreshold;
}

void BattleBot::AddBehaviour(const std::shared_ptr<IBotBehaviour>& behaviour) {
    _behaviours.push_back(behaviour);
    if (_gameState) Enable(*behaviour);
}

void BattleBot::RemoveBehaviour(IBotBehaviour& behaviour) {
    if (_gameState) Disable(behaviour);
    std::erase_if(_behaviours, [&](const auto& listed) { return listed.get() == &behaviour; });
}

void BattleBot::Enable(IBotBehaviour& behaviour) {
    try {
        behaviour.Enable(*this, *_gameState);
    } catch (const std::exception& error) {
        LogException(error, "the bot plays without one of its behaviours");
        RemoveBehaviour(behaviour);
    }
}

void BattleBot::Disable(IBotBehaviour& behaviour) {
    try {
        behaviour.Disable(*this, *_gameState);
    } catch (const std::exception& error) {
        LogException(error, "a behaviour of the bot did not stop");
    }
}

void BattleBot::Start(game::GameState& gameState) {
    _gameState = &gameState;
    for (const auto& behaviour : std::vector(_behaviours)) Enable(*behaviour);
    _run = CancellationSource();
    _tasks.Start(Run(_run.Token()));
}

void BattleBot::Stop(game::GameState&) {
    if (!_gameState) return;
    _run.Cancel();
    for (const auto& behaviour : _behaviours) Disable(*behaviour);
    _gameState = nullptr;
}

// A pass over the behaviours begins with a frame. After one has acted, the pass goes on with the second.
Task<> BattleBot::Run(CancellationToken token) {
    while (!token.IsCancelled()) {
        co_await NextFrame();
        for (std::size_t index = 0; index < _behaviours.size() && !token.IsCancelled();) {
            // The behaviour may remove itself.
            const std::shared_ptr<IBotBehaviour> behaviour = _behaviours[index];
            const std::uint64_t frame = FrameLoop::Current().Frame();
            try {
                const bool hasActed = co_await behaviour->TryPoll();
                index = hasActed ? 1 : index + 1;
                // Without any delay in the settings, a pass could otherwise hold up the frame for ever.
                if (hasActed && FrameLoop::Current().Frame() == frame) co_await NextFrame();
            } catch (const std::exception& error) {
                LogException(error, "the bot plays on without one of its behaviours");
                RemoveBehaviour(*behaviour);
            }
        }
    }
}

bool BattleBot::PastThreshold() const {
    return BotProgress.PercentageToTarget() * 100 > BehaviourThreshold;
}

bool BattleBot::IncrementProgress(bool allowMistakes) {
    if (_lives.LivesLeft() == 0 || (allowMistakes && TryMistake())) return false;
    BotProgress.SetCurrent(BotProgress.Current() + 1);
    return true;
}

bool BattleBot::AddProgress(int count, bool allowMistakes) {
    for (int placed = 0; placed < count && CanPlay();) {
        if (IncrementProgress(allowMistakes)) ++placed;
    }
    return _lives.LivesLeft() > 0;
}

bool BattleBot::TryMistake() {
    if (Random::Shared().Value() > MistakeProbability()) return false;
    _lives.TakeLive();
    return true;
}

// Before the threshold every bot slips about once, but keeps its last life. After it only the bot that is to
// lose by mistakes slips, so often that its lives end before its cells.
double BattleBot::MistakeProbability() const {
    const int lives = _lives.LivesLeft();
    if (!PastThreshold()) {
        if (lives < 2) return 0;
        const std::int64_t cells =
            Truncate(BehaviourThreshold / 100 * static_cast<float>(BotProgress.Target));
        return cells == 0 ? 1 : 1 / static_cast<double>(cells);
    }
    if (Win || WinType != game::BattleWinType::Mistakes) return 0;
    const int cellsLeft = BotProgress.Target - BotProgress.Current();
    return cellsLeft < 2 ? 1 : static_cast<double>(lives) / cellsLeft;
}

}  // namespace battle
