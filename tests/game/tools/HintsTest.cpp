/*
 * Checks where a hint comes from when the hint button is tapped: from the level's perk, bonus or
 * free hints, from the player's own stock, or from a rewarded video. Begin leaves the level, sets
 * these amounts and returns, so that the service starts from them; Tap then presses the button and
 * counts the cells it filled. The tests hold that number against the badge and the stored stock,
 * and end videos by hand to see where the reward goes.
 */
#include <gtest/gtest.h>

#include "data/FixedConfig.h"
#include "data/levels/LevelPerksComponent.h"
#include "game/tools/ToolsStage.h"
#include "game/tools/hints/HintsService.h"
#include "game/tools/hints/IHintsOffer.h"
#include "model/LevelHintsComponents.h"

namespace game {
namespace {

struct HeardOffer final : IHintsOffer {
    void UsedHint() override { heard += "used "; }
    void LevelStarted(bool isReopen) override { heard += isReopen ? "reopened " : "started "; }
    void LevelCompleted() override { heard += "completed "; }
    std::string heard;
};

struct Hints : testing::Test {
    static void Bind(engine::Container& scope) {
        scope.Bind<HeardOffer>().As<IHintsOffer>().AsSelf();
        scope.Bind<ResourceButton>().From(ToolsStage::FromTools<ResourceButton>("hint"));
        ForLevels(scope.Bind<HintsService>()).AsSelf();
    }
    // Begins the level with these numbers of hints in the player's own stock and in the level.
    void Begin(int own, int free, int bonus, int perk, const std::vector<std::string>& off = {}) {
        stage.Leave();
        stage.Storage().Hints.SetValue(own);
        stage.playing.level->openCount = 2;
        model::SetHints(*stage.playing.level, free, bonus, perk);
        data::GetOrAddPerksComponent(*stage.playing.level).UsedHints = perk > 0 ? 0 : -1;
        // Flags are only switched off here; a later Begin without names does not itself switch
        // them on again.
        for (const std::string& flag : off) stage.context->FeatureFlags.Add("Hints." + flag, false);
        stage.Return();
        stage.TakeEvents();
    }
    int OpenCells() {
        // An empty cell counts as a wrong one here, so a hint lowers the number by one.
        return static_cast<int>(std::ranges::count_if(stage.playing.Grid().Cells(), [](const auto& cell) {
            return cell.SymbolInfo().IsWrongSolution();
        }));
    }
    // Taps the hint button and returns how many cells that has filled.
    int Tap() {
        stage.Wait(0.5);  // or it would be half of a double tap
        const int before = OpenCells();
        stage.Tap(button);
        return before - OpenCells();
    }

    ToolsStage stage{"nine", &Bind};
    ResourceButton& button = stage.scope.Resolve<ResourceButton>();
};

TEST_F(Hints, EachSourceIsUsedInItsTurn) {
    // The perk goes first, then the bonus. The badge next adds the one free hint to the two of the
    // stock, giving 3; the free one is spent before the stock, which is why 1 is left after four
    // taps.
    Begin(2, 1, 1, 1);
    const std::pair<const char*, const char*> steps[] = {{"1 in style 2", "perk"},
                                                         {"1 in style 1", "free"},
                                                         {"3 in style 0", "free"},
                                                         {"2 in style 0", "free"}};
    for (const auto& [badge, price] : steps) {
        EXPECT_EQ(BadgeOf(button), badge);
        EXPECT_EQ(Tap(), 1);
        const std::vector<std::string> events = stage.TakeEvents();
        ASSERT_FALSE(events.empty());
        EXPECT_TRUE(events.back().contains(price)) << events.back();
    }
    EXPECT_EQ(stage.Storage().Hints.Value(), 1);
    EXPECT_EQ(Tap(), 1);
    EXPECT_EQ(BadgeOf(button), "video");
    EXPECT_EQ(Tap(), 0);
    stage.Videos().End(false);
    EXPECT_EQ(Tap(), 0);
    const int before = OpenCells();
    // A video seen to its end fills a cell at once, without another tap, and leaves nothing in the
    // stock.
    stage.Videos().End(true);
    EXPECT_EQ(before - OpenCells(), 1);
    EXPECT_EQ(stage.Storage().Hints.Value(), 0);
    EXPECT_EQ(stage.Videos().lastPlacement, "RewardedGameScreenHint");
}

TEST_F(Hints, AVideoThatOutlastsTheLevelPaysForALaterHint) {
    Begin(0, 0, 0, 0);
    Tap();
    const int before = OpenCells();
    // With the level left, the reward cannot fill a cell and goes into the stock instead.
    stage.Leave();
    stage.Videos().End(true);
    EXPECT_EQ(stage.Storage().Hints.Value(), 1);
    EXPECT_EQ(OpenCells(), before);

    // This puts the stock back to 0, so the 1 below is a new reward and not the first.
    Begin(0, 0, 0, 0);
    Tap();
    stage.context->SetResult(true);
    stage.Videos().End(true);
    EXPECT_EQ(stage.Storage().Hints.Value(), 1) << "the last digit was faster";
}

TEST_F(Hints, WhoHasNoneGetsTheFreeOnesOfANewLevel) {
    stage.scope.Resolve<data::FixedConfig<data::ResourceSettings>>().settings.hintFreeForLevel = 2;
    // An empty stock gets the 2 free hints; a stock of 3 shows 3 and not 5. The level is opened
    // with a count of 1, where Begin would set 2.
    for (const auto& [own, badge] : {std::pair(0, "2 in style 0"), std::pair(3, "3 in style 0")}) {
        stage.Leave();
        stage.Storage().Hints.SetValue(own);
        stage.playing.level->openCount = 1;
        stage.Return();
        EXPECT_EQ(BadgeOf(button), badge);
    }
}

TEST_F(Hints, AGameModeSaysWhichCount) {
    // With these flags off, the 5 in the stock and the free hint are neither shown nor spent.
    Begin(5, 1, 2, 0, {"Free", "Inventory", "Rewarded"});
    EXPECT_EQ(BadgeOf(button), "2 in style 1");
    EXPECT_EQ(Tap() + Tap(), 2);
    EXPECT_EQ(BadgeOf(button), "0 in style 3");
    EXPECT_EQ(Tap(), 0);
    EXPECT_EQ(stage.Storage().Hints.Value(), 5);

    // A battle may begin with several extra hints.
    Begin(5, 0, 0, 2, {"Free", "Inventory", "Rewarded"});
    EXPECT_EQ(Tap() + Tap() + Tap(), 2);
    EXPECT_EQ(stage.Storage().Hints.Value(), 5);

    Begin(5, 1, 0, 0);  // nothing to begin with, and no video
    EXPECT_FALSE(button.GetNode().IsActiveInItself());
}

TEST_F(Hints, TheOfferHearsOfHintsAndLevels) {
    // Drops what the offer may have heard while the stage was built.
    stage.scope.Resolve<HeardOffer>().heard.clear();
    Begin(1, 0, 0, 0);
    Tap();
    stage.context->Completed(false);
    EXPECT_EQ(stage.scope.Resolve<HeardOffer>().heard, "reopened used completed ");
}

}  // namespace
}  // namespace game
