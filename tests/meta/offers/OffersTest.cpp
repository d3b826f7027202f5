/*
 * Checks when the hints offer becomes available, how long it lasts, what is reported and how long
 * the pause after it is. Clocks are stopped and moved by hand through Pass, so hours go by in an
 * instant. The stage with its database lives through a whole test, while StartAgain replaces the
 * container with the offer and its manager, which is how a new run of the game finds the saved
 * state of the last one.
 */
#include <gtest/gtest.h>

#include "core/ProjectStage.h"
#include "core/time/TimerManager.h"
#include "data/FixedConfig.h"
#include "data/storage/GenericStorage.h"
#include "engine/base/Clock.h"
#include "meta/offers/HintsOffer.h"
#include "meta/offers/OffersManager.h"
#include "meta/offers/OffersSettings.h"
#include "meta/offers/OffersStorage.h"
#include "meta/offers/OffersTimerController.h"
#include "meta/offers/dialogs/ReceiveResourceDialogSettings.h"
#include "meta/offers/plate/OfferViewConfig.h"
#include "services/analytics/AnalyticEvent.h"
#include "services/analytics/Reports.h"
#include "ui/activities/ListedDialogs.h"

namespace meta {
namespace {

using namespace engine;

constexpr double Hour = 3600;

// Runs the game several times in a row, each time with an offer for a player who has finished two levels
// without a hint.
class OffersTest : public testing::Test {
protected:
    OffersTest() {
        StopClocks(DateTime(2026, 3, 1, 10, 0, 0, DateTimeKind::Utc).Ticks());
        // These two numbers carry the tests: two levels without a hint earn an offer, and twelve
        // hours must pass before the next one.
        config.settings.Parse(R"({"enabled": true, "offer_repeat_hours": 12,
                           "hints": {"enabled": true, "levels_no_rewarded_use": 2}})");
        hints.SetValue(0);
        StartAgain();
    }
    // The clocks are not members of the fixture, so they have to be released for whatever test
    // runs next.
    ~OffersTest() override { ReleaseClocks(); }

    // Makes a new container over the same stage, so offers and timers are new objects while the
    // storages keep their values. The pointers offer and manager change here and must not be kept
    // from before the call.
    void StartAgain() {
        run = std::make_unique<Container>(&stage.services);
        run->BindInstance(config).As<data::IConfigProvider<OffersSettings>>();
        run->BindInstance(reports).As<analytics::IAnalyticsManager>();
        run->Bind<analytics::AnalyticEvents>();
        run->BindInstance(dialogs).As<ui::IDialogsManager>();
        run->Bind<core::TimerManager>().As<core::ITimerManager>();
        run->Bind<OffersTimerController>();
        run->Bind<HintsOffer>().AsSelf().As<IOffer>().From(
            [this](Container& scope) { return MakeWith<HintsOffer>(scope, look); });
        run->Bind<OffersManager>().From(
            [this](Container& scope) { return MakeWith<OffersManager>(scope, offers); });
        offer = &run->Resolve<HintsOffer>();
        // The factory above reads this list when the manager is resolved, so it has to be filled
        // before the next line. assign also drops the pointer left from the previous run.
        offers.assign(1, offer);
        manager = &run->Resolve<OffersManager>();
        manager->OnAppLoaded();
    }
    void Pass(double hours) {
        AdvanceStoppedClocks(hours * Hour);
        // Moving the clocks alone runs no game code; this short wait gives the timers a chance to
        // notice the new time.
        stage.Wait(0.4);
    }
    void FinishLevels(int count) {
        for (int i = 0; i < count; ++i) offer->LevelCompleted();
    }
    // Empties the log as it returns it, so each check sees just the reports since the last call.
    std::string TakeReports() { return std::exchange(reports.log, {}); }

    core::ProjectStage stage;
    data::FixedConfig<OffersSettings> config;
    OfferViewConfig look;
    analytics::Reports reports;
    ui::ListedDialogs dialogs;
    data::Currency& hints = stage.Get<data::IDatabase>().Get<data::GenericStorage>().Hints;
    OffersStorage& storage = stage.Get<data::IDatabase>().Get<OffersStorage>();
    All<IOffer> offers;  // leaves out the project's own offer, which has the shipped settings
    // Declared after the objects bound to it, so the container is destroyed while they still
    // exist.
    std::unique_ptr<Container> run;
    HintsOffer* offer = nullptr;
    OffersManager* manager = nullptr;
};

TEST_F(OffersTest, HintsAreOfferedToWhoDoesWithoutThem) {
    FinishLevels(1);
    EXPECT_EQ(manager->GetOrCreateOffer(), nullptr);
    FinishLevels(1);
    EXPECT_TRUE(offer->IsAvailable());
    hints.SetValue(1);
    // A single hint left is enough to withdraw the offer, although the levels have been finished.
    EXPECT_FALSE(offer->IsAvailable());
    FinishLevels(5);
    EXPECT_EQ(storage.LevelsWithoutRewardedHints, 2) << "levels count only without any hint left";

    hints.SetValue(0);
    offer->UsedHint();
    offer->LevelStarted(true);
    EXPECT_EQ(storage.LevelsWithoutRewardedHints, -1);
    offer->LevelStarted(false);
    // The count falls to -1 after a used hint and comes back to 0 with LevelStarted(false), so the
    // player has to earn the offer anew.
    EXPECT_EQ(storage.LevelsWithoutRewardedHints, 0);
}

TEST_F(OffersTest, AnOfferOutlivesTheRunAndIsFollowedByAPause) {
    FinishLevels(2);
    EXPECT_EQ(manager->GetOrCreateOffer(), offer);
    // The second call returns the running offer and reports nothing, which is why the log below
    // holds one show.
    EXPECT_EQ(manager->GetOrCreateOffer(), offer);
    EXPECT_EQ(TakeReports(), "mechanics{\"offer_hint\":\"show\"}\n");
    EXPECT_EQ(manager->OfferTimer()->Seconds(), 24 * Hour - 1);

    Pass(20);
    StartAgain();
    EXPECT_EQ(manager->Offer(), offer);
    EXPECT_EQ(TakeReports(), "");

    // The offer runs out while the game is closed, and the pause begins then.
    run = nullptr;
    // Twenty and ten hours make 30, so the offer ended at 24 and its pause lasts until 36.
    Pass(10);
    StartAgain();
    EXPECT_EQ(manager->Offer(), nullptr);
    EXPECT_EQ(TakeReports(), "mechanics{\"offer_hint\":\"expired\"}\n");
    // Three levels are more than the two required, so the pause alone holds the offer back.
    // Another 6.1 hours lead to 36.1, just past its end.
    FinishLevels(3);
    EXPECT_EQ(manager->GetOrCreateOffer(), nullptr);
    Pass(6.1);
    EXPECT_EQ(manager->GetOrCreateOffer(), offer);
}

TEST_F(OffersTest, WhoAcceptsHasTheHintsAtOnce) {
    FinishLevels(2);
    manager->GetOrCreateOffer();
    TakeReports();
    offer->Accept(true);
    EXPECT_EQ(hints, 3);
    EXPECT_TRUE(dialogs.IsOpened<ReceiveResourceDialog>());
    EXPECT_EQ(manager->Offer(), nullptr);

    // The player now has three hints, so without this setting no further offer could come and the
    // pause could not be measured: 11.9 hours are too few, 12.1 are enough.
    config.settings.AlwaysActive = true;
    Pass(11.9);
    EXPECT_EQ(manager->GetOrCreateOffer(), nullptr);
    Pass(0.2);
    EXPECT_NE(manager->GetOrCreateOffer(), nullptr);
    Pass(24);
    EXPECT_EQ(manager->Offer(), nullptr) << "it has a time of its own";
}

TEST_F(OffersTest, AnOfferOfAnotherVersionIsForgotten) {
    storage.ActiveOffer.SetValue("offer_lives");
    // The end lies five hours ahead, so the saved offer is dropped for its unknown name and not
    // because its time is over.
    storage.OfferEndTime.SetValue(DateTime::Now().AddHours(5));
    StartAgain();
    EXPECT_EQ(manager->Offer(), nullptr);
    FinishLevels(2);
    // A forgotten offer leaves no pause behind; two levels are enough at once.
    EXPECT_EQ(manager->GetOrCreateOffer(), offer);
    EXPECT_EQ(storage.ActiveOffer.Value(), "offer_hint");
}

}  // namespace
}  // namespace meta
