/*
 * Checks objects that each look after one stored value: numbers under a key, families of keys,
 * objects kept as JSON, and objects in files of their own. Setting a value writes it and raises
 * OnChanged, while the calls on the storage for merges and outside changes make the values reload
 * and raise their external events. DocValues has two storages so that a merge has a source and a
 * target, and it collects the events as text in the order they arrive.
 */
#include <sys/resource.h>

#include "TempFolder.h"
#include "libs/docstorage/Doubles.h"
#include "libs/docstorage/values/ContainerFileSerializable.h"
#include "libs/docstorage/values/DataStorageValueNested.h"
#include "libs/docstorage/values/StorageValueState.h"

namespace docstorage {
namespace {

struct DocValues : testing::Test {
    void Listen(StorageValueContainerInt& value) {
        value.OnChanged.Subscribe(&listener, [&](int now) { heard.push_back("set " + std::to_string(now)); });
        value.OnChangedExternally.Subscribe(
            &listener, [&](int now) { heard.push_back("outside " + std::to_string(now)); });
    }

    MemoryStorage storage;
    MemoryStorage other;
    FailureLog log;
    engine::Owner listener;
    std::vector<std::string> heard;
};

TEST_F(DocValues, OnlyAValueWithAFixedDefaultAnnouncesExternalChanges) {
    int builds = 0;
    StorageValueContainerInt fixed(storage, false, "a", 3);
    // The default is built anew at each read while nothing is stored, hence 1 and then 2.
    StorageValueContainerInt built(storage, false, "b", [&] { return ++builds; });
    Listen(fixed);
    Listen(built);
    EXPECT_EQ(fixed.GetValue(), 3);
    EXPECT_FALSE(fixed.HasValue());
    EXPECT_EQ(built.GetValue(), 1);
    EXPECT_EQ(built.GetValue(), 2);
    fixed.SetValue(5);
    storage.CallStorageChangedExternally();
    // The outside change is announced although the value is still 5, and the value with a built
    // default stays silent.
    EXPECT_THAT(heard, ElementsAre("set 5", "outside 5"));
    EXPECT_FALSE(StorageValueContainerBool(storage, false, "c", [] { return false; }).GetValue());
}

TEST_F(DocValues, AMergeCopiesMergedValuesThatDiffer) {
    StorageValueContainerInt equal(storage, true, "equal", 0);
    StorageValueContainerInt missing(storage, true, "missing", 3);
    StorageValueContainerInt unmerged(storage, false, "unmerged", 0);
    for (const char* key : {"equal", "missing", "unmerged"}) storage.SetInt(key, 9);
    other.SetInt("equal", 9);
    for (auto* value : {&equal, &missing, &unmerged}) Listen(*value);
    // Clears the count from the preparation above, so only writes made by the merge are counted.
    storage.writes = 0;
    storage.CallStorageMerged(other, storage);
    // The merge goes from the first argument to the second. "equal" is 9 on both sides, and
    // "unmerged" is not marked for merging. "missing" has no entry in the source, so its default 3
    // replaces the 9 and raises both events.
    EXPECT_THAT(heard, ElementsAre("set 3", "outside 3"));
    EXPECT_EQ(storage.writes, 1);
}

enum class Medal { Gold };

TEST_F(DocValues, AFamilyMergesItsWholeRangeAndSaysSoOnce) {
    DataStorageValueNestedInt<int> levels(storage, true, "level_{0}", -1, {1, 2, 3});
    levels.ValueExternallyChanged.Subscribe(&listener, [&] { heard.emplace_back("merged"); });
    levels.SetValue(2, 7);
    EXPECT_FALSE(levels.HasValue(1));
    other.SetInt("level_1", 4);
    storage.CallStorageMerged(storage, other);
    // The source never stored level 1, so its default -1 overwrites the 4 in the target. A merge
    // can therefore replace a real value with a default.
    EXPECT_EQ(other.GetInt("level_1", 0), -1);
    EXPECT_EQ(other.GetInt("level_2", 0), 7);
    EXPECT_EQ(other.GetInt("level_3", 0), -1);
    // Three levels were merged, but the family raises a single event.
    EXPECT_THAT(heard, ElementsAre("merged"));

    // The key is made from the name of the enum value, and a key outside the empty range can still
    // be set.
    DataStorageValueNestedString<Medal>(storage, false, "by_{0}", {}, {}).SetValue(Medal::Gold, "Ada");
    EXPECT_EQ(storage.GetString("by_Gold", {}), "Ada");
}

TEST_F(DocValues, AStateHoldsItsDefaultUnwrittenAndReloadsAfterChangesFromOutside) {
    StorageValueStateT<Hero> hero(storage, "hero", std::make_shared<SerializerObjectJson>(), log,
                                  [] { return std::make_shared<Hero>(10); });
    std::vector<int> levels;
    hero.OnChangedExternally.Subscribe(&listener, [&](const auto& now) { levels.push_back(now->level); });
    EXPECT_EQ(hero.GetValue()->level, 10);
    // Reading built the default object but did not store it.
    EXPECT_FALSE(storage.Has("hero"));
    hero.SetValue(std::make_shared<Hero>(11));
    EXPECT_EQ(storage.GetString("hero", {}), R"({"level":11})");

    other.SetString("hero", R"({"level":12})");
    storage.CallStorageMerged(other, storage);
    storage.SetString("hero", "{broken");
    storage.CallStorageChangedExternally();
    // The merge brings in 12. The broken text is then logged and replaced by a new default of 10,
    // which is announced as well. The 11 is absent because it was set from inside.
    EXPECT_THAT(levels, ElementsAre(12, 10));
    EXPECT_THAT(log.failures, ElementsAre(StartsWith("Cant parse json for key hero ")));
}

struct Pet {
    // Makes the class polymorphic, so the real class of an object can be told at run time.
    virtual ~Pet() = default;
};
struct Cat : Pet {
    int lives = 9;
    static void Fields(auto& f) { f("lives", &Cat::lives); }
};

TEST_F(DocValues, AStateIgnoresObjectsOfAnotherClass) {
    FactoryStorageValueStateJson factory(storage, [] { return std::make_shared<SerializerEngineJson>(); });
    const auto pet = factory.CreateProviderState<Cat, Pet>("pet", log);
    pet->OnChanged.Subscribe(&listener, [&](const auto&) { heard.emplace_back("set"); });
    // The interface takes any Pet but the state is stored as a Cat. A plain Pet and a null are
    // dropped without a write or an event.
    pet->SetValue(std::make_shared<Pet>());
    pet->SetValue(nullptr);
    EXPECT_FALSE(storage.Has("pet"));
    // The default Cat is not stored by being read; setting it is what writes it.
    pet->SetValue(pet->GetValue());
    EXPECT_EQ(storage.GetString("pet", {}), R"({"lives":9})");
    EXPECT_THAT(heard, ElementsAre("set"));
}

TEST_F(DocValues, AFileIsWrittenOnlyBySettingAndABrokenOneGivesANewObject) {
    const TempFolder folder;
    const std::string path = folder / "saves/hero.json";
    ContainerFileSerializable<Hero> file(path, log, [] { return std::make_shared<Hero>(10); });
    EXPECT_EQ(file.GetValue()->level, 10);
    EXPECT_FALSE(engine::FileExists(path));
    // With the last argument true, reading waits for the first GetValue, so this object sees the 2
    // that is saved after its construction.
    ContainerFileSerializable<Hero> lazy(path, log, {}, nullptr, true);
    // The folder "saves" does not exist yet, so saving has to create it.
    file.SetValue(std::make_shared<Hero>(2));
    EXPECT_EQ(lazy.GetValue()->level, 2);

    engine::WriteFile(path, "{broken");
    EXPECT_EQ(ContainerFileSerializable<Hero>(path, log).GetValue()->level, 0);
    EXPECT_EQ(log.failures.size(), 1u);
    // The broken file is left as it is. Only a later SetValue would replace it.
    EXPECT_EQ(engine::ReadFile(path), "{broken");
}

TEST_F(DocValues, AFailedSaveIsLoggedAndTheNewObjectIsStillAnnounced) {
    const TempFolder folder;
    engine::WriteFile(folder / "file", "");
    // "file" is an ordinary file, so nothing can be created beneath it and the save must fail.
    ContainerFileSerializable<Hero> file(folder / "file/hero.json", log, {}, nullptr, true);
    int announced = 0;
    file.OnChanged.Subscribe(&listener, [&](const auto& now) { announced = now->level; });
    file.SetValue(std::make_shared<Hero>(2));
    EXPECT_EQ(announced, 2);
    EXPECT_FALSE(log.failures.empty());
}

TEST_F(DocValues, AKillDuringASaveLeavesTheOldOrTheNewObject) {
    const TempFolder folder;
    // The saved text {"level":2} is 11 bytes long. Limits of 0, 5 and 10 stop the save before it
    // is complete and the old object must survive, while 11 is just enough for the new one.
    // Writing straight over the old file would leave five broken bytes at limit 5.
    const std::string path = folder / "hero.json";
    // A limit on the length of files kills the process at exactly that byte of its write.
    for (const auto& [bytes, level] : std::map<rlim_t, int>{{0, 1}, {5, 1}, {10, 1}, {11, 2}}) {
        ContainerFileSerializable<Hero> file(path, log);
        file.SetValue(std::make_shared<Hero>(1));
        const pid_t saver = StartProcess([&] {
            // Going over the limit raises SIGXFSZ, and the handler turns it into a kill that no
            // code can catch, so no cleanup follows.
            signal(SIGXFSZ, [](int) { raise(SIGKILL); });
            const rlimit limit{bytes, bytes};
            // The limit is set in the child alone, so the test itself can go on writing files.
            setrlimit(RLIMIT_FSIZE, &limit);
            file.SetValue(std::make_shared<Hero>(2));
        });
        waitpid(saver, nullptr, 0);
        EXPECT_EQ(ContainerFileSerializable<Hero>(path, log).GetValue()->level, level) << bytes;
    }
    // A half-written file would have been logged as broken when it was read back.
    EXPECT_THAT(log.failures, IsEmpty());
}

}  // namespace
}  // namespace docstorage
