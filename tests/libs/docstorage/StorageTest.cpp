/*
 * Sends typed values through the whole chain of storage layers and then checks the layers one by
 * one. In StorageChain a call goes from the cache through the key map and the guard to the
 * preferences on disk. The guard refuses reads and writes until the loader has run, so a test must
 * call Load before it expects a value to pass. The other tests put a MemoryStorage under a layer
 * and use its contents and write count to see what got through.
 */
#include <cmath>

#include "TempFolder.h"
#include "engine/async/FrameLoop.h"
#include "engine/data/preferences/Preferences.h"
#include "libs/docstorage/Doubles.h"
#include "libs/docstorage/storage/StorageDecorators.h"
#include "libs/docstorage/storage/StoragePreferences.h"

namespace docstorage {
namespace {

struct InstantLoader final : ILoaderAsync {
    // Finishes without waiting for anything, so the tests can drop the task and rely on isLoaded
    // right after the call.
    engine::Task<ResponseLoader> Load() override {
        isLoaded = true;
        co_return ResponseLoader{true};
    }
    bool IsLoaded() const override { return isLoaded; }
    void Clear() override { isLoaded = false; }

    bool isLoaded = false;
};

// Members are built from top to bottom and each layer is given one declared above it, so their
// order must not change.
struct StorageChain {
    explicit StorageChain(const std::string& path) : preferences(path) {}

    engine::FrameLoop loop;
    engine::Preferences preferences;
    StoragePreferences plain{preferences};
    InstantLoader loader;
    GuardOperateDataByLoader guard{loader};
    StorageGuarded guarded{plain, guard};
    // Turns "coins" into "user_coins" below the cache, so the preferences never see the short key.
    KeysCacheTemplate keys{"user_{0}"};
    StorageKeysCache mapped{guarded, keys};
    StorageCached storage{mapped};
};

TEST(DocStorage, ValuesPassCacheKeyMapAndGuardAndAreReadByANewProcess) {
    const TempFolder folder;
    // One value of each kind, none of them zero, so a default can't be mistaken for a value read
    // back. 1 << 40 would not fit into 32 bits.
    const std::map<std::string, StoredValue> values = {{"coins", 7},
                                                       {"volume", 0.25f},
                                                       {"name", Text("Ada")},
                                                       {"seen", true},
                                                       {"big", std::int64_t{1} << 40},
                                                       {"day", engine::DateTime(2026, 3, 5)}};
    const pid_t writer = StartProcess([&] {
        StorageChain chain(folder / "prefs.db");
        chain.storage.SetInt("too early", 1);
        // This write is refused, which must not make the cache skip the same write below.
        chain.storage.SetInt("coins", 7);
        (void)chain.loader.Load();
        for (const auto& [key, value] : values) chain.storage.Write(key, value);
        // Gives work that was put off to the next frame its chance to run before the process dies.
        chain.loop.RunFrame(0.02);
        // Killed inside the action, because returning from it would destroy the chain, and a save
        // made there could hide one that is missing here.
        raise(SIGKILL);
    });
    // The file must not be opened before the writer has ended.
    waitpid(writer, nullptr, 0);

    StorageChain chain(folder / "prefs.db");
    // The file already holds 7, but the guard refuses until Load. The refusal must not stay in the
    // cache either, or the reads below would fail.
    EXPECT_EQ(chain.storage.GetInt("coins", -1), -1);
    EXPECT_FALSE(chain.storage.Has("coins"));
    EXPECT_FALSE(chain.storage.HasInt("coins"));
    (void)chain.loader.Load();
    // ZeroLike gives a default of the same kind as the value, and that kind decides how the key is
    // read.
    for (const auto& [key, value] : values)
        EXPECT_TRUE(chain.storage.Read(key, ZeroLike(value)) == value) << key;
    EXPECT_FALSE(chain.storage.Has("too early"));
    EXPECT_EQ(chain.preferences.GetInt("user_coins"), 7);
}

TEST(DocStorage, PreferencesKeepBoolsAsNumbersAndLongsAsText) {
    const TempFolder folder;
    StorageChain chain(folder / "prefs.db");
    IStorage& storage = chain.plain;
    storage.SetBool("flag", true);
    EXPECT_EQ(storage.GetInt("flag", 0), 1);
    storage.SetInt("flag", 2);
    // A bool is true only when the stored number is 1. The key exists, so 2 gives false and not
    // the default.
    EXPECT_FALSE(storage.GetBool("flag", true));
    EXPECT_THROW(storage.GetLong("flag", 0), std::invalid_argument);
    storage.SetLong("long", -42);
    EXPECT_EQ(storage.GetString("long", {}), "-42");
    // The check for a type doesn't look at what is stored: a long kept as text also counts as a
    // float.
    EXPECT_TRUE(storage.HasFloat("long"));
    EXPECT_EQ(storage.GetString("missing", {}), std::nullopt);
    EXPECT_EQ(storage.GetLong("missing", 3), 3);
}

TEST(DocStorage, TheCacheSparesRepeatedReadsAndEqualWrites) {
    MemoryStorage inner;
    StorageCached cached(inner);
    inner.SetInt("a", 1);
    EXPECT_EQ(cached.GetInt("a", 0), 1);
    inner.SetInt("a", 2);
    EXPECT_EQ(cached.GetInt("a", 0), 1);
    cached.ClearCacheOfData();
    EXPECT_EQ(cached.GetInt("a", 0), 2);

    inner.writes = 0;
    // NaN is not equal to itself, so a plain comparison would write it twice. Expected are one
    // write for NaN and one for 1, then two for "x" and "X", four in all.
    for (const float value : {NAN, NAN, 1.f, 1.f}) cached.SetFloat("f", value);
    for (const char* value : {"x", "x", "X"}) cached.SetString("s", value);
    EXPECT_EQ(inner.writes, 4);
}

TEST(DocStorage, TheCacheNeverSwallowsAWriteThatIsNeeded) {
    MemoryStorage inner;
    SwitchedGuard guard;
    guard.canRead = guard.canWrite = true;
    StorageGuarded guarded(inner, guard);
    StorageCached cached(guarded);

    EXPECT_EQ(cached.GetInt("a", 5), 5);
    // Unlike the cache of states, this one does not remember a default; otherwise 5 would come
    // back here and the write of 5 below would be skipped.
    EXPECT_EQ(cached.GetInt("a", 7), 7);
    EXPECT_FALSE(cached.Has("a"));
    cached.SetInt("a", 5);
    EXPECT_EQ(inner.GetInt("a", 0), 5) << "after the value was read as a default";

    cached.SetString("a", "text");
    // The cache knew 5 for this key before the text replaced it. An old int left there would make
    // this write look needless.
    cached.SetInt("a", 5);
    EXPECT_EQ(inner.GetInt("a", 0), 5) << "after the key held another type";

    guard.canWrite = false;
    cached.SetInt("a", 6);
    // The refused 6 is not remembered, so the old value is still read and the repeated write goes
    // through later.
    EXPECT_EQ(cached.GetInt("a", 0), 5);
    guard.canWrite = true;
    cached.SetInt("a", 6);
    EXPECT_EQ(inner.GetInt("a", 0), 6) << "after the same write was refused";
}

TEST(DocStorage, ACompositeWritesToAllAndReadsFromTheFirstThatHasTheType) {
    MemoryStorage first;
    MemoryStorage second;
    StorageComposite both({first, second});
    first.SetString("a", "text");
    second.SetInt("a", 2);
    // The first storage has the key but as text, so the search goes on to the second.
    EXPECT_EQ(both.GetInt("a", 9), 2);
    EXPECT_FALSE(both.HasBool("a"));
    EXPECT_EQ(both.GetInt("missing", 9), 9);
    both.SetInt("b", 3);
    EXPECT_EQ(second.GetInt("b", 0), 3);
    second.SetInt("b", 4);
    // Both storages got 3 and only the second was changed to 4, so the first one decides.
    EXPECT_EQ(both.GetInt("b", 0), 3);
    EXPECT_FALSE(StorageComposite({}).Has("a"));
}

TEST(DocStorage, KeysAreBuiltOnce) {
    EXPECT_EQ(KeysCacheBase().GetKey("a.b"), "a.b");
    EXPECT_EQ(KeysCacheConcatenated("p_").GetKey("a.b"), "p_a.b");
    EXPECT_EQ(KeysCacheSymbolReplaced('.', '_').GetKey("a.b.c"), "a_b_c");
    EXPECT_EQ(KeysCacheTemplate("").GetKey("a.b"), "a.b");

    int builds = 0;
    KeysCacheBuilder keys("box", [&](const std::string& key, const std::string& storage) {
        return storage + std::to_string(++builds) + key;
    });
    keys.GetKey("a");
    // The counter is part of the key: building it a second time would give "box2a".
    EXPECT_EQ(keys.GetKey("a"), "box1a");

    MemoryStorage inner;
    KeysCacheBuilder none("box", nullptr);
    // A missing builder is accepted at construction and reported when a key is first needed.
    EXPECT_THROW(StorageKeysCache(inner, none).SetInt("a", 1), std::invalid_argument);
}

}  // namespace
}  // namespace docstorage
