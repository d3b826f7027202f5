/*
 * Checks what a player meets after losing a level: which losses are named, where another life
 * comes from and what is reported. The first test feeds a controller with fixed providers. The
 * others share a fixture that opens the real dialog, taps its buttons by name and notes the
 * callbacks as words, so a test can compare which ones came and in what order. Settings such as
 * the casualties or the day have to be in place before Open.
 */
#include <gtest/gtest.h>

#include "core/ProjectStage.h"
#include "data/FixedConfig.h"
#include "data/levels/LevelPerksComponent.h"
#include "data/storage/GenericStorage.h"
#include "engine/scene/World.h"
#include "engine/ui/Label.h"
#include "game/level/DailyLevelComponent.h"
#include "game/play/DefeatDialogSettings.h"
#include "game/play/ICasualtyStateProvider.h"
#include "game/tools/ResourcePrice.h"
#include "meta/defeat/CasualtiesController.h"
#include "meta/defeat/DefeatDialogsAnalytics.h"
#include "meta/defeat/FomoSettings.h"
#include "model/Levels.h"
#include "services/ads/AdsStage.h"
#include "ui/activities/IActivity.h"
#include "ui/activities/IDialogsManager.h"
#include "ui/kit/buttons/BaseButton.h"

namespace meta {
namespace {

using namespace engine;

struct Provider final : game::ICasualtyStateProvider {
    explicit Provider(std::string state) : state(std::move(state)) {}
    std::string GetCasualtyState() override { return state; }
    std::string state;
};

TEST(Casualties, AreThoseAtStakeInTheOrderOfTheSettings) {
    core::ProjectStage stage;
    data::FixedConfig<FomoSettings> config;
    Provider history("winrate_achievement");
    Provider races("space_race");
    Provider idle("");
    // The providers stand in another order than the settings below, so the result shows which of
    // the two orders counts.
    const All<game::ICasualtyStateProvider> providers{{&history, &races, &idle}};
    CasualtiesController controller(providers, config, stage.Get<CasualtiesConfig>());
    const auto list = [&](const char* json) {
        config.settings.Parse(json);
        std::string keys;
        for (const game::Casualty& casualty : controller.GetActualCasualtiesSortedByPriority()) {
            EXPECT_TRUE(casualty.Icon);
            keys += casualty.Key + " ";
        }
        return keys;
    };
    // No provider reports "paper_race", so it is skipped although the settings name it.
    EXPECT_EQ(list(R"({"enabled": true, "priority": ["space_race", "paper_race", "winrate_achievement"]})"),
              "defeat.stake_space_race defeat.stake_record ");
    // The empty entry equals the state of the idle provider, but an empty state means that nothing
    // is at stake and must give no casualty.
    EXPECT_EQ(list(R"({"enabled": true, "priority": ["", "winrate_achievement"]})"), "defeat.stake_record ");
    // Without a priority list nothing is named, and without "enabled" the feature is off. Both
    // also show that Parse keeps nothing from the call before.
    EXPECT_EQ(list(R"({"enabled": true})"), "");
    EXPECT_EQ(list(R"({"priority": ["space_race"]})"), "");
}

class DefeatTest : public testing::Test {
protected:
    DefeatTest() {
        stage.services.Start();
        stage.Wait(1);
        settings->LevelInfo = model::MakeLevel("nine");
        settings->CancelCallback = [this] { Hear("continue"); };
        settings->CloseCallback = [this] { Hear("closed"); };
        settings->ResetOrNewGameCallback = [this](auto) { Hear("restart"); };
    }
    void Hear(const char* what) {
        heard += what;
        heard += ' ';
    }
    // Taking the words empties the list, so each check covers only what came since the last one.
    std::string TakeHeard() { return std::exchange(heard, {}); }

    void Open() {
        stage.Get<ui::IDialogsManager>().Open<DefeatDialog>(settings);
        stage.Wait(0.5);
    }
    // Finds the node in the topmost dialog.
    Node* Find(const char* name) {
        auto* dialog = dynamic_cast<Component*>(stage.Get<ui::IDialogsManager>().Current());
        Node* node = dialog->GetNode().FindNode(name);
        // A hidden node counts as not found, so tests can ask what the dialog shows at the moment.
        return node->IsActiveInHierarchy() ? node : nullptr;
    }
    void Tap(const char* name) { Find(name)->Find<ui::BaseButton>()->OnPointerClick({}); }
    // Returns where the life that the green button offers comes from.
    std::string Source() {
        return Find("perk") ? "level" : Find("spare") ? "player" : Find("rewarded") ? "video" : "none";
    }

    ads::AdsStage stage;
    std::shared_ptr<game::DefeatDialogSettings> settings = std::make_shared<game::DefeatDialogSettings>();
    data::Currency& bonusLives = stage.Get<data::IDatabase>().Get<data::GenericStorage>().BonusLives;
    std::string heard;
};

TEST_F(DefeatTest, ALifeComesFromTheLevelThenFromThePlayerThenFromAVideo) {
    bonusLives.SetValue(1);
    // The level's own extra life is still unused and goes first, which is why the player's balance
    // stays at 1 after the tap.
    data::GetOrAddPerksComponent(*settings->LevelInfo).UsedExtraLives = 0;
    Open();
    EXPECT_EQ(Source(), "level");
    Tap("one_more_life");
    EXPECT_TRUE(data::PerkExtraLivesDepleted(*settings->LevelInfo));
    EXPECT_EQ(bonusLives, 1);
    EXPECT_EQ(TakeHeard(), "continue ");
    // Taking a life does not report the dialog as closed. That word comes only when the dialogs
    // are cleared.
    stage.Get<ui::IDialogsManager>().Clear();
    EXPECT_EQ(TakeHeard(), "closed ");
    stage.Wait(0.5);

    Open();
    EXPECT_EQ(Source(), "player");
    Tap("one_more_life");
    EXPECT_EQ(bonusLives, 0);
    EXPECT_EQ(TakeHeard(), "continue ");

    // Once the last life is used up, the same dialog gives no life for free.
    Tap("one_more_life");
    EXPECT_EQ(TakeHeard(), "");
    EXPECT_EQ(Source(), "video");
    stage.LoadAds();
    // The second tap falls into the running video and must not earn a second life: after 5.5
    // seconds "continue" is heard just once.
    Tap("one_more_life");
    Tap("one_more_life");
    EXPECT_EQ(TakeHeard(), "");
    stage.Wait(5.5);
    EXPECT_EQ(TakeHeard(), "continue ");
    EXPECT_EQ(bonusLives, 0);
}

TEST_F(DefeatTest, GivingUpFirstNamesWhatIsLost) {
    const auto& casualties = stage.Get<CasualtiesConfig>().Casualties();
    settings->PossibleCasualties = {casualties.at("paper_race"), casualties.at("winrate_achievement")};
    Open();
    EXPECT_FALSE(Find("left"));
    // With something at stake, the first tap only leads to the warning. The restart is heard after
    // the second tap, in the other dialog.
    Tap("right");
    stage.Wait(0.5);
    EXPECT_TRUE(stage.Get<ui::IDialogsManager>().IsOpened<DefeatFomoDialog>());
    const std::string sentence = Find("sentence")->Find<Label>()->GetText();
    EXPECT_LT(sentence.find("paper race"), sentence.find("perfect record")) << sentence;
    EXPECT_TRUE(Find("second_casualty"));
    EXPECT_TRUE(Find("left"));
    EXPECT_EQ(TakeHeard(), "");
    Tap("right");
    EXPECT_EQ(TakeHeard(), "restart ");
}

TEST_F(DefeatTest, ADailyLevelIsLeftForItsCalendar) {
    // Having a day is what makes the level a daily one, and it brings up the left button. Leaving
    // then closes everything without a restart.
    game::SetDay(*settings->LevelInfo, 700000);
    Open();
    EXPECT_EQ(Find("left")->FindNode("label")->Find<Label>()->GetText(), "Leave");
    Tap("left");
    EXPECT_FALSE(stage.Get<ui::IDialogsManager>().IsAnyOpened());
    EXPECT_EQ(TakeHeard(), "closed ");
}

TEST_F(DefeatTest, ChoicesAreReportedByTheirDialog) {
    // Only the latest event is kept, so each call has to be checked before the next.
    struct Reports final : analytics::IAnalyticsManager {
        void Report(const analytics::EventData& event) override { last = event.ToJson(); }
        void Report(const analytics::UserPropertyData&) override {}
        std::string last;
    } reports;
    const DefeatDialogsAnalytics events(reports, stage.Get<statistics::IStatisticsManager>());
    events.Open(DefeatDialogState::RestoreLife, true);
    // The texts are compared whole, including the order of the keys. The total of levels goes with
    // opening and with using a life, but not with a new game.
    EXPECT_EQ(reports.last, R"({"game_end":"open","fomo_status":"has_fomo","total_levels_completed":0})");
    events.Open(DefeatDialogState::Fomo);
    EXPECT_EQ(reports.last, R"({"game_end_fomo":"open","total_levels_completed":0})");
    events.NewGame(DefeatDialogState::Fomo);
    EXPECT_EQ(reports.last, R"({"game_end_fomo":{"click_new_game":"undefined"}})");
    events.BonusLive(DefeatDialogState::RestoreLife, game::ResourcePrice::Perk);
    EXPECT_EQ(reports.last, R"({"game_end":{"use_bonus_live":"perk"},"total_levels_completed":0})");
}

}  // namespace
}  // namespace meta
