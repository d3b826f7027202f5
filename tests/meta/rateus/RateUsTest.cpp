/*
 * Checks the rules for asking a player to rate the game, and what each answer leads to, without
 * playing levels. The controller and the request are real and work on the stage's storages, while
 * the dialogs, network and store are replaced by objects that answer at once as a test tells them.
 * Request makes one attempt and lets its consequences run out. The last test leaves the fixture
 * aside and checks the stage's own review service against the simulated store.
 */
#include <gtest/gtest.h>

#include "core/ProjectStage.h"
#include "core/features/FeaturesActivationSettings.h"
#include "data/FakeInternet.h"
#include "data/FixedConfig.h"
#include "data/statistics/StatisticsStorage.h"
#include "game/Playing.h"
#include "meta/rateus/NativeReviewService.h"
#include "meta/rateus/RateUsController.h"
#include "meta/rateus/RateUsDialog.h"
#include "meta/rateus/RateUsRequest.h"
#include "meta/rateus/RateUsRequestDialog.h"
#include "meta/rateus/RateUsSettings.h"
#include "meta/rateus/RateUsStorage.h"
#include "sdk/simulation/Simulation.h"
#include "services/analytics/AnalyticEvent.h"
#include "services/analytics/Reports.h"
#include "ui/activities/ListedDialogs.h"

namespace meta {
namespace {

using namespace engine;

// A player who answers as soon as he is asked. When he is away no dialog opens.
struct Player final : ui::ListedDialogs {
    using ui::ListedDialogs::Open;
    // The dialog is listed as opened first and then answered, so the callback finds it open and
    // can close it. The data decides which question it is; the cast to a reference throws for data
    // of some other dialog.
    void Open(ui::ActivityType type, std::shared_ptr<ui::DialogData> data,
              const ui::DialogOpenOptions& options) override {
        if (isAway) return;
        ListedDialogs::Open(type, data, options);
        if (const auto* stars = dynamic_cast<RateUsDialog::Settings*>(data.get())) {
            stars->RateCallback(rating);
        } else {
            dynamic_cast<RateUsRequestDialog::Settings&>(*data).RequestCallback(answer);
        }
    }
    bool isAway = false;
    // Stands for a player who leaves without giving stars; the table below expects no address for
    // it.
    int rating = -1;
    RateUsRequestResult answer = RateUsRequestResult::Cancel;
};

struct Store final : INativeReviewService {
    Task<ReviewRequestResult> RequestReview() override {
        // The task is already finished when it is returned, and an empty error means success.
        return Finished(ReviewRequestResult{.Success = error.empty(), .ErrorMessage = error});
    }
    std::string error;
};

struct RateUsTest : testing::Test {
    RateUsTest() {
        scope.BindInstance(settings).As<data::IConfigProvider<RateUsSettings>>();
        scope.BindInstance(features).As<data::IConfigProvider<core::FeaturesActivationSettings>>();
        scope.BindInstance(reports).As<analytics::IAnalyticsManager>();
        scope.Bind<analytics::AnalyticEvents>();
        scope.BindInstance(player).As<ui::IDialogsManager>();
        scope.BindInstance(network).As<data::IInternetManager>();
        scope.BindInstance(store).As<INativeReviewService>();
        scope.Bind<RateUsController>().AsSelf().As<IRateUsController>();
        scope.Bind<RateUsRequest>().As<IRateUsRequest>();
    }
    // Replaces the number of finished easy levels and doesn't add to it: 6 followed by 7 makes 7,
    // not 13.
    void FinishLevels(std::int64_t count) {
        stage.Get<data::IDatabase>().Get<statistics::StatisticsStorage>().LevelFinishedCount.Set(
            model::ComplexityType::Easy, count);
    }
    bool Request() {
        // The result tells that an attempt was made, not that the player saw it: it is true even
        // when he is away.
        const bool isAsked = scope.Resolve<IRateUsRequest>().TryRequest();
        stage.Wait(0.1);
        // Whatever the answer was, no dialog may be left behind.
        EXPECT_FALSE(player.IsAnyOpened());
        return isAsked;
    }

    core::ProjectStage stage;
    data::FixedConfig<RateUsSettings> settings;
    data::FixedConfig<core::FeaturesActivationSettings> features;
    analytics::Reports reports;
    Player player;
    data::FakeInternet network;
    Store store;
    // Declared after the objects bound to it, so it is destroyed first and never holds one that is
    // gone.
    Container scope{&stage.services};
    RateUsStorage& storage = stage.Get<data::IDatabase>().Get<RateUsStorage>();
};

TEST_F(RateUsTest, TheTimeComesWithTheSecondRank) {
    const auto& controller = scope.Resolve<RateUsController>();
    auto& points = stage.Get<data::IDatabase>().Get<statistics::StatisticsStorage>().Points;
    points.SetValue(100);
    EXPECT_FALSE(controller.IsRequestNeeded());
    // From here on the points are sufficient and the levels decide: 6 of 7 are too few, 7 are
    // enough.
    features.settings.LevelsToOpen = {{"rate_us", 7}};
    points.SetValue(1000);
    FinishLevels(6);
    EXPECT_FALSE(controller.IsRequestNeeded());
    FinishLevels(7);
    EXPECT_TRUE(controller.IsRequestNeeded());

    network.isActive = false;
    // Without a connection nothing is attempted, and the need remains for the next try.
    EXPECT_FALSE(Request());
    network.isActive = true;
    player.isAway = true;
    // The attempt is made but no dialog opens, so it must not count as asked. The next one reaches
    // the player and settles the matter, which is why the last call returns false.
    EXPECT_TRUE(Request());
    EXPECT_TRUE(controller.IsRequestNeeded()) << "nobody was asked";
    player.isAway = false;
    EXPECT_TRUE(Request());
    EXPECT_FALSE(Request());
}

TEST_F(RateUsTest, EveryAnswerLeadsSomewhere) {
    // The rating matters for Custom and the answer for Combined. The store's error matters where
    // the store is asked: for Native, and for Combined after a yes.
    struct Case {
        RateUsType type;
        int rating;
        RateUsRequestResult answer;
        const char* storeError;
        bool isAnswered;
        const char* opened;  // the beginning of the address
    };
    constexpr auto Yes = RateUsRequestResult::Accept;
    constexpr auto No = RateUsRequestResult::Decline;
    constexpr auto Later = RateUsRequestResult::Cancel;
    constexpr const char* StorePage = "market://details?id=com.example.sudoku";
    constexpr const char* Mail = "mailto:support@sudoku.example.com?subject=Sudoku%20Feedback&";
    // Three stars lead to a mail and four to the store's page. When the store fails, an accepted
    // Combined request falls back to the page, whereas Native opens nothing and stays unanswered,
    // so it can be tried again.
    for (const Case& c :
         {Case{RateUsType::Custom, 3, No, "", true, Mail},
          Case{RateUsType::Custom, 4, No, "", true, StorePage},
          Case{RateUsType::Custom, -1, No, "", true, ""}, Case{RateUsType::Combined, 0, Yes, "", true, ""},
          Case{RateUsType::Combined, 0, Yes, "PlayStoreNotFound", true, StorePage},
          Case{RateUsType::Combined, 0, No, "", true, ""},
          Case{RateUsType::Combined, 0, Later, "", false, ""}, Case{RateUsType::Native, 0, No, "", true, ""},
          Case{RateUsType::Native, 0, No, "PlayStoreNotFound", false, ""}}) {
        SCOPED_TRACE(testing::Message() << static_cast<int>(c.type) << " " << c.rating << " "
                                        << static_cast<int>(c.answer) << c.storeError);
        settings.settings.Type = c.type;
        player.rating = c.rating;
        player.answer = c.answer;
        store.error = c.storeError;
        // Undoes what the previous case has left, or its answer would stop this one. WillPrompt
        // replaces the conditions on points and levels, which are not set here.
        storage.IsShown.SetValue(false);
        storage.WillPrompt.SetValue(true);
        // The simulation keeps the calls of earlier cases, so the last address belongs to this
        // case only if the number has grown.
        const auto openedBefore = stage.Get<sdk::Simulation>().CallsOf("system.openAddress").size();
        EXPECT_TRUE(Request());
        EXPECT_EQ(storage.IsShown, c.isAnswered);
        const auto addresses = stage.Get<sdk::Simulation>().CallsOf("system.openAddress");
        const std::string opened =
            addresses.size() > openedBefore ? addresses.back()["address"].As<std::string>() : "";
        // Compares just the beginning, as the mail goes on with further text.
        EXPECT_EQ(opened.substr(0, std::string_view(c.opened).size()), c.opened);
        // An empty beginning fits any address, so the check above can't tell that nothing was
        // opened. This one does.
        EXPECT_EQ(opened.empty(), *c.opened == '\0');
    }
}

TEST_F(RateUsTest, WhoPutsItOffIsAskedAgainManyLevelsLater) {
    settings.settings.Type = RateUsType::Combined;
    storage.WillPrompt.SetValue(true);
    FinishLevels(30);
    EXPECT_TRUE(Request());
    // The player's default answer is Cancel, so the question was put off at level 30.
    EXPECT_FALSE(Request());

    game::Playing playing("nine");
    auto& controller = scope.Resolve<RateUsController>();
    // The next question is due 50 levels after the last: 79 is one short of 30 + 50.
    FinishLevels(79);
    controller.OnGameCompleted(playing.state, true);
    EXPECT_FALSE(controller.IsRequestNeeded());
    FinishLevels(80);
    // The number of levels is now reached, so the defeat alone keeps the question away.
    controller.OnGameCompleted(playing.state, false);
    EXPECT_FALSE(controller.IsRequestNeeded()) << "not after a defeat";
    controller.OnGameCompleted(playing.state, true);
    EXPECT_TRUE(controller.IsRequestNeeded());
}

TEST(NativeReview, FailuresAreResults) {
    core::ProjectStage stage;
    auto& simulation = stage.Get<sdk::Simulation>();
    const auto ask = [&] {
        // Starts as a success, so a task that never finishes returns "success" and fails the
        // comparisons below.
        ReviewRequestResult result{.Success = true};
        // The lambda captures nothing and takes references, which stay valid because service and
        // result outlive the waiter that runs the coroutine.
        constexpr auto wait = [](INativeReviewService& service, ReviewRequestResult& result) -> Task<> {
            result = co_await service.RequestReview();
        };
        const auto waiter = MakeOwned<Owner>();
        waiter->Start(wait(stage.Get<INativeReviewService>(), result));
        stage.Wait(0.2);
        return result.Success ? "success" : result.ErrorMessage;
    };
    simulation.PrepareNext("review.request", "PlayStoreNotFound");
    EXPECT_EQ(ask(), "PlayStoreNotFound");
    // The request itself succeeds this time, and the failure comes from the second step.
    simulation.PrepareNext("review.launch", "ErrorLaunchingFlow");
    EXPECT_EQ(ask(), "ErrorLaunchingFlow");
    simulation.PrepareNext("review.request", "SomethingNew");
    // An error the service doesn't know is still returned as a result, marked by its prefix, and
    // doesn't escape as an exception.
    EXPECT_TRUE(ask().starts_with("exception-"));
}

}  // namespace
}  // namespace meta
