/*
 * Checks when a player is asked about his skill and what becomes of the answer. The controller is
 * created in a scope with its own dialogs, reports and settings, while its state lives in the
 * storage of the stage and so passes from one controller to the next. Ask runs one whole check and
 * plays the part of the player, choosing Novice if a dialog was opened.
 */
#include <gtest/gtest.h>

#include "core/ProjectStage.h"
#include "data/FixedConfig.h"
#include "data/settings/SkillCheckStorage.h"
#include "data/statistics/StatisticsStorage.h"
#include "meta/skill/SkillCheckController.h"
#include "meta/skill/SkillCheckDialog.h"
#include "meta/skill/SkillCheckSettings.h"
#include "services/analytics/AnalyticEvent.h"
#include "services/analytics/Reports.h"
#include "ui/activities/ListedDialogs.h"

namespace meta {
namespace {

using namespace engine;
using data::SkillCheckState;

// Keeps what the dialog was opened with, or refuses to open it.
struct Dialogs final : ui::ListedDialogs {
    using ui::ListedDialogs::Open;
    // The using above keeps the other overloads of Open reachable, which this one would otherwise
    // hide.
    void Open(ui::ActivityType type, std::shared_ptr<ui::DialogData> data,
              const ui::DialogOpenOptions& options) override {
        // Nothing tells the caller of the refusal, so the controller has to notice by itself that
        // no dialog is there.
        if (isBroken) return;
        question = std::dynamic_pointer_cast<SkillCheckDialog::Settings>(data);
        ListedDialogs::Open(type, std::move(data), options);
    }
    bool isBroken = false;
    std::shared_ptr<SkillCheckDialog::Settings> question;
};

class SkillCheckTest : public testing::Test {
protected:
    SkillCheckTest() {
        scope.BindInstance(dialogs).As<ui::IDialogsManager>();
        scope.BindInstance(reports).As<analytics::IAnalyticsManager>();
        scope.Bind<analytics::AnalyticEvents>();
        scope.BindInstance(config).As<data::IConfigProvider<SkillCheckSettings>>();
        config.settings.Enabled = true;
    }

    // Both arguments are references and must outlive the task. In Ask they are declared before the
    // waiter that owns it, so they are destroyed after it.
    static Task<> Perform(ISkillCheck& check, std::optional<data::SkillLevel>& answer) {
        answer = co_await check.Perform();
    }
    std::optional<data::SkillLevel> Ask() {
        std::optional<data::SkillLevel> answer;
        const auto check = scope.Create<SkillCheckController>();
        const auto waiter = MakeOwned<Owner>();
        waiter->Start(Perform(*check, answer));
        stage.Wait(0.1);
        // Without an answer so far, a question that was kept means the dialog is waiting for the
        // player. The question also survives from an earlier call, so a test that expects none
        // must clear it first.
        if (!answer && dialogs.question) {
            dialogs.question->Selected(data::SkillLevel::Novice);
            stage.Wait(0.1);
        }
        return answer;
    }

    core::ProjectStage stage;
    Dialogs dialogs;
    analytics::Reports reports;
    data::FixedConfig<SkillCheckSettings> config;
    Container scope{&stage.services};
    data::SkillCheckStorage& storage = stage.Get<data::IDatabase>().Get<data::SkillCheckStorage>();
};

TEST_F(SkillCheckTest, ANewPlayerIsAskedUntilHeAnswers) {
    EXPECT_TRUE(scope.Create<SkillCheckController>()->Needed());
    // The first check of a new player is already stored as started, before he has answered
    // anything.
    EXPECT_EQ(storage.State, SkillCheckState::Started);
    dialogs.isBroken = true;
    // A dialog that does not open gives None instead of waiting for ever, and the state stays at
    // Started so that the player is asked again.
    EXPECT_EQ(Ask(), data::SkillLevel::None);
    EXPECT_EQ(storage.State, SkillCheckState::Started);

    dialogs.isBroken = false;
    EXPECT_EQ(Ask(), data::SkillLevel::Novice);
    EXPECT_FALSE(dialogs.IsAnyOpened());
    // The log holds this one answer, so the refused attempt reported nothing.
    EXPECT_EQ(reports.log, "dialogs{\"skill_level\":\"choose_novice\"}\nchosen_skill_level=novice\n");
    // Cleared so that a dialog opened by the next call would be noticed. The answer has to come
    // from the storage this time.
    dialogs.question = nullptr;
    EXPECT_EQ(Ask(), data::SkillLevel::Novice);
    EXPECT_EQ(dialogs.question, nullptr);
}

TEST_F(SkillCheckTest, OthersAreNot) {
    // He was not asked the question in his first session.
    stage.Get<data::IDatabase>().Get<statistics::StatisticsStorage>().SessionsCount.SetValue(1);
    EXPECT_FALSE(scope.Create<SkillCheckController>()->Needed());
    // A question once started is still owed, even though the player has had a session by now.
    storage.State.SetValue(SkillCheckState::Started);
    EXPECT_TRUE(scope.Create<SkillCheckController>()->Needed());
    // The setting outweighs the stored state.
    config.settings.Enabled = false;
    EXPECT_FALSE(scope.Create<SkillCheckController>()->Needed());
}

}  // namespace
}  // namespace meta
