/*
 * Builds the configuration in layers: the game's default text first, then the stored text over it,
 * and later each text given to SetConfig. Every layer goes through the same parse step, which logs
 * success or the error.
 */
#include "services/analytics/pipeline/settings/BiConfigService.h"

#include "services/analytics/pipeline/IInternalLogger.h"
#include "services/analytics/pipeline/store/IDataContainer.h"

namespace bi {

BiConfigService::BiConfigService(const BiSettings& settings, IDataContainer& dataContainer,
                                 IInternalLogger& logger)
    : _dataContainer(dataContainer), _logger(logger) {
    TryParseIntoExistingConfig(settings.DefaultConfig, "Load default config");
    if (!dataContainer.Has(BiSavedKeys::Config)) return;
    if (!TryParseIntoExistingConfig(dataContainer.GetString(BiSavedKeys::Config), "Load cached config")) {
        // A stored text that no longer passes is removed, so the next start does not fail on it
        // again.
        dataContainer.Delete(BiSavedKeys::Config);
    }
}

void BiConfigService::SetConfig(const std::string& json) {
    // Stored only after it was accepted. An empty text is ignored without an error in the log.
    if (!json.empty() && TryParseIntoExistingConfig(json, "Config apply")) {
        _dataContainer.SetString(BiSavedKeys::Config, json);
    }
}

bool BiConfigService::TryParseIntoExistingConfig(const std::string& json, const char* successMessage) {
    try {
        // The assignment happens only if With returns. The object itself stays the same, so
        // holders of the reference from Config see the new values.
        _config = _config.With(json);
    } catch (const std::exception& error) {
        _logger.LogException(error);
        return false;
    }
    _logger.Log(LogTag::System, successMessage);
    return true;
}

}  // namespace bi
