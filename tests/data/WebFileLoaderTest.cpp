/*
 * Runs a WebFileLoader, and in the last test a FileHelper, against an HttpClient whose answers
 * come from files in a temporary folder, so the "server" can be changed between two requests.
 * `Ask` starts a task and returns a record that is filled in when the task ends, and `Finish` runs
 * frames until no task is pending; a test reads the record after that. Results carry a Value and a
 * UsageToken, and several tests turn on when that token is returned. The tests then compare three
 * places: the request counter, the saved copies below the run folder and what the loader still has
 * in memory.
 */
#include <gtest/gtest.h>

#include "TempFolder.h"
#include "data/files/WebFileLoader.h"
#include "engine/async/Combine.h"
#include "engine/base/Clock.h"
#include "engine/base/Crypto.h"
#include "engine/base/Log.h"
#include "engine/data/Files.h"
#include "engine/data/Resources.h"
#include "engine/data/RunFolder.h"
#include "engine/data/http/HttpClient.h"
#include "engine/render/Picture.h"
#include "engine/render/Sprite.h"
#include "engine/render/Texture.h"

namespace data {
namespace {

using namespace engine;

constexpr const char* Address = "https://pictures.example/cards/7.png?v=2";

// The members are built before the constructor body runs, so the loader and the resources exist
// before their folders do. The loader is declared last because it takes run, resources and http;
// it is therefore destroyed first, while they still exist.
class WebFileLoaderTest : public testing::Test {
protected:
    WebFileLoaderTest() {
        CreateFolder(folder / "server/cards");
        CreateFolder(folder / "assets/Cache");
        WriteFile(folder / "server/cards/7.png", EncodePng(Picture(3, 2)));
        WriteFile(folder / "server/cards/portal.png", "<html>please log in</html>");
        http.Answers().AddFolder("https://pictures.example/", folder / "server");
        http.Sent.Subscribe(&owner, [this](const HttpRequest&) { ++requests; });
    }

    // An empty `result` means that the task has not ended or has thrown; in the second case
    // `error` has the message.
    template <class T>
    struct Request {
        std::optional<T> result;
        std::string error;
    };
    // Starts a request; `Finish` runs frames until all are answered.
    template <class T>
    std::shared_ptr<Request<T>> Ask(Task<T> task) {
        // The lambda captures nothing on purpose: it is gone when `Ask` returns, while its
        // coroutine may still be waiting. What the coroutine needs comes in as parameters, which
        // live in its own frame; `open` refers to the fixture's `pending`.
        constexpr auto note = [](Task<T> work, std::shared_ptr<Request<T>> request, int& open) -> Task<> {
            try {
                request->result = co_await work;
            } catch (const std::exception& error) {
                request->error = error.what();
            }
            // Reached after a result as well as after an exception, otherwise `Finish` would loop
            // for ever on a failed request.
            --open;
        };
        auto request = std::make_shared<Request<T>>();
        // Counted before the start, because a task that needs no frame ends inside `Start` and
        // lowers the counter there.
        ++pending;
        owner.Start(note(std::move(task), request, pending));
        return request;
    }
    void Finish() {
        while (pending > 0) loop.RunFrame(0.01);
        // Three more frames give work that follows an answer the time to happen before the test
        // looks at its effects.
        for (int i = 0; i < 3; ++i) loop.RunFrame(0.01);
    }
    // The file name is the hash of the whole address, query included, without an extension.
    std::string CopyOf(const std::string& address) { return run.Data() + "/Cache/" + Md5Hex(address); }

    TempFolder folder;
    FrameLoop loop;
    Owner owner;
    RunFolder run{folder / "run"};
    Resources resources{folder / "assets"};
    HttpClient http;
    int requests = 0;
    int pending = 0;
    Owned<WebFileLoader> loader = MakeOwned<WebFileLoader>(run, resources, http);
};

TEST_F(WebFileLoaderTest, ManyHoldersShareOneDownloadUntilTheLastLetsGo) {
    // Both requests are made before any frame runs, so the second one meets a download that is
    // still under way.
    const auto first = Ask(loader->GetAsync<SpriteFile>(Address));
    const auto second = Ask(loader->GetAsync<SpriteFile>(Address));
    Finish();
    EXPECT_EQ(requests, 1);
    ASSERT_TRUE(first->result->NotEmpty());
    EXPECT_EQ(first->result->Value->size.x, 3);
    // The pointers are compared, not the pictures: both holders get the same object, but each has
    // a token of its own.
    EXPECT_EQ(first->result->Value, second->result->Value);
    EXPECT_NE(first->result->UsageToken, second->result->UsageToken);
    EXPECT_EQ(ReadFile(CopyOf(Address)), ReadFile(folder / "server/cards/7.png"));

    // Weak pointers watch the sprite and its texture without keeping them alive.
    const std::weak_ptr<const Sprite> sprite = first->result->Value;
    const std::weak_ptr<Texture> texture = sprite.lock()->SourceTexture();
    // The test's own strong pointers must go first, or the sprite could not expire however many
    // tokens were returned.
    first->result->Value = second->result->Value = nullptr;
    first->result->UsageToken->Return();
    // Returning the same token twice counts once; otherwise this call would use up the second
    // holder's share and the sprite would be gone too early.
    first->result->UsageToken->Return();
    EXPECT_FALSE(sprite.expired());
    // This lookup takes a hold on the texture and its token is never returned, which is why the
    // texture outlives the sprite below.
    EXPECT_EQ(loader->TryGetLocal<TextureFile>(Address).Value, texture.lock()) << "the sprite's own texture";
    second->result->UsageToken->Return();
    EXPECT_TRUE(sprite.expired());
    EXPECT_FALSE(texture.expired()) << "somebody still holds the texture alone";

    const auto again = Ask(loader->GetAsync<BytesFile>(Address));
    Finish();
    EXPECT_EQ(requests, 1) << "the saved copy serves all kinds";
    EXPECT_EQ(again->result->Value->size(), ReadFile(CopyOf(Address))->size());
}

TEST_F(WebFileLoaderTest, CachingLeavesACopyOnDiskAndNothingInMemory) {
    const auto cached = Ask(loader->CacheAsync<SpriteFile>(Address, {}, {"postcards", "winter"}));
    Finish();
    // An empty optional is not equal to true, so this also checks that the task has ended without
    // an exception.
    EXPECT_EQ(cached->result, true);
    EXPECT_TRUE(FileExists(run.Data() + "/Cache/postcards/winter/" + Md5Hex(Address)));
    EXPECT_TRUE(loader->Has<SpriteFile>(Address, {"postcards", "winter"}));
    // The folders are part of the place: the same address without them means another file, which
    // does not exist.
    EXPECT_FALSE(loader->Has<SpriteFile>(Address));
    const auto again = Ask(loader->CacheAsync<SpriteFile>(Address, {}, {"postcards", "winter"}));
    const auto there = Ask(loader->HasAsync<SpriteFile>(Address, {"postcards", "winter"}));
    const auto elsewhere = Ask(loader->HasAsync<SpriteFile>(Address));
    Finish();
    EXPECT_EQ(again->result, true);
    EXPECT_EQ(there->result, true);
    EXPECT_EQ(elsewhere->result, false);
    EXPECT_EQ(requests, 1);
}

TEST_F(WebFileLoaderTest, AFailedDownloadIsForgottenAndTriedAgain) {
    const std::string portal = "https://pictures.example/cards/portal.png";
    const std::string missing = "https://pictures.example/cards/none.png";
    const auto noPicture = Ask(loader->GetAsync<SpriteFile>(portal));
    const auto notThere = Ask(loader->GetAsync<SpriteFile>(missing));
    const auto notCached = Ask(loader->CacheAsync<SpriteFile>(missing));
    // Text that is no address ends in an exception, whereas a download that fails gives an empty
    // result.
    const auto noAddress = Ask(loader->GetAsync<SpriteFile>("nothing"));
    Finish();
    EXPECT_FALSE(noPicture->result->NotEmpty());
    EXPECT_FALSE(notThere->result->NotEmpty());
    EXPECT_EQ(notCached->result, false);
    EXPECT_NE(noAddress->error, "");
    EXPECT_FALSE(FileExists(CopyOf(portal))) << "a log-in page is no picture";

    // The file appears on the server after the failure. The same address now succeeds, so the
    // earlier failure was not remembered as an answer.
    WriteFile(folder / "server/cards/none.png", EncodePng(Picture(1, 1)));
    const auto later = Ask(loader->GetAsync<SpriteFile>(missing));
    Finish();
    EXPECT_TRUE(later->result->NotEmpty());
}

TEST_F(WebFileLoaderTest, HalfAPictureIsNeitherShownNorKept) {
    // The paths are relative, so the tests have to be started in the folder that contains
    // `assets`. One PNG and one JPEG are used because each format is decoded in its own way.
    const std::string wholes[] = {
        ReadFile("assets/icon.png").value(),
        ReadFile("assets/services/content/postcards/lakes/lakes_0.jpg").value(),
    };
    const std::string path = folder / "server/cards/7.png";
    for (const std::string& whole : wholes) {
        // Without this the copy saved for the previous picture would answer, and the cut file
        // would never be asked for.
        DeleteFolder(run.Data() + "/Cache");
        // A file of 1000 bytes is served once with 500 and once with 950 bytes, so a loss at the
        // very end has to be noticed too. The files must be longer than 50 bytes, or the
        // subtraction would wrap round and leave them whole.
        for (const std::size_t missing : {whole.size() / 2, std::size_t{50}}) {
            WriteFile(path, whole.substr(0, whole.size() - missing));
            const auto half = Ask(loader->GetAsync<SpriteFile>(Address));
            const auto cached = Ask(loader->CacheAsync<SpriteFile>(Address));
            Finish();
            EXPECT_FALSE(half->result->NotEmpty());
            EXPECT_EQ(cached->result, false);
            EXPECT_FALSE(FileExists(CopyOf(Address)));
        }
        WriteFile(path, whole);
        const auto later = Ask(loader->GetAsync<SpriteFile>(Address));
        Finish();
        EXPECT_TRUE(later->result->NotEmpty());
        // Lets the sprite go from memory, so that the next round really has to load.
        later->result->UsageToken->Return();
    }
}

TEST_F(WebFileLoaderTest, ASilentServerIsAskedAgainLater) {
    // The answer would take a billion seconds, so the request can end only because the loader
    // gives up waiting.
    http.Answers().Add(Address, {.delay = 1e9});
    StopClocks(0);
    const auto silent = Ask(loader->GetAsync<SpriteFile>(Address));
    // `Finish` would not do here, since it does not move the stopped clocks. The loop makes 62
    // steps of one second, and by then the wait must be over.
    for (int second = 0; second <= 61; ++second) {
        AdvanceStoppedClocks(1);
        loop.RunFrame(1);
    }
    ReleaseClocks();
    ASSERT_TRUE(silent->result);
    EXPECT_FALSE(silent->result->NotEmpty());
    http.Answers().Add(Address, {.file = folder / "server/cards/7.png"});
    const auto later = Ask(loader->GetAsync<SpriteFile>(Address));
    Finish();
    EXPECT_TRUE(later->result->NotEmpty());
}

TEST_F(WebFileLoaderTest, LocalCopiesAreFoundInTheirOrder) {
    EXPECT_FALSE(loader->TryGetLocal<TextFile>("").NotEmpty());
    EXPECT_FALSE(loader->TryGetLocal<TextFile>("$hello").NotEmpty());
    CreateFolder(run.Data() + "/Cache");
    // The literal is split because "d" is a hexadecimal digit: written in one piece, the last
    // escape would swallow it. The three bytes are the UTF-8 byte order mark, which must not show
    // up in the text.
    WriteFile(run.Data() + "/Cache/hello",
              "\xEF\xBB\xBF"
              "downloaded");
    const auto found = loader->TryGetLocal<TextFile>("$hello");
    EXPECT_EQ(*found.Value, "downloaded");
    // With the token returned, the text is no longer held in memory and the next lookup goes to
    // the files again.
    found.UsageToken->Return();
    WriteFile(folder / "assets/Cache/hello.txt", "packaged");
    const auto packaged = Ask(loader->TryGetLocalAsync<TextFile>("hello"));
    Finish();
    // The downloaded copy is still there, so this shows that the packaged file comes first. The
    // name works with and without the leading "$".
    EXPECT_EQ(*packaged->result->Value, "packaged");
    EXPECT_EQ(loader->TryGetLocal<TextFile>("$hello").Value, packaged->result->Value) << "from memory";

    WriteFile(folder / "assets/Cache/star.png", EncodePng(Picture(1, 1)));
    EXPECT_EQ(loader->TryGetLocal<TextureFile>("star").Value->name, "$star");
}

TEST_F(WebFileLoaderTest, NamesFromOutsideStayInTheirFolder) {
    // The file lies one level above the Cache folder, where a name with ".." or an absolute path
    // would reach it.
    WriteFile(run.Data() + "/secret", "x");
    for (const std::string& name :
         std::vector<std::string>{"$../secret", "../secret", run.Data() + "/secret"}) {
        EXPECT_FALSE(loader->TryGetLocal<TextFile>(name).NotEmpty()) << name;
        EXPECT_FALSE(loader->Has<TextFile>(name)) << name;
    }
    EXPECT_FALSE(loader->TryGetLocal<TextFile>("secret", {".."}).NotEmpty());
}

TEST_F(WebFileLoaderTest, ABrokenCopyIsReplaced) {
    CreateFolder(run.Data() + "/Cache");
    // The copy exists under the right name but is no picture, so the loader has to notice this on
    // reading, download again and overwrite it.
    WriteFile(CopyOf(Address), "half a pict");
    const LogCapture log;
    const auto picture = Ask(loader->GetAsync<SpriteFile>(Address));
    Finish();
    EXPECT_TRUE(picture->result->NotEmpty());
    EXPECT_TRUE(log.Has("[WebFileLoader] Incorrect thread ["));
    EXPECT_EQ(ReadFile(CopyOf(Address)), ReadFile(folder / "server/cards/7.png"));
}

TEST_F(WebFileLoaderTest, WaitsForANetworkAndKeepsWhatCannotBeSaved) {
    http.SetOffline(true);
    std::string error;
    // A plain file with the folder's name makes creating the folder fail, and with it the saving.
    WriteFile(run.Data() + "/Cache", "a file where the folder should be");
    const auto cached =
        Ask(loader->CacheAsync<SpriteFile>(Address, [&](const std::string& message) { error = message; }));
    // `Finish` would never return while the client is offline, so a fixed number of frames is run
    // to see that nothing is sent.
    for (int i = 0; i < 5; ++i) loop.RunFrame(0.01);
    EXPECT_EQ(requests, 0);
    http.SetOffline(false);
    Finish();
    // The download itself succeeded, so the result is true; the failed saving is told through the
    // callback, and the sprite stays in memory instead.
    EXPECT_EQ(cached->result, true);
    EXPECT_NE(error, "");
    EXPECT_TRUE(loader->TryGetLocal<SpriteFile>(Address).NotEmpty()) << "from memory";
}

TEST_F(WebFileLoaderTest, WhatIsSavedInTheCacheIsFoundAndReadBack) {
    const FileHelper files(run, resources, folder / "shipped");
    const auto before = Ask(files.HasAsync("pixels", {"cards"}));
    const auto outside = Ask(files.HasAsync("../pixels", {}));
    Finish();
    EXPECT_EQ(before->result, false);
    EXPECT_EQ(outside->result, false);
    EXPECT_FALSE(files.GetBytes("pixels", {"cards"}));

    const Texture texture("card", EncodePng(Picture(3, 2)));
    const std::string text = "\xEF\xBB\xBFhello";
    const Completion<> saved =
        Share(owner, WhenAll(files.SaveFile("pixels", texture, {"cards"}), files.SaveFile("note", text)));
    while (!saved.IsDone()) loop.RunFrame(0.01);
    const auto after = Ask(files.HasAsync("pixels", {"cards"}));
    Finish();
    EXPECT_EQ(after->result, true);
    // A texture is saved as bare pixels, not as the PNG it was made from: 3 by 2 pixels of 4 bytes
    // give 24 bytes, all zero for an empty picture.
    EXPECT_EQ(files.GetBytes("pixels", {"cards"}), std::string(3 * 2 * 4, '\0'));
    EXPECT_EQ(files.GetText("note"), "hello");
}

}  // namespace
}  // namespace data
