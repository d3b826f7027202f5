/*
 * Shows achievements on a card made from the game's own template and reads back the sprites, texts
 * and sizes of its nodes. The card is used again for each state, so what one achievement switched
 * on must be switched off for the next. Other tests ask the service behind the views directly or
 * sort the view models without a scene.
 */
#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include "core/ProjectStage.h"
#include "engine/scene/Library.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Image.h"
#include "engine/ui/Label.h"
#include "features/collections/achievements/AchievementSteps.h"
#include "features/collections/achievements/views/AchievementIconViews.h"
#include "features/collections/achievements/views/AchievementViewDataService.h"
#include "ui/kit/effects/ProgressBarView.h"
#include "ui/localization/ILocalization.h"

namespace achievements {
namespace {

using engine::Node;

struct AchievementViews : testing::Test, core::ProjectStage {
    AchievementViews() {
        canvas.Add<engine::Canvas>();
        card = Get<engine::Library>()
                   .GetTemplate("collections/achievements/Card")
                   .Create(services, &canvas)
                   .Find<AchievementView>();
    }

    // Returns the layers of the icon and the texts.
    std::string Show(AchievementPtr achievement) const {
        // Only active nodes are listed, first the images within the icon and then the labels of
        // the whole card, each after a bar. The prefix is cut off unchecked, so each sprite name
        // must be at least that long.
        card->UpdateView(std::move(achievement));
        std::string shown;
        for (const auto* image : Part("icon").FindAllDown<engine::Image>(Node::Among::Active)) {
            shown += image->GetSprite()->name.substr(std::string_view("achievement-").size()) + " ";
        }
        for (const auto* label : card->GetNode().FindAllDown<engine::Label>(Node::Among::Active)) {
            shown += "|" + label->GetText();
        }
        return shown;
    }
    Node& Part(const char* name) const { return *card->GetNode().FindNode(name); }

    Node& canvas = Node::Create("canvas");
    AchievementView* card = nullptr;
};

TEST_F(AchievementViews, OneCardShowsEveryStateInTurn) {
    // The order is part of the test: an empty card follows a completed one, and a card with stages
    // follows the empty one, so leftovers would show. An id without view data looks like no
    // achievement, whatever its stage or status.
    const std::pair<AchievementPtr, const char*> cases[] = {
        {AtStage("master", 0),
         "frame-locked master-off |Grandmaster|Solve 2 Master puzzles|1/2|Stage 0 of 5"},
        {AtStage("master", 5),
         "laurel frame-gold master crown |Grandmaster|Under 1%|No puzzle is too hard for you.|5 March 2025"},
        {nullptr, "empty |Nothing"},
        {AtStage("master", 2),
         "frame-silver master |Grandmaster|Under 10%|Solve 10 Master puzzles|5/10|Stage 2 of 5"},
        {AtStage("rank", 4), "frame-silver rank |Green thumb|Reach the rank Hedge master II|Stage 4 of 5"},
        {AtStage("space_race", 1),
         "frame-bronze space_race |Astronaut|Space race: come first 6 times|3/6|Stage 1 of 5"},
        {std::make_shared<Achievement>("safety", AchievementStatus::Unlocked),
         "frame-locked safety-off |Safe and sound|Sign in to keep your progress safe"},
        {AtStage("of_a_newer_version", 5), "empty |Nothing"},
        {std::make_shared<Achievement>("of_a_newer_version", AchievementStatus::InProgress),
         "empty |Nothing"},
    };
    for (const auto& [achievement, shown] : cases) EXPECT_EQ(Show(achievement), shown);
}

TEST_F(AchievementViews, TheYearIsJoinedToTheDayAsTheLanguageDoesIt) {
    Get<ui::ILocalization>().SetLanguage(ui::Language::Spanish);
    EXPECT_EQ(Get<IAchievementViewDataService>().GetViewStageText(AtStage("master", 5).get()),
              "5 de marzo de 2025");
}

TEST_F(AchievementViews, TheNextIconIsOneStageAhead) {
    const auto& data = Get<IAchievementViewDataService>();
    // With the flag set, stage 4 already gives the icon of the completed stage 5.
    for (const int stage : {0, 1, 4}) {
        EXPECT_EQ(data.GetViewIcon(AtStage("master", stage).get(), true),
                  data.GetViewIcon(AtStage("master", stage + 1).get(), false));
    }
}

TEST_F(AchievementViews, AStageBeyondAllRanksNamesTheLastRank) {
    const AchievementPtr rank = AtStage("rank", 0);
    // The stage is set by hand far beyond the five that exist, and the description must stop at
    // the last rank instead of looking for a later one.
    rank->GetComponent<StagedAchievementState>()->CurrentStage = 40;
    EXPECT_THAT(Get<IAchievementViewDataService>().GetViewDescription(rank.get()),
                testing::HasSubstr("old tree"));
}

TEST_F(AchievementViews, TheBarIsNeverFullTooEarlyAndNeverNarrowerThanHigh) {
    Show(AtStage("master", 2));
    // A frame has to pass before the sizes are read.
    Wait(0.02);
    const float width = Part("bar").Size().x;
    // The fill begins at a width of 16, and the rest grows with the progress. Stage 2 stands at
    // 5/10 but is drawn as 0.49, so a bar 116 wide would be filled up to 16 + 100 * 0.49 = 65.
    // Only a progress of 1 gives the full width, and 0 hides the fill altogether.
    EXPECT_NEAR(Part("fill").Size().x, 16 + (width - 16) * 0.49, 0.01);
    auto& bar = *card->GetNode().FindDown<ui::ProgressBarView>();
    bar.AnimateTo(1, 0.2);
    Wait(0.3);
    EXPECT_NEAR(Part("fill").Size().x, width, 0.01);
    bar.SetProgress(0);
    EXPECT_FALSE(Part("fill").IsActiveInItself());
}

TEST_F(AchievementViews, OnlyACompletedIconShinesAndItCanBeginHalfWay) {
    auto& shine = *card->GetViewComponent<AchievementIconAnimation>();
    Show(AtStage("master", 5));
    ASSERT_TRUE(shine.AnimationReady());
    // Beginning at half leaves half of the duration, and the shine is then in the middle of the
    // icon.
    EXPECT_NEAR(shine.Animate(0.5F).Length(), shine.Duration() / 2, 1e-6);
    EXPECT_NEAR(Part("shine").AnchoredPosition().x, 0, 0.01);
    Wait(0.2);
    EXPECT_TRUE(Part("shine_mask").IsActiveInItself());
    // An achievement that is not completed replaces the shining one on the same card, so the mask
    // has to go as well.
    Show(AtStage("master", 4));
    EXPECT_FALSE(shine.AnimationReady());
    EXPECT_FALSE(Part("shine_mask").IsActiveInItself());
}

TEST(AchievementOrder, TheLatestComesFirstAndEqualOnesGoById) {
    std::vector<AchievementViewModel::Ptr> items;
    // The z is a day later and comes first. B and a share a date and go by id, where capitals
    // precede small letters. The A has no timestamp and comes last, although its id would sort
    // before the others.
    for (const auto& one : {std::make_shared<Achievement>("A"), AtStage("a", 1),
                            AtStage("z", 1, {2025, 3, 6}), AtStage("B", 1)}) {
        items.push_back(std::make_shared<AchievementViewModel>(one));
    }
    std::ranges::sort(items, AchievementViewModel::Comparison);
    std::string ids;
    for (const auto& item : items) ids += item->GetAchievement()->Id;
    EXPECT_EQ(ids, "zBaA");
}

}  // namespace
}  // namespace achievements
