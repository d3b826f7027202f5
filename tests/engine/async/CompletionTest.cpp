/*
 * Checks how results travel between tasks: through a Completion that several can wait for, through
 * the combinations of tasks, and back from worker threads. Most tests start a `Note` around the
 * task in question, run a number of frames and compare the log, so the log shows both how a task
 * ended and in which frame. A frame lasts 0.1 seconds here, which makes waits given in seconds
 * countable in frames. The last test uses a WorkerPool alone.
 */
#include <gtest/gtest.h>
#include <thread>

#include "engine/async/Background.h"
#include "engine/async/Combine.h"
#include "engine/base/Clock.h"
#include "engine/base/Log.h"

namespace engine {
namespace {

class CompletionTest : public testing::Test {
protected:
    void Frames(int count) {
        for (int i = 0; i < count; ++i) loop.RunFrame(0.1);
    }
    // With 0 frames it ends without waiting. A negative value makes it fail after its frames, with
    // the value in the message.
    static Task<int> After(int frames, int value) {
        for (int i = 0; i < frames; ++i) co_await NextFrame();
        if (value < 0) throw std::runtime_error("failed " + std::to_string(value));
        co_return value;
    }
    // Writes down how a task ends.
    template <class T>
    static Task<> Note(std::string& log, Task<T> task) {
        try {
            // Awaiting a task without a result yields nothing that could be turned into text, so
            // the branch is chosen at compile time.
            if constexpr (std::is_void_v<T>) {
                co_await task;
                log += "done ";
            } else {
                log += std::to_string(co_await task) + " ";
            }
        } catch (const std::exception& error) {
            log += std::string(error.what()) + " ";
        }
    }
    template <class T>
    static Task<T> WaitFor(Completion<T> completion, CancellationToken token = {}) {
        // The token ends this wait alone, not the work behind the completion. The completion is
        // taken by value, so the coroutine keeps its own handle to it.
        co_return co_await completion.Wait({.token = token});
    }

    FrameLoop loop;
    Owner owner;
    std::string log;
};

TEST_F(CompletionTest, FirstResultWinsAndReachesAllWhoWait) {
    const Completion<int> completion;
    owner.Start(Note(log, WaitFor(completion)));
    owner.Start(Note(log, WaitFor(completion)));
    EXPECT_TRUE(completion.TrySet(1));
    // Once a result is set, later attempts return false and change nothing.
    EXPECT_FALSE(completion.TrySet(2));
    EXPECT_FALSE(completion.TryCancel());
    EXPECT_EQ(log, "") << "nobody goes on inside the call";
    Frames(1);
    EXPECT_EQ(log, "1 1 ");
    owner.Start(Note(log, WaitFor(completion)));
    EXPECT_EQ(log, "1 1 1 ") << "no frame in between when it is done already";
}

TEST_F(CompletionTest, CancelledWaitLeavesTheWorkAlone) {
    const Completion<> completion;
    CancellationSource source;
    owner.Start(Note(log, WaitFor(completion, source.Token())));
    owner.Start(Note(log, WaitFor(completion)));
    source.Cancel();
    Frames(1);
    EXPECT_EQ(log, "cancelled ");
    completion.TrySet();
    Frames(1);
    EXPECT_EQ(log, "cancelled done ");
}

TEST_F(CompletionTest, SharedTaskRunsOnceAndEndsWithItsOwner) {
    auto worker = MakeOwned<Owner>();
    const Completion<int> shared = Share(*worker, After(2, 7));
    const Completion<int> cut = Share(*worker, After(9, 8));
    // `shared` is listed twice: two waiters get the 7 of a task that ran once.
    for (const auto& completion : {shared, shared, cut}) owner.Start(Note(log, WaitFor(completion)));
    Frames(3);
    EXPECT_EQ(log, "7 7 ");
    // Ending the owner cancels the task that still has frames to go, and whoever waits for it gets
    // the cancellation.
    worker.reset();
    Frames(1);
    EXPECT_EQ(log, "7 7 cancelled ");
}

TEST_F(CompletionTest, AllEndsWithTheLastAndKeepsTheirOrder) {
    auto sum = [](std::string& text) -> Task<> {
        std::vector<Task<int>> tasks;
        // Each value equals its number of frames. The tasks end in the order 0, 2, 3, so "302"
        // shows that results keep the order of the tasks.
        for (const int frames : {3, 0, 2}) tasks.push_back(After(frames, frames));
        for (const int value : co_await WhenAll(std::move(tasks))) text += std::to_string(value);
    };
    owner.Start(sum(log));
    Frames(2);
    EXPECT_EQ(log, "");
    Frames(1);
    EXPECT_EQ(log, "302");
    log.clear();
    // A pause of 0.25 seconds needs three frames of 0.1. It has no result, so the combination has
    // none either.
    owner.Start(Note(log, WhenAll(After(0, 1), Pause(0.25))));
    Frames(2);
    EXPECT_EQ(log, "");
    Frames(1);
    EXPECT_EQ(log, "done ");
}

TEST_F(CompletionTest, AllReportsOneErrorPlainlyAndSeveralTogether) {
    owner.Start(Note(log, WhenAll(After(1, -1), After(2, 1))));
    Frames(2);
    EXPECT_EQ(log, "failed -1 ");
    log.clear();
    owner.Start(Note(log, WhenAll(After(2, -1), After(1, -2), After(3, 1))));
    Frames(3);
    // Task -2 fails a frame before -1, yet the errors come in the order of the tasks, and not
    // before the third task has ended.
    EXPECT_EQ(log, "2 errors; failed -1; failed -2 ");

    const auto error = [](int number) { return std::make_exception_ptr(number); };
    const auto inner = std::make_exception_ptr(AggregateError({error(1), error(2)}));
    // Flattening opens the inner error: 0, then 1 and 2 from inside, then 3 make four.
    EXPECT_EQ(AggregateError({error(0), inner, error(3)}).Flatten().size(), 4);
}

TEST_F(CompletionTest, FirstOfSeveralLeavesTheOthersRunning) {
    const Completion<int> slow = Share(owner, After(4, 1));
    const Completion<> limit = Share(owner, Pause(0.15));
    owner.Start(Note(log, FirstOf(slow, limit)));
    Frames(3);
    // This is the position of the winner, counted from 0: the limit of 0.15 seconds is over in the
    // second frame, while `slow` needs four.
    EXPECT_EQ(log, "1 ");
    Frames(1);
    EXPECT_EQ(slow.Get(), 1);
}

TEST_F(CompletionTest, AllOrFirstFailureDoesNotWaitForTheRest) {
    const Completion<> slow = Share(owner, Pause(9));
    const Completion<> failing = Share(owner, WithoutResult(After(1, -1)));
    owner.Start(Note(log, AllOrFirstFailure({slow, failing})));
    Frames(2);
    EXPECT_EQ(log, "failed -1 ");
    // The error arrived after one frame, although the other wait still has almost 9 seconds to go.
    EXPECT_FALSE(slow.IsDone());
}

TEST_F(CompletionTest, ErrorThatNobodyTookIsLogged) {
    const LogCapture capture;
    Share(owner, After(1, -1));
    Share(owner, Pause(5));
    Frames(2);
    EXPECT_TRUE(capture.Has("failed -1"));
    // The unfinished pause is no error, so just the failed task is logged.
    EXPECT_EQ(capture.Count(LogKind::Exception), 1);
}

TEST_F(CompletionTest, BackgroundWorkComesBackToTheMainThread) {
    auto run = [](std::string& text) -> Task<> {
        const auto worker = co_await InBackground([] { return std::this_thread::get_id(); });
        text += worker != std::this_thread::get_id() && FrameLoop::IsMainThread() ? "back " : "wrong ";
        // An exception thrown on the worker comes out of this co_await on the main thread, which
        // is how `Note` gets to see it.
        co_await InBackground([] { throw std::runtime_error("broken"); });
    };
    owner.Start(Note(log, run(log)));
    while (!log.contains("broken")) Frames(1);
    EXPECT_EQ(log, "back broken ");
}

TEST(WorkerPool, FinishesItsQueueAndLeavesOutWhatWasCancelled) {
    // Atomic because two workers count at the same time, and declared before the pool because the
    // jobs refer to it.
    std::atomic<int> done = 0;
    CancellationSource source;
    {
        WorkerPool pool(2);
        for (int i = 0; i < 100; ++i) pool.Run([&] { ++done; });
        pool.WaitUntilDone();
        EXPECT_EQ(done, 100);
        source.Cancel();
        pool.Run([&] { done += 1000; }, source.Token());
        for (int i = 0; i < 100; ++i) pool.Run([&] { ++done; });
    }
    // Leaving the block destroys the pool, which first works off its queue: 100 and 100 jobs. The
    // cancelled job would have added 1000.
    EXPECT_EQ(done, 200);
}

}  // namespace
}  // namespace engine
