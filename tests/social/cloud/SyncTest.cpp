/*
 * Runs the storage and cloud classes against a simulated Firestore and checks which save wins,
 * when something is uploaded and who hears of it. The fixture binds fakes for the account,
 * Firebase, the internet and the reports, and two tallies that stand in for features with
 * progress. A tally writes, reads, compares and listens, so its count and the words it has heard
 * show what a sync did. Tests put saves straight into the cloud file or prepare answers of the
 * simulation, let the loop run through Finish or Pass, and then look at the file, the tallies and
 * the number of commits.
 */
#include <gmock/gmock.h>

#include "data/FakeInternet.h"
#include "data/firebase/IFirebaseManager.h"
#include "data/snapshot/CloudSnapshots.h"
#include "data/snapshot/ForceLoadSnapshotComparer.h"
#include "data/snapshot/IRemoteStorageSyncListener.h"
#include "data/snapshot/SnapshotAggregator.h"
#include "data/statistics/StatisticsStorage.h"
#include "data/storage/DatabaseManager.h"
#include "data/storage/PreferencesStorage.h"
#include "engine/async/WorkerPool.h"
#include "engine/base/Log.h"
#include "engine/data/preferences/Preferences.h"
#include "sdk/FixedUser.h"
#include "sdk/ServiceTest.h"
#include "sdk/cloud/SimulatedCloud.h"
#include "services/analytics/AnalyticEvent.h"
#include "services/analytics/Reports.h"
#include "social/account/FakeAccount.h"
#include "social/cloud/CloudFunctions.h"
#include "social/cloud/FirestoreExceptionHandler.h"
#include "social/cloud/FirestoreManager.h"
#include "social/cloud/ProgressRemoteStorageProvider.h"
#include "social/cloud/RemoteStorage.h"
#include "social/cloud/RemoteStorageSyncEvent.h"
#include "social/cloud/SnapshotRestorer.h"
#include "social/cloud/UserDocumentProvider.h"

namespace social {
namespace {

using testing::HasSubstr;
using Fields = sdk::CloudValue::Map;

// A feature whose progress is one number. More of it is better.
struct Tally final : data::IFirestoreSnapshotProvider,
                     data::ISnapshotComparer,
                     data::IRemoteStorageSyncListener {
    explicit Tally(const char* name) : name(name) {}

    // A save without the field counts as 0, so it is behind the 400 a tally starts with.
    std::int64_t In(const data::Snapshot& snapshot) const {
        const auto* found = snapshot.TryRead<std::int64_t>(name);
        return found ? *found : 0;
    }
    void Write(data::Snapshot& snapshot, const data::ISnapshotWriteOptions*) override {
        snapshot.Write(name, count);
    }
    void Read(const data::Snapshot& snapshot, const data::ISnapshotReadOptions*) override {
        // Checks before it assigns, so a refused save leaves the count as it was.
        if (In(snapshot) < 0) throw std::range_error(name + " below zero");
        count = In(snapshot);
    }
    // The callbacks append words, so heard keeps their order: a loaded save leaves "will synced ",
    // one that loses the comparison leaves "partial ".
    void PartialRead(const data::Snapshot&) override { heard += "partial "; }
    int Priority() const override { return 0; }
    // Above zero when the snapshot is ahead: 500 in the cloud against 400 here gives 100, and the
    // cloud is loaded. With 300 the result is -100, and the local count is uploaded.
    int CompareTo(const data::Snapshot& snapshot) override { return static_cast<int>(In(snapshot) - count); }
    void OnWillSync() override { heard += "will "; }
    void OnRemoteStorageSynced() override { heard += "synced "; }
    void OnSyncFailed() override { heard += "failed "; }

    std::string name;
    std::int64_t count = 400;
    std::string heard;
};

// Load and IsActive answer from one flag, so clearing isActive before StartGame gives a Firebase
// that has failed to start.
struct StartedFirebase final : data::IFirebaseManager {
    engine::Task<core::LoadingResult> Load() override {
        co_return isActive ? core::LoadingResult::Succeeded : core::LoadingResult::Faulted;
    }
    bool IsActive() const override { return isActive; }
    bool isActive = true;
};

// The constructor binds and starts nothing. A test first fills the cloud or prepares failures and
// then calls StartGame or Initialize itself.
class CloudSync : public sdk::ServiceTest {
protected:
    CloudSync() {
        using namespace data;
        account.isSignedIn = true;
        services.BindInstance(account).As<IAuthenticationManager>();
        services.BindInstance(firebase).As<IFirebaseManager>();
        services.BindInstance(internet).As<IInternetManager>();
        services.BindInstance(cloud).As<sdk::IFirestore, sdk::IFirebaseFunctions>();
        services.BindInstance(reports).As<analytics::IAnalyticsManager>();
        // The points must be asked before the days, although both have priority 0: the fourth case
        // in the test of the comparers rests on it.
        for (Tally* tally : {&points, &days}) {
            services.BindInstance(*tally)
                .As<IFirestoreSnapshotProvider, ISnapshotComparer, data::IRemoteStorageSyncListener>();
        }
        services.Bind<ForceLoadSnapshotComparer>().As<ISnapshotComparer>();
        services
            .Bind<SnapshotAggregatorOf<ISnapshotAggregator, IFirestoreSnapshotProvider,
                                       IFirestoreSnapshotProvider, ISnapshotConverter>>()
            .As<ISnapshotAggregator>();
        services.Bind<engine::Preferences>().With(folder.Preferences());
        services.Bind<PreferencesStorage>().As<IStorage>();
        services.Bind<RemoteStorageState>().As<ISaveSource>();
        services.Bind<statistics::StatisticsStorage>().As<ISaveSource>();
        services.Bind<DatabaseManager>().As<IDatabase>();
        services.Bind<analytics::AnalyticEvents>();
        services.Bind<FirestoreExceptionHandler>();
        services.Bind<FirestoreController>();
        services.Bind<UserDocumentProvider>();
        services.Bind<RemoteStorageSyncEvent>();
        services.Bind<SnapshotRestorer>();
        services.Bind<ProgressRemoteStorageProvider>().As<IRemoteStorageProvider>();
        services.Bind<RemoteStorage>().As<IRemoteStorage>();
        services.Bind<FirestoreManager>();
        services.Bind<CloudFunctions>();
    }

    IRemoteStorage& Storage() { return services.Resolve<IRemoteStorage>(); }
    // One step stands for a tenth of a second, so Pass(25) makes 250 of them.
    void Pass(double seconds) {
        for (int i = 0; i < seconds * 10; ++i) {
            Step();
            // Worker threads run in real time and the loop in its own, so their jobs are finished
            // before the next step. Otherwise the speed of the machine would decide in which step
            // a result arrives.
            loop.Workers().WaitUntilDone();
        }
    }
    // Steps the loop until the task has ended and returns its result. After 400 steps, about 40
    // seconds of the loop's time, it throws, so a task that hangs fails its test instead of
    // blocking the run. The limit has to stay above the half minute a silent request may take.
    template <class T>
    T Finish(engine::Task<T> task) {
        const auto end = engine::Share(caller, std::move(task));
        for (int i = 0; i < 400 && !end.IsDone(); ++i) Pass(0.1);
        if (!end.IsDone()) throw std::runtime_error("the task does not end");
        return end.Get();
    }
    core::LoadingResult StartGame() { return Finish(services.Resolve<FirestoreManager>().Load()); }
    void Store(const sdk::CloudDocument& document) {
        // Goes past the simulation, so it neither counts as an upload nor uses up a prepared
        // answer. Nothing is in the file for others before Commit.
        sdk::CloudFile file(folder.Cloud(), sdk::CloudFile::Access::Write);
        file.Write(document);
        file.Commit();
    }
    void StoreSave(sdk::CloudValue data) { Store({"users/me", {{"Data", std::move(data)}}}); }
    // Throws when there is no document at the path.
    sdk::CloudValue Field(const char* path, const char* name) {
        return sdk::CloudFile(folder.Cloud(), sdk::CloudFile::Access::Read)
            .Read(path)
            .document.value()
            .fields.at(name);
    }
    sdk::CloudValue Save() { return Field("users/me", "Data"); }
    // Takes the days first, while the comparison begins with the points.
    static sdk::CloudValue SaveWith(int days, int points) {
        return Fields{{"days", days}, {"points", points}};
    }
    // An upload whose numbers have not changed counts as well.
    std::size_t Uploads() { return simulation.CallsOf("firestore.commit").size(); }
    void SetSignedIn(bool isSignedIn) {
        // Set before the event is raised, so that whoever hears it already finds the new state.
        account.isSignedIn = isSignedIn;
        account.SignInChanged.Raise();
    }

    // Members are destroyed from the last to the first: the tasks of the caller end before the
    // services they use, and the container goes before the fakes bound into it.
    engine::LogCapture log;
    FakeAccount account;
    StartedFirebase firebase;
    data::FakeInternet internet;
    sdk::FixedUser user{"me"};
    // The user has to be declared above this line, because members are built in the order of their
    // declaration.
    sdk::SimulatedCloud cloud{folder.Cloud(), simulation, user};
    analytics::Reports reports;
    Tally points{"points"};
    Tally days{"days"};
    engine::Container services;
    engine::Owner caller;
};

// Without a document there is nothing to compare or to read, so the 400 of both tallies go up and
// no listener is called.
TEST_F(CloudSync, TheFirstOneCreatesTheDocumentAndTellsNobody) {
    StartGame();
    EXPECT_EQ(Save(), SaveWith(400, 400));
    EXPECT_EQ(points.heard + reports.log, "");
}

// The cases build on one another, since the tallies keep what the case before has left. In the
// fourth the game holds 400 days and 500 points: the cloud is ahead with 401 days, but its 7
// points are compared first, and 7 - 500 is below zero, so the local save wins. In the fifth the
// points are equal and the 401 days decide.
TEST_F(CloudSync, TheFirstComparerThatSeesADifferenceDecides) {
    StartGame();
    const struct {
        sdk::CloudValue before, after;
        const char* heard;
    } cases[] = {
        {SaveWith(400, 300), SaveWith(400, 400), "partial "},
        {SaveWith(400, 400), SaveWith(400, 400), "partial "},
        {SaveWith(400, 500), SaveWith(400, 500), "will synced "},
        {SaveWith(401, 7), SaveWith(400, 500), "partial "},
        {SaveWith(401, 500), SaveWith(401, 500), "will synced "},
        {Fields{{"!ForceLoad", true}, {"days", 1}, {"points", 2}}, SaveWith(1, 2), "will synced "},
    };
    for (const auto& [before, after, heard] : cases) {
        StoreSave(before);
        Finish(Storage().Sync(10));
        EXPECT_EQ(SaveWith(static_cast<int>(days.count), static_cast<int>(points.count)), after);
        // After the last case this also shows that the mark has left the cloud: the loaded save
        // was uploaded again without it. If it stayed, it could force the old numbers on the
        // player once more.
        EXPECT_EQ(Save(), after);
        EXPECT_EQ(std::exchange(points.heard, ""), heard);
    }
    EXPECT_THAT(reports.log, HasSubstr(R"(technical{"firestore_sync":{"success":"undefined"}})"));
}

TEST_F(CloudSync, CallersShareOneRunAndAnUploadHoldsAllOfItsFrame) {
    Storage().Initialize();
    caller.Start(Storage().Sync(10));
    // This call comes before the loop has made a step, so it meets the sync above still under way.
    // One get and one upload serve both.
    Finish(Storage().Sync(10));
    EXPECT_EQ(simulation.CallsOf("firestore.get").size(), 1U);
    EXPECT_EQ(Uploads(), 1U);

    engine::Owner().Start(Storage().Write());  // this caller is destroyed at once
    // Changed between two requests of the same frame. One upload serves both, and it holds 450,
    // not the 400 from the time of the first request.
    points.count = 450;
    Finish(Storage().Write());
    EXPECT_EQ(Uploads(), 2U);
    EXPECT_EQ(Save(), SaveWith(400, 450));
}

TEST_F(CloudSync, ALateAnswerIsNeverAppliedAndNothingIsUploaded) {
    StoreSave(SaveWith(400, 500));
    // Due two seconds after the sync gives up at 10. The start succeeds all the same, so a slow
    // cloud delays the game but does not keep it shut.
    simulation.PrepareNext("firestore.get", engine::Json::Object{{"delay", 12}});
    EXPECT_EQ(StartGame(), core::LoadingResult::Succeeded);
    EXPECT_NEAR(loop.Now(engine::Clock::Real), 10, 0.5);
    EXPECT_TRUE(log.Has("[Firestore] Remote storage sync took more than 10s. Aborting"));
    // Takes the clock to about 15 seconds, past the late answer with its 500 points.
    Pass(5);
    // The cloud is ahead by 100, so this must not put the 400 over it. In the next test the cloud
    // is behind, and there the same call uploads.
    Finish(Storage().Write());
    EXPECT_EQ(points.count, 400);
    EXPECT_EQ(Uploads(), 0U);
}

TEST_F(CloudSync, ASlowStartIsMadeUpForAfterTheNextLevel) {
    StoreSave(SaveWith(400, 300));
    simulation.PrepareNext("firestore.get", "never");
    StartGame();
    EXPECT_EQ(Uploads(), 0U);
    points.count = 450;
    // No sync has succeeded yet, so the cloud's 300 points must be known to be behind the 450
    // before they may be replaced.
    Finish(Storage().Write());
    EXPECT_EQ(Save(), SaveWith(400, 450));
}

TEST_F(CloudSync, WhatAWinHasLeftInTheCloudComesWithTheNextSync) {
    StoreSave(SaveWith(400, 500));
    simulation.PrepareNext("firestore.get", "never");
    StartGame();
    simulation.PrepareNext("firestore.get", engine::Json::Object{{"delay", 2}});
    // Its read takes two seconds, and the Sync below arrives after one. A Write alone leaves a
    // better cloud save where it is; with the Sync the 500 points are loaded, and one upload
    // follows.
    caller.Start(Storage().Write());
    Pass(1);
    Finish(Storage().Sync(10));
    EXPECT_EQ(points.count, 500);
    EXPECT_EQ(Uploads(), 1U);
}

TEST_F(CloudSync, AnUnreadableSaveIsNotOverwritten) {
    // A text where a map of fields is expected. Taken for an empty save it would lose against the
    // local one and be overwritten, so a failed read has to block uploads.
    StoreSave("of a later version");
    StartGame();
    Finish(Storage().Write());
    EXPECT_TRUE(log.Has("[Firestore] Parse data error "));
    EXPECT_EQ(Uploads(), 0U);
}

TEST_F(CloudSync, AFailingReaderLetsTheOthersReadAndStopsAllUploads) {
    // Without the mark, -1 points against 400 would leave the local save in place and no reader
    // would run.
    StoreSave(Fields{{"!ForceLoad", true}, {"days", 500}, {"points", -1}});
    StartGame();
    Finish(Storage().Write());
    EXPECT_EQ(days.count, 500);
    // The days were read without trouble and still hear of the failure, because it is the sync as
    // a whole that failed.
    EXPECT_EQ(days.heard, "will failed ");
    EXPECT_EQ(reports.log,
              "technical{\"firestore_sync\":{\"fail\":\"std::range_error: points below zero\"}}\n");
    EXPECT_EQ(Uploads(), 0U);
}

TEST_F(CloudSync, EachSignInMustReadBeforeItWrites) {
    StartGame();
    SetSignedIn(false);
    Finish(Storage().Sync(10));
    // One failure for the sync after the sign-in and one for the read that Write then tries. With
    // a single one, Write could read the document and upload. The two equal failures leave one
    // line in the reports.
    for (int i = 0; i < 2; ++i)
        simulation.PrepareNext("firestore.get", engine::Json::Object{{"error", 14}, {"message", "down"}});
    SetSignedIn(true);
    Finish(Storage().Sync(10));
    Finish(Storage().Write());
    EXPECT_EQ(Uploads(), 1U);
    EXPECT_EQ(reports.log, "technical{\"firestore_exception\":{\"Unavailable\":\"down\"}}\n");

    StoreSave(SaveWith(400, 500));
    simulation.PrepareNext("firestore.get", engine::Json::Object{{"delay", 2}});
    caller.Start(Storage().Sync(10));
    Pass(1);
    // One second before the answer is due. The three seconds that follow let it arrive while
    // nobody is signed in.
    SetSignedIn(false);
    Pass(3);
    EXPECT_EQ(points.count, 400) << "the answer was meant for somebody who has left";
    EXPECT_EQ(Uploads(), 1U);
    SetSignedIn(true);
    Pass(1);
    EXPECT_EQ(points.count, 500) << "a sign-in brings its sync, also when nobody waits for it";
    EXPECT_EQ(Uploads(), 2U);
}

// The first request is given up after about 30 seconds, and 25 + 6 take the test just past that.
// The second caller has joined the silent request, so the cloud still holds 400 then; a new Write
// brings the 450.
TEST_F(CloudSync, ASilentRequestHoldsNobodyForMoreThanHalfAMinute) {
    StartGame();
    simulation.PrepareNext("firestore.commit", "never");
    points.count = 450;
    caller.Start(Storage().Write());
    Pass(25);
    caller.Start(Storage().Write());
    Pass(6);
    EXPECT_EQ(Save(), SaveWith(400, 400));
    Finish(Storage().Write());
    EXPECT_EQ(Save(), SaveWith(400, 450));
}

TEST_F(CloudSync, AnUploadThatHasBegunCanBeHeldBack) {
    StartGame();
    caller.Start(Storage().Write());
    // Comes in the same frame as the Write above, before its commit has gone out. The sync that
    // follows gives a wrong upload time to show itself.
    Storage().AllowUploads(false);
    Finish(Storage().Sync(10));
    EXPECT_EQ(Uploads(), 1U);
    Storage().AllowUploads(true);
    Finish(Storage().Write());
    EXPECT_EQ(Uploads(), 2U);
}

TEST_F(CloudSync, WithoutFirebaseNothingIsAsked) {
    firebase.isActive = false;
    EXPECT_EQ(StartGame(), core::LoadingResult::Faulted);
    Finish(Storage().Sync(10));
    EXPECT_FALSE(services.Resolve<UserDocumentProvider>().GetForCurrentUser());
    EXPECT_FALSE(Finish(services.Resolve<FirestoreManager>().TryIncrementCounter("playerID", 1)));
    Finish(services.Resolve<CloudFunctions>().Load());
    EXPECT_FALSE(Finish(services.Resolve<CloudFunctions>().CallAsync("deleteUserData")));
    // Covers the whole test: neither the start nor the sync, the counter or the function may reach
    // the simulation.
    EXPECT_TRUE(simulation.Calls().empty());
}

TEST_F(CloudSync, CountersHandOutNumbersAboveZero) {
    StartGame();
    const auto next = [&](const char* name) {
        return Finish(services.Resolve<FirestoreManager>().TryIncrementCounter(name, 1));
    };
    EXPECT_EQ(next("playerID"), 1);
    EXPECT_EQ(next("playerID"), 2);
    // -5 + 1 is written as -4, but the caller gets nothing, since a number must be above zero to
    // be handed out.
    Store({"counters/low", {{"Count", -5}}});
    EXPECT_EQ(next("low"), std::nullopt);
    EXPECT_EQ(Field("counters/low", "Count"), sdk::CloudValue(-4));
    // A document without the field yields no number either, like a counter that has no document at
    // all.
    Store({"counters/blank"});
    EXPECT_EQ(next("blank"), std::nullopt);
    EXPECT_EQ(next("missing"), std::nullopt);
    EXPECT_THAT(reports.log, HasSubstr(R"({"firestore_exception":{"NotFound":)"));
}

TEST_F(CloudSync, ADocumentFollowsTheCloudWhileItIsSubscribed) {
    Storage().Initialize();
    const auto document = services.Resolve<UserDocumentProvider>().GetForCurrentUser();
    int changes = 0;
    document->OnChangeEvent.Subscribe(&caller, [&] { ++changes; });
    document->Subscribe();
    // The second value is no map, so it raises no event and the data of the first stays.
    for (const sdk::CloudValue& save : {SaveWith(1, 2), sdk::CloudValue(7)}) {
        Pass(1);
        StoreSave(save);
    }
    Pass(1);
    // Ends the subscription, so the save with 3 and 4 below goes unnoticed. One change in all is
    // left, the one to 1 and 2.
    SetSignedIn(false);
    StoreSave(SaveWith(3, 4));
    Pass(1);
    EXPECT_EQ(changes, 1);
    EXPECT_EQ(sdk::CloudValue(data::ToCloud(document->Data.value())), SaveWith(1, 2));
}

}  // namespace
}  // namespace social
