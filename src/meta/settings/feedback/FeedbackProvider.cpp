/*
 * Builds the mail to support. GenerateEmail takes the receiver from the config and the body from
 * GetMessage, which puts the player's words first, then free space, a line of dashes and facts on
 * device, app and account. GetMetaIDs supplies the last fact as encrypted text. The facts are
 * gathered at each call, so they describe the moment the mail is made.
 */
#include "meta/settings/feedback/FeedbackProvider.h"

#include <cmath>

#include "core/device/ApplicationConfig.h"
#include "data/DataEncrypt.h"
#include "data/device/BuildInfoService.h"
#include "engine/base/Format.h"
#include "engine/ui/Ui.h"
#include "sdk/device/DeviceFacts.h"
#include "services/analytics/IAppMetricaManager.h"
#include "services/analytics/IAppsflyerManager.h"
#include "social/account/IAuthenticationManager.h"
#include "ui/kit/ScreenDpiProvider.h"
#include "ui/localization/ILocalization.h"

namespace meta {

using namespace engine;

// Keeps references and copies nothing, so the seven arguments must outlive the provider.
FeedbackProvider::FeedbackProvider(const core::ApplicationConfig& config,
                                   const analytics::IAppsflyerManager& appsflyer,
                                   const analytics::IAppMetricaManager& appMetrica,
                                   const social::IAuthenticationManager& authentication,
                                   const ui::IActualLanguageProvider& language,
                                   const data::BuildInfoService& build, const sdk::DeviceFacts& device)
    : _config(config),
      _appsflyer(appsflyer),
      _appMetrica(appMetrica),
      _authentication(authentication),
      _language(language),
      _build(build),
      _device(device) {}

Email FeedbackProvider::GenerateEmailForMessage(const std::string& message) const {
    return GenerateEmail("Sudoku Support", message);
}

Email FeedbackProvider::GenerateEmail(const std::string& subject, const std::string& message) const {
    return {.Receiver = _config.FeedbackEmail, .Subject = subject, .Message = GetMessage(message)};
}

// Support reads these lines by machine: they are the same in every language.
std::string FeedbackProvider::GetMessage(const std::string& message) const {
    // The size is in floats and is cut to whole numbers below: 1080 by 2339.5 becomes 1080x2339.
    const Vector2 screen = Ui::Current().GetScreen().Size();
    // With an empty message the body begins with eight line breaks, which leave room to write. The
    // arguments fill the braces by position: {7} and {8} share the version line, {9} is the
    // sign-in state and {10} the encrypted ids. A fact inserted in the middle shifts the numbers
    // after it.
    return message + std::string(8, '\n') + std::string(30, '-') +
           FormatText(
               "\nDo not delete the important information below.\n"
               "Platform_Version: {0}\nModel: {1}\nDevice_ID: {2}\nScreen: {3}x{4}\nDPI: {5}\n"
               "App_Language: {6}\nApp_Version: {7} ({8})\nCloud: {9}\nMeta: {10}\n\n",
               {_device.operatingSystem, _device.model, _appMetrica.DeviceID(), static_cast<int>(screen.x),
                static_cast<int>(screen.y), ui::ScreenDpiProvider().GetDPI(),
                EnumExtensions<ui::Language>::ToString(_language.GetActualLanguage()),
                _build.GetVersionName(), _build.GetVersionCode(), _authentication.IsAuthenticated(),
                GetMetaIDs()});
}

std::string FeedbackProvider::GetMetaIDs() const {
    // Both ids are joined into one text and encrypted together, so they take up a single entry in
    // the mail.
    const std::string ids = FormatText("AppsFlyer ID: {0}\nFirestore ID: {1}\n",
                                       {_appsflyer.AppsFlyerId(), _authentication.UserID()});
    return *data::DataEncrypt::Encrypt(ids, _config.FeedbackPassword);
}

}  // namespace meta
