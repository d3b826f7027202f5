/*
 * Tests when features open: on being asked for, in turns after an update, or at once if they do
 * not queue. Four fake features and fake statistics are bound in a container with the real
 * activators. Load() plays the start of the app, Complete() a finished level, and Open() asks for
 * the features and lists those that are open. The fakes share the count of finished levels, which
 * decides whether they can open.
 */
#include <gtest/gtest.h>

#include "core/features/FeaturesActivationSettings.h"
#include "core/features/FeaturesActivator.h"
#include "core/features/IFeatureActivator.h"
#include "core/features/SequentialFeaturesActivator.h"
#include "data/statistics/ILevelStatistics.h"
#include "data/statistics/IStatisticsManager.h"

namespace core {
namespace {

using namespace engine;

// This is global because the features read it without a link to the fixture; the fixture's
// constructor sets it back for the next test.
int finished = 0;

// The letter makes each feature a type of its own, so that it has its own key and can be asked for
// by type.
template <char Name>
struct Feature final : FeatureActivator<Feature<Name>> {
    // The method has the same name as its return type, which therefore needs the namespace in
    // front.
    core::LayoutPlacement LayoutPlacement() const override { return place; }
    // One number serves as the priority and as the count of levels needed, so a test cannot set
    // them apart.
    int Priority() const override { return levels; }
    bool IsActive() const override { return isOpen; }
    bool IsSequenced() const override { return isSequenced; }
    std::vector<TypeKey> Dependencies() const override { return needs; }
    bool CanActivate() const override { return finished >= levels; }
    void Activate() override { isOpen = true; }

    core::LayoutPlacement place = LayoutPlacement::MainScreen;
    int levels = 0;
    bool isSequenced = true;
    std::vector<TypeKey> needs;
    bool isOpen = false;
};

struct Totals final : statistics::IStatisticsManager {
    struct Levels final : statistics::ILevelStatistics {
        std::int64_t StartedCount() const override { return 0; }
        std::int64_t FinishedCount() const override { return 0; }
        std::int64_t ActiveCount() const override { return 0; }
        std::int64_t PerfectWinsCount() const override { return 0; }
        int WinPercentage() const override { return 0; }
        std::int64_t BestStreak() const override { return 0; }
        std::int64_t BestTime() const override { return 0; }
    } levels;

protected:
    // The cast to the interface must come before the type is lost, because a void pointer may be
    // cast back only to the type it came from.
    void* Find(PartType) override { return static_cast<statistics::ILevelStatistics*>(&levels); }
    void* FindWhere(const Match&) override { return nullptr; }
};

class FeaturesActivatorTest : public testing::Test {
protected:
    FeaturesActivatorTest() {
        finished = 0;
        container.BindInstance(a).As<IFeatureActivator>();
        container.BindInstance(b).As<IFeatureActivator>();
        container.BindInstance(c).As<IFeatureActivator>();
        container.BindInstance(d).As<IFeatureActivator>();
        container.BindInstance(totals).As<statistics::IStatisticsManager>();
        container.Bind<FeaturesActivator>().As<IFeaturesActivator, IAppLoadedListener>();
        container.Bind<SequentialFeaturesActivator>().As<ISequentialFeaturesActivator, IAppLoadedListener>();
    }

    void Load() {
        for (auto* listener : container.ResolveAll<IAppLoadedListener>()) listener->OnAppLoaded();
    }
    void Complete() {
        // The count goes up before the signal, so that listeners asking CanActivate() already see
        // the new level.
        ++finished;
        totals.levels.LevelCompleted.Raise();
    }
    // Returns the features that are open to somebody who asks for all of them.
    std::string Open() {
        // Asking is not without effect: IsActive() can open a feature that is ready. The feature
        // '?' is never bound, so it must not show up in the text.
        auto& features = container.Resolve<IFeaturesActivator>();
        std::string open;
        if (features.IsActive<Feature<'a'>>()) open += 'a';
        if (features.IsActive<Feature<'b'>>()) open += 'b';
        if (features.IsActive<Feature<'c'>>()) open += 'c';
        if (features.IsActive<Feature<'d'>>()) open += 'd';
        if (features.IsActive<Feature<'?'>>()) open += '?';
        return open;
    }

    Feature<'a'> a;
    Feature<'b'> b;
    Feature<'c'> c;
    Feature<'d'> d;
    Totals totals;
    Container container;
};

TEST_F(FeaturesActivatorTest, AFeatureOpensWhenItIsAskedForAndStaysOpen) {
    a.levels = 1;
    b.levels = 1;
    b.needs = {KeyOf<Feature<'a'>>()};
    c.levels = d.levels = 9;
    Load();
    EXPECT_EQ(Open(), "");
    Complete();
    // The finished level alone opens nothing; the question for b below opens b and, before it, the
    // a that it needs.
    EXPECT_FALSE(a.isOpen);
    EXPECT_TRUE(container.Resolve<IFeaturesActivator>().IsActive<Feature<'b'>>());
    EXPECT_TRUE(a.isOpen) << "the other one needs it";
    finished = 0;
    EXPECT_EQ(Open(), "ab");
}

TEST_F(FeaturesActivatorTest, ThoseThatCouldAllOpenAfterAnUpdateTakeTurns) {
    // Ten levels are finished before the app loads, as for a player whose update brings several
    // features at once.
    finished = 10;
    a.levels = b.levels = c.levels = 5;
    c.place = LayoutPlacement::GameScreen;
    d.levels = 3;
    Load();
    // The lowest number goes first, so d with 3 opens alone. Then a and c, both with 5, open
    // together as their places differ, while b shares its place with a and waits for another
    // level.
    EXPECT_EQ(Open(), "d");
    Complete();
    EXPECT_EQ(Open(), "acd") << "each in a place of its own";
    Complete();
    EXPECT_EQ(Open(), "abcd");
}

TEST_F(FeaturesActivatorTest, SomeNeverWait) {
    // Here a does not queue, b is open already and c has nobody to wait for. Only d lacks a level,
    // and it opens as soon as that is finished.
    a.isSequenced = false;
    b.isOpen = true;
    d.levels = 1;
    Load();
    EXPECT_EQ(Open(), "abc");
    Complete();
    EXPECT_EQ(Open(), "abcd") << "what becomes possible later does not queue";
}

TEST(FeaturesActivationSettings, CountLevels) {
    FeaturesActivationSettings settings;
    settings.Parse(R"({"daily": 5, "events": -2, "battle": "soon"})");
    // A negative number, a text and a missing name all count as 0 levels.
    EXPECT_EQ(settings.GetLevelsToOpen("daily"), 5);
    EXPECT_EQ(settings.GetLevelsToOpen("events"), 0);
    EXPECT_EQ(settings.GetLevelsToOpen("battle"), 0);
    EXPECT_EQ(settings.GetLevelsToOpen("other"), 0);
}

}  // namespace
}  // namespace core
