/*
 * Declares a builder whose methods are const and which keeps nothing between calls. The shorter
 * methods fill in a default subject, an empty message or both, and lead to GenerateEmail. It
 * returns mails by value and sends none itself; that is left to the caller.
 */
#pragma once

#include "meta/settings/feedback/Email.h"

namespace analytics {
class IAppMetricaManager;
class IAppsflyerManager;
}  // namespace analytics
namespace core {
class ApplicationConfig;
}
namespace data {
class BuildInfoService;
}
namespace sdk {
struct DeviceFacts;
}
namespace social {
class IAuthenticationManager;
}
namespace ui {
class IActualLanguageProvider;
}

namespace meta {

// Begins the mails in which players write to us. Below the room for their words it adds facts that support
// needs; the player's identity is encrypted.
class FeedbackProvider final {
public:
    // The arguments are stored as references, so temporaries must not be passed.
    FeedbackProvider(const core::ApplicationConfig& config, const analytics::IAppsflyerManager& appsflyer,
                     const analytics::IAppMetricaManager& appMetrica,
                     const social::IAuthenticationManager& authentication,
                     const ui::IActualLanguageProvider& language, const data::BuildInfoService& build,
                     const sdk::DeviceFacts& device);

    // The braces stand for an empty message, so the mail has the default subject and just the
    // facts in its body.
    Email GenerateEmptyEmail() const { return GenerateEmailForMessage({}); }
    Email GenerateEmptyEmail(const std::string& subject) const { return GenerateEmail(subject, {}); }
    Email GenerateEmailForMessage(const std::string& message) const;
    // The other Generate methods end here, so a change to it reaches every mail.
    Email GenerateEmail(const std::string& subject, const std::string& message) const;

private:
    // Adds the facts below the message, even when the message is empty.
    std::string GetMessage(const std::string& message) const;
    std::string GetMetaIDs() const;

    const core::ApplicationConfig& _config;
    const analytics::IAppsflyerManager& _appsflyer;
    const analytics::IAppMetricaManager& _appMetrica;
    const social::IAuthenticationManager& _authentication;
    const ui::IActualLanguageProvider& _language;
    const data::BuildInfoService& _build;
    const sdk::DeviceFacts& _device;
};

}  // namespace meta
