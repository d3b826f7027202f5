/*
 * Finds the phone's language in two ways, by locale tag or by language name.
 */
#include "ui/localization/DeviceLanguage.h"

#include "engine/base/Text.h"
#include "sdk/device/DeviceFacts.h"
#include "ui/localization/LanguageHelper.h"

namespace ui {

using namespace engine;

Language AndroidDeviceLanguageProvider::GetDeviceLanguage() const {
    // Codes are looked up in lower case: "pt-BR" becomes "pt-br".
    return LanguageHelper::GetLanguage(ToLower(_facts.localeTag));
}

Language EngineDeviceLanguageProvider::GetDeviceLanguage() const {
    return LanguageHelper::ToLocalizationLanguage(_facts.language);
}

}  // namespace ui
