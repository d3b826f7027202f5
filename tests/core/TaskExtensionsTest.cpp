/*
 * Checks how failure, result and cancellation of asynchronous work reach callback and caller. One
 * test fails its work on a second thread and lets a frame deliver the news; the other starts from
 * work that is already finished.
 */
#include <gtest/gtest.h>
#include <thread>

#include "core/utils/TaskExtensions.h"
#include "engine/async/Combine.h"
#include "engine/async/FrameLoop.h"

namespace core {
namespace {

engine::Task<int> AnswerOf(engine::Completion<int> answer) {
    co_return co_await answer.Wait();
}

TEST(TaskExtensions, AFailureOnAnotherThreadReachesTheCallbackOnTheMainOne) {
    engine::FrameLoop loop;
    engine::Owner owner;
    std::string heard;
    const ErrorCallback hear = [&](const std::exception& error) {
        heard += engine::FrameLoop::IsMainThread() ? error.what() : "?";
    };
    const engine::Completion<int> work;
    const auto plain = engine::Share(owner, CompleteOnMainThread(work, hear));
    const auto wrapped = engine::Share(owner, CompleteOnMainThread(AnswerOf(work), hear));
    const auto silent = engine::Share(owner, CompleteOnMainThread(work, IgnoreExceptionHandler::Instance));
    // The join makes sure that the failure is set before the frame runs. A callback on the wrong
    // thread would add "?" to the text.
    std::thread([&] { work.TryFail(std::make_exception_ptr(std::runtime_error("no "))); }).join();
    loop.RunFrame(0.1);
    EXPECT_EQ(heard, "no no ");
    EXPECT_EQ(plain.Get() + wrapped.Get() + silent.Get(), 0);
}

TEST(TaskExtensions, ResultsPassAndCancelledWorkIsNotReported) {
    const ErrorCallback fail = [](const std::exception& error) { ADD_FAILURE() << error.what(); };
    const engine::Completion<int> done;
    done.TrySet(7);
    EXPECT_EQ(CompleteTask(done), 7);

    const engine::Completion<> withoutResult;
    withoutResult.TryCancel();
    CompleteTask(withoutResult, fail);
    const engine::Completion<int> withResult;
    withResult.TryCancel();
    // Cancelled work without a result just returns, but here there is no int to return, so the
    // caller gets the exception.
    EXPECT_THROW(CompleteTask(withResult, fail), engine::CancelledError);
}

}  // namespace
}  // namespace core
