#pragma once

#include "engine/base/Owner.h"
#include "ui/localization/LocalizationController.h"

namespace ui {

// Holds the one controller, for the labels and settings that get no services injected.
class Localization final : public engine::Owner {
public:
    Localization(LanguageSettings& settings, IActualLanguageProvider& actualLanguageProvider,
                 const sdk::DeviceFacts& facts);
    ~Localization() override;

    // Returns null before the language service was made.
    static ILocalizationController* Instance();
    // Returns a number that changes whenever texts that were read before may have changed.
    static int Version();

private:
    LocalizationController _controller;
};

}  // namespace ui
