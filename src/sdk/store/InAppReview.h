#pragma once

#include <string>

#include "engine/async/Completion.h"

namespace sdk {

enum class ReviewErrorCode { NoError, ErrorRequestingFlow, ErrorLaunchingFlow, PlayStoreNotFound };

struct ReviewFlow {
    ReviewErrorCode error = ReviewErrorCode::NoError;
    std::string info;  // needed to launch it
};

// The store's own request to rate the game. Nobody learns whether the player did.
class IInAppReview {
public:
    virtual ~IInAppReview() = default;
    virtual engine::Completion<ReviewFlow> RequestReviewFlow() = 0;
    virtual engine::Completion<ReviewErrorCode> LaunchReviewFlow(std::string info) = 0;
};

}  // namespace sdk
