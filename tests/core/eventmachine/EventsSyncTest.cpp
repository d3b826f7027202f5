/*
 * Tests what becomes of the running events when the state from the cloud takes the place of the
 * local one, fails to arrive or cannot be read. Sync() plays the exchange in order: announce it,
 * read a hand-made snapshot into the storage, let a frame pass, then report success or failure.
 * The fixture listens too and notes the events it finds before and after the change.
 */
#include "core/eventmachine/EventMachineSync.h"
#include "core/eventmachine/MachineTest.h"
#include "data/snapshot/Snapshot.h"

namespace core {
namespace {

class EventsSyncTest : public MachineTest, public IEventMachineSyncListener {
protected:
    struct Failing final : IEventMachineSyncListener {
        void OnWillSyncEventMachine() override { Fail(); }
    };

    EventsSyncTest() {
        game->runner.Init();
        game->AddEvent("local");
        game->Frame();
    }
    void OnWillSyncEventMachine() override { heard += "before: " + game->Events(); }
    void OnEventMachineSynced() override { heard += "after: " + game->Events(); }

    void Sync(const std::string& cloudText, bool succeeds) {
        // The failing listener stands first, so its exception must not keep the fixture from being
        // told.
        EventMachineSyncEvent sync({{&failing, this}}, game->runner, game->storage);
        data::Snapshot snapshot;
        snapshot.WriteNested("Events", "State", cloudText);
        sync.OnWillSync();
        EventMachineStateSnapshotProvider(game->storage, game->machine).Read(snapshot, nullptr);
        game->GoTo(game->clock.Time);  // no source may write meanwhile
        succeeds ? sync.OnRemoteStorageSynced() : sync.OnSyncFailed();
    }

    const std::string cloud =
        R"({"Events":[{"Name":"far","Data":"{\"Name\":\"far\",\"State\":2,)"
        R"(\"StartTime\":\"2025-03-02T00:00:00\",\"EndTime\":\"2025-03-09T00:00:00\"}"}]})";
    Failing failing;
    std::string heard;
};

TEST_F(EventsSyncTest, TheEventsOfTheCloudTakeThePlaceOfTheLocalOnes) {
    game->AddFeature("far");
    game->AddFeature("week", {engine::DayOfWeek::Monday});
    Sync(cloud, true);
    // Nothing follows "before: " because the machine is already empty then, and "week" comes in
    // only after the listeners were told.
    EXPECT_EQ(heard, "before: after: far Active 03-02; ");
    EXPECT_EQ(game->Events(), "far Active 03-02; week Active 03-03; ");
}

TEST_F(EventsSyncTest, AFailedSyncOrAnUnreadableTextLeavesTheLocalOnes) {
    Sync(cloud, false);
    EXPECT_EQ(game->Events(), "local Active 03-03; ");
    EXPECT_EQ(heard, "");
    // The first 30 characters end inside the key "Data", so the JSON is broken.
    Sync(cloud.substr(0, 30), true);
    EXPECT_EQ(game->Events(), "local Active 03-03; ");
    EXPECT_TRUE(log.Has("cannot be read"));
}

TEST_F(EventsSyncTest, ASyncThatFailsBeforeTheMachineIsLoadedLosesNothing) {
    Kill();
    game->AddFeature("local");
    Sync(cloud, false);
    game->runner.Init();
    EXPECT_EQ(game->Events(), "local Active 03-03; ");
}

TEST_F(EventsSyncTest, AnUploadHoldsTheChangesOfItsOwnFrame) {
    // No frame follows, so Write() itself has to pick up the new state.
    game->Runner("local").End();
    data::Snapshot snapshot;
    EventMachineStateSnapshotProvider(game->storage, game->machine).Write(snapshot, nullptr);
    EXPECT_TRUE(snapshot.TryReadNested<std::string>("Events", "State")->contains(R"(\"State\":4)"));
}

}  // namespace
}  // namespace core
