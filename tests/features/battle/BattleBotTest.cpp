/*
 * Tests the rival of a battle on simulated time, without screens. A test adjusts the settings
 * first, then Begin starts a bot with a fixed fate, Pass lets time run and FillCell plays for the
 * player. What counts is how many cells the bot has at a given moment.
 */
#include <gtest/gtest.h>
#include <memory>
#include <stdexcept>

#include "engine/base/Log.h"
#include "features/battle/BotRig.h"

namespace battle {
namespace {

constexpr BattleBotPrototype Winner{{.Win = true, .CatchingUp = true}};
constexpr BattleBotPrototype Slowcoach{{.Win = false, .CatchingUp = false}};
constexpr BattleBotPrototype Blunderer{{.Win = false, .WinType = game::BattleWinType::Mistakes}, true};

// A new rig is made for each test, so changed settings do not reach the next one.
struct BattleBotPlay : testing::Test, BotRig {};

TEST_F(BattleBotPlay, ItOpensAfterItsDelayAndThenWaitsForThePlayer) {
    // Equal Min and Max take the chance out of the opening: three cells, the first of them after 5
    // s.
    settings.BehaviourSettings[model::ComplexityType::Easy].StartSettings = {.Min = 3, .Max = 3, .Delay = 5};
    Begin(Slowcoach);
    Pass(4.75);
    EXPECT_EQ(BotCells(), 0);
    Pass(1);
    EXPECT_EQ(BotCells(), 1);
    Pass(13);
    EXPECT_EQ(BotCells(), 3);
    EXPECT_EQ(bot->Lives().LivesLeft(), 3);
}

TEST_F(BattleBotPlay, ItShadowsThePlayerAndTurnsToItsFatePastTheThreshold) {
    settings.Interval = {.Min = 2, .Max = 2, .Increment = 3};
    settings.BehaviourSettings[model::ComplexityType::Easy].StartSettings = {};
    // Brings the player up to `cells`, giving the bot 12 s after each one, and returns the bot's
    // lead. It captures by reference, so it also serves the bot of the second Begin.
    const auto leadAfter = [&](int cells) {
        while (PlayerCells() < cells) {
            FillCell();
            Pass(12);
        }
        return BotCells() - PlayerCells();
    };
    Begin(Winner);
    const int all = bot->BotProgress.Max();
    // Before the threshold the bot stays on the wrong side of its fate: the winner is 2 behind and
    // the loser 2 ahead.
    EXPECT_EQ(leadAfter(10), -2);
    // The player has all but 6 cells and the bot all but 1, so the winner has overtaken without
    // finishing.
    EXPECT_EQ(leadAfter(all - 6), 5);
    Begin(Slowcoach);
    EXPECT_EQ(leadAfter(10), 2);
    EXPECT_EQ(leadAfter(bot->BotProgress.Max() - 1), -2);
}

TEST_F(BattleBotPlay, OnlyTheBotThatIsToBlunderLosesItsLastLife) {
    settings.BehaviourThreshold = 0.5F;  // less than one cell, so every early cell would be a mistake
    Begin(Winner);
    EXPECT_TRUE(bot->AddProgress(99, true));
    EXPECT_EQ(bot->Lives().LivesLeft(), 1);
    EXPECT_TRUE(bot->BotProgress.IsCompleted());

    settings.BehaviourThreshold = 70;
    settings.Delay = {0, 0};
    Begin(Blunderer);
    EXPECT_EQ(bot->Lives().LivesLeft(), 4);
    // The result is false once the last life is lost. From then on neither the player's moves nor
    // time may bring the bot another cell.
    EXPECT_FALSE(bot->AddProgress(99, true));
    const int cells = BotCells();
    EXPECT_LT(cells, bot->BotProgress.Max());
    for (int i = 1; i < bot->BotProgress.Max(); ++i) FillCell();
    Pass(100);
    EXPECT_EQ(BotCells(), cells);
}

TEST_F(BattleBotPlay, ItMakesUpForTheTimeThatThePlayerWasAway) {
    settings.Interval = {.Min = 4, .Max = 4};
    settings.BehaviourSettings[model::ComplexityType::Easy] = {.PlayerAfkTimeout = 15};
    Begin(Winner);
    Pass(1);
    Pass(54, 54);  // two bursts of 19 s are over, and the third is under way
    // Each burst brings 4 cells. After 55 s two are over (38 s) and after 69 s three (57 s), which
    // makes 8 and then 12.
    EXPECT_EQ(BotCells(), 8);
    Pass(14);
    EXPECT_EQ(BotCells(), 12);
    // This is a hundred years in seconds; catching up has to end at the full board.
    Pass(1, 100 * 365 * 86400.0);
    EXPECT_TRUE(bot->BotProgress.IsCompleted());
}

TEST_F(BattleBotPlay, ABehaviourThatThrowsIsDroppedAndAStoppedBotRests) {
    struct Broken final : IBotBehaviour {
        void Enable(BattleBot&, game::GameState&) override {}
        engine::Task<bool> TryPoll() override { throw std::runtime_error("broken"); }
        void Disable(BattleBot&, game::GameState&) override {}
    };
    const engine::LogCapture log;
    Begin(Winner);
    bot->AddBehaviour(std::make_shared<Broken>());
    Pass(60);
    // One exception in 60 s shows that the behaviour was not polled again, while the cells show
    // that the others went on.
    EXPECT_EQ(log.Count(engine::LogKind::Exception), 1);
    EXPECT_GT(BotCells(), 2);
    bot->Stop(*board);
    // Lets whatever was under way at the stop come to its end before the cells are counted.
    Pass(15);
    const int cells = BotCells();
    Pass(100);
    EXPECT_EQ(BotCells(), cells);
}

TEST_F(BattleBotPlay, TheDrawnFateMostlyComesTrue) {
    int trueFates = 0;
    for (int i = 0; i < 40; ++i) trueFates += FateComesTrue(model::ComplexityType::Easy);
    // The fate is drawn at random, so 34 of 40, or 85 %, is enough.
    EXPECT_GE(trueFates, 34);
}

}  // namespace
}  // namespace battle
