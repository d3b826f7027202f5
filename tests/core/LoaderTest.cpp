/*
 * Lets a Loader run four pieces of work that end in different ways and checks that it waits for
 * all of them and that each keeps its own status. Every piece is a Slow, whose operation runs
 * LoadAsync, which waits a frame and then calls the given function; that one returns, sets a
 * result or throws.
 */
#include <gtest/gtest.h>

#include "core/loading/AsyncLoadOperation.h"
#include "core/loading/Loader.h"
#include "engine/async/AggregateError.h"
#include "engine/async/Waits.h"
#include "engine/base/Log.h"

namespace core {
namespace {

using namespace engine;

class Slow final : public IAsyncLoadable, public Owner {
public:
    explicit Slow(std::function<void(Slow&)> end) : _end(std::move(end)) {}
    Task<LoadingResult> Load() override { return operation.AwaitStatus(); }

    AsyncLoadOperation operation{*this, "Slow.LoadAsync", [this] { return LoadAsync(); }};
    int runs = 0;

private:
    Task<> LoadAsync() {
        ++runs;
        co_await NextFrame();
        _end(*this);
    }
    std::function<void(Slow&)> _end;
};

TEST(Loader, EndsWhenAllWorkHasEndedWhateverItsOutcome) {
    FrameLoop loop;
    const LogCapture log;
    const auto fail = [](const char* text) { return std::make_exception_ptr(std::runtime_error(text)); };
    Slow good([](Slow&) {});
    // A result set during the work stands, although the work then returns without an error.
    Slow reports([](Slow& self) { self.operation.TrySetResult(LoadingResult::Faulted); });
    Slow cancelled([](Slow&) { throw CancelledError(); });
    Slow broken([&](Slow&) { throw AggregateError({fail("first"), fail("second")}); });
    All<IAsyncLoadable> loaders;
    loaders.assign({&good, &reports, &cancelled, &broken});
    Loader loader({}, loaders);

    Task<> first = loader.Load();
    // A second call joins the work under way: both tasks end, but good.runs stays 1.
    Task<> second = loader.Load();
    // Each piece waits for a frame, so nothing can be done before the loop has run.
    EXPECT_FALSE(first.IsDone());
    for (int i = 0; i < 4; ++i) loop.RunFrame(0.1);

    EXPECT_TRUE(first.IsDone() && second.IsDone());
    EXPECT_EQ(good.runs, 1);
    EXPECT_EQ(good.operation.Status(), LoadingResult::Succeeded);
    EXPECT_EQ(reports.operation.Status(), LoadingResult::Faulted);
    EXPECT_EQ(cancelled.operation.Status(), LoadingResult::Canceled);
    EXPECT_EQ(broken.operation.Status(), LoadingResult::Faulted);
    EXPECT_TRUE(log.Has("[Loading] Completed load operation Slow.LoadAsync with result: Canceled"));
    EXPECT_EQ(log.Count(LogKind::Error), 5);  // cancelled, then the heading, both errors and the line below
}

}  // namespace
}  // namespace core
