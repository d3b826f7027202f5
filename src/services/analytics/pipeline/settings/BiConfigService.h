#pragma once

#include "services/analytics/pipeline/settings/BiConfig.h"

namespace bi {

class IDataContainer;
class IInternalLogger;

// Keeps the configuration in use: the game's own, and over it the last usable one that came from outside.
class BiConfigService {
public:
    BiConfigService(const BiSettings& settings, IDataContainer& dataContainer, IInternalLogger& logger);

    const BiConfig& Config() const { return _config; }
    void SetConfig(const std::string& json);

private:
    // A text that is refused changes nothing.
    bool TryParseIntoExistingConfig(const std::string& json, const char* successMessage);

    IDataContainer& _dataContainer;
    IInternalLogger& _logger;
    BiConfig _config;
};

}  // namespace bi
