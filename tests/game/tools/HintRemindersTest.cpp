/*
 * Checks when the two hint reminders speak up: after a while without a step, and shortly after a
 * mistake. A test enables one reminder on the stage, moves the level's clock or makes a mistake,
 * and reads the reasons that the view has written down. The view also keeps the callback that ends
 * a bubble, so the test decides when the bubble goes.
 */
#include <gtest/gtest.h>

#include "data/FixedConfig.h"
#include "engine/base/Random.h"
#include "game/tools/ToolsStage.h"
#include "game/tools/allnotes/IAllNotesService.h"
#include "game/tools/hints/AfkHintReminder.h"
#include "game/tools/hints/IHintReminderView.h"
#include "game/tools/hints/MistakeHintReminder.h"
#include "game/tools/hints/SuggestHintMessageSettings.h"
#include "model/LevelLivesComponent.h"

namespace game {
namespace {

struct HeardReminders final : IHintReminderView {
    bool TryShowMessage(const std::string& reason, std::function<void()> completed) override {
        heard += reason + " ";
        // Kept for the test to call; it is empty until a first message has come.
        hide = std::move(completed);
        return true;
    }
    std::string Take() { return std::exchange(heard, {}); }
    std::string heard;
    std::function<void()> hide;
};
struct NoAllNotes final : IAllNotesService {
    bool Enabled() const override { return false; }
    bool CanShowTutorial() const override { return false; }
    void UpdateButtonState() override {}
};

struct HintReminders : testing::Test {
    static void Bind(engine::Container& scope) {
        scope.Bind<HeardReminders>().As<IHintReminderView>().AsSelf();
        scope.Bind<NoAllNotes>().As<IAllNotesService>();
        scope.Bind<data::FixedConfig<SuggestHintMessageSettings>>()
            .As<data::IConfigProvider<SuggestHintMessageSettings>>()
            .AsSelf();
    }
    // A chance of 1 takes luck out of the mistake reminder; the idle time is not given and so
    // falls back to 30 seconds.
    HintReminders() { Settings(R"({"enabled": true, "show_hint_after_mistake_chance": 1})"); }
    void Settings(const char* json) {
        stage.scope.Resolve<data::FixedConfig<SuggestHintMessageSettings>>().settings.Parse(json);
    }
    template <class Reminder>
    engine::Owned<Reminder> Enable() {
        auto reminder = stage.scope.Create<Reminder>();
        reminder->Enable(*stage.context);
        return reminder;
    }
    std::string HeardAfter(int seconds) {
        // Idle time is counted on the level's clock, so a minute can pass in a wait of 0.1
        // seconds.
        stage.playing.level->time += seconds;
        stage.Wait(0.1);
        return view.Take();
    }
    void MakeMistake() {
        model::LevelCell& cell = model::FindOpenCell(stage.playing.Grid());
        stage.playing.state.UpdateItemGrid(&cell, model::WrongValue(cell), nullptr, true);
        stage.playing.state.EraseSelected();
    }

    ToolsStage stage{"nine", &Bind};
    HeardReminders& view = stage.scope.Resolve<HeardReminders>();
};

TEST_F(HintReminders, ComeAfterAWhileWithoutAnyStep) {
    const auto reminder = Enable<AfkHintReminder>();
    EXPECT_EQ(HeardAfter(29), "");
    // The mistake is a step and starts the count again: 29 seconds after it are too few, one more
    // makes 30.
    MakeMistake();
    EXPECT_EQ(HeardAfter(29), "");
    EXPECT_EQ(HeardAfter(1), "inactive_time ");
    EXPECT_EQ(HeardAfter(60), "") << "the bubble is still there";
    view.hide();
    stage.Wait(0.1);
    EXPECT_EQ(HeardAfter(30), "inactive_time ");
    reminder->SetEnabled(false);
    view.hide();
    EXPECT_EQ(HeardAfter(90), "");
    // Switched on again, so that the silence at the end can come from Disable alone.
    reminder->SetEnabled(true);
    reminder->Disable(*stage.context);
    MakeMistake();
    EXPECT_EQ(HeardAfter(90), "");
}

TEST_F(HintReminders, ComeAfterAMistakeUnlessTheLastLifeIsAtStake) {
    const auto reminder = Enable<MistakeHintReminder>();
    model::SetLives(*stage.playing.level, 2);
    MakeMistake();
    EXPECT_EQ(HeardAfter(0), "");
    stage.Wait(1);
    EXPECT_EQ(view.Take(), "lost_life ");
    MakeMistake();
    stage.Wait(1.5);
    EXPECT_EQ(view.Take(), "");
    // Lives are put up again, so that the silence that follows is owed to the switched-off
    // settings.
    model::SetLives(*stage.playing.level, 3);
    Settings(R"({"enabled": false, "show_hint_after_mistake_chance": 1})");
    MakeMistake();
    stage.Wait(1.5);
    EXPECT_EQ(view.Take(), "");
}

TEST(SuggestHintMessageSettings, ValuesOutOfBoundsFallBack) {
    using enum model::ComplexityType;
    SuggestHintMessageSettings settings;
    settings.Parse(R"({"default_user_inactive_time": 20, "show_hint_after_mistake_chance": 1.5,
                       "override": {"hard": 45, "expert": 0, "Master": 5}})");
    // Easy and medium take the default of 20, hard its own 45. Expert's 0 is out of bounds and
    // gives 30, not 20, while the entry spelled with a capital has no effect and leaves 20.
    EXPECT_EQ(settings.Override, (std::map<model::ComplexityType, int>{
                                     {Easy, 20}, {Medium, 20}, {Hard, 45}, {Expert, 30}, {Master, 20}}));
    EXPECT_EQ(settings.ShowHintAfterMistakeChance, 0.5F);
    // Parsing again starts from the built-in values: the 20 and the 0.5 from above do not stay.
    settings.Parse("{}");
    EXPECT_FALSE(settings.Enabled);
    EXPECT_EQ(settings.DefaultUserInactiveTime, 30);
    EXPECT_EQ(settings.ShowHintAfterMistakeChance, 0);
}

}  // namespace
}  // namespace game
