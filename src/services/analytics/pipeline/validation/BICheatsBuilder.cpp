/*
 * Adds a switch to the analytics cheats tab that turns event validation on or off, and a button
 * that logs the validator's report. The switch keeps its state in the preferences. Its setter also
 * passes the state to the pipeline, which answers with the function that LogReport later calls.
 */
#include "services/analytics/pipeline/validation/BICheatsBuilder.h"

#include "core/logging/ILoggerManager.h"
#include "engine/data/preferences/Preferences.h"
#include "services/analytics/pipeline/IBiAnalytics.h"

namespace bi {

namespace {

constexpr const char* ValidationLogsKey = "bi_validation_logs_enabled";

}  // namespace

BICheatsBuilder::BICheatsBuilder(IBiAnalytics& pipeline, engine::Preferences& preferences,
                                 core::ILoggerManager& logger)
    : _logger(logger),
      _isEnabled(
          "BICheatsBuilder.IsEnabled", [&preferences] { return preferences.GetInt(ValidationLogsKey) == 1; },
          [this, &preferences, &pipeline](bool isEnabled) {
              // Stored as a number, and read back as on only when it is exactly 1.
              preferences.SetInt(ValidationLogsKey, isEnabled ? 1 : 0);
              _report = pipeline.ActivateEventValidationFunc(isEnabled);
          }) {}

std::string BICheatsBuilder::Tab() const {
    return cheats::CheatTabsConstants::Analytics;
}

void BICheatsBuilder::Build(cheats::ICheatsGroupBuilder& builder) {
    _isEnabled.SetValue(_isEnabled.Value());  // the pipeline follows the preference and hands out its report
    const cheats::GroupScope group = Group(builder, "BI");
    AddToggle(builder, "Валидационные логи", _isEnabled);
    AddButton(builder, "Вывести", "Вывести логи", [this] { LogReport(); });
}

void BICheatsBuilder::LogReport() const {
    // _report is empty until the setter has run, and calling an empty std::function would throw.
    const std::string report = _report ? _report() : "";
    if (const auto log = _logger.CreateLog()) {
        log->WithTag("BI").Append(report.empty() ? "Event validation disabled" : report).Log();
    }
}

}  // namespace bi
