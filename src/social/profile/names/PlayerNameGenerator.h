#pragma once

#include <string>

namespace analytics {
class IAppsflyerManager;
}
namespace ui {
class IActualLanguageProvider;
}

namespace social {

class IDefaultNameGenerator {
public:
    virtual ~IDefaultNameGenerator() = default;
    virtual std::string GetDefaultName() const = 0;
    // Returns the default name on a device whose id is not known yet.
    virtual std::string GetNameWithoutId() const = 0;
};

// Makes a default name from the end of the device's id: "Player_4711".
class PlayerNameGenerator final : public IDefaultNameGenerator {
public:
    PlayerNameGenerator(ui::IActualLanguageProvider& language, analytics::IAppsflyerManager& attribution)
        : _language(language), _attribution(attribution) {}

    std::string GetDefaultName() const override;
    std::string GetNameWithoutId() const override { return NameFor(""); }

private:
    std::string NameFor(const std::string& id) const;

    ui::IActualLanguageProvider& _language;
    analytics::IAppsflyerManager& _attribution;
};

}  // namespace social
