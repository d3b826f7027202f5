/*
 * Makes the controller reachable without injection and keeps the fonts and the version number in
 * step with its language.
 */
#include "ui/localization/Localization.h"

#include "engine/render/text/Fonts.h"
#include "ui/localization/LanguageHelper.h"

namespace ui {
namespace {

// Not owned; it points into the Localization that was made last.
ILocalizationController* instance = nullptr;
int version = 1;

}  // namespace

Localization::Localization(LanguageSettings& settings, IActualLanguageProvider& actualLanguageProvider,
                           const sdk::DeviceFacts& facts)
    : _controller(settings, actualLanguageProvider, facts) {
    // This is the first listener, so that all others find the new language in place.
    const auto takeLanguage = [this] {
        engine::Fonts::Shared().SetLanguage(LanguageHelper::GetLanguageCode(_controller.GetActual()));
        ++version;
    };
    _controller.OnLanguageChange().Subscribe(this, takeLanguage);
    instance = &_controller;
    // Called by hand because the controller sets its first language without raising the event.
    takeLanguage();
}

Localization::~Localization() {
    // A newer object may have taken the place, and then its pointer must stay.
    if (instance == &_controller) instance = nullptr;
    ++version;
}

ILocalizationController* Localization::Instance() {
    return instance;
}

int Localization::Version() {
    return version;
}

}  // namespace ui
