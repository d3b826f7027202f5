#pragma once

#include <functional>

#include "data/settings/BaseDataRemoteConfig.h"
#include "engine/async/Task.h"
#include "meta/rateus/IRateUsRequest.h"

namespace analytics {
class AnalyticEvents;
}
namespace data {
class IInternetManager;
}
namespace sdk {
class ISystemActions;
struct DeviceFacts;
}  // namespace sdk
namespace ui {
class IDialogsManager;
class IScreensManager;
}  // namespace ui

namespace meta {

class FeedbackProvider;
class INativeReviewService;
class IRateUsController;
class RateUsSettings;

// Asks for a rating in the way that the settings name.
class RateUsRequest final : public engine::Owner, public IRateUsRequest {
public:
    RateUsRequest(ui::IDialogsManager& dialogsManager, const ui::IScreensManager& screensManager,
                  IRateUsController& rateUsController, data::IInternetManager& internetManager,
                  INativeReviewService& reviewService, const FeedbackProvider& feedbackProvider,
                  analytics::AnalyticEvents& analytics, data::IConfigProvider<RateUsSettings>& settings,
                  sdk::ISystemActions& system, const sdk::DeviceFacts& device);

    bool TryRequest() override;

private:
    engine::Task<> RequestAsync();
    // These return true if the player has answered. They leave their dialog open.
    engine::Task<bool> Request();
    // Ends without an answer once `isStillAsked` returns false.
    engine::Task<bool> RequestNativeReview(std::function<bool()> isStillAsked);
    engine::Task<bool> RequestCustomReview();
    engine::Task<bool> RequestCombinedReview();
    void OpenStoreLink();
    void OpenSupportMail();

    ui::IDialogsManager& _dialogsManager;
    const ui::IScreensManager& _screensManager;
    IRateUsController& _rateUsController;
    data::IInternetManager& _internetManager;
    INativeReviewService& _reviewService;
    const FeedbackProvider& _feedbackProvider;
    analytics::AnalyticEvents& _analytics;
    data::IConfigProvider<RateUsSettings>& _settings;
    sdk::ISystemActions& _system;
    const sdk::DeviceFacts& _device;
};

}  // namespace meta
