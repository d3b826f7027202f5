/*
 * Checks when a coroutine owned by an Owner runs, waits and is destroyed. The tasks write letters
 * into a shared log and a `Guard` adds "~" when its coroutine goes, so a short string shows the
 * whole course. Several tests end the owner while its own task is running, where the order of
 * release and access matters. Others cover cancellation, the points within a frame and long chains
 * of awaits.
 */
#include <gtest/gtest.h>

#include "engine/async/Task.h"
#include "engine/async/Waits.h"
#include "engine/base/Log.h"

namespace engine {
namespace {

// Marks the end of the coroutine it lives in, whether that has run to its end or was destroyed
// while waiting.
struct Guard {
    std::string& log;
    ~Guard() { log += "~"; }
};

// The log is a reference to the test's string, so it can still be written after the actor is gone.
struct Actor : Owner {
    explicit Actor(std::string& text) : log(text) {}

    Task<int> Inner(int steps) {
        for (int i = 0; i < steps; ++i) co_await NextFrame();
        co_return steps;
    }
    Task<> Outer(int steps) {
        const Guard guard{log};
        log += "a";
        log += std::to_string(co_await Inner(steps));
        // Even a delay of 0 waits for a frame, unlike `Inner(0)`, which goes on at once.
        co_await Delay(0);
        log += "b";
    }
    Task<> EndItself(Owned<Actor>& self) {
        const Guard guard{log};
        co_await NextFrame();
        // Takes the actor out of the test's own variable, which `self` refers to, so that this
        // coroutine decides when it is deleted.
        std::shared_ptr<Actor> ended(self.release());
        ended->EndLifetime();
        // The loop holds the actor until the end of the frame. Without that, the `reset` below
        // would delete it and the next line would use a member of a dead object.
        FrameLoop::Current().DeleteAtEndOfFrame(ended);
        ended.reset();
        log += "c";
        // This needs no frame, but the owner has ended, so the task stops here and the next line
        // is not reached.
        co_await Inner(0);
        log += "never";
    }

    std::string& log;
};

class TaskTest : public testing::Test {
protected:
    void Frames(int count) {
        for (int i = 0; i < count; ++i) loop.RunFrame(0.1);
    }
    FrameLoop loop;
    std::string log;
};

TEST_F(TaskTest, RunsAtOnceAndWithoutFramesBetweenFinishedParts) {
    Actor actor(log);
    actor.Start(actor.Outer(0));
    EXPECT_EQ(log, "a0");
    Frames(1);
    EXPECT_EQ(log, "a0b~");
}

TEST_F(TaskTest, ALongFrameMovesTheGameByAThirdOfASecond) {
    loop.RunFrame(5);
    // The frame lasted 5 seconds, but the game clock takes at most a third of a second from one
    // frame.
    EXPECT_DOUBLE_EQ(loop.Now(Clock::Game), 1.0 / 3);
}

TEST_F(TaskTest, EndsWithItsOwner) {
    auto actor = MakeOwned<Actor>(log);
    actor->Start(actor->Outer(3));
    Frames(1);
    actor.reset();
    // The task is in the middle of its three frames; destroying the owner destroys it at once,
    // without waiting for the next one.
    EXPECT_EQ(log, "a~");
    Frames(5);
    EXPECT_EQ(log, "a~");
}

TEST_F(TaskTest, ThatEndsItsOwnOwnerRunsToItsNextWait) {
    auto actor = MakeOwned<Actor>(log);
    actor->Start(actor->EndItself(actor));
    Frames(3);
    EXPECT_EQ(log, "c~");
}

TEST_F(TaskTest, ConditionMayEndTheOwnerOfItsTask) {
    auto actor = MakeOwned<Actor>(log);
    auto wait = [](Owned<Actor>& self) -> Task<> {
        const Guard guard{self->log};
        co_await Until([&self] {
            // Deletes the owner of the very task whose condition is being evaluated, so the wait
            // must not touch either of them afterwards.
            self.reset();
            return true;
        });
    };
    actor->Start(wait(actor));
    Frames(1);
    EXPECT_EQ(log, "~");
}

TEST_F(TaskTest, LogsAFailureThatNobodyAwaits) {
    Actor actor(log);
    const LogCapture capture;
    auto fail = [](int frames) -> Task<> {
        for (int i = 0; i < frames; ++i) co_await NextFrame();
        throw std::runtime_error("oh");
    };
    // The first task fails inside `Start` and the second in the next frame; both errors have to
    // reach the log.
    actor.Start(fail(0));
    actor.Start(fail(1));
    Frames(1);
    EXPECT_EQ(capture.Count(LogKind::Exception), 2);
}

TEST_F(TaskTest, CancelledWaitEndsAtItsNextVisit) {
    Actor actor(log);
    CancellationSource parent;
    CancellationSource source({parent.Token()});
    auto wait = [](std::string& text, CancellationToken token) -> Task<> {
        try {
            co_await Delay(100, {.token = token});
        } catch (const CancelledError&) {
            text += "cancelled";
        }
    };
    actor.Start(wait(log, source.Token()));
    // Cancelling the parent reaches the linked source, but the waiting task notices it in the next
    // frame and not inside this call.
    parent.Cancel();
    EXPECT_EQ(log, "");
    Frames(1);
    EXPECT_EQ(log, "cancelled");
}

TEST_F(TaskTest, PointsOfAFrameComeInOrder) {
    Actor actor(log);
    auto wait = [](std::string& text) -> Task<> {
        co_await NextFrame();
        text += "u";
        co_await AtPoint(FramePoint::EndOfFrame);
        text += "e";
        co_await AtPoint(FramePoint::LateUpdate);
        text += "l";
    };
    loop.At(FrameStep::Draw).Subscribe(&actor, [&] { log += "d"; });
    actor.Start(wait(log));
    Frames(2);
    // Frame one gives "u", the drawing "d" and "e" at its end. LateUpdate has passed by then, so
    // "l" comes in frame two, before its "d".
    EXPECT_EQ(log, "udeld");
}

TEST_F(TaskTest, AMillionFinishedAwaitsDoNotGrowTheStack) {
    Actor actor(log);
    auto run = [](Actor& self) -> Task<> {
        // Each await ends without a frame. If each continuation were called from within the
        // previous one, a million of them would overflow the stack.
        for (int i = 0; i < 1'000'000; ++i) co_await self.Inner(0);
        self.log += "done";
    };
    actor.Start(run(actor));
    EXPECT_EQ(log, "done");
}

}  // namespace
}  // namespace engine
