/*
 * Plays the store's rating request without a store: the simulation is asked for each answer, and a
 * panel stands in for the rating sheet. Both public calls start a task and hand its result out
 * through `Share`.
 */
#include "sdk/store/SimulatedInAppReview.h"

#include "engine/async/Combine.h"
#include "engine/base/EnumExtensions.h"

namespace sdk {

using namespace engine;

namespace {

ReviewErrorCode ErrorOf(const Answer& answer) {
    return EnumExtensions<ReviewErrorCode>::GetEnumType(answer.Value<std::string>("NoError"));
}

}  // namespace

Completion<ReviewFlow> SimulatedInAppReview::RequestReviewFlow() {
    return Share(*this, Request());
}
Completion<ReviewErrorCode> SimulatedInAppReview::LaunchReviewFlow(std::string) {
    return Share(*this, Launch());
}

Task<ReviewFlow> SimulatedInAppReview::Request() {
    const Answer answer = co_await _simulation.Ask("review.request");
    co_return ReviewFlow{.error = ErrorOf(answer), .info = "review"};
}

Task<ReviewErrorCode> SimulatedInAppReview::Launch() {
    const Answer answer = co_await _simulation.Ask("review.launch");
    const ReviewErrorCode error = ErrorOf(answer);
    // The panel comes only without an error. Its choice is dropped, so "Rate it" and "Not now"
    // both end in NoError.
    if (error == ReviewErrorCode::NoError) {
        co_await _panels.Choose("Do you like this game?", {"Rate it", "Not now"}).Wait();
    }
    co_return error;
}

}  // namespace sdk
