/*
 * Checks two things about the game screen: the order in which its services are called, and which
 * level it chooses to play. The first test builds the real screen from its template and reads the
 * listeners out of its container. The others use a bare GameScreenView with small fakes around it.
 * There Open hands the request to OnNewData and then calls OnWillShow, which ends in a builder
 * that notes the level and throws, so no board is ever made. The fixture keeps one screen for a
 * whole test, because what a returning player gets depends on the levels opened before.
 */
#include <cxxabi.h>
#include <gtest/gtest.h>
#include <set>

#include "core/ProjectStage.h"
#include "data/levels/IDailyManager.h"
#include "data/levels/ILevelInfosManager.h"
#include "engine/base/Text.h"
#include "engine/scene/Library.h"
#include "game/level/DailyLevelComponent.h"
#include "game/level/GameScreenDialogsDispatcher.h"
#include "game/level/LevelSetLevelComponent.h"
#include "game/level/LevelsHistoryComponent.h"
#include "game/screen/GameContextBuilder.h"
#include "game/screen/GameScreenData.h"
#include "game/screen/GameScreenView.h"
#include "model/Levels.h"

namespace game {
namespace {

// The services of these names must be called in this order. Others may stand between them.
template <class T>
void ExpectOrder(engine::Container& scope, const std::string& names) {
    // Names that are not expected are passed over, so only the relative order counts. A name that
    // is missing or comes twice still fails, since the two lists must be equal.
    const std::vector<std::string> expected = engine::Split(names, " ");
    std::vector<std::string> found;
    for (const T* part : scope.ResolveAll<T>()) {
        int status = 0;
        // The demangled name carries its namespaces, as in game::ZoomHandler, and the part after
        // the last colon is the class itself. The buffer comes from malloc, so it is released with
        // free once the name has been copied out of it.
        char* fullName = abi::__cxa_demangle(typeid(*part).name(), nullptr, nullptr, &status);
        const std::string name = engine::Split(fullName, ":").back();
        std::free(fullName);
        if (std::ranges::find(expected, name) != expected.end()) found.push_back(name);
    }
    EXPECT_EQ(found, expected);
}

// Some of the services rely on others having been called before them.
TEST(GameScreen, LevelsCallItsServicesInTheirOrder) {
    core::ProjectStage stage;
    stage.services.Start();
    // The real template is used, so a change in the order of its parts is noticed here too.
    engine::Node& screen = stage.Get<engine::Library>().GetTemplate("game/GameScreen").Create(stage.services);
    engine::Container& scope = *screen.Scope();
    ExpectOrder<IGameService>(
        scope,
        "SelectionService LeaveLevelConfirmation MapHandler GridsBuilder InputPanelView "
        "AutoFinishService AllNotesService HintsService DragAndDropInputHandler FastInputHandler "
        "InputPagesTutorial "
        "BoosterGameService ZoomHandler GridController GridAnimator");
    ExpectOrder<IGameInitializedListener>(
        scope,
        "SelectionService InputPanelView AutoFinishService AllNotesService EraseButton NoteButton "
        "UndoButton HintsService FastInputHandler TutorialService");
    ExpectOrder<IGameStartedListener>(
        scope,
        "TutorialDialogsScheduler GameScreenDialogsDispatcher MapHandler AutoFinishService "
        "GameAnalyticsSender InputManager");
    ExpectOrder<IGameStoppedListener>(
        scope,
        "SelectionService InputPanelView AutoFinishService AllNotesService EraseButton NoteButton "
        "UndoButton GameAnalyticsSender HintsService FastInputHandler FastInputErrorHandler "
        "InputManager");
    ExpectOrder<IGameCompletedListener>(scope,
                                        "ProgressUploader GameAnalyticsSender HintsService TutorialService "
                                        "RateUsController");
    // Only after the last check, because scope refers to the container that belongs to this
    // screen.
    screen.Destroy();
}

using LevelPtr = std::shared_ptr<model::LevelInfo>;

// A builder that only records which level the screen would play, and builds nothing.
struct Chosen final : IGameContextBuilder {
    // Throwing is the way out: the level is known by now, and the screen gets no context to go on
    // with.
    std::shared_ptr<GameContext> Build(const LevelPtr& chosen, IGameScreen&) override {
        level = chosen;
        throw std::runtime_error("the test needs no more");
    }
    LevelPtr level;
};
// Only day 3 counts as completed. The calendar calls that these tests do not need give empty
// answers or throw.
struct Days final : data::IDailyManager {
    daily::DailyInfo& DailyInfo() override { throw std::logic_error("not needed"); }
    std::int64_t CurrentDay() const override { return 0; }
    std::int64_t FirstDay() const override { return 0; }
    void UpdateLevelForDay(const LevelPtr&, std::int64_t) override {}
    void SetDayCompleted(std::int64_t, bool) override {}
    data::InfoMonth GetInfoMonth(const engine::DateTime&) override { return {}; }
    std::vector<data::InfoMonth> GetAllAvailableMonths() override { return {}; }
    std::vector<std::vector<data::InfoMonth>> GetAllYears() override { return {}; }
    bool IsCompleted(std::int64_t day) override { return day == 3; }
    LevelPtr GetLevelInfoForDay(std::int64_t day) override {
        LevelPtr level = model::MakeLevel("six");
        // The fresh level is stamped with its day, so a test can tell by GetDay which day was
        // asked for.
        SetDay(*level, day);
        return level;
    }
};
// Only the current level matters. Tests replace it to see whether the screen asks again, or set it
// to null to have no level at hand.
struct Levels final : data::ILevelInfosManager {
    LevelPtr CurrentLevelInfo() override { return current; }
    data::CoreLevelsProvider& LevelsProvider() override { throw std::logic_error("not needed"); }
    void GenerateNewLevelInfoWithSave(model::ComplexityType) override {}
    void UpdateCurrentLevelInfo(const LevelPtr&, bool) override {}
    LevelPtr GetLevel(model::ComplexityType) override { return nullptr; }
    LevelPtr GetLevel(model::ComplexityType, int, const std::string&) override { return nullptr; }
    LevelPtr current = model::MakeLevel("six");
};

class GameScreenLevelTest : public testing::Test {
protected:
    // The tests pass -1 as the day when the request brings its own level.
    static std::shared_ptr<GameScreenData> Request(std::int64_t day, LevelPtr level = {},
                                                   model::LevelPrice price = model::LevelPrice::None) {
        auto data = std::make_shared<GameScreenData>();
        data->Day = day;
        data->Level = std::move(level);
        data->Price = price;
        return data;
    }
    // The default data is a plain ScreenData, which names neither a day nor a level, so the screen
    // must know by itself how to go on. A request passed in is marked itself, not a copy of it.
    static ui::ActivityDataPtr Returning(
        std::shared_ptr<ui::ScreenData> data = std::make_shared<ui::ScreenData>()) {
        data->IsReturning = true;
        return data;
    }
    LevelPtr Open(const ui::ActivityDataPtr& data) {
        // Cleared first, so that a level from an earlier call cannot pass for the answer to this
        // one.
        chosen.level = nullptr;
        screen.OnNewData(data);
        // The exception of Chosen::Build is expected here. Without it the builder was not reached,
        // and nothing was chosen.
        EXPECT_ANY_THROW(screen.OnWillShow());
        return chosen.level;
    }
    // Another screen comes on top of this one.
    void Cover() { screen.OnHidden(); }

    engine::FrameLoop loop;
    engine::World world;
    Chosen chosen;
    Days days;
    Levels levels;
    engine::Container container;
    analytics::AnalyticEvents analytics{container};
    // Members are initialized in the order they are declared. MakeScreen hands over chosen, days,
    // levels and analytics, so this one must stay below them.
    GameScreenView& screen = MakeScreen();

private:
    GameScreenView& MakeScreen() {
        auto& view = engine::Node::Create("screen").Add<GameScreenView>();
        view.Construct(chosen, days, levels, analytics);
        return view;
    }
};

TEST_F(GameScreenLevelTest, ARequestNamesItsLevel) {
    // Without data the screen falls back on the current level, which then gets the price Free.
    EXPECT_EQ(Open(nullptr), levels.current);
    EXPECT_EQ(levels.current->price, model::LevelPrice::Free);
    EXPECT_EQ(GetDay(*Open(Request(5))), 5);
    const LevelPtr own = model::MakeLevel("nine");
    EXPECT_EQ(Open(Request(-1, own, model::LevelPrice::Ad)), own);
    EXPECT_EQ(own->price, model::LevelPrice::Ad);
    // A price that is already set stays: asking for the same level as Free does not take the place
    // of Ad.
    Open(Request(-1, own, model::LevelPrice::Free));
    EXPECT_EQ(own->price, model::LevelPrice::Ad);
}

TEST_F(GameScreenLevelTest, WhoReturnsGoesOnWithHisLevel) {
    Open(nullptr);
    Cover();
    // The current level changes while the screen is covered. The return must find the new one, not
    // the one that was played before.
    levels.current = model::MakeLevel("six");
    EXPECT_EQ(Open(Returning()), levels.current);

    // A level from a set or from the history is not the current one, so the screen itself must
    // hold on to it. Here levels.current is another level all the time.
    for (const bool isFromSet : {true, false}) {
        const LevelPtr kept = model::MakeLevel("nine");
        if (isFromSet) {
            kept->AddComponent(std::make_shared<LevelSetLevelComponent>("samurai"));
        } else {
            kept->AddComponent(std::make_shared<LevelsHistoryComponent>(-1));
        }
        Open(Request(-1, kept));
        Cover();
        EXPECT_EQ(Open(Returning()), kept);
    }

    Open(Request(5));
    Cover();
    EXPECT_EQ(GetDay(*Open(Returning())), 5);
    // The calendar lies on top, and another day is chosen there.
    Cover();
    // A return that names a day or a level of its own wins over the level that was kept.
    EXPECT_EQ(GetDay(*Open(Returning(Request(7)))), 7);
    Cover();
    const LevelPtr other = model::MakeLevel("nine");
    EXPECT_EQ(Open(Returning(Request(-1, other))), other);
}

TEST_F(GameScreenLevelTest, ItOpensOnlyWithALevel) {
    EXPECT_TRUE(screen.CanOpen(nullptr));
    levels.current = nullptr;
    EXPECT_FALSE(screen.CanOpen(nullptr));
    // A day or a level in the request is enough, even with no current level.
    EXPECT_TRUE(screen.CanOpen(Request(5)));
    EXPECT_FALSE(screen.CanOpen(Request(3)));  // played already
    EXPECT_TRUE(screen.CanOpen(Request(-1, model::MakeLevel("six"))));
}

}  // namespace
}  // namespace game
