/*
 * Checks how choosing a difficulty starts a new game: at once, through a caller's own callback, or
 * after a question when a level is in progress. The real dialog is created from its template
 * inside a project stage, while levels, settings, dialogs and screens are replaced by simple
 * recorders. Tests call Open, which walks the dialog through its appearance, and then Choose,
 * which clicks an item. The outcome is read from the recorded difficulties, the list of opened
 * dialogs and the opened screen.
 */
#include <gtest/gtest.h>

#include "core/ProjectStage.h"
#include "data/FixedConfig.h"
#include "data/levels/ILevelInfosManager.h"
#include "engine/base/EnumExtensions.h"
#include "engine/scene/Library.h"
#include "meta/dialogs/LevelConfirmationSettings.h"
#include "meta/dialogs/StartLevelConfirmationSettings.h"
#include "meta/newgame/ChoiceComplexityDialog.h"
#include "meta/newgame/DifficultyUnlocker.h"
#include "meta/newgame/ItemChoiceComplexity.h"
#include "model/Levels.h"
#include "ui/activities/ListedDialogs.h"
#include "ui/activities/ListedScreens.h"

namespace game {
class GameScreenView;
}

namespace meta {
namespace {

using namespace engine;
using model::ComplexityType;
using ui::ActivityType;

// Records the difficulties for which a new level is requested and hands out whatever level a test
// puts in current, null by default. LevelsProvider throws, so a dialog that began to use it would
// be noticed.
struct Levels final : data::ILevelInfosManager {
    std::shared_ptr<model::LevelInfo> CurrentLevelInfo() override { return current; }
    data::CoreLevelsProvider& LevelsProvider() override { throw std::logic_error("not needed"); }
    void GenerateNewLevelInfoWithSave(ComplexityType difficulty) override { made.push_back(difficulty); }
    void UpdateCurrentLevelInfo(const std::shared_ptr<model::LevelInfo>&, bool) override {}
    std::shared_ptr<model::LevelInfo> GetLevel(ComplexityType) override { return nullptr; }
    std::shared_ptr<model::LevelInfo> GetLevel(ComplexityType, int, const std::string&) override {
        return nullptr;
    }
    std::shared_ptr<model::LevelInfo> current;
    std::vector<ComplexityType> made;
};
struct NewGameTest : testing::Test {
    core::ProjectStage stage;
    Levels levels;
    data::FixedConfig<LevelConfirmationSettings> confirmation;
    ui::ListedDialogs dialogs;
    ui::ListedScreens screens;
    // Built on the stage's services, so the stage has to be declared first. Being declared after
    // the objects bound to it, the container is also destroyed before them.
    Container services{&stage.services};
    Ref<ChoiceComplexityDialog> dialog;

    NewGameTest() {
        services.BindInstance(levels).As<data::ILevelInfosManager>();
        services.BindInstance(confirmation).As<data::IConfigProvider<LevelConfirmationSettings>>();
        services.BindInstance(dialogs).As<ui::IDialogsManager>();
        services.BindInstance(screens).As<ui::IScreensManager>();
        services.Bind<NewGameStarter>();
    }
    ~NewGameTest() override {
        // A test that never calls Open leaves this reference empty.
        if (dialog) dialog->GetNode().Destroy();
    }

    void Open(const ui::ActivityDataPtr& data = {}) {
        Node& view = stage.Get<Library>().GetTemplate("meta/newgame/ChoiceComplexityDialog").Create(services);
        dialog = view.Find<ChoiceComplexityDialog>();
        // The dialog comes straight from the template and not from the dialogs manager, so it has
        // to be listed as opened by hand. Without that, the later checks for an empty list would
        // prove nothing.
        dialogs.opened = {ActivityType::Of<ChoiceComplexityDialog>()};
        dialog->Init(nullptr, data);
        dialog->OnWillShow();
        // A click between OnWillShow and OnShown must have no effect.
        Choose(ComplexityType::Hard);
        EXPECT_TRUE(levels.made.empty()) << "it still appears";
        dialog->OnShown();
    }
    void Choose(ComplexityType difficulty) {
        const auto items = dialog->GetNode().FindAllDown<ItemChoiceComplexity>();
        // The enum value serves as the index, so the items must be found in the order of the enum.
        // A missing item makes at() throw.
        items.at(static_cast<std::size_t>(difficulty))->OnPointerClick({});
    }
    bool IsPlaying() const { return screens.opened == ActivityType::Of<game::GameScreenView>(); }
};

TEST_F(NewGameTest, ANewcomerMayChooseEveryDifficulty) {
    for (const ComplexityType difficulty : EnumExtensions<ComplexityType>::EnumsArray()) {
        EXPECT_TRUE(stage.Get<DifficultyUnlocker>().IsUnlocked(difficulty));
    }
}

TEST_F(NewGameTest, AChosenDifficultyIsPlayedAtOnce) {
    levels.current = model::MakeLevel("six");
    Open();
    Choose(ComplexityType::Hard);
    // Hard was clicked twice, once too early inside Open, yet exactly one level is made.
    EXPECT_EQ(levels.made, std::vector{ComplexityType::Hard});
    EXPECT_TRUE(dialogs.opened.empty());
    EXPECT_TRUE(IsPlaying());
}

TEST_F(NewGameTest, OthersGoOnInTheirOwnWay) {
    auto data = std::make_shared<InitChoiceComplexityDialogSettings>();
    data->IsOpenGameScreen = false;
    int openDialogs = 0;
    // Counts the dialogs at the moment of the call; a callback made after closing would store 0.
    data->ChoiceComplexityCallback = [&] { openDialogs = dialogs.OpenedCount(); };
    Open(data);
    Choose(ComplexityType::Easy);
    EXPECT_EQ(openDialogs, 1) << "they are told before the dialog goes";
    EXPECT_TRUE(dialogs.opened.empty());
    EXPECT_FALSE(IsPlaying());
}

TEST_F(NewGameTest, ALevelInProgressGivesWayOnlyWhenThePlayerSaysSo) {
    levels.current = model::MakeLevel("six");
    confirmation.settings.NewLevelConfirmation = true;
    Open();
    Choose(ComplexityType::Master);
    EXPECT_TRUE(levels.made.empty());
    EXPECT_EQ(dialogs.opened, std::vector{ActivityType::Of<StartLevelConfirmationDialog>()});

    // The dialog with the choice is already destroyed when the answer comes.
    dialog->GetNode().Destroy();
    stage.Wait(0.1);
    const auto question = std::dynamic_pointer_cast<StartLevelConfirmationSettings>(dialogs.lastData);
    ASSERT_TRUE(question);
    EXPECT_EQ(question->Level, levels.current);
    // The chosen difficulty has to survive in the question itself, since the dialog that knew it
    // is gone.
    question->Confirm();
    EXPECT_EQ(levels.made, std::vector{ComplexityType::Master});
    EXPECT_TRUE(IsPlaying());
}

}  // namespace
}  // namespace meta
