/*
 * Checks the trophies from single views up to the whole screen. The first test builds a tab of its
 * own from templates written to a temporary folder, the second feeds fixed counts to the real
 * buttons, and both compare the visible texts that TextsOf collects. The last test drives the
 * running game and checks that the medals panel is restored after another screen has covered it.
 */
#include <filesystem>
#include <gtest/gtest.h>

#include "core/ProjectStage.h"
#include "engine/data/Files.h"
#include "engine/scene/EnterClass.h"
#include "engine/scene/Library.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Label.h"
#include "engine/ui/LayoutGroups.h"
#include "features/collections/trophies/TrophiesPanel.h"
#include "features/collections/trophies/TrophiesTab.h"
#include "features/collections/trophies/TrophyButtons.h"
#include "meta/daily/DailyStorage.h"
#include "robot/Questions.h"
#include "robot/walks/Steps.h"
#include "services/analytics/LoggedReports.h"
#include "ui/activities/IScreensManager.h"
#include "ui/localization/ILocalization.h"

namespace trophies {
namespace {

using engine::DateTime;
using engine::Node;

struct Cup final : ITrophy {
    Cup(DateTime day) : date(day) {}
    DateTime ClaimDate() const override { return date; }
    DateTime date;
};

// The cups can be replaced from outside, so a test can change what the tab returns between two
// visits to the panel.
struct CupsTab final : TrophiesTabBase<Cup, TrophyDateView> {
    std::vector<Cup> GetTrophies() const override { return cups; }
    void SetupTrophy(TrophyDateView& view, const Cup&, DateTime date) override { view.SetDate(date); }
    std::vector<Cup> cups;
};

// Returns the texts in sight, with a bar before each row.
std::string TextsOf(const Node& node) {
    // An inactive node hides its whole branch, so a hidden button adds nothing to the text.
    if (!node.IsActiveInHierarchy()) return {};
    std::string texts = node.Name() == "row" ? "|" : "";
    if (const auto* label = node.Find<engine::Label>()) texts += label->GetText() + ";";
    for (const Node* child : node.Children()) texts += TextsOf(*child);
    return texts;
}

struct TrophyViews : testing::Test, core::ProjectStage {
    TrophyViews() {
        Get<ui::ILocalization>();
        canvas.Add<engine::Canvas>();
    }
    Node& Create(const std::string& view) {
        return Get<engine::Library>().GetTemplate("collections/trophies/" + view).Create(services, &canvas);
    }
    // This is set before the body of the constructor runs, which already adds a component to it.
    Node& canvas = Node::Create("canvas");
};

TEST_F(TrophyViews, TrophiesStandInRowsBelowTheirYearsTheNewestFirst) {
    // The class has to be entered before the view is created, because the template names CupsTab
    // as an element.
    engine::EnterClass<CupsTab>();
    const TempFolder assets;
    std::filesystem::create_directory(assets / "views");
    for (const char* views : {"collections", "common"}) {
        // The links let the test's own templates use the real panel beside them. Their targets are
        // absolute, as a relative one would be looked up from the folder of the link. The test
        // must therefore run where assets/views can be found.
        std::filesystem::create_directory_symlink(std::filesystem::absolute("assets/views") / views,
                                                  assets / (std::string("views/") + views));
    }
    engine::WriteFile(assets / "views/Cup.xml", R"(<template><node id="cup" size="188 204">
        <Label/><TrophyDateView _text="#cup"/></node></template>)");
    engine::WriteFile(assets / "views/Cups.xml",
                      R"(<template><use id="cups" template="collections/trophies/Panel">
        <CupsTab _trophyTemplate="Cup"/></use></template>)");
    engine::Library library(assets.Path());
    Node& frame = Node::Create("frame", &canvas);
    frame.SetSize({1000, 1000});
    Node& view = library.GetTemplate("Cups").Create(services, &frame);
    auto& panel = *view.Find<TrophiesPanel>();

    panel.Show({});
    EXPECT_EQ(TextsOf(view), "Trophies;No trophies yet;What you win will be kept here.;");
    // The cups are given oldest first and have to come out newest first. The four of 2024 fill a
    // row of three and begin a second one.
    view.Find<CupsTab>()->cups = {DateTime(2024, 3, 1), DateTime(2024, 4, 2), DateTime(2024, 5, 3),
                                  DateTime(2024, 6, 4), DateTime(2025, 1, 5)};
    // The second visit shows that Hide empties the content and Show builds it anew, without
    // doubling the rows.
    for (int visit = 0; visit < 2; ++visit) {
        panel.Hide();
        EXPECT_EQ(view.FindNode("content")->ChildCount(), 0);
        panel.Show({});
        EXPECT_EQ(TextsOf(view), "Trophies;2025;|5 January;2024;|4 June;3 May;2 April;|1 March;");
    }
    // The padding is read after a short wait, which gives the layout time to run.
    Wait(0.1);
    EXPECT_EQ(view.FindNode("row")->Find<engine::LayoutGroup>()->GetPadding().left, 204);
    // The view goes before the library and the folder it was made from, which end with this test,
    // while the canvas belongs to the fixture.
    frame.Destroy();
}

// The place counts stay the same whatever hasSome says, so a button that hides must have asked
// HasTrophies and not the counts.
struct Amounts final : IDailyMedalsAmountProvider,
                       ICompetitionTrophiesAmountProvider,
                       IPostcardsAmountProvider {
    MedalsAmount GetMedalsAmount() const override { return {0, 14}; }
    bool IsUnlocked() const override { return hasSome; }
    int FirstPlaceAmount(events::CompetitionType) const override { return 2; }
    int SecondPlaceAmount(events::CompetitionType) const override { return 0; }
    int ThirdPlaceAmount(events::CompetitionType) const override { return 5; }
    bool HasTrophies(events::CompetitionType type) const override {
        return hasSome && type == events::CompetitionType::SpaceRace;
    }
    int TrophiesCount() const override { return hasSome ? 7 : 0; }
    bool hasSome = false;
};

TEST_F(TrophyViews, AButtonShowsItsCountsOrHides) {
    auto& daily = *Create("DailyButton").Find<DailyTrophiesButton>();
    auto& paper = *Create("PaperRaceButton").Find<CompetitiveTrophiesButton>();
    auto& space = *Create("SpaceRaceButton").Find<CompetitiveTrophiesButton>();
    auto& postcards = *Create("PostcardsButton").Find<PostcardsTrophiesButton>();
    Amounts amounts;
    // Hidden comes first, so the second round also proves that Setup brings a button back. The
    // text then joins "0/14;" of the medals, "2;5;" of the space race without its zero second
    // place, and "7;" of the postcards. The paper race has no trophies and stays hidden.
    for (const bool hasSome : {false, true}) {
        amounts.hasSome = hasSome;
        daily.Setup(amounts);
        paper.Setup(amounts);
        space.Setup(amounts);
        postcards.Setup(amounts);
        EXPECT_EQ(TextsOf(canvas), hasSome ? "0/14;2;5;7;" : "");
    }
}

TEST(TrophiesScreen, TheHubLeadsToTheMedalsAndTheirPanelOutlastsAnotherScreen) {
    robot::Robot robot;
    robot.Do("until game_screen; restart; until main_screen");
    analytics::LogReports(robot);
    robot.Ask([](app::Game& game) { robot::Stored<daily::DailyStorage>(game).IsUnlocked.SetValue(true); });
    robot.Do("tap main_screen/trophies; gone main_screen");
    const std::string shown = robot.Text("trophies_screen");
    // Opening the settings closes the panel and coming back opens it again. With the first visit
    // and the final tap on back, that gives the four reports expected at the end.
    robot.Ask(robot::OpenScreenNamed<"SettingsScreenView">);
    robot.Do("gone trophies_screen; key escape; gone settings_screen");
    EXPECT_EQ(robot.Text("trophies_screen"), shown);
    robot.Do("tap trophies_screen/back; until main_screen");
    const std::string open = R"({"trophies":{"daily":"open"}})";
    const std::string close = R"({"trophies":{"daily":"close"}})";
    EXPECT_EQ(analytics::LoggedReports(robot, R"("trophies")"), (std::vector{open, close, open, close}));
}

}  // namespace
}  // namespace trophies
