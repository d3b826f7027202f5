#pragma once

#include "engine/base/Owner.h"
#include "ui/localization/LocalizationController.h"

namespace ui {

// Holds the one controller, for the labels and settings that nobody gives any services.
class Localization final : public engine::Owner {
public:
    Localization(LanguageSettings& settings, IActualLanguageProvider& actualLanguageProvider,
                 const sdk::DeviceFacts& facts);
    ~Localization() override;

    // None before the language service was made.
    static ILocalizationController* Instance();
    // Another number whenever texts that were read before may have changed.
    static int Version();

private:
    LocalizationController _controller;
};

}  // namespace ui
