#pragma once

#include "ui/cheats/CheatsBuilder.h"

namespace core {
class ILoggerManager;
}
namespace engine {
class Preferences;
}

namespace bi {

class IBiAnalytics;

// Lets a tester switch the validator of events on and write its report into the log.
class BICheatsBuilder final : public cheats::CheatsBuilder {
public:
    BICheatsBuilder(IBiAnalytics& pipeline, engine::Preferences& preferences, core::ILoggerManager& logger);

    int Order() const override { return 5; }
    std::string Tab() const override;
    void Build(cheats::ICheatsGroupBuilder& builder) override;

private:
    void LogReport() const;

    core::ILoggerManager& _logger;
    std::function<std::string()> _report;
    data::FuncValueContainer<bool> _isEnabled;
};

}  // namespace bi
