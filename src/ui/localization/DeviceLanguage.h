#pragma once

#include "ui/localization/Language.h"

namespace sdk {
struct DeviceFacts;
}

namespace ui {

// The language to which the phone is set; unknown when the game does not know that language.
class IDeviceLanguageProvider {
public:
    virtual ~IDeviceLanguageProvider() = default;
    virtual Language GetDeviceLanguage() const = 0;
};

// Finds the language with its region from the tag of the phone's locale.
class AndroidDeviceLanguageProvider final : public IDeviceLanguageProvider {
public:
    explicit AndroidDeviceLanguageProvider(const sdk::DeviceFacts& facts) : _facts(facts) {}
    Language GetDeviceLanguage() const override;

private:
    const sdk::DeviceFacts& _facts;
};

// Finds the language from the name of the system's language.
class EngineDeviceLanguageProvider final : public IDeviceLanguageProvider {
public:
    explicit EngineDeviceLanguageProvider(const sdk::DeviceFacts& facts) : _facts(facts) {}
    Language GetDeviceLanguage() const override;

private:
    const sdk::DeviceFacts& _facts;
};

}  // namespace ui
