/*
 * Runs the store's review in two steps, first asking for a flow and then launching it, and turns
 * each way it can end into a `ReviewRequestResult`. `RequestReview` wraps `RunFlow`, logs the
 * start and the outcome, and converts exceptions, so callers need to look only at the result.
 */
#include "meta/rateus/NativeReviewService.h"

#include "core/logging/ILoggerManager.h"
#include "engine/async/Within.h"
#include "engine/base/EnumExtensions.h"
#include "engine/base/Log.h"
#include "sdk/store/InAppReview.h"

namespace meta {

using namespace engine;
using sdk::ReviewErrorCode;

namespace {

// A player who has said yes does not wait longer for the store's view.
constexpr double SecondsForTheStore = 5;

}  // namespace

void NativeReviewService::Log(const std::string& message) {
    if (const auto log = _logger.CreateLog()) log->WithTag("NativeReview").Append(message).Log();
}

Task<ReviewRequestResult> NativeReviewService::RequestReview() {
    Log("Review request started");
    ReviewRequestResult result;
    // An exception from either step ends up as an error message with the prefix "exception-",
    // which sets it apart from the error codes and from "no answer".
    try {
        result = co_await RunFlow();
        Log("Review request result: " +
            (result.Success ? "success" : "failed. Reason : " + result.ErrorMessage));
    } catch (const std::exception& error) {
        LogException(error);
        result = {.ErrorMessage = std::string("exception-") + error.what()};
    }
    co_return result;
}

Task<ReviewRequestResult> NativeReviewService::RunFlow() {
    const Completion<sdk::ReviewFlow> request = _review.RequestReviewFlow();
    // Only this first step has a time limit. `request` may be read with `Get` only after this
    // check, since without an answer there is no flow to read.
    if (!co_await EndsWithin(SecondsForTheStore, request)) {
        Log("RequestFlowOperation failed. Reason: no answer");
        co_return {.ErrorMessage = "no answer"};
    }
    const sdk::ReviewFlow flow = request.Get();
    if (flow.error != ReviewErrorCode::NoError) {
        const std::string code = EnumExtensions<ReviewErrorCode>::ToString(flow.error);
        Log("RequestFlowOperation failed. Reason: " + code);
        co_return {.ErrorMessage = code};
    }
    // This wait has no limit, because the player may take as long as he likes in the store's view.
    const ReviewErrorCode error = co_await _review.LaunchReviewFlow(flow.info).Wait();
    if (error != ReviewErrorCode::NoError) {
        const std::string code = EnumExtensions<ReviewErrorCode>::ToString(error);
        Log("LaunchFlowOperation failed. Reason: " + code);
        co_return {.ErrorMessage = code};
    }
    co_return {.Success = true};
}

}  // namespace meta
