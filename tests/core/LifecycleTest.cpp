/*
 * Changes the application's state frame by frame and compares what the listeners have heard, then
 * checks that work queued by another thread waits for the next frame. The listeners write words
 * into a log, so that order and repetition show in one comparison.
 */
#include <gtest/gtest.h>
#include <thread>

#include "core/ProjectStage.h"
#include "core/lifecycle/LifecycleController.h"
#include "core/lifecycle/MainThreadDispatcher.h"
#include "engine/base/Log.h"

namespace core {
namespace {

using namespace engine;

struct Broken final : IAppPauseListener, IAppFocusListener, IAppQuitListener {
    void OnAppPause(bool) override { throw std::runtime_error("broken"); }
    void OnAppFocus(bool) override { throw std::runtime_error("broken"); }
    void OnAppQuit() override { throw std::runtime_error("broken"); }
};
struct Listener final : IAppPauseListener, IAppFocusListener, IAppQuitListener {
    void OnAppPause(bool isPaused) override { log += isPaused ? "pause " : "resume "; }
    void OnAppFocus(bool hasFocus) override { log += hasFocus ? "focus " : "blur "; }
    void OnAppQuit() override { log += "quit"; }
    std::string log;
};

TEST(Lifecycle, ReachesAllListenersAlsoBehindABrokenOne) {
    const LogCapture quiet;
    ProjectStage stage;
    Listener listener;
    Listener visitor;
    // Bound ahead of the listener, as its exceptions must not keep the others from hearing of a
    // change.
    stage.services.Bind<Broken>().As<IAppPauseListener, IAppFocusListener, IAppQuitListener>();
    stage.services.BindInstance(listener).As<IAppPauseListener, IAppFocusListener, IAppQuitListener>();
    stage.services.Start();
    auto& lifecycle = stage.Get<ILifecycleController>();
    lifecycle.AddPauseListener(&visitor);
    // Added twice, the visitor still hears each change once. It is registered as a pause listener
    // only, so focus and quit don't reach it.
    lifecycle.AddPauseListener(&visitor);

    stage.application.SetVisible(false);
    stage.application.RunFrame(0);
    stage.application.SetVisible(true);
    stage.application.RunFrame(0);
    lifecycle.RemovePauseListener(&visitor);
    stage.application.Quit();
    stage.application.RunFrame(0);
    EXPECT_EQ(listener.log, "blur pause resume focus blur pause quit");
    EXPECT_EQ(visitor.log, "pause resume ");
}

TEST(MainThreadDispatcher, RunsInTheNextFrameWhatOtherThreadsAskFor) {
    ProjectStage stage;
    stage.services.Start();
    auto& dispatcher = stage.Get<IMainThreadDispatcher>();
    std::vector<int> done;
    std::jthread([&] {
        for (int i = 0; i < 100; ++i) dispatcher.Enqueue([&done, i] { done.push_back(i); });
        // The inner action is queued while the outer one runs and is still done in the same frame,
        // which makes 100 + 1 = 101 entries.
        dispatcher.Enqueue([&] { dispatcher.Enqueue([&] { done.push_back(100); }); });
    }).join();
    EXPECT_TRUE(done.empty());
    stage.application.RunFrame(0);
    EXPECT_EQ(done.size(), 101);
    EXPECT_TRUE(std::ranges::is_sorted(done));
    stage.services.End();
    // After the services have ended a queued action is not run, or the list would be empty.
    dispatcher.Enqueue([&] { done.clear(); });
    stage.application.RunFrame(0);
    EXPECT_EQ(done.size(), 101);
}

}  // namespace
}  // namespace core
