/*
 * Carries a request for a rating from the check whether it is due to the recorded answer.
 * `TryRequest` starts `RequestAsync`, which runs the native, custom or combined way according to
 * the settings, then closes the dialogs and marks the request as shown if it was answered.
 * Refusals and star ratings are recorded on the way, through `IRateUsController`.
 */
#include "meta/rateus/RateUsRequest.h"

#include "data/internet/IInternetManager.h"
#include "engine/async/Combine.h"
#include "engine/base/Log.h"
#include "engine/base/SubOwner.h"
#include "meta/rateus/IRateUsController.h"
#include "meta/rateus/NativeReviewService.h"
#include "meta/rateus/RateUsDialog.h"
#include "meta/rateus/RateUsEvent.h"
#include "meta/rateus/RateUsRequestDialog.h"
#include "meta/settings/feedback/FeedbackProvider.h"
#include "sdk/device/DeviceFacts.h"
#include "sdk/system/SystemActions.h"
#include "ui/activities/Ask.h"
#include "ui/activities/IScreensManager.h"

namespace meta {

using namespace engine;

RateUsRequest::RateUsRequest(ui::IDialogsManager& dialogsManager, const ui::IScreensManager& screensManager,
                             IRateUsController& rateUsController, data::IInternetManager& internetManager,
                             INativeReviewService& reviewService, const FeedbackProvider& feedbackProvider,
                             analytics::AnalyticEvents& analytics,
                             data::IConfigProvider<RateUsSettings>& settings, sdk::ISystemActions& system,
                             const sdk::DeviceFacts& device)
    : _dialogsManager(dialogsManager),
      _screensManager(screensManager),
      _rateUsController(rateUsController),
      _internetManager(internetManager),
      _reviewService(reviewService),
      _feedbackProvider(feedbackProvider),
      _analytics(analytics),
      _settings(settings),
      _system(system),
      _device(device) {}

bool RateUsRequest::TryRequest() {
    if (_rateUsController.IsShown() || !_internetManager.IsActive() || !_rateUsController.IsRequestNeeded()) {
        return false;
    }
    // The request goes on by itself, so true means that it has begun, not that the player has
    // answered.
    Start(RequestAsync());
    return true;
}

Task<> RateUsRequest::RequestAsync() {
    bool isAnswered = false;
    try {
        isAnswered = co_await Request();
    } catch (const std::exception& error) {
        // After an exception `isAnswered` is still false, so the request is not marked as shown,
        // and the dialogs are closed all the same.
        LogException(error);
    }
    // Both are closed here because the ways of asking leave their dialog open, whichever of them
    // was used.
    _dialogsManager.Close<RateUsDialog>();
    _dialogsManager.Close<RateUsRequestDialog>();
    if (isAnswered) _rateUsController.MarkAsShown();
}

Task<bool> RateUsRequest::Request() {
    switch (_settings.Get().Type) {
        case RateUsType::Native:
            // The screen is captured now, so the native request is given up as soon as the player
            // moves to another one.
            return RequestNativeReview([this, screen = _screensManager.CurrentScreen()] {
                return _screensManager.CurrentScreen() == screen;
            });
        case RateUsType::Combined:
            return RequestCombinedReview();
        case RateUsType::Custom:
            break;
    }
    return RequestCustomReview();
}

// The predicate is taken by value, so it lives in the coroutine's frame for as long as the wait
// below needs it.
Task<bool> RateUsRequest::RequestNativeReview(std::function<bool()> isStillAsked) {
    const auto& events = _analytics.GetEvent<RateUsEvent>();
    events.Open(RateUsType::Native);
    SubOwner request(*this);  // with its end, the store can show nothing any more
    const auto review = Share(request, _reviewService.RequestReview());
    co_await Until([&] { return review.IsDone() || !isStillAsked(); });
    // If the player left first, the default result stands in: no success and an empty message, so
    // no error is reported.
    const ReviewRequestResult result = review.IsDone() ? review.Get() : ReviewRequestResult();
    if (!result.ErrorMessage.empty()) events.Error(result.ErrorMessage);
    events.Close(RateUsType::Native);
    co_return result.Success;
}

// A player who closes the dialog without a star is not asked again either.
Task<bool> RateUsRequest::RequestCustomReview() {
    const auto rating =
        co_await ui::Ask<RateUsDialog>(_dialogsManager, &RateUsDialog::Settings::RateCallback);
    // No value means that the dialog gave no answer at all. Nothing is recorded then, unlike with
    // -1, which the dialog delivers when it is closed without a star.
    if (!rating) co_return false;
    if (*rating == -1) {
        _rateUsController.Cancel();
    } else {
        _rateUsController.Rate(*rating);
        // Three stars or fewer lead to a mail to support, four or five to the store's page.
        if (*rating <= 3) {
            OpenSupportMail();
        } else {
            OpenStoreLink();
        }
    }
    co_return true;
}

Task<bool> RateUsRequest::RequestCombinedReview() {
    auto result = co_await ui::Ask<RateUsRequestDialog>(_dialogsManager,
                                                        &RateUsRequestDialog::Settings::RequestCallback);
    if (!result) co_return false;
    // The dialog stays open behind the native request, and closing it is how the player gives up
    // waiting.
    const auto isOpen = [this] { return _dialogsManager.IsOpened<RateUsRequestDialog>(); };
    // The native request runs only after an acceptance. If it succeeds, this block is skipped and
    // the answer counts.
    if (*result == RateUsRequestResult::Accept && !co_await RequestNativeReview(isOpen)) {
        if (isOpen()) {
            // The store's view failed while the player was still waiting, so he gets the store's
            // page instead, and that counts as an answer.
            OpenStoreLink();
        } else {
            result = RateUsRequestResult::Cancel;  // the player did not want to wait for a slow store
        }
    }
    if (*result == RateUsRequestResult::Cancel) {
        _rateUsController.Cancel();
        // False keeps `RequestAsync` from marking the request as shown, so after `Cancel` it can
        // come back some levels later.
        co_return false;
    }
    co_return true;
}

void RateUsRequest::OpenStoreLink() {
    // The `market` scheme opens the app's page in the store app on Android.
    _system.OpenAddress("market://details?id=" + _device.packageName);
}

void RateUsRequest::OpenSupportMail() {
    _feedbackProvider.GenerateEmptyEmail("Sudoku Feedback").Send(_system);
}

}  // namespace meta
