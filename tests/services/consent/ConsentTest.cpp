/*
 * Tests the way to the player's consent on a stage without the whole game: the terms of use, the
 * consent form, what is stored and reported about the answer, the cooldown after which it is asked
 * again, and the loading of his country. A test prepares the answers of the simulated services,
 * starts a flow as a task of its owner, lets time pass on the stage and answers through nodes of
 * the current world. Reports is bound as an analytics sink and turns what it is told into text to
 * compare. Tests of time limits also stop the real clock, and TearDown releases it.
 */
#include <gtest/gtest.h>

#include "core/ProjectStage.h"
#include "core/time/TimeProvider.h"
#include "data/location/IProviderUserGeoLocation.h"
#include "engine/async/Combine.h"
#include "engine/base/Clock.h"
#include "engine/base/Log.h"
#include "engine/base/Text.h"
#include "engine/data/preferences/Preferences.h"
#include "engine/ui/PointerHandlers.h"
#include "sdk/content/ContentServer.h"
#include "sdk/simulation/Simulation.h"
#include "services/analytics/AnalyticEvent.h"
#include "services/consent/ConsentConsumer.h"
#include "services/consent/ConsentFlows.h"
#include "services/consent/ConsentHandlers.h"
#include "services/consent/ConsentPolicyReset.h"
#include "services/consent/ConsentSettings.h"
#include "services/consent/IConsentLoader.h"
#include "services/consent/location/LocationLoader.h"
#include "services/consent/terms/TermsOfUseView.h"
#include "ui/activities/IDialogsManager.h"
#include "ui/kit/buttons/BaseButton.h"

namespace consent {

using namespace engine;

// Declared outside the unnamed namespace below, where the name would mean another class than the
// one whose dialog is opened.
class TermsOfUseDialog;

namespace {

// Writes down what is said about consent.
struct Reports final : analytics::IAnalyticsSink {
    std::string log;
    std::string ads;  // the latest report on personal advertising
    // Counts properties of whatever key, so that a test can show that nothing at all was reported.
    int properties = 0;
    analytics::AnalyticsType Type() const override { return analytics::AnalyticsType::AppMetric; }
    void ReportEvent(const analytics::EventData& event) override {
        // Taken before the key is looked at, so an event that comes here needs at least one
        // parameter.
        const auto& [name, value] = *event.Parameters.begin();
        if (event.Key == "reset_ump_cooldown") log += name + " ";
        if (event.Key == "dialogs") log += name + ":" + analytics::ToText(value) + " ";
    }
    void ReportUserProperty(const analytics::UserPropertyData& property) override {
        ++properties;
        // The status goes into the same log as the dialogs, so that a test can check the order of
        // both.
        if (property.Key == "sd_gdpr") log += analytics::ToText(property.Value) + " ";
        if (property.Key == "sd_applovin_consent") ads = analytics::ToText(property.Value);
    }
};

struct ConsentStage : core::ProjectStage {
    // Bound to itself as well, so that a test can resolve the very object that analytics reports
    // to. The constructor does it before the fixture takes its first service.
    ConsentStage() { services.Bind<Reports>().As<analytics::IAnalyticsSink>().AsSelf(); }
};

struct ConsentTest : testing::Test {
    ConsentStage stage;
    ui::IDialogsManager& dialogs = stage.Get<ui::IDialogsManager>();
    sdk::Simulation& services = stage.Get<sdk::Simulation>();
    ConsentSettings& settings = stage.Get<ConsentSettings>();
    // Declared last and so destroyed first, while the stage that its tasks work with still exists.
    Owner owner;

    // The task belongs to the owner, and the completion lets a test look at its state between two
    // waits.
    Completion<core::LoadingResult> Load() { return Share(owner, stage.Get<IConsentLoader>().Load()); }
    // Time limits go by the real clock, which the test must have stopped.
    void WaitForReal(int seconds) {
        // Each second is ten frames, with the stopped clock and the stage moved on by the same
        // tenth. WaitForReal(29) is thus 290 frames.
        for (int i = 0; i < 10 * seconds; ++i) {
            AdvanceStoppedClocks(0.1);
            stage.application.RunFrame(0.1);
        }
    }
    // Runs after tests that have not stopped the clocks, too, so that no test leaves them standing
    // for the next.
    void TearDown() override { ReleaseClocks(); }
    void Choose(const char* answer) {
        // Calls the click handler directly, so the node must exist. The flow then gets 0.2 seconds
        // to go on.
        World::Current().FindNode(answer)->Find<IPointerClickHandler>()->OnPointerClick({});
        stage.Wait(0.2);
    }
    // Unlike Choose, this lets no time pass; the caller has to wait.
    void Press(const char* button) {
        World::Current().FindNode(button)->Find<ui::BaseButton>()->OnClickEvent.Raise();
    }
};

TEST_F(ConsentTest, TheTermsAreAskedOnceAndOnlyTheButtonLeadsOn) {
    const Completion<core::LoadingResult> start = Load();
    // A second request while the first is pending must join it: one dialog opens, and one press
    // ends both.
    const Completion<> other = Share(owner, stage.Get<TermsOfUseView>().Show());
    stage.Wait(1.4);
    EXPECT_EQ(dialogs.OpenedCount(), 0) << "the greeting comes first";
    stage.Wait(0.5);
    EXPECT_EQ(dialogs.OpenedCount(), 1);
    // Going back must leave the dialog open, since the terms cannot be passed without an answer.
    dialogs.Back();
    stage.Wait(1);
    EXPECT_TRUE(dialogs.IsOpened<TermsOfUseDialog>());
    EXPECT_FALSE(start.IsDone());

    Press("agree");
    stage.Wait(1);
    EXPECT_EQ(dialogs.OpenedCount(), 0);
    EXPECT_TRUE(other.IsDone());
    EXPECT_EQ(start.Get(), core::LoadingResult::Succeeded);
    EXPECT_EQ(stage.Get<Preferences>().GetInt("consent_isTermsUseConfirm"), 1);
    // Once agreed to, the terms are done at once, without a frame in between.
    EXPECT_TRUE(Share(owner, stage.Get<TermsOfUseView>().Show()).IsDone());
}

TEST_F(ConsentTest, AFailureIsNoConsent) {
    // An exception thrown while the result is handed round must end the load as faulted and not
    // pass for an answer.
    struct Broken final : IConsentUpdateHandler {
        void HandleConsentUpdate(const std::string&, TypeConsentStatus, const std::string&) override {
            throw std::runtime_error("broken");
        }
    };
    const LogCapture errors;
    // Must be bound before Load, which is to find this handler among the others.
    stage.services.Bind<Broken>().As<IConsentUpdateHandler>();
    const Completion<core::LoadingResult> start = Load();
    stage.Wait(0.1);
    EXPECT_EQ(start.Get(), core::LoadingResult::Faulted);
}

TEST_F(ConsentTest, GoogleAsksWhereItMust) {
    // Pairs an answer of the service with what is logged after the leading "Obtained", which comes
    // in each case. With the error nothing follows it. A refusal ends in "Obtained" too: that
    // status says that the player has answered, not what.
    const struct {
        Json answer;
        const char* expected;
    } cases[] = {
        {"NotRequired", "NotRequired"},
        {"Required", "auto gdpr_dialog:open gdpr_dialog:close Obtained"},
        {Json::Object{{"error", 3}}, ""},
    };
    Reports& reports = stage.services.Resolve<Reports>();
    // The terms count as agreed to, so that their dialog does not hold up the flow.
    settings.SetTermsUseConfirm(true);
    for (const auto& each : cases) {
        services.PrepareNext("consent.update", each.answer);
        reports.log.clear();
        const Completion<> flow = Share(owner, stage.Get<ConsentFlowStartup>().ExecuteConsentFlow());
        stage.Wait(0.2);
        // Only some answers bring up the form, so the click depends on whether it is there.
        if (World::Current().FindNode("Do not consent")) Choose("Do not consent");
        EXPECT_TRUE(flow.IsDone());
        // Each logged word ends in a space, and the expected text does so when nothing follows,
        // hence the trimming on both sides.
        EXPECT_EQ(Trim(reports.log), Trim("Obtained " + std::string(each.expected)));
    }
}

TEST_F(ConsentTest, TheFormWaitsForThePlayerAndARefusalHolds) {
    StopClocks(UtcTicks());
    settings.SetTermsUseConfirm(true);
    // The default answers each update, so the second flow is told "Required" as well.
    services.Prepare(Json::Parse(R"({"consent.update": {"default": "Required"}})"));
    const auto start = [&] { return Share(owner, stage.Get<ConsentFlowStartup>().ExecuteConsentFlow()); };
    const Completion<> first = start();
    // Far longer than the half minute that a form has for loading, as a test below shows: that
    // limit must not run while the player reads.
    WaitForReal(70);
    EXPECT_FALSE(first.IsDone());
    Choose("Do not consent");
    EXPECT_TRUE(first.IsDone());

    // Nobody answers this time, so the flow must end by itself and leave the refusal as it was.
    const Completion<> second = start();
    stage.Wait(0.2);
    EXPECT_TRUE(second.IsDone());
    EXPECT_EQ(stage.Get<IConsentConsumer>().GetConsentStatus(), ConsentStatus::Rejected);
}

TEST_F(ConsentTest, TheChoiceIsReportedOnceItIsMade) {
    const Reports& reports = stage.services.Resolve<Reports>();
    settings.SetTermsUseConfirm(true);
    services.PrepareNext("consent.update", "Required");
    owner.Start(stage.Get<ConsentFlowStartup>().ExecuteConsentFlow());
    stage.Wait(0.2);
    Choose("Consent");
    EXPECT_EQ(reports.ads, "True");
    // The privacy flow brings the form up again although a choice has been made, and the new
    // choice replaces the reported one.
    owner.Start(stage.Get<ConsentFlowPrivacy>().ExecuteConsentFlow());
    stage.Wait(0.2);
    Choose("Do not consent");
    EXPECT_EQ(reports.ads, "False");
}

TEST_F(ConsentTest, AFormThatDoesNotLoadHoldsNobodyUpAndDoesNotComeLater) {
    StopClocks(UtcTicks());
    const LogCapture log;
    settings.SetTermsUseConfirm(true);
    services.PrepareNext("consent.update", "Required");
    // The form would come after 40 seconds. The flow gives up between 29 and 31, and the last wait
    // goes on to 51, when the form must still not have appeared.
    services.PrepareNext("consent.showFormIfRequired", Json::Object{{"delay", 40}});
    const Completion<core::LoadingResult> start = Load();
    WaitForReal(29);
    EXPECT_FALSE(start.IsDone());
    WaitForReal(2);
    EXPECT_TRUE(start.IsDone());
    WaitForReal(20);
    EXPECT_FALSE(World::Current().FindNode("Consent"));
}

TEST_F(ConsentTest, ASlowUpdateCountsAsAnError) {
    StopClocks(UtcTicks());
    const LogCapture log;
    settings.SetTermsUseConfirm(true);
    // The answer would take 15 seconds, but the load is over after 11: the update is given up
    // earlier, and the player gets on with the status Error.
    services.PrepareNext("consent.update", Json::Object{{"delay", 15}});
    const Completion<core::LoadingResult> start = Load();
    WaitForReal(11);
    EXPECT_EQ(start.Get(), core::LoadingResult::Succeeded);
    EXPECT_EQ(stage.Get<ConsentStatusContainer>().ConsentStatus, TypeConsentStatus::Error);
}

TEST_F(ConsentTest, AfterTheCooldownEverythingIsAskedAgain) {
    struct Week final : IConsentCooldown {
        int CooldownDays() const override { return 7; }
    } const week;
    const auto& time = stage.Get<core::ITimeProvider>();
    ConsentPolicyReset reset(stage.Get<ServiceConsentPolicy>(), week, settings, time);
    settings.SetTermsUseConfirm(true);
    // Nothing up to the next check may take back the terms, since no refusal lies seven days in
    // the past.
    reset.TryReset();
    reset.HandleConsentRequestFinished(ConsentPolicyKeys::Google, TypeConsentStatus::Obtained, "startup");
    reset.TryFinishCooldown();
    EXPECT_TRUE(settings.IsTermsUseConfirm());
    // Seven and a half days are more than the cooldown of 7. The reset must clear both the terms
    // and the time of the refusal.
    settings.SetTimeConsentReject(time.Now().AddDays(-7.5));
    reset.TryReset();
    EXPECT_FALSE(settings.IsTermsUseConfirm());
    EXPECT_FALSE(settings.IsTimerRejectSet());
}

TEST_F(ConsentTest, TheCountryIsAskedForOnceAndKept) {
    // Text that cannot be read must count as no location, so that the country is asked for again.
    stage.Get<Preferences>().SetString("consent_stateUserLocation", "broken");
    EXPECT_TRUE(stage.Get<data::IStorageUserGeoLocation>().GetState().IsEmpty());
    // Called for its effect alone: the server has to exist before the location is loaded.
    stage.Get<sdk::ContentServer>();
    const Completion<core::LoadingResult> load = Share(owner, stage.Get<LocationLoader>().Load());
    while (!load.IsDone()) stage.Wait(0.02);
    EXPECT_EQ(stage.Get<data::IProviderUserGeoLocation>().UserGeoLocation().CountryCode, "DE");
    EXPECT_EQ(stage.Get<Preferences>().GetString("consent_stateUserLocation"),
              R"({"country":"DE","region":"BE"})");
}

TEST_F(ConsentTest, OnlyGoogleHasAFormForTheRulesOfAPlace) {
    // The empty country stands for a place that is not known, and the form must be possible there,
    // too.
    for (const char* country : {"DE", "US", ""}) {
        const data::ModelUserGeoLocation place(country, "");
        EXPECT_TRUE(stage.Get<IGDPRConsentPolicyProvider>().CanProvideConsentFlow(place));
        EXPECT_FALSE(stage.Get<ITermsOfUseConsentPolicyProvider>().CanProvideConsentFlow(place));
    }
}

TEST_F(ConsentTest, WithoutAQuestionAboutTrackingNothingIsShownOrReported) {
    const Reports& reports = stage.services.Resolve<Reports>();
    // The answer is there at once and is yes, since no question has to be put to the player.
    EXPECT_TRUE(Share(owner, stage.Get<IATTProvider>().RequestATT()).Get());
    EXPECT_EQ(dialogs.OpenedCount(), 0);
    EXPECT_EQ(reports.log, "");
    EXPECT_EQ(reports.properties, 0);
}

TEST(ConsentHandlers, NothingIsGrantedBeforeThePlayerWasAsked) {
    // Keeps just what the handler sets. Each call of grants makes a new one, so that a grant in
    // one case cannot show in the next.
    struct Consumer final : IConsentConsumer {
        bool isGranted = false;
        ConsentStatus GetConsentStatus() const override { return ConsentStatus::NotSet; }
        bool HasUserConsent() const override { return isGranted; }
        void SetHasUserConsent(bool value) override { isGranted = value; }
        bool IsUserConsentSet() const override { return isGranted; }
        void SetDoNotSell(bool) override {}
    };
    core::ProjectStage stage;
    const auto grants = [&](const char* key, TypeConsentStatus status) {
        Consumer consumer;
        ConsentUpdateConsumerHandler(consumer, stage.Get<analytics::AnalyticEvents>())
            .HandleConsentUpdate(key, status, ConsentFlowKeys::Startup);
        return consumer.isGranted;
    };
    using enum TypeConsentStatus;
    EXPECT_TRUE(grants(ConsentPolicyKeys::Google, NotRequired));
    EXPECT_TRUE(grants(ConsentPolicyKeys::TermsOfUse, Obtained));
    // Even "Obtained" grants nothing for Google, since a player who refused has that status as
    // well. For the terms the same status can only mean that he agreed.
    for (const TypeConsentStatus status : {Required, Obtained, Unknown, Error}) {
        EXPECT_FALSE(grants(ConsentPolicyKeys::Google, status));
    }
    EXPECT_FALSE(grants(ConsentPolicyKeys::TermsOfUse, Required));
}

}  // namespace
}  // namespace consent
