#include "meta/rateus/NativeReviewService.h"

#include "core/logging/ILoggerManager.h"
#include "engine/base/EnumExtensions.h"
#include "engine/base/Log.h"
#include "sdk/store/InAppReview.h"

namespace meta {

using namespace engine;
using sdk::ReviewErrorCode;

void NativeReviewService::Log(const std::string& message) {
    if (const auto log = _logger.CreateLog()) log->WithTag("NativeReview").Append(message).Log();
}

Task<ReviewRequestResult> NativeReviewService::RequestReview() {
    Log("Review request started");
    ReviewRequestResult result;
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
    const sdk::ReviewFlow flow = co_await _review.RequestReviewFlow().Wait();
    if (flow.error != ReviewErrorCode::NoError) {
        const std::string code = EnumExtensions<ReviewErrorCode>::ToString(flow.error);
        Log("RequestFlowOperation failed. Reason: " + code);
        co_return {.ErrorMessage = code};
    }
    const ReviewErrorCode error = co_await _review.LaunchReviewFlow(flow.info).Wait();
    if (error != ReviewErrorCode::NoError) {
        const std::string code = EnumExtensions<ReviewErrorCode>::ToString(error);
        Log("LaunchFlowOperation failed. Reason: " + code);
        co_return {.ErrorMessage = code};
    }
    co_return {.Success = true};
}

}  // namespace meta
