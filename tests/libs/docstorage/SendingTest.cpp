/*
 * Follows a change from the composite to the first handler that accepts it, and on to the timer
 * that sends it. The fixture joins a HeldHandler, a composite and a two-second timer, and time
 * passes only when a test runs frames of the loop. Because a held send ends when the test says so,
 * the tests can look at the state in the middle of one. The last test uses the real file handler
 * instead, with several threads writing during the sends.
 */
#include <atomic>
#include <thread>

#include "engine/async/FrameLoop.h"
#include "engine/base/Log.h"
#include "libs/docstorage/Doubles.h"
#include "libs/docstorage/documents/Buckets.h"
#include "libs/docstorage/files/DocumentStoredFile.h"
#include "libs/docstorage/files/ServiceSendChangesTimer.h"

namespace docstorage {
namespace {

// A handler whose sends last until the test ends them.
struct HeldHandler final : IHandlerDocumentSave<int> {
    bool HasChangesToSend() const override { return changes > 0; }
    bool CanAddChange(const std::shared_ptr<int>&) const override { return accepts; }
    void AddDocumentChange(const std::shared_ptr<int>&, const std::string& key, const Field&) override {
        // Throws before counting, so a failed change does not appear in changes.
        if (key == "bad") throw std::runtime_error("bad key");
        ++changes;
    }
    // Resetting here, before the send ends, lets a change that arrives during the send count as
    // new and ask for another one.
    void PrepareChangesToSend() override { changes = 0; }
    engine::Task<> SendChanges() override { co_await sends.emplace_back().Wait(); }

    bool accepts = true;
    int changes = 0;
    std::vector<engine::Completion<>> sends;
};

struct DocSending : testing::Test {
    void Change(const std::string& key = "a") { composite.AddDocumentChange(nullptr, key, 1); }
    void Wait(double seconds) {
        // A quarter has an exact binary form, so the loop has no rounding drift: 1.5 seconds are
        // exactly six frames.
        for (; seconds > 0; seconds -= 0.25) loop.RunFrame(0.25);
    }

    engine::FrameLoop loop;
    FailureLog log;
    HeldHandler handler;
    HandlerDocumentSaveComposite<int> composite{{handler}, log};
    ServiceSendChangesTimer service{{composite}, log, 2};
};

TEST_F(DocSending, TheTimerRunsFromAChangeUntilNothingIsPending) {
    Wait(5);
    Change();
    Wait(1.5);
    Change();  // does not delay the send
    EXPECT_EQ(handler.sends.size(), 0u);
    // 2.5 seconds have passed since the first change but just one since the second. A timer
    // restarted by the second change would not have fired yet.
    Wait(1);
    ASSERT_EQ(handler.sends.size(), 1u);

    Change();
    Wait(4);
    ASSERT_EQ(handler.sends.size(), 1u) << "a send is still in progress";
    handler.sends[0].TrySet();
    // The change made during the first send was kept, and it goes out now without a further call
    // to Change.
    Wait(2.5);
    ASSERT_EQ(handler.sends.size(), 2u);
    handler.sends[1].TrySet();
    Wait(10);
    ASSERT_EQ(handler.sends.size(), 2u);

    Change();
    Wait(2.5);
    EXPECT_EQ(handler.sends.size(), 3u);
}

TEST_F(DocSending, AFailedSendIsLoggedAndTriedAgain) {
    const engine::LogCapture capture;
    Change();
    Wait(2.5);
    handler.sends.at(0).TryFail(std::make_exception_ptr(std::runtime_error("disk full")));
    // No change is added after the failure, so the second send can only be the retry.
    Wait(2.5);
    EXPECT_EQ(handler.sends.size(), 2u);
    EXPECT_TRUE(capture.Has("disk full"));
}

TEST_F(DocSending, APublisherThatCannotStartHoldsUpOnlyThoseAfterIt) {
    struct Broken final : IPublisherChanges {
        // Not a coroutine, so the exception leaves the call itself instead of being stored in a
        // task.
        engine::Task<> SendChanges() override { throw std::runtime_error("cannot start"); }
        void PrepareChangesToSend() override {}
        bool HasChangesToSend() const override { return false; }
    } broken;
    HeldHandler late;
    HandlerDocumentSaveComposite<int> latePublisher({late}, log);
    ServiceSendChangesTimer three({composite, broken, latePublisher}, log, 2);
    three.SendChanges();
    // The publishers are started in the order of the list: the first has begun its send before the
    // broken one throws, and the third is never reached.
    EXPECT_EQ(handler.sends.size(), 1u);
    EXPECT_EQ(late.sends.size(), 0u);
    EXPECT_THAT(log.failures, ElementsAre("cannot start"));
}

TEST_F(DocSending, OnlyTheFirstHandlerThatAcceptsAChangeGetsIt) {
    HeldHandler second;
    HandlerDocumentSaveComposite<int> both({handler, second}, log);
    engine::Owner listener;
    int announced = 0;
    both.OnAddedChanges.Subscribe(&listener, [&] { ++announced; });
    both.AddDocumentChange(nullptr, "a", 1);
    handler.accepts = false;
    both.AddDocumentChange(nullptr, "a", 1);
    // The handler throws here, so the change is logged but not announced. The change after it
    // finds no handler that accepts and passes without a log entry. That leaves two announcements
    // for four calls.
    both.AddDocumentChange(nullptr, "bad", 1);
    second.accepts = false;
    both.AddDocumentChange(nullptr, "a", 1);
    EXPECT_EQ(handler.changes, 1);
    EXPECT_EQ(second.changes, 1);
    EXPECT_EQ(announced, 2);
    EXPECT_THAT(log.failures, ElementsAre("bad key"));
}

TEST_F(DocSending, SeveralThreadsChangeFieldsAndStatesWhileDocumentsAreSent) {
    constexpr int Threads = 3;
    constexpr int Changes = 300;
    HandlerDocumentSaveFile files;
    HandlerDocumentSaveComposite<DocumentStoredFile> publisher({files}, log);
    ServiceSendChangesTimer sender({publisher}, log, 2);
    const auto bucket = std::make_shared<DocumentStoredFile>("bucket", nullptr, files);
    DocumentStoredFromBucket<DocumentStoredFile> document(bucket, "document");
    BucketStates<int, DocumentStoredFile> states(bucket, NoLimit);

    std::atomic<int> running = Threads;
    // A jthread joins when it is destroyed. Declared after everything the writers use, the vector
    // is destroyed first, so no thread outlives the bucket.
    std::vector<std::jthread> writers;
    for (int thread = 0; thread < Threads; ++thread) {
        // The number is captured by value because the loop goes on changing its variable while the
        // thread runs.
        writers.emplace_back([&, thread] {
            for (int i = 0; i < Changes; ++i) {
                // Gives each thread its own range of keys, for example 300 to 599 for thread 1, so
                // 900 different keys are expected at the end.
                const std::string key = std::to_string(thread * Changes + i);
                document.AddFieldChange(key, i);
                states.SetState(key, i);
            }
            --running;
        });
    }
    // The handler holds the document until its last change is sent.
    constexpr long OtherHolders = 3;  // this test, the document and the states
    // The order of the two conditions matters. Once running is 0 no more changes can come, so a
    // use count read after that is final; read before it, the count could miss a last change.
    while (running > 0 || bucket.use_count() > OtherHolders) {
        sender.SendChanges();
        StatesIn<int>(bucket.get());
        loop.RunFrame(0.02);
    }
    EXPECT_FALSE(sender.HasChangesToSend());
    EXPECT_EQ(document.GetData()->Count(), Threads * Changes);
    EXPECT_EQ(states.GetStates().Count(), Threads * Changes);
    // The 900 states are fields of the bucket itself, while the document takes one more field that
    // holds its own 900.
    EXPECT_EQ(bucket->GetData()->Count(), Threads * Changes + 1);
}

}  // namespace
}  // namespace docstorage
