#include <gtest/gtest.h>

#include "data/snapshot/SnapshotAggregator.h"

using namespace engine;

namespace data {
namespace {

TEST(Snapshot, KeepsNamedValuesOfExactKinds) {
    Snapshot snapshot;
    snapshot.Write("Inventory", "no map").WriteNested("Inventory", "Hints", 3);
    snapshot.WriteNested("Progression", "Points", std::int64_t{500})
        .WriteNested("Events", "Battle", "Wins", true);
    EXPECT_EQ(*snapshot.TryReadNested<std::int64_t>("Progression", "Points"), 500);
    EXPECT_EQ(snapshot.TryReadNested<std::int64_t>("Inventory", "Hints"), nullptr) << "it holds a 32-bit one";
    EXPECT_EQ(*snapshot.TryReadNested<int>("Inventory", "Hints"), 3);
    EXPECT_TRUE(*snapshot.TryReadNested<bool>("Events", "Battle", "Wins"));
    EXPECT_EQ(snapshot.TryReadNested<bool>("Events", "Battle"), nullptr);
    EXPECT_EQ(snapshot.TryRead<Timestamp>("!SaveTime"), nullptr);
    EXPECT_EQ(snapshot.Read("!Version"), nullptr);

    const Snapshot missing{std::nullopt};
    EXPECT_FALSE(missing.IsValid());
    EXPECT_EQ(missing.TryReadNested<int>("a", "b"), nullptr);
}

struct Points {
    std::int64_t value = 0;
};
struct Wins {
    std::string race;
};

struct PointsConverter : ISnapshotConverterT<Points> {
    Points Convert(const Snapshot& snapshot) const override {
        const auto* points = snapshot.TryRead<std::int64_t>("Points");
        return {points ? *points : 0};
    }
};
struct RaceConverter : ISnapshotConverterT<Wins>, IKeyedSnapshotConverter<std::string> {
    explicit RaceConverter(std::string name) : race(std::move(name)) {}
    bool CanConvert(const std::string& key) const override { return key == race; }
    Wins Convert(const Snapshot&) const override { return {race}; }
    std::string race;
};

struct PointsProvider : ISnapshotProvider {
    std::int64_t points = 7;
    void Write(Snapshot& snapshot, const ISnapshotWriteOptions*) override {
        snapshot.Write("Points", points);
    }
    void Read(const Snapshot& snapshot, const ISnapshotReadOptions*) override {
        points = *snapshot.TryRead<std::int64_t>("Points");
    }
};

TEST(SnapshotAggregator, BuildsAppliesAndSumsUp) {
    PointsProvider provider;
    PointsConverter points;
    RaceConverter sea("sea"), sky("sky");
    Container container;
    container.BindInstance<PointsProvider>(provider).As<ISnapshotReader, ISnapshotWriter>();
    container.BindInstance<PointsConverter>(points).As<ISnapshotConverter>();
    container.BindInstance<RaceConverter>(sea).As<ISnapshotConverter>();
    container.Bind<SnapshotAggregator>().As<ISnapshotAggregator>();
    auto& aggregator = container.Resolve<ISnapshotAggregator>();

    const Snapshot snapshot = aggregator.Write();
    provider.points = 0;
    aggregator.Read(snapshot);
    EXPECT_EQ(provider.points, 7);
    EXPECT_EQ(aggregator.Convert<Points>(snapshot).value, 7);
    EXPECT_EQ(aggregator.Convert<std::string>(snapshot), "") << "nobody makes these";

    const std::vector<const ISnapshotConverter*> races{&sea, &sky};
    EXPECT_EQ(SnapshotConverter(races).Convert<Wins>(snapshot, std::string("sky")).race, "sky");
    EXPECT_EQ(SnapshotConverter(races).Convert<Wins>(snapshot, std::string("moon")).race, "");
}

}  // namespace
}  // namespace data
