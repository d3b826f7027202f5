/*
 * Tests how a game context runs its states, routines and services, how the builder combines a
 * recipe with the settings of a mode, and how cells are selected. Made-up pieces append short
 * marks to one shared string, and the tests compare that string with the expected order of calls.
 * Reading it through TakeCalls also empties it, so each expectation covers just what happened
 * since the previous one. Most tests go through Level, which wires a recipe into a container of
 * its own.
 */
#include <gtest/gtest.h>

#include "TempFolder.h"
#include "data/FixedRemoteConfigs.h"
#include "engine/base/Log.h"
#include "engine/data/Files.h"
#include "engine/scene/EnterClass.h"
#include "engine/scene/Library.h"
#include "game/Playing.h"
#include "game/level/GameContext.h"
#include "game/level/GameModeLevelComponent.h"
#include "game/level/IGridController.h"
#include "game/modes/DefaultGameContextSettings.h"
#include "game/modes/GameModesConfig.h"
#include "game/play/SelectionService.h"
#include "game/screen/GameContextBuilder.h"

namespace game {
namespace {

std::string calls;
// The exchange hands out the text and leaves an empty one. Call it without a comparison to drop
// the marks of a setup.
std::string TakeCalls() {
    return std::exchange(calls, {});
}

// Pieces of a made-up game mode that write down what happens to them.
template <char Name>
struct Routine : ILevelRoutine {
    // Each letter makes a type of its own, so a recipe can add or remove a single routine.
    // Routine<'a'> writes "a" when enabled and "-a" when disabled.
    void Enable(GameContext&) override { calls += Name; }
    void Disable(GameContext&) override { calls += std::string("-") + Name; }
};
// Enters the next state from inside its own Enter, so its Exit runs before its Enter has returned;
// the lone ")" marks that return.
struct InitState final : IInitLevelState {
    void Enter(GameContext& context) override {
        calls += "(init ";
        context.Enter<IPlayLevelState>();
        calls += ")";
    }
    void Exit() override { calls += "init) "; }
};
struct PlayState final : IPlayLevelState {
    void Enter(GameContext&) override { calls += "(play "; }
    void Exit() override { calls += "play) "; }
};
struct ShoutState final : IPauseLevelState {
    void Enter(GameContext&) override { calls += "(pause "; }
    void Exit() override { calls += "pause) "; }
};
// Throws both when enabled and when the game starts, which gives the two logged exceptions that
// the test counts.
struct Broken : IGameService, IGameStartedListener {
    void Enable(GameContext&) override { throw std::runtime_error("broken"); }
    void OnGameStarted(GameState&) override { throw std::runtime_error("broken"); }
};
struct Listening final : IGameService, IGameStartedListener, IGameStoppedListener {
    void Enable(GameContext&) override { calls += "enable "; }
    void Disable(GameContext&) override { calls += "disable "; }
    void OnGameStarted(GameState&) override { calls += "started "; }
    void OnGameStopped(GameState&) override { calls += "stopped "; }
};
struct Saver final : IGameSaver {
    void Save(const std::shared_ptr<model::LevelInfo>&) override { calls += "save "; }
    void Clear(const std::shared_ptr<model::LevelInfo>&) override { calls += "clear "; }
};
struct Builder final : IGameScreenBuilder {
    void Build(GameContext&) override {}
    void Clear(GameContext&) override {}
};

// The letter 'a' is bound to no state and runs across all of them, while 'i' and 'p' follow the
// interface of a state. The letter 's' is bound to the class ShoutState, yet has to start when the
// state is entered by its interface.
GameContextSettings Recipe() {
    return GameContextSettings()
        .WithState<IInitLevelState, InitState>()
        .WithState<IPlayLevelState, PlayState>()
        .WithState<IPauseLevelState, ShoutState>()
        .WithRoutine<Routine<'a'>>()
        .WithRoutine<Routine<'i'>, IInitLevelState>()
        .WithRoutine<Routine<'p'>, IPlayLevelState>()
        .WithRoutine<Routine<'s'>, ShoutState>()
        .WithSaver<Saver>()
        .WithScreenBuilder<Builder>();
}

// A level in the scope that its recipe fills.
struct Level {
    // The outer instances are bound first, because resolving the context and the recipe's classes
    // may ask for them. FillContext needs the resolved context and comes last, and marks written
    // meanwhile are thrown away.
    explicit Level(GameContextSettings recipe) {
        container.BindInstance(playing.state);
        container.BindInstance(screen).As<IGameScreen>();
        container.BindInstance(recipe.featureFlags);
        recipe.InstallBindings(container, *playing.level);
        container.Bind<GameContext>();
        context = &container.Resolve<GameContext>();
        recipe.FillContext(container, *context);
        TakeCalls();
    }

    // Level and screen are declared before the container that refers to them, so they are
    // destroyed after it. The context pointer is only borrowed from the container.
    Playing playing{"six"};
    EmptyScreen screen;
    engine::Container container;
    GameContext* context;
};

TEST(GameContext, RunsRoutinesByTheStateThatWasAskedFor) {
    Level level(Recipe());
    // The trace is nested: "(init " opens, "init) " leaves it, "(play " enters the next state,
    // "ap" are its routines, ")" returns from the first Enter, and "i" starts last.
    level.context->Enter();
    // The routine of a state that was only passed through starts after that of the next state.
    EXPECT_EQ(TakeCalls(), "(init init) (play ap)i");
    level.context->Enter<IPauseLevelState>();
    // The late 'i' stops only now, together with 'p' and before the play state is left; 'a' goes
    // on and leaves no mark.
    EXPECT_EQ(TakeCalls(), "-i-pplay) (pause s");
    level.context->Enter<IPlayLevelState>();
    EXPECT_EQ(TakeCalls(), "-spause) (play p");
    level.context->Exit();
    // Leaving the context differs from a change of state: the state exits first, then the
    // remaining routines stop.
    EXPECT_EQ(TakeCalls(), "play) -a-p");
    // A second Exit finds nothing to leave and must stay silent.
    level.context->Exit();
    EXPECT_EQ(TakeCalls(), "");
}

TEST(GameContext, GoesOnWhenAServiceFails) {
    const engine::LogCapture log;
    // Broken is added ahead of Listening, so the test shows that the failure of one service
    // doesn't keep the next from being enabled or told of the start.
    Level level(Recipe().WithService<Broken>().WithService<Listening>().WithoutRoutine<Routine<'a'>>());
    level.context->Enter();
    level.context->Started();
    EXPECT_EQ(TakeCalls(), "enable (init init) (play p)istarted ");
    EXPECT_EQ(log.Count(engine::LogKind::Exception), 2);
    level.context->Exit();
    // After Exit a start no longer reaches the listeners, hence no second "started" in the trace
    // below.
    level.context->Started();
    EXPECT_EQ(TakeCalls(), "play) stopped -p-idisable ");
    EXPECT_TRUE(level.context->GetService<Listening>());
    EXPECT_FALSE(level.context->GetService<IGridController>());
    EXPECT_TRUE(level.context->GetRoutine<Routine<'p'>>());
}

TEST(GameContext, NeedsAClassForEachStateAndASaver) {
    Level level(Recipe());
    // The recipe names no class for this state, so entering it throws. The recipe on the next line
    // has no saver and already fails while the level is being set up.
    EXPECT_THROW(level.context->Enter<ILoseLevelState>(), std::out_of_range);
    EXPECT_THROW(Level(GameContextSettings().WithScreenBuilder<Builder>()), std::logic_error);
}

// A game mode that knows its levels by their mark.
struct Mark final : IGameModeLevelComponent {
    // Has to equal the gameMode attribute in the XML below, by which the settings of the mode are
    // found.
    std::string GetGameModeName() const override { return "marked"; }
    std::string GetSourceType() const override { return "marked"; }
};
struct MarkedLevels final : IGameContextSettingsProvider {
    std::optional<GameContextSettings> TryGetFor(const model::LevelInfo& level) override {
        // An empty result means that the level belongs to another provider.
        if (!level.HasComponent<Mark>()) return std::nullopt;
        return Recipe().WithFeatureFlag("Hints.Free", false).WithFeatureFlag("Zoom.Enabled", false);
    }
};
TEST(GameContextBuilder, BuildsEachLevelAfterTheRecipeOfItsMode) {
    TempFolder folder;
    engine::CreateFolder(folder / "settings");
    engine::WriteFile(folder / "settings/GameModes.xml", R"(<GameModesConfig>
        <configs><entry gameMode="marked"><config><featureFlags><flag feature="Hints.Free" flag="true"/>
        </featureFlags></config></entry></configs></GameModesConfig>)");
    // The class is registered before the library loads the XML whose root element bears its name.
    engine::EnterClass<GameModesConfig>();
    engine::Library library(folder.Path());

    QuietAudio audio;
    FeltVibration vibration;
    EmptyScreen screen;
    data::FixedRemoteConfigs remoteConfigs;
    engine::Container container;
    container.BindInstance(audio).As<core::IAudioManager>();
    container.BindInstance(vibration).As<core::IVibrationService>();
    container.BindInstance(remoteConfigs).As<data::IRemoteConfigsManager>();
    container.BindInstance(library.GetAsset<GameModesConfig>("settings/GameModes"));
    container.Bind<MarkedLevels>().As<IGameContextSettingsProvider>();
    container.Bind<DefaultGameContextSettingsProvider>();
    container.Bind<GameContextBuilder>().As<IGameContextBuilder>();
    auto& builder = container.Resolve<IGameContextBuilder>();

    const auto level = model::MakeLevel("six");
    level->AddComponent(std::make_shared<Mark>());
    std::shared_ptr<GameContext> context = builder.Build(level, screen);
    EXPECT_EQ(&context->LevelInfo(), level.get());
    // The recipe says false and the XML says true, so the XML wins. "Zoom.Enabled" stands only in
    // the recipe and keeps its false, and "Hints.Enabled" stands in neither, so the fallback
    // passed to Get comes back.
    EXPECT_TRUE(context->FeatureFlags.Get("Hints.Free", true));
    EXPECT_FALSE(context->FeatureFlags.Get("Zoom.Enabled", true));
    EXPECT_TRUE(context->FeatureFlags.Get("Hints.Enabled", true));
    TakeCalls();
    context->Enter();
    EXPECT_EQ(TakeCalls(), "(init init) (play ap)i");
    // The reference doesn't keep the context alive. It turns empty after the reset only if the
    // caller's pointer was the last owner, so the builder must not hold on to what it built.
    const engine::Ref<GameContext> reference = context.get();
    context.reset();
    EXPECT_FALSE(reference);
}

// Its animations finish at once, so selection can be tested without waiting for frames; of its
// calls, only showing, hiding and outlining leave marks.
struct Outlining final : IGridController {
    engine::Task<> ZoomOutAsync(bool) override { co_return; }
    void ShowCells() override { calls += "show "; }
    void HideCells() override { calls += "hide "; }
    GridView* GetActiveGrid() override { return nullptr; }
    void Outline(model::LevelCell&) override { calls += "outline "; }
    engine::Task<> StartAnimation() override { co_return; }
    engine::Task<> WinAnimation(model::LevelCell*) override { co_return; }
    engine::Task<> CorrectSolutionAnimation(model::LevelCell&) override { co_return; }
    engine::Task<> CollectAnimation(model::LevelCell&) override { co_return; }
    engine::Task<> WrongSolutionAnimation(model::LevelCell&) override { co_return; }
    engine::Task<> WaveAnimation(const GridWave&) override { co_return; }
    engine::Task<> WaitForAnimationsCompletion() override { co_return; }
};

TEST(SelectionService, SelectsUnlessAHandlerDoes) {
    struct Handler : ISelectionHandler {
        void ClearSelection(GameState&) override { calls += "cleared "; }
        void Select(GameState&, model::LevelCell*) override { calls += "handled "; }
    } handler;
    Level level(Recipe().WithService<Outlining>().WithService<SelectionService>());
    SelectionService& selection = level.container.Resolve<SelectionService>();
    model::LevelCell& cell = model::FindOpenCell(level.playing.Grid());
    // Before the context is entered, a selection has no effect.
    selection.Select(&cell);
    EXPECT_EQ(level.playing.level->Selected(), nullptr);

    level.context->Enter();
    level.context->Initialized();
    TakeCalls();
    selection.Select(&cell);
    EXPECT_EQ(level.playing.level->Selected(), &cell);
    EXPECT_EQ(TakeCalls(), "outline ");
    // Selecting the selected cell again clears the selection. Highlight then selects without an
    // outline, and a null cell clears once more, so these three calls leave the trace empty.
    selection.Select(&cell);
    EXPECT_EQ(level.playing.level->Selected(), nullptr);
    selection.Highlight(&cell);
    EXPECT_EQ(level.playing.level->Selected(), &cell);
    selection.Select(nullptr);
    EXPECT_EQ(level.playing.level->Selected(), nullptr);
    EXPECT_EQ(TakeCalls(), "");

    selection.SetHandler(&handler);
    selection.Select(&cell);
    // With a handler set, Highlight also ends up in its Select, which is why "handled" appears
    // twice.
    selection.Highlight(&cell);
    selection.ClearSelection();
    EXPECT_EQ(TakeCalls(), "handled handled cleared ");
    // No handler outlives its level.
    level.context->Exit();
    level.context->Enter();
    level.context->Initialized();
    selection.Select(&cell);
    EXPECT_EQ(level.playing.level->Selected(), &cell);
}

}  // namespace
}  // namespace game
