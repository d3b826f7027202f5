/*
 * Plays a game mode assembled from its own level component, JSON converter, saver, statistics,
 * header and provider, which are only bound to the project's services. The provider recognizes a
 * level by its StageMark and answers with a recipe, from which the game screen makes the other
 * pieces. Results leave those pieces through static fields, since the test doesn't create the
 * objects itself. A second test wins an ordinary level without naming a last cell.
 */
#include <gtest/gtest.h>

#include "core/ProjectStage.h"
#include "data/levels/ILevelInfosManager.h"
#include "engine/data/Files.h"
#include "engine/data/json/JsonExtensions.h"
#include "engine/scene/EnterClass.h"
#include "engine/scene/Library.h"
#include "game/header/IGameHeader.h"
#include "game/level/GameModeLevelComponent.h"
#include "game/level/GameState.h"
#include "game/modes/DefaultExitHandler.h"
#include "game/modes/GameContextSettings.h"
#include "game/modes/GameModesConfig.h"
#include "game/modes/GameScreenBuilder.h"
#include "game/saving/AutoSaveRoutine.h"
#include "game/screen/GameScreenData.h"
#include "game/screen/GameScreenView.h"
#include "meta/result/FinalScreen.h"
#include "model/Levels.h"
#include "ui/activities/IScreensManager.h"

// A game mode as any feature may add one, without a change in the game screen.
namespace puzzlehunt {
namespace {

using engine::Json;
using model::LevelInfo;

// Its levels have a stage, which is saved with them.
struct StageMark final : game::IGameModeLevelComponent {
    explicit StageMark(int number) : stage(number) {}
    std::string GetGameModeName() const override { return "puzzle_hunt"; }
    std::string GetSourceType() const override { return "meta"; }
    const int stage;
};
struct StageConverter final : model::ILevelJsonConverter {
    // A level without the mark gets no "stage" property, so the JSON of other modes stays as it
    // was. ReadJson mirrors this and adds a mark only where the property exists.
    void WriteJson(engine::JsonWriter& writer, const LevelInfo& level) override {
        if (const auto* mark = level.GetComponent<StageMark>())
            engine::WriteProperty(writer, "stage", mark->stage);
    }
    void ReadJson(const Json& root, LevelInfo& level, int) override {
        if (root.Has("stage")) level.AddComponent(std::make_shared<StageMark>(root["stage"].As<int>()));
    }
};

struct Saver final : game::IGameSaver {
    explicit Saver(model::ILevelSerializer& serializer) : serializer(serializer) {}
    void Save(const std::shared_ptr<LevelInfo>& level) override { text = serializer.Serialize(level.get()); }
    // An empty text is how the test recognizes that a won level has dropped its save.
    void Clear(const std::shared_ptr<LevelInfo>&) override { text.clear(); }
    model::ILevelSerializer& serializer;
    // Static, so the test can read it after the screen and its saver are gone.
    inline static std::string text;
};

// It is made with the level, and notes which stage was won.
struct StageStatistics final : game::EmptyGameStatistics {
    // The mark is used without a check, so the level must have one. Provider ensures it by giving
    // this recipe to marked levels only.
    explicit StageStatistics(const LevelInfo& level) : stage(level.GetComponent<StageMark>()->stage) {}
    void Win(const LevelInfo&) override { won = stage; }
    const int stage;
    inline static int won = 0;
};

// A component, so a template can contain it as a tag, and a header at once, so the screen builder
// can add it as one.
class Banner final : public engine::Component, public game::IGameHeader {};

// Has a header and, for a change, no number panel.
struct ScreenBuilder final : game::GameScreenBuilderBase {
    using GameScreenBuilderBase::GameScreenBuilderBase;
    void Build(game::GameContext&, const game::GameModeConfig&, game::IGameScreen& screen) override {
        AddElement<game::IGameHeader>(screen, header, screen.HeaderParent());
    }
    // Removes its own element first and leaves the rest to the base class.
    void Clear(game::GameContext& context) override {
        DestroyElement<game::IGameHeader>(context.GameScreen);
        GameScreenBuilderBase::Clear(context);
    }
    // Must be filled before a screen of this mode is opened, because Build takes the header from
    // it.
    inline static engine::Template header;
};

struct Provider final : game::IGameContextSettingsProvider {
    std::optional<game::GameContextSettings> TryGetFor(const LevelInfo& level) override {
        // Unmarked levels are left to other providers.
        if (!level.HasComponent<StageMark>()) return std::nullopt;
        // Starts from the default recipe and replaces or adds only what differs. Saving is tied to
        // the play state, so it doesn't run in the others.
        return game::GameContextSettings::Default()
            .WithRoutine<game::AutoSaveRoutine, game::IPlayLevelState>()
            .WithScreenBuilder<ScreenBuilder>()
            .WithService<game::DefaultExitHandler, game::IExitHandler>()
            .WithStatistics<StageStatistics>()
            .WithSaver<Saver>();
    }
};

TEST(GameMode, OneThatTheGameScreenDoesNotKnowIsPlayed) {
    core::ProjectStage stage;
    // Registered under its tag before the library loads the template that contains <Banner/>.
    engine::EnterClass<Banner>("Banner");
    const TempFolder folder;
    engine::CreateFolder(folder / "views");
    engine::WriteFile(folder / "views/Banner.xml", "<template><node id='banner'><Banner/></node></template>");
    engine::Library library(folder.Path());
    ScreenBuilder::header = library.GetTemplate("Banner");
    // Both classes are bound before the services start, so they are there when the first level is
    // opened.
    stage.services.Bind<StageConverter>().As<model::ILevelJsonConverter>();
    stage.services.Bind<Provider>().As<game::IGameContextSettingsProvider>();
    stage.services.Start();

    // Waits for the screen to open, and returns null if another kind of screen is current by then.
    const auto open = [&](std::shared_ptr<LevelInfo> level) {
        auto data = std::make_shared<game::GameScreenData>();
        data->Level = std::move(level);
        stage.Get<ui::IScreensManager>().Open<game::GameScreenView>(data);
        stage.Wait(2);
        return dynamic_cast<game::GameScreenView*>(stage.Get<ui::IScreensManager>().CurrentScreen());
    };
    const auto level = model::MakeLevel("six");
    level->AddComponent(std::make_shared<StageMark>(7));
    game::GameScreenView* screen = open(level);
    ASSERT_TRUE(screen && screen->Context());
    EXPECT_TRUE(screen->Context()->GameState.Activity);
    EXPECT_TRUE(screen->GetElement<Banner>());

    model::LevelCell& cell = *level->ActiveGridData().FindWrongCell();
    screen->Context()->GameState.UpdateItemGrid(&cell, cell.SymbolInfo().solution, nullptr, true);
    // Gives the automatic save time to write the move before the text is read back.
    stage.Wait(0.1);
    const std::shared_ptr<LevelInfo> saved = model::Serializer().Deserialize(Saver::text);
    EXPECT_TRUE(saved->ActiveGridData()[cell.Index()].SymbolInfo().IsRightSolution());
    // The 7 has gone from the mark through WriteJson into the saved text.
    EXPECT_EQ(Json::Parse(Saver::text)["stage"].As<int>(), 7);

    // Each pass corrects one wrong cell, so the search finally returns null and the level is
    // solved.
    while (model::LevelCell* open = level->ActiveGridData().FindWrongCell()) {
        screen->Context()->GameState.UpdateItemGrid(open, open->SymbolInfo().solution, nullptr, true);
    }
    // The win takes its time: afterwards the save is cleared, the statistics hold stage 7 and the
    // game screen has been left.
    stage.Wait(4);
    EXPECT_EQ(Saver::text, "");
    EXPECT_EQ(StageStatistics::won, 7);
    EXPECT_FALSE(dynamic_cast<game::GameScreenView*>(stage.Get<ui::IScreensManager>().CurrentScreen()));
    // The classic level knows nothing of it.
    EXPECT_FALSE(stage.Get<data::ILevelInfosManager>().CurrentLevelInfo());
    // The static field would otherwise outlive the library that its template came from.
    ScreenBuilder::header = {};
}

TEST(GameMode, ALevelCanBeWonWithoutALastCell) {
    core::ProjectStage stage;
    stage.services.Start();
    auto& screens = stage.Get<ui::IScreensManager>();
    auto data = std::make_shared<game::GameScreenData>();
    data->Level = model::MakeLevel("six");
    screens.Open<game::GameScreenView>(data);
    stage.Wait(2);
    // The cast to a reference throws if the game screen isn't open, where a pointer would be null.
    // The argument type is spelled out because a bare nullptr wouldn't be deduced as a pointer to
    // a cell.
    dynamic_cast<game::GameScreenView&>(*screens.CurrentScreen())
        .Context()
        ->Enter<game::ICompleteLevelState, model::LevelCell*>(nullptr);
    stage.Wait(4);
    EXPECT_TRUE(dynamic_cast<result::FinalScreen*>(screens.CurrentScreen()));
}

}  // namespace
}  // namespace puzzlehunt
