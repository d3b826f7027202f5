/*
 * Checks how progress is packed into a snapshot of named values, compared with the device and put
 * back. Providers write stored values and read them again, comparers tell which side wins,
 * converters make a small summary, and the aggregator reaches providers and converters through the
 * container. The kind of a number matters throughout, because a value written as a 32-bit integer
 * is not found as a 64-bit one. The progress tests work on real storages over a preferences file
 * in a temporary folder, which the providers find through the DatabaseManager.
 */
#include <gtest/gtest.h>

#include "TempFolder.h"
#include "data/settings/SkillCheckStorage.h"
#include "data/snapshot/ForceLoadSnapshotComparer.h"
#include "data/snapshot/InstallDateSnapshotConverter.h"
#include "data/snapshot/InventorySnapshotProvider.h"
#include "data/snapshot/MetaDataSnapshotProvider.h"
#include "data/snapshot/PointsSnapshotComparer.h"
#include "data/snapshot/PointsSnapshotConverter.h"
#include "data/snapshot/SnapshotAggregator.h"
#include "data/statistics/StatisticsStorage.h"
#include "data/storage/DatabaseManager.h"
#include "data/storage/GenericStorage.h"
#include "data/storage/PreferencesStorage.h"
#include "engine/async/FrameLoop.h"
#include "engine/base/Clock.h"
#include "engine/data/preferences/Preferences.h"
#include "sdk/device/DeviceFacts.h"
#include "social/cloud/GeneralSnapshotProvider.h"

namespace data {
namespace {

using namespace engine;

TEST(Snapshot, KeepsNamedValuesOfExactKinds) {
    Snapshot snapshot;
    // The nested write replaces the plain text that stood under the same name, so a value that is
    // no map does not block it.
    snapshot.Write("Inventory", "no map").WriteNested("Inventory", "Hints", 3);
    snapshot.WriteNested("Progression", "Points", std::int64_t{500})
        .WriteNested("Events", "Battle", "Wins", true);
    EXPECT_EQ(*snapshot.TryReadNested<std::int64_t>("Progression", "Points"), 500);
    EXPECT_EQ(snapshot.TryReadNested<std::int64_t>("Inventory", "Hints"), nullptr) << "it holds a 32-bit one";
    EXPECT_EQ(*snapshot.TryReadNested<int>("Inventory", "Hints"), 3);
    EXPECT_TRUE(*snapshot.TryReadNested<bool>("Events", "Battle", "Wins"));
    // A path that ends at a map holds no bool, so the answer is null and not an error.
    EXPECT_EQ(snapshot.TryReadNested<bool>("Events", "Battle"), nullptr);
    EXPECT_EQ(snapshot.TryRead<Timestamp>("!SaveTime"), nullptr);
    EXPECT_EQ(snapshot.Read("!Version"), nullptr);

    // A snapshot can stand for one that does not exist. It is not valid, yet reading from it is
    // allowed and finds nothing.
    const Snapshot missing{std::nullopt};
    EXPECT_FALSE(missing.IsValid());
    EXPECT_EQ(missing.TryReadNested<int>("a", "b"), nullptr);
}

struct Wins {
    std::string race;
};

// Chosen by key as well as by result type, so several converters can make the same type. Convert
// ignores the snapshot and returns its own name, which tells the test who was picked.
struct RaceConverter : ISnapshotConverterT<Wins>, IKeyedSnapshotConverter<std::string> {
    explicit RaceConverter(std::string name) : race(std::move(name)) {}
    bool CanConvert(const std::string& key) const override { return key == race; }
    Wins Convert(const Snapshot&) const override { return {race}; }
    std::string race;
};

struct PointsProvider : ISnapshotProvider {
    std::int64_t points = 7;
    void Write(Snapshot& snapshot, const ISnapshotWriteOptions*) override {
        snapshot.WriteNested("Progression", "Points", points);
    }
    void Read(const Snapshot& snapshot, const ISnapshotReadOptions*) override {
        // The result is used unchecked, so the snapshot must hold the points as a 64-bit number,
        // as Write puts them there.
        points = *snapshot.TryReadNested<std::int64_t>("Progression", "Points");
    }
};

TEST(SnapshotAggregator, BuildsAppliesAndSumsUp) {
    PointsProvider provider;
    PointsSnapshotConverter points;
    RaceConverter sea("sea"), sky("sky");
    Container container;
    // The object itself is bound, not a copy, under both roles. The aggregator can thus write from
    // it and later read back into it, and the test sees the change.
    container.BindInstance<PointsProvider>(provider).As<ISnapshotReader, ISnapshotWriter>();
    container.BindInstance<PointsSnapshotConverter>(points).As<ISnapshotConverter>();
    container.BindInstance<RaceConverter>(sea).As<ISnapshotConverter>();
    container.Bind<SnapshotAggregator>().As<ISnapshotAggregator>();
    auto& aggregator = container.Resolve<ISnapshotAggregator>();

    const Snapshot snapshot = aggregator.Write();
    // Clearing the points between writing and reading makes sure that the 7 can only come from the
    // snapshot.
    provider.points = 0;
    aggregator.Read(snapshot);
    EXPECT_EQ(provider.points, 7);
    EXPECT_EQ(aggregator.Convert<PointsSnapshot>(snapshot).Points, 7);
    EXPECT_EQ(aggregator.Convert<std::string>(snapshot), "") << "nobody makes these";

    const std::vector<const ISnapshotConverter*> races{&sea, &sky};
    EXPECT_EQ(SnapshotConverter(races).Convert<Wins>(snapshot, std::string("sky")).race, "sky");
    // No converter accepts this key, so a default Wins with an empty race comes back instead of an
    // exception.
    EXPECT_EQ(SnapshotConverter(races).Convert<Wins>(snapshot, std::string("moon")).race, "");
}

class ProgressSnapshotTest : public testing::Test {
protected:
    ProgressSnapshotTest() {
        // Providers and comparers ask the database for storages by type, so these must be added
        // before a test uses them.
        database.AddSource(storage);
        database.AddSource(record);
        database.AddSource(skillCheck);
    }

    const TempFolder folder;
    FrameLoop loop;
    // From here on, members build on those above them, so their order must stay. They are
    // destroyed in reverse, which closes the preferences before the folder goes.
    Preferences preferences{folder / "prefs.db"};
    PreferencesStorage store{preferences};
    Container container;
    analytics::AnalyticEvents events{container};
    sdk::DeviceFacts device;
    GenericStorage storage{store, events, device};
    statistics::StatisticsStorage record{store};
    SkillCheckStorage skillCheck{store};
    DatabaseManager database{{}};
};

TEST_F(ProgressSnapshotTest, TheCurrenciesComeFromTheCloud) {
    InventorySnapshotProvider provider(database);
    storage.Hints.SetValue(3);
    storage.BonusLives.SetValue(4);

    Snapshot snapshot;
    provider.Write(snapshot, nullptr);
    EXPECT_EQ(*snapshot.TryReadNested<int>("Inventory", "Hints"), 3);
    // The zero differs from the 3 in the snapshot, so a restored value would show.
    storage.Hints.SetValue(0);
    provider.Read(snapshot, nullptr);
    EXPECT_EQ(storage.Hints, 0) << "this one never was in the cloud, where all integers have 64 bits";
    provider.Read(Snapshot().WriteNested("Inventory", "Hints", std::int64_t{9}), nullptr);
    EXPECT_EQ(storage.Hints, 9);
    // The last snapshot had no bonus lives, and a missing entry leaves the stored count alone.
    EXPECT_EQ(storage.BonusLives, 4);
}

TEST_F(ProgressSnapshotTest, MorePointsWinAndMakeAnOldHandOfANewcomer) {
    using data::SkillCheckState;
    social::GeneralSnapshotProvider provider(database);
    PointsSnapshotComparer comparer(database);
    record.Points.SetValue(100);
    Snapshot snapshot;
    provider.Write(snapshot, nullptr);
    EXPECT_EQ(comparer.CompareTo(snapshot), 0);
    // Missing or negative points count as a tie, so such a snapshot does not beat the 100 on the
    // device, nor does it lose.
    EXPECT_EQ(comparer.CompareTo(Snapshot()), 0);
    EXPECT_EQ(comparer.CompareTo(Snapshot().WriteNested("Progression", "Points", std::int64_t{-1})), 0);
    record.Points.SetValue(101);
    // The sign tells who wins: -1 with 101 points on the device against 100 in the snapshot, and 1
    // with 99 against 100.
    EXPECT_EQ(comparer.CompareTo(snapshot), -1);
    record.Points.SetValue(99);
    EXPECT_EQ(comparer.CompareTo(snapshot), 1);

    skillCheck.State.SetValue(SkillCheckState::Started);
    // Taking over points also ends a skill check that had started and turns off the automatic
    // opening of a level, as the player is no newcomer.
    provider.Read(snapshot, nullptr);
    EXPECT_EQ(record.Points, 100);
    EXPECT_FALSE(storage.IsAutoOpenLevel);
    EXPECT_EQ(preferences.GetInt("skill_check_state"), -1);
    skillCheck.State.SetValue(SkillCheckState::Completed);
    // An empty snapshot brings no points, so neither the completed skill check nor the 100 points
    // change.
    provider.Read(Snapshot(), nullptr);
    EXPECT_EQ(skillCheck.State.Value(), SkillCheckState::Completed);
    EXPECT_EQ(record.Points, 100);
}

TEST_F(ProgressSnapshotTest, ImpossiblePointsLeaveThoseOfTheDevice) {
    social::GeneralSnapshotProvider provider(database);
    record.Points.SetValue(100);
    // These are the nearest values outside the allowed range, one below 0 and one above the
    // largest count.
    for (const std::int64_t points : {std::int64_t{-1}, StoredCounts::Largest + 1}) {
        provider.Read(Snapshot().WriteNested("Progression", "Points", points), nullptr);
        EXPECT_EQ(record.Points, 100) << points;
    }
}

TEST(InstallDateSnapshotConverter, KnowsTheDayOnlyFromTheCloud) {
    // The clocks stand still, so that two readings of the time can be compared exactly. They have
    // to be released at the end, and a failed EXPECT does not prevent that, since it does not
    // leave the test.
    StopClocks(DateTime(2024, 5, 6).Ticks());
    const DateTime day(2020, 1, 2);
    const InstallDateSnapshotConverter converter;
    const auto convert = [&](SnapshotValue firstDay) {
        return converter.Convert(Snapshot().WriteNested("Statistics", "FirstDay", std::move(firstDay))).Date;
    };
    EXPECT_EQ(convert(Timestamp{day.Ticks()}), day);
    // Only a Timestamp counts as a first day. The same day as a DateTime is passed over, and the
    // present, here 6 May 2024, takes its place.
    EXPECT_EQ(convert(day), core::TimeProvider::Now());

    sdk::DeviceFacts device;
    Snapshot snapshot;
    MetaDataSnapshotProvider(device).Write(snapshot, nullptr);
    EXPECT_EQ(*snapshot.TryRead<std::string>("!Version"), device.version);
    EXPECT_EQ(*snapshot.TryRead<DateTime>("!SaveTime"), core::TimeProvider::Now());
    ReleaseClocks();
}

TEST(ForceLoadSnapshotComparer, LetsAMarkedSnapshotWin) {
    ForceLoadSnapshotComparer comparer;
    EXPECT_EQ(comparer.CompareTo(Snapshot()), 0);
    // The mark must be true to win; being present is not enough.
    EXPECT_EQ(comparer.CompareTo(Snapshot().Write("!ForceLoad", false)), 0);
    EXPECT_EQ(comparer.CompareTo(Snapshot().Write("!ForceLoad", true)), 1);
}

}  // namespace
}  // namespace data
