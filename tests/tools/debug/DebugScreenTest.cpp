/*
 * Tests the debug screen in a running game: who can reach it, whether rebuilding and reopening
 * leave it unchanged, how its tab strip scrolls, and how groups nest. Robot scripts tap and
 * scroll, while lambdas given to Ask run against the game and return text about the scene's nodes.
 * Those lambdas find the screen through the screens manager, so the debug screen must be the
 * current one when they run.
 */
#include <cmath>
#include <gmock/gmock.h>

#include "engine/scene/Node.h"
#include "robot/walks/Steps.h"
#include "services/analytics/LoggedReports.h"
#include "tools/debug/DebugSteps.h"
#include "tools/debug/screen/CheatScreenBuilder.h"
#include "tools/debug/screen/CheatTabsBottomView.h"
#include "tools/debug/screen/CheatTabsService.h"
#include "ui/activities/IActivity.h"
#include "ui/cheats/CheatsBuilder.h"

namespace cheats {
namespace {

// Needs a current screen, as the pointer is dereferenced unchecked. The cast throws std::bad_cast
// if the screen is not a Component.
engine::Node& NodeOfScreen(app::Game& game) {
    auto* screen = game.Services().Resolve<ui::IScreensManager>().CurrentScreen();
    return dynamic_cast<engine::Component&>(*screen).GetNode();
}

TEST(DebugScreen, OnlyTestersFindItAndAreReportedAsSuch) {
    robot::Robot robot;
    robot::ReachMainScreen(robot);
    analytics::LogReports(robot);
    const std::string toTheEnd = "open SettingsScreenView; wait 0.5; scroll settings_screen -20";
    robot.Do("restart; " + toTheEnd);
    EXPECT_FALSE(robot.Shows("debug_entrance"));
    EXPECT_THAT(robot.Do("log"), testing::HasSubstr("is_test: False"));

    // The option takes effect with the restart that follows, after which the entrance appears and
    // reports carry is_test: True.
    robot.Options().remote = R"({"cheat_panel": true})";
    robot.Do("restart; " + toTheEnd + "; tap debug_entrance/debug; until Расходники");
    EXPECT_THAT(robot.Do("log"), testing::HasSubstr("is_test: True"));
    const auto tabNames = [](app::Game& game) {
        std::string names;
        for (const auto* tab : NodeOfScreen(game).FindAllDown<CheatTabHolderItemView>())
            names += tab->TabName() + " ";
        return names;
    };
    EXPECT_EQ(robot.Ask(tabNames), "Основные Монетизация Аналитика События ");
    robot.Do("tap Аналитика; until Keyword:");
    EXPECT_FALSE(robot.Shows("Расходники"));
    // Reopening shows Расходники again, so the screen returns to its first tab and not to the one
    // last selected.
    robot.Do("tap debug_screen/back; gone debug_screen; tap debug_entrance/debug; until Расходники");
}

TEST(DebugScreen, OpeningItAgainAndAgainLeavesNothingBehind) {
    robot::Robot robot;
    robot::ReachMainScreen(robot);
    const auto countNodes = [](app::Game& game) {
        // A lambda cannot name itself, so it receives itself as an argument to recurse through the
        // children.
        const auto count = [](const auto& self, const engine::Node& node) -> int {
            int nodes = 1;
            for (const engine::Node* child : node.Children()) nodes += self(self, *child);
            return nodes;
        };
        return std::to_string(count(count, NodeOfScreen(game)));
    };
    OpenDebugScreen(robot);
    const std::string nodes = robot.Ask(countNodes);
    const std::string tree = robot.Do("tree debug_screen");
    robot.Ask([](app::Game& game) {
        auto& builder = NodeOfScreen(game).Scope()->Resolve<CheatScreenBuilder>();
        // Each Build is preceded by a Clear, so after 99 rounds the node count and the tree must
        // equal those of the first opening.
        for (int i = 0; i < 99; ++i) {
            builder.Clear();
            builder.Build();
        }
    });
    robot.Do("key escape; gone debug_screen");
    OpenDebugScreen(robot);
    EXPECT_EQ(robot.Ask(countNodes), nodes);
    EXPECT_EQ(robot.Do("tree debug_screen"), tree);

    // The pools give their widgets out in reverse, so each field has served another value before.
    const std::string others = robot.Text("Все заметки") + robot.Text("Очки") + robot.Text("Уровни");
    // A reused field that was still tied to its former value would write 77 there as well, so the
    // three other values are compared after reopening.
    EXPECT_EQ(Enter(robot, "Подсказки", "77"), "77");
    robot.Do("key escape; gone debug_screen");
    OpenDebugScreen(robot);
    EXPECT_EQ(robot.Text("Все заметки") + robot.Text("Очки") + robot.Text("Уровни"), others);
}

TEST(DebugScreen, TheStripMovesToTheSelectedTabButNeverPastItsEnds) {
    robot::Robot robot;
    robot::ReachMainScreen(robot);
    OpenDebugScreen(robot);
    robot.Ask([](app::Game& game) {
        auto& tabs = NodeOfScreen(game).Scope()->Resolve<ICheatTabsService>();
        // Asking for an unknown name creates the tab, and the two extra ones lengthen the strip so
        // that it has somewhere to scroll.
        for (const char* name : {"One more tab", "The last tab"}) tabs.GetTabContainer(name);
    });
    const auto gaps = [](app::Game& game) {
        const engine::Node& strip = *NodeOfScreen(game).FindNode("strip");
        const float left = strip.AnchoredPosition().x;
        // The strip is at its right end when its right edge lies within 1 of 640: a width of 900
        // at x = -260 gives exactly 640. The left end is tested first and must be exactly 0.
        return std::string(left == 0                                   ? "left"
                           : std::abs(left + strip.Size().x - 640) < 1 ? "right"
                                                                       : "between");
    };
    robot.Do("wait 0.1; scroll debug_screen/tabs -20; tap 'The last tab'; wait 0.5");
    EXPECT_EQ(robot.Ask(gaps), "right");
    robot.Do("scroll debug_screen/tabs 20; tap Аналитика; wait 0.5");
    EXPECT_NE(robot.Ask(gaps), "right");
    robot.Do("scroll debug_screen/tabs -20; key escape; gone debug_screen");
    OpenDebugScreen(robot);
    EXPECT_EQ(robot.Ask(gaps), "left");
}

TEST(DebugScreen, GroupsNestAndAreClosedWhenTheirSectionFails) {
    robot::Robot robot;
    robot::ReachMainScreen(robot);
    OpenDebugScreen(robot);
    const std::string outline = robot.Ask([](app::Game& game) {
        // The inner scope closes at its brace, so "a" lands in the row and "b" in outer. Type 2
        // makes BeginGroup throw while outer is open, and unwinding closes that group before the
        // catch block runs.
        struct Section final : CheatsBuilder {
            int Order() const override { return 0; }
            void Build(ICheatsGroupBuilder& builder) override {
                const GroupScope outer = Group(builder, "outer");
                {
                    const GroupScope inner = Row(builder);
                    builder.AddLabel(*this, "a");
                }
                builder.AddLabel(*this, "b");
                builder.BeginGroup(*this, "", static_cast<ICheatsGroupBuilder::Type>(2));
            }
        } section;
        engine::Container& scope = *NodeOfScreen(game).Scope();
        auto& builder = scope.Resolve<CheatScreenBuilder>();
        std::string text;
        try {
            section.Build(builder);
        } catch (const std::out_of_range& error) {
            text = error.what();
        }
        // No group of the section is open any more, so this extra EndGroup must not climb above
        // the tab's column, where "c" is expected.
        builder.EndGroup().AddLabel(section, "c");
        engine::Node& tab = scope.Resolve<ICheatTabsService>().GetTabContainer("Default");
        // The error text comes first, followed by the parent of each label, which gives "type, a
        // row, outer, column".
        for (const char* name : {"a", "b", "c"}) text += ", " + tab.FindNode(name)->Parent()->Name();
        return text;
    });
    EXPECT_EQ(outline, "type, a row, outer, column");
}

}  // namespace
}  // namespace cheats
