/*
 * Tests the main screen without a running game, by calling its show, hide and sync methods
 * directly. The view is created from its template in a container laid over that of the stage,
 * where fakes stand in for the screens, competitions, internet and year recap. Visit walks through
 * a whole visit and reports whether a message was shown; the tests change the fakes or the stored
 * daily state between visits and look at what the screen does.
 */
#include <gtest/gtest.h>

#include "core/ProjectStage.h"
#include "core/time/Timers.h"
#include "data/FakeInternet.h"
#include "data/levels/IDailyManager.h"
#include "engine/scene/Library.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Label.h"
#include "features/collections/recap/IYearRecapController.h"
#include "features/events/competitions/ICompetitive.h"
#include "features/events/competitions/race/Competition.h"
#include "meta/daily/DailyStorage.h"
#include "meta/main/MainScreenView.h"
#include "ui/activities/ListedScreens.h"
#include "ui/messages/Messages.h"
#include "ui/messages/MessagesScheduler.h"

namespace meta {
namespace {

using namespace engine;
using ui::ActivityType;

// Only the current competition can be set. The screen has to decide by that alone, as the other
// answers say there is nothing available or coming.
struct Competitions final : events::ICompetitive {
    bool IsAvailable() const override { return false; }
    const events::NextCompetition* NextCompetition() const override { return nullptr; }
    std::shared_ptr<events::ICompetition> CurrentCompetition() const override { return current; }
    events::IRewardsController& Rewards() const override {
        // Throwing makes a test fail if the screen ever reaches for the rewards.
        throw std::logic_error("nothing is claimed here");
    }
    void StartCompetition() override {}
    std::shared_ptr<events::ICompetition> current;
};
struct Recap final : recap::IYearRecapController {
    bool IsShown() const override { return isShown; }
    bool IsAvailable() const override { return isAvailable; }
    // Remembers that it was shown, which is how a later visit can tell although the recap stays
    // available.
    void Show() override { isShown = true; }
    std::shared_ptr<const recap::YearRecapDataCalculator> GetCalculator() override { return nullptr; }
    bool isAvailable = false;
    bool isShown = false;
};

// The fakes and the stage are declared before the constructor body creates the view, and the
// destructor destroys the view in its own body, so it never outlives what was injected into it.
struct MainScreenTest : testing::Test {
    core::ProjectStage stage;
    ui::ListedScreens screens;
    Competitions competitions;
    data::FakeInternet internet;
    Recap recap;
    data::IDailyManager& days = stage.Get<data::IDailyManager>();
    Container services{&stage.services};
    ui::MessagesScheduler& messages = stage.Get<ui::MessagesScheduler>();
    daily::DailyStorage& daily = stage.Get<data::IDatabase>().Get<daily::DailyStorage>();
    MainScreenView* screen = nullptr;
    std::string shown;

    MainScreenTest() {
        // These bindings must be in place before the view is created, since it takes its services
        // from this container.
        services.BindInstance(screens).As<ui::IScreensManager>();
        services.BindInstance(competitions).As<events::ICompetitive>();
        services.BindInstance(internet).As<data::IInternetManager>();
        services.BindInstance(recap).As<recap::IYearRecapController>();
        Node& view = stage.Get<Library>().GetTemplate("meta/main/MainScreen").Create(services);
        screen = view.Find<MainScreenView>();
    }
    ~MainScreenTest() override { screen->GetNode().Destroy(); }

    // Returns the message that a visit shows.
    std::string Visit() {
        // The calls follow the order of a real visit. The message is scheduled between the first
        // two to show that it waits for OnShown.
        screen->OnWillShow();
        messages.Schedule(std::make_shared<ui::CallbackMessage>(1000, [this] { shown = "message"; }));
        EXPECT_EQ(shown, "") << "nothing is said before the screen is there";
        screen->OnShown();
        // Read before the screen hides, because hiding turns messages off again. A message must
        // appear exactly when they are allowed.
        const bool maySpeak = messages.AllowMessages;
        EXPECT_EQ(maySpeak, shown == "message");
        screen->OnWillHide();
        EXPECT_FALSE(messages.AllowMessages);
        screen->OnHidden();
        // Clears the text for the next visit, whose first check expects it to be empty.
        return std::exchange(shown, "");
    }
    Node& Part(const char* name) { return *screen->GetNode().FindNode(name); }
};

TEST_F(MainScreenTest, AResultOrTheYearRecapComesBeforeAnyMessage) {
    EXPECT_EQ(Visit(), "message");
    // With this race current, the visit opens the race's own screen and the message stays unsaid.
    competitions.current = std::make_shared<events::Competition>(
        events::Competition::Setup{{},
                                   std::make_shared<core::ManualTimer>(DateTime(2000, 1, 1)),
                                   {},
                                   {.Id = events::CompetitionType::SpaceRace}});
    EXPECT_EQ(Visit(), "");
    EXPECT_EQ(screens.opened, ActivityType::Of<events::SpaceRaceScreenView>());
    // The race is still current, but without internet it no longer holds back the message.
    internet.isActive = false;
    EXPECT_EQ(Visit(), "message") << "offline there is no result yet";
    recap.isAvailable = true;
    EXPECT_EQ(Visit(), "");
    EXPECT_TRUE(recap.isShown);
    // The recap is still available but has been shown, so it does not come first a second time.
    EXPECT_EQ(Visit(), "message");
}

TEST_F(MainScreenTest, NothingIsSaidWhileProgressIsReplaced) {
    screen->OnWillShow();
    screen->OnShown();
    screen->OnWillSync();
    // Messages stay off from the start of a sync until it ends, and a failed sync has to turn them
    // on again just as a successful one does.
    EXPECT_FALSE(messages.AllowMessages);
    screen->OnRemoteStorageSynced();
    EXPECT_TRUE(messages.AllowMessages);
    screen->OnWillSync();
    screen->OnSyncFailed();
    EXPECT_TRUE(messages.AllowMessages);
}

TEST_F(MainScreenTest, ThePuzzleOfTheDayComesWithItsFeature) {
    screen->OnWillShow();
    EXPECT_FALSE(Part("day").IsActiveInItself());
    EXPECT_FALSE(daily.IsTutorialShown);
    // The screen is hidden before the stored values change, so the next show has to pick them up
    // afresh.
    screen->OnWillHide();

    daily.IsUnlocked.SetValue(true);
    // Marked as visited, the day carries no sign of being new.
    daily.VisitedToday.SetValue(true);
    screen->OnWillShow();
    EXPECT_TRUE(Part("day").IsActiveInItself());
    EXPECT_TRUE(daily.IsTutorialShown) << "it is explained once";
    EXPECT_EQ(Part("calendar/day").Find<Label>()->GetText(), std::to_string(DateTime::Now().Day()));
    EXPECT_FALSE(Part("day/new").IsActiveInItself());
    EXPECT_FALSE(Part("day/done").IsActiveInItself());

    // The day is completed before the event is raised, so the screen finds it done when it hears
    // of the change. It is not shown again in between and must update while it is open.
    days.SetDayCompleted(8, true);
    days.ChangeDayEvent.Raise(8);
    EXPECT_TRUE(Part("day/done").IsActiveInItself());
    // The mark for a finished puzzle takes the place of the day's number.
    EXPECT_FALSE(Part("calendar/day").IsActiveInItself());
    EXPECT_TRUE(Part("day/new").IsActiveInItself()) << "a new day was not visited yet";
}

}  // namespace
}  // namespace meta
