#pragma once

#include <string>

#include "engine/async/Task.h"

namespace core {
class ILoggerManager;
}
namespace sdk {
class IInAppReview;
}

namespace meta {

struct ReviewRequestResult {
    bool Success = false;
    std::string ErrorMessage;
};

// Lets the store ask for a rating, in a view of its own over the game. Whatever goes wrong is in the result.
class INativeReviewService {
public:
    virtual ~INativeReviewService() = default;
    virtual engine::Task<ReviewRequestResult> RequestReview() = 0;
};

class NativeReviewService final : public INativeReviewService {
public:
    NativeReviewService(sdk::IInAppReview& review, core::ILoggerManager& logger)
        : _review(review), _logger(logger) {}

    engine::Task<ReviewRequestResult> RequestReview() override;

private:
    engine::Task<ReviewRequestResult> RunFlow();
    void Log(const std::string& message);

    sdk::IInAppReview& _review;
    core::ILoggerManager& _logger;
};

}  // namespace meta
