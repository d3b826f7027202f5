/*
 * Sets up the real board for a test: it binds themes, settings, storage and the game's services in
 * a container, creates the board from its template and starts a level on it. Playing supplies the
 * level and its rules, and the same container gives the tests the controller and the themes. Cell
 * and Data lead to the view and the model of one cell. Time passes only when a test draws frames,
 * by Frame or through Wait and Reveal.
 */
#pragma once

#include "TempFolder.h"
#include "data/storage/DatabaseManager.h"
#include "data/storage/PreferencesStorage.h"
#include "data/storage/SettingsStorage.h"
#include "engine/data/preferences/Preferences.h"
#include "engine/scene/Library.h"
#include "engine/tween/Tweens.h"
#include "engine/ui/UiClasses.h"
#include "engine/ui/UiStage.h"
#include "game/Playing.h"
#include "game/board/BoardInstaller.h"
#include "game/board/CellAdapter.h"
#include "game/board/FontSizeConfig.h"
#include "game/board/GridAnimator.h"
#include "game/board/GridController.h"
#include "game/board/GridsBuilder.h"
#include "game/level/FeatureFlagsContainer.h"
#include "game/level/GameContext.h"
#include "game/level/IGameStatistics.h"
#include "game/play/SelectionService.h"
#include "game/screen/GameInstaller.h"
#include "model/SudokuGrid.h"
#include "ui/kit/KitClasses.h"
#include "ui/localization/LocalizationInstaller.h"
#include "ui/themes/ThemeClasses.h"
#include "ui/themes/ThemesManager.h"

namespace game {

// Keeps the chosen theme in memory, so each stage begins with the light one.
struct FixedTheme final : ui::IThemeSettings {
    std::string Theme() const override { return theme; }
    void SetTheme(const std::string& newTheme) override { theme = newTheme; }
    std::string theme = "light";
};

// A level on the real board, without the screen around it.
struct BoardStage : engine::UiStage {
    // `bindMore` adds services that need the board.
    explicit BoardStage(const std::string& level, void (*bindMore)(engine::Container& scope) = nullptr)
        : playing(level) {
        // The classes are entered before anything is read from the library, whose assets and
        // templates are asked for further down.
        engine::EnterUiClasses();
        ui::EnterThemeClasses();
        ui::EnterKitClasses();
        ui::EnterLocalizationClasses();
        EnterGameClasses();
        scope.BindInstance(library);
        scope.BindInstance(library.GetAsset<ui::ThemesConfig>("settings/ThemesConfig"));
        scope.BindInstance(library.GetAsset<FontSizeConfig>("settings/FontSizes"));
        scope.Bind<FixedTheme>().As<ui::IThemeSettings>();
        scope.Bind<ui::ThemesManager>().As<ui::IThemesManager>();
        scope.Bind<engine::Preferences>().With(folder / "prefs.db");
        scope.Bind<data::PreferencesStorage>().As<data::IStorage>();
        scope.Bind<data::SettingsStorage>().As<data::ISaveSource>();
        scope.Bind<data::DatabaseManager>().As<data::IDatabase>();
        // Bound under their interfaces, so that services asking for audio or vibration get the
        // recorders a test reads through `playing`.
        scope.BindInstance<core::IAudioManager>(playing.audio);
        scope.BindInstance<core::IVibrationService>(playing.vibration);
        scope.BindInstance(playing.state);
        scope.BindInstance<IGameScreen>(gameScreen);
        scope.Bind<Nothing>().As<IGameScreenBuilder, IGameSaver>();
        scope.Bind<EmptyGameStatistics>().As<IGameStatistics>();
        scope.Bind<FeatureFlagsContainer>();
        scope.Bind<SelectionService>().As<ISelectionService, IGameService, IGameInitializedListener>();
        scope.Bind<GridsBuilder>().As<IGameService>().AsSelf().From([this](engine::Container& container) {
            const engine::TemplateOf<GridsBuilder> view{library.GetTemplate("game/board/Board")};
            return &view.Create(container, &root);
        });
        scope.Bind<GridController>().As<IGridController, IGameService>();
        scope.Bind<GridAnimator>().As<IGameService>().AsSelf();
        BindBoardViews(scope);
        // The last moment for more bindings: from here on the container is asked for objects,
        // beginning with the board.
        if (bindMore) bindMore(scope);
        scope.Bind<GameContext>();

        board = &scope.Resolve<GridsBuilder>();
        // The board is not bound as a screen element above, so the loop below would not bring it
        // in.
        gameScreen.elements.AddElement(*board);
        for (IGameScreenElement* element : scope.ResolveAll<IGameScreenElement>()) {
            gameScreen.elements.AddElement(*element);
        }
        context = &scope.Resolve<GameContext>();
        Begin();
    }
    // The body of a destructor runs before the members go, so the world is cleared while the
    // container, the library and the game state still exist.
    ~BoardStage() { world.Clear(); }

    // Does what the screen does for a level, up to its opening wave.
    void Begin() {
        // The cells are built before the services are enabled, and the first selection comes when
        // all services know of the level. A test may call this again to start the same level over
        // on the views already there.
        board->Build(*context);
        for (IGameService* service : scope.ResolveAll<IGameService>()) service->Enable(*context);
        context->Initialized();
        playing.state.FirstSelect();
        Frame();
    }
    // Plays the opening wave and waits two seconds, long enough for it to end, so that later
    // checks begin with plain cells.
    void Reveal() {
        player.Start(Controller().StartAnimation());
        Wait(2);
    }
    void Wait(double seconds) {
        // Each frame counts as 0.02 seconds, so Wait(1) draws about 50 of them; zero draws none.
        for (double time = 0; time < seconds; time += 0.02) Frame();
    }
    void Tap(const engine::Component& view) {
        // Aims at the centre of the view's rectangle, which need not be where the node's own
        // position lies.
        const engine::Vector2 place = view.GetNode().ToWorld(view.GetNode().LocalRect().Center());
        Touch(engine::TouchEvent::Kind::Down, place);
        Touch(engine::TouchEvent::Kind::Up, place);
    }

    IGridController& Controller() { return scope.Resolve<IGridController>(); }
    // Cell and Data count alike, from 0 in the first row, with the grid second and the first grid
    // as default. A grid the level does not have makes at() throw.
    CellView& Cell(int index, int grid = 0) {
        return board->Grids().at(static_cast<std::size_t>(grid))->GetCell(index)->View;
    }
    model::LevelCell& Data(int index, int grid = 0) {
        return playing.level->AllGrids().at(static_cast<std::size_t>(grid))[index];
    }
    void EnterRight(int index) {
        // The solution is already in the one-bit form that the state expects, so it is passed on
        // as it is.
        playing.state.UpdateItemGrid(&Data(index), Data(index).SymbolInfo().solution, nullptr, true);
    }

    struct Nothing final : IGameScreenBuilder, IGameSaver {
        void Build(GameContext&) override {}
        void Clear(GameContext&) override {}
        void Save(const std::shared_ptr<model::LevelInfo>&) override {}
        void Clear(const std::shared_ptr<model::LevelInfo>&) override {}
    };

    engine::Tweens tweens{loop};
    TempFolder folder;
    engine::Library library;
    Playing playing;
    EmptyScreen gameScreen;
    // Stands below the folder, the library and the game, because members go in reverse order: the
    // container is destroyed before the things bound in it and before the folder of its prefs.db.
    engine::Container scope;
    GridsBuilder* board = nullptr;
    GameContext* context = nullptr;
    engine::Owner player;
};

}  // namespace game
