/*
 * Runs the states of a level, from beginning through play, pause, defeat and restart, in a real
 * GameContext with everything around it faked. App plays the part of the application services, and
 * together with the listener, the clock and the two fake end states it writes what it is asked for
 * into one shared string. The tests compare that string, so they check the order of calls across
 * services as well as the calls themselves. Time passes only when a test runs a frame of the loop,
 * which lets it look at the state between two frames. What GameState tells its own listeners is
 * recorded apart from this, in Playing.
 */
#include <gtest/gtest.h>

#include "data/levels/LevelPerksComponent.h"
#include "engine/async/FrameLoop.h"
#include "game/Playing.h"
#include "game/booster/IBoosterController.h"
#include "game/header/ITimeView.h"
#include "game/level/GameScreenDialogsDispatcher.h"
#include "game/level/IGridController.h"
#include "game/modes/GameContextSettings.h"
#include "game/play/DefeatDialogSettings.h"
#include "game/play/ILevelEvent.h"
#include "game/play/InitLevelState.h"
#include "game/play/LoseLevelState.h"
#include "game/play/PauseDialogData.h"
#include "game/play/PauseLevelState.h"
#include "game/play/PlayLevelState.h"
#include "game/play/RestartLevelState.h"
#include "game/play/StartLevelState.h"
#include "game/tools/LevelPerks.h"
#include "model/LevelHintsComponents.h"
#include "model/LevelLivesComponent.h"
#include "model/SudokuGrid.h"
#include "services/ads/IAdsManager.h"
#include "services/analytics/AnalyticEvent.h"
#include "ui/activities/IActivity.h"
#include "ui/activities/IDialogsManager.h"
#include "ui/activities/IInputBlock.h"
#include "ui/activities/IScreensManager.h"

namespace game {
namespace {

using namespace engine;

// Shared by all the fakes, which is what makes the order between different services visible. It
// outlives a single test, so the fixture empties it at the start.
std::string heard;
std::string TakeHeard() {
    return std::exchange(heard, {});
}

// A game screen in an application that writes down what it is asked for.
struct Screen final : EmptyScreen, ui::IScreen {
    // Begins hidden, so a level that is entered has to wait until a test shows the screen.
    Screen() { isVisible = false; }
    void Init(ui::IActivityView*, const ui::ActivityDataPtr&) override {}
    void OnNewData(const ui::ActivityDataPtr&) override {}
};
struct Clock final : ITimeView {
    void UpdateTimer(std::int64_t seconds) override { heard += "clock " + std::to_string(seconds) + " "; }
};

// One object answers for twelve interfaces, so their calls land in one record and a test can steer
// them all through the fields at the end. Calls that do not matter here do nothing or give empty
// answers.
struct App final : Owner,
                   ui::IInputBlock,
                   ui::IScreensManager,
                   ui::IDialogsManager,
                   ads::IAdsManager,
                   analytics::IAnalyticsManager,
                   IBoosterController,
                   IBoosterTimerStop,
                   ICasualtiesController,
                   ILevelEvent,
                   IGameSaver,
                   IGameStatistics,
                   IGameScreenBuilder {
    bool IsEnable() const override { return blocks > 0; }
    ui::LoadingScreen* GetLoadingScreen() const override { return nullptr; }
    // Blocks are counted, not switched: each true adds one and each false takes one away. A count
    // of 0 at the end of a step shows that every block was lifted again, and a negative one would
    // show a block lifted twice.
    void ChangeState(bool isBlocked, bool) override { blocks += isBlocked ? 1 : -1; }

    ui::IScreen* CurrentScreen() const override { return current; }
    ui::ActivityType PreviousScreenType() const override { return {}; }
    ui::ActivityType DefaultScreenType() const override { return {}; }
    void SetDefaultScreenType(ui::ActivityType) override {}
    bool IsInStack(ui::ActivityType) const override { return false; }
    void Open(ui::ActivityType, std::shared_ptr<ui::ScreenData>, const ui::ScreenOpenOptions&) override {}
    Task<> OpenAsync(ui::ActivityType, std::shared_ptr<ui::ScreenData>, ui::ScreenOpenOptions) override {
        co_return;
    }

    int OpenedCount() const override { return 0; }
    bool IsOpened(ui::ActivityType) const override { return false; }
    ui::IDialog* Current() const override { return nullptr; }
    void Open(ui::ActivityType, std::shared_ptr<ui::DialogData> data, const ui::DialogOpenOptions&) override {
        heard += "dialog ";
        // Kept so that a test can press the buttons of the dialog. Data of any other kind leaves
        // this null.
        pause = std::dynamic_pointer_cast<PauseDialogData>(data);
    }
    // Nothing is awaited here, so the dialog counts as opened once this body has run. What the
    // player does then comes through the callbacks in the data.
    Task<> OpenAsync(ui::ActivityType, std::shared_ptr<ui::DialogData> data, ui::DialogOpenOptions) override {
        heard += "dialog ";
        defeat = std::dynamic_pointer_cast<DefeatDialogSettings>(data);
        co_return;
    }
    // Drops the pause data, which is why a test that needs it later takes its own pointer first.
    void Close(ui::ActivityType) override { pause = nullptr; }
    Task<> CloseAsync(ui::ActivityType) override { co_return; }
    void CloseCurrent() override {}
    void Clear() override {}
    bool Back() override { return false; }

    bool IsFullScreenAdDisplaying() const override { return isAdShowing; }
    // Kept apart from the heard words, so that analytics do not clutter the order that the tests
    // compare.
    void Report(const analytics::EventData& event) override { reports += event.ToJson(); }
    void Report(const analytics::UserPropertyData&) override {}
    bool Enabled() const override { return false; }
    std::shared_ptr<const game::Booster> Booster() const override { return nullptr; }
    void StopBooster() override { heard += "booster stands "; }
    void ContinueBooster() override { heard += "booster runs "; }

    void Start(const model::LevelInfo&, const game::Booster*) override { heard += "start event "; }
    void Reopen(const model::LevelInfo&, const game::Booster*) override { heard += "reopen event "; }
    void Restart(const model::LevelInfo& level, const game::Booster*) override {
        // The time is written down to show that the event goes out before the restart sets the
        // clock back.
        heard += "restart event after " + std::to_string(level.time) + " ";
    }
    void StartBI(const model::LevelInfo&, const game::Booster*) override { heard += "started event "; }
    void NewGame(const model::LevelInfo&, const game::Booster*) override {}
    void Win(const model::LevelInfo&, const game::Booster*) override {}
    void PartCompleted(const model::LevelInfo&, int) override {}
    void Save(const std::shared_ptr<model::LevelInfo>&) override { heard += "save "; }
    void Clear(const std::shared_ptr<model::LevelInfo>&) override { heard += "clear "; }

    std::int64_t StartedCount() const override { return 0; }
    std::int64_t FinishedCount() const override { return 0; }
    std::int64_t PerfectWinsCount() const override { return 0; }
    int WinPercentage() const override { return 0; }
    std::int64_t CurrentStreak() const override { return 0; }
    std::int64_t BestStreak() const override { return 0; }
    std::int64_t BestTime() const override { return 0; }
    std::int64_t AverageTime() const override { return 0; }
    void Start(const model::LevelInfo&) override { heard += "counted "; }
    void Win(const model::LevelInfo&) override {}
    void Lose(const model::LevelInfo&) override { heard += "loss counted "; }
    std::vector<Casualty> GetActualCasualtiesSortedByPriority() override { return {}; }
    void Build(GameContext&) override {}
    void Clear(GameContext&) override {}

    int blocks = 0;
    ui::IScreen* current = nullptr;
    bool isAdShowing = false;
    std::shared_ptr<PauseDialogData> pause;
    std::shared_ptr<DefeatDialogSettings> defeat;
    std::string reports;
};

// Tells the two moments of a start apart: initialized comes as soon as the level is entered,
// started only once the player can see it.
struct Listener final : IGameService, IGameInitializedListener, IGameStartedListener {
    void OnGameInitialized(GameState&) override { heard += "initialized "; }
    void OnGameStarted(GameState&) override { heard += "started "; }
};
// Only notes that defeat was reached. The test of giving up puts the real state in its place.
struct LoseState final : ILoseLevelState {
    void Enter(GameContext&) override { heard += "lost "; }
    void Exit() override {}
};
struct CompleteState final : ICompleteLevelState {
    void Enter(Payload<model::LevelCell*> payload) override {
        // The payload is the cell that ended the level, and it must be solved by then. A question
        // mark in the record would tell of a wrong cell.
        heard += payload.value->SymbolInfo().IsRightSolution() ? "won " : "?";
    }
    void Exit() override {}
};

class LevelStatesTest : public testing::Test {
protected:
    LevelStatesTest() {
        TakeHeard();
        screen.elements.AddElement(clock);
        // One life, so a single wrong digit leads to defeat.
        model::SetLives(*playing.level, 1);
        app.current = &screen;
        // The container gets references to members of the fixture. It is declared after them and
        // so is destroyed before them.
        container.BindInstance(app)
            .As<ui::IInputBlock, ui::IScreensManager, ui::IDialogsManager, ads::IAdsManager,
                analytics::IAnalyticsManager, IBoosterController, IBoosterTimerStop, ICasualtiesController,
                ILevelEvent, IGameSaver, IGameStatistics, IGameScreenBuilder>();
        container.BindInstance(screen).As<IGameScreen>();
        container.BindInstance(playing.state);
        container.BindInstance(flags);
        container.Bind<analytics::AnalyticEvents>();
        container.Bind<Listener>().As<IGameService, IGameInitializedListener, IGameStartedListener>();
        container.Bind<GameContext>();
        context = &container.Resolve<GameContext>();
        // States are registered under their interfaces, and the tests enter them by these. So one
        // state can be exchanged by registering another class under the same interface.
        context->RegisterState(typeid(IInitLevelState), StateClass::Of<InitLevelState>());
        context->RegisterState(typeid(IStartLevelState), StateClass::Of<StartLevelState>());
        context->RegisterState(typeid(IPlayLevelState), StateClass::Of<PlayLevelState>());
        context->RegisterState(typeid(IPauseLevelState), StateClass::Of<PauseLevelState>());
        context->RegisterState(typeid(IRestartLevelState), StateClass::Of<RestartLevelState>());
        context->RegisterState(typeid(ILoseLevelState), StateClass::Of<LoseState>());
        context->RegisterState(typeid(ICompleteLevelState), StateClass::Of<CompleteState>());
    }
    // The screen is shown before the level is entered, so play begins at once, without a frame in
    // between. The words of the start are dropped.
    void EnterPlay() {
        screen.isVisible = true;
        context->Enter();
        TakeHeard();
    }
    // Takes the first wrong cell, so there must be one. After a wrong digit the same cell is found
    // again.
    model::LevelCell& Enter(int (*value)(const model::LevelCell&)) {
        model::LevelCell& cell = *playing.Grid().FindWrongCell();
        playing.state.UpdateItemGrid(&cell, value(cell), nullptr, true);
        return cell;
    }

    FrameLoop loop;
    Playing playing{"six"};
    App app;
    Screen screen;
    Clock clock;
    FeatureFlagsContainer flags;
    Container container;
    GameContext* context;
};

TEST_F(LevelStatesTest, ALevelBeginsWhenItsScreenIsThere) {
    app.isAdShowing = true;
    context->Enter();
    // All this happens at once, behind the ad. Only the start itself waits.
    EXPECT_EQ(TakeHeard(), "initialized counted start event save ");
    loop.RunFrame(0.1);
    app.isAdShowing = false;
    loop.RunFrame(0.1);
    // The ad is gone but the screen is still hidden, so input stays blocked and the state
    // inactive.
    EXPECT_EQ(app.blocks, 1);
    EXPECT_FALSE(playing.state.Activity);
    screen.isVisible = true;
    loop.RunFrame(0.1);
    EXPECT_EQ(TakeHeard(), "started ");
    EXPECT_TRUE(playing.state.Activity);
    EXPECT_EQ(app.blocks, 0);

    context->Exit();
    EXPECT_EQ(TakeHeard(), "save ");
    // The second time the level is reopened, not started, and it is not counted again. With the
    // screen visible and no ad, started follows without a frame.
    context->Enter();
    EXPECT_EQ(TakeHeard(), "initialized reopen event save started ");
}

TEST_F(LevelStatesTest, ALevelThatWasLeftNeverBegins) {
    // The wait can end in two ways without a start: another screen has taken over, or the context
    // was left. Both must lift the block on input.
    for (const bool isScreenGone : {true, false}) {
        screen.isVisible = false;
        // Set anew, because the first round leaves no current screen behind.
        app.current = &screen;
        context->Enter();
        loop.RunFrame(0.1);
        TakeHeard();
        if (isScreenGone) {
            app.current = nullptr;
        } else {
            context->Exit();
            // The screen shows up after the exit, so only the exit can be what keeps the level
            // from starting.
            screen.isVisible = true;
        }
        loop.RunFrame(0.1);
        EXPECT_EQ(TakeHeard(), "");
        EXPECT_EQ(app.blocks, 0);
    }
}

TEST_F(LevelStatesTest, PlayEndsInPauseDefeatOrWin) {
    EnterPlay();
    context->Enter<IPauseLevelState>();
    EXPECT_EQ(TakeHeard(), "save dialog booster stands ");
    // App forgets the data when the dialog closes, and the end of this test presses the same
    // button once more.
    const auto dialog = app.pause;
    dialog->closeClicked();
    EXPECT_EQ(TakeHeard(), "booster runs ");

    Enter([](const model::LevelCell& cell) { return model::WrongValue(cell); });
    EXPECT_EQ(TakeHeard(), "lost ");
    // With no lives left, the play state leads straight back to defeat.
    context->Enter<IPlayLevelState>();
    EXPECT_EQ(TakeHeard(), "lost ");
    // Two things stand between a lost level and more play: it needs a life, and the result of the
    // defeat must be taken back.
    model::AddLive(*playing.level);
    context->SetResult(false);
    context->Enter<IPlayLevelState>();
    EXPECT_FALSE(context->IsCompleted());

    // Ends when no wrong cell is left. The last right digit leads to the win by itself, and it is
    // told only once.
    while (playing.Grid().FindWrongCell()) {
        Enter([](const model::LevelCell& cell) { return cell.SymbolInfo().solution; });
    }
    EXPECT_EQ(TakeHeard(), "won ");
    // A hint may have filled the last cell behind the pause.
    context->Enter<IPauseLevelState>();
    app.pause->closeClicked();
    loop.RunFrame(0.1);
    EXPECT_EQ(TakeHeard(), "dialog booster stands booster runs won ");
    // A further frame and the exit add nothing: the win is not told a second time.
    loop.RunFrame(0.1);
    context->Exit();
    EXPECT_EQ(TakeHeard(), "");
    // The dialog of a level that is over does nothing any more.
    dialog->closeClicked();
    EXPECT_EQ(TakeHeard(), "");
}

TEST_F(LevelStatesTest, GivingUpALostLevelCountsOnce) {
    // Registered before the context is entered, so that every defeat in this test runs the real
    // state.
    context->RegisterState(typeid(ILoseLevelState), StateClass::Of<LoseLevelState>());
    EnterPlay();
    const auto lose = [&] {
        Enter([](const model::LevelCell& cell) { return model::WrongValue(cell); });
        // The same wrong digit in the same cell is no new mistake to GameState. Erasing it lets
        // the next round lose again in the same way.
        playing.state.EraseSelected();
        // The stored level goes as soon as it is lost, before any dialog is seen.
        EXPECT_EQ(TakeHeard(), "clear ");
        EXPECT_FALSE(playing.state.Activity);
        // The dialog comes after a delay with input blocked. After 0.3 seconds the block still
        // holds, and after 1.2 seconds in all the dialog is open and the block lifted.
        loop.RunFrame(0.3);
        EXPECT_EQ(app.blocks, 1);
        for (int i = 0; i < 3; ++i) loop.RunFrame(0.3);
        EXPECT_EQ(TakeHeard(), "dialog ");
        EXPECT_EQ(app.blocks, 0);
    };
    lose();
    // Here the player takes the offered life: the level is saved again with one life left. Closing
    // the dialog after that goes back to play and counts no loss.
    app.defeat->CancelCallback();
    EXPECT_EQ(TakeHeard(), "save ");
    EXPECT_EQ(model::HasLives(*playing.level)->LivesLeft(), 1);
    app.defeat->CloseCallback();
    EXPECT_TRUE(playing.state.Activity);

    lose();
    // Beginning again from the dialog is not giving up, so no loss is counted.
    app.defeat->ResetOrNewGameCallback(nullptr);
    EXPECT_FALSE(TakeHeard().contains("loss"));
    lose();
    // Closing without having taken a life is giving up. The loss is counted here, and the exit
    // that follows must not count it again.
    app.defeat->CloseCallback();
    EXPECT_EQ(TakeHeard(), "loss counted ");
    context->Exit();
    EXPECT_EQ(TakeHeard(), "");

    // A loss is also counted when the player leaves in a way that the dialog does not report.
    context->Enter();
    // Entering a lost level leads to defeat again. Five frames make 1.5 seconds, more than the 1.2
    // that lose() allows for the dialog.
    for (int i = 0; i < 5; ++i) loop.RunFrame(0.3);
    TakeHeard();
    context->Exit();
    EXPECT_EQ(TakeHeard(), "loss counted ");
    // The dialog may still be open then, and its callbacks must do nothing.
    app.defeat->CancelCallback();
    app.defeat->CloseCallback();
    EXPECT_EQ(TakeHeard(), "");
}

TEST_F(LevelStatesTest, OneDialogAtMostOpensWithALevel) {
    GameScreenDialogsDispatcher dispatcher(app);
    std::string opened;
    // Each request adds its letter when it is the one that opens, so the string shows which were
    // chosen and how often.
    const auto schedule = [&](int priority, char name) {
        dispatcher.Schedule<meta::PauseDialog>(priority, {}, [&opened, name] { opened += name; });
    };
    // The highest priority wins, and among equals the later request: c comes after b with the same
    // 7. The lowest possible number is a valid priority too, and it loses to the others.
    schedule(5, 'a');
    schedule(7, 'b');
    schedule(7, 'c');
    schedule(std::numeric_limits<int>::min(), 'd');
    dispatcher.OnGameStarted(playing.state);
    // The requests that were passed over are dropped, so a second start opens nothing.
    dispatcher.OnGameStarted(playing.state);
    EXPECT_EQ(opened, "c");
    // App notes a single dialog for both starts together.
    EXPECT_EQ(TakeHeard(), "dialog ");
}

TEST_F(LevelStatesTest, ARestartGivesTheLevelBackAsItWas) {
    model::AddHints(*playing.level);
    EnterPlay();
    // The perks add one life to the single one from the fixture, and one hint.
    TryEnablePerks(*context, container.Resolve<analytics::AnalyticEvents>());
    EXPECT_EQ(model::HasLives(*playing.level)->LivesLeft(), 2);
    EXPECT_EQ(model::GetAllHints(*playing.level), 1);
    EXPECT_NE(app.reports.find("bonus_lives"), std::string::npos);
    auto& perks = data::GetOrAddPerksComponent(*playing.level);
    // As if the player had spent his perks. Enabling them once more must not give them back, so
    // the count of used hints stays 1.
    perks.UsedHints = perks.UsedExtraLives = 1;
    model::SetPerkHints(*playing.level, 0);
    TryEnablePerks(*context, container.Resolve<analytics::AnalyticEvents>());
    EXPECT_EQ(perks.UsedHints, 1);

    playing.level->time = 90;
    Enter([](const model::LevelCell& cell) { return cell.SymbolInfo().solution; });
    context->Enter<IRestartLevelState>();
    // The order matters: the restart event still sees the 90 seconds, and only then does the clock
    // go to 0. Saving comes after the level is set up anew, so what is stored is the fresh level.
    EXPECT_EQ(TakeHeard(), "save restart event after 90 started event clock 0 initialized save started ");
    // The digit entered above is gone, and the board holds the numbers of the problem alone.
    EXPECT_EQ(playing.Grid().Grid().Numbers(), playing.Grid().Problem().Numbers());
    // Only a restart makes the perks fresh again: the spent hint is back, and there is one to use.
    EXPECT_EQ(perks.UsedHints, 0);
    EXPECT_EQ(perks.UsedAllNotes, -1);
    EXPECT_EQ(model::GetAllHints(*playing.level), 1);
}

}  // namespace
}  // namespace game
