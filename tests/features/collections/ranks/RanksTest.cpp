/*
 * Checks how a total of points is turned into a rank and how that rank is drawn. The first test
 * builds a small table of ranks by hand; the others use the configuration of a project stage with
 * the tile of the main screen or a card written to a temporary folder. Several of them show a
 * special state and then a plain one, since a view is used again and must drop what the earlier
 * rank had set.
 */
#include <gtest/gtest.h>
#include <limits>

#include "core/ProjectStage.h"
#include "data/statistics/IGeneralStatistics.h"
#include "data/statistics/IStatisticsManager.h"
#include "engine/base/Fields.h"
#include "engine/data/Files.h"
#include "engine/render/Sprite.h"
#include "engine/scene/Library.h"
#include "engine/ui/Image.h"
#include "engine/ui/Label.h"
#include "features/collections/ranks/RankConfig.h"
#include "features/collections/ranks/RankProgressView.h"
#include "features/collections/ranks/RankTexts.h"
#include "features/collections/ranks/RankView.h"

namespace ranks {
namespace {

TEST(Ranks, EachTotalBelongsToOneRank) {
    RankConfig ranks;
    // The list of ranks is found by its shape: it is the field whose elements have AmountPoints.
    // The test therefore does not depend on the field's name.
    engine::VisitFields(ranks, [](std::string_view, auto& member) {
        if constexpr (requires { member.front().AmountPoints; }) {
            // Each amount is the length of a rank, so the ranks start at 0, 1000 and 3000.
            for (const std::int64_t amount : {1000, 2000, 1}) member.emplace_back().AmountPoints = amount;
        }
    });
    // Validate has to run after the list is filled and before the first lookup, which relies on
    // the positions added up from the amounts.
    ranks.Validate();
    struct {
        std::int64_t points;
        int rank, next;
    } const cases[] = {{-5, 2, 2},   {0, 0, 1},    {999, 0, 1},    {1000, 1, 2},
                       {2999, 1, 2}, {3000, 2, 2}, {1000000, 2, 2}};
    // A start belongs to the new rank: 999 is still in rank 0 and 1000 is in rank 1. The last rank
    // is its own successor, and a negative total is answered with the last rank too.
    for (const auto& [points, rank, next] : cases) {
        EXPECT_EQ(ranks.GetRankItemIndex(points), rank) << points;
        EXPECT_EQ(ranks.GetRankItem(points, true).Index, next) << points;
    }
    EXPECT_EQ(ranks.GetMaxPointsRankItem(ranks.GetRankItem(1000)), 3000);
    // The last rank has no upper end, whatever its own amount of 1 says.
    EXPECT_EQ(ranks.GetMaxPointsRankItem(ranks.GetRankItem(3000)), std::numeric_limits<std::int64_t>::max());
}

// The bar of the main screen, which gives way by 0.06 and is never shorter than 0.05.
struct RankBar : testing::Test {
    engine::Node& Part(const char* name) { return *tile.FindNode(name); }
    float Fill() { return Part("fill").AnchorMax().x; }

    core::ProjectStage stage;
    // The tile is made from the stage, so the stage must be declared first; members are
    // initialized in the order of their declaration.
    engine::Node& tile =
        stage.Get<engine::Library>().GetTemplate("meta/main/RankTile").Create(stage.services);
    RankProgressView& bar = *tile.Find<RankProgressView>();
    const RankConfig& ranks = stage.Get<RankConfig>();
    const RankItem& rank = ranks.GetRankItem(1000);  // up to 2000
};

TEST_F(RankBar, ShowsTheWayThroughARankAndTheTotalInTheLast) {
    // The fill is the part of the rank already covered, less 0.06 with a booster: 500 of 1000
    // gives 0.5 - 0.06 = 0.44. At 10 of 1000 the result would be negative, so the minimum of 0.05
    // applies, while no progress at all stays at 0.
    const struct {
        std::int64_t points;
        bool hasBooster;
        const char* text;
        float fill;
    } cases[] = {{1250, false, "250 / 1 000", 0.25F},
                 {1500, true, "500 / 1 000", 0.44F},
                 {1010, true, "10 / 1 000", 0.05F},
                 {1000, true, "0 / 1 000", 0}};
    for (const auto& [points, hasBooster, text, fill] : cases) {
        bar.UpdateState(points, hasBooster);
        EXPECT_EQ(Part("points").Find<engine::Label>()->GetText(), text);
        EXPECT_NEAR(Fill(), fill, 1e-4) << text;
    }
    // With no next rank to reach, the bar shows the whole total instead of a part, and hides the
    // picture of the next rank.
    bar.UpdateState(5'000'000, true);
    EXPECT_EQ(Part("points").Find<engine::Label>()->GetText(), "5 000 000");
    EXPECT_FALSE(Part("next").IsActiveInItself());
}

TEST_F(RankBar, AnInitializerShowsItsFixedTotal) {
    // The tile is switched off first so that the initializer does not start before its fields are
    // set; switching it on again lets it run.
    tile.SetActive(false);
    // The fields are told apart by type: the integral one takes the total and the other one takes
    // the bar.
    engine::VisitFields(tile.Add<RankProgressViewInitializer>(), [&](std::string_view, auto& member) {
        if constexpr (std::is_integral_v<std::remove_reference_t<decltype(member)>>) {
            member = 1700;
        } else {
            member = &bar;
        }
    });
    tile.SetActive(true);
    EXPECT_NEAR(Fill(), 0.7, 1e-4);
}

TEST_F(RankBar, TakesThePictureOfARankThatHasOne) {
    const auto& image = *Part("fill").Find<engine::Image>();
    const auto usual = image.GetSprite();
    const RankItem special{.ForegroundProgressBarSprite = rank.IconSprite};
    bar.UpdateProgressBackground(special);
    EXPECT_EQ(image.GetSprite(), rank.IconSprite);
    // 1000 points belong to a rank without a picture of its own, so the update has to bring the
    // usual one back.
    bar.UpdateState(1000, false);
    EXPECT_EQ(image.GetSprite(), usual);
}

TEST_F(RankBar, TheNumberOnTheIconTakesTheColoursOfARankThatHasSome) {
    RankView& icon = *tile.FindDown<RankView>();
    // The colour is read from the first vertex of the built mesh, so it shows what is drawn and
    // not just what was set.
    const auto colour = [&] {
        return icon.GetNode().FindDown<engine::Label>()->GetMesh().vertices.at(0).color;
    };
    icon.UpdateState(rank, false);
    const auto usual = colour();
    RankItem special = rank;
    const engine::Color red{1, 0, 0, 1};
    special.ValueVertexGradient = {red, red, red, red};
    icon.UpdateState(special, false);
    EXPECT_NE(colour(), usual);
    icon.UpdateState(rank, false);
    EXPECT_EQ(colour(), usual);
}

TEST_F(RankBar, DrawsBackOnlyForAGainThatNobodyWouldSee) {
    // A gain of 200 is a fifth of the rank and leaves the bar at 0.5. A gain of 20 is just 0.02,
    // so the bar steps back by 0.06 to 0.44, and by another 0.06 to 0.38 with a booster.
    const struct {
        std::int64_t gain;
        bool hasBooster;
        float fill;
    } cases[] = {{200, false, 0.5F}, {20, false, 0.44F}, {20, true, 0.38F}};
    for (const auto& [gain, hasBooster, fill] : cases) {
        // Each case starts again from 0.5, or the step back of the case before would be counted
        // in.
        bar.UpdateState(1500, false);
        bar.TryRollbackProgress(rank, 1500, 1500 + gain, hasBooster);
        EXPECT_NEAR(Fill(), fill, 1e-4) << gain << ", " << hasBooster;
    }
}

TEST(RankTexts, ShowTheOwnRankUntilTheyAreGivenAnother) {
    core::ProjectStage stage;
    // The points are added before the card is created, because its texts are checked without any
    // update call in between.
    stage.Get<statistics::IStatisticsManager>().Get<statistics::IGeneralStatistics>()->AddPoints(2100);
    const TempFolder folder;
    engine::CreateFolder(folder / "views");
    engine::WriteFile(folder / "views/Card.xml", R"(<template><node id="card">
        <SimpleRankProgressBar _progressText="#points" _rankView="#icon"/>
        <node id="name"><Label/><RankNameView/></node> <node id="points"><Label/></node>
        <node id="icon"><Image/><Label/><RankView _icon="#icon" _plate="#plate" _valueText="#icon"/></node>
        <node id="fixed"><Image/><Label/><RankView _icon="#fixed" _plate="#plate" _valueText="#fixed"/>
          <RankViewInitializer _view="#fixed" _points="300" _isNext="true"/></node>
        <node id="plate"/></node></template>)");
    engine::Library library(folder.Path());
    engine::Node& card = library.GetTemplate("Card").Create(stage.services);
    const auto text = [&](const char* name) { return card.FindNode(name)->Find<engine::Label>()->GetText(); };
    // 2100 points are 100 into the rank that starts at 2000. The last two digits come from two
    // icons: 2 for the player's own rank, and 3 for the rank after the one that holds 300 points.
    EXPECT_EQ(text("name") + "|" + text("points") + "|" + text("icon") + text("fixed"), "Gardener II|100|23");

    card.FindDown<RankNameView>()->UpdateState(2'000'000);
    card.Find<SimpleRankProgressBar>()->UpdateState(2'000'000);
    EXPECT_EQ(text("name") + "|" + text("points"), "Keeper of the old tree|2 000 000");
    // The card is destroyed while the library, the folder and the stage still exist; these locals
    // go at the end of the test.
    card.Destroy();
}

}  // namespace
}  // namespace ranks
