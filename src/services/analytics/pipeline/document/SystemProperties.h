#pragma once

#include "engine/base/DateTime.h"
#include "services/analytics/pipeline/Surroundings.h"
#include "services/analytics/pipeline/document/IProperty.h"

namespace bi {

// Makes the facts of "main_data", in their order. Making them records the install, and counts the day and a
// session.
Properties BuildSystemProperties(const Surroundings& around);

// "+05:30", "-03:30", and "00:00" without a sign.
std::string TimeZoneText(engine::TimeSpan utcOffset);
// "13" of "Android OS 13 / API-33", "17.2" of "iOS 17.2"; empty for any other text.
std::string GetDeviceOsVersion(const std::string& operatingSystem);

}  // namespace bi
