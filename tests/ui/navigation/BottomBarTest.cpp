/*
 * Checks a bottom bar in three settings of growing size. A small bar made from its own markup
 * holds items that write to a shared log, so that opening screens, config changes and hiding can
 * be read from one string. Then the real panel template runs with stored data, where the profile's
 * mark and its message must appear and end together. Last, a robot plays the game and compares
 * screenshots pixel by pixel during a screen change.
 */
#include <gtest/gtest.h>

#include "core/ProjectStage.h"
#include "core/QuietAudio.h"
#include "data/FixedRemoteConfigs.h"
#include "data/statistics/StatisticsStorage.h"
#include "data/storage/GenericStorage.h"
#include "engine/scene/Library.h"
#include "engine/ui/Canvas.h"
#include "features/collections/achievements/saving/AchievementsStorage.h"
#include "robot/walks/Steps.h"
#include "ui/activities/ActivityStage.h"
#include "ui/localization/ILocalization.h"
#include "ui/messages/MessagesScheduler.h"
#include "ui/navigation/BottomPanelView.h"
#include "ui/navigation/ItemBottomView.h"
#include "ui/themes/ThemeClasses.h"
#include "ui/toasts/IToastsManager.h"

namespace ui {
namespace {

using namespace engine;

// Shared by the items of a bar. The checks take it with std::exchange, which also empties it, so
// each expected string covers only what happened since the last one.
std::string itemsLog;

class LoggingItem final : public ItemBottomView {
public:
    void Enable() override { itemsLog += "+" + GetNode().Name(); }
    void Disable() override { itemsLog += "-" + GetNode().Name(); }
};

TEST(BottomBar, EachItemOpensItsScreenButTheOneThatIsOpen) {
    EnterActivity<A>();
    EnterActivity<B>();
    ActivityStage stage({"A", "B"});
    core::QuietAudio audio;
    data::FixedRemoteConfigs configs;
    stage.container.BindInstance(audio).As<core::IAudioManager>();
    stage.container.BindInstance(configs).As<data::IRemoteConfigsManager>();
    // The markup below names these classes, so they are entered before the template is created.
    EnterThemeClasses();
    EnterClass<BottomPanelView>();
    EnterClass<LoggingItem>();
    WriteFile(stage.folder / "views/Bar.xml", R"(<template><node id="bar">
        <BottomPanelView _activityKey="A" _items="#a #b"/>
        <node id="a"><StyleSwitch _stylesCount="2"/><LoggingItem _screenType="A" _style="#a"/></node>
        <node id="b"><StyleSwitch _stylesCount="2"/><LoggingItem _screenType="B" _style="#b"/></node>
    </node></template>)");
    // A is open before the bar exists, which is why item a already has style 1 at the first check.
    stage.screens->Open<A>();
    stage.Wait(0.5);

    Node& bar = stage.library.GetTemplate("Bar").Create(stage.container, &stage.root);
    const auto press = [&](const char* item) {
        bar.FindNode(item)->Find<BaseButton>()->OnPointerClick({});
        // The wait gives the screen change time to end before visibility is checked.
        stage.Wait(0.5);
    };
    EXPECT_EQ(std::exchange(itemsLog, {}), "+a+b");
    EXPECT_EQ(bar.FindNode("a")->Find<StyleSwitch>()->Style(), 1);
    press("a");
    EXPECT_TRUE(stage.IsVisible("A"));
    press("b");
    EXPECT_TRUE(stage.IsVisible("B"));

    // A config change first disables both items and then enables them again, hence "-a-b+a+b" and
    // not alternating pairs.
    configs.changed.RaiseAll();
    EXPECT_EQ(std::exchange(itemsLog, {}), "-a-b+a+b") << "settings may show or hide an item";
    // Hiding and the config change together log a single "-a-b". A hidden bar must not enable its
    // items again when the settings change.
    bar.SetActive(false);
    configs.changed.RaiseAll();
    EXPECT_EQ(std::exchange(itemsLog, {}), "-a-b");
}

TEST(BottomBar, TheProfileHasNewsAfterAnUpdate) {
    core::ProjectStage stage;
    auto& storage = stage.Get<data::IStorage>();
    // An older version and five sessions make this a returning player. They are stored before the
    // panel is created and asked about its news.
    storage.SetData<std::string>("app_last_launch_version", "1.4");
    stage.Get<data::IDatabase>().Get<statistics::StatisticsStorage>().SessionsCount.SetValue(5);
    stage.Get<ILocalization>();
    auto& messages = stage.Get<MessagesScheduler>();
    const auto& isNew =
        stage.Get<data::IDatabase>().Get<achievements::AchievementsStorage>().ShowNewAchievements;

    Node& canvas = Node::Create("canvas");
    canvas.Add<Canvas>();
    Node& bar = stage.Get<Library>().GetTemplate("navigation/BottomPanel").Create(stage.services, &canvas);
    Node& profile = *bar.FindNode("profile");
    bar.SetActive(true);
    profile.SetActive(true);
    bar.Find<BottomPanelView>()->SetCurrentScreenType(ActivityKey("MainScreenView").Type());
    EXPECT_TRUE(profile.FindNode("profile_new")->IsActiveInItself());
    EXPECT_TRUE(messages.HasMessages());
    EXPECT_TRUE(isNew);

    EXPECT_TRUE(messages.TryShow());
    // The profile is hidden after the message was started but before any time has passed. The flag
    // may only be cleared by a bubble that really came, so it stays true and the message can be
    // shown again below.
    profile.SetActive(false);
    stage.Wait(0.5);
    EXPECT_TRUE(isNew) << "the bubble was withdrawn before it came";

    profile.SetActive(true);
    bar.Find<BottomPanelView>()->SetCurrentScreenType(ActivityKey("MainScreenView").Type());
    EXPECT_TRUE(messages.TryShow());
    stage.Wait(0.5);
    EXPECT_FALSE(isNew);
    // Once the profile was visited, the next call of SetCurrentScreenType takes away both the mark
    // and the waiting message.
    stage.Get<data::IDatabase>().Get<data::GenericStorage>().ProfileVisited.SetValue(true);
    bar.Find<BottomPanelView>()->SetCurrentScreenType(ActivityKey("MainScreenView").Type());
    EXPECT_FALSE(profile.FindNode("profile_new")->IsActiveInItself());
    EXPECT_FALSE(messages.HasMessages());
}

// While one screen fades into the next, what both of them have must not grow pale.
TEST(BottomBar, StandsStillWhileTheScreenChanges) {
    robot::Robot robot;
    robot::ReachMainScreen(robot);
    robot.Do("wait 1");
    // The reference picture is taken after a second of rest and before the tap, so a difference
    // can only come from the change of screens.
    const Picture before = robot.Shoot();
    robot.Tap("bottom_panel/sets");
    int change = 0;
    for (int frame = 0; frame < 20; ++frame) {
        robot.Do("step 1");
        const Picture now = robot.Shoot();
        for (int y = 1030; y < 1130; ++y) {
            const std::uint8_t* friends = now.At(330, y);
            // One row is 140 pixels of 4 bytes, so 560 bytes starting at x 330. The largest
            // difference of a single byte over 20 frames and 100 rows is kept.
            for (int i = 0; i < 4 * 140; ++i)
                change = std::max(change, std::abs(friends[i] - before.At(330, y)[i]));
        }
    }
    EXPECT_LT(change, 5);
}

}  // namespace
}  // namespace ui
