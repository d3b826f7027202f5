/*
 * Checks numbered backups on real files and the providers that open bucket documents. DocBackups
 * writes into a temporary folder, while the number of the last backup goes to a MemoryStorage,
 * from which a reopened container picks it up. DocFileProviders replaces the file access with
 * NotingProviders, which records the requested paths and returns null, so its documents live in
 * memory alone.
 */
#include "TempFolder.h"
#include "engine/async/FrameLoop.h"
#include "engine/base/Text.h"
#include "libs/docstorage/Doubles.h"
#include "libs/docstorage/files/ContainerFilesBackup.h"
#include "libs/docstorage/files/FileProviders.h"

namespace docstorage {
namespace {

struct DocBackups : testing::Test {
    std::unique_ptr<ContainerFilesBackup> Open(int count) {
        return FactoryContainerBackups({count}, backupPaths, files, storage).Create(folder / "file", "save");
    }
    // Returns the lines of each backup, newest backup first.
    static std::vector<std::string> Contents(const ContainerFilesBackup& backups) {
        std::vector<std::string> contents;
        for (auto* file : backups.GetBackupsSequence()) {
            contents.push_back(engine::Join(file->StreamReadAllLines(), ""));
        }
        return contents;
    }

    TempFolder folder;
    engine::FrameLoop loop;
    FailureLog log;
    MemoryStorage storage;
    BuilderPathBackup backupPaths;
    BuilderPathStorageFile filePaths;
    FactoryStorageFileText files{filePaths, log};
};

TEST_F(DocBackups, FiveSavesIntoThreeBackupsEndInTheLastOne) {
    const auto backups = Open(3);
    EXPECT_THAT(Contents(*backups), IsEmpty());
    for (const char* line : {"a", "b", "c", "d", "e"}) backups->Save(line);
    EXPECT_EQ(engine::ReadFile(folder / "file.bak0"), "a\n");
    EXPECT_EQ(engine::ReadFile(folder / "file.bak1"), "b\n");
    // The first saves fill one file each, and from the third on they are appended to the last
    // file: c, d and e all land in number 2.
    EXPECT_EQ(engine::ReadFile(folder / "file.bak2"), "c\nd\ne\n");
    // The side copy holds the file as it was before the latest append, so e is missing from it.
    EXPECT_EQ(engine::ReadFile(folder / "file.bak2____backup"), "c\nd\n");
    EXPECT_THAT(Contents(*backups), ElementsAre("cde", "b", "a"));

    backups->Delete(1);
    // The sequence is empty until the next save, but the files are not: "de", the rest of "cde",
    // shows up again behind "f".
    EXPECT_THAT(Contents(*backups), IsEmpty());
    backups->Save("f");
    EXPECT_THAT(Contents(*backups), ElementsAre("f", "de", ""));
    EXPECT_THAT(log.failures, IsEmpty());
}

TEST_F(DocBackups, TheLastNumberIsStoredInTheNextFrameAndFittedToFewerBackups) {
    // The container lives only as long as this loop, so the number that is stored later does not
    // depend on it.
    for (const auto backups = Open(3); const char* line : {"a", "b", "c"}) backups->Save(line);
    EXPECT_FALSE(storage.Has("__backupId/save"));
    loop.RunFrame(0.02);
    EXPECT_EQ(storage.GetInt("__backupId/save", 0), 2);
    // The stored number 2 is too high for two backups, which are numbered 0 and 1. It is lowered
    // to 1, so reading starts at "b" and "c" stays out of view.
    EXPECT_THAT(Contents(*Open(2)), ElementsAre("b", "a"));

    const auto none = Open(0);
    none->Save("x");
    EXPECT_THAT(Contents(*none), IsEmpty());
    EXPECT_THROW(Open(-1), std::invalid_argument);
}

struct NotingProviders final : IFactoryProviderFile {
    std::shared_ptr<bi::BucketFiles> Create(const std::string& path, const std::string& id) const override {
        // Throws before the path is noted, so paths lists just the buckets that could be opened.
        if (id == failingId) throw std::runtime_error("no " + id);
        paths.push_back(path);
        return nullptr;
    }

    std::string failingId;
    mutable std::vector<std::string> paths;
};

struct DocFileProviders : testing::Test {
    FailureLog log;
    HandlerDocumentSaveFile handler;
    BuilderPathBucket paths{"root"};
    NotingProviders providers;
    FactoryDocumentFileBucket factory{handler, paths, "bucket_{0}", providers};
};

TEST_F(DocFileProviders, ACollectionLoadsItsBucketsAndOpensMore) {
    // Load opens two buckets with room for one state each. The states a and b fill them, so c
    // makes the collection open bucket_3.
    ProviderCollectionStatesBucketFile<int> states(factory, 2, 1, log);
    EXPECT_FALSE(states.IsLoaded());
    states.Load();
    EXPECT_TRUE(states.IsLoaded());
    for (const char* id : {"a", "b", "c"}) states.SetState(id, 1);
    EXPECT_THAT(providers.paths, ElementsAre("root/bucket_1", "root/bucket_2", "root/bucket_3"));
    EXPECT_TRUE(handler.HasChangesToSend());
    states.Load();
    // Loading again starts over from the two initial buckets, so the state in the third one is no
    // longer found.
    EXPECT_EQ(states.GetState("c"), std::nullopt);
}

TEST_F(DocFileProviders, AFailedLoadIsLoggedAndCountsOnlyForTheSingleDocument) {
    providers.failingId = "bucket_1";
    ProviderCollectionFieldedBucketFile collection(factory, 2, NoLimit, log);
    ProviderDocumentStoredFile single(factory, log);
    collection.Load();
    single.Load();
    // A failed collection stays unloaded, whereas the single document counts as loaded after the
    // same failure. Both ask for bucket_1 first, hence two equal log entries.
    EXPECT_FALSE(collection.IsLoaded());
    EXPECT_TRUE(single.IsLoaded());
    EXPECT_THAT(log.failures, ElementsAre("no bucket_1", "no bucket_1"));
}

TEST_F(DocFileProviders, TheSingleDocumentIsMadeOnceAndAnAbsentValueRemovesAField) {
    ProviderDocumentStoredFile single(factory, log);
    EXPECT_FALSE(single.CreateDocument());
    single.Load();
    EXPECT_FALSE(single.GetDocument()->GetData());
    single.WriteField("a", 1);
    single.WriteField("b", 2);
    single.WriteField("a", Field());
    // No file stands behind the document, so b can survive this second Load only if the existing
    // document is kept.
    single.Load();
    EXPECT_THAT(single.GetDocument()->GetData()->Keys(), ElementsAre("b"));
}

}  // namespace
}  // namespace docstorage
