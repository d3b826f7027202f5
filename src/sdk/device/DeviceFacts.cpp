/*
 * Builds the device facts from the settings, with the given locale as a fallback for the language.
 */
#include "sdk/device/DeviceFacts.h"

#include <unicode/locid.h>

#include "engine/base/Log.h"
#include "engine/data/json/JsonSerializer.h"
#include "sdk/simulation/Simulation.h"

namespace sdk {

using namespace engine;

namespace {

std::string EnglishNameOf(const std::string& locale) {
    icu::UnicodeString name;
    std::string text;
    return icu::Locale(locale.c_str()).getDisplayLanguage(icu::Locale::getEnglish(), name).toUTF8String(text);
}

}  // namespace

DeviceFacts DeviceFacts::Read(const Simulation& simulation, const std::string& locale) {
    try {
        const Json settings = simulation.Settings("device");
        auto facts = JsonSerializer().Read<DeviceFacts>(settings);
        // One of the two keys is enough to shut the locale out: with only "language" set,
        // localeTag keeps its default "en-US".
        if (!locale.empty() && !settings.Has("localeTag") && !settings.Has("language")) {
            facts.localeTag = locale;
            facts.language = EnglishNameOf(locale);
        }
        return facts;
    } catch (const JsonError& error) {
        // Unreadable settings cost the locale too: the caller gets the plain defaults.
        LogException(error, "the settings of the device");
        return {};
    }
}

}  // namespace sdk
