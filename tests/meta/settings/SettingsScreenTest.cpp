/*
 * Creates the settings screen alone from its template and checks what its buttons store, report
 * and open. The fixture puts its own reports, dialogs and account into a scope over the stage's
 * services. Open builds a new view each time, Tap clicks one button and returns what that click
 * reported, and Shows tells whether an element is active. Tests change a storage or the account
 * between these calls, and then either open the screen again or expect the open one to follow.
 */
#include <gtest/gtest.h>

#include "core/ProjectStage.h"
#include "data/storage/SettingsStorage.h"
#include "engine/scene/Library.h"
#include "game/input/FastInputStorage.h"
#include "meta/result/comparison/LevelStatisticsStorage.h"
#include "meta/settings/SettingsScreenView.h"
#include "sdk/consent/ConsentInformation.h"
#include "sdk/simulation/Simulation.h"
#include "services/analytics/AnalyticEvent.h"
#include "services/analytics/Reports.h"
#include "social/account/FakeAccount.h"
#include "social/account/LoginProvidersManager.h"
#include "social/account/SignInDialogSettings.h"
#include "ui/activities/IInputBlock.h"
#include "ui/activities/ListedDialogs.h"
#include "ui/kit/buttons/BaseButton.h"
#include "ui/localization/LocalizedLabel.h"
#include "ui/toasts/IToastsManager.h"

namespace meta {
namespace {

using namespace engine;

struct SettingsScreenTest : testing::Test {
    SettingsScreenTest() {
        scope.BindInstance(reports).As<analytics::IAnalyticsManager>();
        scope.Bind<analytics::AnalyticEvents>();
        scope.BindInstance(dialogs).As<ui::IDialogsManager>();
        scope.BindInstance(account).As<social::IAuthenticationManager>();
    }

    // Members are destroyed only after this body, so the nodes are gone while the scope and the
    // services they were created with still exist.
    ~SettingsScreenTest() override { World::Current().Clear(); }

    void Open() {
        // The old view goes first, so that two screens never react to the same events.
        if (view) view->Destroy();
        view = &stage.Get<Library>().GetTemplate("meta/settings/SettingsScreen").Create(scope);
        view->Find<SettingsScreenView>()->OnWillShow();
    }
    bool Shows(const char* name) { return view->FindNode(name, Node::Among::Active); }
    std::string Tap(const char* name) {
        // Clearing the log first makes the result hold just what this click reported, and it is
        // empty if nothing was. The click goes straight to the button, past the touch handling of
        // the stage.
        reports.log.clear();
        view->FindNode(name)->FindDown<ui::BaseButton>()->OnPointerClick({});
        return reports.log;
    }

    core::ProjectStage stage;
    analytics::Reports reports;
    ui::ListedDialogs dialogs;
    social::FakeAccount account;
    // Declared after everything bound into it, and so destroyed before it.
    Container scope{&stage.services};
    Node* view = nullptr;
};

TEST_F(SettingsScreenTest, SwitchesAreStoredAndReported) {
    Open();
    EXPECT_EQ(Tap("sound"), "settings{\"change_sound\":\"off\"}\n");
    EXPECT_EQ(Tap("sound"), "settings{\"change_sound\":\"on\"}\n");
    EXPECT_EQ(Tap("music"), "settings{\"change_music\":\"off\"}\n");
    EXPECT_FALSE(stage.Get<data::IDatabase>().Get<data::SettingsStorage>().Music);
    // Sound was tapped twice and is on again, while music was tapped once and stays off.
    EXPECT_TRUE(stage.Get<data::IDatabase>().Get<data::SettingsStorage>().Sound);
    EXPECT_EQ(Tap("visible_numbers"), "settings{\"visible_numbers_input_panel\":\"on\"}\n");
    EXPECT_TRUE(stage.Get<data::IDatabase>().Get<data::SettingsStorage>().ShowNumbersCount);

    const auto& fastInput = stage.Get<data::IDatabase>().Get<game::FastInputStorage>();
    EXPECT_EQ(Tap("fast_input_notes"), "settings{\"fast_input_with_notes\":\"on\"}\n");
    // Switching fast input off takes the notes with it. While it is off their switch does nothing,
    // and switching it back on does not restore them.
    EXPECT_EQ(Tap("fast_input"), "settings{\"fast_input\":\"off\"}\n");
    EXPECT_FALSE(fastInput.EnableWithNotes);
    EXPECT_EQ(Tap("fast_input_notes"), "") << "it belongs to the other one";
    Tap("fast_input");
    EXPECT_FALSE(fastInput.EnableWithNotes);
    EXPECT_EQ(Tap("fast_input_notes"), "settings{\"fast_input_with_notes\":\"on\"}\n");
}

TEST_F(SettingsScreenTest, TheComparisonCanBeSwitchedOnceItWasSeen) {
    Open();
    EXPECT_FALSE(Shows("compare"));
    stage.Get<data::IDatabase>().Get<result::LevelStatisticsStorage>().MechanicShown.SetValue(true);
    // The screen has to be opened again, as it decides when it is about to show whether this row
    // appears.
    Open();
    EXPECT_TRUE(Shows("compare"));
}

TEST_F(SettingsScreenTest, AsksForPrivacyOnceAtATime) {
    auto& simulation = stage.Get<sdk::Simulation>();
    // The answers have to be prepared before the calls: the update says that consent is required,
    // and showing the form ends in an error.
    simulation.Prepare(Json::Parse(R"({"consent.update": {"default": "Required"},
                                       "consent.showPrivacyOptions": {"default": {"error": 1}}})"));
    Open();
    EXPECT_FALSE(Shows("privacy"));
    // Before this update nothing is known about consent, so the button was still hidden.
    stage.Get<sdk::IConsentInformation>().Update({});
    stage.Wait(0.1);
    Open();
    EXPECT_TRUE(Shows("privacy"));
    Tap("privacy");
    // The first request is still running, so this tap must not start a second one. The count of 1
    // below proves it.
    Tap("privacy");
    const auto& block = stage.Get<ui::IInputBlock>();
    EXPECT_TRUE(block.IsEnable()) << "a late form would cover what the player does next";
    // Lets the prepared error arrive, which has to lift the block again.
    stage.Wait(0.2);
    EXPECT_FALSE(block.IsEnable());
    EXPECT_TRUE(stage.Get<ui::IToastsManager>().CurrentToast()) << "a button without any effect looks broken";
    EXPECT_EQ(simulation.CallsOf("consent.showPrivacyOptions").size(), 1U);
    Tap("privacy");
    stage.Wait(0.2);
    EXPECT_EQ(simulation.CallsOf("consent.showPrivacyOptions").size(), 2U) << "also after a failure";
}

TEST_F(SettingsScreenTest, LeadsToTheAccount) {
    account.isAvailable = false;
    Open();
    EXPECT_FALSE(Shows("sign_in"));

    account.isAvailable = true;
    Open();
    EXPECT_FALSE(Shows("service_icon"));
    Tap("sign_in");
    EXPECT_TRUE(dialogs.IsOpened<social::SignInDialog>());
    account.isSignedIn = true;
    // The provider is saved before the event is raised, so the screen can pick its icon when it
    // reacts.
    stage.Get<social::LoginProvidersManager>().SaveCurrentProvider("google.com");
    // The screen is not opened again here, so this event alone has to bring the icon and the new
    // text.
    account.SignInChanged.Raise();
    EXPECT_TRUE(Shows("service_icon"));
    // Comparing the key keeps the test independent of the language.
    EXPECT_EQ(view->FindNode("sign_in/value")->Find<ui::LocalizedLabel>()->Key(), "settings.signed_in");
    // The same button now leads to signing out.
    Tap("sign_in");
    EXPECT_TRUE(dialogs.IsOpened<social::SignOutDialog>());
}

}  // namespace
}  // namespace meta
