/*
 * Draws how the rival will play, deals a level with both sides set up, and keeps the undecided
 * level in storage in serialized form. CreateBotPrototype comes first, and its result is handed to
 * GetNextLevel, which turns it into a bot. Both ask for the favourite difficulty on their own, so
 * the bot's behaviour and the level match as long as it does not change between the two calls.
 */
#include "features/battle/level/BattleLevelsProvider.h"

#include "data/levels/ILevelInfosManager.h"
#include "data/statistics/ICoreLevelStatistics.h"
#include "engine/base/Random.h"
#include "features/battle/BattleStorage.h"
#include "features/battle/IBattleStatistics.h"
#include "features/battle/level/BattlePlayer.h"
#include "model/LevelProgressCalculator.h"
#include "model/saving/LevelSerializer.h"

namespace battle {
namespace {

using game::BattleWinType;

double DrawPercent() {
    return engine::Random::Shared().Value() * 100;
}

// Takes each share off the draw until it falls below zero. With Speed at 70 and Mistakes at 30, a
// draw of 60 ends at -10 on Speed, while 85 leaves 15 and then ends at -15 on Mistakes.
BattleWinType GetWinType(const BattleBotBehaviourSettings& behaviour) {
    double rest = DrawPercent();
    for (const auto& [type, percent] : behaviour.WinProbability) {
        rest -= percent;
        if (rest < 0) return type;
    }
    // Reached when the shares add up to no more than the draw: with a sum of 90, a draw of 95 ends
    // here.
    return BattleWinType::Mistakes;
}

}  // namespace

// The chance is the player's, while `Win` is the rival's. At 60, a draw of 75 lets the rival win
// and a draw of 40 lets the player win. Each of the three fields has a draw of its own, so they do
// not depend on each other here.
BattleBotData DrawBotData(int winChance, const BattleBotBehaviourSettings& behaviour) {
    return {.Win = DrawPercent() >= winChance,
            .WinType = GetWinType(behaviour),
            .CatchingUp = DrawPercent() < behaviour.CatchingUpProbability};
}

std::shared_ptr<BattleBot> CreateBot(const model::LevelInfo& level, const BattleBotPrototype& prototype,
                                     const social::ProfileData& profile) {
    auto bot = std::make_shared<BattleBot>(prototype.BotData, profile,
                                           model::LevelProgressCalculator::TotalEmptyCells(level));
    // The level must have lives, as the pointer is not checked. GetNextLevel makes sure of it by
    // creating the BattlePlayer first, which throws without them.
    bot->Lives().SetMaxLives(model::HasLives(level)->MaxLives());
    bot->Lives().SetBonusLives(prototype.UseOffer ? 1 : 0);
    return bot;
}

BattleLevelsProvider::BattleLevelsProvider(data::IDatabase& database, model::ILevelSerializer& serializer,
                                           data::ILevelInfosManager& levels,
                                           statistics::IStatisticsManager& statistics,
                                           data::IConfigProvider<BattleBotSettings>& settings,
                                           social::IProfile& profile)
    : _storage(database.Get<BattleStorage>()),
      _serializer(serializer),
      _levels(levels),
      _statistics(statistics),
      _settings(settings),
      _profile(profile) {}

bool BattleLevelsProvider::HasActiveLevel() const {
    return _storage.ActiveLevel.HasValue();
}

std::shared_ptr<model::LevelInfo> BattleLevelsProvider::GetActiveLevel() {
    return _serializer.Deserialize(_storage.ActiveLevel.Value());
}

void BattleLevelsProvider::Save(const model::LevelInfo* level) {
    level ? _storage.ActiveLevel.SetValue(_serializer.Serialize(level)) : ClearActiveLevel();
}

void BattleLevelsProvider::ClearActiveLevel() {
    _storage.ActiveLevel.DeleteValue();
}

model::ComplexityType BattleLevelsProvider::Difficulty() const {
    return _statistics.Get<statistics::ICoreLevelStatistics>()->FavoriteDifficulty();
}

BattleBotPrototype BattleLevelsProvider::CreateBotPrototype() {
    const BattleBotSettings& settings = _settings.Get();
    // A difficulty without an entry in the settings makes at() throw.
    BattleBotData plan = DrawBotData(_statistics.Get<IBattleStatistics>()->WinChance(),
                                     settings.BehaviourSettings.at(Difficulty()));
    if (_storage.UseCheats) ApplyCheats(plan);
    // Must come after the cheats, which can still change `Win`. A winning rival always gets Speed,
    // even if the cheats ask for Mistakes, so the drawn type lasts only for a rival that is to
    // lose.
    if (plan.Win) plan.WinType = BattleWinType::Speed;
    return {.BotData = plan, .UseOffer = DrawPercent() < settings.OfferProbability};
}

// Values other than the ones tested leave the drawn plan as it is.
void BattleLevelsProvider::ApplyCheats(BattleBotData& plan) const {
    const auto result = static_cast<BotCheatResult>(_storage.CheatsBotResult.Value());
    if (result == BotCheatResult::AlwaysWin) plan.Win = true;
    if (result == BotCheatResult::AlwaysLose) plan.Win = false;
    const auto type = static_cast<CheatWinType>(_storage.CheatsBotWinType.Value());
    if (type == CheatWinType::Speed) plan.WinType = BattleWinType::Speed;
    if (type == CheatWinType::Mistakes) plan.WinType = BattleWinType::Mistakes;
}

std::shared_ptr<model::LevelInfo> BattleLevelsProvider::GetNextLevel(const BattleBotPrototype& prototype,
                                                                     const social::ProfileData& opponent) {
    std::shared_ptr<model::LevelInfo> level = _levels.GetLevel(Difficulty());
    if (!level) return nullptr;
    auto& battle = level->AddComponent(std::make_shared<game::BattleLevelComponent>());
    // Keeps a plain pointer to the lives of this level, so the player's side must not be used
    // after the level is gone.
    battle.Player = std::make_shared<BattlePlayer>(_profile, *level);
    battle.Opponent = CreateBot(*level, prototype, opponent);
    level->price = model::LevelPrice::Free;
    return level;
}

}  // namespace battle
