#include "ui/localization/Localization.h"

namespace ui {
namespace {

ILocalizationController* instance = nullptr;
int version = 1;

}  // namespace

Localization::Localization(LanguageSettings& settings, IActualLanguageProvider& actualLanguageProvider,
                           const sdk::DeviceFacts& facts)
    : _controller(settings, actualLanguageProvider, facts) {
    _controller.OnLanguageChange().Subscribe(this, [] { ++version; });
    instance = &_controller;
    ++version;
}

Localization::~Localization() {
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
