/*
 * Stores documents and single states as fields of larger bucket documents and checks what reaches
 * those buckets. In-memory sheets stand in for the bucket documents and count their changes, so a
 * test can see whether a write went through. The later tests build on this: a provider finds or
 * makes a document in the collection, and the storages on top of it add conversion to text,
 * comparison, serialization and caching. Tests switch the loaded flag of a collection by hand to
 * see what happens to reads and writes before its data is there.
 */
#include <cmath>

#include "libs/docstorage/Doubles.h"
#include "libs/docstorage/documents/ProviderDocumentFromCollection.h"
#include "libs/docstorage/documents/StorageDocument.h"
#include "libs/docstorage/documents/StorageStatesDocument.h"

namespace docstorage {
namespace {

struct Sheet final : IDocumentStored {
    const std::string& Id() const override { return id; }
    SharedFields GetData() const override { return fields; }
    void AddFieldChange(const std::string& key, const Field& value) override {
        ++changes;
        // A field without a value removes the key, so Keys() tells which entries a bucket still
        // holds.
        value.has_value() ? fields->Set(key, value) : fields->Remove(key);
    }
    // Deletion leaves a mark and keeps the fields, so a test can still look at the sheet
    // afterwards.
    void Delete() override { isDeleted = true; }

    std::string id;
    SharedFields fields = std::make_shared<FieldMap>();
    int changes = 0;
    bool isDeleted = false;
};

// A collection that shows the bucket documents it has made, by number.
template <class Base>
struct SheetCollection final : Base {
    using Base::Base;
    bool IsLoaded() const override { return isLoaded; }
    std::shared_ptr<Sheet> CreateNewDocumentBucket(int number) override {
        // A number used twice would replace the sheet kept under it, so tests that look up sheets
        // by number rely on bucket numbers being unique.
        return sheets[number] = std::make_shared<Sheet>();
    }

    bool isLoaded = true;
    std::map<int, std::shared_ptr<Sheet>> sheets;
};
using SheetDocuments = SheetCollection<ProviderCollectionFieldedBucketBase<Sheet>>;
template <class TState>
using SheetStates = SheetCollection<ProviderCollectionStatesBucketBase<TState, Sheet>>;

TEST(DocBuckets, ANewBucketOpensWhenAllAreFull) {
    // Three documents need one bucket without a limit, two with a limit of 2 and one with a limit
    // of 3. A limit of 0 still lets a bucket take one document, hence three.
    for (const auto& [limit, buckets] : std::map<int, std::size_t>{{NoLimit, 1}, {0, 3}, {2, 2}, {3, 1}}) {
        SheetDocuments collection(limit);
        for (const char* id : {"a", "b", "c"}) collection.CreateDocumentAndAdd(id);
        EXPECT_EQ(collection.sheets.size(), buckets) << limit;
        // Making a document writes nothing to the bucket until one of its fields changes.
        EXPECT_EQ(collection.sheets.at(1)->changes, 0);
        EXPECT_EQ(collection.GetDocument("c")->Id(), "c");
        EXPECT_FALSE(collection.GetDocument("d"));
    }
}

TEST(DocBuckets, ABucketIsRebuiltFromItsDocumentWhateverTheFieldsHold) {
    const auto sheet = std::make_shared<Sheet>();
    // The BucketDocuments object is gone after this line, yet the document it made goes on writing
    // to the sheet.
    const auto written = BucketDocuments<Sheet>(sheet, NoLimit).CreateDocumentAndAdd("map");
    written->AddFieldChange("x", 1);
    written->AddFieldChange("y", Field());
    sheet->AddFieldChange("number", 7);

    const BucketDocuments<Sheet> documents(sheet, NoLimit);
    // Written after documents was built and therefore not among its keys below: a bucket takes in
    // its fields when it is constructed.
    written->AddFieldChange("later", 1);
    EXPECT_THAT(documents.GetDocument("map")->GetData()->Keys(), ElementsAre("x", "y"));
    // The 7 is no map of fields, so it is shown as a document without fields rather than as an
    // error.
    EXPECT_EQ(documents.GetDocument("number")->GetData()->Count(), 0);
    const BucketStates<int, Sheet> states(sheet, NoLimit);
    EXPECT_EQ(states.GetState("number"), 7);
    // HasState asks for the key and GetState also for the type, so a map counts as present but
    // gives no int.
    EXPECT_TRUE(states.HasState("map"));
    EXPECT_EQ(states.GetState("map"), std::nullopt);
}

TEST(DocBuckets, DeletingADocumentSparesItsNeighbours) {
    SheetDocuments collection(NoLimit);
    for (const char* id : {"a", "b"}) collection.CreateDocumentAndAdd(id)->AddFieldChange("x", 1);
    // Deleting a document that lives in a bucket removes its field there; the bucket document with
    // the neighbours must survive.
    collection.GetDocument("a")->Delete();
    EXPECT_FALSE(collection.sheets[1]->isDeleted);
    EXPECT_THAT(collection.sheets[1]->fields->Keys(), ElementsAre("b"));
    EXPECT_EQ(collection.GetDocument("a")->GetData()->Count(), 0);
}

TEST(DocBuckets, AStateStaysInItsBucketAndANewBucketNeverTakesALivingNumber) {
    // With room for one state each, a goes to bucket 1 and b to bucket 2.
    SheetStates<int> collection(1);
    collection.SetState("a", 1);
    collection.SetState("b", 2);
    collection.SetState("a", std::nullopt);
    // Bucket 1 has been empty since the line before, but b must be updated where it is, or it
    // would exist in two buckets.
    collection.SetState("b", 3);
    EXPECT_EQ(collection.GetState("b"), 3);
    EXPECT_EQ(collection.GetStates().Get("b"), 3);

    collection.CleanupEmptyBuckets();
    EXPECT_TRUE(collection.sheets[1]->isDeleted);
    EXPECT_FALSE(collection.sheets[2]->isDeleted);
    // One bucket is left after the cleanup, so a number taken from the count of buckets would be 2
    // and hit the one that holds b. The new bucket gets 3.
    collection.SetState("c", 4);
    EXPECT_THAT(collection.sheets.at(2)->fields->Keys(), ElementsAre("b"));
    EXPECT_THAT(collection.sheets.at(3)->fields->Keys(), ElementsAre("c"));
}

struct DocBacked : testing::Test {
    using Document = DocumentStoredFromBucket<Sheet>;
    // Needs a document that has been made, so a write must come before the first call.
    Field FieldAt(const std::string& key) { return provider.GetDocument()->GetData()->Get(key); }

    // The order of these members matters, since the provider is made from the collection and the
    // storage from the provider.
    SheetDocuments collection{NoLimit};
    FactoryProviderDocumentFromCollection<Document> providers{collection};
    IProviderDocumentStored<Document>& provider = providers.GetOrCreateDocumentProvider("player");
    StorageDocument<Document> storage{provider};
    FailureLog log;
};

TEST_F(DocBacked, TheFirstWriteAfterLoadingMakesTheDocument) {
    collection.isLoaded = false;
    // Writes before loading are dropped and not kept for later: after loading there is neither a
    // field nor a document.
    storage.SetInt("a", 1);
    collection.isLoaded = true;
    EXPECT_FALSE(storage.Has("a"));
    EXPECT_FALSE(provider.GetDocument());
    storage.SetInt("a", 1);
    EXPECT_TRUE(collection.GetDocument("player"));
    EXPECT_EQ(&providers.GetOrCreateDocumentProvider("player"), &provider);
    collection.isLoaded = false;
    // Without loaded data a read gives the default, although 1 was written before.
    EXPECT_EQ(storage.GetInt("a", 9), 9);
}

TEST_F(DocBacked, ValuesAreKeptAsText) {
    for (const auto& [text, value] :
         std::map<std::string, StoredValue>{{"-3", -3},
                                            {"1.5", 1.5f},
                                            {"1E+30", 1e30f},
                                            {"NaN", NAN},
                                            {"-Infinity", -INFINITY},
                                            {"True", true},
                                            {"word", Text("word")},
                                            {"5000000000", std::int64_t{5'000'000'000}},
                                            {"77", engine::DateTime(77)}}) {
        storage.Write("a", value);
        EXPECT_EQ(std::any_cast<std::string>(FieldAt("a")), text);
        // The text does not tell its type, so the default passed to Read chooses it. AreSame takes
        // the place of == because NaN is not equal to itself.
        EXPECT_TRUE(AreSame(storage.Read("a", ZeroLike(value)), value)) << text;
    }
}

TEST_F(DocBacked, AnUnreadableFieldGivesZeroExceptAsALongOrADate) {
    storage.SetString("text", "abc");
    provider.WriteField("object", Hero{});
    // One field holds a text that is no number, the other an object that is no text. As int, float
    // and bool both give zero or false and not the default that was passed.
    for (const char* key : {"text", "object"}) {
        EXPECT_EQ(storage.GetInt(key, 9), 0);
        EXPECT_EQ(storage.GetFloat(key, 9), 0);
        EXPECT_FALSE(storage.GetBool(key, true));
    }
    EXPECT_THROW(storage.GetLong("text", 9), std::invalid_argument);
    EXPECT_THROW(storage.GetDateTime("text", {}), std::invalid_argument);
    // For the object the long falls back to its default, while the string gives no value at all.
    EXPECT_EQ(storage.GetLong("object", 9), 9);
    EXPECT_EQ(storage.GetString("object", "default"), std::nullopt);
}

TEST_F(DocBacked, OnlyAComparerSparesTheWriteOfAnEqualState) {
    StrategyStatesDocumentFieldByKey<Hero, Document> strategy(provider);
    StorageStatesDocumentNonSerialized<Hero> compared(std::equal_to<Hero>(), strategy);
    // The second Hero{1} equals the first and is not written, so three calls make two changes.
    for (const int level : {1, 1, 2}) compared.SetState("a", Hero{level});
    EXPECT_EQ(collection.sheets[1]->changes, 2);
    StorageStatesDocumentNonSerialized<Hero> uncompared(nullptr, strategy);
    // This state is equal to the stored one too, but without a comparer it is written again.
    uncompared.SetState("a", Hero{2});
    EXPECT_EQ(collection.sheets[1]->changes, 3);

    provider.WriteField("other type", 5);
    EXPECT_FALSE(compared.Has("other type"));
    compared.ClearCacheOfData();
    // A field of another type gives no value here, whereas the deleted state below gives the
    // default.
    EXPECT_EQ(compared.GetState("other type", Hero{9}), std::nullopt);
    compared.DeleteState("a");
    EXPECT_EQ(compared.GetState("a", Hero{9}), Hero{9});
    EXPECT_FALSE(FieldAt("a").has_value());
}

TEST_F(DocBacked, SerializedStatesDropEmptyAndBrokenTexts) {
    SheetStates<std::string> texts(2);
    texts.SetState("empty", "");
    texts.SetState("broken", "{");
    StrategyStatesDocumentCollection<std::string> strategy(texts);
    StorageStatesDocumentSerialized<Hero> states(nullptr, strategy, log);
    texts.isLoaded = false;
    // Dropped, as the collection is not loaded; the key is missing from the lists further down.
    states.SetState("early", Hero{1});
    EXPECT_FALSE(states.KeysOfStates());
    texts.isLoaded = true;

    states.SetState("a", Hero{2});
    EXPECT_EQ(texts.GetState("a"), R"({"level":2})");
    // Has to exist before the broken text is read, or the message would go unseen.
    const engine::LogCapture capture;
    EXPECT_EQ(states.GetState("empty", Hero{9}), Hero{9});
    EXPECT_EQ(states.GetState("broken", Hero{9}), Hero{9});
    // The empty text gives the default too but is not reported; the one failure comes from the
    // broken text.
    EXPECT_EQ(log.failures.size(), 1u);
    EXPECT_TRUE(capture.Has("Cant deserialize value "));
    EXPECT_THAT(*states.KeysOfStates(), ElementsAre("a"));
    // Both unusable entries have also left the collection beneath, not just the list of keys.
    EXPECT_THAT(texts.GetStates().Keys(), ElementsAre("a"));

    // Changes the text behind the storage, which goes on giving its cached Hero{2} until the cache
    // is cleared.
    texts.SetState("a", R"({"level":3})");
    EXPECT_EQ(states.GetState("a", {}), Hero{2});
    states.ClearCacheOfData();
    EXPECT_EQ(states.GetState("a", {}), Hero{3});
}

}  // namespace
}  // namespace docstorage
