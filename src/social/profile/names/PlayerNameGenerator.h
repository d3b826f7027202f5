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
};

// Makes a default name from the end of the device's id: "Player_4711".
class PlayerNameGenerator final : public IDefaultNameGenerator {
public:
    PlayerNameGenerator(ui::IActualLanguageProvider& language, analytics::IAppsflyerManager& attribution)
        : _language(language), _attribution(attribution) {}

    std::string GetDefaultName() const override;

private:
    ui::IActualLanguageProvider& _language;
    analytics::IAppsflyerManager& _attribution;
};

}  // namespace social
