/*
 * Shows booster marks and the booster panel with a controller that the tests steer. Activate puts
 * a booster into the controller and raises the event; the end is played by clearing the booster
 * and raising Expired. The views are created in a scope where this controller is bound. Whether
 * the booster has a timer decides between a countdown and a lasting mark.
 */
#include <gtest/gtest.h>

#include "core/ProjectStage.h"
#include "core/time/TimerManager.h"
#include "engine/data/Files.h"
#include "engine/scene/Library.h"
#include "engine/ui/Label.h"
#include "features/collections/ranks/RankProgressView.h"
#include "game/booster/Booster.h"
#include "game/booster/BoostersPanel.h"
#include "game/booster/IBoosterController.h"

namespace game {
namespace {

// Hands out just what the test has put into the field, and is enabled even without a booster.
struct GivenBooster final : IBoosterController {
    bool Enabled() const override { return true; }
    std::shared_ptr<const game::Booster> Booster() const override { return booster; }
    std::shared_ptr<const game::Booster> booster;
};

struct BoosterViews : testing::Test {
    BoosterViews() { scope.BindInstance(controller).As<IBoosterController>(); }
    // The nodes go first, while the scope, controller and stage they were made with still exist.
    ~BoosterViews() override { engine::World::Current().Clear(); }

    engine::Node& Make(const char* name) {
        return stage.Get<engine::Library>().GetTemplate(name).Create(scope);
    }
    // With 0 seconds the booster runs for ever.
    void Activate(double seconds = 0) {
        const engine::DateTime now = core::TimeProvider::Now();
        auto timer = seconds > 0
                         ? stage.Get<core::ITimerManager>().PlayTimer("boost", now.AddSeconds(seconds))
                         : nullptr;
        // Set before the event is raised, so that a listener that asks the controller finds the
        // new booster.
        controller.booster = std::make_shared<game::Booster>(now, std::move(timer), 1);
        controller.Activated.Raise(controller.booster);
    }
    static bool Shows(engine::Node& view, const char* name) {
        return view.FindNode(name)->IsActiveInHierarchy();
    }

    // The order matters: the scope is built on the services of the stage and has to be destroyed
    // before them.
    core::ProjectStage stage;
    GivenBooster controller;
    engine::Container scope{&stage.services};
};

TEST_F(BoosterViews, TheMarkAtTheRankFollowsTheBoosterAndCountsDownIfItEnds) {
    engine::Node& tile = Make("meta/main/RankTile");
    tile.Find<ranks::RankProgressView>()->UpdateState();
    EXPECT_FALSE(Shows(tile, "booster"));
    Activate(150);
    EXPECT_TRUE(Shows(tile, "time_left"));
    // 150 seconds are two and a half minutes, hence a 2 in the text.
    EXPECT_TRUE(tile.FindNode("time_left")->Find<engine::Label>()->GetText().contains('2'));
    // This takes away the time left but keeps the mark.
    tile.Find<ranks::RankProgressView>()->DisableBooster();
    EXPECT_TRUE(Shows(tile, "booster") && !Shows(tile, "time_left"));
    controller.booster = nullptr;
    controller.Expired.Raise();
    EXPECT_FALSE(Shows(tile, "booster"));
}

TEST_F(BoosterViews, ThePanelTellsForHowLongTheBoosterRuns) {
    engine::Node& panel = Make("game/booster/BoostersPanel");
    // The same panel is shown twice, so the second Show has to undo what the first one set.
    for (const bool ends : {true, false}) {
        Activate(ends ? 150 : 0);
        panel.Find<BoostersPanel>()->Show();
        EXPECT_EQ(Shows(panel, "boosters_left"), ends);
        EXPECT_EQ(Shows(panel, "boosters_time"), !ends);
    }
}

TEST_F(BoosterViews, AMarkOutsideALevelLooksForTheBoosterWheneverItAppears) {
    const TempFolder folder;
    engine::CreateFolder(folder / "views");
    engine::WriteFile(folder / "views/Bar.xml", R"(<template><node id="bar">
        <BoosterAppbarButtonController _button="#mark"/>
        <node id="mark"><BoosterAppbarButton _permanentView="#always" _timer="#left"/>
          <node id="always"/> <node id="left"><Label/><TimerView/></node></node></node></template>)");
    engine::Library library(folder.Path());
    engine::Node& bar = library.GetTemplate("Bar").Create(scope);
    EXPECT_FALSE(Shows(bar, "mark"));
    bar.SetActive(false);
    // The booster begins while the bar is inactive and has no timer, so the bar must come back
    // with the lasting mark and without a time.
    Activate();
    bar.SetActive(true);
    EXPECT_TRUE(Shows(bar, "always") && !Shows(bar, "left"));
    // Destroyed here because the library and the folder end with the test body, before the fixture
    // clears the world.
    bar.Destroy();
}

}  // namespace
}  // namespace game
