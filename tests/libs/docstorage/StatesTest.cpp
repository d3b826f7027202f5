/*
 * Runs the storages of keyed states over plain maps: as text in preferences, behind a cache,
 * behind a guard, made on demand, and nested. MemoryStates is the innermost layer, so a test can
 * change it directly and see whether an outer layer notices. MemoryStatesFactory keeps a reference
 * to every container it makes, which lets the tests count them and look into them after they were
 * dropped elsewhere.
 */
#include "TempFolder.h"
#include "engine/async/FrameLoop.h"
#include "libs/docstorage/Doubles.h"
#include "libs/docstorage/states/StorageStatesOnDemand.h"
#include "libs/docstorage/states/StorageStatesPreferences.h"

namespace docstorage {
namespace {

struct MemoryStates final : IStorageStates<int> {
    StateKeys KeysOfStates() override {
        std::vector<std::string> keys;
        for (const auto& entry : states) keys.push_back(entry.first);
        return keys;
    }
    void SetState(const std::string& key, const int& value) override { states[key] = value; }
    std::optional<int> GetState(const std::string& key, const std::optional<int>& defaultValue) override {
        // A missing key gives the default back without storing it. The check must come first, as
        // indexing the map would insert an entry.
        return Has(key) ? states[key] : defaultValue;
    }
    void DeleteState(const std::string& key) override { states.erase(key); }
    bool Has(const std::string& key) override { return states.contains(key); }

    std::map<std::string, int> states;
};

struct MemoryStatesFactory final : IFactoryStorageStates<int> {
    SharedStates<int> CreateStateContainer() override {
        return made.emplace_back(std::make_shared<MemoryStates>());
    }

    std::vector<SharedStates<int>> made;
};

TEST(DocStates, PreferencesKeepStatesAsTextAndLeaveABrokenOneAlone) {
    const TempFolder folder;
    engine::FrameLoop loop;
    engine::Preferences preferences(folder / "prefs.db");
    FailureLog log;
    StorageStatesPreferences<Hero> states(preferences, log);
    states.SetState("a", Hero{2});
    EXPECT_EQ(states.GetState("a", {}), Hero{2});
    preferences.SetString("a", "{broken");
    // Text that cannot be parsed gives the caller's default and one log entry. It is not
    // overwritten, so the stored data can still be recovered.
    EXPECT_EQ(states.GetState("a", Hero{9}), Hero{9});
    EXPECT_EQ(log.failures.size(), 1u);
    EXPECT_EQ(preferences.GetString("a"), "{broken");
    states.DeleteState("a");
    EXPECT_FALSE(states.Has("a"));
    EXPECT_THROW(states.KeysOfStates(), NotSupportedError);
}

TEST(DocStates, TheCacheRemembersEvenADefaultButWritesEverything) {
    MemoryStates inner;
    KeysCacheConcatenated keys("p_");
    StorageStatesKeysCache<int> mapped(inner, keys);
    StorageStatesCached<int> cached(mapped);
    EXPECT_EQ(cached.GetState("a", 5), 5);
    // The first default was remembered as if it were the value, so the new default 7 is ignored.
    // Has still reports what is stored.
    EXPECT_EQ(cached.GetState("a", 7), 5);
    EXPECT_FALSE(cached.Has("a"));
    // Equal to the remembered 5 and still passed on. Skipping it would lose the state, because 5
    // was never stored.
    cached.SetState("a", 5);
    // The keys come back in their stored form, with the prefix, not in the form the caller used.
    EXPECT_THAT(*cached.KeysOfStates(), ElementsAre("p_a"));
    inner.SetState("p_a", 6);
    cached.ClearCacheOfData();
    EXPECT_EQ(cached.GetState("a", 7), 6);
    cached.DeleteState("a");
    EXPECT_EQ(cached.GetState("a", 7), 7);
}

TEST(DocStates, ARefusingGuardHidesAllButTheKeys) {
    MemoryStates inner;
    // A null guard permits everything, which is how the first state gets in.
    StorageStatesGuarded<int>(inner, nullptr).SetState("a", 1);
    SwitchedGuard guard;
    StorageStatesGuarded<int> guarded(inner, &guard);
    guarded.SetState("b", 2);
    guarded.DeleteState("a");
    EXPECT_EQ(guarded.GetState("a", 9), 9);
    EXPECT_FALSE(guarded.Has("a"));
    // The keys are listed even while reading is refused. They also show that the refused write and
    // delete changed nothing.
    EXPECT_THAT(*guarded.KeysOfStates(), ElementsAre("a"));
    guard.canRead = true;
    EXPECT_EQ(guarded.GetState("a", 9), 1);
}

TEST(DocStates, ASingleStorageIsMadeOnceAndDeletesPastItsGuard) {
    MemoryStatesFactory factory;
    SwitchedGuard guard;
    StorageStatesSingle<int> single(factory, &guard);
    single.SetState("a", 1);
    EXPECT_EQ(single.GetState("a", 9), 9);
    EXPECT_FALSE(single.KeysOfStates());
    // A refused call does not create the container either, so the factory is still unused.
    EXPECT_TRUE(factory.made.empty());

    guard.canWrite = true;
    single.SetState("a", 1);
    single.SetState("b", 2);
    EXPECT_FALSE(single.Has("a"));
    guard.canWrite = false;
    // Deleting works although writing is refused, unlike in StorageStatesGuarded, where the same
    // guard stops it.
    single.DeleteState("a");
    guard.canRead = true;
    EXPECT_THAT(*single.KeysOfStates(), ElementsAre("b"));
    EXPECT_EQ(factory.made.size(), 1u);
}

TEST(DocStates, NestedStoragesAreMadeByAskingAndListTheirInnerKeys) {
    MemoryStatesFactory factory;
    StorageStatesNested<int> nested(factory);
    // True for a key that was never set, since a nested storage is made when it is asked for.
    EXPECT_TRUE(nested.Has("one"));
    (*nested.GetState("one", {}))->SetState("a", 1);
    (*nested.GetState("two", {}))->SetState("b", 2);
    // Lists the keys inside the nested storages, not the names "one" and "two".
    EXPECT_THAT(*nested.KeysOfStates(), ElementsAre("a", "b"));
    nested.DeleteState("one");
    EXPECT_THAT(*nested.KeysOfStates(), ElementsAre("b"));
    // Deleting drops the nested storage from the outer one but does not empty it; the factory's
    // reference still sees its state.
    EXPECT_TRUE(factory.made[0]->Has("a"));
    EXPECT_THROW(nested.SetState("one", factory.made[0]), NotSupportedError);
}

}  // namespace
}  // namespace docstorage
