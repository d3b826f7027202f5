/*
 * Checks which button a finished level offers, judged by the level's components and by what the
 * storages and the event list hold. The fixture binds replacements for the screens manager, the
 * level sets and the feature switches into a container, and Choose asks a factory built over them.
 * Click presses the chosen button and reads from the screens manager where it led. Tests go on
 * changing the same level and storages, so later expectations rest on what earlier lines left
 * behind.
 */
#include <gtest/gtest.h>

#include "TempFolder.h"
#include "core/eventmachine/TimedEvent.h"
#include "core/features/IFeaturesActivator.h"
#include "data/storage/DatabaseManager.h"
#include "data/storage/PreferencesStorage.h"
#include "engine/async/FrameLoop.h"
#include "engine/data/preferences/Preferences.h"
#include "features/battle/BattleStorage.h"
#include "features/events/EventsStorage.h"
#include "game/level/BattleLevelComponent.h"
#include "game/level/DailyLevelComponent.h"
#include "game/level/LevelSetLevelComponent.h"
#include "game/level/LevelsHistoryComponent.h"
#include "game/result/ButtonController.h"
#include "game/result/FinalScreenData.h"
#include "meta/daily/DailyScreenData.h"
#include "meta/daily/DailyStorage.h"
#include "meta/history/LevelsHistoryScreenData.h"
#include "meta/levelsets/FakeLevelSets.h"
#include "meta/levelsets/LevelSetScreenData.h"
#include "meta/result/buttons/ButtonControllerFactory.h"
#include "model/LevelInfo.h"
#include "tools/gallery/ListedEvents.h"
#include "ui/activities/ListedScreens.h"

namespace meta {
class MainScreenView;
}

namespace result {
namespace {

using ui::ActivityType;

// Each feature counts as inactive, so the expected buttons must come about without one.
struct NoFeature final : core::IFeaturesActivator {
    bool IsActive(engine::TypeKey) override { return false; }
};

// An event that is timed and has a tutorial at once, told apart from others by its name alone.
struct FirstEvent final : core::TimedEvent, core::ITutorialEvent {
    explicit FirstEvent(const char* name) : TimedEvent(name, {}, {}) {}
};

class ButtonControllersTest : public testing::Test {
protected:
    ButtonControllersTest() {
        services.BindInstance(screens).As<ui::IScreensManager>();
        services.BindInstance(sets).As<levelsets::ILevelSetsManager>();
        services.BindInstance(features).As<core::IFeaturesActivator>();
        data.Level = std::make_shared<model::LevelInfo>();
    }

    // A new factory for each call means that a choice cannot rest on anything an earlier factory
    // kept.
    std::shared_ptr<game::ButtonController> Choose() {
        return ButtonControllerFactory(services, events, database).GetButtonController(data);
    }
    // Returns where the button leads, or none if there is no button.
    ActivityType Click() {
        const auto button = Choose();
        if (!button) return {};
        button->Click();
        return screens.opened;
    }
    // The cast to a reference throws std::bad_cast if the screen was opened with another type of
    // data, so a wrong type fails the test. Read the result before the next click, which may
    // replace the data.
    template <class T>
    const T& OpenedWith() {
        return dynamic_cast<const T&>(*screens.data);
    }

    // The order of these members matters. Each one is built from those above it and destroyed
    // before them, so the folder goes last, after the preferences whose file lies in it.
    TempFolder folder;
    engine::FrameLoop loop;
    engine::Preferences preferences{folder / "prefs.db"};
    data::PreferencesStorage values{preferences};
    daily::DailyStorage daily{values};
    battle::BattleStorage battle{values};
    events::EventsStorage eventsStorage{values};
    // The database gets the addresses of the storages above, so a value that a test sets there is
    // the one the factory finds.
    data::DatabaseManager database{engine::All<data::ISaveSource>{{&daily, &battle, &eventsStorage}}};
    ui::ListedScreens screens;
    levelsets::FakeLevelSets sets;
    NoFeature features;
    ui::ListedEvents events;
    game::FinalScreenData data;
    engine::Container services;
};

// The view is only declared in this file, which is enough because its type serves as a key.
const auto Main = ActivityType::Of<meta::MainScreenView>();

// Components pile up on one level, so each step also shows which kind wins: history over battle, a
// level set over both, and a day over all of them.
TEST_F(ButtonControllersTest, EachKindOfLevelLeadsBackToItsPlace) {
    EXPECT_FALSE(Choose());  // a classic level has the normal buttons

    data.Level->AddComponent(std::make_shared<game::BattleLevelComponent>());
    EXPECT_EQ(Click(), Main);  // battles are over
    data.Level->AddComponent(std::make_shared<game::LevelsHistoryComponent>(5));
    EXPECT_EQ(Click(), ActivityType::Of<meta::LevelsHistoryScreenView>());
    EXPECT_EQ(OpenedWith<meta::LevelsHistoryScreenData>().CompletedLevel, data.Level);

    data.Level->AddComponent(std::make_shared<game::LevelSetLevelComponent>("samurai"));
    EXPECT_EQ(Click(), ActivityType::Of<levelsets::LevelSetScreenView>());
    // With the set locked the button leads to the main screen, not to the history, although that
    // component is still on the level.
    sets.isUnlocked = false;
    EXPECT_EQ(Click(), Main);

    game::SetDay(*data.Level, 738000);
    EXPECT_EQ(Click(), ActivityType::Of<daily::DailyScreenView>());
    EXPECT_EQ(OpenedWith<daily::DailyScreenData>().GlobalDay, 738000);
    EXPECT_TRUE(OpenedWith<daily::DailyScreenData>().IsFromFinalDaily);
}

TEST_F(ButtonControllersTest, ALevelSetMovesOnOnce) {
    data.Level->AddComponent(std::make_shared<game::LevelSetLevelComponent>("samurai"));
    const auto button = Choose();
    button->Click();
    EXPECT_TRUE(OpenedWith<levelsets::LevelSetScreenData>().Animate);
    // The copy is made after the first click and must know of it, otherwise the set would be
    // animated a second time.
    button->Copy()->Click();
    EXPECT_FALSE(OpenedWith<levelsets::LevelSetScreenData>().Animate);
}

// The level is a classic one, so a button appears here only because something new has not been
// shown yet.
TEST_F(ButtonControllersTest, WhatIsNewWaitsOnTheMainScreen) {
    daily.IsUnlocked.SetValue(true);
    EXPECT_EQ(Click(), Main);
    daily.IsTutorialShown.SetValue(true);
    EXPECT_FALSE(Choose());

    FirstEvent week("battle");
    // The list holds addresses of local events, so an event must outlive the last choice that sees
    // it.
    events.Listed = {&week};
    EXPECT_TRUE(Choose());
    // Both flags are set at once here. The race below then depends on the one in eventsStorage, as
    // battle.TutorialShown stays true to the end.
    battle.TutorialShown.SetValue(true);
    eventsStorage.IsTutorialShown.SetValue(true);
    EXPECT_FALSE(Choose());
    FirstEvent race("race");
    events.Listed = {&race};
    EXPECT_FALSE(Choose());
    eventsStorage.IsTutorialShown.SetValue(false);
    EXPECT_TRUE(Choose());
}

}  // namespace
}  // namespace result
