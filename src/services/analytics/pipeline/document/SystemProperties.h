#pragma once

#include "engine/base/DateTime.h"
#include "services/analytics/pipeline/Surroundings.h"
#include "services/analytics/pipeline/document/IProperty.h"

namespace bi {

// Makes the facts of "main_data", in their order. Making them records the install, and counts the day and a
// session.
Properties BuildSystemProperties(const Surroundings& around);

// Returns a text such as "+05:30" or "-03:30", and "00:00" without a sign.
std::string TimeZoneText(engine::TimeSpan utcOffset);
// Returns "13" for "Android OS 13 / API-33", "17.2" for "iOS 17.2", and an empty text for any other.
std::string GetDeviceOsVersion(const std::string& operatingSystem);

}  // namespace bi
