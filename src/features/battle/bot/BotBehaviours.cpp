/*
 * Decides when the rival fills cells and how many. InitBot gives a bot its aim, settings and
 * behaviours, and must run before the bot starts; the bot then polls the behaviours in the order
 * they were added. A right digit from the player reaches them through an event and only updates
 * their notes, such as a target or the time of the last input. The next poll turns these into
 * cells, which go back into the bot at once or spread over time. The behaviours influence each
 * other through the bot's own fields: CatchingUp, Interval and its progress.
 */
#include "features/battle/bot/BotBehaviours.h"

#include <algorithm>
#include <cstdint>
#include <string>

#include "core/logging/ILoggerManager.h"
#include "core/time/TimeProvider.h"
#include "engine/async/Waits.h"
#include "engine/base/EnumExtensions.h"
#include "engine/base/Numbers.h"
#include "engine/base/Random.h"
#include "game/level/GameState.h"
#include "model/LevelProgressCalculator.h"

namespace battle {

using namespace engine;
using game::BattleWinType;

namespace {

// Returns a random number of cells, with both ends included.
int DrawCells(int min, int max) {
    // The upper end of Range is left out, hence the 1: for 1 to 4 it draws from Range(1, 5). The
    // sum is made in 64 bits because max + 1 could overflow an int.
    return Random::Shared().Range(min, ToInt(std::int64_t{max} + 1));
}

const std::string& WinTypeName(const BattleBot& bot) {
    return EnumExtensions<BattleWinType>::ToString(bot.WinType);
}

}  // namespace

// False comes back only before the first wait; after it the result is true, even if the bot lost
// its last life without filling a cell.
Task<bool> BotBehaviours::AddProgressAsync(BattleBot* bot, int amount, Pace pace) {
    if (!bot || !bot->CanPlay()) co_return false;
    const double delay =
        pace.delay ? *pace.delay : Random::Shared().Range(bot->Delay.first, bot->Delay.second);
    if (delay > 0) co_await Delay(delay, {.clock = Clock::Real});
    // The first cell has no gap before it, so 3 cells over a duration of 3 have two gaps of 0.75
    // to 1.25 seconds each. A mistake does not count as placed: the loop tries again, at once
    // before the first cell and after another gap later on.
    for (int placed = 0; placed < amount && bot->CanPlay();) {
        if (placed > 0) {
            const double factor = pace.randomizeDelay ? 0.75 + 0.5 * Random::Shared().Value() : 1;
            co_await Delay(pace.duration / amount * factor, {.clock = Clock::Real});
        }
        if (bot->IncrementProgress(pace.allowMistakes)) ++placed;
    }
    co_return true;
}

void BotBehaviour::Enable(BattleBot& bot, game::GameState& gameState) {
    _bot = &bot;
    // The subscription lasts as long as `_bot` is set, so an OnPlayerInput override may use the
    // bot without a check. The game state is captured by reference and must outlive the
    // subscription.
    gameState.SuccessItemEvent.Subscribe(
        this, [this, &gameState](model::LevelCell&) { OnPlayerInput(gameState.LevelInfo()); });
}

void BotBehaviour::Disable(BattleBot&, game::GameState& gameState) {
    _bot = nullptr;
    gameState.SuccessItemEvent.Unsubscribe(this);
}

void BotBehaviour::Log(std::string_view pattern, const std::vector<FormatValue>& values) const {
    if (const auto log = _logger.CreateLog()) log->WithTag("Bot").Append(FormatText(pattern, values)).Log();
}

Task<bool> StartLevelBotBehaviour::TryPoll() {
    if (!_bot) co_return false;
    BattleBot& bot = *_bot;
    Log("Settings: Win = {0}, Win Type = {1}, Catching Up = {2}, Interval = [{3}, {4}] + {5}",
        {bot.Win, WinTypeName(bot), bot.CatchingUp, bot.Interval.Min, bot.Interval.Max,
         bot.Interval.Increment});
    // Removal calls Disable, which clears `_bot`; the local reference keeps the bot within reach.
    // Removing before the wait also ensures that the opening is played once, even if the bot is
    // stopped during it.
    bot.RemoveBehaviour(*this);
    const BotStartSettings& start = bot.BehaviourSettings.StartSettings;
    const int cells = DrawCells(start.Min, start.Max);
    Log("Start Level: placing {0} cells", {cells});
    co_return co_await BotBehaviours::AddProgressAsync(
        &bot, cells, {.delay = start.Delay, .duration = static_cast<double>(cells), .allowMistakes = false});
}

Task<bool> BotBehaviourChangeBehaviour::TryPoll() {
    if (!_bot || !_bot->PastThreshold()) co_return false;
    // A bot that is to lose by mistakes keeps the side it was drawn with. The target set by the
    // last input stays as it is, so the change shows after the player's next right digit.
    if (_bot->WinType == BattleWinType::Speed) _bot->CatchingUp = !_bot->Win;
    Log("Bot past threshold, new settings: Win = {0}, Win Type = {1}, Catching Up = {2}",
        {_bot->Win, WinTypeName(*_bot), _bot->CatchingUp});
    _bot->RemoveBehaviour(*this);
    co_return true;
}

void PlayerAfkBotBehaviour::Enable(BattleBot& bot, game::GameState& gameState) {
    BotBehaviour::Enable(bot, gameState);
    // The time survives Disable, so when a stopped bot starts again, the pause counts as idle
    // time.
    if (!_lastInput) _lastInput = _time.Now();
}

void PlayerAfkBotBehaviour::OnPlayerInput(const model::LevelInfo&) {
    _lastInput = _time.Now();
}

// Each burst begins a timeout after the one before and takes a second for each cell. No more are drawn than
// fill the board, since the clock may have jumped by years.
PlayerAfkBotBehaviour::Bursts PlayerAfkBotBehaviour::DrawBursts(double idleSeconds) const {
    Bursts bursts;
    // Without this exit no burst would add cells, and the limit on cells could not end the loop.
    if (_bot->Interval.Max == 0) return bursts;
    const double timeout = _bot->BehaviourSettings.PlayerAfkTimeout;
    const int allCells = _bot->BotProgress.Max();
    // With a timeout of 15, bursts of 3 cells and 35 idle seconds, the first burst ends at 18 and
    // is instant. The second begins at 33 and ends at 36, so it is animated. An animated burst
    // reaches the idle time and thereby ends the loop, so there is at most one.
    while (bursts.end + timeout < idleSeconds && bursts.instant < allCells) {
        const int cells = std::min(DrawCells(_bot->Interval.Min, _bot->Interval.Max), allCells);
        bursts.end += timeout + cells;
        (bursts.end < idleSeconds ? bursts.instant : bursts.animated) += cells;
    }
    return bursts;
}

Task<bool> PlayerAfkBotBehaviour::TryPoll() {
    if (!_bot || !_lastInput || !_bot->CanPlay()) co_return false;
    BattleBot& bot = *_bot;
    const DateTime now = _time.Now();
    const Bursts bursts = DrawBursts((now - *_lastInput).TotalSeconds());
    if (bursts.instant + bursts.animated == 0) co_return false;

    // Moves to the end of the last burst, even if that is still ahead, so that no idle time is
    // paid for twice. In the example above the next burst is due at 36 + 15 = 51 seconds.
    _lastInput = _lastInput->AddSeconds(bursts.end);
    Log("Player Afk Trigger: Placing {0} instant and {1} animated cells. Last trigger end {2}, next trigger "
        "start {3}, now {4}",
        {bursts.instant, bursts.animated, *_lastInput,
         _lastInput->AddSeconds(bot.BehaviourSettings.PlayerAfkTimeout), now});
    if (!bot.AddProgress(bursts.instant, true) || bursts.animated == 0) co_return true;
    co_return co_await BotBehaviours::AddProgressAsync(&bot, bursts.animated,
                                                       {.duration = static_cast<double>(bursts.animated)});
}

void PlayerInputReactionBotBehaviour::OnPlayerInput(const model::LevelInfo& level) {
    // Must come before the draw, so that the widened interval already applies to this input.
    TryIncrementInterval();
    const std::int64_t filled = model::LevelProgressCalculator::FilledCells(level);
    const int distance = DrawCells(_bot->Interval.Min, _bot->Interval.Max);
    // A trailing bot's target can be negative, for instance 2 - 5 = -3; TryPoll then finds nothing
    // to fill.
    _target = ToInt(_bot->CatchingUp ? filled - distance : filled + distance);
}

// A bot that is to win widens its lead for the last cells.
void PlayerInputReactionBotBehaviour::TryIncrementInterval() {
    if (_isIncremented || !_bot->PastThreshold() || !_bot->Win || _bot->WinType != BattleWinType::Speed)
        return;
    _isIncremented = true;
    // The interval belongs to the bot, so the bursts for an idle player grow with it: [1, 5] with
    // an increment of 3 becomes [4, 8]. The flag keeps later inputs from adding to it again.
    BotIntervalSettings& interval = _bot->Interval;
    const BotIntervalSettings before = interval;
    interval.Min = ToInt(std::int64_t{before.Min} + before.Increment);
    interval.Max = ToInt(std::int64_t{before.Max} + before.Increment);
    Log("Incrementing interval by {0}: [{1}, {2}] -> [{3}, {4}]",
        {before.Increment, before.Min, before.Max, interval.Min, interval.Max});
}

Task<bool> PlayerInputReactionBotBehaviour::TryPoll() {
    if (!_bot || !_bot->CanPlay()) co_return false;
    const int goal = std::min(_target, _bot->BotProgress.Target);
    // The bot never gives cells back: one that is already past the goal waits until the player
    // catches up. Input that arrives while cells are being filled moves the target, and a later
    // poll fills the rest.
    if (goal <= _bot->BotProgress.Current()) co_return false;
    const int amount = goal - _bot->BotProgress.Current();
    Log("Player Input Reaction: placing {0} cells to reach {1}", {amount, _target});
    co_return co_await BotBehaviours::AddProgressAsync(_bot, amount,
                                                       {.duration = static_cast<double>(amount)});
}

void BotBehavioursFactory::InitBot(BattleBot& bot, const BattleBotSettings& settings,
                                   model::ComplexityType difficulty) const {
    // With a Target of 0 the share of progress stays 0 and the reaction's goal never exceeds the
    // current count.
    bot.BotProgress.Target = bot.BotProgress.Max();
    bot.Init(settings, settings.BehaviourSettings.at(difficulty));
    // The opening goes first, so its wait holds back the others until its cells are placed. A
    // second call for the same bot would add a second set of behaviours.
    bot.AddBehaviour(Create<StartLevelBotBehaviour>());
    bot.AddBehaviour(Create<BotBehaviourChangeBehaviour>());
    bot.AddBehaviour(Create<PlayerAfkBotBehaviour>());
    bot.AddBehaviour(Create<PlayerInputReactionBotBehaviour>());
}

}  // namespace battle
